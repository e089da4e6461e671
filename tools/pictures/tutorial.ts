/*
 * Composes the tutorial's pictures as SVG text and exports them under the paths of their files.
 * The helpers return plain strings that are joined with `+`, and what comes later in a string is
 * painted over what comes before, so the order of the parts matters. A picture is a width, a
 * height and such a body; `inTown` fixes the first two at 300 by 210 and puts the body in front of
 * its skyline. Colours picked by index fall back to `ink`, which isn't drawn as long as a list of
 * colours is as long as the list of places beside it.
 */
import { phosphorHandSwipeRightFill, phosphorHandTapFill, phosphorBellFill } from '@ng-icons/phosphor-icons/fill';
import { type Picture, type Pictures, zibo } from './picture.ts';
import {
  at,
  bike,
  box,
  bus,
  car,
  cloud,
  disc,
  green,
  grey,
  ground,
  ink,
  line,
  network,
  paper,
  red,
  roofs,
  shape,
  sun,
  sunny,
  tram,
  tree,
} from './scenery.ts';
import { coin, phone, sheet, symbol, tick } from './things.ts';

/** A picture in front of a pale skyline. */
const inTown = (body: string): Picture => [
  300,
  210,
  at(0, 202, at(-6, 0, roofs('#FBDDB5', '#F6C78E'), 0.79) + ground(4, 292)) + body,
];
/**
 * The track is 32 wide and 18 high. The knob's centre lies 9 from the left end when off and 9 from
 * the right end when on (32 - 9 = 23), and its radius of 7 leaves a rim of 2. A new track width
 * therefore needs a new 23.
 */
const toggle = (x: number, y: number, isOn: boolean, scale = 1) =>
  at(x, y, box(0, 0, 32, 18, 9, isOn ? green : grey) + disc(isOn ? 23 : 9, 9, 7, '#fff'), scale);
/**
 * The radius is fixed at 8, so the coordinates are those of the centre, not of a corner as with
 * `box`.
 */
const badge = (x: number, y: number, fill: string) => disc(x, y, 8, fill);

/** Small drawing of the home page: header, next departure and two more. */
const homePage =
  shape('M0 5Q0-4 9-4H59Q68-4 68 5V34H0Z', network) + box(5, 24, 58, 16, 5, '#fff') + box(5, 48, 58, 60, 7, '#fff') +
  badge(16, 62, '#D6246E') + box(36, 53, 23, 19, 5, ink) + badge(16, 83, '#FFD400') + box(40, 77, 19, 12, 4, '#D9F2E4') + badge(16, 100, green) + line('M46 100H56', ink, 4); // prettier-ignore

const bars = [[14, 30], [34, 48], [54, 22]].map(([x = 0, height = 0], i) => box(x, 100 - height, 14, height, 4, [network, sunny, green][i] ?? ink)).join(''); // prettier-ignore

const card = (x: number, y: number, width: number, height: number, body = '') =>
  at(x, y, box(0, 0, width, height, 10, paper) + body);
/**
 * The four discs have their centres at x 30, 76, 122 and 168. The second is the green one, and the
 * line below it runs from 64 to 88, so that its middle is 76 too. To mark another tab, change both
 * the index and the line.
 */
const tabs =
  [0, 1, 2, 3].map((i) => disc(30 + i * 46, 24, 15, i === 1 ? green : '#F3DFC1')).join('') + line('M64 46H88', green, 5);

/**
 * In the town pictures the ground is at y 202, where Zibo stands. Parts inside `at(0, 202, …)`
 * count from there, so the sun at -140 ends up at y 62. The `replace` in the consumption picture
 * takes lines out of the sheet to make room for the bars, and must match the sheet's path text
 * exactly: otherwise it changes nothing and reports nothing. In the swipe picture the outer boxes
 * run past the edges on purpose of the layout: 12 units of each remain visible in a width of 96.
 */
export const tutorial: Pictures = {
  'assets/images/tuto/le-orvane.png': inTown(
    at(0, 202, sun(236, -140, 28) + tree(20, 13) + at(150, 0, tram(0), 0.9)) + zibo(94, 202, 0.62, 'face-joy, arms-wave'),
  ),
  'assets/images/tuto/accueil.png': inTown(phone(180, 50, homePage, '#FFEBD1') + zibo(76, 202, 0.56, 'face-smile, arms-point')),
  'assets/images/tuto/services.png': inTown(
    at(0, 202, at(10, 0, bus(0), 1.1) + at(134, 0, bike(0), 0.8) + at(206, 0, car(0), 0.92)) +
      cloud(30, 44, 0.6) +
      cloud(190, 24, 0.7),
  ),
  'assets/images/tuto/activation.png': inTown(
    phone(166, 48, at(2, 6, toggle(0, 0, true, 2)) + line('M8 62H60M8 78H44', grey, 5) + tick(34, 104, 11)) +
      zibo(76, 202, 0.56, 'face-wink, arms-point'),
  ),
  'assets/images/tuto/consommation.png': inTown(
    at(168, 74, sheet(0, 0), 1.16).replace('M14 56H68M14 70H68M14 84H46', 'M14 18H46') +
      at(168, 78, bars, 1.16) +
      zibo(76, 202, 0.56, 'face-smile, arms-hold, object-ticket'),
  ),
  'assets/images/tuto/facturation.png': inTown(
    at(180, 72, sheet(0, 0, line('M14 30H44', network, 8)), 1.18) +
      coin(268, 190, 17) +
      coin(284, 160, 12) +
      zibo(84, 202, 0.56, 'face-calm, arms-hold, object-bill'),
  ),
  'assets/images/tuto/bienvenue.png': inTown(
    at(0, 202, tree(28, 14) + tree(272, 14)) + zibo(148, 202, 0.64, 'face-joy, arms-up, object-party'),
  ),

  'assets/images/tuto/tuto-notif-01.svg': inTown(
    phone(
      48,
      48,
      [10, 46, 82]
        .map((y, i) =>
          card(2, y, 64, 28, badge(13, 14, ['#D6246E', '#FFD400', green][i] ?? ink) + line('M28 10H54M28 19H44', grey, 3.5)),
        )
        .join(''),
      '#FFEBD1',
    ) +
      symbol(phosphorBellFill, 156, 66, 104, sunny) +
      disc(238, 90, 17, red) +
      line('M234 84L239 81V99', '#fff', 4.5),
  ),
  'assets/images/tuto/tuto-notif-02.svg': inTown(
    [26, 82, 138]
      .map((y, i) =>
        card(
          46,
          y,
          208,
          46,
          disc(26, 23, 13, ['#D6246E', '#FFD400', green][i] ?? ink) + line('M54 23H122', grey, 7) + toggle(152, 10, i !== 1, 1.4),
        ),
      )
      .join(''),
  ),

  'assets/images/mobility/tuto/mobility-tab.svg': [
    200,
    130,
    card(0, 0, 200, 54, tabs) + card(22, 66, 156, 60, at(14, 50, bus(0), 0.62) + line('M92 24H136M92 38H118', grey, 5)),
  ],
  'assets/images/mobility/tuto/swipe.svg': [
    96,
    72,
    box(20, 6, 56, 40, 10, '#F3DFC1') +
      box(-30, 12, 42, 28, 10, '#F3DFC1') +
      box(84, 12, 42, 28, 10, '#F3DFC1') +
      symbol(phosphorHandSwipeRightFill, 30, 26, 44, network),
  ],
  'assets/images/mobility/tuto/select.svg': [
    96,
    72,
    disc(18, 24, 14, '#F3DFC1') +
      disc(50, 24, 16, green) +
      disc(82, 24, 14, '#F3DFC1') +
      symbol(phosphorHandTapFill, 34, 26, 44, network),
  ],
  'assets/images/mobility/tuto/activate.svg': [
    200,
    80,
    card(0, 8, 200, 72, at(16, 56, bus(0, 0, grey), 0.72) + toggle(128, 22, false, 1.7)),
  ],
  'assets/images/mobility/tuto/active.svg': [
    200,
    80,
    card(0, 8, 200, 72, at(16, 56, bus(0), 0.72) + toggle(128, 22, true, 1.7)) + tick(186, 14, 14),
  ],
};
