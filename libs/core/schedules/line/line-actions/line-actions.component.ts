/*
 * Builds the row of actions for a line from signals, so that titles, the star and spoken labels
 * follow the selected slot and the favourites. The trips service holds the slot: the map receives
 * it, the picker starts from it, and a confirmed choice goes back to it.
 */
import { Component, computed, inject, input } from '@angular/core';
import type { ActionItem } from '@core/design/cards/action-item';
import { ActionsComponent } from '@core/design/cards/actions.component';
import { TIME_SLOTS } from '@core/design/display/time-slots';
import { IconEnum } from '@core/design/icons/icon-enum';
import { AddressMapSource, AddressMapType } from '@core/foundation/addresses/address-map';
import { I18nService } from '@core/foundation/language/i18n.service';
import { ModalService } from '@core/foundation/modals/modal.service';
import { MapLinkService } from '@core/map/map-page/map-link.service';
import { starAction } from '@core/schedules/favorites/star-action';
import { FavoriteStarService } from '@core/schedules/favorites/favorite-star.service';
import type { Line } from '@core/schedules/timetable/line';
import { HOURS } from '@core/schedules/line/hours-picker/hours-picker-schedule.sheet';
import { LineTripsService } from '@core/schedules/line/line-trips.service';
import { slotTitle } from '@core/schedules/line/slot-title.base';
import { slotNumber } from '@core/schedules/line/trip-slots';

/** Actions of a line: show it on the map, keep it as a favourite, pick another day or hour. */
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

  readonly line = input.required<Line>();

  /**
   * Takes the signal itself, not its value, so that the title changes with the slot. The title may
   * hold a line break, which the spoken label below replaces with a space.
   */
  private readonly hours = slotTitle(this.trips.slot);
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
      title: this.hours(),
      ariaLabel: `${this.i18n.instant('aria.action.hours')} - ${this.hours().replace('\n', ' ')}`,
      callback: () => this.openModalFilterHours(),
    },
  ]);

  private async openPageDetailLineMap(): Promise<void> {
    // The slot is read at the tap, so the map gets the one then selected, as ISO text next to the
    // line's own fields.
    const place = { ...this.line(), slot: this.trips.slot().toISO() };
    await this.map.open(place, AddressMapType.Line, AddressMapSource.Line);
  }

  private async openModalFilterHours(): Promise<void> {
    // Slots are matched by identity: if `slotNumber` gives 3, only the entry at index 3 is marked
    // active. The marks go on copies, which leaves the shared `TIME_SLOTS` unchanged.
    const active = TIME_SLOTS[slotNumber(this.trips.slot())];
    await this.modals.ask(HOURS, {
      arrayFilterTime: TIME_SLOTS.map((slot) => ({ ...slot, active: slot === active })),
      calendarInline: this.trips.slot(),
      // Runs only when the picker is confirmed, with the chosen day at the first hour of the
      // chosen slot: a `back` of '14-16' gives 14:00.
      callbackSelectDate: (date) => this.trips.selectNewDate(date),
    });
  }
}
