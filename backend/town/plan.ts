import type { Spot } from './ground.ts';
import type { Patch } from './patches.ts';
import { bends, joined, lengthOf, metresBetween } from './shapes.ts';

export type StreetKind = 'avenue' | 'street' | 'lane';

export interface Street {
  name: string;
  kind: StreetKind;
  way: Spot[];
  /** The highest house number. Odd numbers are on the left. */
  lastNumber: number;
}

/** Names of the streets that follow one another, each with its number of pieces. */
type Names = [name: string, pieces: number][];

/** Layout of a town: main streets lead from the centre outwards, and rings join them. */
export interface TownPlan {
  name: string;
  zip: string;
  middle: Spot;
  /** Radius of the built-up area in metres. Around the spots of the main streets it reaches farther. */
  reach: number;
  /** Main streets, with their spots from the centre outwards. */
  rays: { spots: Spot[]; names: Names; kind?: StreetKind }[];
  /**
   * Rings through spot number `at` of each main street. The first name belongs to the piece that begins at street number `from`.
   */
  rings: { at: number; kind: StreetKind; isRound: boolean; from: number; names: Names }[];
  river: Spot[];
  riverName: string;
  railway: Spot[];
  patches: Patch[];
  districts: Record<string, Spot>;
  /** Streets that are neither a main street nor part of a ring. */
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

/** Pieces of each main street. The first one begins in the centre. */
export const rayPieces = ({ middle, rays }: TownPlan) => rays.map(({ spots }) => bends([middle, ...spots]));

/** Pieces of the ring through spot number `at`. The first one leads from the first main street to the second. */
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

/**
 * Whether the built-up area lies within `margin` metres. A negative margin asks for that much built-up ground around the place.
 */
export const isBuilt = ({ middle, reach, rays }: TownPlan, spot: Spot, margin = 0) =>
  metresBetween(middle, spot) < reach + margin ||
  rays.some(({ spots }) => spots.some((one) => metresBetween(one, spot) < SUBURB + margin));
