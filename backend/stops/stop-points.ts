import type { Equipment, StopPoint } from '../schema.generated.ts';
import type { TownRoute } from '../timetable/trips.ts';
import { toPosition, toSpot, type Position } from '../town/ground.ts';
import type { TownStop } from '../town/stops.ts';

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
    const [east, north] = toSpot(stop.position);
    const coord = toPosition([east + index * 14, north + index * 9]);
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

/** The way that the route's vehicles take, from stop to stop. */
export const shapeOf = (route: TownRoute): Position[] => pointsAlong(route).map(({ coord }) => coord);
