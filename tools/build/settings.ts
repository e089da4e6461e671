import { createHash } from 'node:crypto';
import { mkdirSync, readFileSync, watch, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { root } from '../run/programs.ts';
import { seal } from './encryption.ts';
import type { Settings } from './settings-of.ts';

const place = /(<script id="settings" type="application\/json">)[^]*?(<\/script>)/;

/** Writes the settings into the page, whatever markup their values hold. */
export function withSettings(page: string, settings: Settings): string {
  if (!place.test(page)) throw new Error('index.html has no place for the settings');
  const json = JSON.stringify({ ...settings, encryption: seal(settings.encryption) }).replaceAll('<', '\\u003c');
  return page.replace(place, (_, start: string, end: string) => start + json + end);
}

/** The service worker refuses a page whose hash differs from its list. */
export function withPageHash(workerList: string, page: string): string {
  const list = JSON.parse(workerList) as { hashTable: Record<string, string> };
  list.hashTable['/index.html'] = createHash('sha1').update(page).digest('hex');
  return JSON.stringify(list, null, 2);
}

/** Keeps a copy of the page with the settings in it, for a development server that takes its page from there. */
export function keepPageWritten(copy: string, settings: Settings): void {
  const source = join(root, 'src/index.html');
  const target = join(root, copy);
  const write = () => writeFileSync(target, withSettings(readFileSync(source, 'utf8'), settings));
  mkdirSync(dirname(target), { recursive: true });
  write();
  watch(source, () => {
    try {
      write();
    } catch (error) {
      console.warn(error); // it may be half written, as while git changes it; the rest tells again
    }
  });
}
