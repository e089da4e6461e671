/*
 * Follows one passenger through the page of addresses, in steps that build on each other. The
 * address added first is then made the workplace, and is deleted at the end. In between, the
 * billing address must resist deletion and give the reason.
 */
import { expect, test, texts } from '../support/test.ts';

const text = texts('fr');

test('a passenger adds an address and makes it their place of work, but can’t delete the billing address', async ({ app }) => {
  const page = await app.open('/account/addresses', { account: 'many-addresses' });
  const cards = page.locator('app-address-carding');
  // Takes the last button of that exact name, since Playwright refuses to click when several
  // match.
  const tap = (name: string) => page.getByRole('button', { name: text(name), exact: true }).last();
  await tap('other.add').click();
  await page.locator('app-address-map').getByRole('textbox').fill('12 rue du port');
  // As a phone's keyboard does, which goes with the tap.
  await page.setViewportSize({ width: 390, height: 544 });
  await page.locator('app-address-map li button').first().click();
  await page.setViewportSize({ width: 390, height: 844 });
  await tap('other.validate').click();

  const added = cards.filter({ hasText: '12 Rue du Port' });
  await added.getByRole('button', { name: text('account.addresses.define') }).click();
  await page.getByRole('radio', { name: text('account.addresses.work.title') }).click();
  await tap('payments.setDefault').click();
  await expect(cards.filter({ hasText: text('account.addresses.work.title') })).toContainText('12 Rue du Port');

  const billing = cards.filter({ hasText: '20 Avenue de l’Ouest' }).first();
  const kept = billing.getByRole('button', { name: text('other.delete') });
  // Waits for the button to be idle, because `dispatchEvent` sends its click at once, without the
  // checks that `click` makes.
  await expect(kept).not.toHaveAttribute('aria-busy');
  await kept.dispatchEvent('click'); // the button is marked as disabled, but a tap shows the reason
  await expect(page.getByText(text('account.addresses.canNotDeleteDefaultAddress'))).toBeVisible();
  await added
    .first()
    .getByRole('button', { name: text('other.delete') })
    .click();
  // A count of 0 also rules out a second card with the same address.
  await expect(added).toHaveCount(0);
});
