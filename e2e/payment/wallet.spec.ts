import { loseAnswer } from '../shop/paying.ts';
import { expect, test, texts } from '../support/test.ts';

const text = texts('fr');

test('the wallet is filled and shared, once each, although answers get lost', async ({ app, backend, expectErrors }) => {
  expectErrors(/ERR_FAILED|Http failure/);
  const page = await app.open('/account/jackpot', { account: 'complete' });
  const balance = page.locator('.balance b');
  await expect(balance).toHaveText(/^20,50/);
  const press = async (name: string, sheet = '') =>
    page
      .locator(sheet || 'app-jackpot')
      .getByRole('button', { name: text(name), exact: true })
      .dblclick();

  const credit = 'app-jackpot-credit';
  await press('jackpot.credit');
  await page.locator(credit).getByRole('textbox').fill('19,99');
  // The browser sends it again by itself.
  await backend.next({ name: 'CreateOrderAndPay', isLost: true });
  await press('jackpot.credit', credit);
  await press('jackpot.allIsOk', credit);
  await expect(balance).toHaveText(/^40,49/);

  const transfer = 'app-jackpot-transfer';
  await press('jackpot.transfer');
  await page.locator(transfer).getByRole('textbox').fill('subscribed@example.org');
  await press('tickets.transfer.title', transfer);
  await expect(page.locator(transfer)).toContainText('Noé');
  await page.locator(transfer).getByRole('textbox').fill('2.5');
  await loseAnswer(page, 'TransferWalletAmount');
  await press('jackpot.transfer', transfer);
  await press('jackpot.allIsOk', transfer);
  await expect(balance).toHaveText(/^37,99/);
});

test('whoever has no wallet is offered one', async ({ app }) => {
  const page = await app.open('/account/jackpot', { account: 'wallet-not-activated' });
  await page
    .locator('app-jackpot-activation')
    .getByRole('button', { name: text('jackpot.activation') })
    .click();
  await expect(page.getByRole('button', { name: text('jackpot.credit') })).toBeVisible();
});
