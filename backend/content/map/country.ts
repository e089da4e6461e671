/*
 * Fills the land between the towns, square by square, with woods, roads, fields and villages. Each
 * drawing function takes the column and row of a square with sides of SIDE and seeds its choices
 * with them. countryIn works out which squares a box needs, adds the finer functions as the zoom
 * grows, and puts the roads and names that belong to no square in front. The caller still has to
 * filter by zoom and box, since whole squares are returned.
 */
import { chance } from '../../town/chance.ts';
import { divide } from '../../town/cuts.ts';
import type { Spot } from '../../town/ground.ts';
import { rimOf, type Patch } from '../../town/patches.ts';
import { isBuilt } from '../../town/plan.ts';
import { metresBetween } from '../../town/shapes.ts';
import { TOWNS } from '../../town/streets.ts';
import { drawArea, drawName, drawWay, type Box, type Drawing } from './drawing.ts';
import { housesOf } from './houses.ts';
import { remember, roadsFrom, SIDE, SMALL_TOWNS, townRoads, villageAt, villageStreets } from './villages.ts';

/**
 * The ground reaches beyond the village: a reach of 200 gives 320 + 250 = 570. With a reach of 0
 * the ground and streets are still drawn, but no name is added here.
 */
const drawVillage = remember((column, row): Drawing[] => {
  const village = villageStreets(column, row);
  if (!village) return [];
  const { plan, streets } = village;
  const { middle, reach, name } = plan;
  return [
    drawArea('land', rimOf({ kind: 'park', middle, reach: 320 + 1.25 * reach }), 12, { kind: 'built' }),
    ...(reach ? [drawName('village', name, middle, 13)] : []),
    ...streets.map((street) => drawWay('streets', street.way, 12, { kind: 'lane', name: street.name }, 16)),
  ];
});

const drawHouses = remember((column, row): Drawing[] => {
  const village = villageStreets(column, row);
  return village ? housesOf(village.plan, village.streets).map((house) => drawArea('houses', house, 15, {})) : [];
});

const drawRoads = remember((column, row): Drawing[] => {
  const village = villageAt(column, row);
  return [
    ...roadsFrom(column, row).map((way) => drawWay('streets', way, 8, { kind: 'road' })),
    ...(village && !village.isTown ? [drawName('village', village.name, village.spot, 10)] : []),
  ];
});

const isLivedIn = (spot: Spot, metres: number) => TOWNS.some((town) => isBuilt(town, spot, metres));

/** Woods in a square of the country. Their number differs much from square to square. */
const drawWoods = remember((column, row): Drawing[] => {
  const village = villageAt(column, row);
  // Squares share a value in groups of three columns by three rows, so wooded regions span several
  // squares. Adding row % 3 shifts the groups sideways from row to row: column 4, row 7 gives the
  // key woods 1 2.
  const share = chance(`woods ${Math.floor((column + (row % 3)) / 3)} ${Math.floor(row / 3)}`);
  return Array.from({ length: 1 + Math.round(5 * share) }).flatMap((_, number) => {
    // The wood's number is part of the key, so woods in the same square differ in place and size.
    // Squaring the luck for the reach favours small woods: with share 0.5 and luck 0.5 the reach
    // is 260 + 1000 * 0.25 = 510.
    const luck = (what: string) => chance(`${column} ${row} wood ${number} ${what}`);
    const middle: Spot = [(column + luck('east')) * SIDE, (row + luck('north')) * SIDE];
    const wood: Patch = { kind: 'park', middle, reach: 260 + (500 + 1000 * share) * luck('reach') ** 2 };
    // Keeps woods off towns and villages. A wood with reach 510 needs 663 + 500 = 1163 metres to
    // the village's spot, or it is dropped without a replacement.
    const isFree =
      !isLivedIn(middle, wood.reach * 1.3) && !(village && metresBetween(village.spot, middle) < wood.reach * 1.3 + 500);
    return isFree ? [drawArea('land', rimOf(wood), wood.reach > 500 ? 8 : 10, { kind: 'park' })] : [];
  });
});

const FIELD = 430;

/** A corner that four squares of the country share. Moved away from the grid, so that no straight line shows. */
const corner = (column: number, row: number): Spot => [
  (column + 0.5 * (chance(`corner ${column} ${row} east`) - 0.5)) * SIDE,
  (row + 0.5 * (chance(`corner ${column} ${row} north`) - 0.5)) * SIDE,
];

const drawFields = remember((column, row): Drawing[] => {
  // Listed in order around the square. A neighbour asks for the shared corners with the same
  // column and row, hence the same keys, so the edges meet without gap or overlap.
  const land = [corner(column, row), corner(column + 1, row), corner(column + 1, row + 1), corner(column, row + 1)];
  return divide(land, `fields ${column} ${row}`, () => FIELD).pieces.flatMap((field, index) => {
    const luck = chance(`field ${column} ${row} ${index}`);
    // Luck above 0.72 leaves the piece bare, below 0.45 makes a meadow, and a field lies between.
    // Only the first corner is tested against the towns.
    if (luck > 0.72 || isLivedIn(field[0], 300)) return [];
    return [drawArea('land', field, 12, { kind: luck < 0.45 ? 'meadow' : 'field' })];
  });
});

const everywhere = [
  ...townRoads.map((way) => drawWay('streets', way, 8, { kind: 'road' })),
  ...SMALL_TOWNS.map(({ name, spot }) => drawName('town', name, spot, 6)),
];

/** Villages, roads, woods and fields in a part of the country. */
export function countryIn([west, south, east, north]: Box, zoom: number): Drawing[] {
  // Nothing else here starts below zoom 8, so no square has to be laid out for a wide view.
  if (zoom < 8) return everywhere;
  const range = (from: number, to: number) => {
    // One square more on each side, because woods and roads can stick out of their own square. A
    // box inside column 4 gives 3, 4 and 5.
    const first = Math.floor(from / SIDE) - 1;
    return Array.from({ length: Math.floor(to / SIDE) - first + 2 }, (_, index) => first + index);
  };
  // These limits match the lowest zoom level of the drawings that each function makes. Lowering
  // one there has no effect unless it is lowered here too.
  const parts = [
    ...[drawWoods, drawRoads],
    ...(zoom >= 12 ? [drawFields, drawVillage] : []),
    ...(zoom >= 15 ? [drawHouses] : []),
  ];
  return [
    ...everywhere,
    ...range(west, east).flatMap((column) => range(south, north).flatMap((row) => parts.flatMap((part) => part(column, row)))),
  ];
}
