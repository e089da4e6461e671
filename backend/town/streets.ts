import { AUBRANE } from './aubrane.ts';
import type { Spot } from './ground.ts';
import { lanesOf } from './lanes.ts';
import { OSTREL } from './ostrel.ts';
import { mainStreets, type Street, type StreetKind, type TownPlan } from './plan.ts';
import { along, aside, lengthOf, metresBetween } from './shapes.ts';

/** Those that have streets. */
export const TOWNS: TownPlan[] = [OSTREL, AUBRANE];

/** The one that a spot is in, or nearest to. */
export const townAt = (spot: Spot): TownPlan =>
  TOWNS.reduce((best, town) => (metresBetween(town.middle, spot) < metresBetween(best.middle, spot) ? town : best));

/** Avenues and streets. */
export const STREETS: Street[] = mainStreets(OSTREL);

const known = new Map<TownPlan, Street[]>();

/** All of them; the lanes are only laid out when somebody asks for them. */
export function streetsOf(town: TownPlan): Street[] {
  const streets = known.get(town) ?? [...mainStreets(town), ...lanesOf(town)];
  known.set(town, streets);
  return streets;
}

/** From the middle of the street to the pavement. Metres. */
export const PAVEMENT: Record<StreetKind, number> = { avenue: 14, street: 9, lane: 5 };

/** In front of a house. */
export function frontDoor({ way, kind, lastNumber }: Street, number: number): Spot {
  const place = along(way, (lengthOf(way) * number) / (lastNumber + 1));
  return aside(place, number % 2 ? -PAVEMENT[kind] : PAVEMENT[kind]);
}
