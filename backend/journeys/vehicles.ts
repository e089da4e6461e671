import { pointsAlong } from '../stops/stop-points.ts';
import { expectedTimes, LATEST } from '../timetable/real-time.ts';
import { dayOf, HOUR } from '../timetable/town-time.ts';
import { routesOf, tripsOfDay, type TownRoute, type TownTrip } from '../timetable/trips.ts';
import type { TownLine } from '../town/lines.ts';
import type { TownStop } from '../town/stops.ts';

/** 1 looks ahead, from the time to set out; -1 looks back, from the time to be there. */
export type Direction = 1 | -1;

/** A route with its stops in the order in which the search passes them: reversed when it looks back. */
export interface Course {
  route: TownRoute;
  /** Null where this passenger can't get on or off. */
  stops: (TownStop | null)[];
  /** The vehicles of each day asked for. */
  days: Map<number, TownTrip[]>;
}

/** A service day's last vehicles are in by then. */
const NIGHT_ENDS = 6 * HOUR;
const DAYS = 3;

/** The vehicles of some lines, as they are expected at this moment. */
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

  /** From the course's order to the route's, and back. */
  index({ stops }: Course, number: number): number {
    return this.direction === 1 ? number : stops.length - 1 - number;
  }

  /** When the vehicle is at each stop of its route; null where it doesn't call. */
  timesOf(trip: TownTrip): (number | null)[] {
    let times = this.expected.get(trip);
    if (!times) this.expected.set(trip, (times = expectedTimes(trip, this.now)));
    return times;
  }

  /** The first vehicle there from that time on; when the search looks back, the last one until then. */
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
      // Behind a late vehicle another one may come sooner.
      if ((planned - bestTime) * direction > LATEST) break;
      const expected = this.timesOf(trips[number])[index] ?? planned;
      if ((expected - time) * direction < 0 || (expected - bestTime) * direction >= 0) continue;
      [best, bestTime] = [trips[number], expected];
    }
    return best;
  }

  /** Vehicles before that one, in the direction of the search, are of no use. */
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
