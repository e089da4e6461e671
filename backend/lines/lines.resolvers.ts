/*
 * Answers queries about lines. The search filters and pages the lines that the parent object
 * carries, while a line's own fields are derived from its routes and trips. Opening and closing
 * time are the two ends of the same sorted list of today's times, so a day without trips gives
 * null for both.
 */
import { cut } from '../page.ts';
import type { Resolvers } from '../schema.generated.ts';
import { shapeOf } from '../stops/stop-points.ts';
import { routesOf, tripsOfDay } from '../timetable/trips.ts';
import { dayOf, toText } from '../timetable/town-time.ts';
import type { Mode, TownLine } from '../town/lines.ts';

const MODES: Record<Mode, string> = { BUS: 'Bus', TRAMWAY: 'Tramway', FUNICULAR: 'Funiculaire' };

/** Times at which the line's vehicles start and end their trips today, the earliest first. Empty on a day without service. */
function today(line: TownLine, now: number): string[] {
  const trips = routesOf(line).flatMap((route) => tripsOfDay(route, dayOf(now)));
  // Sorted as numbers before they become text: an arrival at 00:40, after the last evening trip,
  // stays last, although "00:40" would come first as text.
  const times = trips.flatMap(({ leaves, arrives }) => [leaves, arrives]).sort((a, b) => a - b);
  return times.map((time) => toText(time).slice(11, 16));
}

export const lines: Resolvers = {
  Navitia: {
    lines: ({ lines }, asked) => {
      const text = asked.search?.trim().toLowerCase() ?? '';
      const found = lines.filter(
        ({ name, code, mode }) =>
          [name, code].some((own) => own.toLowerCase().includes(text)) && (!asked.modes?.length || asked.modes.includes(mode)),
      );
      const { items, pagination } = cut(found, asked);
      return { lines: items, pagination };
    },
  },
  Line: {
    commercialMode: ({ mode }) => ({ id: mode, name: MODES[mode] }),
    // Only one direction, since both use the same streets.
    geojson: (line) => ({ type: 'MultiLineString', coordinates: routesOf(line).slice(0, 1).map(shapeOf) }),
    routes: routesOf,
    openingTime: (line, _, { control }) => today(line, control.now())[0] ?? null,
    closingTime: (line, _, { control }) => today(line, control.now()).at(-1) ?? null,
  },
};
