/*
 * Decides for one open journey whether tickets can be offered, and loads the operator's fares when
 * the network is set to CONDUENT. The load has two steps, first a request id and then polling with
 * it, and its state feeds both the caller and an error toast. Call it where Angular allows
 * injection, such as in a field initializer, because it uses inject and effect.
 */
import { computed, effect, inject } from '@angular/core';
import { FaresConfig } from '@core/api/schema.generated';
import { ConfigService } from '@core/foundation/config/config.service';
import { loaded } from '@core/foundation/loading/loaded.base';
import { NetworkService } from '@core/foundation/network/network.service';
import { thisPassenger } from '@core/foundation/passenger/this-passenger.base';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import type { Journey } from '@core/journeys/planners/planned-journey';
import { ShopsService } from '@core/shop/order/shops.service';
import { firstValueFrom } from 'rxjs';
import { ConduentFareService, type SectionFare } from './conduent-fare.service';

/**
 * Returns whether an open journey shows its tickets, and the fares of an outside operator where the network has one. Only
 * signed-in passengers see tickets.
 */
export function journeyFares(journey: () => Journey) {
  const fares = inject(ConduentFareService);
  const shops = inject(ShopsService);
  const toaster = inject(ToasterService);
  const passenger = thisPassenger();
  const fareConfig = inject(NetworkService).getFareConfig();
  const isShopItineraryEnabled = inject(ConfigService).getConfig('shop.itinerary.enabled');

  const fetchConduentFares = async (customerId: string): Promise<SectionFare[]> => {
    // The journey is read when the fetch starts. Without a request id the result is an empty list,
    // which isn't a failure, so no error shows.
    const requestId = await fares.getConduentFaresRequestId(journey(), customerId, shops.getShopId());
    return requestId ? firstValueFrom(fares.fetchConduentFaresOrRetry(requestId)) : [];
  };
  // Ten retries with a pause of 1000 ms each mean that a failing fetch lasts at least 10 s.
  const conduentFares = loaded(
    () => (isShopItineraryEnabled && fareConfig === FaresConfig.CONDUENT ? passenger() : undefined),
    ({ id }) => fetchConduentFares(id),
    { limitMs: Infinity }, // `fetchConduentFaresOrRetry` has a limit of its own
  );
  effect(() => {
    if (conduentFares.state() === 'failed') toaster.enabled({ content: 'itinerary.errorFetchingSectionTicket' });
  });
  return { fareConfig, hasTickets: computed(() => isShopItineraryEnabled && !!passenger()), conduentFares };
}
