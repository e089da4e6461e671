import { divide } from './cuts.ts';
import { between, type Spot } from './ground.ts';
import { laneNames } from './lane-names.ts';
import { covers } from './patches.ts';
import { isBuilt, rayPieces, ringPieces, street, type Street, type TownPlan } from './plan.ts';
import { isNear, joined, lengthOf, metresBetween } from './shapes.ts';
import { isWet } from './water.ts';

/** Pieces of ground between two neighbouring main streets and two neighbouring rings. */
function sectors(plan: TownPlan): Spot[][] {
  const rays = rayPieces(plan);
  const reach = Math.max(...plan.rays.map(({ spots }) => spots.length));
  const rings = [...plan.rings.map(({ at }) => at), reach - 1];
  return rings.flatMap((outer, index) => {
    const inner = rings[index - 1] ?? -1;
    const [inside, outside] = [inner < 0 ? null : ringPieces(plan, inner), ringPieces(plan, outer)];
    return rays.map((pieces, ray) => {
      const outwards = (one: Spot[][]) => joined(one.slice(inner + 1, outer + 1));
      const next = outwards(rays[(ray + 1) % rays.length]).toReversed();
      return joined([outwards(pieces), outside[ray], next, ...(inside ? [inside[ray].toReversed()] : [])]).slice(1);
    });
  });
}

/** Length of a block in metres, shorter towards the centre. Null outside the built-up area. */
const blockLength = (plan: TownPlan) => (middle: Spot, long: number) =>
  isBuilt(plan, middle, long / 2) ? 92 + metresBetween(middle, plan.middle) / 26 : null;

/** Whether a place is built up, with no park, water or railway within `metres`. */
const isOpen = (plan: TownPlan, spot: Spot, metres: number) =>
  isBuilt(plan, spot, -metres) &&
  !plan.patches.some((patch) => covers(patch, spot, metres + 4)) &&
  !isNear(plan.railway, spot, metres + 12) &&
  !isWet(plan, spot, metres + 12);

const STEP = 12;

/** Parts of a lane that don't cross parks or water. */
function openParts(plan: TownPlan, [from, to]: Spot[]): Spot[][] {
  const length = metresBetween(from, to);
  if (isOpen(plan, between(from, to, 0.5), length / 2)) return [[from, to]];
  const steps = Math.ceil(length / STEP);
  const parts: Spot[][] = [];
  let start: Spot | null = null;
  for (let step = 0; step <= steps; step++) {
    const spot = between(from, to, step / steps);
    const isPart = isOpen(plan, spot, 0);
    if (isPart) start ??= spot;
    if (!start || (isPart && step < steps)) continue;
    parts.push([start, spot]);
    start = null;
  }
  return parts.filter((part) => lengthOf(part) > 40);
}

/** All small streets of a town. */
export function lanesOf(plan: TownPlan): Street[] {
  const cuts = sectors(plan).flatMap((ground, index) => divide(ground, `${plan.name} ${index} `, blockLength(plan)).cuts);
  const ways = cuts.flatMap((cut) => openParts(plan, cut));
  const names = laneNames(ways.length, plan.name);
  return ways.map((way, index) => street(names[index], 'lane', way));
}
