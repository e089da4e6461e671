import { Component, computed, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import type { ActionItem } from '@core/design/cards/action-item';
import { ActionsComponent } from '@core/design/cards/actions.component';
import { TIME_SLOTS } from '@core/design/display/time-slots';
import { IconEnum } from '@core/design/icons/icon-enum';
import { AddressMapSource, AddressMapType } from '@core/foundation/addresses/address-map';
import { ClockService } from '@core/foundation/language/clock.service';
import { I18nService } from '@core/foundation/language/i18n.service';
import { daysFromToday } from '@core/foundation/language/local-time';
import { writeDate } from '@core/foundation/language/write-date';
import { ModalService } from '@core/foundation/modals/modal.service';
import { MapLinkService } from '@core/map/map-page/map-link.service';
import { starAction } from '@core/schedules/favorites/star-action';
import { FavoriteStarService } from '@core/schedules/favorites/favorite-star.service';
import type { Line } from '@core/schedules/timetable/line';
import { HOURS } from '@core/schedules/line/hours-picker/hours-picker-schedule.sheet';
import { LineTripsService } from '@core/schedules/line/line-trips.service';
import { slotNumber } from '@core/schedules/line/trip-slots';

/** What can be done with a line: see it on the map, keep it, and look at another hour or day. */
@Component({
  selector: 'app-line-actions',
  imports: [ActionsComponent],
  template: `<app-actions [listItems]="actions()" [isFontAwesome]="true" />`,
})
export class LineActionsComponent {
  private readonly trips = inject(LineTripsService);
  private readonly star = inject(FavoriteStarService);
  private readonly map = inject(MapLinkService);
  private readonly modals = inject(ModalService);
  private readonly i18n = inject(I18nService);
  private readonly tick = toSignal(inject(ClockService).tick);

  readonly line = input.required<Line>();

  private readonly activeSlot = computed(() => TIME_SLOTS[slotNumber(this.trips.slot())]);
  protected readonly stringTimeFilter = computed(() => {
    const [from, until] = this.activeSlot()
      .back.split('-')
      .map((hour) => this.i18n.instant('other.fullHour', { hour }));
    return `${from} ${this.i18n.instant('littleWords.at')} ${until}`;
  });
  /** Only for another day than today, which may have begun since. */
  protected readonly stringDateFilter = computed(() => {
    this.tick();
    const slot = this.trips.slot();
    return daysFromToday(slot) ? `\n${this.i18n.instant('itinerary.the')} ${writeDate(slot, 'dd/MM')}` : '';
  });
  protected readonly actions = computed<ActionItem[]>(() => [
    {
      id: 'map',
      icon: IconEnum.FAL.faMapMarkedAlt,
      title: 'oneStop.onMap',
      ariaLabel: 'aria.action.lineOnMap',
      callback: () => this.openPageDetailLineMap(),
    },
    starAction(this.star.isFavorite(this.line(), AddressMapType.Line), () => this.star.toggle(this.line(), AddressMapType.Line)),
    {
      id: 'hours',
      icon: IconEnum.FAR.faClock,
      title: this.stringTimeFilter() + this.stringDateFilter(),
      ariaLabel: `${this.i18n.instant('aria.action.hours')} - ${this.stringTimeFilter()}${this.stringDateFilter().replace('\n', ' ')}`,
      callback: () => this.openModalFilterHours(),
    },
  ]);

  private async openPageDetailLineMap(): Promise<void> {
    const place = { ...this.line(), stringTimeFilter: this.stringTimeFilter() + this.stringDateFilter() };
    await this.map.open(place, AddressMapType.Line, AddressMapSource.Line);
  }

  private async openModalFilterHours(): Promise<void> {
    const active = this.activeSlot();
    await this.modals.ask(HOURS, {
      arrayFilterTime: TIME_SLOTS.map((slot) => ({ ...slot, active: slot === active })),
      calendarInline: this.trips.slot(),
      callbackSelectDate: (date) => this.trips.selectNewDate(date),
    });
  }
}
