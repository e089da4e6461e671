import { line } from './scenery.ts';

/** Letters for texts in pictures, as width and strokes. Capitals are 14 units high and stand on y = 0. */
const letters: Record<string, [number, string]> = {
  A: [11, 'M0 0L5.500-14 11 0M2-5H9'],
  B: [9, 'M0 0V-14H5A3.500 3.500 0 0 1 5-7H0M5-7A3.500 3.500 0 0 1 5 0H0'],
  C: [10, 'M10-11.500A7 7 0 1 0 10-2.500'],
  D: [10, 'M0 0V-14H3A7 7 0 0 1 3 0Z'],
  E: [8, 'M8 0H0V-14H8M0-7H7'],
  I: [0, 'M0 0V-14'],
  M: [12, 'M0 0V-14L6-5 12-14V0'],
  O: [14, 'M7-14A7 7 0 1 0 7 0A7 7 0 1 0 7-14'],
  P: [9, 'M0 0V-14H5A4 4 0 0 1 5-6H0'],
  R: [9, 'M0 0V-14H5A4 4 0 0 1 5-6H0M4-6L9 0'],
  S: [9, 'M9-11.500Q8-14 4.500-14Q0-14 0-10.500T4.500-7T9-3.500T4.500 0Q1 0 0-2.500'],
  T: [10, 'M0-14H10M5-14V0'],
  V: [11, 'M0-14L5.500 0 11-14'],
  X: [10, 'M0-14L10 0M10-14L0 0'],
  Y: [10, 'M0-14L5-7V0M10-14L5-7'],
  a: [9, 'M9-9V0M9-4.500A4.500 4.500 0 1 0 0-4.500A4.500 4.500 0 1 0 9-4.500'],
  y: [9, 'M0-9L4.500 0M9-9L4.500 0 2.500 5'],
};

/** Draws a word in strokes of this weight. Returns its width too. */
export function word(text: string, colour: string, weight: number): { width: number; body: string } {
  let x = weight / 2;
  const body = [...text].map((letter) => {
    const [width, strokes] = letters[letter] ?? [6, ''];
    const drawn = `<g transform="translate(${x} 0)">${line(strokes, colour, weight)}</g>`;
    x += width + weight + 2.5;
    return drawn;
  });
  return { width: x - weight / 2 - 2.5, body: body.join('') };
}
