import type { Page } from '@playwright/test';
import { expect, test, texts } from '../support/test.ts';

const text = texts('fr');

async function fillCart(page: Page): Promise<void> {
  await page
    .getByRole('button', { name: /Ajouter au panier/ })
    .first()
    .click();
  await expect(page.locator('app-cart')).toContainText('1,70');
}

/** As the keyboard does it. */
async function swipe(page: Page): Promise<void> {
  await expect(async () => {
    await page.locator('app-swipe-to-action button').press('Enter');
    await expect(page.locator('app-swipe-to-action button')).toHaveAttribute('aria-busy', 'true', { timeout: 200 });
  }).toPass();
}

test('a card is typed, its bank asks, and the ticket is paid with it', async ({ app, backend }) => {
  const page = await app.open('/shop/buy/ydv2-ostrel:plume', { account: 'complete' });
  await fillCart(page);
  await page.getByRole('button', { name: text('tickets.cart.changeCard') }).click();
  await page.getByRole('button', { name: text('payments.addNewCard') }).click();
  const save = page.getByRole('button', { name: text('payments.addCard') });
  await save.click();
  const type = (field: string, digits: string) => page.frameLocator(`iframe[title=${field}]`).locator('input').fill(digits);
  await type('cardNumber', '4000000000003220');
  await type('cardExpiry', '1230');
  await type('cardCvc', '123');
  await save.click();
  const bank = page.frameLocator('iframe[title="3-D Secure"]').getByRole('button', { name: 'Confirmer' });
  await bank.click();
  await expect(page.locator('app-payment-selector')).toContainText('3220');

  await swipe(page);
  await bank.click();
  await expect(page).toHaveURL(/\/success$/);
  expect(await backend.log('addPaymentToOrder')).toHaveLength(1);
});

test.describe('whoever has paid has the ticket, whatever the phone has heard', () => {
  test('an answer gets lost', async ({ app, backend, expectErrors }) => {
    expectErrors(/./);
    const page = await app.open('/shop/buy/ydv2-ostrel:plume', { account: 'complete' });
    await fillCart(page);
    await backend.next({ name: 'addPaymentToOrder', isLost: true });
    await swipe(page);
    await expect(page).toHaveURL(/\/success$/);
  });

  test('a card is refused', async ({ app, expectErrors }) => {
    expectErrors(/./);
    const page = await app.open('/shop/buy/ydv2-ostrel:plume', { account: 'refused-card' });
    await fillCart(page);
    await swipe(page);
    await expect(page).toHaveURL(/\/failed$/);
  });
});

test('the wallet pays what it holds', async ({ app, backend }) => {
  const page = await app.open('/shop/buy/ydv2-ostrel:plume', { account: 'complete' });
  await fillCart(page);
  await page.getByRole('button', { name: text('tickets.cart.changeCard') }).click();
  await page
    .locator('app-payment-selection')
    .getByRole('button', { name: text('tickets.cart.changeCard') })
    .click();
  await page.getByRole('button', { name: /20,50/ }).click();
  await swipe(page);
  await expect(page).toHaveURL(/\/success$/);
  const [{ variables }] = await backend.log('addPaymentToOrder');
  expect(variables).toMatchObject({ paymentInput: { paymentMethodCode: 'wallet' } });
});
