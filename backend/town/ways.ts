import type { Spot } from './ground.ts';
import { ALL_STOPS } from './aubrane-lines.ts';
import { mainStreets, type StreetKind } from './plan.ts';
import { joined, lengthOf } from './shapes.ts';
import type { TownStop } from './stops.ts';
import { TOWNS } from './streets.ts';

export interface Street {
  way: Spot[];
  metres: number;
  kind: StreetKind;
}

/** A street from a stop to its neighbour. */
interface Link extends Street {
  to: TownStop;
}

/** Weighs a street: its length as it feels to somebody with certain preferences. */
export type Taste = (street: Street) => number;

const stopAt = new Map(ALL_STOPS.map((stop) => [String(stop.spot), stop]));

/** Streets from each stop to its neighbours. */
const links = new Map(ALL_STOPS.map((stop): [TownStop, Link[]] => [stop, []]));
for (const { way, kind } of TOWNS.flatMap(mainStreets)) {
  let from: TownStop | undefined;
  let since = 0;
  for (const [index, spot] of way.entries()) {
    const to = stopAt.get(String(spot));
    if (!to) continue;
    const piece = way.slice(since, index + 1);
    const metres = lengthOf(piece);
    if (from) {
      links.get(from)?.push({ to, way: piece, metres, kind });
      links.get(to)?.push({ to: from, way: piece.toReversed(), metres, kind });
    }
    [from, since] = [to, index];
  }
}

const known = new Map<string, Spot[]>();

/**
 * The shortest way between two stops along the streets, and over the bridges. Stops in villages are joined by a straight line.
 */
export function wayBetween(from: TownStop, to: TownStop): Spot[] {
  const key = `${from.id} ${to.id}`;
  const way = known.get(key) ?? joined((linksBetween(from, to, ({ metres }) => metres) ?? []).map(({ way }) => way));
  known.set(key, way);
  return way.length ? way : [from.spot, to.spot];
}

/** The streets between two stops with the lowest total weight. */
export function linksBetween(from: TownStop, to: TownStop, taste: Taste): Link[] | undefined {
  const open = new Map([[from, { length: 0, taken: [] as Link[] }]]);
  const done = new Set<TownStop>();
  while (open.size) {
    const [stop, { length, taken }] = [...open].reduce((best, one) => (one[1].length < best[1].length ? one : best));
    if (stop === to) return taken;
    open.delete(stop);
    done.add(stop);
    for (const link of links.get(stop) ?? []) {
      const total = length + taste(link);
      if (done.has(link.to) || total >= (open.get(link.to)?.length ?? Infinity)) continue;
      open.set(link.to, { length: total, taken: [...taken, link] });
    }
  }
  return undefined;
}
