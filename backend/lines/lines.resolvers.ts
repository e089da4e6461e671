import { cut } from '../page.ts';
import type { Resolvers } from '../schema.generated.ts';
import type { Mode } from '../town/lines.ts';

const MODES: Record<Mode, string> = { BUS: 'Bus', TRAMWAY: 'Tramway', FUNICULAR: 'Funiculaire' };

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
    geojson: ({ stops }) => ({ type: 'MultiLineString', coordinates: [stops.map(({ position }) => position)] }),
  },
};
