/*
 * Composes the pictures for the account, consumption and mobility pages from shared pieces of
 * scenery and things. Pieces are strings of SVG that are joined with `+`, and what comes later in
 * a string covers what comes before. Most things that stand on the ground are drawn with their
 * feet at y 0 and rise into negative y; `at` then moves them to their place and scales them. The
 * vehicles of the consumption page take a way of their own: they become symbols of one common
 * file.
 */
import { type Pictures, zibo } from './picture.ts';
import {
  at,
  bike,
  box,
  bus,
  car,
  disc,
  green,
  ground,
  ink,
  line,
  network,
  pale,
  paper,
  red,
  roofs,
  shape,
  sun,
  sunny,
  teal,
  tree,
} from './scenery.ts';
import { code, coin, frame, idCard, phone, pig, pin, sheet, tick } from './things.ts';

/** Head and shoulders of a passenger, 100 by 100 units. */
const passenger =
  shape('M24 96C20 70 18 52 24 36 32 14 68 14 76 36 82 52 80 70 76 96H66V60H34V96Z', '#3A2A26') +
  box(42, 62, 16, 20, 6, '#C98A66') + shape('M10 100Q14 78 42 74 50 82 58 74 86 78 90 100Z', red) +
  shape('M32 46Q32 34 44 31 50 38 68 38V50Q68 70 50 70T32 50Z', '#E0A27C') +
  disc(42, 50, 2.500, '#2A1C1A') + disc(58, 50, 2.500, '#2A1C1A') + line('M43 59Q50 65 57 59', '#8E3A2A', 2.500); // prettier-ignore

const chargingPost = (x: number) =>
  at(
    x,
    0,
    box(0, -58, 30, 58, 6, green) +
      box(5, -52, 20, 16, 3, pale) +
      shape('M17-30L9-17H15L13-7 22-20H16Z', sunny) +
      line('M30-40Q42-40 42-28V-16Q42-10 47-10', ink, 3),
  );
/**
 * The origin is the foot of the post. The post ends at y -40 while the plate reaches from -76 down
 * to -32, so the plate, drawn later, hides the upper 8 units and no gap shows. The letter is a
 * single stroke, not text, and so needs no font.
 */
const parkingSign = (x: number) =>
  at(
    x,
    0,
    line('M22 0V-40', '#8A93A8', 5) + box(0, -76, 44, 44, 9, network) + line('M17-42V-66H25A7 7 0 0 1 25-52H17', '#fff', 5.5),
  );

/** Vehicles in the picture of the consumption page, by category. A cell of the page's grid is 20 units wide and high. */
const families: Record<string, [cellsWide: number, cellsHigh: number, body: string]> = {
  parking: [5, 5, parkingSign(8) + at(48, 0, car(0, 0, red), 0.55)],
  bus: [8, 5, at(8, 0, bus(0), 1.35)],
  recharge: [5, 5, at(8, 0, chargingPost(0), 1.5)],
  voiture: [7, 4, at(18, 0, car(0, 0, '#7A3E9D'), 1.15)],
  vls: [5, 4, at(4, 0, bike(0, 0, green), 1) + box(84, -34, 10, 34, 4, network) + disc(89, -40, 6, sunny)],
  velo: [6, 4, at(14, 0, bike(0), 1.1)],
};
/**
 * Turns each vehicle into a symbol whose view box follows from its cells: `voiture` with 7 by 4
 * cells gets 140 by 80 units. The ground lies 3 units above the lower edge, here at y 77, and the
 * vehicle is drawn after it, to stand in front. The key becomes the id by which a page refers to
 * the symbol, so renaming a key breaks such references.
 */
const symbols = Object.entries(families).map(
  ([name, [wide, high, body]]) =>
    `<symbol id="${name}" viewBox="0 0 ${wide * 20} ${high * 20}">${at(0, high * 20 - 3, ground(0, wide * 20) + body)}</symbol>`,
);

/**
 * Each entry gives width, height and body under the path of the file to write. The extension
 * matters: `selfie.png` is rendered to pixels, the others stay SVG. The consumption image may have
 * a size of 0 by 0, because symbols aren't displayed where they are defined, but where a `use`
 * element refers to them, and each brings its own view box.
 */
export const account: Pictures = {
  'assets/images/account/no-profile.svg': [
    200,
    200,
    box(0, 0, 200, 200, 0, pale) + disc(100, 80, 34, network) + shape('M36 200Q36 128 100 128T164 200Z', network),
  ],
  'assets/images/account/mail-validation.svg': [
    180,
    160,
    at(0, 152, ground(4, 172) + zibo(92, 0, 0.54, 'face-joy, arms-hold, object-letter')) + tick(124, 116, 11),
  ],
  'assets/images/account/alert-budget.svg': [150, 140, at(8, 140, pig(0), 1.15) + coin(62, 22, 17) + coin(96, 14, 12)],
  'assets/images/account/phone.svg': [110, 130, at(22, 4, phone(0, 0, code(12, 38)), 0.8) + at(8, 30, frame(94, sunny, 7))],
  'assets/images/consumption/consumption-image.svg': [0, 0, symbols.join('')],

  'assets/images/mobility/mobility.svg': [
    100,
    100,
    disc(50, 50, 50, paper) + at(18, 54, bus(0), 0.62) + at(24, 88, bike(0), 0.62),
  ],
  // Transport on demand: a bus that is called by phone.
  'assets/images/mobility/tad.svg': [
    150,
    96,
    at(0, 92, ground(4, 142) + bus(6)) +
      at(112, 12, phone(0, 0, pin(34, 80, red, 0.9)), 0.42) +
      line('M92 22Q98 14 106 16', teal, 4),
  ],
  'assets/images/mobility/help/general.svg': [
    110,
    110,
    at(8, 6, phone(0, 0, line('M12 18H44M12 34H34', network, 6) + box(12, 52, 44, 26, 6, sunny)), 0.65) +
      shape('M58 26H98Q108 26 108 36V62Q108 72 98 72H80L66 84V72H58Q48 72 48 62V36Q48 26 58 26Z', network) +
      line('M69 44Q69 36 78 36T87 44Q87 50 78 53', '#fff', 5) +
      disc(78, 62, 3.2, '#fff'),
  ],
  'assets/images/mobility/proof-card.svg': [
    130,
    110,
    at(8, 2, sheet(0, 0, disc(30, 30, 12, '#FF8E42')), 0.95) + at(58, 46, idCard(0, 0), 0.62) + tick(116, 92, 13),
  ],
  'assets/images/mobility/selfie.png': [
    130,
    100,
    passenger + at(78, 44, idCard(0, 0), 0.44) + line('M84 84Q84 78 90 78', '#E0A27C', 8),
  ],
  'assets/images/mobility/types/city.svg': [
    585,
    150,
    at(
      0,
      148,
      sun(420, -90, 36) +
        roofs('#FBE3C4', '#F6D2A4') +
        at(390, 0, roofs('#FBE3C4', '#F6D2A4')) +
        tree(48) +
        tree(250, 14) +
        tree(470) +
        ground(0, 585),
    ),
  ],
};
