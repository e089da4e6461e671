import { expect, test, texts } from '../support/test.ts';
import { chooseZone, loseAnswer, openPayLater, swipe } from './paying.ts';

const text = texts('fr');

test('a journey that is paid next month is bought on the spot', async ({ app, backend }) => {
  const page = await app.open('/shop/buy/ydv2-ostrel:plume', { account: 'ending-card' });
  const sheet = await openPayLater(page);
  await sheet.getByRole('button', { name: text('aria.shop.ticket.add') }).click();
  await expect(sheet).toContainText('3,20 €');
  await swipe(page);
  // Left unanswered, the question comes again.
  await page.getByText(text('payments.cardWillExpireToaster')).click();
  await swipe(page);
  await page.getByRole('button', { name: text('other.no') }).click();
  await expect(page.locator('app-valid')).toContainText('Trajet payé à l’usage');
  const sent = (await backend.log('CreateOrderAndPay')).map(({ variables }) => variables);
  expect(sent).toMatchObject([{ items: [{ quantity: 2 }], paymentInput: { paymentMethodCode: 'post-payment' } }]);
});

test('whoever has no card adds one on the way', async ({ app }) => {
  const page = await app.open('/shop/buy/ydv2-ostrel:plume', { account: 'newcomer' });
  await openPayLater(page);
  await page.getByRole('button', { name: text('other.yes') }).click();
  const save = page.getByRole('button', { name: text('payments.addCard') });
  await save.click();
  for (const [field, digits] of Object.entries({ cardNumber: '4242424242424242', cardExpiry: '1230', cardCvc: '123' }))
    await page.frameLocator(`iframe[title=${field}]`).locator('input').fill(digits);
  await save.click();
  await expect(save).toHaveCount(0);
  await swipe(page);
  await expect(page.locator('app-valid')).toContainText('Trajet payé à l’usage');
});

test('a payment whose answer got lost is not taken twice', async ({ app, backend, expectErrors }) => {
  expectErrors(/Error/);
  const page = await app.open('/shop/buy/ydv2-ostrel:plume', { account: 'complete' });
  const sheet = await openPayLater(page);
  await expect(sheet.getByRole('switch')).toBeChecked();
  await loseAnswer(page, 'CreateOrderAndPay');
  await swipe(page);
  await expect(page.locator('app-valid')).toContainText('Trajet payé à l’usage');
  const { taken } = await backend.books('complete');
  expect(taken.filter(({ method, amount }) => method === 'wallet' && amount === 160)).toHaveLength(1);
});

test('where the way makes the price, it is asked for first', async ({ app, backend, expectErrors }) => {
  expectErrors(/Error/);
  const visit = { edition: 'full', account: 'subscribed', network: 'ydv2-conduent' } as const;
  const page = await app.open('/shop/buy/conduent:vosca', visit);
  await chooseZone(page, 'origin', 'Centre');
  await chooseZone(page, 'destination', 'Les Capucins');
  await expect(page.locator('app-carding-shop')).toContainText(['Centre - Les Capucins']);
  // Nobody buys the fares of another way.
  await backend.next({ name: 'getFaresSuggestions', error: 'Later' });
  await chooseZone(page, 'origin', text('quenvo.core.shop.buy.decision-helper.all'));
  await expect(page.getByText(text('quenvo.core.shop.buy.decision-helper.suggestions-fetch-fail'))).toBeVisible();
  await expect(page.locator('app-carding-shop')).toHaveCount(0);
  await chooseZone(page, 'origin', 'Centre');
  await page
    .getByRole('button', { name: text('quenvo.core.item.addToShoppingCard') })
    .first()
    .click();
  await expect(page.locator('app-cart')).toContainText('Centre - Les Capucins');
});
