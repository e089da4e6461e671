/*
 * Lists the favourite trips in a sheet that closes with the trip that was tapped or removed. The
 * rows come from FavoritesService, which also performs the removal and knows which trips are
 * changing. Removal goes to the service first, and the sheet closes only after it has succeeded.
 * The two footer buttons both close the sheet without a result.
 */
import { Component, inject } from '@angular/core';
import { DsButtonLightComponent } from '@core/design/buttons/button-light.component';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { ModalComponent } from '@core/design/frames/modal.component';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { LoadedComponent } from '@core/design/lists/loaded.component';
import { AddressMapType } from '@core/foundation/addresses/address-map';
import { busy } from '@core/foundation/loading/busy.base';
import type { Loaded } from '@core/foundation/loading/loaded.base';
import { thisSheet } from '@core/foundation/modals/this-sheet.base';
import { FavoritesService } from '@core/schedules/favorites/favorites.service';
import { TranslatePipe } from '@ngx-translate/core';
import { TripRowComponent } from './trip-row.component';
import type { TRIPS_FAVORIS, TripFavorite } from './trips-favoris.sheet';

/** Sheet with the favourite trips, where they can be removed. */
@Component({
  selector: 'app-trips-favoris',
  imports: [
    DsButtonComponent,
    DsButtonLightComponent,
    IconComponent,
    LoadedComponent,
    ModalComponent,
    TranslatePipe,
    TripRowComponent,
  ],
  template: `
    <app-modal>
      <h1>{{ 'itinerary.manadgeMyFav' | translate }}</h1>
      <h2 class="section-title">{{ 'itinerary.favouriteTrips' | translate }}</h2>
      <app-loaded class="card" [of]="listFav">
        @for (favorite of listFav.value(); track favorite.fullValue.value) {
          <div class="row" [class.is-leaving]="isLeaving(favorite)">
            <button type="button" class="trip" (click)="onItemClick(favorite)">
              <app-trip-row [trip]="favorite.fullValue" />
            </button>
            <button
              type="button"
              class="remove"
              [attr.aria-label]="'aria.list.removeFavorite' | translate"
              (click)="removeFav(favorite)"
            >
              <app-icon [icon]="iconEnum.FAC.NOT_OK" />
            </button>
          </div>
        } @empty {
          <p class="row">{{ 'itinerary.favoriteEmpty' | translate }}</p>
        }
      </app-loaded>
      <footer>
        <app-ds-button-light
          color="var(--yd-primary)"
          [icon]="iconEnum.FAC.BTN_BEFORE"
          [text]="'other.cancel' | translate"
          (clickElement)="dismissModal()"
        />
        <app-ds-button
          background="var(--yd-primary)"
          [imageUrl]="iconEnum.FAC.OK"
          [text]="'other.validate' | translate"
          (clickElement)="dismissModal()"
        />
      </footer>
    </app-modal>
  `,
  styleUrls: ['./places.scss', './trips-favoris.component.scss'],
})
export class TripsFavorisComponent {
  /**
   * The type of the sheet's constant fixes what close accepts. That constant is imported as a
   * type, since its own file loads this component lazily, and a real import would tie the two
   * together at run time.
   */
  private readonly sheet = thisSheet<typeof TRIPS_FAVORIS>();
  private readonly favorites = inject(FavoritesService);

  /**
   * A template reaches only members of its class, so the imported enum needs a field.
   */
  protected readonly iconEnum = IconEnum;
  /**
   * The cast tells the compiler that favourites of this type carry a trip in fullValue. Nothing
   * checks this at run time, so it holds only as long as the type asked for stays Itinerary.
   */
  protected readonly listFav = this.favorites.getFavorites(() => AddressMapType.Itinerary) as Loaded<TripFavorite[]>;

  protected readonly removeFav = busy(async (favorite: TripFavorite) => {
    // The last argument, false, asks for removal. When the answer is false, the sheet stays open
    // with its list, and the passenger can try again.
    if (await this.favorites.setFavoriteAddress(favorite.fullValue, AddressMapType.Itinerary, false))
      await this.sheet.close(favorite);
  });

  /**
   * Whether a trip is being removed. Its row stays until the server has confirmed: otherwise the next row would move under the
   * finger.
   */
  protected readonly isLeaving = ({ fullValue }: TripFavorite): boolean =>
    this.favorites.isChanging(fullValue, AddressMapType.Itinerary);

  /**
   * Closes with the same kind of result as a removal, so the caller gets a TripFavorite in both
   * cases and can't tell from its type which of them happened.
   */
  protected async onItemClick(favorite: TripFavorite): Promise<void> {
    await this.sheet.close(favorite);
  }

  /**
   * Closing without a value tells the caller that no trip was chosen.
   */
  protected async dismissModal(): Promise<void> {
    await this.sheet.close();
  }
}
