import { at, box, disc, green, grey, ink, line, network, paper, pale, red, shape, sunny, teal } from './scenery.ts';

/** Draws an icon of the icon library. */
export const symbol = (icon: string, x: number, y: number, size: number, fill: string) =>
  `<g transform="translate(${x} ${y}) scale(${size / 256})" fill="${fill}">${icon.replaceAll(/<svg[^>]*>|<\/svg>/g, '')}</g>`;

/** A phone, 80 by 150 units. The content of its screen is 68 by 126. */
export const phone = (x: number, y: number, screen = '', back = pale) =>
  at(x, y, box(0, 0, 80, 150, 14, ink) + box(6, 8, 68, 134, 9, back) + at(6, 12, screen));

export const tick = (x: number, y: number, r = 14) =>
  disc(x, y, r, green) + at(x, y, line('M-6 0L-1.500 5 7-5', '#fff', 4), r / 14);
export const cross = (x: number, y: number, r = 14) =>
  disc(x, y, r, red) + at(x, y, line('M-5-5L5 5M5-5L-5 5', '#fff', 4), r / 14);
export const pending = (x: number, y: number, r = 14) => disc(x, y, r, sunny) + at(x, y, line('M0-7V0L5 4', ink, 3.5), r / 14);

/** A ticket, 120 by 60 units, with notches and a perforation as in the app's wallet. */
export const ticket = (x: number, y: number, fill = green, marks = '#fff') =>
  at(x, y,
    shape('M8 0H112Q120 0 120 8V22A8 8 0 0 0 120 38V52Q120 60 112 60H8Q0 60 0 52V38A8 8 0 0 0 0 22V8Q0 0 8 0Z', fill) +
      `<path d="M86 6V56" stroke="${marks}" stroke-width="3" stroke-dasharray="0 7" stroke-linecap="round"/>` +
      line('M20 22H66M20 38H50', marks, 6),
  ); // prettier-ignore

/** A bank card, 120 by 76 units. */
export const bankCard = (x: number, y: number, fill = network) =>
  at(
    x,
    y,
    box(0, 0, 120, 76, 12, fill) + box(14, 18, 22, 17, 4, sunny) + line('M16 56H66', '#fff', 6) + disc(98, 56, 9, '#FF8E42'),
  );

/** A sheet of paper with lines of text, 84 by 108 units. */
export const sheet = (x: number, y: number, head = '') =>
  at(
    x,
    y,
    shape('M8 0H60L84 24V100Q84 108 76 108H8Q0 108 0 100V8Q0 0 8 0Z', paper) +
      shape('M60 0L84 24H66Q60 24 60 18Z', pale) +
      line('M14 56H68M14 70H68M14 84H46', grey, 5) +
      head,
  );

/** An identity card, 112 by 74 units. */
export const idCard = (x: number, y: number, fill = pale) =>
  at(
    x,
    y,
    box(0, 0, 112, 74, 10, fill) +
      shape('M10 0H102Q112 0 112 10V16H0V10Q0 0 10 0Z', network) +
      disc(28, 37, 9, '#FF8E42') +
      shape('M12 64Q12 49 28 49T44 64Z', '#FF8E42') +
      line('M58 32H98M58 45H98M58 58H80', grey, 5),
  );

export const pin = (x: number, y: number, fill = red, scale = 1) =>
  at(x, y, shape('M0 0C-16-20-22-30-22-42A22 22 0 0 1 22-42C22-30 16-20 0 0Z', fill) + disc(0, -42, 8, '#fff'), scale);

export const coin = (x: number, y: number, r = 14) =>
  disc(x, y, r, sunny) +
  disc(x, y, r * 0.68, '#F2A71B') +
  at(x, y, line('M3.500-4.500A5 5 0 1 0 3.500 4.500M-5-1.500H1M-5 1.500H1', '#fff', 1.8), r / 14);

/** A piggy bank, 120 units wide, standing on y = 0. */
export const pig = (x: number, y = 0, skin = '#F79AA4') =>
  at(x, y,
    shape('M26-18H42V0H30Q26 0 26-4ZM74-18H90V-4Q90 0 86 0H74Z', '#E97F8C') +
      line('M14-52Q2-52 4-62T14-66', '#E97F8C', 5) +
      shape('M12-44C12-68 32-82 58-82C66-82 73-81 79-78L94-88Q98-90 98-85V-66Q104-60 107-53H114Q120-53 120-47V-34Q120-28 114-28H106C98-14 80-8 58-8C30-8 12-22 12-44Z', skin) +
      shape('M80-78L94-88Q98-90 98-85V-66Q90-74 80-78Z', '#E97F8C') +
      line('M46-72Q58-76 70-72', '#C95D6C', 5) + disc(92, -52, 4.500, ink) + shape('M112-47V-41M112-38V-32', ink) + line('M114-45V-43M114-38V-36', '#C95D6C', 3.500),
  ); // prettier-ignore

/** One of Zibo's wings, 80 units long. Points down from the shoulder at x, y. */
export const wing = (x: number, y: number, turn: number, scale = 1) =>
  `<g transform="translate(${x} ${y}) rotate(${turn}) scale(${scale})">${shape(
    'M0-12C20-12 30 6 29 28C28 50 19 68 8 79C4 83-1 81-2 77C-6 81-12 79-13 74C-17 77-22 74-22 68C-29 52-31 32-27 14C-23-4-13-12 0-12Z',
    teal,
  )}</g>`;

/** Four corners around a square, as a scanner shows them. */
export const frame = (size: number, colour: string, width: number, arm = size * 0.26) =>
  line(
    `M0 ${arm}V0H${arm}M${size - arm} 0H${size}V${arm}M${size} ${size - arm}V${size}H${size - arm}M${arm} ${size}H0V${size - arm}`,
    colour,
    width,
  );

/** A pattern that looks like a QR code, 44 by 44 units. */
export const code = (x: number, y: number, scale = 1, fill = ink) => {
  const eye = (x: number, y: number) => `M${x} ${y}h12v12h-12ZM${x + 3} ${y + 3}v6h6v-6Z`;
  const dots =
    '16 0 20 4 24 0 16 8 24 8 20 12 0 16 8 16 4 20 12 20 16 16 20 20 28 16 36 16 40 20 32 20 24 24 16 28 20 32 28 28 36 28 32 32 40 32 24 36 16 40 28 40 36 40';
  const cells = (dots.match(/\d+ \d+/g) ?? []).map((cell) => `M${cell}h4v4h-4Z`).join('');
  return at(x, y, `<path fill-rule="evenodd" fill="${fill}" d="${eye(0, 0)}${eye(32, 0)}${eye(0, 32)}${cells}"/>`, scale);
};
