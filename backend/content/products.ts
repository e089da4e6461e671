import { GLYPHS } from './glyphs.ts';

const [NETWORK, PALE, SUN, INK] = ['#194894', '#DCE7FA', '#FFC83D', '#14203A'];

const WIDTHS: Record<string, number> = { ' ': 0.22, '–': 0.5 };

/** Writes figures in the phone's own font, with a fixed width, so that they fit on every phone. */
function figures(text: string, x: number, y: number, size: number, fill = NETWORK): string {
  const width = [...text].reduce((sum, sign) => sum + (WIDTHS[sign] ?? 0.57), 0) * size;
  return `<text x="${x}" y="${y}" fill="${fill}" text-anchor="middle" font-family="ui-rounded,system-ui,'Segoe UI',Roboto,sans-serif" font-size="${size}" font-weight="800" textLength="${width.toFixed(1)}" lengthAdjust="spacingAndGlyphs">${text}</text>`;
}

const glyph = (name: keyof typeof GLYPHS, x: number, y: number, size: number, fill = NETWORK) =>
  `<path transform="translate(${x - size / 2} ${y - size / 2}) scale(${size / 256})" fill="${fill}" d="${GLYPHS[name]}"/>`;
const disc = (x: number, y: number, r: number, fill: string) => `<circle cx="${x}" cy="${y}" r="${r}" fill="${fill}"/>`;

/** A notched ticket, 46 by 28 units, slightly turned. */
const paper = (content: string, y = 32, fill = '#fff', turn = -6) =>
  `<g transform="translate(32 ${y}) rotate(${turn})"><path fill="${fill}" d="M-20-14H20a3 3 0 0 1 3 3V-4.500a4.500 4.500 0 0 0 0 9V11a3 3 0 0 1-3 3H-20a3 3 0 0 1-3-3V4.500a4.500 4.500 0 0 0 0-9V-11a3 3 0 0 1 3-3Z"/>${content}</g>`;
const ticket = (text: string, y?: number) => paper(figures(text, 0, 6, text.length > 3 ? 17 : 19), y);

const book = (text: string) => paper('', 27, '#8FB0E8', 8) + paper('', 30, '#B9CFF3', 1) + ticket(text, 34);
const sunny = (text: string) => disc(32, 25, 17, SUN) + ticket(text, 37);
const moon = `<path fill="${SUN}" d="M40 6a17 17 0 1 0 12 24A15 15 0 0 1 40 6Z"/>`;

/** A calendar leaf with a number of days. */
const calendar = (days: number) => `<path fill="#fff" d="M12 20H52V43a8 8 0 0 1-8 8H20a8 8 0 0 1-8-8Z"/>
<path fill="${NETWORK}" d="M12 20V17a6 6 0 0 1 6-6H46a6 6 0 0 1 6 6V20.500H12Z"/>
<path stroke="${INK}" stroke-width="3.500" stroke-linecap="round" d="M22 7.500V14.500M42 7.500V14.500"/>${figures(String(days), 32, 43, days > 99 ? 21 : 25)}`;

/** A tag in the lower right corner with the passengers for whom the product is. */
const tag = (text: string) =>
  `<rect x="30.500" y="47" width="38" height="22.500" rx="11.250" fill="#fff"/><rect x="32.300" y="48.800" width="34.400" height="18.900" rx="9.450" fill="${SUN}"/>${figures(text, 49.5, 63, 13, INK)}`;

/** Frame of every product picture. Its margin leaves room for the tag, which sticks out of the tile. */
const tile = (drawing: string, forWhom = '') =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="70" height="70" viewBox="0 0 70 70"><rect width="64" height="64" rx="14" fill="${PALE}"/>${
    forWhom ? `<g transform="translate(-2 -4)">${drawing}</g>${tag(forWhom)}` : drawing
  }</svg>`;

const UNDER_26 = '−26';

/**
 * Pictures of products by name. The drawing shows how long a product lasts, the tag for whom it is; figures need no translation.
 */
export const PRODUCT_PICTURES: Record<string, string> = {
  hour: tile(ticket('1 h')),
  day: tile(sunny('24 h')),
  'day-under-26': tile(sunny('24 h'), UNDER_26),
  night: tile(moon + ticket('9 h', 39)),
  ten: tile(book('×10')),
  'ten-under-26': tile(book('×10'), UNDER_26),
  'ten-funicular': tile(paper('', 27, '#FFE08A', 8) + paper('', 30, SUN, 1) + ticket('×10', 34)),
  week: tile(calendar(7)),
  month: tile(calendar(30)),
  'month-under-26': tile(calendar(30), UNDER_26),
  'month-over-65': tile(calendar(30), '65+'),
  year: tile(calendar(365)),
  'year-under-26': tile(calendar(365), UNDER_26),
  group: tile(ticket('1 h'), '2–5'),
  family: tile(sunny('24 h'), '2–7'),
  'park-and-ride': tile(paper(glyph('parking', -10, 0, 17) + glyph('tram', 10, 0, 17, INK)), '1–5'),
  short: tile(
    `<path stroke="${NETWORK}" stroke-width="4" d="M14 32H50"/>${[14, 32, 50].map((x) => disc(x, 32, 7, '#fff') + disc(x, 32, 4, NETWORK)).join('')}`,
  ),
  shuttle: tile(disc(32, 25, 17, SUN) + glyph('bus', 32, 35, 36)),
  'pay-later': tile(paper(glyph('tram', 0, 0, 20), 30) + disc(46, 46, 11, SUN) + figures('€', 46, 51.5, 16, INK)),
  'by-message': tile(
    `<path fill="#fff" d="M16 13H48a7 7 0 0 1 7 7V37a7 7 0 0 1-7 7H30L19 53V44H16a7 7 0 0 1-7-7V20a7 7 0 0 1 7-7Z"/>${glyph('bus', 32, 28.5, 24)}`,
  ),
  single: tile(paper(glyph('bus', 0, 0, 20))),
  return: tile(book('×2')),
  funicular: tile(
    `<path stroke="${INK}" stroke-width="3" stroke-linecap="round" d="M9 51L55 23"/><g transform="rotate(-31 32 30)">${glyph('tram', 32, 24, 30)}</g>`,
  ),
  'car-pool': tile(glyph('car', 32, 32, 38)),
  // Badge in the corner of each picture of a product group.
  together: `<svg xmlns="http://www.w3.org/2000/svg" width="24" height="24" viewBox="0 0 24 24">${disc(12, 12, 12, NETWORK)}${glyph('people', 12, 12, 15, '#fff')}</svg>`,
};
