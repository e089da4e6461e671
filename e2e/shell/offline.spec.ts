import { planButton } from '../support/passenger.ts';
import { expect, test, texts } from '../support/test.ts';

const t = texts('fr');

test.use({ serviceWorkers: 'allow', permissions: ['geolocation'], geolocation: { longitude: 5.3042, latitude: 47.0518 } });

test('without a network the app opens as the passenger left it', async ({ app, context, expectErrors }) => {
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

test('a map that got lost is drawn as soon as there is a connection again', async ({ app, context, expectErrors }) => {
  expectErrors(/Failed to fetch|ERR_INTERNET_DISCONNECTED|Unknown Error|504/);
  const page = await app.open();
  await app.waitUntilKept();
  await context.setOffline(true);
  await app.go('/');
  await page.getByText(t('interactiveMap.notLoaded')).scrollIntoViewIfNeeded();
  await Promise.all([context.waitForEvent('request', (request) => request.url().endsWith('.pbf')), context.setOffline(false)]);
});

test('when the line goes during an update, the version before opens', async ({ app, context, expectErrors }) => {
  expectErrors(/ERR_INTERNET_DISCONNECTED|504/);
  const page = await app.open();
  await app.waitUntilKept();
  await context.route('**/ngsw.json?*', async (route) => {
    const list = (await (await route.fetch()).json()) as { hashTable: object };
    await route.fulfill({ json: { ...list, hashTable: { ...list.hashTable, '/index.html': 'of a page that never comes' } } });
  });
  await page.evaluate(() => navigator.serviceWorker.controller?.postMessage({ action: 'CHECK_FOR_UPDATES' }));
  const readState = () => page.evaluate(async () => (await fetch('/ngsw/state')).text());
  await expect.poll(readState).toContain('EXISTING_CLIENTS_ONLY');
  await context.setOffline(true);
  const opened = await context.newPage();
  await opened.goto(page.url());
  await expect(planButton(opened)).toBeVisible();
});
