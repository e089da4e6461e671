import { inject, Service } from '@angular/core';
import type { AddressMapType, Trip } from '@core/foundation/addresses/address-map';
import { thisPassenger } from '@core/foundation/passenger/this-passenger.base';
import { AuthService } from '@core/identity/token/auth.service';
import { FavoritesService } from './favorites.service';
import type { FavoritePlace } from './saved-favorite';

/** Handles taps on the stars of all pages: turns a favourite on or off, or asks a visitor to sign in. */
@Service()
export class FavoriteStarService {
  private readonly favorites = inject(FavoritesService);
  private readonly auth = inject(AuthService);
  private readonly passenger = thisPassenger();

  readonly isFavorite = this.favorites.isFavorite;

  async toggle(place: FavoritePlace | Trip, type: AddressMapType): Promise<void> {
    if (!this.passenger()) return void (await this.auth.openCredentials());
    await this.favorites.setFavoriteAddress(place, type);
  }
}
