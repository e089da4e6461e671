import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readFileSync, watch, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { root } from '../run/programs.ts';
import { seal } from './encryption.ts';
import { readManifest, type Manifest, type Settings } from './settings-of.ts';

const place = /(<script id="settings" type="application\/json">)[^]*?(<\/script>)/;

/** Writes the settings into the page. Values may contain any markup. */
export function withSettings(page: string, settings: Settings): string {
  if (!place.test(page)) throw new Error('index.html has no place for the settings');
  const json = JSON.stringify({ ...settings, encryption: seal(settings.encryption) }).replaceAll('<', '\\u003c');
  return page.replace(place, (_, start: string, end: string) => start + json + end);
}

/** Writes the edition's name into the page, and the colour for the browser's address bar. */
export const withName = (page: string, { name, theme_color }: Manifest): string =>
  page
    .replace('<title></title>', () => `<title>${name}</title>`)
    .replace('"theme-color" content=""', `"theme-color" content="${theme_color}"`);

/** Updates the hash of the page in the service worker's list: with a wrong hash, the worker refuses the page. */
export function withPageHash(workerList: string, page: string): string {
  const list = JSON.parse(workerList) as { hashTable: Record<string, string> };
  list.hashTable['/index.html'] = createHash('sha1').update(page).digest('hex');
  return JSON.stringify(list, null, 2);
}

/**
 * Writes a copy of the page with the settings, and again after each change of the page. The development server reads this copy.
 */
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
      console.warn(error); // the file may be half written, as during a git checkout; another event follows
    }
  });
}
