import { computed, DOCUMENT, effect, inject, injectAsync, untracked, type Signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import type { AddressType } from '@core/api/schema.generated';
import type { TimedDeparture } from '@core/design/gauges/travel-time.component';
import { UserAddressesService } from '@core/foundation/addresses/user-addresses.service';
import type { UserAddress } from '@core/foundation/addresses/convert-place';
import { whenAppReturns } from '@core/foundation/device/app-returns.base';
import { ClockService } from '@core/foundation/language/clock.service';
import { loaded } from '@core/foundation/loading/loaded.base';
import { thisPassenger } from '@core/foundation/passenger/this-passenger.base';
import { UserRecordService } from '@core/foundation/passenger/user-record.service';
import { lastStanding } from '@core/home/cards/last-standing.base';
import { placeOfPassenger } from '@core/home/cards/place-of-passenger.base';
import { wasShown } from '@core/home/home-page/was-shown.base';
import { ANOTHER_WAY_METRES, hasLeft, isAway } from '@core/journeys/planners/way-to-address';

/** Delay between the departure of a journey and the request for the next one. */
const NEXT_AFTER_MS = 10_000;

/** The next journey to the passenger's home or work. Without `arrival`, none was found. */
export interface Travel {
  addressId?: string;
  arrival?: string | null;
  journey?: TimedDeparture;
}

interface TravelTime {
  address: Signal<UserAddress | null>;
  /** Undefined when the journey can't be caught any longer. */
  travel: Signal<Travel | undefined>;
  /** Called when the journey has left: asks for the next one. */
  expiredTravel: () => void;
}

const isToCome = ({ arrival, journey }: Travel): boolean => !!arrival && !hasLeft(arrival, journey?.departureDateTime);

/**
 * Finds out when the passenger would be at home or at work if they left at once. Asks for journeys only while `isDue`. `kept` is
 * the result of the last visit, shown until the first answer.
 */
export function travelTime(type: AddressType, isDue: () => boolean, kept: () => Travel | undefined): TravelTime {
  const addresses = inject(UserAddressesService);
  const passenger = thisPassenger();
  const record = inject(UserRecordService).current;
  const tick = toSignal(inject(ClockService).tick);
  const journeys = injectAsync(() => import('@core/journeys/planners/journey.service').then((m) => m.JourneyService));

  const address = computed(() => (passenger() ? addresses.getDefault(type) : null));
  const place = placeOfPassenger(isDue);
  const start = placeOfPassenger(isDue, ANOTHER_WAY_METRES);
  const needsWay = computed(() => isAway(place(), address()?.coordinates));
  const wasDue = wasShown(isDue);
  const planned = loaded(
    () => (wasDue() && needsWay() ? { passenger: passenger(), to: address()?.coordinates, from: start()?.coords } : undefined),
    async (): Promise<Travel | null> => {
      const answer = await (await journeys()).calulateJourneyTravelTime(type);
      if (!answer || answer.travelTime === null) return null;
      const { travelTime: arrival, journey } = answer;
      const sections = journey?.sections.map(() => null) ?? [];
      return {
        addressId: address()?.id,
        arrival,
        ...(journey && sections.length && { journey: { departureDateTime: journey.departureDateTime, sections } }),
      };
    },
    { keepsOld: (former, current) => former.passenger?.id === current.passenger?.id },
  );
  const latest = lastStanding(() => JSON.stringify(passenger()), planned.value, kept);
  const travel = computed(() => {
    tick();
    const value = latest();
    // Shows the result of the last visit until the passenger's record is loaded, which has the address to compare it with.
    const isOther = !!record() && (value?.addressId !== address()?.id || (!!place() && !needsWay()));
    return value && !isOther && isToCome(value) ? value : undefined;
  });
  const document = inject(DOCUMENT);
  /** Whether the journey has left and no other one was asked for since. */
  let hasExpired = false;
  // On each return to the page, asks again if the journey has left or none was found.
  const tryAgain = () => {
    const value = untracked(travel);
    if (!untracked(isDue) || (value && isToCome(value) && !hasExpired)) return;
    hasExpired = false;
    planned.refresh();
  };
  let isReturn = false;
  effect(() => {
    if (!isDue()) return;
    if (isReturn) untracked(tryAgain);
    isReturn = true;
  });
  whenAppReturns(tryAgain);
  const expiredTravel = () => {
    hasExpired = true;
    // A hidden app would ask for one journey after the other.
    setTimeout(() => void (hasExpired && !document.hidden && tryAgain()), NEXT_AFTER_MS);
  };
  return { address, travel, expiredTravel };
}
