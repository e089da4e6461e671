import { cut } from '../page.ts';
import type { Equipment, Resolvers, StopPoint } from '../schema.generated.ts';
import { distance, toPosition, toSpot, TOWN } from '../town/ground.ts';
import { LINES } from '../town/lines.ts';
import { findStops } from '../town/search.ts';
import type { TownStop } from '../town/stops.ts';

export type StopPointRecord = Pick<StopPoint, 'id' | 'name' | 'coord' | 'equipments'> & { stopArea: TownStop };

/** Where the pavement is too low, or the quay too steep. */
const STEPS = ['La Passerelle', 'Vieille Ville', 'Les Lavoirs'];
/** Big stops tell their platforms apart. */
const PLATFORMS: Record<string, string[]> = {
  'Gare Centrale': ['Gare Centrale Parvis', 'Gare Centrale Quai 1', 'Gare Centrale Quai 2'],
};

const pointsOf = (stop: TownStop): StopPointRecord[] =>
  (PLATFORMS[stop.name] ?? [stop.name, stop.name]).map((name, index) => {
    const equipments: Equipment[] = STEPS.includes(stop.name) ? ['SHELTERED'] : ['WHEELCHAIR_BOARDING', 'SHELTERED'];
    const [east, north] = toSpot(stop.position);
    const coord = toPosition([east + index * 14, north + index * 9]);
    return { id: `${stop.id.replace('stop_area', 'stop_point')}:${index + 1}`, name, coord, equipments, stopArea: stop };
  });

const label = ({ name }: { name: string }) => `${name} (${TOWN.name})`;

export const stops: Resolvers = {
  Navitia: {
    stopArea: ({ stops }, { id }) => stops.find((stop) => stop.id === id) ?? null,
    stopAreas: ({ stops }, asked) => {
      const { coord, sort, search, mode } = asked;
      const line = LINES.find(({ id, name }) => [id, name].includes(asked.line ?? ''));
      const byMode = LINES.filter((one) => one.mode === mode).flatMap((one) => one.stops);
      const metres = (stop: TownStop) => (coord ? distance(coord, stop.position) : 0);
      const found = (search?.trim() ? findStops(search, stops) : stops).filter(
        (stop) =>
          (!asked.line || line?.stops.includes(stop)) &&
          (!mode || byMode.includes(stop)) &&
          metres(stop) <= (asked.distance ?? Infinity),
      );
      const near = (a: TownStop, b: TownStop) => metres(a) - metres(b);
      const sorted = found.toSorted((a, b) =>
        sort === 'DISTANCE_ASC' ? near(a, b) : sort === 'DISTANCE_DESC' ? near(b, a) : a.name.localeCompare(b.name, 'fr'),
      );
      const { items, pagination } = cut(sorted, asked);
      return { stopAreas: items, pagination };
    },
  },
  StopArea: {
    label,
    coord: ({ position }) => position,
    stopPoints: (stop, asked) => cut(pointsOf(stop), asked).items,
    lines: (stop) => LINES.filter(({ stops }) => stops.includes(stop)),
  },
  StopPoint: { label },
};
