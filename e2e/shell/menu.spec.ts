/*
 * Follows the menu through a session: what it offers before and after a sign-in, how a sign-out
 * copes with a failing server, and how an entry that needs an account leads through the sign-in to
 * its page. The tests use the entries returned by openMenu, which are looked up again at each use
 * and so stay valid after the menu has changed.
 */
import { expect, test, texts } from '../support/test.ts';
import { openMenu, signIn } from '../support/passenger.ts';

const t = texts('fr');
const notifications = 'account.notifications.settings.title';
const group = 'quenvo.core.menu.publicTransport';

test('the menu shows the passenger’s name and entries after a sign-in, and keeps a group closed', async ({ app }) => {
  const page = await app.open();
  const { menu, entry } = await openMenu(page);
  // Checked before the sign-in, so that the later visibility proves that the sign-in added the
  // entry.
  await expect(entry(notifications)).toHaveCount(0);
  await entry('menu.connect').click();
  await signIn(page, 'complete');
  await expect(menu.getByText('Camille Morvan')).toBeVisible();
  await expect(entry(notifications)).toBeVisible();

  // The group starts open, so this tap closes it and its lines disappear.
  await entry(group).click();
  await expect(entry('schedule.lines')).toHaveCount(0);
  await page.getByRole('button', { name: t('aria.modal.close') }).click();
  await openMenu(page);
  await expect(entry(group)).toHaveAttribute('aria-expanded', 'false');
});

test('a sign-out that fails because the server is down can be repeated', async ({ signInAs, backend, expectErrors }) => {
  expectErrors(/Failed to logout|Http failure response/); // the home page continues to send requests
  const page = await signInAs('complete');
  const { menu, entry } = await openMenu(page);
  await backend.down();
  await entry('menu.disconnect').click();
  const failure = page.getByRole('button', { name: t('errors.errorGraphQL') });
  await failure.click(); // closes the toast, which would keep the next one from being shown
  await expect(failure).toHaveCount(0);
  await backend.down(false);
  // The menu stayed open after the failure, so the same entry can be tapped again without
  // reopening it.
  await entry('menu.disconnect').click();
  await expect(page.getByText(t('account.logoutSuccess'))).toBeVisible();
  await expect(menu).toHaveCount(0);
});

test('a visitor who opens their tickets from the menu is asked to sign in, and then sees them', async ({ app }) => {
  const page = await app.open();
  const { entry } = await openMenu(page);
  await entry('menu.validate').click();
  await signIn(page, 'complete');
  await expect(page.locator('app-wallet').getByRole('button', { name: /Voir$/ })).toHaveCount(6);
});
