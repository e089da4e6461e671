/*
 * Covers purchases that differ from the usual one: rides charged next month, and tickets whose
 * price depends on the route. The first three tests open the sheet of such a ride with
 * openPayLater and confirm with swipe; the last one chooses zones and fills the cart. Apart from
 * the newcomer's purchase, each is also checked against what the backend has logged or booked.
 */
import { expect, test, texts } from '../support/test.ts';
import { chooseZone, loseAnswer, openPayLater, swipe } from './paying.ts';

const text = texts('fr');

test('a ride charged next month is bought with one swipe, also with a card that soon expires', async ({ app, backend }) => {
  const page = await app.open('/shop/buy/ydv2-ostrel:plume', { account: 'ending-card' });
  const sheet = await openPayLater(page);
  // Raises the quantity to 2, hence 2 × 1,60 € = 3,20 € on the sheet and quantity 2 in the order.
  await sheet.getByRole('button', { name: text('aria.shop.ticket.add') }).click();
  await expect(sheet).toContainText('3,20 €');
  await swipe(page);
  // Closes the question without an answer: it is asked again with the next payment.
  await page.getByText(text('payments.cardWillExpireToaster')).click();
  await swipe(page);
  await page.getByRole('button', { name: text('other.no') }).click();
  await expect(page.locator('app-valid')).toContainText('Trajet payé à l’usage');
  const sent = (await backend.log('CreateOrderAndPay')).map(({ variables }) => variables);
  // An array must also match in length, so this shows that the first swipe, which only led to the
  // question, sent no order.
  expect(sent).toMatchObject([{ items: [{ quantity: 2 }], paymentInput: { paymentMethodCode: 'post-payment' } }]);
});

test('a passenger without a card adds one while buying a ride that is charged next month', async ({ app }) => {
  const page = await app.open('/shop/buy/ydv2-ostrel:plume', { account: 'newcomer' });
  await openPayLater(page);
  await page.getByRole('button', { name: text('other.yes') }).click();
  // The same button is used twice: first to get to the card fields, then to save what was typed.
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
  // The amount is in cents: 160 is one ride at 1,60 €. A payment repeated after the lost answer
  // would add a second entry.
  expect(taken.filter(({ method, amount }) => method === 'wallet' && amount === 160)).toHaveLength(1);
});

test('a shop with prices by route asks for origin and destination, and shows them below the ticket’s name', async ({
  app,
  backend,
  expectErrors,
}) => {
  expectErrors(/Error/);
  const page = await app.open('/shop/buy/ydv2-ostrel:plume', { edition: 'full', account: 'complete' });
  const fares = page.locator('app-carding-shop');
  await chooseZone(page, 'origin', 'Centre');
  await chooseZone(page, 'destination', 'Les Capucins');
  // Only white space may stand between "Ticket journée" and its price, so a route shown there
  // would fail the check, while "Ticket 1 heure" has to show one.
  await expect(fares).toContainText([/Ticket 1 heure\s*Centre - Les Capucins/, /Ticket journée\s*4,50/]);
  // If the fares of a new route can't be loaded, those of the former route disappear.
  await backend.next({ name: 'getFaresSuggestions', error: 'Later' });
  await chooseZone(page, 'origin', text('quenvo.core.shop.buy.decision-helper.all'));
  await expect(page.getByText(text('quenvo.core.shop.buy.decision-helper.suggestions-fetch-fail'))).toBeVisible();
  await expect(fares).toHaveCount(0);
  await chooseZone(page, 'origin', 'Centre');
  const add = (name: string) =>
    page.getByRole('button', { name: `${text('quenvo.core.item.addToShoppingCard')} ${name}`, exact: true }).click();
  await add('Ticket 1 heure Centre - Les Capucins');
  await page.getByRole('button', { name: text('aria.modal.close') }).click();
  await add('Abonnement mensuel');
  await expect(page.locator('app-cart-line')).toContainText([/Ticket 1 heure\s*Centre - Les Capucins/, /Abonnement mensuel/]);
  const told = (await backend.log('addItemToOrder')).map(({ variables: { origin, destination } }) => [origin, destination]);
  // The ticket sold by route sends both zones. The monthly pass sends neither, although they are
  // still chosen on the page.
  expect(told).toEqual([
    ['Centre', 'Les Capucins'],
    [undefined, undefined],
  ]);
});
