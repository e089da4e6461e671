import type { AddressMap, FavoriteFullValue, Trip } from '@core/foundation/addresses/address-map';
import { sheet } from '@core/foundation/modals/sheet';

/** A favourite trip as the server stores it. */
export interface TripFavorite extends AddressMap {
  fullValue: FavoriteFullValue & Trip;
}

/** Returns the trip that was tapped or removed. */
export const TRIPS_FAVORIS = sheet<object, TripFavorite>(
  async () => (await import('./trips-favoris.component')).TripsFavorisComponent,
);
