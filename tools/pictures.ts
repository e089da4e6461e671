import { mkdirSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';
import { glyphStyles } from './pictures/glyphs.ts';
import { close } from './pictures/studio.ts';
import { ziboFiles } from './pictures/zibo-files.ts';

const files = { 'assets/icon/glyphs.css': glyphStyles(), ...(await ziboFiles()) };
await close();
for (const [path, content] of Object.entries(files)) {
  mkdirSync(dirname(path), { recursive: true });
  writeFileSync(path, content);
}
console.log(`${Object.keys(files).length} files written`);
