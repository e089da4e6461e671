/*
 * Drives the wallet page in a browser and checks the shown balance, and in one test the backend's
 * books too, after top-ups and a transfer. The first test double-clicks its buttons and loses the
 * answers to both payments, so the balance tells whether the money moved once. The second reopens
 * the page while the bank's confirmation is pending, then finishes or drops the payment. Amounts
 * build on each other within a test, so changing one shifts the balances expected later.
 */
import { loseAnswer } from '../shop/paying.ts';
import { expect, test, texts } from '../support/test.ts';

const text = texts('fr');

test('a top-up and a transfer are made only once although their answers get lost', async ({ app, backend, expectErrors }) => {
  expectErrors(/ERR_FAILED|Http failure/);
  const page = await app.open('/account/jackpot', { account: 'complete' });
  const balance = page.locator('.balance b');
  await expect(balance).toHaveText(/^20,50/);
  // Double-clicks on purpose: a button that accepts both clicks would book the amount twice and
  // fail the balance checks. An empty sheet falls back to the page itself.
  const press = async (name: string, sheet = '') =>
    page
      .locator(sheet || 'app-jackpot')
      .getByRole('button', { name: text(name), exact: true })
      .dblclick();

  const credit = 'app-jackpot-credit';
  await press('jackpot.credit');
  await page.locator(credit).getByRole('textbox').fill('19,99');
  // The browser repeats this request by itself.
  await backend.next({ name: 'CreateOrderAndPay', isLost: true });
  await press('jackpot.credit', credit);
  await press('jackpot.allIsOk', credit);
  // 20.50 + 19.99 = 40.49; a top-up booked twice would give 60.48.
  await expect(balance).toHaveText(/^40,49/);

  const transfer = 'app-jackpot-transfer';
  await press('jackpot.transfer');
  await page.locator(transfer).getByRole('textbox').fill('subscribed@example.org');
  await press('tickets.transfer.title', transfer);
  await expect(page.locator(transfer)).toContainText('Noé');
  await page.locator(transfer).getByRole('textbox').fill('2.5');
  // Has to be in place before the press below sends the request.
  await loseAnswer(page, 'TransferWalletAmount');
  await press('jackpot.transfer', transfer);
  await press('jackpot.allIsOk', transfer);
  // 40.49 - 2.50 = 37.99, although the page never got the first answer.
  await expect(balance).toHaveText(/^37,99/);
});

test('a top-up that waits for the bank can be continued after a restart, or cancelled', async ({ app, backend }) => {
  const page = await app.open('/account/jackpot', { account: 'complete' });
  const press = (name: string, sheet = 'app-jackpot') =>
    page
      .locator(sheet)
      .getByRole('button', { name: text(name), exact: true })
      .click();
  const bank = page.frameLocator('iframe[title="3-D Secure"]').getByRole('button', { name: 'Confirmer' });
  const credit = 'app-jackpot-credit';
  for (const [amount, answer] of [
    ['20', 'payments.waiting.goOn'],
    ['30', 'payments.selection.external.waiting.dismiss'],
  ]) {
    await press('jackpot.credit');
    await press('other.modify', credit);
    await page.locator(credit).getByRole('listitem').filter({ hasText: '3220' }).getByRole('button').click();
    await page.locator(credit).getByRole('textbox').fill(amount);
    await press('jackpot.credit', credit);
    await expect(bank).toBeVisible();
    // Reopens the page with the bank's window still unanswered, so the pending payment has to be
    // offered again.
    await app.go('/account/jackpot');
    await press(answer);
    // The payment of 20 is confirmed at the bank after going on; the one of 30 is dismissed
    // without a confirmation.
    if (amount === '20') await bank.click();
    await expect(page.locator('app-left-payment')).toHaveCount(0);
  }
  // 20.50 + 20 = 40.50: the dismissed 30 adds nothing.
  await expect(page.locator('.balance b')).toHaveText(/^40,50/);
  await press('jackpot.credit');
  await press('jackpot.credit', credit);
  await press('jackpot.allIsOk', credit);
  // In cents. The last top-up keeps the amount that the sheet proposes, 10, and follows directly
  // on the 20, so the dismissed 30 was not booked in between.
  expect((await backend.books('complete')).topUps.slice(-2)).toEqual([2000, 1000]);
});

test('a passenger without a wallet can activate one', async ({ app }) => {
  const page = await app.open('/account/jackpot', { account: 'wallet-not-activated' });
  await page
    .locator('app-jackpot-activation')
    .getByRole('button', { name: text('jackpot.activation') })
    .click();
  await expect(page.getByRole('button', { name: text('jackpot.credit') })).toBeVisible();
});
