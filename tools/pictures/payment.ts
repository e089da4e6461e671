/*
 * Composes the pictures about paying, the jackpot and the transfer of tickets, and lists them by
 * file path. Small helpers build the parts that are too long to write in place, and the table puts
 * them together with shared things such as the pig and the bank card. Each body is a string of SVG
 * elements, and what comes later in it covers what came before. Sizes and positions are in the
 * units of the picture's own width and height.
 */
import { phosphorGoogleLogoFill } from '@ng-icons/phosphor-icons/fill';
import { word } from './letters.ts';
import type { Pictures } from './picture.ts';
import { at, box, disc, green, ink, line, network, pale, paper, red, shape, sunny, teal } from './scenery.ts';
import { bankCard, coin, pig, symbol, ticket, tick, wing } from './things.ts';

/** Sign with the name of a card brand, since the brands' logos are trade marks. */
const plate = (name: string, colour = ink): readonly [number, number, string] => {
  // The width already counts the thickness of the strokes at both ends. The letters' table must
  // have each letter of the name, since an unknown one leaves only a gap.
  const { width, body } = word(name, colour, 2.8);
  // Long names shrink to 54 units, which leaves 6 on either side of the 66, and short ones keep
  // their size. The ten letters on the red plate are 149.5 wide and get a scale of about 0.36.
  const scale = Math.min(1, 54 / width);
  // Letters stand on their baseline and are 14 high, so a baseline 7 scaled units below the
  // middle, 18, centres them: at scale 1 they reach from 11 to 25.
  return [66, 36, box(0, 0, 66, 36, 7, paper) + at(33 - (width * scale) / 2, 18 + 7 * scale, body, scale)];
};

/**
 * Shared by the front and the back of the card. The dark stripe on the back has square ends, which
 * fit because it starts at y = 26, below the rounded corners of 18.
 */
const face = box(0, 0, 320, 200, 18, network);
/**
 * Each T mirrors the control point before it, so crests and troughs alternate every 80 units. The
 * curve gets half as far as its control point: 13 units up or down, not 26.
 */
const wave = (y: number) => `M0 ${y}Q40 ${y - 26} 80 ${y}T160 ${y}T240 ${y}T320 ${y}`;
/**
 * `map` also passes the index, so a second parameter of `wave` would receive it.
 */
const waves = `<path d="${[40, 70, 100, 130, 160, 190].map(wave).join('')}" fill="none" stroke="#fff" stroke-width="2" opacity=".12"/>`;

/**
 * The cups come after the band, so that they cover its ends.
 */
const headset = (x: number, y: number, scale = 1) =>
  at(
    x,
    y,
    line('M10 46V40A34 34 0 0 1 78 40V46', ink, 8) +
      box(2, 42, 18, 32, 8, sunny) +
      box(68, 42, 18, 32, 8, sunny) +
      line('M77 74Q76 88 56 88', ink, 5) +
      disc(52, 88, 6, ink),
    scale,
  );
/**
 * Here x and y are the middle, not the top left corner: the shape reaches 38 units to each side
 * and 46 up and down, before scaling.
 */
const shield = (x: number, y: number, scale = 1) =>
  at(
    x,
    y,
    shape('M0-46Q18-34 38-34V0Q38 30 0 46-38 30-38 0V-34Q-18-34 0-46Z', green) + line('M-15 0L-4 11 16-12', '#fff', 9),
    scale,
  );
/**
 * The opacity belongs to the group, so circles that overlap would not look denser there.
 */
const confetti = (colour: string, opacity: number, spots: readonly (readonly [number, number, number])[]) =>
  `<g fill="${colour}" opacity="${opacity}">${spots.map(([x, y, r]) => `<circle cx="${x}" cy="${y}" r="${r}"/>`).join('')}</g>`;

/**
 * Pig and tick differ in their origin: a pig stands on its y, so 114 of 116 puts its feet near the
 * lower edge, while a tick or coin is centred on its point. The jackpot coin at x = 66 hovers over
 * the slot, whose middle is 58 + 8. Cards and tickets turn around their own middle, 60 38 and 60
 * 30. The JPEG needs its full, square background, because that format has no transparency.
 */
export const payment: Pictures = {
  'assets/images/payment/modes/visa.svg': plate('VISA', network),
  'assets/images/payment/modes/mastercard.svg': plate('MASTERCARD', red),
  'assets/images/payment/modes/amex.svg': plate('AMEX', teal),
  'assets/images/payment/modes/discover.svg': plate('DISCOVER', '#A94700'),
  'assets/images/payment/modes/troy.svg': plate('TROY', teal),
  'assets/images/payment/modes/cb.svg': plate('CB', green),
  'assets/images/payment/success/bubbles.svg': [
    390,
    300,
    confetti('#fff', 0.16, [
      [40, 60, 26],
      [338, 40, 34],
      [92, 214, 16],
      [300, 232, 22],
      [196, 26, 12],
    ]) +
      confetti(sunny, 0.9, [
        [70, 130, 6],
        [322, 130, 8],
        [250, 62, 5],
        [130, 60, 7],
        [356, 206, 5],
        [28, 190, 5],
      ]) +
      confetti('#fff', 0.7, [
        [108, 110, 5],
        [284, 96, 6],
        [52, 246, 6],
        [344, 262, 4],
        [220, 12, 4],
      ]),
  ],

  'libs/core/assets/images/payment/card-recto.svg': [
    320,
    200,
    face + waves + box(28, 62, 44, 34, 7, sunny) + line('M84 68Q94 79 84 90M94 62Q108 79 94 96', '#fff', 4),
  ],
  'libs/core/assets/images/payment/card-verso.svg': [
    320,
    200,
    face +
      waves +
      box(0, 26, 320, 42, 0, ink) +
      box(28, 92, 200, 36, 6, paper) +
      line('M42 110H150', pale, 6) +
      box(240, 92, 52, 36, 6, pale),
  ],
  'libs/core/assets/images/payment/card-cagnotte.png': [
    150,
    100,
    box(0, 0, 150, 100, 14, '#0F2F66') + at(32, 88, pig(0), 0.66) + coin(66, 16, 11),
  ],
  'libs/core/assets/images/payment/google-pay.svg': [
    64,
    32,
    symbol(phosphorGoogleLogoFill, 1, 5, 22, network) + at(27, 22, word('Pay', ink, 2.4).body, 0.85),
  ],
  'libs/core/assets/images/payment/hands-card.svg': [
    150,
    112,
    at(18, 14, `<g transform="rotate(-8 60 38)">${bankCard(0, 0)}</g>`) + wing(122, 118, 128, 0.72) + wing(30, 122, -138, 0.6),
  ],
  'libs/core/assets/images/payment/security.jpg': [
    150,
    100,
    box(0, 0, 150, 100, 0, '#FFF5E6') + at(8, 20, bankCard(0, 0), 0.86) + shield(112, 58, 0.8),
  ],
  'libs/core/assets/images/payment/failed/contact-support.svg': [
    130,
    100,
    shape('M52 8H112Q124 8 124 20V50Q124 62 112 62H96L82 76V62H52Q40 62 40 50V20Q40 8 52 8Z', paper) +
      line('M58 28H106M58 42H88', network, 5) +
      headset(4, 24, 0.82),
  ],

  'libs/core/assets/images/jackpot/jackpot-pig.svg': [140, 116, at(8, 114, pig(0)) + coin(66, 14, 13)],
  'libs/core/assets/images/jackpot/jackpot-ok.svg': [
    150,
    122,
    at(8, 118, pig(0)) + coin(60, 18, 13) + coin(88, 10, 9) + tick(128, 102, 17),
  ],
  'libs/core/assets/images/tickets/transfert-ok.png': [
    160,
    110,
    at(20, 24, `<g transform="rotate(-6 60 30)">${ticket(0, 0)}</g>`) +
      wing(28, 116, -152, 0.66) +
      tick(136, 28, 17) +
      line('M96 98H140M128 86L140 98 128 110', network, 6),
  ],
};
