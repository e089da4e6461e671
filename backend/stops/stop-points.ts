import type { Equipment, StopPoint } from '../schema.generated.ts';
import type { TownRoute } from '../timetable/trips.ts';
import { toPosition, type Position, type Spot } from '../town/ground.ts';
import { joined } from '../town/shapes.ts';
import type { TownStop } from '../town/stops.ts';
import { wayBetween } from '../town/ways.ts';

export type StopPointRecord = Pick<StopPoint, 'id' | 'name' | 'coord' | 'equipments' | 'wheelchairBoarding'> & {
  stopArea: TownStop;
};

/** Where the pavement is too low, or the quay too steep. */
const STEPS = ['La Passerelle', 'Vieille Ville', 'Les Lavoirs'];
/** Big stops tell their platforms apart. */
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
    // A few steps apart, so that from afar both sides of the street are one.
    const coord = toPosition([stop.spot[0] + index * 4 - 2, stop.spot[1] - index * 4 + 2]);
    const id = `${stop.id.replace('stop_area', 'stop_point')}:${index + 1}`;
    return { id, name, coord, equipments, wheelchairBoarding: !hasSteps, stopArea: stop };
  });

/** Where the route's vehicles stop: the way back has its own side of the street. */
export const pointsAlong = ({ stops, isReturn }: TownRoute): StopPointRecord[] =>
  stops.flatMap((stop) =>
    pointsOf(stop)
      .slice(isReturn ? 1 : 0)
      .slice(0, 1),
  );

/** The vehicles' way along the streets between two stops of the route; the funicular has a track of its own. */
export const wayAlong = ({ line, stops }: TownRoute, from: number, to: number): Spot[] =>
  joined(
    stops
      .slice(from + 1, to + 1)
      .map((stop, index) =>
        line.mode === 'FUNICULAR' ? [stops[from + index].spot, stop.spot] : wayBetween(stops[from + index], stop),
      ),
  );

const shapes = new WeakMap<TownRoute, Position[]>();

/** The whole of it. */
export function shapeOf(route: TownRoute): Position[] {
  const shape = shapes.get(route) ?? wayAlong(route, 0, route.stops.length - 1).map(toPosition);
  shapes.set(route, shape);
  return shape;
}
