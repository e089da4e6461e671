import { between, type Spot } from './ground.ts';

/** Replaces `Math.hypot`, which is many times slower and would take most of the time to draw a tile. */
const hypotenuse = (a: number, b: number) => Math.sqrt(a * a + b * b);

export const metresBetween = (from: Spot, to: Spot) => hypotenuse(to[0] - from[0], to[1] - from[1]);

export const lengthOf = (way: Spot[]) =>
  way.reduce((metres, spot, index) => metres + (index ? metresBetween(way[index - 1], spot) : 0), 0);

/** Joins pieces, each of which begins where the last one ends. */
export const joined = (pieces: Spot[][]): Spot[] => pieces.flatMap((piece, index) => (index ? piece.slice(1) : piece));

/** Metres between two corners of a curve, few enough to look round. */
const STEP = 90;
const MOST_CORNERS = 24;

/** A soft curve through all spots, with a piece from each spot to the next. */
export function bends(spots: Spot[], isRing = false): Spot[][] {
  const count = spots.length;
  const at = (index: number): Spot => {
    if (isRing) return spots[(index + count) % count];
    return spots[index] ?? (index < 0 ? between(spots[1], spots[0], 2) : between(spots[count - 2], spots[count - 1], 2));
  };
  return spots.slice(isRing ? 0 : 1).map((_, index) => {
    const [before, from, to, after] = [-1, 0, 1, 2].map((step) => at(index + step));
    const steps = Math.min(MOST_CORNERS, Math.ceil(metresBetween(from, to) / STEP));
    const inner = Array.from({ length: steps - 1 }, (_, step): Spot => {
      const share = (step + 1) / steps;
      const part = (axis: 0 | 1) => {
        const [a, b, c, d] = [before[axis], from[axis], to[axis], after[axis]];
        return b + 0.5 * share * (c - a + share * (2 * a - 5 * b + 4 * c - d + share * (3 * (b - c) + d - a)));
      };
      return [part(0), part(1)];
    });
    return [from, ...inner, to];
  });
}

export interface Where {
  spot: Spot;
  /** Direction of the way at this place, as a vector of one metre. */
  ahead: Spot;
}

/** Place and direction after `metres` of a way. */
export function along(way: Spot[], metres: number): Where {
  let left = metres;
  for (let index = 1; ; index++) {
    const [from, to] = [way[index - 1], way[index]];
    const length = metresBetween(from, to) || 1;
    if (left > length && index < way.length - 1) {
      left -= length;
      continue;
    }
    return { spot: between(from, to, left / length), ahead: [(to[0] - from[0]) / length, (to[1] - from[1]) / length] };
  }
}

/** The spot `metres` to the right of a way, or to the left if negative. */
export const aside = ({ spot: [east, north], ahead }: Where, metres: number): Spot => [
  east + ahead[1] * metres,
  north - ahead[0] * metres,
];

/** Share of the line between two spots at which a third one is nearest. */
function shareNearest(from: Spot, to: Spot, spot: Spot): number {
  const [e, n] = [to[0] - from[0], to[1] - from[1]];
  return Math.min(1, Math.max(0, ((spot[0] - from[0]) * e + (spot[1] - from[1]) * n) / (e * e + n * n || 1)));
}

/** Distance between a spot and a way, and the metres along the way to the nearest point. */
export function nearestOn(way: Spot[], spot: Spot): { metres: number; after: number } {
  const nearest = { metres: Infinity, after: 0 };
  let passed = 0;
  for (let index = 1; index < way.length; index++) {
    const [from, to] = [way[index - 1], way[index]];
    const share = shareNearest(from, to, spot);
    const metres = metresBetween(between(from, to, share), spot);
    const length = metresBetween(from, to);
    if (metres < nearest.metres) Object.assign(nearest, { metres, after: passed + share * length });
    passed += length;
  }
  return nearest;
}

/** Whether a spot is less than `metres` from a way. Faster than `nearestOn`, as it is called for each corner of a town. */
export function isNear(way: Spot[], spot: Spot, metres: number): boolean {
  const [east, north] = spot;
  for (let index = 1; index < way.length; index++) {
    const from = way[index - 1];
    const to = way[index];
    if (Math.min(from[0], to[0]) - metres > east || Math.max(from[0], to[0]) + metres < east) continue;
    if (Math.min(from[1], to[1]) - metres > north || Math.max(from[1], to[1]) + metres < north) continue;
    if (metresBetween(between(from, to, shareNearest(from, to, spot)), spot) < metres) return true;
  }
  return false;
}

const isLeft = ([e1, n1]: Spot, [e2, n2]: Spot, [e3, n3]: Spot) => (e2 - e1) * (n3 - n1) > (n2 - n1) * (e3 - e1);

/** Whether the straight line between two spots crosses a way. */
export const meets = (from: Spot, to: Spot, way: Spot[]) =>
  way.some((spot, index) => {
    const before = way[index - 1];
    return (
      !!before && isLeft(from, to, before) !== isLeft(from, to, spot) && isLeft(before, spot, from) !== isLeft(before, spot, to)
    );
  });
