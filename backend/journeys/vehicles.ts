import { pointsAlong } from '../stops/stop-points.ts';
import { expectedTimes, LATEST } from '../timetable/real-time.ts';
import { dayOf, HOUR } from '../timetable/town-time.ts';
import { routesOf, tripsOfDay, type TownRoute, type TownTrip } from '../timetable/trips.ts';
import type { TownLine } from '../town/lines.ts';
import type { TownStop } from '../town/stops.ts';

/** Direction of the search in time: 1 from a departure on, -1 back from an arrival. */
export type Direction = 1 | -1;

/** A route with its stops in the order in which the search passes them: reversed when it looks back. */
export interface Course {
  route: TownRoute;
  /** Null at stops where the passenger can't get on or off. */
  stops: (TownStop | null)[];
  /** Vehicles by service day. */
  days: Map<number, TownTrip[]>;
}

/** Time after midnight by which the last vehicles of a service day have arrived. */
const NIGHT_ENDS = 6 * HOUR;
const DAYS = 3;

/** Finds the next vehicles of some lines by their expected times. */
export class Vehicles {
  readonly direction: Direction;
  readonly courses: Course[];
  private readonly now: number;
  private readonly expected = new Map<TownTrip, (number | null)[]>();

  constructor(lines: TownLine[], { direction, now, wheelchair }: { direction: Direction; now: number; wheelchair: boolean }) {
    this.direction = direction;
    this.now = now;
    this.courses = lines.flatMap(routesOf).map((route) => {
      const points = pointsAlong(route);
      const stops = route.stops.map((stop, index) => (wheelchair && !points[index].wheelchairBoarding ? null : stop));
      return { route, stops: direction === 1 ? stops : stops.toReversed(), days: new Map() };
    });
  }

  /** Converts an index in the search's order of stops to the route's order, and back. */
  index({ stops }: Course, number: number): number {
    return this.direction === 1 ? number : stops.length - 1 - number;
  }

  /** Expected time at each stop of the route. Null where the vehicle doesn't stop. */
  timesOf(trip: TownTrip): (number | null)[] {
    let times = this.expected.get(trip);
    if (!times) this.expected.set(trip, (times = expectedTimes(trip, this.now)));
    return times;
  }

  /** First vehicle at a stop from `time` on. When the search goes back in time: the last one until `time`. */
  next(course: Course, index: number, time: number): TownTrip | null {
    const { direction } = this;
    const today = dayOf(direction === 1 ? time - NIGHT_ENDS : time);
    for (let day = today; day !== today + direction * DAYS; day += direction) {
      const found = this.nextOfDay(this.tripsOf(course, day), index, time);
      if (found) return found;
    }
    return null;
  }

  private nextOfDay(trips: TownTrip[], index: number, time: number): TownTrip | null {
    const { direction } = this;
    let best: TownTrip | null = null;
    let bestTime = Infinity * direction;
    for (let number = this.start(trips, index, time); trips[number]; number += direction) {
      const planned = trips[number].planned[index];
      if (planned === null) continue;
      // A vehicle that is planned later may arrive first if this one is late.
      if ((planned - bestTime) * direction > LATEST) break;
      const expected = this.timesOf(trips[number])[index] ?? planned;
      if ((expected - time) * direction < 0 || (expected - bestTime) * direction >= 0) continue;
      [best, bestTime] = [trips[number], expected];
    }
    return best;
  }

  /** Index of the first vehicle that may still be at the stop at `time`. */
  private start(trips: TownTrip[], index: number, time: number): number {
    const looksAhead = this.direction === 1;
    let [low, high] = [0, trips.length];
    while (low < high) {
      const middle = (low + high) >> 1;
      const { planned, leaves, arrives } = trips[middle];
      const isBefore = looksAhead ? (planned[index] ?? arrives) < time - LATEST : (planned[index] ?? leaves) <= time + LATEST;
      if (isBefore) low = middle + 1;
      else high = middle;
    }
    return looksAhead ? low : low - 1;
  }

  private tripsOf({ route, days }: Course, day: number): TownTrip[] {
    let trips = days.get(day);
    if (!trips) days.set(day, (trips = tripsOfDay(route, day)));
    return trips;
  }
}
