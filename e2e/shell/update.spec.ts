import type { Page } from '@playwright/test';
import { expect, test } from '../support/test.ts';

type Call = [method: string, options: unknown];
interface Phone {
  calls: Call[];
  canDownload: boolean;
}

/** A phone whose live-update client has a newer bundle on offer. */
async function onPhone(page: Page): Promise<void> {
  await page.addInitScript(() => {
    const phone: Phone = { calls: [], canDownload: true };
    const answers: Record<string, () => unknown> = {
      getCurrentBundle: () => ({ bundleId: null }),
      fetchLatestBundle: () => ({ bundleId: '10.1.0', downloadUrl: 'https://bundles.example.org/10.1.0.zip' }),
      downloadBundle: () => {
        if (!phone.canDownload) throw new Error('no connection');
      },
    };
    const names = ['ready', 'setChannel', 'setNextBundle', 'reload', ...Object.keys(answers)];
    Object.assign(window, {
      phone,
      CapacitorCustomPlatform: { name: 'android', plugins: {} },
      Capacitor: {
        PluginHeaders: [{ name: 'LiveUpdate', methods: names.map((name) => ({ name, rtype: 'promise' })) }],
        nativePromise: async (_plugin: string, method: string, options: unknown) => {
          phone.calls.push([method, options]);
          return answers[method]?.() ?? {};
        },
      },
    });
  });
}

const calls = (page: Page) => page.evaluate(() => (window as unknown as { phone: Phone }).phone.calls.map(([method]) => method));

const descriptor = (page: Page, answer: object | string) =>
  page.route('**/yondra/update/**', (route) =>
    typeof answer === 'string' ? route.fulfill({ body: answer }) : route.fulfill({ json: answer }),
  );

test.beforeEach(({ page }) => onPhone(page));

for (const [name, answer] of [
  ['an optional version', { version: '10.0.10', mandatory: false, type: 'store' }],
  ['a broken file', 'not found'],
] as const) {
  test(`${name} holds nobody back`, async ({ page }) => {
    await descriptor(page, answer);
    await page.goto('/');
    await expect(page).toHaveURL(/\/chatbot$/);
  });
}

test('a file that never answers is waited for three seconds', async ({ page }) => {
  await page.route('**/yondra/update/**', () => undefined);
  await page.goto('/');
  await expect(page).toHaveURL(/\/chatbot$/, { timeout: 10_000 });
});

test('a mandatory version in the store lets nobody past, not even by the back button', async ({ page }) => {
  await descriptor(page, { version: '10.0.10', mandatory: true, type: 'store' });
  await page.goto('/');
  await expect(page.getByText('Nouvelle version : 10.0.10')).toBeVisible();
  await page.evaluate(() => document.dispatchEvent(new Event('backbutton')));
  const store = page.waitForEvent('popup');
  await page.getByRole('button', { name: 'Faire la mise à jour' }).click();
  expect((await store).url()).toMatch(/\/stores\/android$/);
  await expect(page).toHaveURL(/\/update-mandatory$/);
});

const bundle = { version: '10.1.0', mandatory: true, type: 'codepush' };
const install = { name: 'Faire la mise à jour' };

test('a mandatory bundle is downloaded, and starts at the press of the button', async ({ page }) => {
  await descriptor(page, bundle);
  await page.goto('/');
  await page.getByRole('button', install).click();
  await expect.poll(async () => (await calls(page)).slice(-3)).toEqual(['downloadBundle', 'setNextBundle', 'reload']);
});

test('a mandatory bundle that cannot be had leaves a second try and a way past it', async ({ page }) => {
  await descriptor(page, bundle);
  await page.addInitScript(() => ((window as unknown as { phone: Phone }).phone.canDownload = false));
  await page.goto('/');
  const retry = page.getByRole('button', { name: 'Réessayer' });
  await retry.click();
  await expect(retry).toBeVisible();
  await page.getByRole('button', { name: 'Continuer sans la mise à jour' }).click();
  await expect(page).toHaveURL(/\/chatbot$/);
});
