/*
 * Covers buying through the cart: a product is added, the shop confirms quantity and total, a
 * swipe pays, and the ticket can then be activated. Tests provoke trouble with backend.next,
 * backend.hold or loseAnswer, which have to be set before the step that sends the operation.
 * Afterwards the log and the books of the backend tell what was carried out, which the page alone
 * can't show.
 */
import { signIn, text, toast } from '../identity/ways-in.ts';
import { expect, test, type Page } from '../support/test.ts';
import { enlargeLetters, openLink } from '../support/phone.ts';
import { loseAnswer, openPayLater, swipe } from './paying.ts';

const SHOP = '/shop/buy/ydv2-ostrel:plume';
/**
 * Needs the exact name, because a product's name can go on, as in "Ticket 1 heure Centre - Les
 * Capucins".
 */
const add = (page: Page, product: string) =>
  page.getByRole('button', { name: `${text('quenvo.core.item.addToShoppingCard')} ${product}`, exact: true });
const cart = (page: Page) => page.locator('app-cart');
const pay = (page: Page) => cart(page).getByRole('button', { name: text('tickets.cart.scrollToBuy') });
const activate = (page: Page) => page.getByRole('button', { name: text('purchase.confirmed.activate') });

test('a ticket is bought and validated from the home page with three taps and two swipes', async ({ signInAs, backend }) => {
  const page = await signInAs('complete');
  await page.getByRole('button', { name: text('footer.tickets') }).click();
  // A ratio of 1 requires the whole button to be visible without scrolling, which would be one
  // more gesture.
  await expect(add(page, 'Ticket 1 heure')).toBeInViewport({ ratio: 1 });
  // A double tap has to count as one: the end of the test expects a single addItemToOrder.
  await add(page, 'Ticket 1 heure').dblclick();
  await expect(pay(page)).toBeInViewport({ ratio: 1 });
  await expect(cart(page).getByText(text('tickets.cart.total'))).toBeInViewport({ ratio: 1 });
  await swipe(page);
  await activate(page).click();
  await swipe(page);
  await expect(page.locator('app-valid')).toContainText('Ticket 1 heure');
  expect(await backend.log('addItemToOrder')).toHaveLength(1);
});

test('the cart still shows its ticket when the text is twice as large', async ({ app, page }) => {
  await page.setViewportSize({ width: 360, height: 740 });
  await app.open(SHOP, { account: 'complete' });
  await add(page, 'Ticket 1 heure').click();
  await expect(pay(page)).toBeVisible();
  await enlargeLetters(page, 2);
  // This check doesn't scroll, so the line has to be visible where the cart stands after the
  // letters have grown.
  await expect(cart(page).getByText('Ticket 1 heure')).toBeInViewport();
});

test('the cart is empty again after a refused payment', async ({ app, page }) => {
  await app.open(SHOP, { account: 'refused-card' });
  await add(page, 'Ticket journée').click();
  await swipe(page);
  await page.getByRole('button', { name: text('purchase.unconfirmed.backToShop') }).click();
  await add(page, 'Ticket 1 heure').click();
  // An array must match the number of lines too, so the "Ticket journée" of the refused payment
  // has to be gone.
  await expect(cart(page).locator('app-cart-line')).toHaveText([/Ticket 1 heure/]);
});

test('a purchase makes exactly one ticket although requests and answers fail', async ({ app, page, backend, expectErrors }) => {
  expectErrors(/./);
  await app.open(SHOP, { account: 'complete' });
  await backend.next({ name: 'addItemToOrder', error: 'Not now' });
  await add(page, 'Ticket 1 heure').click();
  await toast(page, 'itinerary.errorAddToCart').click();
  // Unlike the failure before, the shop now does add the ticket and only its answer is missing.
  // Simply adding it once more would lead to a quantity of 2.
  await loseAnswer(page, 'addItemToOrder');
  await add(page, 'Ticket 1 heure').click();
  await expect(cart(page).getByRole('spinbutton')).toHaveValue('1');
  await backend.next({ name: 'addPaymentToOrder', error: 'Not now' });
  await swipe(page);
  const told = page.locator('app-toaster .toast');
  // Makes sure that the message of the first failed payment was there; by the time the ticket is
  // ready, it must be gone and no other may have come.
  await told.waitFor();
  await loseAnswer(page, 'addPaymentToOrder');
  // Seven failures in a row mean that the eighth request is the first that can succeed, so the app
  // has to keep asking.
  await backend.next({ name: 'convertProductToItem', error: 'Not now', times: 7 });
  await swipe(page);
  await activate(page).waitFor();
  expect(await told.count()).toBe(0); // no message says that the payment failed
  await activate(page).click();
  await swipe(page);
  await expect(page.locator('app-valid')).toContainText('Ticket 1 heure');
});

test('a purchase makes only one ticket although its page is reloaded while the shop is making it', async ({
  app,
  page,
  backend,
  expectErrors,
}) => {
  expectErrors(/may still be making|Failed to fetch/);
  await app.open(SHOP, { account: 'complete' });
  // Tickets are compared with the number before the purchase, as the account may already own some.
  const countTickets = async () => (await backend.books('complete')).tickets.length;
  const former = await countTickets();
  await add(page, 'Ticket 1 heure').click();
  // Seven seconds of work leave enough time to reload the page while the ticket is still being
  // made.
  await backend.next({ name: 'convertProductToItem', workMs: 7000 });
  await swipe(page);
  // Reloads only after the request has arrived; otherwise there might be nothing under way yet.
  await expect.poll(() => backend.log('convertProductToItem')).toHaveLength(1);
  await page.reload();
  await activate(page).waitFor({ timeout: 20_000 });
  // The second reload happens when the ticket is ready, and must not lead to another one.
  await page.reload();
  await activate(page).waitFor();
  expect(await countTickets()).toBe(former + 1);
});

// The ride has no third entry, so leave is undefined and no button is pressed after its purchase.
// The locator that openPayLater returns isn't needed here.
for (const [what, choose, leave] of [
  ['a ticket', (page: Page) => add(page, 'Ticket 1 heure').click(), 'purchase.confirmed.manage'],
  ['a ride', openPayLater],
] as const)
  test(`while the tickets can’t be loaded after buying ${what}, the former ones are shown, and the new one follows`, async ({
    app,
    backend,
    expectErrors,
  }) => {
    expectErrors(/Error/);
    const page = await app.open(`${SHOP};tab=wallet`, { account: 'complete' });
    const tickets = page.locator('app-wallet').getByRole('button', { name: /(Voir|Valider)$/ });
    // count() doesn't wait, so the first ticket has to be visible before the tickets are counted.
    await expect(tickets.first()).toBeVisible();
    const count = await tickets.count();
    await app.go(SHOP);
    await choose(page);
    // Held only now, after the wallet has shown the former tickets; held from the start, there
    // would be none to fall back on.
    await backend.hold('getTickets');
    await swipe(page);
    if (leave) await page.getByRole('button', { name: text(leave) }).click();
    await expect(tickets).toHaveCount(count);
    await backend.letGo();
    await expect(tickets).toHaveCount(count + 1);
  });

test('the cart can be paid only while it shows a quantity that the shop has confirmed', async ({
  app,
  page,
  backend,
  expectErrors,
}) => {
  expectErrors(/Not now|not valid|503/);
  await app.open(SHOP, { account: 'complete' });
  await page.getByRole('button', { name: /Carnets/ }).click();
  await add(page, 'Carnet des 100 ans du funiculaire').click();
  const quantity = cart(page).getByRole('spinbutton');
  const total = cart(page).locator('.total dd');
  const isLocked = () => expect(page.locator('app-swipe-to-action')).toHaveClass(/disabled/);
  await expect(total).toContainText('16,50');
  // None of these is a whole number of at least 1, so the cart has to stay locked for each.
  for (const wrong of ['', '-2', '1.5', '0']) {
    await quantity.fill(wrong);
    await isLocked();
  }
  // Leaving the field while it holds 0, the last wrong entry, brings back the confirmed quantity.
  await quantity.blur();
  await expect(quantity).toHaveValue('1');
  await quantity.fill('8');
  await isLocked();
  // 8 is reduced to 6. Six cost 96,00 and not 6 × 16,50 = 99,00, so the total can't be found by
  // multiplying the price of one.
  await expect(quantity).toHaveValue('6');
  await expect(total).toContainText('96,00');
  await backend.next({ name: 'adjustOrderLine', error: 'Not now' });
  await quantity.fill('2');
  await toast(page, 'tickets.cart.notChanged').click();
  await expect(quantity).toHaveValue('6');
  // One request for 8 and one for 2: the wrong entries were never sent.
  expect(await backend.log('adjustOrderLine')).toHaveLength(2);

  const coupon = cart(page).locator('app-coupon');
  await coupon.getByRole('button', { name: text('tickets.cart.writeRedeem') }).click();
  await coupon.getByRole('textbox').fill('ete');
  await coupon.getByRole('button', { name: text('other.ok') }).click();
  await expect(coupon).toContainText(text('tickets.cart.errorRedeem'));
  // After this status it is unknown whether the code was applied. Sending it again has to succeed
  // and take 2,00 off: 96,00 becomes 94,00.
  await backend.next({ name: 'ApplyCouponCode', status: 503 });
  await coupon.getByRole('textbox').fill('BIENVENUE');
  await coupon.getByRole('button', { name: text('other.ok') }).click();
  await toast(page, 'errors.unknownOutcome').click();
  await coupon.getByRole('button', { name: text('other.ok') }).click();
  await expect(total).toContainText('94,00');
  await coupon.getByRole('button', { name: text('tickets.cart.writeRedeem') }).click();
  await expect(coupon).toContainText('BIENVENUE');
});

test('the cart can’t be paid while the shop may still carry out a change that the gateway has reported as failed', async ({
  app,
  page,
  backend,
  expectErrors,
}) => {
  expectErrors(/Gave up/);
  await app.open(SHOP, { account: 'complete' });
  await add(page, 'Ticket 1 heure').click();
  await expect(pay(page)).toBeEnabled();
  // The failure is reported after 6 seconds, but the work takes 8, so the change can still happen
  // after the message. Until that is settled, paying must stay locked.
  await backend.next({ name: 'adjustOrderLine', isCut: true, workMs: 8000, error: 'Gave up', delayMs: 6000 });
  await cart(page).getByRole('spinbutton').fill('3');
  await toast(page, 'errors.unknownOutcome').waitFor();
  await expect(page.locator('app-swipe-to-action')).toHaveClass(/disabled/);
  // 5,10 is the total for three tickets at 1,70: the change took effect although it was reported
  // as failed.
  await expect(cart(page).locator('.total dd')).toContainText('5,10', { timeout: 15_000 });
  await expect(pay(page)).toBeEnabled();
});

test('a visitor who buys a pass signs in first, and enters the name of its holder', async ({ app, page, backend }) => {
  await app.open(SHOP);
  await page.getByRole('button', { name: /Abonnements/ }).click();
  await add(page, 'Abonnement annuel').click();
  // Takes the whole address, unlike signIn in visitor.ts, which adds the domain itself.
  await signIn(page, 'complete@example.org');
  const detail = page.locator('app-detail-ticket');
  const buy = detail.getByRole('button', { name: text('tickets.detail.addCart') });
  await detail.getByText(text('shop.additionalInfos.someone')).click();
  // Tapped before a name is entered, which must not complete the step; the same button is tapped
  // again once both names are filled in.
  await buy.click();
  await detail.getByLabel(text('shop.additionalInfos.firstName')).fill('Lina');
  await detail.getByLabel(text('shop.additionalInfos.lastName'), { exact: true }).fill('Okafor');
  await buy.click();
  await expect(cart(page).locator('app-cart-line')).toHaveCount(1);
  const [{ variables }] = await backend.log('addItemToOrder');
  // additionalInfos is compared as a string, so the order of its keys matters as well.
  expect(variables).toMatchObject({ additionalInfos: '{"firstName":"Lina","lastName":"Okafor","number_subscriber":null}' });
});

test('a link that reports a successful payment doesn’t confirm an unpaid cart', async ({ app, page, expectErrors }) => {
  expectErrors(/not implemented|not available|Firebase|Batch token/i);
  await app.open(SHOP, { account: 'complete', phone: {} });
  await add(page, 'Ticket 1 heure').click();
  await expect(cart(page)).toBeVisible();
  await openLink(page, 'plume://external-payments-success?serviceId=vendure:ydv2-ostrel');
  // Nothing was paid, so the passenger has to stay in the shop whatever the link says.
  await expect(page).toHaveURL(new RegExp(`${SHOP}$`));
});
