import { chance } from '../../town/chance.ts';
import type { Spot } from '../../town/ground.ts';
import { covers } from '../../town/patches.ts';
import type { Street, StreetKind, TownPlan } from '../../town/plan.ts';
import { along, aside, isNear, lengthOf, metresBetween, type Place } from '../../town/shapes.ts';
import { RIVER_WIDTH } from '../../town/water.ts';

/** From the middle of the street to the front doors, and on to the back of the deepest house. Metres. */
const FRONT: Record<StreetKind, number> = { avenue: 20, street: 14, lane: 9 };
const DEPTH = 14;
const CELL = 50;

interface Piece {
  way: [Spot, Spot];
  street: number;
  front: number;
}

const cellOf = (east: number, north: number) => Math.floor(east / CELL) * 100_000 + Math.floor(north / CELL);

/** The pieces of all ways by the squares of ground that they pass, or nearly. */
function byCell(ways: { way: Spot[]; front: number }[]): Map<number, Piece[]> {
  const cells = new Map<number, Piece[]>();
  for (const [street, { way, front }] of ways.entries()) {
    for (let index = 1; index < way.length; index++) {
      const [from, to] = [way[index - 1], way[index]];
      const piece: Piece = { way: [from, to], street, front };
      const rim = front + DEPTH;
      for (let east = Math.min(from[0], to[0]) - rim; east < Math.max(from[0], to[0]) + rim + CELL; east += CELL) {
        for (let north = Math.min(from[1], to[1]) - rim; north < Math.max(from[1], to[1]) + rim + CELL; north += CELL) {
          const cell = cellOf(east, north);
          const pieces = cells.get(cell);
          if (pieces) pieces.push(piece);
          else cells.set(cell, [piece]);
        }
      }
    }
  }
  return cells;
}

/** A house beside the way: its four corners. */
function corners({ spot, ahead }: Place, front: number, width: number, depth: number): Spot[] {
  const end: Place = { spot: [spot[0] + ahead[0] * width, spot[1] + ahead[1] * width], ahead };
  const back = front + depth * Math.sign(front);
  return [aside({ spot, ahead }, front), aside(end, front), aside(end, back), aside({ spot, ahead }, back)];
}

/** Houses along all streets, wall to wall in the middle of the town and with gardens farther out. */
export function housesOf(town: TownPlan, streets: Street[]): Spot[][] {
  const ways = streets.map(({ way, kind }) => ({ way, front: FRONT[kind] }));
  const cells = byCell([...ways, { way: town.river, front: RIVER_WIDTH / 2 + 8 }]);
  /** At a corner the house belongs to the greater street: the other one begins behind it. */
  const isFree = (own: number) => (spot: Spot) =>
    !cells
      .get(cellOf(spot[0], spot[1]))
      ?.some(({ way, street, front }) => street !== own && isNear(way, spot, street < own ? front + DEPTH : front - 1)) &&
    !town.patches.some((patch) => covers(patch, spot, 3));

  return streets.flatMap(({ way, kind, name }, own) => {
    const length = lengthOf(way);
    return [FRONT[kind], -FRONT[kind]].flatMap((front) => {
      const houses: Spot[][] = [];
      for (let metres = 3; metres < length - 10;) {
        const place = along(way, metres);
        const luck = chance(`${name} ${front} ${metres.toFixed()}`);
        const isDense = metresBetween(place.spot, town.middle) < 1300;
        const width = isDense ? 14 + 12 * luck : 10 + 5 * luck;
        const house = corners(place, front, width, 10 + ((luck * 97) % 4));
        const fits = house.every(isFree(own));
        if (fits) houses.push(house);
        metres += fits ? width + (isDense ? 0.2 : 5 + 9 * luck) : 5;
      }
      return houses;
    });
  });
}
