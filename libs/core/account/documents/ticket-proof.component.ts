/*
 * Decides which of two things stands between the passenger and a ticket, and gathers what the
 * screen needs for either. The ticket's age rule and the passenger's record together tell whether
 * the date of birth is missing. While it is, the list of documents has no passenger to load for;
 * otherwise the account's documents are fetched and selfies are left out. The date entered in the
 * form goes to the personal data, and the check follows the record.
 */
import { Component, computed, inject, input, output, signal } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { PersonalDataService } from '@core/account/personal-data/personal-data.service';
import { DocumentType } from '@core/api/schema.generated';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { RichTextComponent } from '@core/design/display/rich-text.component';
import { IconEnum } from '@core/design/icons/icon-enum';
import { birthdateOptions, formatPickedDate } from '@core/design/inputs/date/date-options';
import { DsInputDatepickerComponent } from '@core/design/inputs/date/ds-input-datepicker.component';
import { DsInputFieldComponent } from '@core/design/inputs/frame/ds-input-field.component';
import { LoadedComponent } from '@core/design/lists/loaded.component';
import { busy } from '@core/foundation/loading/busy.base';
import { loaded } from '@core/foundation/loading/loaded.base';
import { thisPassenger } from '@core/foundation/passenger/this-passenger.base';
import { UserService } from '@core/identity/user/user.service';
import { DocumentsLineComponent } from './documents-line.component';
import { ProofsService } from './proofs.service';
import type { TicketToProve } from './ticket-to-prove';

/**
 * Explains why a ticket can't be used yet: a document is missing, or only the passenger's date of birth, which is asked for here.
 */
@Component({
  selector: 'app-ticket-proof',
  imports: [
    DocumentsLineComponent,
    DsButtonComponent,
    DsInputDatepickerComponent,
    DsInputFieldComponent,
    LoadedComponent,
    RichTextComponent,
    TranslatePipe,
  ],
  templateUrl: './ticket-proof.component.html',
  styleUrl: './proof.scss',
})
export class TicketProofComponent {
  private readonly users = inject(UserService);
  private readonly proofs = inject(ProofsService);
  private readonly data = inject(PersonalDataService);

  private readonly passenger = thisPassenger();

  readonly ticket = input.required<TicketToProve>();
  readonly sendNewDocument = output();

  protected readonly iconEnum = IconEnum;
  protected readonly form = new FormGroup({ birthdate: new FormControl<string | null>(null, Validators.required) });
  protected readonly hasDate = signal(false);
  protected readonly dates = birthdateOptions();

  /** Whether the account lacks the date of birth that the ticket needs. False until the passenger's record is loaded. */
  protected readonly needBirthdate = computed(() => {
    // Three conditions must hold: the record is there, the age rule isn't met and the account has
    // no date of birth. An age of false, null or undefined counts as not met. With age false and a
    // stored birthdate the result is false, so the passenger is asked for documents and not for a
    // date that is already known.
    const user = this.users.current();
    return !!user && !this.ticket().state.age && !user.attributes.birthdate;
  });
  /**
   * Depends on the ticket alone, so the conditions are loaded whether or not the date of birth is
   * missing.
   */
  protected readonly condition = loaded(
    () => this.ticket(),
    (ticket) => this.proofs.getConditions(ticket),
  );
  /** Loaded here, since no other screen may have loaded the documents before. */
  protected readonly listDocuments = loaded(
    () => (this.needBirthdate() ? undefined : this.passenger()),
    async () => (await this.users.getDocuments())?.documents?.filter(({ config }) => config.type !== DocumentType.SELFIE),
  );

  /**
   * Sends only the date of birth, in the form that formatPickedDate gives it. The form's validity
   * isn't checked here.
   */
  protected readonly saveBirthdate = busy(() =>
    this.data.change({ birthdate: { value: formatPickedDate(this.form.value.birthdate) } }),
  );
}
