/*
 * Changes the default card and removes the former one, reading the result from the order of the
 * list, where the default card comes first.
 */
import { loseAnswer } from '../shop/paying.ts';
import { expect, test, texts } from '../support/test.ts';

const text = texts('fr');

test('the default card can be changed and the former one removed although an answer gets lost', async ({ app, expectErrors }) => {
  expectErrors(/ERR_FAILED|Http failure/);
  const page = await app.open('/account/payments', { account: 'complete' });
  const numbers = page.locator('app-credit-card .number');
  await expect(numbers).toHaveText([/4242/, /3220/, /0002/]);
  const ask = (name: string) => page.getByRole('button', { name: text(name) }).click();
  // The first card is the default, which can't be removed while it is.
  await ask('payments.removeCard');
  await expect(page.getByText(text('payments.cannotRemoveCard'))).toBeVisible();

  // The buttons act on the card in view, so the second one is scrolled there first.
  await numbers.nth(1).scrollIntoViewIfNeeded();
  await ask('payments.setDefault');
  await ask('other.yes');
  await expect(numbers).toHaveText([/3220/, /4242/, /0002/]);

  await numbers.nth(1).scrollIntoViewIfNeeded();
  // The removal succeeds on the backend but its answer is lost, so the app has to find out by
  // itself that the card is gone.
  await loseAnswer(page, 'removePaymentCard');
  await ask('payments.removeCard');
  await ask('other.yes');
  await expect(page.getByText(text('payments.cardRemoved'))).toBeVisible();
  await expect(numbers).toHaveText([/3220/, /0002/]);
});
