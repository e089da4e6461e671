import type { AlgorithmType, PhysicalMode, RouteSort, RouteSortOrderBy, WalkingSpeedEnum } from '../schema.generated.ts';
import { toSpot, type Position, type Spot } from '../town/ground.ts';
import { metresBetween } from '../town/shapes.ts';
import type { TownLine } from '../town/lines.ts';
import { townAt } from '../town/streets.ts';
import type { Plan } from './legs.ts';
import { changesOf, minutes, minutesOf, waitOf, type Order } from './plans.ts';
import type { Question } from './search.ts';

export interface EndsRecord {
  from: Position;
  to: Position;
}

/** Walking speeds in metres a second. */
export const SPEEDS: Record<WalkingSpeedEnum, number> = { SLOW: 0.85, MEDIUM: 1.2, FAST: 1.6 };

const FARTHEST = 8000;

/** Whether a place is near enough to a town for the planners. */
export const isInReach = (spot: Spot) => metresBetween(townAt(spot).middle, spot) <= FARTHEST;

export const spotsOf = ({ from, to }: EndsRecord): [Spot, Spot] => [toSpot(from), toSpot(to)];

/** Whether a journey can be planned. There are none between the two towns. */
export function areInReach(ends: EndsRecord): boolean {
  const [from, to] = spotsOf(ends);
  return townAt(from) === townAt(to) && isInReach(from) && isInReach(to);
}

/** Lines of the given modes. No mode means all lines. */
export const linesOfModes = (lines: TownLine[], modes: readonly PhysicalMode[] | null | undefined) =>
  modes?.length ? lines.filter(({ mode }) => modes.includes(mode)) : lines;

const ORDERS: Record<RouteSortOrderBy, (question: Question) => (plan: Plan) => number> = {
  FASTEST_ARRIVAL: () => (plan) => minutes(plan.arrives),
  // Includes the wait from the time asked for: the shortest ride may arrive last.
  FASTEST_ROUTE: (question) => (plan) => minutes(waitOf(question)(plan)),
  LESS_CHANGES: () => changesOf,
  LESS_WALKING: () => (plan) => Math.round(plan.walked / 50),
};

const ALGORITHMS: Record<AlgorithmType, RouteSortOrderBy[]> = {
  DEFAULT: [],
  MIN_TRANSFERS: ['LESS_CHANGES'],
  MIN_WALKING: ['LESS_WALKING'],
};

/** Sorts by the algorithm first, then by the wanted sort, by arrival and by duration. */
export function orderOf(algorithm: AlgorithmType, sort?: RouteSort | null): Order {
  const wanted = sort?.orderBy ?? 'FASTEST_ROUTE';
  const direction = sort?.sortOrder === 'DESC' ? -1 : 1;
  return (question) => {
    const keys = [
      ...ALGORITHMS[algorithm].map((key) => ORDERS[key](question)),
      (plan: Plan) => direction * ORDERS[wanted](question)(plan),
      ORDERS.FASTEST_ROUTE(question),
      minutesOf,
    ];
    return (a, b) => keys.map((key) => key(a) - key(b)).find(Boolean) ?? 0;
  };
}
