/*
 * Covers a network where the card is typed into the app's own form instead of the provider's
 * frames. The card added first is then used to buy a ticket, and its bank asks for confirmation
 * both times, through `confirmAtBank`.
 */
import { chooseZone, swipe } from '../shop/paying.ts';
import { acceptNewTerms } from '../support/passenger.ts';
import { expect, test, texts, type Page } from '../support/test.ts';

const text = texts('fr');

/** Presses the button on the bank's page, which has it in a frame of its own. */
const confirmAtBank = (page: Page) =>
  page
    .frameLocator(`iframe[title="${text('payments.bankPage')}"]`)
    .frameLocator('iframe')
    .getByRole('button', { name: 'Confirmer' })
    .click();

test('without a provider’s form, a card is typed into the app, and confirmed by its bank then and at each payment', async ({
  app,
}) => {
  const page = await app.open('/account/payments', { account: 'complete', edition: 'full', network: 'ydv2-aubrane' });
  await acceptNewTerms(page);
  await page.getByRole('button', { name: text('payments.addNewCard') }).click();
  const form = page.locator('app-payment-method');
  const add = form.getByRole('button', { name: text('payments.addCard') });
  // The first press leads to the form. The next ones submit it.
  await add.click();
  await form.getByLabel(text('payments.cardNumber')).fill('4000 0000 0000 3220');
  await form.getByLabel(text('payments.cvv')).fill('123');
  // The expiry date is still missing, so this attempt has to be refused.
  await add.click();
  await expect(page.getByText(text('payments.errorAddCard'))).toBeVisible();
  // Opening the picker and confirming is enough, as it offers a date by itself.
  await form.locator('app-ds-input-datepicker').click();
  await page.getByRole('button', { name: text('other.validate') }).click();
  await add.click();
  await confirmAtBank(page);
  await expect(page.locator('app-credit-card')).toContainText([text('payments.isDefault')]);
  // Finds the button by its role: after two sheets close at once, the page must not stay hidden from screen readers.
  await expect(page.getByRole('button', { name: text('payments.removeCard') })).toBeVisible();

  await app.go('/shop/buy/aubrane:vosca');
  await chooseZone(page, 'origin', 'Vieille Ville');
  await chooseZone(page, 'destination', 'Rive Haute');
  await page
    .getByRole('button', { name: text('quenvo.core.item.addToShoppingCard') })
    .first()
    .click();
  // The new card must have become the one used for payments before the swipe.
  await expect(page.locator('app-payment-selector')).toContainText('3220');
  await swipe(page);
  await confirmAtBank(page);
  await expect(page).toHaveURL(/\/success$/);
});
