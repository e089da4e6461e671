import { expect, texts, type Locator, type Page } from '../support/test.ts';

const text = texts('fr');

/** Confirms by the swipe button of the open sheet, with a key. */
export async function swipe(page: Page): Promise<void> {
  const knob = page.locator('app-swipe-to-action').getByRole('button');
  await expect(knob).toBeEnabled();
  await knob.press('Enter');
}

/**
 * Lets the backend carry out the next operation of this name, but drops its answer. Not done by the backend: if it closed the
 * connection, the browser would repeat the request.
 */
export async function loseAnswer(page: Page, name: string): Promise<void> {
  let isLost = false;
  await page.route('**/graphql', async (route) => {
    if (isLost || !route.request().postData()?.includes(name)) return route.fallback();
    isLost = true;
    await route.fetch();
    await route.abort();
  });
}

/** Types a card into the fields of the card provider. */
export async function typeCard(page: Page, number: string): Promise<void> {
  const type = (field: string, digits: string) => page.frameLocator(`iframe[title=${field}]`).locator('input').fill(digits);
  await type('cardNumber', number);
  await type('cardExpiry', '1230');
  await type('cardCvc', '123');
}

/** Selects where a trip begins or ends, for fares that depend on it. */
export async function chooseZone(page: Page, field: 'origin' | 'destination', place: string): Promise<void> {
  await page
    .locator('app-buy-decision-helper ion-select')
    .and(page.locator(`#${field}`))
    .click();
  await page.locator('ion-action-sheet').getByText(place, { exact: true }).click();
  await expect(page.locator('ion-action-sheet')).toHaveCount(0);
}

/** Opens the sheet of a ticket that is bought without the cart. */
export async function openPayLater(page: Page): Promise<Locator> {
  await page.getByLabel(text('quenvo.core.shop.buy.search')).fill('usage');
  const product = page.locator('app-carding-shop', { hasText: 'Trajet payé à l’usage' }).first();
  await product.getByRole('button', { name: text('quenvo.core.item.validation') }).click();
  return page.locator('app-validation');
}
