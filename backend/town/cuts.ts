import { chance } from './chance.ts';
import { between, type Spot } from './ground.ts';

interface Box {
  middle: Spot;
  /** Direction of the long side. */
  ahead: Spot;
  long: number;
  short: number;
}

/** The smallest box around a piece of ground that shares one of its sides. */
function boxAround(ground: Spot[]): Box {
  let best: Box = { middle: ground[0], ahead: [1, 0], long: Infinity, short: 1 };
  for (const [index, [e1, n1]] of ground.entries()) {
    const [e2, n2] = ground[(index + 1) % ground.length];
    const side = Math.hypot(e2 - e1, n2 - n1);
    if (side < 1) continue;
    const [e, n] = [(e2 - e1) / side, (n2 - n1) / side];
    let [left, right, low, high] = [Infinity, -Infinity, Infinity, -Infinity];
    for (const [east, north] of ground) {
      const [forward, across] = [east * e + north * n, north * e - east * n];
      if (forward < left) left = forward;
      if (forward > right) right = forward;
      if (across < low) low = across;
      if (across > high) high = across;
    }
    const [length, width] = [right - left, high - low];
    if (best.long * best.short <= length * width) continue;
    const [forward, across] = [(left + right) / 2, (low + high) / 2];
    const middle: Spot = [forward * e - across * n, forward * n + across * e];
    best =
      length > width
        ? { middle, ahead: [e, n], long: length, short: width }
        : { middle, ahead: [-n, e], long: width, short: length };
  }
  return best;
}

/** Cuts a piece of ground along a straight line. */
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
  const ends = crossings.sort((a, b) => across(a) - across(b));
  return { halves, cut: [ends[0], ends[ends.length - 1]] };
}

interface Pieces {
  /** With the longest cut first. */
  cuts: Spot[][];
  pieces: Spot[][];
}

/**
 * Cuts ground across its long side until all pieces have the length that `wanted` returns. Null leaves a piece as it is. Cuts are
 * slightly off the middle and the right angle.
 */
export function divide(ground: Spot[], key: string, wanted: (middle: Spot, long: number) => number | null): Pieces {
  const { middle, ahead, long, short } = boxAround(ground);
  const length = wanted(middle, long);
  if (!length || long < length * 1.45) return { cuts: [], pieces: [ground] };
  const share = long < 2.4 * length ? 0.5 : 0.36 + 0.28 * chance(`${key} where`);
  const turn = 0.16 * (chance(`${key} turn`) - 0.5);
  const at: Spot = [middle[0] + ahead[0] * long * (share - 0.5), middle[1] + ahead[1] * long * (share - 0.5)];
  const { halves, cut } = cutAcross(ground, at, [ahead[0] - ahead[1] * turn, ahead[1] + ahead[0] * turn]);
  const [first, second] = halves.map((half, index) => divide(half, `${key}${index}`, wanted));
  return {
    cuts: [...(short > 30 ? [cut] : []), ...first.cuts, ...second.cuts],
    pieces: [...first.pieces, ...second.pieces],
  };
}
