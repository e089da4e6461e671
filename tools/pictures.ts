import { writeFileSync } from 'node:fs';
import { glyphStyles } from './pictures/glyphs.ts';

writeFileSync('assets/icon/glyphs.css', glyphStyles());
