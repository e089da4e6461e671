import type { Spot } from './ground.ts';
import { OSTREL } from './ostrel.ts';
import { mainStreets } from './plan.ts';
import { joined, lengthOf } from './shapes.ts';
import { STOPS, type TownStop } from './stops.ts';

interface Link {
  to: TownStop;
  way: Spot[];
  metres: number;
}

const stopAt = new Map(STOPS.map((stop) => [String(stop.spot), stop]));

/** The streets from each stop to its neighbours. */
const links = new Map(STOPS.map((stop): [TownStop, Link[]] => [stop, []]));
for (const { way } of mainStreets(OSTREL)) {
  let from: TownStop | undefined;
  let since = 0;
  for (const [index, spot] of way.entries()) {
    const to = stopAt.get(String(spot));
    if (!to) continue;
    const piece = way.slice(since, index + 1);
    const metres = lengthOf(piece);
    if (from) {
      links.get(from)?.push({ to, way: piece, metres });
      links.get(to)?.push({ to: from, way: piece.toReversed(), metres });
    }
    [from, since] = [to, index];
  }
}

const known = new Map<string, Spot[]>();

/** The shortest way along the streets from one stop to another, over the bridges. Villages lie beside no street of the town. */
export function wayBetween(from: TownStop, to: TownStop): Spot[] {
  const key = `${from.id} ${to.id}`;
  const way = known.get(key) ?? search(from, to) ?? [from.spot, to.spot];
  known.set(key, way);
  return way;
}

function search(from: TownStop, to: TownStop): Spot[] | undefined {
  const open = new Map([[from, { metres: 0, pieces: [] as Spot[][] }]]);
  const done = new Set<TownStop>();
  while (open.size) {
    const [stop, { metres, pieces }] = [...open].reduce((best, one) => (one[1].metres < best[1].metres ? one : best));
    if (stop === to) return joined(pieces);
    open.delete(stop);
    done.add(stop);
    for (const link of links.get(stop) ?? []) {
      const total = metres + link.metres;
      if (done.has(link.to) || total >= (open.get(link.to)?.metres ?? Infinity)) continue;
      open.set(link.to, { metres: total, pieces: [...pieces, link.way] });
    }
  }
  return undefined;
}
