import { createHash } from 'node:crypto';

const place = /(<script id="settings" type="application\/json">)[^]*?(<\/script>)/;

/** Writes the settings into the page, whatever markup their values hold. */
export function withSettings(page: string, settings: object): string {
  if (!place.test(page)) throw new Error('index.html has no place for the settings');
  const json = JSON.stringify(settings).replaceAll('<', '\\u003c');
  return page.replace(place, (_, start: string, end: string) => start + json + end);
}

/** The service worker refuses a page whose hash differs from its list. */
export function withPageHash(workerList: string, page: string): string {
  const list = JSON.parse(workerList) as { hashTable: Record<string, string> };
  list.hashTable['/index.html'] = createHash('sha1').update(page).digest('hex');
  return JSON.stringify(list, null, 2);
}
