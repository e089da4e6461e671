import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readFileSync, watch, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { root } from '../run/programs.ts';
import { seal } from './encryption.ts';
import { readManifest, type Manifest, type Settings } from './settings-of.ts';

const place = /(<script id="settings" type="application\/json">)[^]*?(<\/script>)/;

/** Writes the settings into the page, whatever markup their values hold. */
export function withSettings(page: string, settings: Settings): string {
  if (!place.test(page)) throw new Error('index.html has no place for the settings');
  const json = JSON.stringify({ ...settings, encryption: seal(settings.encryption) }).replaceAll('<', '\\u003c');
  return page.replace(place, (_, start: string, end: string) => start + json + end);
}

/** The edition's name, and its colour for the browser's own bar. */
export const withName = (page: string, { name, theme_color }: Manifest): string =>
  page
    .replace('<title></title>', () => `<title>${name}</title>`)
    .replace('"theme-color" content=""', `"theme-color" content="${theme_color}"`);

/** The service worker refuses a page whose hash differs from its list. */
export function withPageHash(workerList: string, page: string): string {
  const list = JSON.parse(workerList) as { hashTable: Record<string, string> };
  list.hashTable['/index.html'] = createHash('sha1').update(page).digest('hex');
  return JSON.stringify(list, null, 2);
}

/** Keeps a copy of the page with the settings in it, for a development server that takes its page from there. */
export function keepPageWritten(copy: string, settings: Settings, edition = 'ostrel'): void {
  const source = join(root, 'src/index.html');
  const target = join(root, copy);
  const own = join(root, 'editions', edition, 'assets');
  const manifest = readManifest(existsSync(own) ? own : join(root, 'editions/ostrel/assets'));
  const write = () => writeFileSync(target, withSettings(withName(readFileSync(source, 'utf8'), manifest), settings));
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
