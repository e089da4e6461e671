/*
 * Draws the weather pictures as SVG text on a square of 140 by 140. Small helpers make the drops,
 * rays and flakes, `skies` joins them with clouds and suns for each name, and the export turns
 * names into file paths. Later parts cover earlier ones, so a sun written before a cloud is half
 * hidden by it.
 */
import type { Pictures } from './picture.ts';
import { at, cloud, disc, line, shape, sun, sunny } from './scenery.ts';

/**
 * Each drop falls to the left by a third of its length: with length 18, the one from 36,88 ends at
 * 30,106.
 */
const drops = (places: readonly (readonly [number, number])[], length: number) =>
  places.map(([x, y]) => line(`M${x} ${y}l${-length / 3} ${length}`, '#8FB4F0', 5)).join('');
/**
 * Eight rays, 45 degrees apart. The move comes before the turn, so they turn around the sun's
 * centre. With radius 32 a ray reaches from 41 to 52 units off it.
 */
const rays = (x: number, y: number, r: number) =>
  Array.from(
    { length: 8 },
    (_, i) =>
      `<path d="M0 ${-r - 9}V${-r - 20}" transform="translate(${x} ${y}) rotate(${i * 45})" stroke="${sunny}" stroke-width="6" stroke-linecap="round"/>`,
  ).join('');
/**
 * Three strokes, 60 degrees apart. The 8.7 and 5 are 10 times the cosine and sine of 30 degrees,
 * so all arms are about equally long.
 */
const flake = (x: number, y: number, size: number) =>
  at(x, y, line('M0-10V10M-8.700-5L8.700 5M-8.700 5L8.700-5', '#fff', 4), size);
const bolt = shape('M70 66L46 104H62L52 134 88 90H72L84 66Z', sunny);

/** Weather pictures without Zibo, for editions with another mascot. The file names are the same. */
const skies: Record<string, string> = {
  'zibo-clear': sun(70, 66, 32) + rays(70, 66, 32),
  'zibo-hello': sun(84, 54, 28) + rays(84, 54, 28) + cloud(12, 64, 0.95),
  'zibo-cold': sun(96, 40, 20) + cloud(10, 40, 0.9) + flake(34, 104, 1) + flake(84, 110, 1.1),
  'zibo-cloud': cloud(44, 20, 0.8, '#C9D6EE') + cloud(10, 50, 1.1),
  'zibo-drizzle':
    sun(94, 42, 22) +
    cloud(12, 34, 1.05) +
    drops(
      [
        [44, 92],
        [76, 92],
      ],
      14,
    ),
  'zibo-rain':
    cloud(40, 12, 0.8, '#C9D6EE') +
    cloud(10, 30, 1.1) +
    drops(
      [
        [36, 88],
        [62, 96],
        [88, 88],
        [48, 116],
        [76, 116],
      ],
      18,
    ),
  'zibo-snow': cloud(14, 22, 1.1) + flake(36, 96, 0.9) + flake(70, 112, 1.1) + flake(104, 94, 0.9),
  'zibo-thunderstorm': cloud(12, 20, 1.15, '#8E9CBC') + bolt,
  'zibo-error':
    cloud(14, 40, 1.1) + disc(52, 66, 3.5, '#14203A') + disc(84, 66, 3.5, '#14203A') + line('M60 78Q68 72 76 78', '#14203A', 3.5),
};

/**
 * `as const` keeps each entry a tuple of three; without it, it would widen to an array of mixed
 * values.
 */
export const weather: Pictures = Object.fromEntries(
  Object.entries(skies).map(([name, body]) => [`libs/core/assets/images/weather/${name}.svg`, [140, 140, body] as const]),
);
