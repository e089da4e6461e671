import { seedNetworks } from '../../networks/networks.seed.ts';
import { chance } from '../../town/chance.ts';
import { between, toSpot, type Spot } from '../../town/ground.ts';
import { lanesOf } from '../../town/lanes.ts';
import { covers } from '../../town/patches.ts';
import { mainStreets, type TownPlan } from '../../town/plan.ts';
import { along, bends, isNear, joined, metresBetween } from '../../town/shapes.ts';
import { TOWNS } from '../../town/streets.ts';
import { RIVERS } from './long-ways.ts';

/** Side in metres of the squares into which the country is divided. Each square is laid out when a tile first needs it. */
export const SIDE = 6000;
const FAR_FROM_TOWNS = 5400;

interface Village {
  name: string;
  spot: Spot;
  /** Whether this is a small town with a network of its own, not a village. */
  isTown: boolean;
}

const STARTS = 'Bre|Cha|Da|Fle|Gi|Ju|Lu|Ma|No|Po|Ro|Sa|Ta|Ve|Vi|Mou|Cour|Ara|Ore|Esse'.split('|');
const ENDS = 'gney|vans|nans|chaux|lières|zelles|ssans|villars|rey|tigny|mont|longe'.split('|');
const pick = <T>(list: T[], key: string) => list[Math.floor(chance(key) * list.length)];

export const SMALL_TOWNS: Village[] = seedNetworks()
  .filter(({ name, osmLevel }) => osmLevel === 8 && !TOWNS.some((town) => town.name === name))
  .map(({ name, region }) => ({ name, spot: toSpot(region.center), isTown: true }));

/** Calls `make` once for each square and returns the stored result afterwards. */
export function remember<T>(make: (column: number, row: number) => T): (column: number, row: number) => T {
  const known = new Map<string, T>();
  return (column, row) => {
    const key = `${column} ${row}`;
    const value = known.has(key) ? (known.get(key) as T) : make(column, row);
    known.set(key, value);
    return value;
  };
}

export const villageAt = remember((column, row): Village | null => {
  const town = SMALL_TOWNS.find(
    ({ spot: [east, north] }) => Math.floor(east / SIDE) === column && Math.floor(north / SIDE) === row,
  );
  if (town) return town;
  const key = `${column} ${row}`;
  // Every other row is shifted, so that villages and their roads don't form a grid.
  const spot: Spot = [
    (column + (row % 2 ? 0.9 : 0.4) + 0.5 * (chance(`${key} east`) - 0.5)) * SIDE,
    (row + 0.5 + 0.5 * (chance(`${key} north`) - 0.5)) * SIDE,
  ];
  const isTaken =
    TOWNS.some(({ middle }) => metresBetween(middle, spot) < FAR_FROM_TOWNS) ||
    RIVERS.some(({ ways }) => ways.some((way) => isNear(way, spot, 500)));
  return isTaken ? null : { name: pick(STARTS, `${key} a`) + pick(ENDS, `${key} b`), spot, isTown: false };
});

function road(from: Spot, to: Spot): Spot[] {
  const key = `${from} ${to}`;
  const [east, north] = [to[0] - from[0], to[1] - from[1]];
  const swing = 0.3 * (chance(key) - 0.5);
  return joined(bends([from, [from[0] + east / 2 - north * swing, from[1] + north / 2 + east * swing], to]));
}

/** Share of possible roads between neighbouring villages that exist. */
const BUILT_ROADS = 0.68;

/**
 * Roads from a village to its neighbours in the east, north-east and north-west. The other directions belong to those neighbours.
 */
export const roadsFrom = remember((column, row): Spot[][] => {
  const village = villageAt(column, row);
  const shift = row % 2 ? 1 : 0;
  const neighbours = [villageAt(column + 1, row), villageAt(column + shift, row + 1), villageAt(column + shift - 1, row + 1)];
  return neighbours.flatMap((next, index) =>
    village && next && chance(`road ${column} ${row} ${index}`) < BUILT_ROADS ? [road(village.spot, next.spot)] : [],
  );
});

/** All roads that end in a village. */
const roadsOf = (column: number, row: number) =>
  [-1, 0, 1].flatMap((x) =>
    [-1, 0].flatMap((y) =>
      roadsFrom(column + x, row + y).flatMap((way) => {
        const spot = villageAt(column, row)?.spot;
        if (way[0] === spot) return [way];
        return way[way.length - 1] === spot ? [way.toReversed()] : [];
      }),
    ),
  );

/** Roads from the towns' avenues to the first village ahead, where no lake lies in between. */
export const townRoads = TOWNS.flatMap((town) =>
  town.rays.flatMap(({ spots }) => {
    const end = spots[spots.length - 1];
    const ahead = between(town.middle, end, 1.7);
    const [column, row] = ahead.map((metres) => Math.floor(metres / SIDE));
    const around = [-1, 0, 1].flatMap((x) => [-1, 0, 1].flatMap((y) => villageAt(column + x, row + y) ?? []));
    const [next] = around.sort((a, b) => metresBetween(a.spot, ahead) - metresBetween(b.spot, ahead));
    const way = road(end, next.spot);
    const isDry = !town.patches.some((patch) => patch.kind === 'lake' && way.some((spot) => covers(patch, spot)));
    return isDry ? [way] : [];
  }),
);

const DIRECTIONS = 5;
const NOTHING_ELSE = { zip: '', river: [], riverName: '', railway: [], patches: [], districts: {}, others: [] };

/** Lays out a village like a town. The roads that meet there are its avenues; where there are too few, lanes are added. */
function planOf(column: number, row: number): TownPlan | null {
  const village = villageAt(column, row);
  if (!village) return null;
  const { name, spot, isTown } = village;
  const steps = isTown ? [190, 420, 680, 950] : [95, 220];
  const angleTo = ([east, north]: Spot) => Math.atan2(north - spot[1], east - spot[0]);
  const roads = roadsOf(column, row);
  const lanes = Array.from({ length: DIRECTIONS }, (_, turn): Spot[] => {
    const angle = ((turn + chance(name)) / DIRECTIONS) * 2 * Math.PI;
    return [spot, [spot[0] + 1000 * Math.cos(angle), spot[1] + 1000 * Math.sin(angle)]];
  }).filter((lane) => roads.every((way) => metresBetween(along(way, 300).spot, along(lane, 300).spot) > 220));
  const rays = [...roads, ...lanes]
    .map((way) => ({ spots: steps.map((metres) => along(way, metres).spot), names: [], kind: 'lane' as const }))
    .sort((a, b) => angleTo(a.spots[0]) - angleTo(b.spots[0]));
  const names: [string, number][] = [['', rays.length]];
  const rings = (isTown ? [0, 2] : [0]).map((at) => ({ at, kind: 'lane' as const, isRound: true, from: 0, names }));
  return { ...NOTHING_ELSE, name, middle: spot, rays, rings, reach: isTown ? 700 : 0 };
}

export const villageStreets = remember((column, row) => {
  const plan = planOf(column, row);
  return plan ? { plan, streets: [...mainStreets(plan), ...lanesOf(plan)] } : null;
});
