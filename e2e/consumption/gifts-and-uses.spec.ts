/*
 * Checks that gifts and budgets take effect once, even if answers get lost, connections are slow
 * or buttons are tapped twice, and that a month's total matches its entries. The tests compare the
 * state before and after: the number of tickets, the sum of prices or the requests in the
 * backend's log. Faults of the connection are ordered from the backend just before the tap they
 * are meant for.
 */
import { acceptNewTerms } from '../support/passenger.ts';
import { expect, test, texts, type Page } from '../support/test.ts';

const text = texts('fr');
const NETWORK = 'ydv2-ostrel';
const WALLET = `/shop/buy/${NETWORK}:plume;tab=wallet`;

/**
 * Relies on the list being sorted with the newest transfer on top.
 */
const readNewest = (page: Page) => page.locator('app-ds-transfer-card').first();

test('a ticket is given to another passenger once, although the answer gets lost, and both see it in their transfers', async ({
  app,
  backend,
  page,
}) => {
  await app.open(WALLET, { account: 'complete' });
  await page
    .getByRole('button', { name: text('quenvo.core.shop.wallet.activate.actions.transfer') })
    .first()
    .click();
  const sheet = page.locator('app-transfer');
  await sheet.getByRole('textbox').fill('subscribed@example.org');
  // The button has the same name in both steps: here it leads from the e-mail address to the
  // choice of tickets, later it gives the chosen one away.
  await sheet.getByRole('button', { name: text('tickets.transfer.title') }).click();
  const tickets = sheet.locator('app-ds-carding');
  await expect(tickets.first()).toBeVisible();
  await expect(sheet.getByRole('button', { name: text('tickets.transfer.title') })).toBeDisabled(); // no ticket is chosen yet
  await tickets.first().click();
  // `count` doesn't wait, but the first ticket is already visible by now.
  const count = await tickets.count();

  // The backend transfers the ticket, but the app gets no answer. The passenger taps twice.
  await backend.next({ name: 'TransferTicketByEmail', isLost: true, delayMs: 500 });
  // The second tap falls within the delay of 500 ms, while the first is still being handled.
  await sheet.getByRole('button', { name: text('tickets.transfer.title') }).dblclick();
  await expect(page.getByText(text('tickets.transfer.toasterSuccess'))).toBeVisible();
  await expect(sheet).toBeHidden();
  // Goes through the sheet again to get a new list. With 5 tickets before, 4 must be left: 3 would
  // mean that both taps gave one away.
  await page
    .getByRole('button', { name: text('quenvo.core.shop.wallet.activate.actions.transfer') })
    .first()
    .click();
  await sheet.getByRole('textbox').fill('subscribed@example.org');
  await sheet.getByRole('button', { name: text('tickets.transfer.title') }).click();
  await expect(tickets).toHaveCount(count - 1);

  await app.go('/account/transfers');
  await expect(readNewest(page)).toContainText(`${text('transfert.senderTitle')} Noé`);
  // Keeps the text in bold from the giver's newest transfer, to find the same on the receiver's
  // side.
  const given = await page.locator('app-ds-transfer-card b').first().innerText();

  await app.open('/account/transfers', { account: 'subscribed' });
  await expect(readNewest(page)).toContainText(`${text('transfert.receiverTitle')} Camille`);
  await expect(readNewest(page)).toContainText(given);
});

test('a ticket given away on a slow connection leaves the list, although its sheet was closed', async ({ app, backend }) => {
  const page = await app.open(WALLET, { account: 'complete' });
  const give = page.getByRole('button', { name: text('quenvo.core.shop.wallet.activate.actions.transfer') });
  // Without this wait, `count` could return 0, as it doesn't wait for the list.
  await give.first().waitFor();
  const count = await give.count();
  await give.first().click();
  const sheet = page.locator('app-transfer');
  await sheet.getByRole('textbox').fill('subscribed@example.org');
  await sheet.getByRole('button', { name: text('tickets.transfer.title') }).click();
  await sheet.locator('app-ds-carding').first().click();
  // The transfer takes 3 seconds, which leaves time to close the sheet before it ends. The message
  // and the shorter list must come nevertheless.
  await backend.next({ name: 'TransferTicketByEmail', workMs: 3000 });
  await sheet.getByRole('button', { name: text('tickets.transfer.title') }).click();
  await sheet.getByRole('button', { name: text('aria.modal.close') }).click();
  await expect(sheet).toBeHidden();
  await expect(page.getByText(text('tickets.transfer.toasterSuccess'))).toBeVisible();
  await expect(give).toHaveCount(count - 1);
});

/**
 * Drops all but the digits, so "12,50 €" becomes 1250. Whole cents add up without rounding errors.
 * Each price needs its two decimals: "12 €" would become 12.
 */
const inCents = (price: string) => Number(price.replace(/\D/g, ''));

test('the month’s total of consumptions is the sum of all entries, also of those loaded by scrolling', async ({ app }) => {
  const page = await app.open('/account/consumption', { edition: 'full', account: 'subscribed', network: 'ydv2-aubrane' });
  await acceptNewTerms(page);
  const total = inCents(await page.locator('app-consumption-gauge b').innerText());
  // The wheel scrolls what is under the mouse, so the mouse has to be over the list.
  await page.mouse.move(200, 500);
  // Scrolls until the heading of a second month appears, since only then are all entries of the
  // first month loaded. The short timeout lets the next turn of the wheel follow quickly.
  await expect(async () => {
    await page.mouse.wheel(0, 3000);
    await expect(page.locator('app-ds-year-month-header').nth(1)).toBeVisible({ timeout: 200 });
  }).toPass();
  // Reads headings and prices together, in the order of the page, so that a heading marks where a
  // month ends.
  const rows = await page.locator('app-ds-year-month-header, app-ds-consumption-card .price').allInnerTexts();
  const isPrice = (row: string) => row.includes('€');
  // Takes the rows between the first two headings. From heading, "1,50 €", "2,00 €", heading, the
  // search returns 3 and the slice from 1 to 3 holds both prices. Without a second heading it
  // would return -1 and lose the last price, hence the scrolling above.
  const thisMonth = rows.slice(
    1,
    rows.findIndex((row, index) => index > 0 && !isPrice(row)),
  );
  // Makes sure that the month is long enough for the sum to include entries loaded by scrolling.
  expect(thisMonth.length).toBeGreaterThan(25);
  expect(thisMonth.reduce((sum, price) => sum + inCents(price), 0)).toBe(total);
});

test('a double tap changes the budget only once, and a budget of 0 deletes it', async ({ app, backend }) => {
  const page = await app.open('/account/consumption', { edition: 'full', account: 'subscribed', network: 'ydv2-aubrane' });
  await acceptNewTerms(page);
  const [card, sheet] = [page.locator('app-ds-alert-budget'), page.locator('app-alert-budget')];
  // Opens the sheet from the card, moves the slider by the given keys and confirms with a double
  // tap. It returns once the sheet is gone, so that calls can follow each other.
  const set = async (...keys: string[]) => {
    await card.getByRole('button').click();
    for (const key of keys) await sheet.getByRole('spinbutton').press(key);
    await sheet.getByRole('button', { name: text('quenvo.core.account.consumption.alert.modal.validate') }).dblclick();
    await expect(sheet).toHaveCount(0);
  };
  // `End` goes to the highest amount and `ArrowLeft` one step back, to 99. `Home` below goes to 0.
  await set('End', 'ArrowLeft');
  await expect(card).toContainText('99,00');
  await set('Home');
  await expect(card).toContainText(text('quenvo.core.account.consumption.alert.create'));
  await set('Home'); // sends no request, as there is no budget to delete
  // Three double taps make six taps, but only one request to set the budget and one to delete it.
  expect([await backend.log('SetBudget'), await backend.log('DeleteBudget')].map(({ length }) => length)).toEqual([1, 1]);
});
