/*
 * Computes the places of trees from a town's plan. Rows follow each avenue in pairs, one tree to
 * each side, and rings circle the middle of each square. Candidates are spaced out first and
 * filtered afterwards, so a street in the way leaves a gap and doesn't shift the other trees.
 */
import type { Spot } from '../../town/ground.ts';
import { mainStreets, type TownPlan } from '../../town/plan.ts';
import { along, aside, isNear, lengthOf } from '../../town/shapes.ts';
import { PAVEMENT } from '../../town/streets.ts';
import { isWet } from '../../town/water.ts';

const APART = 16;
/** Metres between the middle of the avenue and its trees. */
const BESIDE = 11;
const ROUND_THE_SQUARE = 10;

/** Trees on both sides of the avenues and in a ring on each square. */
export function treesOf(town: TownPlan): Spot[] {
  const streets = mainStreets(town);
  const rows = streets.flatMap((street) => {
    if (street.kind !== 'avenue') return [];
    const others = streets.filter((one) => one !== street);
    const count = Math.floor(lengthOf(street.way) / APART);
    // Half a step of margin keeps trees off both ends: an avenue of 50 metres gets 3 pairs, at 8,
    // 24 and 40 metres.
    return Array.from({ length: count }, (_, index) => along(street.way, (index + 0.5) * APART))
      .flatMap((place) => [aside(place, BESIDE), aside(place, -BESIDE)])
      .filter((spot) => !isWet(town, spot) && !others.some(({ way, kind }) => isNear(way, spot, PAVEMENT[kind] + 3)));
  });
  const rings = town.patches.flatMap(({ kind, middle: [east, north], reach }) => {
    if (kind !== 'square') return [];
    return Array.from({ length: ROUND_THE_SQUARE }, (_, index): Spot => {
      const angle = (index / ROUND_THE_SQUARE) * 2 * Math.PI;
      return [east + 0.45 * reach * Math.cos(angle), north + 0.45 * reach * Math.sin(angle)];
    }).filter((spot) => !streets.some(({ way }) => isNear(way, spot, 5)));
  });
  return [...rows, ...rings];
}
