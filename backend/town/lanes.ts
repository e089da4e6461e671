import { chance } from './chance.ts';
import { between, type Spot } from './ground.ts';
import { laneNames } from './lane-names.ts';
import { covers } from './patches.ts';
import { rayPieces, ringPieces, street, type Street, type TownPlan } from './plan.ts';
import { joined, lengthOf, metresBetween } from './shapes.ts';
import { isWet } from './water.ts';

/** The town is built up to here, and farther out around the spots of its rays. */
const CORE = 1950;
const SUBURB = 340;

const isBuilt = ({ middle, rays }: TownPlan, spot: Spot, margin = 0) =>
  metresBetween(middle, spot) < CORE + margin ||
  rays.some(({ spots }) => spots.some((one) => metresBetween(one, spot) < SUBURB + margin));

/** The ground between two neighbouring rays and two neighbouring rings. */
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

interface Box {
  middle: Spot;
  /** The direction of the long side. */
  ahead: Spot;
  long: number;
  short: number;
}

/** The narrowest box around a piece of ground that has a side in common with it. */
function boxAround(ground: Spot[]): Box {
  let best: Box | null = null;
  for (const [index, [e1, n1]] of ground.entries()) {
    const [e2, n2] = ground[(index + 1) % ground.length];
    const side = Math.hypot(e2 - e1, n2 - n1);
    if (side < 1) continue;
    const [e, n] = [(e2 - e1) / side, (n2 - n1) / side];
    let [left, right, low, high] = [Infinity, -Infinity, Infinity, -Infinity];
    for (const [east, north] of ground) {
      const [forward, across] = [east * e + north * n, north * e - east * n];
      [left, right] = [Math.min(left, forward), Math.max(right, forward)];
      [low, high] = [Math.min(low, across), Math.max(high, across)];
    }
    const [length, width] = [right - left, high - low];
    if (best && best.long * best.short <= length * width) continue;
    const [forward, across] = [(left + right) / 2, (low + high) / 2];
    const middle: Spot = [forward * e - across * n, forward * n + across * e];
    best =
      length > width
        ? { middle, ahead: [e, n], long: length, short: width }
        : { middle, ahead: [-n, e], long: width, short: length };
  }
  return best ?? { middle: ground[0], ahead: [1, 0], long: 0, short: 0 };
}

/** Both sides of a straight cut, and the cut itself. */
function cutAcross(ground: Spot[], [east, north]: Spot, [e, n]: Spot): { halves: Spot[][]; cut: Spot[] } {
  const ahead = (spot: Spot) => (spot[0] - east) * e + (spot[1] - north) * n;
  const halves: Spot[][] = [[], []];
  const crossings: Spot[] = [];
  for (const [index, spot] of ground.entries()) {
    const next = ground[(index + 1) % ground.length];
    const [here, there] = [ahead(spot), ahead(next)];
    halves[here > 0 ? 1 : 0].push(spot);
    if (here > 0 === there > 0) continue;
    const crossing = between(spot, next, here / (here - there));
    crossings.push(crossing);
    for (const half of halves) half.push(crossing);
  }
  const across = ([e1, n1]: Spot) => n1 * e - e1 * n;
  const ends = crossings.toSorted((a, b) => across(a) - across(b));
  return { halves, cut: [ends[0], ends[ends.length - 1]] };
}

/** Cuts the ground into blocks, smaller towards the middle of the town: the cuts are its lanes, the longest first. */
function divide(plan: TownPlan, ground: Spot[], key: string): Spot[][] {
  const { middle, ahead, long, short } = boxAround(ground);
  const block = 92 + metresBetween(middle, plan.middle) / 26;
  if (long < block * 1.45 || !isBuilt(plan, middle, long / 2)) return [];
  const share = long < 2.4 * block ? 0.5 : 0.36 + 0.28 * chance(`${key} where`);
  const turn = 0.16 * (chance(`${key} turn`) - 0.5);
  const at: Spot = [middle[0] + ahead[0] * long * (share - 0.5), middle[1] + ahead[1] * long * (share - 0.5)];
  const { halves, cut } = cutAcross(ground, at, [ahead[0] - ahead[1] * turn, ahead[1] + ahead[0] * turn]);
  return [...(short > 30 ? [cut] : []), ...halves.flatMap((half, index) => divide(plan, half, `${key}${index}`))];
}

/** Whether there is neither park nor water within so many metres, and somebody lives there. */
const isOpen = (plan: TownPlan, spot: Spot, metres: number) =>
  isBuilt(plan, spot, -metres) &&
  !plan.patches.some((patch) => covers(patch, spot, metres + 4)) &&
  !isWet(plan, spot, metres + 12);

const STEP = 12;

/** What is left of a lane between parks and water. */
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

/** The small streets of a town. */
export function lanesOf(plan: TownPlan): Street[] {
  const cuts = sectors(plan).flatMap((ground, index) => divide(plan, ground, `${plan.name} ${index} `));
  const ways = cuts.flatMap((cut) => openParts(plan, cut));
  const names = laneNames(ways.length, plan.name);
  return ways.map((way, index) => street(names[index], 'lane', way));
}
