/*
 * Turns the passenger's favourites into tabs and a list. The loaded favourites decide which kinds
 * get a tab, the tabs hold which one is active, and the active one filters the list. A click on a
 * tab writes the tabs back with another active one, and the list follows. A tap on a row hands
 * that favourite to the parent.
 */
import { Component, computed, inject, linkedSignal, output } from '@angular/core';
import { DsTabsCardingComponent } from '@core/design/cards/tabs-carding.component';
import { PlaceNamePipe } from '@core/design/display/place-name.pipe';
import { IconComponent } from '@core/design/icons/icon.component';
import type { AddressMap } from '@core/foundation/addresses/address-map';
import { ALL_TAB, MAP_FILTER_TABS } from '@core/schedules/favorites/favorite-tabs';
import { FavoritesService } from '@core/schedules/favorites/favorites.service';
import { TranslatePipe } from '@ngx-translate/core';

/** The passenger's favourite stops and points of interest, with a tab for each kind. Without favourites, nothing shows. */
@Component({
  selector: 'app-favorite-addresses',
  imports: [DsTabsCardingComponent, IconComponent, PlaceNamePipe, TranslatePipe],
  template: `
    @if (addressesTabActive(); as tab) {
      <h2 class="section-title">{{ 'favourite.myFavourite' | translate }}</h2>
      @if (addressesTabs().length > 1) {
        <app-ds-tabs-carding
          [tabs]="addressesTabs()"
          [sizeAuto]="true"
          [isFontAwesome]="true"
          [needUpdate]="true"
          (clickOnTab)="addressesTabs.set($event)"
        />
      }
      <div class="card">
        @for (place of listFav(); track place.id) {
          <button type="button" class="row" (click)="callbackClickAddress.emit(place)">
            <app-icon [icon]="tab.icon" />
            <b>{{ place.name | placeName }}</b>
          </button>
        }
      </div>
    }
  `,
  styleUrl: './places.scss',
  styles: `
    app-ds-tabs-carding {
      margin-bottom: 12px;
    }
    b {
      overflow: hidden;
      text-align: start;
      white-space: nowrap;
      text-overflow: ellipsis;
    }
  `,
})
export class FavoriteAddressesComponent {
  readonly callbackClickAddress = output<AddressMap>();

  private readonly favorites = inject(FavoritesService).getFavorites();
  /**
   * An array with as many kinds as before counts as equal, so the tabs below are not rebuilt and
   * the passenger's chosen tab stays open when favourites reload.
   */
  private readonly kinds = computed(
    () => {
      // Typed as unknown so that a tab's id can be looked up in it. It is empty until favourites
      // are there, which leaves no tab and an empty template.
      const types: unknown[] = this.favorites.value()?.map(({ type }) => type) ?? [];
      return MAP_FILTER_TABS.filter(({ id }) => id !== ALL_TAB.id && types.includes(id));
    },
    { equal: (a, b) => a.length === b.length },
  );
  /**
   * The first kind starts active: two kinds give true, false. A change in the kinds returns to the
   * first tab.
   */
  protected readonly addressesTabs = linkedSignal(() => this.kinds().map((tab, index) => ({ ...tab, active: !index })));
  protected readonly addressesTabActive = computed(() => this.addressesTabs().find(({ active }) => active));
  protected readonly listFav = computed(() =>
    this.favorites.value()?.filter(({ type }) => type === this.addressesTabActive()?.id),
  );
}
