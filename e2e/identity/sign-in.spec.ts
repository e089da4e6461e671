/*
 * Covers the ways into and out of an account: signing in, a wrong or forgotten password, the move
 * from the former system, and signing out by hand, from another tab or by expiry. A sign-in here
 * is a chain, first a token, then the passenger's record (getMe) and the requests that build on
 * it, and the tests break or delay single links of it through the backend. Faults are set up right
 * before the step they should hit. The greeting toast serves as the sign that the chain has come
 * to its end.
 */
import type { App } from '../support/app.ts';
import { expect, pressInMenu, signIn, signInWindow, test, text, toast, type Page } from './ways-in.ts';

const TOKEN = '/auth/realms/quenvo/protocol/openid-connect/token';
/**
 * A refused password shows up in the console under either of these messages, so both are
 * announced.
 */
const refused = /RefusedError|Failed to get user token/;

/** Opens the sign-in window. The app's first requests have ended by then. */
async function openWindow(app: App): Promise<Page> {
  const page = await app.open('/account');
  // Tests that stop the backend, hold an answer or prepare an error do so after this wait. Without
  // it the fault could hit a request of the app's start instead of the sign-in.
  await expect(signInWindow(page)).toBeVisible();
  return page;
}

test('a link to a page of the account opens after the sign-in, whose requests are sent in order', async ({ app, backend }) => {
  // The page wanted needs a passenger, so the sign-in window comes first, and the address must
  // survive it.
  const page = await app.open('/account/agreements');
  await signIn(page, 'unmigrated@example.org');
  await expect(toast(page, 'account.happyToSeeYou')).toBeVisible();
  await expect(page).toHaveURL(/\/account\/agreements$/);
  await expect(signInWindow(page)).toHaveCount(0);
  const steps = ['getMe', 'updateQuenvoAccount', 'getAgreementsOfClientNetworkServices', 'getDebt'];
  const requests = (await backend.log()).map(({ name }) => name).filter((name) => steps.includes(name));
  // A Set keeps the place of the first occurrence, so repeated requests don't matter: getMe,
  // updateQuenvoAccount, getMe, getDebt becomes getMe, updateQuenvoAccount, getDebt. What is
  // compared is the order in which each step was first sent.
  expect([...new Set(requests)]).toEqual(steps);
});

test('a mistyped address or password can be corrected', async ({ app, expectErrors }) => {
  expectErrors(refused);
  const page = await app.open('/account');
  // The first entry has a misspelt address and no password, so signIn receives undefined as if the
  // argument were left out. The second has the right address with a wrong password. Both get the
  // same message, which doesn't tell whether an address is known.
  for (const [email, password] of [['compete@example.org'], ['complete@example.org', 'not the password']]) {
    await signIn(page, email, password);
    await expect(toast(page, 'account.auth.login.errors.unknown')).toBeVisible();
  }
  await signIn(page, 'complete');
  await expect(toast(page, 'account.happyToSeeYou')).toBeVisible();
});

test('a visitor who closes the sign-in sheet gets to the home page', async ({ app }) => {
  const page = await app.open('/account');
  await page.getByRole('button', { name: text('aria.modal.close') }).click();
  // The account can't be shown to a visitor, so closing the sheet has to lead to another page
  // rather than uncover this one.
  await expect(page).toHaveURL(/\/home$/);
});

test('a passenger of the former system gets an e-mail for a new password', async ({ app, backend, expectErrors }) => {
  expectErrors(refused);
  const page = await app.open('/account');
  await signIn(page, 'unmigrated@example.org', 'old password');
  await expect(page.getByRole('heading', { name: text('migration.title') })).toBeVisible();
  // The mail may arrive after the heading, hence the polling. A list in toMatchObject must also
  // agree in length, so a second mail would fail the test.
  await expect.poll(backend.outbox).toMatchObject([{ to: 'unmigrated@example.org', kind: 'password' }]);
  await page.getByRole('button', { name: text('migration.button') }).click();
  // Two text fields, for address and password, show that the passenger is back at the login form.
  await expect(signInWindow(page).getByRole('textbox')).toHaveCount(2);
});

test('a forgotten password brings a mail', async ({ app, backend }) => {
  const page = await app.open('/account');
  await page.getByRole('button', { name: text('account.auth.login.needHelp') }).click();
  const form = page.locator('app-recover-password');
  await form.getByRole('textbox').fill('complete@example.org');
  await form.getByRole('button', { name: text('account.auth.forgotPassword.button') }).click();
  await expect(toast(page, 'account.resetPassword')).toBeVisible();
  // The outbox is read just once, since the toast before it already tells that the request was
  // answered.
  expect(await backend.outbox()).toMatchObject([{ to: 'complete@example.org', kind: 'password' }]);
});

test.describe('the sign-in', () => {
  test('works at the second try after the server could not be reached', async ({ app, backend, expectErrors }) => {
    expectErrors(/Failed to get user token/);
    const page = await openWindow(app);
    // The window is open by now, so only the sign-in itself meets the dead server.
    await backend.down();
    await signIn(page, 'complete');
    await expect(toast(page, 'account.auth.login.errors.unknown')).toBeVisible();
    await backend.down(false);
    await signIn(page, 'complete');
    await expect(toast(page, 'account.happyToSeeYou')).toBeVisible();
  });

  test('can be repeated after the passenger’s record couldn’t be loaded', async ({ app, backend, expectErrors }) => {
    expectErrors(/Out of order/);
    const page = await openWindow(app);
    // The token is still granted and only the record fails to load. The passenger is then half
    // signed in, and the window has to accept a second try all the same.
    await backend.next({ name: 'getMe', error: 'Out of order' });
    await signIn(page, 'complete');
    await expect(toast(page, 'errors.errorGraphQL')).toBeVisible();
    await signIn(page, 'complete');
    await expect(toast(page, 'account.happyToSeeYou')).toBeVisible();
  });

  test('is complete once the menu has loaded the passenger’s record', async ({ app, backend, expectErrors }) => {
    expectErrors(/Out of order/);
    // Both settings come before the app opens, because with a stored account it asks for the
    // record at its start. The error applies to one getMe, and hold keeps the answers back until
    // the menu is visible. The name can then only come from another getMe than the failed one.
    await backend.next({ name: 'getMe', error: 'Out of order' });
    await backend.hold('getMe');
    const page = await app.open('/home', { account: 'complete' });
    await page.getByRole('button', { name: text('quenvo.core.footer.more'), exact: true }).click();
    const menu = page.locator('app-menu');
    await expect(menu).toBeVisible();
    await backend.letGo();
    await expect(menu).toContainText('Camille');
  });

  test('succeeds although its sheet was closed before the answer', async ({ app, backend }) => {
    const page = await openWindow(app);
    // With the token held back, the sheet can be closed while the sign-in is under way. Closing it
    // must not cancel the sign-in, so the greeting still comes after letGo, on the home page.
    await backend.hold(TOKEN);
    await signIn(page, 'complete');
    await page.getByRole('button', { name: text('aria.modal.close') }).click();
    await expect(page).toHaveURL(/\/home$/);
    await backend.letGo();
    await expect(toast(page, 'account.happyToSeeYou')).toBeVisible();
  });
});

test('a passenger who signs in on a shared phone sees no data of the former passenger', async ({ app }) => {
  const page = await app.open('/account/mobility-data', { account: 'complete' });
  const menu = page.locator('app-menu');
  await expect(page.locator('app-mobility-data')).toBeVisible();
  await pressInMenu(page, 'menu.disconnect');
  await expect(toast(page, 'account.logoutSuccess')).toBeVisible();
  // The page with the passenger's data and the open menu must both go at the sign-out, not just at
  // the next sign-in.
  await expect(page.locator('app-mobility-data')).toHaveCount(0);
  await expect(menu).toHaveCount(0);

  await pressInMenu(page, 'menu.connect');
  await signIn(page, 'watched@example.org');
  // The new name is awaited first. A menu that hasn't loaded a record yet lacks "Camille" too, so
  // the next check alone would prove nothing.
  await expect(menu).toContainText('Alix');
  await expect(menu).not.toContainText('Camille');
});

test('a sign-out in one browser tab also signs the passenger out in the others', async ({ signInAs, context }) => {
  const page = await signInAs('complete');
  // Pages of one context share their storage, so the second tab is signed in without a sign-in of
  // its own.
  const other = await context.newPage();
  await other.goto(page.url());
  const menu = other.locator('app-menu');
  const open = () => other.getByRole('button', { name: text('quenvo.core.footer.more'), exact: true }).click();
  await open();
  await expect(menu).toContainText('Camille');

  await pressInMenu(page, 'menu.disconnect');
  await expect(toast(page, 'account.logoutSuccess')).toBeVisible();
  // Simulates the return to this tab: a headless browser sends no such event. The app may also notice the sign-out by its next
  // request, and reload the page during this call.
  await other.evaluate(() => document.dispatchEvent(new Event('visibilitychange'))).catch(() => undefined);
  // The menu disappears through the sign-out or through the reload, whichever comes first.
  // Pressing the button earlier could act on a page about to be replaced.
  await expect(menu).toHaveCount(0);
  await open();
  await expect(menu.getByRole('button', { name: text('menu.connect') })).toBeVisible();
});

test('a passenger whose session has expired gets to the home page, signed out', async ({ app, backend, page }) => {
  // Tokens granted now have already run out, both the one for access and the one to renew it. The
  // usual lifetimes return before the app opens, so that only the stored token is stale and not
  // those the app is given as a visitor.
  await backend.tokens({ access: -1, refresh: -1 });
  const token = await backend.grant('complete', 'ostrel');
  await backend.tokens({ access: 300, refresh: 3000 });
  // Time 0 is 1970-01-01T00:00:00.000Z. Spread after the token, the two dates replace any of the
  // same name, so the app also finds the stored session expired by its own clock.
  const before = new Date(0).toISOString();
  const dates = { expirationDate: before, expirationRefreshDate: before };
  await app.open('/account', { stored: { KEYCLOAK_TOKEN: { ...token, ...dates } } });
  await expect(toast(page, 'account.logoutSuccess')).toBeVisible();
  await expect(page).toHaveURL(/\/home$/);
});
