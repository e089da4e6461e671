import type { AddressMap } from '@core/foundation/addresses/address-map';
import { sheet } from '@core/foundation/modals/sheet';

/** Answers with the trip that was tapped. */
export const TRIPS_FAVORIS = sheet<object, AddressMap>(
  async () => (await import('./trips-favoris.component')).TripsFavorisComponent,
);
