/*
 * Tests the app with its service worker: starting from kept files, recovering a map, and moving to
 * a new version. A release is imitated by routes that change the start page and the worker's list
 * of files, with a hash that fits the page or, on purpose, doesn't. The tests wait until the
 * worker has kept the files before they break the connection or release anything. The long update
 * test then lifts one obstacle after another, and the page's data-main attribute tells which
 * version runs.
 */
import { createHash } from 'node:crypto';
import type { BrowserContext, Route } from '@playwright/test';
import { standNear } from '../map/town-map.ts';
import { planButton } from '../support/passenger.ts';
import { expect, test, texts, type Page } from '../support/test.ts';

const t = texts('fr');
/**
 * Matches the start page alone, with or without its file name and a query: "/" and
 * "/index.html?a=1" fit, "/home" and "/main.js" don't.
 */
const START = /\/(index\.html)?(\?.*)?$/;
const TOKEN = '/auth/realms/quenvo/protocol/openid-connect/token';

interface VersionList {
  assetGroups: object[];
  hashTable: Record<string, string>;
}

test.use({ serviceWorkers: 'allow' });
test.slow(); // until the worker has every file of the app

test('the app starts without a connection, and its pages open', async ({ app, context, expectErrors }) => {
  expectErrors(/Failed to fetch|ERR_INTERNET_DISCONNECTED|Unknown Error|504/);
  const page = await app.open();
  await app.waitUntilKept();
  await expect(planButton(page)).toBeVisible();
  await context.setOffline(true);
  await app.go('/');
  await expect(page).toHaveURL(/\/home$/);
  await expect(planButton(page)).toBeVisible();
  await page.getByRole('button', { name: t('other.schedule') }).click();
  await expect(page).toHaveURL(/\/schedules\/Line$/);
});

test('a map that failed to load offline is loaded when the connection returns', async ({ app, context, page, expectErrors }) => {
  expectErrors(/Failed to fetch|ERR_INTERNET_DISCONNECTED|Unknown Error|504/);
  await standNear(page, 'Hôtel de Ville');
  await app.open();
  await app.waitUntilKept();
  await context.setOffline(true);
  await app.go('/');
  await page.getByText(t('interactiveMap.notLoaded')).scrollIntoViewIfNeeded();
  // The wait is set up before the connection returns. The other way round, the request for the
  // tiles could pass unnoticed.
  await Promise.all([context.waitForEvent('request', (request) => request.url().endsWith('.pbf')), context.setOffline(false)]);
});

test('the former version starts if the connection breaks during an update', async ({ app, context, expectErrors }) => {
  expectErrors(/ERR_INTERNET_DISCONNECTED|504/);
  const page = await app.open();
  await app.waitUntilKept();
  // No page has this text as its hash, so the worker can't complete the new version and the update
  // fails.
  await keepPageAlone(context, 'of a page that never comes');
  await page.evaluate(() => navigator.serviceWorker.controller?.postMessage({ action: 'CHECK_FOR_UPDATES' }));
  // The worker reports this state once the update has failed. Going offline earlier would test an
  // update that is still running.
  await expect.poll(() => readState(page)).toContain('EXISTING_CLIENTS_ONLY');
  await context.setOffline(true);
  const opened = await context.newPage();
  await opened.goto(page.url());
  await expect(planButton(opened)).toBeVisible();
});

test('a new version starts on the home page by itself, but not during a touch, a change, a renewal of the token or without a connection', async ({
  app,
  backend,
  context,
  expectErrors,
}) => {
  expectErrors(/ERR_INTERNET_DISCONNECTED/);
  // Set before the app opens, without a hash of its own, so that the worker keeps the current page
  // under its real hash.
  await keepPageAlone(context);
  const page = await app.open('/home', { account: 'complete' });
  await app.waitUntilKept();
  await release(context, page.url(), 'main-2.js');
  await app.go('/');
  const shown = page.locator('html');
  await expect(shown).toHaveAttribute('data-main', 'main-2.js');

  const readLatest = async () => /Latest manifest hash: \w+/.exec(await readState(page))?.[0];
  const former = await readLatest();
  await release(context, page.url(), 'main-3.js');
  await app.go('/account/agreements');
  await backend.hold('CreateConsent');
  await page.getByRole('checkbox', { name: 'Recevoir la lettre d’information' }).click();
  await page.getByRole('navigation').getByText(t('footer.home'), { exact: true }).click();
  // Waits until the worker has the new version. Otherwise, the old page below would prove nothing,
  // as there might be no update to start yet.
  await expect.poll(readLatest).not.toBe(former);
  await expect(planButton(page)).toBeVisible();
  await expect(shown).toHaveAttribute('data-main', 'main-2.js');

  const comeBackLater = () =>
    page.evaluate(() => {
      // Each call builds on the clock set by the one before: the first moves it an hour ahead, the
      // next another hour. The clock then stands still until a new document brings back the real
      // one.
      const anHourLater = Date.now() + 3_600_000;
      Date.now = () => anHourLater;
      document.dispatchEvent(new Event('visibilitychange')); // the passenger returns to the app
    });
  await comeBackLater();
  // The change is now finished, so the touch is the one reason left for the page to stay.
  await backend.letGo();
  const told = page.getByText(t('account.agreements.changeOK'));
  await told.dispatchEvent('pointerdown'); // whoever touches the page keeps it until they return once more
  await expect(told).toHaveCount(0);

  const asked = async () => (await backend.log(TOKEN)).length;
  const before = await asked();
  await backend.hold(TOKEN);
  await comeBackLater();
  // A further token request shows that the renewal has begun and is being held, which is the
  // moment to check.
  await expect.poll(asked).toBeGreaterThan(before);
  await expect(shown).toHaveAttribute('data-main', 'main-2.js');
  let lost = 0;
  // The counter is at least 1 after the increment, so the abort always follows. The count tells
  // the test that a start was attempted.
  const lose = (route: Route) => ++lost && route.abort('internetdisconnected');
  // Routes added later come first, so this one hides the page of main-3 until it is removed.
  await context.route(START, lose);
  await backend.letGo();
  await expect.poll(() => lost).toBeGreaterThan(0);
  await expect(shown).toHaveAttribute('data-main', 'main-2.js');
  // Names the handler to remove just this route. Without it, the released pages would go as well.
  await context.unroute(START, lose);
  await comeBackLater();
  await expect(shown).toHaveAttribute('data-main', 'main-3.js');
});

const readState = (page: Page) => page.evaluate(async () => (await fetch('/ngsw/state')).text());

/** Releases a new version of the app. Its page names another main script, by which the app tells versions apart. */
async function release(context: BrowserContext, url: string, main: string): Promise<void> {
  // Requests made through context.request bypass the routes, so this reads the server's own page
  // even after an earlier release, and the attribute isn't added twice.
  const former = await (await context.request.get(new URL('/index.html', url).href)).text();
  const page = former.replace('<html', `<html data-main="${main}"`);
  await context.route(START, (route) => route.fulfill({ body: page, contentType: 'text/html' }));
  // The hash is taken from the very text that the route above delivers. A difference of one
  // character would make the worker reject the version.
  await keepPageAlone(context, createHash('sha1').update(page).digest('hex'));
}

/** Lists only the page for the worker: to keep hundreds of files takes a busy machine half a minute. */
const keepPageAlone = (context: BrowserContext, pageHash?: string) =>
  context.route('**/ngsw.json?*', async (route) => {
    const { assetGroups, hashTable, ...others } = (await (await route.fetch()).json()) as VersionList;
    const [group] = assetGroups;
    const hash = pageHash ?? hashTable['/index.html'];
    // Keeps the group's other settings and replaces its files. The hash table shrinks along with
    // them, so list and table name the same single page.
    const json = { ...others, assetGroups: [{ ...group, urls: ['/index.html'] }], hashTable: { '/index.html': hash } };
    await route.fulfill({ json });
  });
