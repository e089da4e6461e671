import { openMenu, planButton } from '../support/passenger.ts';
import { expect, test } from '../support/test.ts';

test('somebody who returns finds the network’s home page', async ({ app }) => {
  const page = await app.open('/');
  await expect(page).toHaveURL(/\/home$/);
  await expect(planButton(page)).toBeVisible();
});

test('so does somebody who is signed in, and is known before the record comes', async ({ signInAs, backend }) => {
  await backend.next({ name: 'getMe', delayMs: 4000 });
  const page = await signInAs('complete');
  await expect(planButton(page)).toBeVisible();
  const { menu, entry } = await openMenu(page);
  await expect(entry('menu.disconnect')).toBeVisible();
  await expect(entry('menu.connect')).toHaveCount(0);
  await expect(menu).not.toContainText('Camille');
  await expect(menu).toContainText('Camille');
});

test('the full edition goes on with the network last chosen', async ({ app }) => {
  const page = await app.open('/home', { edition: 'full', network: 'ydv2-aubrane', language: 'en' });
  await expect(page.getByText('Aubrane').first()).toBeVisible();
});
