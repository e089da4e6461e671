import { readdirSync, readFileSync } from 'node:fs';
import { parse } from 'node:path';

const folder = 'assets/icon/glyphs';

/** Writes the style sheet of the icons. It contains the drawings themselves, so that no icon has to wait for the network. */
export function glyphStyles(): string {
  const glyphs = readdirSync(folder).map((file) => {
    const drawing = encode(readFileSync(`${folder}/${file}`, 'utf8').trim());
    return `.fa-${parse(file).name} {\n  --glyph: url("data:image/svg+xml,${drawing}");\n}\n`;
  });
  return `/* Written by tools/pictures.ts from the drawings in ${folder}. */
.fak,
.far,
.fab {
  display: inline-block;
  width: 1em;
  height: 1em;
  background: currentColor;
  mask: var(--glyph) center / contain no-repeat;
}
.fa-2x {
  font-size: 2em;
}
.fa-3x {
  font-size: 3em;
}
${glyphs.join('')}`;
}

const encode = (svg: string) => svg.replaceAll('"', "'").replaceAll('#', '%23').replaceAll('<', '%3C').replaceAll('>', '%3E');
