import { pdfOf, write } from './pdf.ts';
import { distance, toSpot, type Spot } from '../town/ground.ts';
import { LINES, type TownLine } from '../town/lines.ts';
import { STOPS, type TownStop } from '../town/stops.ts';

const [WIDTH, HEIGHT] = [1190, 842];

/** Position of a place on the plan. The centre, where stops are close together, is enlarged. */
function onPaper([east, north]: Spot): Spot {
  const stretch = 2.1 * Math.hypot(east, north) ** -0.34;
  return east || north ? [WIDTH / 2 + east * stretch, HEIGHT / 2 - 14 + north * stretch * 0.76] : [WIDTH / 2, HEIGHT / 2 - 14];
}
const place = (stop: TownStop) => onPaper(toSpot(stop.position));

const colour = (hex: string) => [0, 2, 4].map((at) => (parseInt(hex.slice(at, at + 2), 16) / 255).toFixed(3)).join(' ');

function drawLine({ stops, color }: TownLine, index: number): string {
  // Offset that keeps lines in the same street apart.
  const shift = (index - 3) * 2.2;
  const path = stops.map(place).map(([x, y], step) => `${(x + shift).toFixed(1)} ${(y + shift).toFixed(1)} ${step ? 'l' : 'm'}`);
  return `0.078 0.125 0.227 RG 5 w ${path.join(' ')} S ${colour(color)} RG 4 w ${path.join(' ')} S`;
}

/** Draws a stop with a slanted name. Its outline in the paper's colour keeps the name readable where it crosses a line. */
function drawStop(stop: TownStop): string {
  const [x, y] = place(stop);
  const [east, north] = toSpot(stop.position);
  const name = write(stop.name, east * north > 0 ? [x + 8, y - 8] : [x + 7, y + 6], 8, east * north > 0 ? -28 : 28);
  return `1 1 1 rg 0.078 0.125 0.227 RG 1.5 w ${x - 4} ${y - 4} 8 8 re B
1 0.961 0.902 RG 2.5 w 1 Tr ${name} 0 Tr 0.078 0.125 0.227 rg ${name}`;
}

/** Draws the plan of the main lines, a PDF of one page. */
export function linePlan(): Buffer {
  const main = LINES.filter(({ code, oneWay }) => /^[A-C]\d?$/.test(code) && !oneWay);
  const served = STOPS.filter((stop) =>
    main.some(({ stops }) => stops.some((one) => distance(one.position, stop.position) === 0)),
  );
  const content = [
    `1 0.961 0.902 rg 0 0 ${WIDTH} ${HEIGHT} re f 0.098 0.282 0.58 rg`,
    write('Plume* : plan des lignes d’Ostrel', [36, HEIGHT - 50], 24, 0, 'F2'),
    ...main.map(drawLine),
    ...served.map(drawStop),
    ...main.map(({ color, code, name }, index) => {
      const y = HEIGHT - 90 - index * 24;
      return `${colour(color)} rg 0.078 0.125 0.227 RG 0.5 w 36 ${y} 30 16 re B ${color === 'FFFFFF' || color === 'FFD400' ? '0.078 0.125 0.227' : '1 1 1'} rg ${write(code, [44, y + 4], 11, 0, 'F2')} 0.078 0.125 0.227 rg ${write(name, [74, y + 4], 11)}`;
    }),
  ].join('\n');
  return pdfOf(WIDTH, HEIGHT, content);
}
