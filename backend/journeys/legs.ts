import { MINUTE } from '../timetable/town-time.ts';
import type { PoiRecord } from '../poi/poi.seed.ts';
import type { TownStop } from '../town/stops.ts';
import type { Way } from './footways.ts';
import type { Ride } from './rounds.ts';
import type { Vehicles } from './vehicles.ts';

/** A part of the journey without a timetable. Its duration is in milliseconds. */
export type OwnLeg = { duration: number; way: Way } & (
  | { kind: 'walk' }
  /** By shared bike from one station to another. */
  | { kind: 'bike'; from: PoiRecord; to: PoiRecord }
);

export type Leg = { leaves: number; arrives: number } & (
  | OwnLeg
  | { kind: 'ride'; ride: Ride }
  /** By on-call minibus. */
  | { kind: 'call'; way: Way; from: TownStop; to: TownStop }
);

/** A journey from door to door. */
export interface Plan {
  legs: Leg[];
  leaves: number;
  arrives: number;
  rides: number;
  /** Metres walked in all. */
  walked: number;
}

/** Time to take a bike out of its dock, or to put it back. */
export const AT_THE_DOCK = MINUTE;

/** Walks shorter than this many metres are left out. */
const BESIDE = 20;

const timeFor = ({ metres }: Way, speed: number) => Math.round((metres / speed) * 1000);

/** A walk to or from a stop. A very short one takes no time, and is left out. */
export const walkLeg = (way: Way, speed: number): OwnLeg => ({
  kind: 'walk',
  way,
  duration: way.metres < BESIDE ? 0 : timeFor(way, speed),
});

/** A walk from door to door. It takes a second at least, so that a journey is never empty. */
export const walkAll = (way: Way, speed: number): OwnLeg => ({
  kind: 'walk',
  way,
  duration: Math.max(1000, timeFor(way, speed)),
});

export const durationOf = (legs: OwnLeg[]) => legs.reduce((sum, { duration }) => sum + duration, 0);

/** Gives each part its times, one after the other from `time` on. */
export function goFrom(time: number, legs: OwnLeg[]): Leg[] {
  let leaves = time;
  return legs
    .filter(({ duration }) => duration)
    .map((leg) => {
      const arrives = leaves + leg.duration;
      const timed = { ...leg, leaves, arrives };
      leaves = arrives;
      return timed;
    });
}

export function toPlan(legs: Leg[]): Plan {
  const onFoot = legs.filter((leg) => leg.kind === 'walk');
  return {
    legs,
    leaves: legs[0].leaves,
    arrives: legs[legs.length - 1].arrives,
    rides: legs.filter(({ kind }) => kind === 'ride' || kind === 'call').length,
    walked: onFoot.reduce((sum, { way }) => sum + way.metres, 0),
  };
}

type Reach = Map<TownStop, OwnLeg[]>;

/** Joins rides to a plan, with the walks before, between and after them. */
export function joinRides(
  rides: Ride[],
  { access, egress, between, vehicles }: { access: Reach; egress: Reach; between: Map<TownStop, Reach>; vehicles: Vehicles },
): Plan {
  const stopAt = ({ trip }: Ride, index: number) => trip.route.stops[index];
  const legs = rides.flatMap((ride, index): Leg[] => {
    const [boards, alights] = [ride.from, ride.to].map((at) => vehicles.timesOf(ride.trip)[at] ?? NaN);
    const stop = stopAt(ride, ride.from);
    const before = rides[index - 1];
    const way = (before ? between.get(stopAt(before, before.to)) : access)?.get(stop) ?? [];
    const setsOut = before ? (vehicles.timesOf(before.trip)[before.to] ?? NaN) : boards - durationOf(way);
    return [...goFrom(setsOut, way), { kind: 'ride', ride, leaves: boards, arrives: alights }];
  });
  const last = rides[rides.length - 1];
  return toPlan([...legs, ...goFrom(legs[legs.length - 1].arrives, egress.get(stopAt(last, last.to)) ?? [])]);
}
