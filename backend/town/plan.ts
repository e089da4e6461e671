import type { Spot } from './ground.ts';
import type { Patch } from './patches.ts';
import { bends, joined, lengthOf, metresBetween } from './shapes.ts';

export type StreetKind = 'avenue' | 'street' | 'lane';

export interface Street {
  name: string;
  kind: StreetKind;
  way: Spot[];
  /** The highest house number; odd ones stand on the left. */
  lastNumber: number;
}

/** Streets one after the other: each name, and how many pieces it lasts. */
type Names = [name: string, pieces: number][];

/** How a town is laid out: main streets leave its middle like rays, and rings join them. */
export interface TownPlan {
  name: string;
  zip: string;
  middle: Spot;
  /** Built up to so many metres from the middle, and farther out around the spots of its rays. */
  reach: number;
  /** Each ray's spots from the middle outwards. */
  rays: { spots: Spot[]; names: Names; kind?: StreetKind }[];
  /** Through spot number `at` of each ray; the names begin on the way from ray number `from` to the next. */
  rings: { at: number; kind: StreetKind; isRound: boolean; from: number; names: Names }[];
  river: Spot[];
  riverName: string;
  railway: Spot[];
  patches: Patch[];
  districts: Record<string, Spot>;
  /** Whatever follows neither ray nor ring. */
  others: Street[];
}

const METRES_A_NUMBER = 19;

export const street = (name: string, kind: StreetKind, way: Spot[]): Street => ({
  name,
  kind,
  way,
  lastNumber: Math.max(8, Math.round(lengthOf(way) / METRES_A_NUMBER)),
});

function named(pieces: Spot[][], kind: StreetKind, names: Names): Street[] {
  let used = 0;
  return names.map(([name, count]) => street(name, kind, joined(pieces.slice(used, (used += count)))));
}

const turned = <T>(list: T[], by: number) => [...list.slice(by), ...list.slice(0, by)];

/** The pieces of each ray, the first of which begins in the middle. */
export const rayPieces = ({ middle, rays }: TownPlan) => rays.map(({ spots }) => bends([middle, ...spots]));

/** The pieces that join the rays’ spots of that number, the first of which leads from the first ray to the second. */
export function ringPieces({ rays, rings }: TownPlan, at: number): Spot[][] {
  const spots = rays.map((ray) => ray.spots[at] ?? ray.spots[ray.spots.length - 1]);
  const isRound = rings.some((ring) => ring.at === at && ring.isRound);
  return isRound ? bends(spots, true) : spots.map((spot, ray) => [spot, spots[(ray + 1) % spots.length]]);
}

export const mainStreets = (plan: TownPlan): Street[] => [
  ...rayPieces(plan).flatMap((pieces, ray) => named(pieces, plan.rays[ray].kind ?? 'avenue', plan.rays[ray].names)),
  ...plan.rings.flatMap(({ at, kind, from, names }) => named(turned(ringPieces(plan, at), from), kind, names)),
  ...plan.others,
];

const SUBURB = 340;

/** Whether somebody lives within so many metres; with a negative margin, whether everybody there does. */
export const isBuilt = ({ middle, reach, rays }: TownPlan, spot: Spot, margin = 0) =>
  metresBetween(middle, spot) < reach + margin ||
  rays.some(({ spots }) => spots.some((one) => metresBetween(one, spot) < SUBURB + margin));
