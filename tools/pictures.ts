/*
 * Collects the content of each output in the map `files`, from path to text or bytes, and writes
 * them to disk in one loop at the very end. Until then an error in a drawing stops the run before
 * that loop has replaced anything. Paths are relative to the working directory, so the script has
 * to start in the folder that contains `src` and `assets`. Still pictures, animations and the
 * splash screen take separate ways into the map.
 */
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname, extname } from 'node:path';
import { account } from './pictures/account.ts';
import { diagnostic } from './pictures/diagnostic.ts';
import { gif } from './pictures/gif.ts';
import { glyphStyles } from './pictures/glyphs.ts';
import { home } from './pictures/home.ts';
import { modes } from './pictures/modes.ts';
import { payment } from './pictures/payment.ts';
import type { Picture } from './pictures/picture.ts';
import { loops, scenes, splash } from './pictures/scenes.ts';
import { signs } from './pictures/signs.ts';
import { close, drawing, photo, pixels } from './pictures/studio.ts';
import { tutorial } from './pictures/tutorial.ts';
import { weather } from './pictures/weather.ts';
import { type Files, ziboFiles } from './pictures/zibo-files.ts';

// Draws all pictures of the app. The files are committed, so this is only needed after a change here or in assets/persona.

const photos: Record<string, string> = { '.png': 'image/png', '.jpg': 'image/jpeg', '.webp': 'image/webp' };

/**
 * The extension decides the result: one listed in `photos` gives an image of `pixelWidth`, all
 * others the SVG text. Without a fourth entry the image is three times as wide as the drawing, so
 * 130 units become 390 pixels.
 */
function finished(path: string, [width, height, body, pixelWidth = width * 3]: Picture): Promise<Buffer> | string {
  const svg = drawing({ x: 0, y: 0, width, height }, body);
  const type = photos[extname(path)];
  return type ? photo(svg, pixelWidth, type) : svg;
}

const files: Files = { 'assets/icon/glyphs.css': glyphStyles(), ...(await ziboFiles()) };
/**
 * If two groups use the same path, the later one in this list wins without a warning.
 */
const pictures = { ...home, ...account, ...payment, ...diagnostic, ...signs, ...modes, ...weather, ...tutorial, ...scenes };
for (const [path, picture] of Object.entries(pictures)) files[path] = await finished(path, picture);
for (const [path, [width, height, steps]] of Object.entries(loops)) {
  const frames = [];
  // Frames are drawn at four times their size, because GIF knows no half transparent pixels and
  // the edges get smooth only when scaled down.
  for (const { ms, body } of steps)
    frames.push({ ms, ...(await pixels(drawing({ x: 0, y: 0, width, height }, body), width * 4)) });
  files[path] = gif(frames, 0);
}
/**
 * The empty path has no extension, so `finished` returns SVG text that can stand inside the page.
 */
const inMiddle = String(await finished('', splash)).replace(
  '<svg',
  '<svg aria-hidden="true" style="position: fixed; inset: 0; margin: auto"',
);
// The dot doesn't match line breaks, so the old drawing must stand on a single line of the page.
// Otherwise nothing is replaced and the page is written back as it was.
files['src/index.html'] = readFileSync('src/index.html', 'utf8').replace(/<svg .*<\/svg>/, inMiddle);
// Has to come after the last use of `photo` and `pixels`.
await close();

for (const [path, content] of Object.entries(files)) {
  mkdirSync(dirname(path), { recursive: true });
  writeFileSync(path, content);
}
console.log(`${Object.keys(files).length} files written`);
