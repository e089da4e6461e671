import type { Equipment, StopPoint } from '../schema.generated.ts';
import type { TownRoute } from '../timetable/trips.ts';
import { toPosition, type Position, type Spot } from '../town/ground.ts';
import { joined } from '../town/shapes.ts';
import type { TownStop } from '../town/stops.ts';
import { wayBetween } from '../town/ways.ts';

export type StopPointRecord = Pick<StopPoint, 'id' | 'name' | 'coord' | 'equipments' | 'wheelchairBoarding'> & {
  stopArea: TownStop;
};

/** Stops that aren't accessible by wheelchair. */
const STEPS = ['La Passerelle', 'Vieille Ville', 'Les Lavoirs'];
/** Names of the platforms at large stops. */
const PLATFORMS: Record<string, string[]> = {
  'Gare Centrale': ['Gare Centrale Parvis', 'Gare Centrale Quai 1', 'Gare Centrale Quai 2'],
};

const known = new WeakMap<TownStop, StopPointRecord[]>();

export function pointsOf(stop: TownStop): StopPointRecord[] {
  const points = known.get(stop) ?? makePoints(stop);
  known.set(stop, points);
  return points;
}

const makePoints = (stop: TownStop): StopPointRecord[] =>
  (PLATFORMS[stop.name] ?? [stop.name, stop.name]).map((name, index) => {
    const hasSteps = STEPS.includes(stop.name);
    const equipments: Equipment[] = hasSteps ? ['SHELTERED'] : ['WHEELCHAIR_BOARDING', 'SHELTERED'];
    // Platforms lie a few metres apart, so that the map shows them as one from afar.
    const coord = toPosition([stop.spot[0] + index * 4 - 2, stop.spot[1] - index * 4 + 2]);
    const id = `${stop.id.replace('stop_area', 'stop_point')}:${index + 1}`;
    return { id, name, coord, equipments, wheelchairBoarding: !hasSteps, stopArea: stop };
  });

/** The platforms at which a route's vehicles stop. Each direction has its own side of the street. */
export const pointsAlong = ({ stops, isReturn }: TownRoute): StopPointRecord[] =>
  stops.flatMap((stop) =>
    pointsOf(stop)
      .slice(isReturn ? 1 : 0)
      .slice(0, 1),
  );

/** The streets between two stops of a route. The funicular has its own track. */
export const wayAlong = ({ line, stops }: TownRoute, from: number, to: number): Spot[] =>
  joined(
    stops
      .slice(from + 1, to + 1)
      .map((stop, index) =>
        line.mode === 'FUNICULAR' ? [stops[from + index].spot, stop.spot] : wayBetween(stops[from + index], stop),
      ),
  );

const shapes = new WeakMap<TownRoute, Position[]>();

/** The course of a whole route. */
export function shapeOf(route: TownRoute): Position[] {
  const shape = shapes.get(route) ?? wayAlong(route, 0, route.stops.length - 1).map(toPosition);
  shapes.set(route, shape);
  return shape;
}
