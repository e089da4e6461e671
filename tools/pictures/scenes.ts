import type { Step } from './animations.ts';
import { type Picture, type Pictures, zibo } from './picture.ts';
import { at, box, bus, cloud, disc, ground, ink, line, network, pale, paper, roofs, sun, sunny, tram, tree } from './scenery.ts';
import { code } from './things.ts';

const far = roofs('#fff', 'none');
const windows = [[36, -82], [99, -88], [200, -84], [443, -82]].map(([x = 0, y = 0]) => box(x, y, 6, 9, 2, sunny)).join(''); // prettier-ignore

/** Icon of the app: Zibo's head on the network's blue. */
const appIcon = (corner: number) =>
  `<clipPath id="i"><rect width="64" height="64" rx="${corner}"/></clipPath><g clip-path="url(#i)">${box(0, 0, 64, 64, 0, network)}${zibo(30.5, 86, 0.285, 'face-smile, arms-down')}</g>`;

export const scenes: Pictures = {
  // At the foot of coloured headers, never behind text. A pixel file, because it is on the first screen: the browser would treat
  // an SVG file as a document of its own, which takes longer.
  'assets/images/scenes/header-roofs.webp': [
    390,
    80,
    at(0, 80, `<g fill="#fff" opacity=".1">${far}${at(402, 0, far)}</g><g opacity=".5">${windows}</g>`, 0.77),
  ],
  'assets/images/scenes/morning.svg': [
    390,
    220,
    at(0, 218, sun(306, -138, 50) + roofs(undefined, undefined, 27) + tree(16) + tree(246, 14) + ground(0, 390) + tram(262)) +
      cloud(218, 18, 0.8),
  ],
  'assets/images/scenes/town.svg': [
    390,
    135,
    at(
      0,
      107,
      roofs('#FFEBD1', '#FBDDB5') + box(0, 0, 390, 28, 0, '#F3CC98') + tree(40) + tree(330, 17.5) + ground(0, 390) + tram(120),
    ),
  ],
  'editions/ostrel/assets/icon/favicon.png': [64, 64, appIcon(14), 48],
  'editions/ostrel/assets/icon/icon-192.png': [64, 64, appIcon(0)],
  'editions/ostrel/assets/icon/icon-512.png': [64, 64, appIcon(0), 512],
};

/** Picture in index.html itself, shown until the app has started. */
export const splash: Picture = [240, 172, at(0, 164, ground(0, 240) + zibo(124, 0, 0.6, 'face-smile, arms-wave'))];

/** A moving bus, in an endless loop. */
const ride: Step[] = Array.from({ length: 8 }, (_, i) => ({
  ms: 90,
  body: at(0, 92,
    [-20, 60, 140, 220].map((x) => tree(x - i * 10, 13)).join('') + ground(0, 180) +
      [-10, 30, 70, 110, 150, 190].map((x) => line(`M${x - i * 5} 9h14`, '#F6C78E', 4)).join('') + bus(38, i % 4 === 1 ? -0.8 : 0),
  ),
})); // prettier-ignore

/** A printer with a ticket coming out. */
const print: Step[] = [0, 6, 12, 18, 24, 30, 38, 46, 54, 62, 62, 62].map((out, i) => ({
  ms: i > 9 ? 350 : 90,
  body:
    '<clipPath id="slot"><path d="M0 60H130V130H0Z"/></clipPath>' +
    `<g clip-path="url(#slot)">${at(35, out - 24, box(0, 0, 60, 84, 8, paper) + code(8, 12) + line('M12 70H48', pale, 6))}</g>` +
    box(10, 20, 110, 46, 14, network) +
    box(24, 56, 82, 8, 4, ink) +
    disc(28, 38, 5, i % 2 ? sunny : '#9FF0C4') +
    line('M44 38H92', '#fff', 5),
}));

export const loops: Record<string, readonly [width: number, height: number, steps: Step[]]> = {
  'assets/images/itinerary/loading.gif': [180, 108, ride],
  'assets/images/payment/hp.gif': [130, 130, print],
};
