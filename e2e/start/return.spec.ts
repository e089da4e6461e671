import { expect, test } from '../support/test.ts';

test('somebody who returns finds the network’s home page', async ({ app }) => {
  const page = await app.open('/');
  await expect(page).toHaveURL(/\/home$/);
  await expect(page.getByText('Ostrel').first()).toBeVisible();
});

test('so does somebody who is signed in', async ({ signInAs, backend }) => {
  const page = await signInAs('complete');
  await expect(page.getByText('Ostrel').first()).toBeVisible();
  expect(await backend.log('getMe')).not.toEqual([]);
});

test('the full edition goes on with the network last chosen', async ({ app }) => {
  const page = await app.open('/home', { edition: 'full', network: 'ydv2-aubrane', language: 'en' });
  await expect(page.getByText('Aubrane').first()).toBeVisible();
});
