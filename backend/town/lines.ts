import { AXIS_STOPS, STOPS, TOWN_HALL_STOP, type TownStop } from './stops.ts';

export type Mode = 'BUS' | 'TRAMWAY' | 'FUNICULAR';

export interface TownLine {
  id: string;
  code: string;
  name: string;
  /** Six hexadecimal digits. */
  color: string;
  textColor: string;
  mode: Mode;
  stops: TownStop[];
  oneWay?: boolean;
}

const [NORTH, NORTH_EAST, EAST, SOUTH_EAST, SOUTH, SOUTH_WEST, WEST, NORTH_WEST] = [0, 1, 2, 3, 4, 5, 6, 7];
const INK = '14203A';
const WHITE = 'FFFFFF';

/** From an axis's outer end through the town hall to another's; `reach` is how many stops it serves on each. */
const through = (from: number, to: number, reach = 10): TownStop[] => [
  ...(AXIS_STOPS[from] ?? []).slice(0, reach).toReversed(),
  TOWN_HALL_STOP,
  ...(AXIS_STOPS[to] ?? []).slice(0, reach),
];

const line = (code: string, color: string, stops: TownStop[], more: Partial<TownLine> = {}): TownLine => ({
  id: `line:ostrel:${code}`,
  code,
  name: `Ligne ${code}`,
  color,
  textColor: WHITE,
  mode: 'BUS',
  stops,
  ...more,
});

const named = (...names: string[]) => names.flatMap((name) => STOPS.filter((stop) => stop.name === name));

const MAIN: TownLine[] = [
  line('A', 'FFD400', through(NORTH, SOUTH), { mode: 'TRAMWAY', textColor: INK }),
  line('B', WHITE, through(WEST, EAST), { mode: 'TRAMWAY', textColor: INK }),
  line('F', '7A3E9D', named('Funiculaire Bas', 'Funiculaire Haut'), { mode: 'FUNICULAR', name: 'Funiculaire' }),
  line('C1', '0B7347', through(NORTH_EAST, SOUTH_WEST)),
  line('C2', 'B92C18', through(NORTH_WEST, SOUTH_EAST)),
  line('C3', 'D8246E', through(NORTH, NORTH_EAST)),
  line('C4', '0A7486', through(SOUTH, WEST)),
  line('N1', '000000', through(NORTH_EAST, SOUTH_EAST, 8), { name: 'Nocturne 1' }),
  line('NOCTAMBULES', INK, through(WEST, NORTH, 6), { name: 'Noctambules' }),
  line('NC', 'E56A12', named('Hôtel de Ville', 'Les Halles', 'Théâtre', 'Place du Marché', 'Cathédrale'), {
    name: 'Navette Centre',
    textColor: INK,
    oneWay: true,
  }),
];

const COLOURS = ['194894', '0B7347', 'A94700', '7A3E9D', '855B00', '0A7486', 'B92C18', '4A5470'];

/** Fifty town buses, no two of which run the same way. */
const TOWN_BUSES = Array.from({ length: 50 }, (_, index) => {
  const from = index % 8;
  const to = (from + 1 + (Math.floor(index / 8) % 7)) % 8;
  return line(String(index + 1), COLOURS[index % COLOURS.length] ?? INK, through(from, to, 4 + (index % 6)));
});

export const LINES: TownLine[] = [...MAIN, ...TOWN_BUSES];
