import type { PoiRecord } from '../poi/poi.seed.ts';
import { MINUTE } from '../timetable/town-time.ts';
import type { Spot } from '../town/ground.ts';
import type { TownLine } from '../town/lines.ts';
import type { TownStop } from '../town/stops.ts';
import { waysToChange, waysToStops, type Way } from './footways.ts';
import { durationOf, joinRides, walkLeg, type OwnLeg, type Plan } from './legs.ts';
import { Rounds } from './rounds.ts';
import { bikesToStops, stationsOf } from './shared-bikes.ts';
import { Vehicles, type Direction } from './vehicles.ts';

export interface Question {
  from: Spot;
  to: Spot;
  /** When to set out (1), or when to be there (-1). */
  at: number;
  direction: Direction;
  /** The moment of the question, which decides what is known of vehicles and bikes. */
  now: number;
  lines: TownLine[];
  /** The stations of shared bikes; none when the passenger doesn't want to ride one. */
  pois: PoiRecord[];
  wheelchair: boolean;
  /** Metres a second. */
  speed: number;
  /** Seconds on foot to a stop. */
  longestWalk: number;
}

const WINDOW = 30 * MINUTE;
/** A second search looks for ways with short walks: to stops within that part of the longest one. */
const NEARBY = 0.3;

type Reach = Map<TownStop, OwnLeg[]>;

const durations = (reach: Reach) => new Map([...reach].map(([stop, legs]) => [stop, durationOf(legs)]));

/** Everything that runs near the time asked for, good or bad; apart from it what begins on a shared bike. */
export function findRides(question: Question): { plans: Plan[]; afterBike: Plan[] } {
  const { from, to, at, now, direction, speed, longestWalk, pois } = question;
  const vehicles = new Vehicles(question.lines, question);
  const served = [...new Set(vehicles.courses.flatMap(({ stops }) => stops.filter((stop) => stop !== null)))];
  const onFoot = (ways: Map<TownStop, Way>): Reach => new Map([...ways].map(([stop, way]) => [stop, [walkLeg(way, speed)]]));
  const around = (spot: Spot, part = 1) => onFoot(waysToStops(spot, served, longestWalk * speed * part));
  const between = new Map(served.map((stop) => [stop, onFoot(waysToChange(stop))]));
  const changes = new Map([...between].map(([stop, reach]) => [stop, durations(reach)]));

  const search = (access: Reach, egress: Reach, begin: number, until: number): Plan[] => {
    const [start, end] = (direction === 1 ? [access, egress] : [egress, access]).map(durations);
    const found = new Rounds({ vehicles, start, end, between: changes }).search(begin, until);
    return found.map((rides) => joinRides(rides, { access, egress, between, vehicles }));
  };

  const [access, egress] = [around(from), around(to)];
  // At night the first vehicle may be hours away. There is none where one is sooner on foot.
  const { leaves, arrives } = search(access, egress, at, at).at(-1) ?? { leaves: at, arrives: at };
  const [begins, ends] = direction === 1 ? [leaves, arrives] : [arrives, leaves];
  const begin = (begins - at) * direction > WINDOW ? begins : at;
  const until = direction * Math.max(ends * direction, begin * direction + WINDOW);
  return {
    plans: [...search(access, egress, begin, until), ...search(around(from, NEARBY), around(to, NEARBY), begin, until)],
    afterBike: search(bikesToStops(from, served, stationsOf(pois, now), speed), egress, at, at),
  };
}
