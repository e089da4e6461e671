import { swipe } from '../shop/paying.ts';
import { expect, test, texts, type Page } from '../support/test.ts';

const SHOP = '/shop/buy/ydv2-ostrel:plume';
const text = texts('fr');
const change = text('tickets.cart.changeCard');

async function fillCart(page: Page): Promise<void> {
  const add = page.getByRole('button', { name: `${text('quenvo.core.item.addToShoppingCard')} Ticket 1 heure`, exact: true });
  await add.click();
  await expect(page.locator('app-cart')).toContainText('1,70');
}

/** Of all that the shop takes, rather than the card. */
async function payWith(page: Page, method: RegExp): Promise<void> {
  await page.getByRole('button', { name: change }).click();
  const selection = page.locator('app-payment-selection');
  await selection.getByRole('button', { name: change }).click();
  await selection.getByRole('button', { name: method }).click();
  await expect(selection).toBeHidden();
  await swipe(page);
}

/** Into the provider's own fields. */
async function addCard(page: Page, number: string): Promise<void> {
  await page.getByRole('button', { name: text('payments.addNewCard') }).click();
  const save = page.getByRole('button', { name: text('payments.addCard') });
  await save.click();
  const type = (field: string, digits: string) => page.frameLocator(`iframe[title=${field}]`).locator('input').fill(digits);
  await type('cardNumber', number);
  await type('cardExpiry', '1230');
  await type('cardCvc', '123');
  await save.click();
}

test('a card is typed, its bank asks, and the ticket is paid with it', async ({ app, backend }) => {
  const page = await app.open(SHOP, { account: 'complete' });
  await fillCart(page);
  await page.getByRole('button', { name: change }).click();
  await addCard(page, '4000000000003220');
  const bank = page.frameLocator('iframe[title="3-D Secure"]').getByRole('button', { name: 'Confirmer' });
  await bank.click();
  await expect(page.locator('app-payment-selector')).toContainText('3220');

  await swipe(page);
  await bank.click();
  await expect(page).toHaveURL(/\/success$/);
  expect(await backend.log('addPaymentToOrder')).toHaveLength(1);
});

test('the wallet pays what it holds', async ({ app, backend }) => {
  const page = await app.open(SHOP, { account: 'complete' });
  await fillCart(page);
  await payWith(page, /20,50/);
  await expect(page).toHaveURL(/\/success$/);
  const [{ variables }] = await backend.log('addPaymentToOrder');
  expect(variables).toMatchObject({ paymentInput: { paymentMethodCode: 'wallet' } });
});

const payElsewhere = async (provider: Page) => {
  await provider.getByRole('button', { name: 'Payer' }).click();
  await expect(provider.getByText('C’est payé')).toBeVisible();
};

test('what is paid in another app leads to the ticket', async ({ app }) => {
  const page = await app.open(SHOP, { account: 'complete' });
  await fillCart(page);
  const [provider] = await Promise.all([page.waitForEvent('popup'), payWith(page, /Wave/)]);
  await payElsewhere(provider);
  await page.getByRole('button', { name: text('payments.selection.external.waiting.done') }).click();
  await expect(page).toHaveURL(/\/success$/);
});

test('a payment that the phone has cut short goes on from the cart, or leads to the ticket by itself', async ({
  app,
  backend,
}) => {
  const page = await app.open(SHOP, { account: 'complete' });
  await fillCart(page);
  await Promise.all([page.waitForEvent('popup'), payWith(page, /Max it/)]);
  await app.go(SHOP);
  await page.getByRole('button', { name: text('payments.waiting.open') }).click();
  const goOn = page.getByRole('button', { name: text('payments.waiting.goOn') });
  const [provider] = await Promise.all([page.waitForEvent('popup'), goOn.click()]);
  await app.go('/home');
  await payElsewhere(provider);
  await app.go('/home');
  await expect(page).toHaveURL(/\/success$/);
  expect(await backend.log('addPaymentToOrder')).toHaveLength(1);
});

test('who owes something pays it with a new card, one invoice after another', async ({ signInAs }) => {
  const page = await signInAs('in-debt');
  const debt = page.locator('app-regularization');
  await expect(debt).toContainText('4,80');
  await debt.getByRole('button', { name: text('payments.select') }).click();
  await addCard(page, '4242424242424242');
  await expect(debt).toContainText('4242');
  await swipe(page);
  await expect(debt.locator('.total')).toHaveText([/1,60/]);
});

test('a message about a debt leads to a page elsewhere, and the app stays where it is', async ({ signInAs, context }) => {
  const page = await signInAs('debt-message');
  const outside = context.waitForEvent('page');
  await page.locator('app-regularization').getByRole('link').click();
  await expect(await outside).toHaveURL(/\/debts\/debt-message$/);
  await expect(page).toHaveURL(/\/home$/);
});

test("the phone's own wallet pays the total", async ({ app, backend, expectErrors }) => {
  expectErrors(/not implemented|not available|Firebase|Batch token/i);
  let sheet: { paymentIntentClientSecret: string; paymentSummaryItems: { amount: number }[] } | undefined;
  const Stripe = {
    initialize: () => undefined,
    isGooglePayAvailable: () => undefined,
    createGooglePay: (options: typeof sheet) => void (sheet = options),
    presentGooglePay: async () => {
      const card = { number: '4242424242424242', expMonth: 12, expYear: 2030 };
      const body = JSON.stringify({ secret: sheet?.paymentIntentClientSecret, card });
      await fetch(`${backend.url}/provider/confirm`, { method: 'POST', body });
      return { paymentResult: 'googlePayCompleted' };
    },
  };
  const page = await app.open(SHOP, { account: 'complete', phone: { plugins: { Stripe } } });
  await fillCart(page);
  await payWith(page, /Google Pay/);
  await expect(page).toHaveURL(/\/success$/);
  expect(sheet?.paymentSummaryItems.at(-1)?.amount).toBe(1.7);
});
