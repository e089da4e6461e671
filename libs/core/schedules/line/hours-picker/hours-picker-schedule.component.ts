import { Component, computed, inject, input, linkedSignal } from '@angular/core';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { FilterCardingComponent } from '@core/design/cards/filter-carding.component';
import type { TimeSlot } from '@core/design/display/time-slots';
import { ModalComponent } from '@core/design/frames/modal.component';
import { IconEnum } from '@core/design/icons/icon-enum';
import { toPickerTime } from '@core/design/inputs/date/date-options';
import { SpokenDateDirective } from '@core/design/inputs/date/spoken-date.directive';
import type { TabDefinition } from '@core/design/tabs/tab-definition';
import { whenAppReturns } from '@core/foundation/device/app-returns.base';
import { I18nService } from '@core/foundation/language/i18n.service';
import { localNow, toLocalTime } from '@core/foundation/language/local-time';
import { thisSheet } from '@core/foundation/modals/this-sheet.base';
import { IonDatetime } from '@ionic/angular/ion-datetime';
import { TranslatePipe } from '@ngx-translate/core';
import type { DateTime } from 'luxon';

/** Sheet to pick a day and one of its two-hour slots. The page changes only when the choice is confirmed. */
@Component({
  selector: 'app-hours-picker-schedule',
  imports: [DsButtonComponent, FilterCardingComponent, IonDatetime, ModalComponent, SpokenDateDirective, TranslatePipe],
  templateUrl: './hours-picker-schedule.component.html',
  styleUrl: './hours-picker-schedule.component.scss',
})
export class HoursPickerScheduleComponent {
  private readonly sheet = thisSheet();
  private readonly i18n = inject(I18nService);
  private readonly language = this.i18n.returnKnownLanguage();

  readonly arrayFilterTime = input.required<TimeSlot[]>();
  readonly calendarInline = input.required<DateTime>();
  readonly callbackSelectDate = input.required<(date: DateTime) => unknown>();

  protected readonly iconEnum = IconEnum;
  /** Years to pick from. By default the calendar ends with the current year, so January can't be reached in December. */
  protected readonly years = [-1, 0, 1].map((later) => localNow().year + later);
  protected readonly day = linkedSignal(() => toPickerTime(this.calendarInline()));
  protected readonly slots = linkedSignal(() => this.arrayFilterTime().map((slot) => ({ ...slot, text: this.nameSlot(slot) })));
  private readonly hour = computed(() => parseInt(this.slots().find(({ active }) => active)?.back ?? '0'));

  private nameSlot({ text, back }: TimeSlot): string {
    if (this.language === 'fr') return text;
    return back
      .split('-')
      .map((hour) => this.i18n.instant('other.fullHour', { hour }))
      .join(' / ');
  }

  constructor() {
    const today = localNow().toISODate();
    // When the app returns on another day, the page below shows the next vehicle again: closes the sheet, which still offers the
    // former day.
    whenAppReturns(() => localNow().toISODate() === today || void this.closeModal());
  }

  protected pickDay(value: string | string[] | null | undefined): void {
    if (typeof value === 'string') this.day.set(value);
  }

  protected pickSlot(slotId: TabDefinition['id']): void {
    this.slots.update((slots) => slots.map((slot) => ({ ...slot, active: slot.id === slotId })));
  }

  protected async filterDate(): Promise<void> {
    this.callbackSelectDate()(toLocalTime(this.day()).startOf('day').set({ hour: this.hour() }));
    await this.closeModal();
  }

  protected async closeModal(): Promise<void> {
    await this.sheet.close();
  }
}
