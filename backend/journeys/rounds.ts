import { MINUTE } from '../timetable/town-time.ts';
import type { TownTrip } from '../timetable/trips.ts';
import type { TownStop } from '../town/stops.ts';
import type { Course, Vehicles } from './vehicles.ts';

export interface Ride {
  trip: TownTrip;
  /** Indexes of the stops on the route where the passenger gets on and off. */
  from: number;
  to: number;
}

/** Walking time to each stop, in milliseconds. */
export type Walks = Map<TownStop, number>;

export interface Ground {
  vehicles: Vehicles;
  /** Walks around the end where the search begins, around the other end, and between stops. */
  start: Walks;
  end: Walks;
  between: Map<TownStop, Walks>;
}

/** The last step of a way to a stop. */
interface Step {
  stop: TownStop;
  time: number;
  before: Step | null;
  /** Null for a walk. */
  ride: Ride | null;
}

type Steps = Map<TownStop, Step>;

const MOST_RIDES = 3;
const TIME_TO_CHANGE = MINUTE;

/**
 * Searches the timetable in rounds. Each round adds one more ride. The search starts once for every minute of a period, from the
 * last minute to the first, and keeps only ways that arrive earlier than those found before. To arrive by a given time, the same
 * search runs with time reversed.
 */
export class Rounds {
  private readonly ground: Ground;
  private readonly stopsAt = new Map<TownStop, [Course, number][]>();
  /** Earliest arrival at each stop, and at the end, by the number of rides. */
  private readonly reached = Array.from({ length: MOST_RIDES + 1 }, () => new Map<TownStop, number>());
  private readonly ended: number[];

  constructor(ground: Ground) {
    this.ground = ground;
    this.ended = Array<number>(MOST_RIDES + 1).fill(this.never);
    for (const course of ground.vehicles.courses)
      for (const [number, stop] of course.stops.entries()) {
        if (!stop) continue;
        const calls = this.stopsAt.get(stop) ?? [];
        calls.push([course, number]);
        this.stopsAt.set(stop, calls);
      }
  }

  search(first: number, last: number): Ride[][] {
    const found: Ride[][] = [];
    const { direction } = this.ground.vehicles;
    for (let minute = Math.ceil(Math.abs(last - first) / MINUTE); minute >= 0; minute--) {
      const time = first + minute * MINUTE * direction;
      let steps: Steps = new Map();
      this.walk(this.ground.start, { time, before: null }, 0, steps);
      for (let rides = 1; rides <= MOST_RIDES && steps.size; rides++) {
        const next: Steps = new Map();
        for (const [course, number] of this.coursesFrom(steps)) this.ride(course, number, rides, steps, next);
        const end = this.findEnd(next, rides);
        if (end) found.push(this.ridesTo(end));
        for (const before of [...next.values()])
          this.walk(this.ground.between.get(before.stop), { time: before.time, before }, rides, next);
        steps = next;
      }
    }
    return found;
  }

  private get never() {
    return Infinity * this.ground.vehicles.direction;
  }

  private isSooner(a: number, b: number): boolean {
    return this.ground.vehicles.direction === 1 ? a < b : a > b;
  }

  /** Keeps a step only if it reaches its stop earlier than all steps before, and earlier than the best arrival at the end. */
  private note(step: Step, rides: number, steps: Steps): void {
    const { stop, time } = step;
    if (!this.isSooner(time, this.ended[rides]) || !this.isSooner(time, this.reached[rides].get(stop) ?? this.never)) return;
    for (let more = rides; more <= MOST_RIDES; more++)
      if (this.isSooner(time, this.reached[more].get(stop) ?? this.never)) this.reached[more].set(stop, time);
    steps.set(stop, step);
  }

  private walk(walks: Walks | undefined, from: Pick<Step, 'time' | 'before'>, rides: number, steps: Steps): void {
    const { direction } = this.ground.vehicles;
    for (const [stop, duration] of walks ?? [])
      this.note({ stop, time: from.time + duration * direction, before: from.before, ride: null }, rides, steps);
  }

  /** All routes that pass the reached stops, with the first reached stop on each. */
  private coursesFrom(steps: Steps): Map<Course, number> {
    const courses = new Map<Course, number>();
    for (const stop of steps.keys())
      for (const [course, number] of this.stopsAt.get(stop) ?? [])
        if (number < (courses.get(course) ?? Infinity)) courses.set(course, number);
    return courses;
  }

  private ride(course: Course, first: number, rides: number, steps: Steps, next: Steps): void {
    const { vehicles } = this.ground;
    let ride: (Pick<Ride, 'trip' | 'from'> & { before: Step; times: (number | null)[] }) | null = null;
    for (let number = first; number < course.stops.length; number++) {
      const stop = course.stops[number];
      if (!stop) continue;
      const index = vehicles.index(course, number);
      const time: number | null = ride && ride.times[index];
      if (ride && time !== null) {
        const { trip, from, before } = ride;
        this.note({ stop, time, before, ride: { trip, from, to: index } }, rides, next);
      }
      const before = steps.get(stop);
      if (!before) continue;
      const ready = before.time + (before.before ? TIME_TO_CHANGE * vehicles.direction : 0);
      if (time !== null && this.isSooner(time, ready)) continue;
      const trip = vehicles.next(course, index, ready);
      if (!trip) continue;
      const times = vehicles.timesOf(trip);
      if (this.isSooner(times[index] ?? this.never, time ?? this.never)) ride = { trip, from: index, before, times };
    }
  }

  private findEnd(steps: Steps, rides: number): Step | null {
    let end: Step | null = null;
    for (const [stop, duration] of this.ground.end) {
      const step = steps.get(stop);
      const time = step ? step.time + duration * this.ground.vehicles.direction : this.never;
      if (!step || !this.isSooner(time, this.ended[rides])) continue;
      for (let more = rides; more <= MOST_RIDES; more++) if (this.isSooner(time, this.ended[more])) this.ended[more] = time;
      end = step;
    }
    return end;
  }

  private ridesTo(end: Step): Ride[] {
    const rides: Ride[] = [];
    for (let step: Step | null = end; step; step = step.before) if (step.ride) rides.push(step.ride);
    return this.ground.vehicles.direction === 1
      ? rides.toReversed()
      : rides.map(({ trip, from, to }) => ({ trip, from: to, to: from }));
  }
}
