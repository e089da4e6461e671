import { chance } from '../town/chance.ts';
import type { PtDateTime, Schedule } from '../schema.generated.ts';
import { HOUR, toText } from './town-time.ts';
import type { TownTrip } from './trips.ts';

/** No vehicle is later than that. */
export const LATEST = HOUR / 4;
const SILENT_VEHICLES = 0.18;

/** How late the vehicle turns out to be there: a little more, or a little less, at each stop. Milliseconds. */
const lateness = ({ id }: TownTrip, index: number) =>
  1000 * Math.round(240 * chance(`${id} start`) ** 3 + index * (28 * chance(`${id} way`) ** 2 - 6));

/** Vehicles report from an hour before they leave until an hour after they have arrived; some never do. */
const reports = ({ id, leaves, arrives }: TownTrip, now: number) =>
  now > leaves - HOUR && now < arrives + HOUR && chance(id) > SILENT_VEHICLES;

/**
 * When the vehicle comes by each stop, as far as can be known now: where it has been, that stays; for the rest, as late
 * as it was at its last stop, but never in the past. Null where it doesn't call.
 */
export function expectedTimes(trip: TownTrip, now: number): (number | null)[] {
  if (!reports(trip, now)) return trip.planned;
  let reached = 0;
  return trip.planned.map((planned, index) => {
    if (planned === null) return null;
    const real = planned + lateness(trip, index);
    if (real > now) return Math.max(planned + lateness(trip, reached), now);
    reached = index;
    return real;
  });
}

const NO_CALL: Schedule = { baseDateTime: null, rtDateTime: null, dataFreshness: 'BASE_SCHEDULE' };

/** A time as the gateway gives it: by the plan, and as it is expected. */
export function callTime(trip: TownTrip, index: number, expected: number | null, now: number): PtDateTime {
  const planned = trip.planned[index] ?? null;
  if (planned === null || expected === null) return { arrival: NO_CALL, departure: NO_CALL };
  const schedule: Schedule = {
    baseDateTime: toText(planned),
    rtDateTime: toText(expected),
    dataFreshness: reports(trip, now) ? 'REALTIME' : 'BASE_SCHEDULE',
  };
  return { arrival: schedule, departure: schedule };
}

export const callTimes = (trip: TownTrip, now: number): PtDateTime[] =>
  expectedTimes(trip, now).map((expected, index) => callTime(trip, index, expected, now));
