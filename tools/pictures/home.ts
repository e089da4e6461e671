/*
 * Composes the pictures of the home page and of the timetable pages, along with the logo. Scenery
 * is drawn around a ground line at y 0, with the sky in negative y, and `at` then moves the whole
 * scene down to its place in the picture. Within a scene the order of the strings is the order of
 * the layers, from back to front. Small pieces that repeat are made here from lists of positions
 * or angles and joined to one string.
 */
import { type Pictures, zibo } from './picture.ts';
import {
  at,
  bench,
  box,
  cloud,
  disc,
  ground,
  ink,
  line,
  network,
  paper,
  red,
  roofs,
  shape,
  stopSign,
  sun,
  sunny,
  tram,
  tree,
  water,
} from './scenery.ts';

/**
 * The corners lie about 16 units from the centre. The outline in the same colour, with round
 * joins, softens them and adds 1.5 units on each side, which counts when a star is placed close to
 * an edge.
 */
const star = (x: number, y: number, scale: number, fill = sunny) =>
  at(
    x,
    y,
    `<path d="M0-16L4.800-5.500 16-4.400 7.600 3.200 10 14.500 0 8.700-10 14.500-7.600 3.200-16-4.400-4.800-5.500Z" fill="${fill}" stroke="${fill}" stroke-width="3" stroke-linejoin="round"/>`,
    scale,
  );

/**
 * Six petals, one every 60 degrees. Each is drawn straight above the origin and turned around it,
 * so the flower must be built there before `at` moves it. A petal reaches from 0.5 to 13.5 units:
 * at the logo's scale of 1.15 that is about 15.5, which just fits between the centre at x 187 and
 * the edge at 204.
 */
const flower = (x: number, y: number, scale = 1) =>
  at(
    x,
    y,
    [0, 60, 120, 180, 240, 300]
      .map((turn) => `<ellipse cy="-7" rx="3.600" ry="6.500" fill="${sunny}" transform="rotate(${turn})"/>`)
      .join(''),
    scale,
  );

/**
 * The numbers are the middle lines of the pillars, hence the shift by half of the width of 3.
 * Their height of 90 is that of the water, from the ground line to the lower edge of the picture.
 */
const pillars = [78, 186, 294].map((x) => box(x - 1.5, 0, 3, 90, 0, ink)).join('');
/**
 * Each row holds x, y and width of a reflection on the water. The zeros below are never used, as
 * all rows are complete; they are there for the type check, which can't tell how long a row is.
 */
const glints = [
  [18, 31, 48],
  [94, 47, 64],
  [248, 35, 56],
  [328, 51, 44],
]
  .map(([x = 0, y = 0, w = 0]) => `<rect x="${x}" y="${y}" width="${w}" height="4" rx="2" fill="#fff" opacity=".6"/>`)
  .join('');

/**
 * Shared by the PNG and the SVG of the stop without departures, so that both show the same stop.
 * The bench stands 26 units to the right of the sign.
 */
const stopAtNight = (x: number) => bench(x + 46) + stopSign(x + 20);

/** The word "plume" as in the network's logo. */
const wordmark =
  '<path fill="none" stroke="#fff" stroke-width="10" d="M10 19V62M10 33.5a11.5 11.5 0 1 1 23 0a11.5 11.5 0 1 1-23 0M47 5V49M61 19V34a10 10 0 0 0 20 0V19M81 19V49M95 49V19M95 33a9 9 0 0 1 18 0V49M113 33a9 9 0 0 1 18 0V49M143 34H166A11.5 11.5 0 1 0 162 42.6"/>';

/**
 * Each entry is width, height and body, and for the logo also a width in pixels: 600 instead of
 * the 612 that three times 204 would give. In the first picture the ground line lies at y 140 of
 * 230, which leaves the 90 units for water below. Water, pillars and reflections come before
 * ground and tram, so that these cover their upper edge. The two pictures of the empty stop differ
 * in the height of the ground, 96 and 98, and otherwise have to be changed together.
 */
export const home: Pictures = {
  'assets/images/home/home-bottom.svg': [
    390,
    230,
    at(
      0,
      140,
      sun(92, -95, 40) +
        roofs() +
        box(0, 0, 390, 90, 0, water) +
        pillars +
        glints +
        tree(30) +
        tree(372, 18) +
        ground(0, 390) +
        tram(60) +
        zibo(314, 0, 0.515, 'face-smile, arms-wave'),
    ),
  ],
  'editions/ostrel/assets/images/home/logo_extend.png': [204, 64, wordmark + flower(187, 17, 1.15), 600],
  'assets/images/home/no-fav-home.svg': [
    150,
    96,
    at(0, 94, tree(22, 13) + ground(4, 142) + line('M66 0V-64', '#8A93A8', 4) + box(44, -90, 44, 40, 9, network) + bench(94)) +
      star(66, 24, 0.85),
  ],
  'assets/images/icons/network.svg': [
    90,
    90,
    box(0, 0, 90, 90, 22, paper) +
      line('M18 62H38Q46 62 50 55L58 41Q62 34 70 34H74', network, 7) +
      line('M18 30H34Q42 30 46 37L56 54Q60 62 70 62H74', red, 7) +
      [
        [18, 30],
        [18, 62],
        [74, 34],
        [74, 62],
      ]
        .map(([x = 0, y = 0]) => disc(x, y, 7.5, ink) + disc(x, y, 3.5, '#fff'))
        .join('') +
      disc(49, 46, 9, ink) +
      disc(49, 46, 4.5, sunny),
  ],

  'assets/images/hour/bus-stop-no-passage.png': [
    170,
    100,
    cloud(104, 8, 0.5) + at(0, 96, tree(146, 13) + ground(4, 162) + stopAtNight(10)),
  ],
  'assets/images/hour/stop-no-passage.svg': [
    170,
    100,
    cloud(104, 8, 0.5) + at(0, 98, tree(146, 13) + ground(4, 162) + stopAtNight(10)),
  ],
  'assets/images/hour/ombre.svg': [60, 10, `<ellipse cx="30" cy="5" rx="28" ry="4" fill="${ink}" opacity=".16"/>`],
  // Tumbleweed that rolls past an empty stop.
  'assets/images/hour/no-passage-animation.svg': [
    60,
    60,
    disc(30, 30, 25, '#E9C48D') +
      line(
        'M8 26Q24 6 46 12M6 36Q30 12 54 30M12 46Q20 22 52 40M22 54Q14 28 38 7M40 53Q46 26 26 6M8 30Q22 54 50 46M16 14Q34 28 30 55',
        '#A9713A',
        2.6,
      ),
  ],
  'assets/images/hour/gare.svg': [
    120,
    84,
    at(
      0,
      82,
      shape('M10 0V-40H110V0Z', '#F6C78E') +
        shape('M40 0V-56L60-76 80-56V0Z', '#EBAA68') +
        disc(60, -50, 10, paper) +
        line('M60-55V-50L64-48', ink, 2.6) +
        box(50, -26, 20, 26, 0, network) +
        [18, 90].map((x) => box(x, -30, 14, 16, 3, '#DCE7FA')).join('') +
        ground(0, 120),
    ),
  ],
  'assets/images/hour/train.svg': [
    150,
    56,
    at(
      0,
      54,
      shape('M0-8V-36Q0-42 6-42H96Q124-42 146-16Q150-8 140-8Z', network) +
        box(0, -20, 138, 4, 0, sunny) +
        [10, 34, 58, 82].map((x) => box(x, -36, 18, 12, 3.5, '#DCE7FA')).join('') +
        shape('M106-36Q118-34 128-25H106Z', '#DCE7FA') +
        [18, 34, 96, 112].map((x) => disc(x, -6, 6, ink)).join('') +
        ground(0, 150),
    ),
  ],
  'assets/images/hour/no-schedule.svg': [
    200,
    142,
    at(0, 136, stopSign(30, 0, 92) + ground(4, 192) + zibo(124, 0, 0.46, 'face-sad, arms-hold, object-clock')),
  ],
};
