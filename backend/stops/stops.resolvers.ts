/*
 * Answers queries on stops, their platforms and the towns around them. A search narrows the
 * network's stops by text, line, mode and distance, sorts them and only then cuts out the
 * requested page. The stops found resolve their own platforms, lines and labels.
 */
import { GraphQLError } from 'graphql';
import { cut } from '../page.ts';
import type { Resolvers } from '../schema.generated.ts';
import type { State } from '../state.ts';
import { distance, toPosition } from '../town/ground.ts';
import type { TownLine } from '../town/lines.ts';
import { findStops } from '../town/search.ts';
import type { TownStop } from '../town/stops.ts';
import { townAt } from '../town/streets.ts';
import { pointsOf } from './stop-points.ts';

const label = ({ name, spot }: TownStop) => `${name} (${townAt(spot).name})`;

/** Whether a line has this id or name. Matches every line if none is given. */
export const isCalled = (asked: string | null | undefined) => (line: TownLine) => !asked || [line.id, line.name].includes(asked);

/** Lines at a stop, each once even if several networks share it. */
export const linesAt = (stop: TownStop, { networks }: State): TownLine[] => [
  ...new Set(networks.flatMap(({ lines }) => lines.filter(({ stops }) => stops.includes(stop)))),
];

export const stops: Resolvers = {
  Navitia: {
    stopArea: ({ stops }, { id }) => {
      const found = stops.find((stop) => stop.id === id);
      if (!found) throw new GraphQLError(`There is no stop ${id}`);
      return found;
    },
    stopAreas: ({ stops, lines }, asked) => {
      const { coord, sort, search, mode, line } = asked;
      // A line must match both the name and the mode. With neither given, this set holds the stops
      // of every line but isn't consulted below.
      const served = new Set(
        lines.filter((one) => isCalled(line)(one) && (!mode || one.mode === mode)).flatMap((one) => one.stops),
      );
      // Without a coordinate every stop counts as 0 metres away, so a limit of 0 or more excludes
      // none and a sort by distance keeps the order found.
      const metres = (stop: TownStop) => (coord ? distance(coord, stop.position) : 0);
      const found = (search?.trim() ? findStops(search, stops) : stops).filter(
        (stop) => (!(line || mode) || served.has(stop)) && metres(stop) <= (asked.distance ?? Infinity),
      );
      const near = (a: TownStop, b: TownStop) => metres(a) - metres(b);
      // Without a sort by distance, names decide the order even after a text search. French
      // collation keeps "É" next to "E".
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
    lines: (stop, _, { state }) => linesAt(stop, state),
  },
  StopPoint: {
    // Takes the town from the stop's position but shows the platform's own name.
    label: ({ name, stopArea }) => label({ ...stopArea, name }),
    administrativeRegions: ({ stopArea }) => {
      const { name, zip: zipCode, middle } = townAt(stopArea.spot);
      return [{ id: `admin:${zipCode}`, name, label: `${name} (${zipCode})`, coord: toPosition(middle), level: 8, zipCode }];
    },
  },
};
