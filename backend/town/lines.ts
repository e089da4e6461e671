import type { ServiceName } from '../timetable/frequencies.ts';
import { AXIS_STOPS, STOPS, TOWN_HALL_STOP, type TownStop } from './stops.ts';

export type Mode = 'BUS' | 'TRAMWAY' | 'FUNICULAR';

export interface TownLine {
  id: string;
  code: string;
  name: string;
  /** Six hexadecimal digits, without "#". */
  color: string;
  textColor: string;
  mode: Mode;
  /** Name of the timetable that the line follows. */
  service: ServiceName;
  stops: TownStop[];
  oneWay?: boolean;
}

const [NORTH, NORTH_EAST, EAST, SOUTH_EAST, SOUTH, SOUTH_WEST, WEST, NORTH_WEST] = [0, 1, 2, 3, 4, 5, 6, 7];
const INK = '14203A';
const WHITE = 'FFFFFF';

/** Stops from the end of one main street through the centre to the end of another. `reach` is the number of stops on each. */
const through = (from: number, to: number, reach = 10): TownStop[] => [
  ...(AXIS_STOPS[from] ?? []).slice(0, reach).toReversed(),
  TOWN_HALL_STOP,
  ...(AXIS_STOPS[to] ?? []).slice(0, reach),
];

/**
 * Stops from one main street around the centre to another, `steps` streets farther. On these two, the line has the stops with the
 * indexes from `ring` to before `reach`; on each street in between, only the stop with the index `ring`.
 */
const around = (from: number, steps: number, ring: number, reach: number): TownStop[] => {
  const outwards = (axis: number) => (AXIS_STOPS[axis % 8] ?? []).slice(ring, reach);
  const between = Array.from({ length: steps - 1 }, (_, step) => outwards(from + step + 1).slice(0, 1)).flat();
  return [...outwards(from).toReversed(), ...between, ...outwards(from + steps)];
};

const line = (code: string, color: string, stops: TownStop[], more: Partial<TownLine> = {}): TownLine => ({
  id: `line:ostrel:${code}`,
  code,
  name: `Ligne ${code}`,
  color,
  textColor: WHITE,
  mode: 'BUS',
  service: 'frequent',
  stops,
  ...more,
});

const named = (...names: string[]) => names.flatMap((name) => STOPS.filter((stop) => stop.name === name));

/**
 * "Ligne 10" stands before "Ligne 1" on purpose: a search for "Ligne 1" then finds "Ligne 10" first, so the app must compare the
 * names.
 */
const MAIN: TownLine[] = [
  line('A', 'FFD400', through(NORTH, SOUTH), { mode: 'TRAMWAY', service: 'tram', textColor: INK }),
  line('B', WHITE, through(WEST, EAST), { mode: 'TRAMWAY', service: 'tram', textColor: INK }),
  line('F', '7A3E9D', named('Funiculaire Bas', 'Funiculaire Haut'), {
    mode: 'FUNICULAR',
    service: 'funicular',
    name: 'Funiculaire',
  }),
  line('C1', '0B7347', through(NORTH_EAST, SOUTH_WEST)),
  line('C2', 'B92C18', through(NORTH_WEST, SOUTH_EAST)),
  line('C3', 'D8246E', through(NORTH, NORTH_EAST)),
  line('C4', '0A7486', through(SOUTH, WEST)),
  line('10', '194894', through(EAST, NORTH_WEST, 6)),
  line('N1', '000000', through(NORTH_EAST, SOUTH_EAST, 8), { name: 'Nocturne 1', service: 'night' }),
  line('NOCTAMBULES', INK, through(WEST, NORTH, 6), { name: 'Noctambules', service: 'night' }),
  line('NC', '', named('Hôtel de Ville', 'Les Halles', 'Théâtre', 'Place du Marché', 'Cathédrale'), {
    code: '',
    name: 'Navette Centre',
    service: 'shuttle',
    oneWay: true,
  }),
];

const COLOURS = ['194894', '0B7347', 'A94700', '7A3E9D', '855B00', '0A7486', 'B92C18', '4A5470'];
const CODES = Array.from({ length: 50 }, (_, index) => String(index + 1)).filter((code) => code !== '10');

const WHITE_BUS = '4';

/** Town buses, each with a different route. */
const TOWN_BUSES = CODES.map((code, index) => {
  const round = Math.floor(index / 8);
  const stops = around(index % 8, (round % 4) + 1, round % 3, 4 + (index % 4));
  const isWhite = code === WHITE_BUS;
  const color = isWhite ? WHITE : COLOURS[index % COLOURS.length];
  return line(code, color, stops, { service: 'local', textColor: isWhite ? INK : WHITE });
});

export const LINES: TownLine[] = [...MAIN, ...TOWN_BUSES];
