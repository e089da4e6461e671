/*
 * Checks what the app does at start when the update file announces a store update or a live
 * update, can't be read or never arrives, and what it does when one of its scripts is missing. The
 * update tests route the address of that file before they open the app, because the app may ask
 * for it as soon as it starts. aPhone supplies an imitated LiveUpdate plugin whose calls are
 * recorded, so a test can check their order and their options.
 */
import { expect, test, type Page } from '../support/test.ts';

const install = { name: 'Faire la mise à jour' };

/** A phone for which a newer bundle is available. */
function aPhone(canDownload = true) {
  const calls: string[] = [];
  const given: Record<string, unknown> = {};
  const answers = {
    getCurrentBundle: () => ({ bundleId: null }),
    fetchLatestBundle: () => ({
      bundleId: '10.1.0',
      downloadUrl: 'https://bundles.example.org/10.1.0',
      artifactType: 'manifest',
    }),
    downloadBundle: () => {
      // The retry test expects this message among the errors, so both have to change together.
      if (!canDownload) throw new Error('no connection');
    },
    setNextBundle: () => undefined,
    reload: () => undefined,
    ready: () => undefined,
    setChannel: () => undefined,
  };
  // Each imitated method notes its call before it answers, so a download that throws is still
  // listed. given holds one entry per name: a second call of downloadBundle replaces the options
  // of the first.
  const LiveUpdate = Object.fromEntries(
    Object.entries(answers).map(([name, answer]) => [
      name,
      (options: unknown) => {
        calls.push(name);
        given[name] = options;
        return answer();
      },
    ]),
  );
  return { calls, given, phone: { plugins: { LiveUpdate } } };
}

/**
 * A string is sent as it is and an object as JSON, so 'not found' reaches the app as text that
 * can't be parsed as JSON.
 */
const describe = (page: Page, update: object | string) =>
  page.route('**/yondra/update/**', (route) => route.fulfill(typeof update === 'string' ? { body: update } : { json: update }));

// The app logs an error for each plugin that the imitated phone lacks.
test.beforeEach(({ expectErrors }) => expectErrors(/not implemented|not available|Firebase|Batch token/i));

for (const [name, update] of [
  ['an optional update', { version: '10.0.10', mandatory: false, type: 'store' }],
  ['an unreadable update file', 'not found'],
] as const) {
  test(`the app starts normally with ${name}`, async ({ app, page }) => {
    await describe(page, update);
    await app.open('/', aPhone());
    await expect(page).toHaveURL(/\/home$/);
  });
}

test('the app starts normally if the update file never arrives', async ({ app, page }) => {
  // The handler neither answers nor aborts, so the request stays pending instead of failing.
  await page.route('**/yondra/update/**', () => undefined);
  await app.open('/', aPhone());
  await expect(page).toHaveURL(/\/home$/);
});

test('a mandatory update from the store can’t be skipped by the back button or a restart, unless the update file can’t be loaded', async ({
  app,
  page,
}) => {
  await describe(page, { version: '10.0.10', mandatory: true, type: 'store' });
  await app.open('/', aPhone());
  await expect(page.getByText('Nouvelle version : 10.0.10')).toBeVisible();
  await page.evaluate(() => document.dispatchEvent(new Event('backbutton')));
  // Starts listening before the tap, because a popup that opens earlier would be missed.
  const store = page.waitForEvent('popup');
  await page.getByRole('button', install).click();
  expect((await store).url()).toMatch(/\/stores\/android$/);
  await expect(page).toHaveURL(/\/update-mandatory$/);
  await app.go('/');
  await expect(page).toHaveURL(/\/update-mandatory$/);
  // From here on the file stays unanswered, and the app has to reach the home page although the
  // same update was mandatory a moment ago.
  await page.unroute('**/yondra/update/**');
  await page.route('**/yondra/update/**', () => undefined);
  await app.go('/');
  await expect(page).toHaveURL(/\/home$/);
});

const bundle = { version: '10.1.0', mandatory: true, type: 'codepush' };

test('a mandatory live update is downloaded and started after a tap on its button', async ({ app, page }) => {
  await describe(page, bundle);
  const { calls, given, phone } = aPhone();
  await app.open('/', { phone });
  await page.getByRole('button', install).click();
  // Only the last three calls count, since the app may ask for the current and the latest bundle
  // before. The order matters: the new bundle has to be set before the reload.
  await expect.poll(() => calls.slice(-3)).toEqual(['downloadBundle', 'setNextBundle', 'reload']);
  const url = 'https://bundles.example.org/10.1.0';
  expect(given['downloadBundle']).toEqual({ bundleId: '10.1.0', url, artifactType: 'manifest' });
});

test('a mandatory live update that can’t be downloaded can be retried or skipped', async ({ app, page, expectErrors }) => {
  expectErrors(/no connection/);
  await describe(page, bundle);
  await app.open('/', aPhone(false));
  const retry = page.locator('app-update-mandatory').getByRole('button', { name: 'Réessayer' });
  await retry.click();
  // downloadBundle throws at every attempt, so the button must still be offered after the second
  // failure.
  await expect(retry).toBeVisible();
  await page.getByRole('button', { name: 'Continuer sans la mise à jour' }).click();
  await expect(page).toHaveURL(/\/home$/);
});

test('the page reloads for a missing script only if its version is outdated', async ({ app, page, expectErrors }) => {
  expectErrors(/dynamically imported module|Failed to load resource|^$/);
  await app.open('/settings');
  const menu = page.getByRole('button', { name: 'Plus', exact: true });
  await expect(menu).toBeVisible();
  // The settings page is already loaded, so this only affects scripts that are requested later.
  await page.route('**/chunk-*.js', (route) => route.fulfill({ status: 404 }));
  const tap = () => menu.dispatchEvent('click');
  const failure = () => page.waitForEvent('console', (line) => line.text().includes('dynamically imported module'));
  await Promise.all([failure(), tap()]);
  await Promise.all([failure(), tap()]); // the menu is still there, so the page wasn't reloaded

  // Renames the main script in the start page, for example main-AB12 to main-NEWER, so the running
  // version looks outdated. The missing scripts become available at the same moment, so the
  // reloaded page can open its menu.
  await page.route(/\/$/, async (route) => {
    const answer = await route.fetch();
    await page.unroute('**/chunk-*.js');
    await route.fulfill({ body: (await answer.text()).replace(/main-[\w-]+/, 'main-NEWER') });
  });
  await Promise.all([page.waitForEvent('load'), tap()]);
  await page.unrouteAll({ behavior: 'wait' }); // the new page asks for "/" too
  await menu.click();
  await expect(page.locator('app-menu')).toBeVisible();
});
