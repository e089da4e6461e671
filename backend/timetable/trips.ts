import { distance } from '../town/ground.ts';
import type { Mode, TownLine } from '../town/lines.ts';
import type { TownStop } from '../town/stops.ts';
import { departureMinutes } from './frequencies.ts';
import { dateOf, dayOf, kindOf, MINUTE, startOfDay } from './town-time.ts';

/** A line in one of its directions. */
export interface TownRoute {
  id: string;
  line: TownLine;
  isReturn: boolean;
  /** In the order of travel. */
  stops: TownStop[];
  origin: TownStop;
  destination: TownStop;
}

export interface TownTrip {
  id: string;
  route: TownRoute;
  /** Planned time at each stop of the route. Null where the vehicle doesn't stop. */
  planned: (number | null)[];
  leaves: number;
  arrives: number;
}

const METRES_A_MINUTE: Record<Mode, number> = { BUS: 240, TRAMWAY: 330, FUNICULAR: 130 };
const CLOSED_UNTIL_SUMMER = 'Camping du Lac';
const EVERY_OTHER_BUS = 'Maternité';
const FIRST_FROM_THE_CENTRE = 5.75 * 60;
/** Every other bus of this line ends two stops earlier. */
const TWO_ENDS = '12';

const routes = new WeakMap<TownLine, TownRoute[]>();

/** Both directions of a line. A one-way line has a single one. */
export function routesOf(line: TownLine): TownRoute[] {
  const known = routes.get(line);
  if (known) return known;
  const [first, last] = [line.stops[0], line.stops.at(-1)];
  if (!first || !last) throw new Error(`${line.name} goes nowhere`);
  const id = line.id.replace('line', 'route');
  const there = { id: `${id}:there`, line, isReturn: false, stops: line.stops, origin: first, destination: last };
  const back = { id: `${id}:back`, line, isReturn: true, stops: line.stops.toReversed(), origin: last, destination: first };
  const made = line.oneWay ? [there] : [there, back];
  routes.set(line, made);
  return made;
}

/** Minutes from the first stop to each stop. Whole numbers, each at least one more than the last. */
function minutesOnTheWay({ line, stops }: TownRoute): number[] {
  let metres = 0;
  return stops.reduce<number[]>((minutes, stop, index) => {
    metres += index ? distance(stops[index - 1]?.position ?? stop.position, stop.position) : 0;
    return [...minutes, index ? Math.max((minutes[index - 1] ?? 0) + 1, Math.round(metres / METRES_A_MINUTE[line.mode])) : 0];
  }, []);
}

function callsAt({ line, stops, destination }: TownRoute, index: number, minute: number, number: number): boolean {
  const name = stops[index]?.name;
  if (index > stops.lastIndexOf(destination)) return false;
  // The first buses of the day start in the centre, where the depot is.
  if (line.service === 'frequent' && minute < FIRST_FROM_THE_CENTRE && index < Math.floor(stops.length / 2)) return false;
  return name !== CLOSED_UNTIL_SUMMER && !(name === EVERY_OTHER_BUS && line.mode === 'BUS' && number % 2);
}

const KEPT = 3000;
const days = new Map<string, TownTrip[]>();

/** Vehicles of one service day, which continues after midnight. */
export function tripsOfDay(route: TownRoute, day: number): TownTrip[] {
  const key = `${route.id}:${dateOf(day)}`;
  const known = days.get(key);
  if (known) return known;
  const start = startOfDay(day);
  const onTheWay = minutesOnTheWay(route);
  const short = { ...route, destination: route.stops.at(-3) ?? route.destination };
  const trips = departureMinutes(route.line, route.isReturn, kindOf(day)).map((minute, number) => {
    const own = route.line.code === TWO_ENDS && number % 2 ? short : route;
    const planned = onTheWay.map((later, index) =>
      callsAt(own, index, minute, number) ? start + (minute + later) * MINUTE : null,
    );
    const calls = planned.filter((instant) => instant !== null);
    return { id: `trip:${key}:${number + 1}`, route: own, planned, leaves: Math.min(...calls), arrives: Math.max(...calls) };
  });
  if (days.size >= KEPT) days.clear();
  days.set(key, trips);
  return trips;
}

/** Vehicles that leave their first stop from `from` on and before `to`. */
export function tripsLeaving(route: TownRoute, from: number, to: number): TownTrip[] {
  const [first, last] = [dayOf(from) - 1, dayOf(to)];
  return Array.from({ length: last - first + 1 }, (_, index) => tripsOfDay(route, first + index))
    .flat()
    .filter(({ leaves }) => leaves >= from && leaves < to);
}
