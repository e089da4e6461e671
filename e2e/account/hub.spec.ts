/*
 * Checks the shortcuts of the account page with two accounts, one after the other. The first shows
 * that a shortcut is left out if the network has nothing behind it. The second opens a sheet, an
 * activation, a mere message and a page in turn, and each must leave the account page usable for
 * the next.
 */
import { expect, test, texts } from '../support/test.ts';

const t = texts('fr');

test('the account page has shortcuts to what the network offers, and says what isn’t available', async ({ app }) => {
  const page = await app.open('/account', { edition: 'full', account: 'complete', network: 'ydv2-corsanne' });
  const hub = page.locator('app-account-home');
  const shortcut = (key: string) => hub.getByRole('button', { name: t(key), exact: true });
  const close = () => page.getByRole('button', { name: t('aria.modal.close') }).click();
  await expect(hub.getByRole('heading', { level: 1 })).toHaveText('Camille Morvan');
  // The page must have loaded before the next check: a count of 0 would also hold while the
  // shortcuts are still missing.
  await expect(hub.locator('app-loaded')).not.toHaveAttribute('aria-busy');
  await expect(shortcut('account.conso.wallet')).toHaveCount(0); // this network has no shop

  await app.open('/account', { edition: 'full', account: 'certified' });
  await shortcut('account.favorites.title').click();
  await expect(page.locator('app-favoris')).toBeVisible();
  // The phone's back button closes the sheet, then does nothing.
  const goBack = () => page.evaluate(() => document.dispatchEvent(new Event('backbutton')));
  await goBack();
  await expect(page.locator('app-favoris')).toHaveCount(0);
  // If this second event left the page, the next shortcut wouldn't be found.
  await goBack();
  await shortcut('account.paiements.jackpot').click(); // this account has no wallet
  await expect(page.locator('app-jackpot-activation')).toBeVisible();
  await close();
  await shortcut('account.notifications.settings.title').click(); // this edition has no push notifications
  await expect(page.locator('app-toaster').getByText(t('quenvo.core.notAvailableNow'))).toBeVisible();
  await expect(page).toHaveURL(/\/account$/);
  await shortcut('account.addresses.title').click();
  await expect(page).toHaveURL(/\/account\/addresses$/);
});
