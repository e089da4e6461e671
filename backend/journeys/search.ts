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
  /** The time asked for, as a departure (1) or an arrival (-1). */
  at: number;
  direction: Direction;
  /** The present time, on which known delays and free bikes depend. */
  now: number;
  lines: TownLine[];
  /** Stations of shared bikes. Empty if the passenger doesn't want a bike. */
  pois: PoiRecord[];
  wheelchair: boolean;
  /** Walking speed in metres a second. */
  speed: number;
  /** Longest walk to a stop, in seconds. */
  longestWalk: number;
}

const WINDOW = 30 * MINUTE;
/** Share of the longest walk that a second search allows, to find journeys with little walking. */
const NEARBY = 0.3;

type Reach = Map<TownStop, OwnLeg[]>;

const durations = (reach: Reach) => new Map([...reach].map(([stop, legs]) => [stop, durationOf(legs)]));

/** Finds all journeys around the time asked for. Those that begin on a shared bike are listed apart. */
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
  // Starts from the earliest arrival, since at night the first vehicle may be hours away. Without one, walking is faster.
  const { leaves, arrives } = search(access, egress, at, at).at(-1) ?? { leaves: at, arrives: at };
  const [begins, ends] = direction === 1 ? [leaves, arrives] : [arrives, leaves];
  const begin = (begins - at) * direction > WINDOW ? begins : at;
  const until = direction * Math.max(ends * direction, begin * direction + WINDOW);
  return {
    plans: [...search(access, egress, begin, until), ...search(around(from, NEARBY), around(to, NEARBY), begin, until)],
    afterBike: search(bikesToStops(from, served, stationsOf(pois, now), speed), egress, at, at),
  };
}
