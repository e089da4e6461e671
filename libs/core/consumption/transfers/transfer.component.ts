import { Component, computed, inject, input, signal } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { DsButtonLightComponent } from '@core/design/buttons/button-light.component';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { ModalComponent } from '@core/design/frames/modal.component';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { FormInputComponent } from '@core/design/inputs/form-input.component';
import { LoadedComponent } from '@core/design/lists/loaded.component';
import { SCANNER } from '@core/design/scanner/qrcode-scanner.sheet';
import { ConfigService } from '@core/foundation/config/config.service';
import { busy } from '@core/foundation/loading/busy.base';
import { loaded } from '@core/foundation/loading/loaded.base';
import { ModalService } from '@core/foundation/modals/modal.service';
import { thisSheet } from '@core/foundation/modals/this-sheet.base';
import { type OtherPassenger, readPassengerCode } from '@core/foundation/passenger/passenger-code';
import { thisPassenger } from '@core/foundation/passenger/this-passenger.base';
import { UserRecordService } from '@core/foundation/passenger/user-record.service';
import { DefaultImages } from '@core/foundation/patterns/constants';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { DsCardingLeftComponent } from '@core/tickets/cards/carding-left.component';
import { CardingType } from '@core/tickets/cards/carding-type';
import { DsCardingComponent } from '@core/tickets/cards/carding.component';
import { canBeGiven } from '@core/tickets/rules/can-be-given';
import { TicketingService } from '@core/tickets/ticketing/ticketing.service';
import { TranslatePipe } from '@ngx-translate/core';
import { GiftsService } from './gifts.service';

/** First to whom, then which tickets. */
@Component({
  selector: 'app-transfer',
  imports: [
    DsButtonComponent,
    DsButtonLightComponent,
    DsCardingComponent,
    DsCardingLeftComponent,
    FormInputComponent,
    IconComponent,
    LoadedComponent,
    ModalComponent,
    ReactiveFormsModule,
    TranslatePipe,
  ],
  templateUrl: './transfer.component.html',
  styleUrl: './transfer.component.scss',
})
export class TransferComponent {
  private readonly gifts = inject(GiftsService);
  private readonly record = inject(UserRecordService);
  private readonly passenger = thisPassenger();
  private readonly modals = inject(ModalService);
  private readonly toaster = inject(ToasterService);
  private readonly sheet = thisSheet();
  protected readonly ticketing = inject(TicketingService);

  /** Chosen by whoever opens the sheet, and then for good. */
  readonly specificUser = input<OtherPassenger & { profilPicture?: string | null }>();

  protected readonly icons = IconEnum;
  protected readonly types = CardingType;
  protected readonly avatar = DefaultImages.DEFAULT.AVATAR_DEFAULT_IMAGE;
  protected readonly isGenericImage = inject(ConfigService).getConfig('global.image.services.generic');
  protected readonly form = new FormGroup({
    email: new FormControl('', { nonNullable: true, validators: [Validators.required, Validators.email] }),
  });

  private readonly scanned = signal<OtherPassenger | undefined>(undefined);
  private readonly email = signal('');
  /** Known by name, which an address isn't. */
  private readonly known = computed(() => this.specificUser() ?? this.scanned());
  protected readonly isChosen = computed(() => !!this.known() || !!this.email());
  protected readonly receiver = computed(() => {
    const { firstName, lastName } = this.known() ?? {};
    return firstName
      ? { short: firstName, long: `${firstName} ${lastName?.charAt(0)}` }
      : { short: this.email(), long: this.email() };
  });

  protected readonly tickets = loaded(this.passenger, async () => {
    const tickets = this.record.current()?.tickets?.tickets ?? (await this.ticketing.getTickets());
    return tickets.filter(canBeGiven);
  });
  protected readonly selected = signal<ReadonlySet<string>>(new Set());

  protected chooseByEmail(): void {
    const { email } = this.form.getRawValue();
    if (this.form.invalid) return;
    if (email === this.record.current()?.email) this.refuse('tickets.transfer.sendToMe');
    else this.email.set(email);
  }

  protected async scan(): Promise<void> {
    await this.modals.ask(SCANNER, { getQrData: (text) => this.chooseByCode(text) });
  }

  protected modify(): void {
    this.scanned.set(undefined);
    this.email.set('');
  }

  protected toggle(id: string): void {
    this.selected.update((ids) => new Set(ids.has(id) ? [...ids].filter((one) => one !== id) : [...ids, id]));
  }

  /** The sheet stays until it is known what has gone: closed before, it would invite to send the same again. */
  protected readonly send = busy(async () => {
    const tickets = this.tickets.value()?.filter(({ id }) => this.selected().has(id)) ?? [];
    this.sheet.hold(true);
    await this.gifts.send(
      tickets.map(({ id }) => id),
      this.known() ?? { email: this.email() },
    );
    this.sheet.hold(false);
    await this.sheet.close();
  });

  private chooseByCode(text: string): void {
    const passenger = readPassengerCode(text);
    if (!passenger) this.refuse('communities.invite.qrCode.invalid');
    else if (passenger.userId === this.passenger()?.id) this.refuse('tickets.transfer.sendToMe');
    else this.scanned.set(passenger);
  }

  private refuse(content: string): void {
    this.toaster.enabled({ content });
  }
}
