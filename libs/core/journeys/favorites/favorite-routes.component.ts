/*
 * Shows one list of trips from either of two sources, the passenger's favourites or the recent
 * trips kept by RecentTripsService. The input picks the source, and both the loading state and the
 * rows follow from it, so the two can't disagree. A tapped row emits its trip to the parent.
 */
import { Component, computed, inject, input, output } from '@angular/core';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { LoadedComponent } from '@core/design/lists/loaded.component';
import { AddressMapType, type Trip } from '@core/foundation/addresses/address-map';
import { loaded } from '@core/foundation/loading/loaded.base';
import { FavoritesService } from '@core/schedules/favorites/favorites.service';
import { TranslatePipe } from '@ngx-translate/core';
import { RecentTripsService } from './recent-trips.service';
import { TripRowComponent } from './trip-row.component';

/** The passenger's favourite trips, or the recent ones. */
@Component({
  selector: 'app-favorite-routes',
  imports: [IconComponent, LoadedComponent, TranslatePipe, TripRowComponent],
  template: `
    @if (!isFavorites()) {
      <h2 class="section-title">{{ 'itinerary.recentTrips' | translate }}</h2>
    }
    <app-loaded class="card" [of]="source()">
      <div places class="row"><span class="is-loading"></span></div>
      @for (trip of trips(); track $index) {
        <button type="button" class="row" (click)="callbackClickTrip.emit(trip)">
          <app-trip-row [trip]="trip" />
          <app-icon [icon]="goTo" />
        </button>
      } @empty {
        <p class="row">{{ (isFavorites() ? 'itinerary.noFav' : 'itinerary.noRecentTripsText') | translate }}</p>
      }
    </app-loaded>
  `,
  styleUrls: ['./places.scss', './favorite-routes.component.scss'],
  host: { '[class.below-tiles]': 'isFavorites()' },
})
export class FavoriteRoutesComponent {
  private readonly recents = inject(RecentTripsService);

  /** Whether the favourite trips show, and not the recent ones. */
  readonly isFavorites = input(false);

  readonly callbackClickTrip = output<Trip>();

  protected readonly goTo = IconEnum.FAC.GO_TO;
  private readonly favorites = inject(FavoritesService).getFavorites(() => AddressMapType.Itinerary);
  /**
   * The first function gives true for recent trips. For favourites, false becomes undefined, so
   * that there is no request value to load with.
   */
  private readonly listRecents = loaded(
    () => !this.isFavorites() || undefined,
    () => this.recents.loadRecentsTrips(),
  );
  /**
   * Hands over the whole loaded object and not its value, since app-loaded needs the state as
   * well.
   */
  protected readonly source = computed(() => (this.isFavorites() ? this.favorites : this.listRecents));
  /**
   * A favourite wraps its trip in fullValue, while a recent trip is stored bare. Unwrapping here
   * lets the template treat both alike. Undefined stays undefined until the favourites are there.
   */
  protected readonly trips = computed(() =>
    this.isFavorites() ? this.favorites.value()?.map(({ fullValue }) => fullValue as Trip) : this.listRecents.value(),
  );
}
