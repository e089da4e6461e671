import { Component, computed, input, linkedSignal } from '@angular/core';
import { DatetimeRepresents } from '@core/api/schema.generated';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { ModalComponent } from '@core/design/frames/modal.component';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { DATETIME_REPRESENTS_TABS } from '@core/journeys/planners/planner-tabs';
import { toPickerTime } from '@core/design/inputs/date/date-options';
import { SpokenDateDirective } from '@core/design/inputs/date/spoken-date.directive';
import { activeId, type TabDefinition } from '@core/design/tabs/tab-definition';
import { DsTabsComponent } from '@core/design/tabs/tabs.component';
import { localNow, toLocalTime } from '@core/foundation/language/local-time';
import { followToday } from '@core/foundation/language/today.base';
import { thisSheet } from '@core/foundation/modals/this-sheet.base';
import { IonDatetime } from '@ionic/angular/ion-datetime';
import { TranslatePipe } from '@ngx-translate/core';

const { ARRIVAL, DEPARTURE } = DatetimeRepresents;

/** Returns the latest of the times. With a value before its `min`, `ion-datetime` shows another time than it holds. */
const latest = (...times: string[]) => times.sort().at(-1)!;

/** Sheet for the time at which the passenger wants to leave or to arrive. Each of the two tabs keeps its own time. */
@Component({
  selector: 'app-itinerary-calendar',
  imports: [DsButtonComponent, DsTabsComponent, IconComponent, IonDatetime, ModalComponent, SpokenDateDirective, TranslatePipe],
  templateUrl: './itinerary-calendar.component.html',
  styleUrl: './itinerary-calendar.component.scss',
})
export class ItineraryCalendarComponent {
  private readonly sheet = thisSheet();

  readonly callbackSelectDate = input.required<(type: DatetimeRepresents, date: string) => unknown>();
  readonly defaultDate = input.required<string>();
  readonly typeDate = input.required<DatetimeRepresents>();

  protected readonly iconEnum = IconEnum;
  protected readonly today = followToday();
  /** The earliest time to choose: that at which the sheet was opened, or at which a new day began. */
  protected readonly least = computed(() => {
    this.today();
    return toPickerTime(localNow().startOf('minute'));
  });
  protected readonly tabs = linkedSignal<TabDefinition[]>(() =>
    DATETIME_REPRESENTS_TABS.map((tab) => ({ ...tab, active: tab.id === this.typeDate() })),
  );
  protected readonly activeType = computed(() => (activeId(this.tabs()) === ARRIVAL ? ARRIVAL : DEPARTURE));
  /** The chosen time of each tab. */
  private readonly times = linkedSignal<Partial<Record<DatetimeRepresents, string>>>(() => ({
    [this.typeDate()]: toPickerTime(toLocalTime(this.defaultDate())),
  }));
  protected readonly shownTime = computed(() => latest(this.times()[this.activeType()] ?? '', this.least()));

  protected pick(value: string | string[] | null | undefined): void {
    if (typeof value === 'string') this.times.update((times) => ({ ...times, [this.activeType()]: value }));
  }

  protected async filterDateDirection(): Promise<void> {
    this.callbackSelectDate()(this.activeType(), this.shownTime());
    await this.closeModal();
  }

  protected async leaveNow(): Promise<void> {
    this.callbackSelectDate()(DEPARTURE, toPickerTime(localNow()));
    await this.closeModal();
  }

  protected async closeModal(): Promise<void> {
    await this.sheet.close();
  }
}
