import { ALL_STOPS } from '../town/aubrane-lines.ts';
import type { Spot } from '../town/ground.ts';
import { joined, lengthOf, metresBetween } from '../town/shapes.ts';
import type { TownStop } from '../town/stops.ts';
import { townAt } from '../town/streets.ts';
import { crossesRiver } from '../town/water.ts';
import { wayBetween } from '../town/ways.ts';

export interface Way {
  spots: Spot[];
  metres: number;
}

/** Length of a walk along streets, relative to the straight line. */
const CORNERS = 1.3;
const ENDS = 3;

export const straight = (from: Spot, to: Spot): Way => ({ spots: [from, to], metres: CORNERS * metresBetween(from, to) });

/** Nearest stops on the same side of the river. */
export function stopsBeside(spot: Spot): TownStop[] {
  const found: TownStop[] = [];
  for (const stop of ALL_STOPS.toSorted((a, b) => metresBetween(a.spot, spot) - metresBetween(b.spot, spot))) {
    if (!crossesRiver(townAt(spot), spot, stop.spot)) found.push(stop);
    if (found.length === ENDS) break;
  }
  return found;
}

const shortest = (ways: Way[]): Way => ways.reduce((best, way) => (way.metres < best.metres ? way : best));

function by(from: Spot, first: TownStop, last: TownStop, to: Spot): Way {
  const [there, streets, away] = [straight(from, first.spot), wayBetween(first, last), straight(last.spot, to)];
  return { spots: joined([there.spots, streets, away.spots]), metres: there.metres + lengthOf(streets) + away.metres };
}

/** A walk along the streets from stop to stop, which crosses rivers on bridges. */
export function streetWay(from: Spot, to: Spot): Way {
  const ends = stopsBeside(to);
  return shortest(stopsBeside(from).flatMap((first) => ends.map((last) => by(from, first, last, to))));
}

/** A straight walk, or along the streets if the river lies in between. */
export const footway = (from: Spot, to: Spot): Way =>
  crossesRiver(townAt(from), from, to) ? streetWay(from, to) : straight(from, to);

/** Walks from a place to all stops within `farthest` metres, and always to the nearest one. */
export function waysToStops(spot: Spot, stops: TownStop[], farthest: number): Map<TownStop, Way> {
  const beside = stopsBeside(spot);
  const near = stops
    .map((stop) => ({ stop, metres: CORNERS * metresBetween(stop.spot, spot) }))
    .sort((a, b) => a.metres - b.metres)
    .filter(({ metres }, index) => metres <= farthest || index < ENDS);
  const ways = near.map(({ stop }): [TownStop, Way] => [
    stop,
    crossesRiver(townAt(spot), spot, stop.spot)
      ? shortest(beside.map((first) => by(spot, first, stop, stop.spot)))
      : straight(spot, stop.spot),
  ]);
  const nearest = Math.min(...ways.map(([, { metres }]) => metres));
  return new Map(ways.filter(([, { metres }]) => metres <= Math.max(farthest, nearest)));
}

const FARTHEST_CHANGE = 500;
const neighbours = new WeakMap<TownStop, Map<TownStop, Way>>();

/** Walks to the stops where one can change to another line. */
export function waysToChange(stop: TownStop): Map<TownStop, Way> {
  let ways = neighbours.get(stop);
  if (!ways) {
    ways = waysToStops(stop.spot, ALL_STOPS, FARTHEST_CHANGE);
    ways.delete(stop);
    neighbours.set(stop, ways);
  }
  return ways;
}
