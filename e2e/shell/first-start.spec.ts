import { expect, test } from '../support/test.ts';
import { acceptTerms, text, toHome } from './visitor.ts';

test('a first start leads through the terms to the home page, and a return goes there at once', async ({ page, backend }) => {
  await page.goto('/');
  await expect(page).toHaveURL(/\/chatbot$/);
  await expect(page.getByRole('navigation')).toHaveCount(0);
  const boxes = page.getByRole('checkbox');
  await boxes.first().click();
  await expect(page.getByRole('button', { name: text('firstStep.tuto.useYondra') })).toHaveCount(0);
  await boxes.last().click();
  await page.getByRole('button', { name: text('firstStep.tuto.useYondra') }).click();
  await expect(page).toHaveURL(/\/home$/);

  // One answer for each kind of agreement at each change, the last ones true.
  const answers = async () => (await backend.log('CreateConsent')).map(({ variables }) => variables);
  await expect.poll(async () => (await answers()).length).toBe(7);
  expect((await answers()).slice(-2)).toEqual([
    { agreementId: 'app:CGU', consent: true },
    { agreementId: 'ydv2-ostrel:RGPD', consent: true },
  ]);
  await page.goto('/');
  await expect(page).toHaveURL(/\/home$/);
});

test('without the backend the conversation asks to try again, and goes on', async ({ page, backend }) => {
  await backend.control('down', { down: true });
  await page.goto('/');
  const retry = page.getByRole('button', { name: text('other.retry') });
  await retry.click();
  await expect(retry).toBeVisible();
  await backend.control('down', { down: false });
  await retry.click();
  await acceptTerms(page);
  await expect(page).toHaveURL(/\/home$/);
});

test('an address that leads nowhere opens the home page', async ({ page }) => {
  await toHome(page);
  await page.goto('/nowhere');
  await expect(page).toHaveURL(/\/home$/);
});
