/*
 * Checks how the app starts with what it finds on the device: accepted terms, a sign-in, damaged
 * records or a chosen network. That state is prepared before the page opens, and a start counts as
 * successful once the visible parts of the home page appear.
 */
import { openMenu, planButton } from '../support/passenger.ts';
import { expect, test, texts } from '../support/test.ts';

test('a visitor who has accepted the terms starts on the home page', async ({ app }) => {
  const page = await app.open('/');
  await expect(page).toHaveURL(/\/home$/);
  await expect(planButton(page)).toBeVisible();
});

test('a signed-in passenger sees the home page before their record is loaded', async ({ signInAs, backend }) => {
  // Held before the sign-in, so the record can't arrive too early. Until it is let go, the menu
  // may know that someone is signed in, but not who.
  await backend.hold('getMe');
  const page = await signInAs('complete');
  await expect(planButton(page)).toBeVisible();
  const { menu, entry } = await openMenu(page);
  await expect(entry('menu.disconnect')).toBeVisible();
  await expect(entry('menu.connect')).toHaveCount(0);
  await expect(menu).not.toContainText('Camille');
  await backend.letGo();
  await expect(menu).toContainText('Camille');
});

// Both values are valid JSON of the wrong shape, a list and an object with unsuitable fields, so
// reading them succeeds and only a check of their content reveals the damage.
for (const damaged of [[null], { id: 3, parts: { nearest: 3 }, access_token: null }]) {
  test(`the app starts although each stored record is damaged: ${JSON.stringify(damaged)}`, async ({ app, expectErrors }) => {
    expectErrors(/not everything can be used/);
    const records = [
      'CURRENT_LOCATION',
      'WIDGETS',
      'HOME',
      'KEYCLOAK_TOKEN',
      'TICKETS',
      'PENDING_PAYMENTS',
      'GEOLOCATION',
      'UUID',
    ];
    // Every record is damaged at once, so no record can make up for another.
    const page = await app.open('/', { stored: Object.fromEntries(records.map((key) => [key, damaged])) });
    await expect(planButton(page)).toBeVisible();
    await expect(page.getByRole('heading', { name: texts('fr')('home.favouriteTitle') })).toBeVisible();
  });
}

test('a passenger whose stored network is damaged chooses one again', async ({ app, expectErrors }) => {
  expectErrors(/not everything can be used/, /NO NETWORK FOUND/);
  // Networks have names such as ydv2-aubrane as their id, so the number 3 fits none and the
  // passenger has to be asked.
  const page = await app.open('/home', { edition: 'full', stored: { CURRENT_LOCATION: { id: 3 } } });
  await page.locator('app-network-picker').getByRole('button', { name: 'Aubrane' }).click();
  await expect(page.locator('app-header-home').getByRole('button', { name: 'Aubrane' })).toBeVisible();
  await expect(page.getByRole('navigation')).toBeVisible();
});

test('the full edition goes on with the network last chosen', async ({ app }) => {
  const page = await app.open('/home', { edition: 'full', network: 'ydv2-aubrane', language: 'en' });
  await expect(page.getByText('Aubrane').first()).toBeVisible();
});
