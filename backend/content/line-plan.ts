import { distance, toSpot, type Spot } from '../town/ground.ts';
import { LINES, type TownLine } from '../town/lines.ts';
import { STOPS, type TownStop } from '../town/stops.ts';

const [WIDTH, HEIGHT] = [1190, 842];

/** The centre, where stops crowd, is drawn larger than the outskirts. */
function onPaper([east, north]: Spot): Spot {
  const stretch = 2.1 * Math.hypot(east, north) ** -0.34;
  return east || north ? [WIDTH / 2 + east * stretch, HEIGHT / 2 - 14 + north * stretch * 0.76] : [WIDTH / 2, HEIGHT / 2 - 14];
}
const place = (stop: TownStop) => onPaper(toSpot(stop.position));

const colour = (hex: string) => [0, 2, 4].map((at) => (parseInt(hex.slice(at, at + 2), 16) / 255).toFixed(3)).join(' ');

/** The letters of a PDF's standard fonts; the curled apostrophe has a place of its own there. */
const letters = (text: string) =>
  text
    .replace(/[()\\]/g, '\\$&')
    .replace(/[^ -~]/g, (letter) => (letter === '’' ? '\\222' : `\\${letter.charCodeAt(0).toString(8)}`));

const write = (text: string, [x, y]: Spot, size: number, degrees = 0, font = 'F1') => {
  const turn = (degrees * Math.PI) / 180;
  const [cos, sin, back] = [Math.cos(turn), Math.sin(turn), -Math.sin(turn)].map((part) => part.toFixed(3));
  return `BT /${font} ${size} Tf ${cos} ${sin} ${back} ${cos} ${x.toFixed(1)} ${y.toFixed(1)} Tm (${letters(text)}) Tj ET`;
};

function drawLine({ stops, color }: TownLine, index: number): string {
  // Lines that share a street run side by side.
  const shift = (index - 3) * 2.2;
  const path = stops.map(place).map(([x, y], step) => `${(x + shift).toFixed(1)} ${(y + shift).toFixed(1)} ${step ? 'l' : 'm'}`);
  return `0.078 0.125 0.227 RG 5 w ${path.join(' ')} S ${colour(color)} RG 4 w ${path.join(' ')} S`;
}

/** Names lean away from their line, and a rim in the paper's colour keeps them readable where they meet one. */
function drawStop(stop: TownStop): string {
  const [x, y] = place(stop);
  const [east, north] = toSpot(stop.position);
  const name = write(stop.name, east * north > 0 ? [x + 8, y - 8] : [x + 7, y + 6], 8, east * north > 0 ? -28 : 28);
  return `1 1 1 rg 0.078 0.125 0.227 RG 1.5 w ${x - 4} ${y - 4} 8 8 re B
1 0.961 0.902 RG 2.5 w 1 Tr ${name} 0 Tr 0.078 0.125 0.227 rg ${name}`;
}

/** The plan of the main lines, a PDF of one page. */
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
  return assemble([
    '<</Type/Catalog/Pages 2 0 R>>',
    '<</Type/Pages/Kids[3 0 R]/Count 1>>',
    `<</Type/Page/Parent 2 0 R/MediaBox[0 0 ${WIDTH} ${HEIGHT}]/Contents 6 0 R/Resources<</Font<</F1 4 0 R/F2 5 0 R>>>>>>`,
    '<</Type/Font/Subtype/Type1/BaseFont/Helvetica/Encoding/WinAnsiEncoding>>',
    '<</Type/Font/Subtype/Type1/BaseFont/Helvetica-Bold/Encoding/WinAnsiEncoding>>',
    `<</Length ${content.length}>>\nstream\n${content}\nendstream`,
  ]);
}

/** A PDF is its objects, and a table of where each begins. */
function assemble(objects: string[]): Buffer {
  let file = '%PDF-1.4\n';
  const starts = objects.map((object, index) => {
    const start = file.length;
    file += `${index + 1} 0 obj\n${object}\nendobj\n`;
    return `${String(start).padStart(10, '0')} 00000 n \n`;
  });
  const table = `xref\n0 ${objects.length + 1}\n0000000000 65535 f \n${starts.join('')}`;
  return Buffer.from(
    `${file}${table}trailer<</Size ${objects.length + 1}/Root 1 0 R>>\nstartxref\n${file.length}\n%%EOF\n`,
    'latin1',
  );
}
