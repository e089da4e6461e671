import { computed, effect, inject, injectAsync, untracked, type Signal } from '@angular/core';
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
import { toCoord } from '@core/foundation/position/device-position';
import { metresBetween } from '@core/foundation/position/metres-between';
import { lastStanding } from '@core/home/cards/last-standing.base';
import { placeOfPassenger } from '@core/home/cards/place-of-passenger.base';
import { wasShown } from '@core/home/home-page/was-shown.base';

/** Who is nearer than this to an address is there already, and needs no way. */
const THERE_METRES = 100;
/** Who has moved this far since the last answer has another way home: it is planned anew. */
const ANOTHER_WAY_METRES = 1000;
/** This long after a journey has left, the next one is asked for. */
const NEXT_AFTER_MS = 10_000;
/**
 * A journey that begins on foot counts as missed only after this: one may start within its first minute, and an answer takes its
 * time.
 */
const GONE_AFTER_MS = 100_000;

/** The next journey to a passenger's address, or that there is none. */
export interface Travel {
  addressId?: string;
  arrival?: string | null;
  journey?: TimedDeparture;
}

interface TravelTime {
  address: Signal<UserAddress | null>;
  /** Undefined once it is too late to catch it. */
  travel: Signal<Travel | undefined>;
  /** The journey has left: a moment later there is the next one. */
  expiredTravel: () => void;
}

const isToCome = ({ arrival, journey }: Travel): boolean => {
  const departure = journey?.departureDateTime;
  const limit = typeof departure === 'string' ? Date.parse(departure) + GONE_AFTER_MS : Date.parse(arrival ?? '');
  return limit > Date.now();
};

/** When a passenger who leaves now is at home or at work. Planned while `isDue`; `kept` is what was known at the last visit. */
export function travelTime(type: AddressType, isDue: () => boolean, kept: () => Travel | undefined): TravelTime {
  const addresses = inject(UserAddressesService);
  const passenger = thisPassenger();
  const record = inject(UserRecordService).current;
  const tick = toSignal(inject(ClockService).tick);
  const journeys = injectAsync(() => import('@core/journeys/planners/journey.service').then((m) => m.JourneyService));

  const address = computed(() => (passenger() ? addresses.getDefault(type) : null));
  const place = placeOfPassenger(isDue);
  const start = placeOfPassenger(isDue, ANOTHER_WAY_METRES);
  const isAway = computed(() => {
    const [here, to] = [place(), address()?.coordinates];
    return !!here && !!to && metresBetween(toCoord(here), to) > THERE_METRES;
  });
  const wasDue = wasShown(isDue);
  const planned = loaded(
    () => (wasDue() && isAway() ? { passenger: passenger(), to: address()?.coordinates, from: start()?.coords } : undefined),
    async (): Promise<Travel | null> => {
      const answer = await (await journeys()).calulateJourneyTravelTime(type);
      if (!answer || answer.travelTime === null) return null;
      const { travelTime: arrival, journey } = answer;
      const sections = journey?.sections?.map(() => null) ?? [];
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
    // Until the passenger's record is there, what was known at the last visit holds.
    const isOther = !!record() && (value?.addressId !== address()?.id || (!!place() && !isAway()));
    return value?.arrival && !isOther && isToCome(value) ? value : undefined;
  });
  // Each return is a new try for what has passed, or was never found.
  const tryAgain = () => {
    const value = untracked(travel);
    if (untracked(isDue) && !(value && isToCome(value))) planned.refresh();
  };
  let isReturn = false;
  effect(() => {
    if (!isDue()) return;
    if (isReturn) untracked(tryAgain);
    isReturn = true;
  });
  whenAppReturns(tryAgain);
  return { address, travel, expiredTravel: () => void setTimeout(() => planned.refresh(), NEXT_AFTER_MS) };
}
