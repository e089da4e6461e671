import { expect, texts, type Locator, type Page } from '../support/test.ts';

const text = texts('fr');

/** What a slide of the sheet on top does, by a key. */
export async function swipe(page: Page): Promise<void> {
  const knob = page.locator('app-swipe-to-action').getByRole('button');
  await expect(knob).toBeEnabled();
  await knob.press('Enter');
}

/** The next operation of that name is carried out, and its answer never comes. A dropped connection the browser would try again. */
export async function loseAnswer(page: Page, name: string): Promise<void> {
  let isLost = false;
  await page.route('**/graphql', async (route) => {
    if (isLost || !route.request().postData()?.includes(name)) return route.fallback();
    isLost = true;
    await route.fetch();
    await route.abort();
  });
}

/** Where the way makes the price. */
export async function chooseZone(page: Page, field: 'origin' | 'destination', place: string): Promise<void> {
  await page
    .locator('app-buy-decision-helper ion-select')
    .and(page.locator(`#${field}`))
    .click();
  await page.locator('ion-action-sheet').getByText(place, { exact: true }).click();
  await expect(page.locator('ion-action-sheet')).toHaveCount(0);
}

/** The sheet of a ticket that is bought past the cart. */
export async function openPayLater(page: Page): Promise<Locator> {
  await page.getByLabel(text('quenvo.core.shop.buy.search')).fill('usage');
  const product = page.locator('app-carding-shop', { hasText: 'Trajet payé à l’usage' }).first();
  await product.getByRole('button', { name: text('quenvo.core.item.validation') }).click();
  return page.locator('app-validation');
}
