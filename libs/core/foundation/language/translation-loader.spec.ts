import { firstValueFrom } from 'rxjs';
import { createMultiTranslateLoader } from './translation-loader';

afterEach(() => vi.unstubAllGlobals());

it('merges the files in their order, and does without a missing one', async () => {
  const files: Record<string, object> = {
    './libs/yondra/assets/i18n/fr.json': { a: { one: 'module', two: 'module' } },
    './assets/i18n/fr.json': { a: { two: 'app' }, b: 'app' },
  };
  vi.stubGlobal('fetch', async (url: string) =>
    files[url] ? Response.json(files[url]) : new Response(null, { status: 404, statusText: 'Not Found' }),
  );
  const log = vi.spyOn(console, 'error').mockReturnValue();
  const texts = await firstValueFrom(createMultiTranslateLoader([{ serviceId: 'yondra' } as never]).getTranslation('fr'));
  expect(texts).toEqual({ a: { one: 'module', two: 'app' }, b: 'app' });
  expect(log.mock.calls).toEqual([[expect.any(String), './libs/core/assets/i18n/fr.json', '404 Not Found']]);
});
