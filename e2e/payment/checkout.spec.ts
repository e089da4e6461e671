/*
 * Pays tickets and debts by each kind of method, from the cart to the success page. The helpers
 * follow the app's order: `fillCart`, then `addCard` or `payWith` to settle the method, then a
 * swipe that pays. Methods with a page of their own open a popup, which `payElsewhere` completes
 * as the passenger would. Several tests reload the app in between, so that a payment must be found
 * again from what app and backend have kept, and the backend's log shows whether it was started
 * twice.
 */
import { chooseZone, swipe, typeCard } from '../shop/paying.ts';
import { expect, test, texts, type Locator, type Page } from '../support/test.ts';

const SHOP = '/shop/buy/ydv2-ostrel:plume';
const text = texts('fr');
const change = text('tickets.cart.changeCard');

async function fillCart(page: Page): Promise<void> {
  const add = page.getByRole('button', { name: `${text('quenvo.core.item.addToShoppingCard')} Ticket 1 heure`, exact: true });
  await add.click();
  // Waits for the price, so that later steps don't act on an empty cart.
  await expect(page.locator('app-cart')).toContainText('1,70');
}

/** Chooses another payment method than the card, and pays. */
async function payWith(page: Page, method: RegExp, answer?: (selection: Locator) => Promise<void>): Promise<void> {
  // Two buttons share this name. The one in the cart opens the selection, and the one inside it
  // lists the other methods.
  await page.getByRole('button', { name: change }).click();
  const selection = page.locator('app-payment-selection');
  await selection.getByRole('button', { name: change }).click();
  await selection.getByRole('button', { name: method }).click();
  // Some methods need more input, such as the IBAN of a direct debit. For the others `answer` is
  // left out.
  await answer?.(selection);
  // The swipe is in the cart, which the selection covers until it closes.
  await expect(selection).toBeHidden();
  await swipe(page);
}

async function addCard(page: Page, number: string): Promise<void> {
  await page.getByRole('button', { name: text('payments.addNewCard') }).click();
  // The same button is pressed twice: first to get to the card fields, then to save what was
  // typed.
  const save = page.getByRole('button', { name: text('payments.addCard') });
  await save.click();
  await typeCard(page, number);
  await save.click();
}

test('a passenger adds a card that its bank has to confirm, and pays a ticket with it', async ({ app, backend }) => {
  const page = await app.open(SHOP, { account: 'complete' });
  await fillCart(page);
  await page.getByRole('button', { name: change }).click();
  await addCard(page, '4000000000003220');
  // Used both when the card is added and when the ticket is paid. The locator is resolved at each
  // click, so it finds the new frame the second time.
  const bank = page.frameLocator('iframe[title="3-D Secure"]').getByRole('button', { name: 'Confirmer' });
  await bank.click();
  await expect(page.locator('app-payment-selector')).toContainText('3220');

  await swipe(page);
  await bank.click();
  await expect(page).toHaveURL(/\/success$/);
  // The bank's question in between must not lead to a second payment for the order.
  expect(await backend.log('addPaymentToOrder')).toHaveLength(1);
});

// Both runs leave a first payment unfinished. They differ in whether the shop lets the app
// withdraw it before the second attempt.
for (const answer of ['cancels', 'can’t cancel'])
  test(`a passenger without a card pays with one typed at the purchase, also after a first payment that the shop ${answer}`, async ({
    app,
    backend,
    expectErrors,
  }) => {
    expectErrors(/The order is being paid/);
    const page = await app.open(SHOP, { account: 'subscribed', edition: 'full' });
    await chooseZone(page, 'origin', 'Centre');
    await chooseZone(page, 'destination', 'Les Capucins');
    await page
      .getByRole('button', { name: text('quenvo.core.item.addToShoppingCard') })
      .first()
      .click();
    const direct = page.locator('app-cb-direct-payment');
    const pay = async () => {
      await swipe(page);
      await typeCard(page, '4242424242424242');
      await direct.getByRole('textbox').fill('Noé Laurent');
      await direct.getByRole('checkbox').check();
      await direct.getByRole('button').last().click();
    };
    // The app closes before the provider gets the card, so the payment can't be continued.
    await page.route('**/provider/confirm', () => undefined);
    // Starts to listen before paying, so the request can't be missed. Its route never answers,
    // which leaves the payment hanging as if the app had closed at that moment.
    await Promise.all([page.waitForRequest('**/provider/confirm'), pay()]);
    await app.go(SHOP);
    // The unanswered request may still fail once its route is gone, and that error doesn't matter
    // here.
    await page.unrouteAll({ behavior: 'ignoreErrors' });
    await page.getByRole('button', { name: text('payments.waiting.open') }).click();
    await expect(page.locator('app-left-payment')).toContainText(text('payments.waiting.noCard'));
    // Makes the cancellation fail once, so the order keeps its first payment.
    if (answer !== 'cancels') await backend.next({ name: 'adjustOrderLine', error: 'The order is being paid' });
    await page.locator('app-left-payment').getByRole('button').click();
    await pay();
    await expect(page).toHaveURL(/\/success$/);
    // After a cancellation the second attempt adds a new payment, which makes two. Otherwise it
    // continues the first one, so the log holds a single request.
    expect(await backend.log('addPaymentToOrder')).toHaveLength(answer === 'cancels' ? 2 : 1);
    // Loads the page until it lists the new card, which takes the backend a moment.
    await expect(async () => {
      await app.go('/account/payments');
      // The short timeout lets a failed look end soon, so that `toPass` reloads the page and tries
      // again.
      await expect(page.locator('app-credit-card')).toContainText(['4242'], { timeout: 2000 });
    }).toPass();
  });

const typeIban = async (selection: Locator) => {
  await selection.getByRole('textbox').fill('FR76 3000 6000 0112 3456 7890 189');
  await selection.getByRole('button', { name: text('payments.selection.debit.submit') }).click();
};

// The wallet is recognised by the amount in its label and needs no further input, so its row has
// no third entry.
for (const [code, method, answer] of [
  ['wallet', /20,50/],
  ['bank-transfer', /Prélèvement/, typeIban],
] as const)
  test(`a ticket is paid by "${code}"`, async ({ app, backend }) => {
    const page = await app.open(SHOP, { account: 'complete' });
    await fillCart(page);
    await payWith(page, method, answer);
    await expect(page).toHaveURL(/\/success$/);
    // Takes the first logged request, and fails here if none was sent.
    const [{ variables }] = await backend.log('addPaymentToOrder');
    expect(variables).toMatchObject({ paymentInput: { paymentMethodCode: code } });
  });

const payElsewhere = async (provider: Page) => {
  await provider.getByRole('button', { name: 'Payer' }).click();
  // Waits until the provider confirms. If the app asked about the payment sooner, it could still
  // find it unpaid.
  await expect(provider.getByText('C’est payé')).toBeVisible();
};

// `source` turns the pattern into a title, so `/Wave/` reads "Wave".
for (const method of [/Wave/, /Orange Money/])
  test(`a payment with ${method.source} on the provider’s page leads to the ticket`, async ({ app }) => {
    const page = await app.open(SHOP, { account: 'complete' });
    await fillCart(page);
    // The popup opens during the swipe inside `payWith`, so waiting for it has to begin at the
    // same time.
    const [provider] = await Promise.all([page.waitForEvent('popup'), payWith(page, method)]);
    await payElsewhere(provider);
    await page.getByRole('button', { name: text('payments.selection.external.waiting.done') }).click();
    await expect(page).toHaveURL(/\/success$/);
  });

test('a mobile payment interrupted by a restart can be continued from the cart, and leads to the ticket once it is paid', async ({
  app,
  backend,
}) => {
  const page = await app.open(SHOP, { account: 'complete' });
  await fillCart(page);
  // This first popup is left unpaid. The one opened by `goOn` further down is the one that gets
  // paid.
  await Promise.all([page.waitForEvent('popup'), payWith(page, /Max it/)]);
  await app.go(SHOP);
  await page.getByRole('button', { name: text('payments.waiting.open') }).click();
  const goOn = page.getByRole('button', { name: text('payments.waiting.goOn') });
  const [provider] = await Promise.all([page.waitForEvent('popup'), goOn.click()]);
  // Leaves the waiting sheet before the payment is made, so the result has to be found at the next
  // start.
  await app.go('/home');
  await payElsewhere(provider);
  await app.go('/home');
  await expect(page).toHaveURL(/\/success$/);
  expect(await backend.log('addPaymentToOrder')).toHaveLength(1);
});

test('a phone whose card plugin fails shows the ticket that was paid with Wave before a restart', async ({
  app,
  expectErrors,
}) => {
  expectErrors(/no key|not implemented|not available|Firebase|Batch token/i);
  // The plugin fails as soon as it is set up. A payment that doesn't need cards must still be
  // followed to its ticket.
  const Stripe = { initialize: () => Promise.reject(new Error('no key')) };
  const page = await app.open(SHOP, { account: 'complete', phone: { plugins: { Stripe } } });
  await fillCart(page);
  const [provider] = await Promise.all([page.waitForEvent('popup'), payWith(page, /Wave/)]);
  // The first restart comes while the payment is open, the second after it is paid. The ticket has
  // to appear at the second.
  await app.go('/home');
  await payElsewhere(provider);
  await app.go('/home');
  await expect(page).toHaveURL(/\/success$/);
});

test('a payment made on the provider’s page after its sheet was closed is reported on the home page, with its ticket', async ({
  app,
  backend,
  expectErrors,
}) => {
  expectErrors(/left for later/);
  const page = await app.open(SHOP, { account: 'complete' });
  // The account may hold tickets already, so the check at the end looks for one more than before.
  const former = (await backend.books('complete')).tickets.length;
  await fillCart(page);
  const [provider] = await Promise.all([page.waitForEvent('popup'), payWith(page, /Wave/)]);
  const waiting = page.locator('app-external-payment');
  const close = page.getByRole('button', { name: text('aria.modal.close') });
  // The cart beneath has a close button of the same name, so this one is sought inside the
  // payment's sheet. Once that is hidden, the cart's own can be clicked.
  await waiting.locator(close).click();
  await expect(waiting).toBeHidden();
  await close.click();
  await page.locator('app-footer').getByRole('button').first().click();
  await expect(page).toHaveURL(/\/home$/);
  await payElsewhere(provider);
  await expect(page.getByText(text('payments.outcome.paid', { what: text('payments.outcome.payment') }))).toBeVisible();
  // The ticket may be made a moment after the message appears, hence the polling.
  await expect.poll(async () => (await backend.books('complete')).tickets.length).toBe(former + 1);
});

test('a passenger with a debt pays their first invoice with a new card, and then sees the next one', async ({ signInAs }) => {
  const page = await signInAs('in-debt');
  const debt = page.locator('app-regularization');
  await expect(debt).toContainText('4,80');
  await debt.getByRole('button', { name: text('payments.select') }).click();
  await addCard(page, '4242424242424242');
  await expect(debt).toContainText('4242');
  await swipe(page);
  // A list with one pattern requires exactly one total, so the paid invoice must be gone and the
  // next one shown.
  await expect(debt.locator('.total')).toHaveText([/1,60/]);
});

test('the link in a message about a debt opens outside the app', async ({ signInAs, context }) => {
  const page = await signInAs('debt-message');
  // Listens on the whole context before the click, since the link opens a page other than the
  // app's.
  const outside = context.waitForEvent('page');
  await page.locator('app-regularization').getByRole('link').click();
  await expect(await outside).toHaveURL(/\/debts\/debt-message$/);
  await expect(page).toHaveURL(/\/home$/);
});

for (const [platform, name] of [
  ['android', 'Google'],
  ['ios', 'Apple'],
] as const)
  test(`a ticket is paid with ${name} Pay, whose sheet shows the total`, async ({ app, backend, expectErrors }) => {
    expectErrors(/not implemented|not available|Firebase|Batch token/i);
    // Filled by the plugin's create method below, and read when the sheet is presented and again
    // at the end of the test.
    let sheet: { paymentIntentClientSecret: string; paymentSummaryItems: { amount: number }[] } | undefined;
    // Replaces the phone's payment plugin. Methods that return nothing count as success, so the
    // app takes the wallet to be available.
    const Stripe = {
      initialize: () => undefined,
      [`is${name}PayAvailable`]: () => undefined,
      [`create${name}Pay`]: (options: typeof sheet) => void (sheet = options),
      // Acts as the phone's sheet: it confirms the payment at the backend with the secret that the
      // app passed on, then reports a result such as `googlePayCompleted`.
      [`present${name}Pay`]: async () => {
        const card = { number: '4242424242424242', expMonth: 12, expYear: 2030 };
        const body = JSON.stringify({ secret: sheet?.paymentIntentClientSecret, card });
        await fetch(`${backend.url}/provider/confirm`, { method: 'POST', body });
        return { paymentResult: `${name.toLowerCase()}PayCompleted` };
      },
    };
    const page = await app.open(SHOP, { account: 'complete', phone: { platform, plugins: { Stripe } } });
    await fillCart(page);
    await payWith(page, new RegExp(`${name} Pay`));
    await expect(page).toHaveURL(/\/success$/);
    // The last item is the total, in euros rather than cents, so 1,70 in the cart is 1.7 here.
    expect(sheet?.paymentSummaryItems.at(-1)?.amount).toBe(1.7);
  });
