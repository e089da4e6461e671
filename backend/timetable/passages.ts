import type { PtDateTime } from '../schema.generated.ts';
import type { TownLine } from '../town/lines.ts';
import type { TownStop } from '../town/stops.ts';
import { callTime, expectedTimes, LATEST } from './real-time.ts';
import { DAY, dayOf, MINUTE } from './town-time.ts';
import { routesOf, tripsOfDay, type TownRoute, type TownTrip } from './trips.ts';

/** A vehicle's call at a stop. */
export interface Passage {
  trip: TownTrip;
  /** Index of the stop on the route. */
  index: number;
  stopDateTime: PtDateTime;
}

interface Wanted {
  stop: TownStop;
  lines: TownLine[];
  /** Departures leave out vehicles that end at the stop, arrivals those that begin there. */
  kind: 'departures' | 'arrivals';
  from: number;
  now: number;
  limit: number;
  days?: number;
}

interface Found {
  trip: TownTrip;
  index: number;
  at: number;
}

function onRoute(route: TownRoute, { stop, kind, from, now, limit, days = 1 }: Wanted): Found[] {
  const index = route.stops.indexOf(stop);
  if (index < 0) return [];
  const today = dayOf(from);
  const found: Found[] = [];
  for (let day = today - 1; day <= today + days; day++) {
    for (const trip of tripsOfDay(route, day)) {
      const planned = trip.planned[index] ?? null;
      if (planned === null || planned < from - LATEST || planned === (kind === 'departures' ? trip.arrives : trip.leaves))
        continue;
      // Reads a few more than `limit`, since the next vehicle may overtake a late one.
      if (planned > from + days * DAY || found.length > limit + 4) return found;
      const at = expectedTimes(trip, now)[index] ?? planned;
      if (at >= from) found.push({ trip, index, at });
    }
  }
  return found;
}

const search = (wanted: Wanted): Found[] =>
  wanted.lines
    .flatMap(routesOf)
    .flatMap((route) => onRoute(route, wanted))
    .sort((a, b) => a.at - b.at);

const describe = (found: Found[], now: number): Passage[] =>
  found.map(({ trip, index, at }) => ({ trip, index, stopDateTime: callTime(trip, index, at, now) }));

/** The next vehicles at a stop, the soonest first. */
export const nextPassages = (wanted: Wanted): Passage[] => describe(search(wanted).slice(0, wanted.limit), wanted.now);

/**
 * Next vehicles at a stop, where the limit never separates those of the same minute: the app asks for the next page from the
 * minute after the last vehicle.
 */
export function pageOfPassages(wanted: Wanted): Passage[] {
  const found = search(wanted);
  let end = Math.min(wanted.limit, found.length);
  while (end < found.length && (found[end]?.at ?? 0) - (found[end - 1]?.at ?? 0) < MINUTE) end++;
  return describe(found.slice(0, end), wanted.now);
}
