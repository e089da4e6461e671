/*
 * Checks what the app does with tickets and trips without a connection: it starts from the service
 * worker's files, shows tickets from its storage, and queues a validation until it can be sent.
 * The journeys compare the queue in the storage with the requests that the backend has logged, so
 * that a trip is neither lost nor sent twice.
 */
import { swipe } from '../shop/paying.ts';
import { openMenu, signIn } from '../support/passenger.ts';
import { readCode } from '../support/read-code.ts';
import { stored } from '../support/storage.ts';
import { expect, test, texts, type Page } from '../support/test.ts';

const t = texts('fr');

// `waitUntilKept` and the starts without a connection depend on the service worker.
test.use({ serviceWorkers: 'allow' });

const WALLET = '/shop/buy/ydv2-ostrel:plume;tab=wallet';
const inUse = (page: Page) => page.locator('app-wallet').getByRole('button', { name: /Voir$/ });

test('a ticket validated in flight mode can be shown, and its trip is sent once when the passenger is online', async ({
  app,
  backend,
  context,
  expectErrors,
}) => {
  // The browser logs these while requests fail offline; other errors still make the journey fail.
  expectErrors(/Failed to fetch|ERR_INTERNET_DISCONNECTED|Unknown Error|504/);
  const first = await app.open(WALLET, { edition: 'full', account: 'complete' });
  await app.waitUntilKept();
  await expect(inUse(first).first()).toBeVisible();

  await context.setOffline(true);
  // A new page in the same context starts the app afresh, but shares its storage and service
  // worker. Closing the first page leaves just one that can send the trip.
  const page = await context.newPage();
  await page.goto(new URL('/', first.url()).href);
  await first.close();
  await page.getByRole('button', { name: /^Carnet de 10 tickets.*Valider$/ }).click();
  await swipe(page);
  // Locators search again at each use, so this one also serves after the reloads and for the next
  // passenger.
  const ticket = inUse(page).filter({ hasText: 'Carnet de 10 tickets' });
  await expect(ticket).toBeVisible();
  await ticket.click();
  const code = page
    .locator('app-offline-ticket')
    .first()
    .getByRole('img', { name: t('aria.ticket.code') });
  await expect(code).toBeInViewport({ ratio: 1 });
  // The code's text is the ticket's id, which is compared below with the id in the request to the
  // backend.
  const { text: id } = await readCode(await page.locator('app-offline-ticket app-qrcode').first().screenshot());

  // The connection returns while the inspector reads the ticket, which must stay open.
  await context.setOffline(false);
  await expect(page.locator('app-footer nav')).not.toHaveAttribute('inert');
  await expect(code).toBeVisible();
  await page.getByRole('button', { name: t('tickets.myTickets') }).click();
  await expect(page).toHaveURL(/\/home$/);
  // The list must equal exactly one id, so a second request would fail here too.
  await expect.poll(async () => (await backend.log('validateItem')).map(({ variables }) => variables['ticketId'])).toEqual([id]);
  await expect.poll(() => stored(page, 'TICKET_QUEUE_VALIDATIONS')).toEqual([]);

  // After a restart, the app shows what the backend knows: the trip was counted once.
  const wallet = new URL(WALLET, page.url()).href;
  await page.goto(wallet);
  await ticket.click();
  await expect(page.locator('app-valid-ticket').first().locator('.earlier')).toHaveCount(5);

  await page.goto(new URL('/home', page.url()).href);
  await (await openMenu(page)).entry('menu.disconnect').click();
  await expect(page.getByText(t('account.logoutSuccess'))).toBeVisible();
  await (await openMenu(page)).entry('menu.connect').click();
  await signIn(page, 'commuter');
  await expect(page.locator('app-menu')).toContainText('Idris');
  await page.goto(wallet);
  // The tickets of the passenger who signed out must not show up for the next one on the same
  // device.
  await expect(inUse(page)).toHaveCount(1);
  await expect(ticket).toHaveCount(0);
  // Counted again at the end, since the reloads and the new sign-in could have sent the trip once
  // more.
  expect(await backend.log('validateItem')).toHaveLength(1);
});

test('the page of all tickets shows them after a restart without a connection', async ({ app, context, expectErrors }) => {
  expectErrors(/Failed to fetch|ERR_INTERNET_DISCONNECTED|Unknown Error|504/);
  const page = await app.open('/wallet', { account: 'complete' });
  await app.waitUntilKept();
  await expect(page.getByRole('tab')).toHaveCount(1);
  // Makes sure that the tickets have arrived before the connection breaks; the same six must
  // appear after the reload.
  await expect(inUse(page)).toHaveCount(6);
  await context.setOffline(true);
  await app.go('/wallet');
  await expect(inUse(page)).toHaveCount(6);
});

test('a trip validated offline is sent only once although two browser tabs are open', async ({ app, backend, context }) => {
  const trip = {
    ticketId: 'complete-ydv2-ostrel-18',
    currentDate: '2026-03-18T16:00:00.000Z',
    input: { passengers: 1, validationDate: '2026-03-18T16:00:00.000Z', network: 'ydv2-ostrel' },
  };
  // Puts a trip into the queue before the app first runs, as if it had been validated offline
  // earlier.
  const records = { TICKET_QUEUE_VALIDATIONS: [{ passenger: 'complete', value: trip }] };
  // Set before the first load, so that neither tab gets its tickets until both are open.
  await backend.hold('getTickets');
  const page = await app.open(WALLET, { edition: 'full', account: 'complete', stored: records });
  // Pages of one context share the IndexedDB, so both tabs find the same queued trip.
  const other = await context.newPage();
  await other.goto(page.url());
  await expect(other.getByRole('tab').first()).toBeVisible();
  await backend.letGo();
  await expect.poll(() => stored(page, 'TICKET_QUEUE_VALIDATIONS')).toEqual([]);
  // Counted only once the queue is empty, because before that a request might still be to come.
  expect(await backend.log('validateItem')).toHaveLength(1);
});
