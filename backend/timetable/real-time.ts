import { chance } from '../town/chance.ts';
import type { PtDateTime, Schedule } from '../schema.generated.ts';
import { HOUR, toText } from './town-time.ts';
import type { TownTrip } from './trips.ts';

/** Largest delay of a vehicle. */
export const LATEST = HOUR / 4;
const SILENT_VEHICLES = 0.18;

/** Actual delay of a vehicle at a stop, in milliseconds. It changes a little from stop to stop. */
const lateness = ({ id }: TownTrip, index: number) =>
  1000 * Math.round(240 * chance(`${id} start`) ** 3 + index * (28 * chance(`${id} way`) ** 2 - 6));

/**
 * Whether the delay of a vehicle is known: from an hour before it leaves until an hour after it has arrived, and never for some.
 */
const reports = ({ id, leaves, arrives }: TownTrip, now: number) =>
  now > leaves - HOUR && now < arrives + HOUR && chance(id) > SILENT_VEHICLES;

/**
 * Expected time at each stop: the actual one where the vehicle has been, and for the rest the delay of its last stop, but never a
 * time in the past. Null where the vehicle doesn't stop.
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

/** Planned and expected time in the gateway's format. */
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
