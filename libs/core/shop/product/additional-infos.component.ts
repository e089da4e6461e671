import { Component, computed, inject, input, signal, untracked } from '@angular/core';
import { FormControl, FormRecord, Validators } from '@angular/forms';
import type { Icon } from '@core/design/icons/icon';
import { IconEnum } from '@core/design/icons/icon-enum';
import { birthdateOptions, formatPickedDate } from '@core/design/inputs/date/date-options';
import { DsInputDatepickerComponent } from '@core/design/inputs/date/ds-input-datepicker.component';
import { DsInputFieldComponent } from '@core/design/inputs/frame/ds-input-field.component';
import { DsInputTextComponent } from '@core/design/inputs/text/ds-input-text.component';
import { localNow } from '@core/foundation/language/local-time';
import { UserRecordService } from '@core/foundation/passenger/user-record.service';
import type { AdditionalInfoField } from '@core/shop/catalogue/product';
import { TranslatePipe } from '@ngx-translate/core';

const ICONS: Partial<Record<string, Icon>> = {
  start_date: IconEnum.FAR.faCalendarAlt,
  firstName: IconEnum.FAS.faUser,
  lastName: IconEnum.FAS.faUser,
  birthdate: IconEnum.FAL.faBirthdayCake,
  number_subscriber: IconEnum.FAC.ABO_CARD,
};

/** Asks for the details that a ticket needs of its holder. If that is the buyer, their record fills in the fields. */
@Component({
  selector: 'app-additional-infos-ticket',
  imports: [DsInputDatepickerComponent, DsInputFieldComponent, DsInputTextComponent, TranslatePipe],
  templateUrl: './additional-infos.component.html',
  styleUrl: './additional-infos.component.scss',
})
export class AdditionalInfosComponent {
  private readonly user = inject(UserRecordService).current;

  readonly fields = input.required<AdditionalInfoField[]>();

  protected readonly icons = ICONS;
  protected readonly isForMe = signal(true);
  /**
   * Options of the field "start_date". A ticket with its holder's details is valid from the day after tomorrow at the earliest,
   * because it has to be made first.
   */
  private readonly startOptions = { presentation: 'date', min: localNow().plus({ days: 2 }).toISODate() ?? undefined } as const;

  /** Created again whenever the passenger changes for whom the ticket is. */
  protected readonly form = computed(() => {
    const isForMe = this.isForMe();
    const controls = this.fields().map(({ id, mandatory }) => {
      const value = isForMe ? untracked(() => this.readOwn(id)) : null;
      return [id, new FormControl(value, mandatory ? [Validators.required] : [])] as const;
    });
    return new FormRecord(Object.fromEntries(controls));
  });

  protected optionsOf(id: string) {
    if (id === 'start_date') return this.startOptions;
    return id === 'birthdate' ? birthdateOptions() : ({ presentation: 'date' } as const);
  }

  /** Returns the values as a JSON text, by the fields' ids. Null if one is missing or wrong: the fields then say so. */
  formatDataForm(): string | null {
    const form = this.form();
    form.markAllAsTouched();
    if (form.invalid) return null;
    const values = this.fields().map(({ id, type }) => {
      const value = form.value[id] ?? null;
      return [id, type === 'DATE' ? formatPickedDate(value) : value];
    });
    return JSON.stringify(Object.fromEntries(values));
  }

  private readOwn(id: string): string {
    const user = this.user();
    const own = { ...user?.attributes, ...user } as Partial<Record<string, unknown>>;
    return typeof own[id] === 'string' ? own[id] : '';
  }
}
