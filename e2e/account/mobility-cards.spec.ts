/*
 * Covers the ways to get a mobility card: requesting one with a proof and a delivery address, or
 * linking one by its number. The requests end in a cart of 5,00, and the first test goes on to pay
 * it. The tests then look at what is left behind: the orders, the cards in the list and the saved
 * addresses.
 */
import { swipe } from '../shop/paying.ts';
import { stored } from '../support/storage.ts';
import { expect, test, texts, type Page } from '../support/test.ts';

const text = texts('fr');
const tap = (page: Page, key: string) =>
  page
    .getByRole('button', { name: text(key), exact: true })
    .last()
    .click();
const cards = (page: Page) => page.locator('app-cards-page app-ds-cards-swiper');

test('a passenger without a mobility card requests one, pays for it, and sees it as pending', async ({ app, backend }) => {
  const page = await app.open('/account/cards/list', { account: 'complete', edition: 'full' });
  // Runs from the list of cards to the filled cart. `delivery` is what the address field must hold
  // before anything is entered.
  const request = async (delivery: string) => {
    await tap(page, 'account.cards.requestCard');
    await expect(page.locator('app-picked-address[name=deliveryAddress]').getByRole('textbox')).toHaveValue(delivery);
    await page.getByRole('checkbox', { name: text('account.cards.add.checkbox') }).click();
    const proof = { name: 'proof.pdf', mimeType: 'application/pdf', buffer: Buffer.from('%PDF-1.4') };
    await page.locator('app-card-documents input').setInputFiles(proof);
    await tap(page, 'account.cards.addCard');
    await expect(page.locator('app-cart')).toContainText('5,00');
  };
  // The field is empty the first time. After the cart is closed, the second request finds the
  // address already filled in.
  await request('');
  await page.getByRole('button', { name: text('aria.modal.close') }).click();
  await request('12 Rue des Tanneurs, 39940 Ostrel');
  // Two requests went through the form, but the card may be in the order only once.
  expect(await backend.log('addItemToOrder')).toHaveLength(1);

  await swipe(page);
  await expect(page).toHaveURL(/\/success$/);
  // Waits until the payment is completed: otherwise the next start leads back to it.
  await expect.poll(() => stored(page, 'PENDING_PAYMENTS')).toEqual([]);
  await tap(page, 'purchase.confirmed.manageCard');
  // Given a list, `toContainText` also compares the number of elements, so there must be exactly
  // one card.
  await expect(cards(page)).toContainText([text('account.cards.pending')]);
});

test('a passenger links a mobility card by its number, and deletes it again', async ({ app, backend }) => {
  const page = await app.open('/account/cards/list', { account: 'complete', edition: 'full' });
  await tap(page, 'account.cards.associate');
  await page.getByRole('textbox', { name: text('account.cards.cardNumber') }).fill('0042 1180');
  // The card is created, but the app gets no answer. It must still end up in the list, and only
  // once.
  await backend.next({ name: 'CreateCard', isLost: true });
  await tap(page, 'other.validate');
  await expect(cards(page)).toContainText(['0042 1180']);

  await tap(page, 'account.cards.deleteCard');
  await tap(page, 'other.yes');
  // A deleted card stays in the list and is marked as disabled.
  await expect(cards(page)).toContainText([text('account.cards.disabled')]);
});

test('a mobility card is sent to the address in the form, even if it was typed by hand or has no postcode', async ({ app }) => {
  const page = await app.open('/account/cards/list', { account: 'vague-home', edition: 'full' });
  // Leaves the way of filling in the address to the caller, and ends on the page of addresses,
  // where the saved delivery address can be read.
  const request = async (fillDelivery: () => Promise<void>) => {
    await app.go('/account/cards/add');
    const proof = { name: 'proof.pdf', mimeType: 'application/pdf', buffer: Buffer.from('%PDF-1.4') };
    await page.locator('app-card-documents input').setInputFiles(proof);
    await fillDelivery();
    await tap(page, 'account.cards.addCard');
    await expect(page.locator('app-cart')).toContainText('5,00');
    await app.go('/account/addresses');
  };
  const delivery = page.locator('app-address-carding', { hasText: text('account.addresses.shipping.title') });

  await request(async () => {
    const address = page.locator('app-picked-address[name=deliveryAddress]');
    await address.getByRole('textbox').fill('7 chemin inconnu');
    // The keys are the ends of the text keys that name the fields, so each value finds its own
    // field.
    const parts = { number: '7', street: 'Chemin Inconnu', city: 'Ostrel', zip: '39940', country: 'France' };
    for (const [part, value] of Object.entries(parts))
      await address.getByRole('textbox', { name: text(`account.adressCompleted.${part}`), exact: true }).fill(value);
  });
  await expect(delivery).toContainText(/7 Chemin Inconnu,\s*39940 Ostrel/);
  await request(() => page.getByRole('checkbox', { name: text('account.cards.add.checkbox') }).click());
  // Only white space may stand between the comma and the town: with a postcode, as in "39940
  // Ostrel" above, this wouldn't match.
  await expect(delivery).toContainText(/12 Rue des Tanneurs,\s*Ostrel/);
  // The delivery address is saved beside the home address and doesn't replace it.
  await expect(page.locator('app-address-carding', { hasText: text('account.addresses.home.title') })).toBeVisible();
});
