import { clawsEnd, persona } from './persona.ts';

export interface Step {
  ms: number;
  body: string;
}

const turn = (degrees: number, x: number, y: number) => `rotate(${degrees} ${x} ${y})`;

/** Draws the mascot Zibo `lift` units above the ground. `stretch` makes him taller or lower, measured from his claws. */
const hop = (lift: number, stretch: number, body: string) =>
  `<g transform="translate(152 ${clawsEnd - lift}) scale(${(2 - stretch).toFixed(3)} ${stretch}) translate(-152 ${-clawsEnd})">${body}</g>`;

/** Jumps for joy, then stands still. Each step: milliseconds, height above the ground, stretch, angle of the wings. */
const jump = [
  [500, 0, 1, 0],
  [60, 0, 0.96, 6],
  [60, 0, 0.91, 14],
  [50, 14, 1.05, 2],
  [50, 32, 1.04, -12],
  [50, 43, 1.02, -4],
  [70, 47, 1, 8],
  [50, 43, 1, -4],
  [50, 32, 1.02, -12],
  [50, 14, 1.03, -2],
  [60, 0, 0.92, 10],
  [60, 0, 0.97, 4],
  [600, 0, 1, 0],
] as const;

/** Shakes his head and lets his wings sink. Each step: milliseconds, movement of the head, stretch, movement of the wings. */
const sigh = [
  [500, 0, 1, 0],
  [70, -3, 1, 0],
  [70, -6, 1, -2],
  [70, -2, 1, -4],
  [70, 3, 1.01, -7],
  [70, 6, 1.02, -10],
  [70, 2, 1.02, -10],
  [70, -3, 1.01, -6],
  [70, -1, 0.99, 2],
  [70, 0, 0.97, 10],
  [70, 0, 0.955, 15],
  [1200, 0, 0.95, 17],
] as const;

/** Searches with a magnifying glass and finds nothing. Each step: milliseconds, angle of the wing, face. */
const search = [
  [300, 0, 'ask'],
  [70, -6, 'ask'],
  [70, -13, 'ask'],
  [350, -16, 'ask'],
  [70, -10, 'ask'],
  [70, 0, 'ask'],
  [70, 10, 'ask'],
  [70, 18, 'ask'],
  [350, 21, 'ask'],
  [70, 16, 'sad'],
  [70, 7, 'sad'],
  [1200, 0, 'sad'],
] as const;

export const animations: Record<string, Step[]> = {
  ZIBO_JUMP: jump.map(([ms, lift, stretch, flap]) => ({
    ms,
    body: hop(
      lift,
      stretch,
      persona(['face-joy', 'arms-up'], { 'arms-up-back': turn(-flap, 212, 200), 'arms-up': turn(flap, 82, 190) }),
    ),
  })),
  ZIBO_KO: sigh.map(([ms, head, stretch, sink]) => ({
    ms,
    body: hop(
      0,
      stretch,
      persona(['face-sad', 'arms-shrug'], { 'face-sad': `translate(${head} 0)`, 'arms-shrug': `translate(0 ${sink})` }),
    ),
  })),
  ZIBO_NO_RESULT: search.map(([ms, sweep, face]) => ({
    ms,
    body: persona([`face-${face}`, 'arms-lift', 'object-loupe'], {
      wing: turn(sweep, 86, 196),
      'object-loupe': turn(sweep, 86, 196),
    }),
  })),
};
