/*
 * Breaks the network at chosen moments and checks what the passenger still sees. One test takes
 * away the backend and then the browser's connection, two fail or delay the script chunks behind a
 * tab, and the last cuts the connection under a half-filled form. The chunk tests postpone the
 * app's loading ahead before it opens, so that a tap is what requests a chunk.
 */
import { expect, test, texts } from '../support/test.ts';
import { goThroughTunnel, openMenu, planButton } from '../support/passenger.ts';

const t = texts('fr');

test('a passenger who opens the app while the backend is down is signed in once the connection returns', async ({
  signInAs,
  app,
  backend,
  context,
  expectErrors,
}) => {
  expectErrors(/./); // requests during the outage log errors
  await backend.tokens({ access: 1 });
  const page = await signInAs('complete');
  await expect(planButton(page)).toBeVisible();
  await backend.down();
  await app.go('/');
  await expect(planButton(page)).toBeVisible(); // earlier, the app doesn't notice changes of the connection
  await context.setOffline(true);
  await expect(page.getByText(t('home.headerInternet'))).toBeVisible();
  // The backend comes back while the browser is still offline, so it can already answer when the
  // connection returns.
  await backend.down(false);
  await goThroughTunnel(page);
  const { menu } = await openMenu(page);
  await expect(menu.getByText('Camille Morvan')).toBeVisible();
});

test('a tap whose page can’t be loaded shows a message, and the next tap opens it', async ({ app, page, expectErrors }) => {
  expectErrors(/ERR_FAILED|dynamically imported module/);
  // Keeps the app from loading its pages ahead.
  await page.addInitScript(() => Object.assign(window, { requestIdleCallback: (run: () => void) => setTimeout(run, 10_000) }));
  await app.open('/help');
  const tab = page.getByRole('button', { name: t('other.schedule') });
  await expect(tab).toBeVisible();
  // Blocked only after the tab is visible, because the help page itself has to load its chunks
  // first.
  await page.route('**/chunk-*.js', (route) => route.abort());
  await tab.click();
  await expect(page.getByText(t('other.pageNotLoaded'))).toBeVisible();
  await page.unroute('**/chunk-*.js');
  await tab.click();
  await expect(page).toHaveURL(/\/schedules\/Line$/);
});

test('after several taps on a slow connection, only the last page opens', async ({ app, page }) => {
  await page.addInitScript(() => Object.assign(window, { requestIdleCallback: (run: () => void) => setTimeout(run, 20_000) }));
  await app.open('/help');
  const tab = (key: string) => page.getByRole('navigation').getByRole('button', { name: t(key), exact: true });
  await expect(tab('other.schedule')).toBeVisible();
  // One gate for all chunks: each held request waits on the same promise, so letCome() releases
  // them together after the third tap.
  const { promise: hasCome, resolve: letCome } = Promise.withResolvers<void>();
  await page.route('**/chunk-*.js', (route) => hasCome.then(() => route.continue()));
  await tab('other.schedule').click();
  await tab('quenvo.core.footer.more').click();
  await tab('footer.home').click();
  letCome();
  await expect(page).toHaveURL(/\/home$/);
  await expect(tab('footer.home')).toHaveAttribute('aria-current', 'page');
  // The second tap asked for the menu. Its chunk arrives as well, but must not open the menu over
  // the home page.
  await expect(page.locator('app-menu')).toHaveCount(0);
});

test('a form keeps what was typed when the connection breaks and returns', async ({ app, expectErrors }) => {
  expectErrors(/ERR_INTERNET_DISCONNECTED|Http failure|dynamically imported module/);
  const page = await app.open('/account/communities/create', { account: 'complete' });
  const name = page.getByRole('textbox');
  await name.fill('Les voisins');
  await goThroughTunnel(page);
  await expect(name).toHaveValue('Les voisins');
  await expect(page).toHaveURL(/\/create$/);
});
