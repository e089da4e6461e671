/*
 * Generates villages around the town and coach lines between them by arithmetic alone, so each run
 * gives the same data. The stops are built once at load and shared by all lines.
 */
import { toPosition, type Spot } from './ground.ts';
import type { TownLine } from './lines.ts';
import type { TownStop } from './stops.ts';

const VILLAGES = 60;
const STOPS_OF_EACH = ['Mairie', 'Église', 'École'];

const stops: TownStop[] = Array.from({ length: VILLAGES }, (_, village) => {
  // A turn of 2.4 radians a village spreads them in a spiral, from 6000 metres out to 20750 for
  // the last.
  const [angle, reach] = [village * 2.4, 6000 + village * 250];
  return STOPS_OF_EACH.map((place, index) => {
    const spot: Spot = [reach * Math.sin(angle) + index * 300, reach * Math.cos(angle) + index * 200];
    return {
      id: `stop_area:region:${village + 1}-${index + 1}`,
      name: `Village ${village + 1} ${place}`,
      spot,
      position: toPosition(spot),
    };
  });
}).flat();

/**
 * Makes any number of coach lines between villages, to measure how the app copes with long lists. The town's own lines don't
 * change.
 */
export function coaches(count: number): { lines: TownLine[]; stops: TownStop[] } {
  // Steps of 13 among 180 stops keep the five stops of a line distinct: the first line has the
  // indexes 0, 13, 26, 39 and 52.
  const lines = Array.from({ length: count }, (_, index): TownLine => {
    const code = String(101 + index);
    return {
      id: `line:region:${code}`,
      code,
      name: `Ligne ${code}`,
      color: ['4A5470', '855B00', '0B7347'][index % 3],
      textColor: 'FFFFFF',
      mode: 'BUS',
      service: 'local',
      stops: Array.from({ length: 5 }, (_, step) => stops[(index * 7 + step * 13) % stops.length]),
    };
  });
  return { lines, stops };
}
