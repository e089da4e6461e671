import type { Spot } from '../town/ground.ts';

/** Codes of characters that a PDF's standard fonts keep in a place of their own. */
const OWN_PLACE: Record<string, string> = { '’': '\\222', '€': '\\200', '–': '\\226', '\u202f': ' ', '\u00a0': ' ' };

const letters = (text: string) =>
  text.replace(/[()\\]/g, '\\$&').replace(/[^ -~]/g, (letter) => OWN_PLACE[letter] ?? `\\${letter.charCodeAt(0).toString(8)}`);

/** Operators that write a text. F1 is the plain font, F2 the bold one. */
export const write = (text: string, [x, y]: Spot, size: number, degrees = 0, font: 'F1' | 'F2' = 'F1') => {
  const turn = (degrees * Math.PI) / 180;
  const [cos, sin, back] = [Math.cos(turn), Math.sin(turn), -Math.sin(turn)].map((part) => part.toFixed(3));
  return `BT /${font} ${size} Tf ${cos} ${sin} ${back} ${cos} ${x.toFixed(1)} ${y.toFixed(1)} Tm (${letters(text)}) Tj ET`;
};

/** Makes a PDF of one page. Units are points from its lower left corner. */
export const pdfOf = (width: number, height: number, content: string): Buffer =>
  assemble([
    '<</Type/Catalog/Pages 2 0 R>>',
    '<</Type/Pages/Kids[3 0 R]/Count 1>>',
    `<</Type/Page/Parent 2 0 R/MediaBox[0 0 ${width} ${height}]/Contents 6 0 R/Resources<</Font<</F1 4 0 R/F2 5 0 R>>>>>>`,
    '<</Type/Font/Subtype/Type1/BaseFont/Helvetica/Encoding/WinAnsiEncoding>>',
    '<</Type/Font/Subtype/Type1/BaseFont/Helvetica-Bold/Encoding/WinAnsiEncoding>>',
    `<</Length ${content.length}>>\nstream\n${content}\nendstream`,
  ]);

/** Joins the objects of a PDF, and adds the table of their offsets. */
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
