import type { AddressMap, FavoriteFullValue, Trip } from '@core/foundation/addresses/address-map';
import { sheet } from '@core/foundation/modals/sheet';

/** As the server keeps a favourite of that kind. */
export interface TripFavorite extends AddressMap {
  fullValue: FavoriteFullValue & Trip;
}

/** Answers with the trip that was tapped. */
export const TRIPS_FAVORIS = sheet<object, TripFavorite>(
  async () => (await import('./trips-favoris.component')).TripsFavorisComponent,
);
