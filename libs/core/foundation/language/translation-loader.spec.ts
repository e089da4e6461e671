/*
 * Tests the loader with a stubbed `fetch` that knows the files by their URL. The first test covers
 * merging and a missing file, the second a connection that fails and comes back.
 */
import { firstValueFrom } from 'rxjs';
import { createMultiTranslateLoader } from './translation-loader';

afterEach(() => vi.unstubAllGlobals());

it('merges the text files of a language in their order, and leaves out a missing one', async () => {
  const files: Record<string, object> = {
    './libs/yondra/assets/i18n/fr.json': { a: { one: 'module', two: 'module' } },
    './assets/i18n/fr.json': { a: { two: 'app' }, b: 'app' },
  };
  vi.stubGlobal('fetch', async (url: string) =>
    files[url] ? Response.json(files[url]) : new Response(null, { status: 404, statusText: 'Not Found' }),
  );
  const log = vi.spyOn(console, 'error').mockReturnValue();
  // The missing core file counts as empty, so the first value is already the complete one. "two"
  // is in both files and comes from the app, while "one" survives because groups are merged
  // deeply.
  const texts = await firstValueFrom(createMultiTranslateLoader([{ serviceId: 'yondra' } as never]).getTranslation('fr'));
  expect(texts).toEqual({ a: { one: 'module', two: 'app' }, b: 'app' });
  expect(log.mock.calls).toEqual([[expect.any(String), './libs/core/assets/i18n/fr.json', '404 Not Found']]);
});

it('shows the texts that were loaded, adds failed ones later, and rejects a new language that is incomplete', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval', 'Date'] });
  vi.spyOn(console, 'error').mockReturnValue();
  let isOnline = false;
  vi.stubGlobal('fetch', async (url: string) => {
    if (url === './assets/i18n/fr.json') return Response.json({ app: 'there' });
    if (!isOnline) throw new TypeError('Failed to fetch');
    return Response.json({ core: 'there' });
  });
  const loader = createMultiTranslateLoader([]);
  // One file did arrive, yet `load` rejects as a whole. The failed file is forgotten, so that the
  // next call requests it again.
  await expect(loader.load('fr')).rejects.toThrow('Failed to fetch');
  const seen: unknown[] = [];
  loader.getTranslation('fr').subscribe((texts) => seen.push(texts));
  await vi.waitFor(() => expect(seen).toEqual([{ app: 'there' }]));
  isOnline = true;
  // The loader pauses for 1000 ms before its second round, which must find the connection
  // restored.
  await vi.advanceTimersByTimeAsync(1000);
  await vi.waitFor(() => expect(seen[1]).toEqual({ app: 'there', core: 'there' }));
  vi.useRealTimers();
});
