import { chance } from '../../town/chance.ts';
import { between, type Spot } from '../../town/ground.ts';
import { covers } from '../../town/patches.ts';
import type { Place } from '../../town/places.ts';
import type { Street, StreetKind, TownPlan } from '../../town/plan.ts';
import { along, aside, isNear, lengthOf, metresBetween, nearestOn, type Where } from '../../town/shapes.ts';
import { PAVEMENT } from '../../town/streets.ts';
import { RIVER_WIDTH } from '../../town/water.ts';

/** Metres from the middle of a street to the front doors, and from there to the back of the deepest house. */
const FRONT: Record<StreetKind, number> = { avenue: 20, street: 14, lane: 9 };
const DEPTH = 14;
const CELL = 50;

interface Piece {
  way: [Spot, Spot];
  street: number;
  front: number;
}

const cellOf = (east: number, north: number) => Math.floor(east / CELL) * 100_000 + Math.floor(north / CELL);

/** Pieces of all streets by the grid cells that they cross or touch. */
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

/** The four corners of a house beside a street. */
function corners({ spot, ahead }: Where, front: number, width: number, depth: number): Spot[] {
  const end: Where = { spot: [spot[0] + ahead[0] * width, spot[1] + ahead[1] * width], ahead };
  const back = front + depth * Math.sign(front);
  return [aside({ spot, ahead }, front), aside(end, front), aside(end, back), aside({ spot, ahead }, back)];
}

const [HALL, HALL_DEPTH] = [46, 28];

/** Outline of a large building, such as a station or a hospital, behind its front door. */
export function hallOf({ street: { way, kind }, number, spot }: Place): Spot[] {
  const { ahead } = along(way, nearestOn(way, spot).after);
  const start: Spot = [spot[0] - (ahead[0] * HALL) / 2, spot[1] - (ahead[1] * HALL) / 2];
  const back = FRONT[kind] - PAVEMENT[kind];
  return corners({ spot: start, ahead }, number % 2 ? -back : back, HALL, HALL_DEPTH);
}

/** Houses along all streets: wall to wall in the centre, with gardens farther out. */
export function housesOf(town: TownPlan, streets: Street[], halls: Spot[][] = []): Spot[][] {
  const courts = halls.map(([a, , c]) => between(a, c, 0.5));
  const ways = streets.map(({ way, kind }) => ({ way, front: FRONT[kind] }));
  const cells = byCell([...ways, { way: town.river, front: RIVER_WIDTH / 2 + 8 }, { way: town.railway, front: 12 }]);
  /** Whether a house can stand here. At a corner the more important street has the house, and the other one's begin behind it. */
  const isFree = (own: number) => (spot: Spot) =>
    !cells
      .get(cellOf(spot[0], spot[1]))
      ?.some(({ way, street, front }) => street !== own && isNear(way, spot, street < own ? front + DEPTH : front - 1)) &&
    !courts.some((court) => metresBetween(court, spot) < HALL * 0.72) &&
    !town.patches.some((patch) => covers(patch, spot, 3));

  return streets.flatMap(({ way, kind, name }, own) => {
    const length = lengthOf(way);
    return [FRONT[kind], -FRONT[kind]].flatMap((front) => {
      const houses: Spot[][] = [];
      for (let metres = 3; metres < length - 10;) {
        const place = along(way, metres);
        const luck = chance(`${name} ${front} ${metres.toFixed()}`);
        const isDense = metresBetween(place.spot, town.middle) < town.reach * 0.66;
        const width = isDense ? 14 + 12 * luck : 10 + 5 * luck;
        const house = corners(place, front, width, 10 + ((luck * 97) % 4));
        const [a, b, c, d] = house;
        const fits = [...house, between(a, b, 0.5), between(c, d, 0.5)].every(isFree(own));
        if (fits) houses.push(house);
        metres += fits ? width + (isDense ? 0.2 : 5 + 9 * luck) : 5;
      }
      return houses;
    });
  });
}
