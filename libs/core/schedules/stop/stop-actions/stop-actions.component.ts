/*
 * Offers what can be done with a stop as a list of actions, and above it a button for booking
 * transport on demand where the parent says the stop has it. The list is computed from the stop
 * input, and its entries pass that stop to the map service or the favourites service. Showing the
 * stop and going there both lead through the same map call, which differs in one argument.
 */
import { Component, computed, inject, input } from '@angular/core';
import type { ActionItem } from '@core/design/cards/action-item';
import { ActionsComponent } from '@core/design/cards/actions.component';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { AddressMapSource, AddressMapType } from '@core/foundation/addresses/address-map';
import type { StopPlace } from '@core/foundation/addresses/convert-place';
import { JourneyService } from '@core/journeys/planners/journey.service';
import { MapLinkService } from '@core/map/map-page/map-link.service';
import { TranslatePipe } from '@ngx-translate/core';
import { starAction } from '@core/schedules/favorites/star-action';
import { FavoriteStarService } from '@core/schedules/favorites/favorite-star.service';

/**
 * Taken out of the enum once, since the map and the favourites must be given the same type for the
 * stop.
 */
const { StopArea } = AddressMapType;

/** Actions of a stop: show it on the map, keep it as a favourite, plan a journey there, and book transport on demand. */
@Component({
  selector: 'app-stop-actions',
  imports: [ActionsComponent, IconComponent, TranslatePipe],
  template: `
    @if (stopAreasHaveTAD()) {
      <button type="button" class="card" (click)="journeys.openTADLink()">
        <app-icon [icon]="iconEnum.FAC.TAD" />
        {{ 'other.bookTAD' | translate }}
      </button>
    }
    <app-actions [listItems]="itemMbActions()" [isFontAwesome]="true" />
  `,
  styleUrl: './stop-actions.component.scss',
})
export class StopActionsComponent {
  private readonly star = inject(FavoriteStarService);
  private readonly map = inject(MapLinkService);
  /**
   * Protected, not private like the other services, because the template calls it directly.
   */
  protected readonly journeys = inject(JourneyService);

  readonly stop = input.required<StopPlace>();
  /**
   * False unless the parent sets it, so the booking button stays out by default.
   */
  readonly stopAreasHaveTAD = input(false);

  protected readonly iconEnum = IconEnum;
  protected readonly itemMbActions = computed<ActionItem[]>(() => [
    {
      icon: IconEnum.FAL.faMapMarkedAlt,
      title: 'oneStop.onMap',
      ariaLabel: 'aria.action.onMap',
      // The stop is read when the action is tapped, not when the list is built.
      callback: () => this.map.open(this.stop(), StopArea, AddressMapSource.StopArea),
    },
    starAction(this.star.isFavorite(this.stop(), StopArea), () => this.star.toggle(this.stop(), StopArea)),
    {
      icon: IconEnum.FAR.faRoute,
      title: 'oneStop.goTo',
      ariaLabel: 'aria.action.goTo',
      // The last argument is all that sets this apart from the first action, which opens the same
      // stop with the same source and leaves it out.
      callback: () => this.map.open(this.stop(), StopArea, AddressMapSource.StopArea, true),
    },
  ]);
}
