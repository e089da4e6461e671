import { AUBRANE } from './aubrane.ts';
import type { Spot } from './ground.ts';
import { lanesOf } from './lanes.ts';
import { OSTREL } from './ostrel.ts';
import { mainStreets, type Street, type StreetKind, type TownPlan } from './plan.ts';
import { along, aside, lengthOf, metresBetween } from './shapes.ts';

/** Towns with streets of their own. */
export const TOWNS: TownPlan[] = [OSTREL, AUBRANE];

/** The town in which a spot lies, or else the nearest one. */
export const townAt = (spot: Spot): TownPlan =>
  TOWNS.reduce((best, town) => (metresBetween(town.middle, spot) < metresBetween(best.middle, spot) ? town : best));

/** Avenues and streets of Ostrel, without its lanes. */
export const STREETS: Street[] = mainStreets(OSTREL);

const known = new Map<TownPlan, Street[]>();

/** All streets of a town. The lanes are laid out at the first call. */
export function streetsOf(town: TownPlan): Street[] {
  const streets = known.get(town) ?? [...mainStreets(town), ...lanesOf(town)];
  known.set(town, streets);
  return streets;
}

/** Metres from the middle of a street to its pavement. */
export const PAVEMENT: Record<StreetKind, number> = { avenue: 14, street: 9, lane: 5 };

/** Place on the pavement in front of a house. */
export function frontDoor({ way, kind, lastNumber }: Street, number: number): Spot {
  const place = along(way, (lengthOf(way) * number) / (lastNumber + 1));
  return aside(place, number % 2 ? -PAVEMENT[kind] : PAVEMENT[kind]);
}
