/*
 * Checks where the app goes when the request comes from outside its own buttons: a link, the
 * phone's back button or the address of a section. Tests that imitate a phone pass a phone object
 * to app.open and accept the errors of its missing plugins. The others work as in a plain browser.
 */
import { openLink } from '../support/phone.ts';
import { expect, test, texts } from '../support/test.ts';
import { goThroughTunnel, openMenu } from '../support/passenger.ts';

test('a link from outside opens its page and closes the open sheet', async ({ app, expectErrors }) => {
  expectErrors(/not implemented|not available|Firebase|Batch token/i);
  const page = await app.open('/home', { phone: {} });
  const { menu } = await openMenu(page);
  await expect(menu).toBeVisible();
  await openLink(page, 'ostrel://settings');
  await expect(page.getByRole('heading', { name: texts('fr')('header.settings') })).toBeVisible();
  await expect(menu).toHaveCount(0);
});

test('a link that starts the app for the first time opens its page after the terms', async ({ app, page, expectErrors }) => {
  expectErrors(/ERR_INTERNET_DISCONNECTED|Http failure|dynamically imported module/);
  // The terms aren't accepted yet, so the app has to keep the requested address until they are,
  // and then open the shop instead of the home page.
  await app.open('/shop', { terms: false });
  // Waits for the second box, since all() takes only the boxes that exist at that moment.
  await page.getByRole('checkbox').nth(1).waitFor();
  for (const box of await page.getByRole('checkbox').all()) await box.click();
  await goThroughTunnel(page);
  await page.getByRole('button', { name: texts('fr')('firstStep.tuto.useYondra') }).click();
  await expect(page).toHaveURL(/\/shop\/buy\/ydv2-ostrel:plume$/);
});

test('the phone’s back button returns to the home page, and then leaves the app', async ({ app, expectErrors }) => {
  expectErrors(/not implemented|not available|Firebase|Batch token/i);
  let timesLeft = 0;
  // Counts instead of leaving the app, so the test can tell a return to the home page from an
  // exit.
  const App = { minimizeApp: () => void timesLeft++ };
  const page = await app.open('/home', { phone: { plugins: { App } } });
  const goBack = () => page.evaluate(() => document.dispatchEvent(new Event('backbutton')));
  await page.getByRole('button', { name: texts('fr')('other.schedule') }).click();
  await expect(page.getByRole('tab').first()).toBeVisible();
  // Tries again until Ionic listens to the back button, which it only does some time after the start.
  await expect(async () => {
    await goBack();
    await expect(page).toHaveURL(/\/home$/, { timeout: 3000 });
  }).toPass();
  // The press that led back to the home page must not have left the app as well.
  expect(timesLeft).toBe(0);
  await expect(async () => {
    await goBack();
    // More than one is fine, because toPass may press again before the first call is counted.
    expect(timesLeft).toBeGreaterThan(0);
  }).toPass();
});

test('the address of a section opens its first page', async ({ app, page }) => {
  await app.open('/home', { account: 'complete' });
  for (const [address, first] of [
    ['/schedules', /\/schedules\/Line$/],
    ['/shop', /\/shop\/buy\/ydv2-ostrel:plume$/],
    ['/account/cards', /\/account\/cards\/list$/],
  ] as const) {
    await app.go(address);
    await expect(page).toHaveURL(first);
  }
});
