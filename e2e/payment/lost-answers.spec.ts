/*
 * Compares what the app tells a passenger about a payment with the money the backend has recorded,
 * while requests fail in different ways. The table names combinations of payment, fault and habit,
 * which `pay` plays through, returning the outcome shown and the number of new payments. A further
 * test follows a payment that arrives late, and `walk` makes random ones on demand.
 */
import { changeSettings } from '../support/app.ts';
import { expect, test, texts } from '../support/test.ts';
import { swipe } from '../shop/paying.ts';
import { pay, putIntoCart, walk, type Payment } from './walk.ts';

const text = texts('fr');

// The faults cause errors of many kinds, so any message is accepted.
test.beforeEach(({ expectErrors }) => expectErrors(/./));

/**
 * What is paid, the fault, what the passenger does, what they are told, how often money is taken, and whether the gateway
 * recognises repeated requests.
 */
const CASES: [...Payment, told: string, taken: number, knowsRequestIds?: boolean][] = [
  ['cart', 'a shop that takes its time', 'waits', 'paid', 1],
  ['transfer', 'an answer that comes late', 'closes the sheet', 'paid', 1],
  ['purchase', 'an answer that gets lost', 'waits', 'paid', 1],
  ['top-up', 'a line that breaks', 'starts the app anew', 'paid', 1],
  ['cart', 'a line that breaks on a slow shop', 'closes the sheet', 'paid', 1],
  ['cart', 'a gateway that gives up on a slow shop', 'waits', 'paid', 1],
  ['top-up', 'a shop that is down', 'waits', 'absent', 0],
  ['purchase', 'a line that breaks', 'waits', 'paid', 1, true],
];
for (const [what, fault, habit, told, taken, knowsRequestIds = false] of CASES)
  test(`payment of a ${what} with ${fault}: a passenger who ${habit} is told "${told}"${knowsRequestIds ? ', after a repeated request' : ''}`, async ({
    app,
    page,
    backend,
  }) => {
    // Set before the app opens, so that it starts with this setting.
    await changeSettings(page, { shared: { knowsRequestIds } });
    await app.open('/home', { account: 'complete' });
    expect(await pay(page, backend, [what, fault, habit])).toEqual([told, taken]);
  });

test('a late payment takes only the price of the cart at the swipe, not of a ticket added after an error', async ({
  app,
  page,
  backend,
}) => {
  const payments = async () => (await backend.books('complete')).taken.map(({ amount }) => amount);
  await app.open('/home', { account: 'complete' });
  const former = await payments();
  await putIntoCart(page);
  // The line is cut while the shop works on for 12 seconds, so the payment is recorded after the
  // app has reported an error.
  await backend.next({ name: 'addPaymentToOrder', error: 'The shop is slow', isCut: true, workMs: 12_000 });
  await swipe(page);
  await expect(page.getByText(text('payments.outcome.absent', { what: text('payments.outcome.payment') }))).toBeVisible();
  await expect(page.locator('app-swipe-to-action').getByRole('button')).toBeEnabled();
  await page.getByRole('button', { name: text('aria.modal.close') }).click();
  // The second ticket arrives while the first payment is still under way, so it must stay out of
  // the amount taken.
  await putIntoCart(page);
  await expect(page.locator('app-cart')).toContainText(text('payments.outcome.cartHeld'));
  // Allows more time than the 12 seconds the shop needs.
  await expect(page.getByText(text('payments.outcome.paid', { what: text('payments.outcome.payment') }))).toBeVisible({
    timeout: 20_000,
  });
  // One price of 170 cents is added. Taking both tickets would add 340.
  expect(await payments()).toEqual([...former, 170]);
});

// Random payments, for a run at night: DICE=200 npm test -- e2e/payment/lost-answers.spec.ts
for (let seed = 0; seed < Number(process.env['DICE'] ?? 0); seed++)
  test(`the payments taken agree with what the app says, after random faults (${seed})`, async ({ app, page, backend }) => {
    test.setTimeout(180_000); // the app waits long for an answer before it gives up
    // Odd seeds run with a gateway that recognises repeated requests, even ones without.
    await changeSettings(page, { shared: { knowsRequestIds: seed % 2 > 0 } });
    await app.open('/home', { account: 'complete' });
    // Makes four payments in a row. The seed fixes the choices, so a failing run can be repeated
    // with the same number.
    await walk(page, backend, seed, 4);
  });
