/*
 * Draws the signs for live times, positions, scanning and tickets, and lists them by file path.
 * Simple signs are written as SVG text in place, and larger scenes nest things inside each other,
 * such as a ticket on the screen of a phone. Some signs use `currentColor` and so take the colour
 * of the text around them, while the others have fixed colours. Parts are painted in the order in
 * which they are joined.
 */
import type { Pictures } from './picture.ts';
import { at, box, bus, disc, green, ground, ink, line, network, pale, paper, red, sunny, teal } from './scenery.ts';
import { code, frame, phone, ticket, tick, wing } from './things.ts';

/**
 * Used in computed keys. The two pictures for the map under assets/images/carte have their paths
 * written out, as they lie elsewhere.
 */
const images = 'libs/core/assets/images';
/** Colour of the passenger's position on maps and in lists. */
const self = '#617BD6';

/** Sign for live times: a dot and two waves in the colour of the surrounding text. */
const waves = (first: string, second: string) =>
  `<circle cx="5.500" cy="18.500" r="2.700" fill="currentColor"/><g fill="none" stroke="currentColor" stroke-width="3.200" stroke-linecap="round"><path${first} d="M4.500 11.500a8 8 0 0 1 8 8"/><path${second} d="M4.500 4.500a15 15 0 0 1 15 15"/></g>`;
/**
 * The rule names only `path`, so the dot, a circle, stays steady while the waves pulse. In each
 * round of 2 s a wave is faint until 0.3 s, full from 0.7 s to 1.6 s, and then fades. Class b,
 * given to the outer wave, runs 0.25 s later, which makes the signal seem to travel outwards. For
 * people who prefer less motion, both waves stand still.
 */
const beat =
  '<style>path{animation:w 2s infinite}.b{animation-delay:.25s}@keyframes w{0%,15%{opacity:.25}35%,80%{opacity:1}}@media(prefers-reduced-motion){path{animation:none}}</style>';

/**
 * Leaves the tag open, so that the caller can add attributes and must close it with a slash and
 * bracket.
 */
const ringOf = (radius: number, width: number) =>
  `<circle cx="200" cy="200" r="${radius}" fill="none" stroke="#FBDDB5" stroke-width="${width}"`;

/**
 * Target and scan frame draw the same lines twice, first wide in white and then narrow in blue,
 * which leaves a white border: 2 units on each side for widths of 8 and 4. The dots of the ticket
 * circle are dashes of length 0 with round caps. Their step of 15.653 fits 57 times into the
 * circumference at radius 142, so the ring closes without a seam, and a new radius needs a new
 * step. Things on a phone are centred on its 68 units: 4 + 60 + 4 for the ticket, 7 + 54 + 7 for
 * the frame.
 */
export const signs: Pictures = {
  [`${images}/icons/realtime.svg`]: [24, 24, waves('', '')],
  [`${images}/icons/realtime-animate.svg`]: [24, 24, beat + waves('', ' class="b"')],
  [`${images}/icons/user-position.svg`]: [
    24,
    24,
    `<circle cx="12" cy="12" r="11" fill="${self}" opacity=".25"/>` + disc(12, 12, 7, '#fff') + disc(12, 12, 5.2, self),
  ],
  [`${images}/icons/target.svg`]: [
    48,
    48,
    `<g fill="none" stroke="#fff" stroke-width="8" stroke-linecap="round"><circle cx="24" cy="24" r="13"/><path d="M24 5V11M24 37V43M5 24H11M37 24H43"/></g><g fill="none" stroke="${network}" stroke-width="4" stroke-linecap="round"><circle cx="24" cy="24" r="13"/><path d="M24 5V11M24 37V43M5 24H11M37 24H43"/></g>` +
      disc(24, 24, 3.5, red),
  ],
  [`${images}/icons/info.svg`]: [
    24,
    24,
    disc(12, 12, 11, network) + disc(12, 7, 1.7, '#fff') + line('M12 11.500V17', '#fff', 2.8),
  ],
  [`${images}/icons/direction-unique.svg`]: [
    24,
    24,
    `<g fill="none" stroke="currentColor" stroke-width="1.600" stroke-linecap="round" stroke-linejoin="round"><path d="M3 12H20M14.500 6.500L20 12 14.500 17.500"/><path d="M3 8V16"/></g>`,
  ],
  [`${images}/icons/mire.svg`]: [200, 200, at(10, 10, frame(180, '#fff', 14) + frame(180, network, 7))],
  [`${images}/icons/affluence/reglette.svg`]: [
    60,
    60,
    `<circle cx="30" cy="32" r="24" fill="${ink}" opacity=".14"/>` +
      disc(30, 30, 24, '#fff') +
      line('M22 22V38M30 22V38M38 22V38', network, 4),
  ],

  'assets/images/carte/user-position.png': [16, 16, disc(8, 8, 8, '#fff') + disc(8, 8, 5.8, self)],
  // Points up. The map rotates it to the direction in which the phone points.
  'assets/images/carte/user-orientation.png': [
    48,
    48,
    `<radialGradient id="g" cx="24" cy="24" r="24" gradientUnits="userSpaceOnUse"><stop offset=".2" stop-color="${self}" stop-opacity=".75"/><stop offset="1" stop-color="${self}" stop-opacity="0"/></radialGradient><path d="M24 24L9 4Q24-6 39 4Z" fill="url(#g)"/>`,
  ],

  [`${images}/tickets/ticket-circle.svg`]: [
    400,
    400,
    `${ringOf(182, 34)}/>${ringOf(142, 6)} stroke-dasharray="0 15.653" stroke-linecap="round"/>`,
  ],
  [`${images}/tickets/no-product.svg`]: [80, 80, box(0, 0, 80, 80, 16, pale) + at(13, 26, ticket(0, 0, network), 0.45)],
  [`${images}/tickets/validation.svg`]: [
    220,
    130,
    at(0, 126, ground(4, 212) + at(8, 0, bus(0), 1.22)) +
      at(150, 6, `<g transform="rotate(9 30 60)">${phone(0, 0, at(4, 30, ticket(0, 0), 0.5) + tick(34, 90, 14))}</g>`, 0.66) +
      wing(196, 128, 168, 0.62),
  ],
  [`${images}/diagnostic/valideur-qrcode.svg`]: [
    190,
    130,
    line('M52 126V96', '#8A93A8', 12) +
      box(16, 8, 74, 92, 14, network) +
      box(26, 20, 54, 40, 7, sunny) +
      at(39, 26, code(0, 0), 0.64) +
      disc(53, 80, 8, green) +
      line('M100 30Q108 40 100 50M110 22Q124 40 110 58', teal, 5) +
      at(124, 14, phone(0, 0, at(7, 26, frame(54, paper, 5)) + code(12, 31, 1, '#fff'), '#3A4763'), 0.66) +
      wing(176, 132, 165, 0.6) +
      at(0, 126, ground(4, 182)),
  ],
};
