/*
 * Checks that a wish is carried out once even if its answer is lost or late. Each test first tells
 * the backend how to treat the next request of a given name, then acts on the page, and finally
 * counts the logged requests. With the default settings, a cut request is repeated and the log
 * holds two; with `knowsRequestIds` switched off it must hold one, and the page has to find out by
 * itself what became of it.
 */
import { changeSettings } from '../support/app.ts';
import type { Backend } from '../support/backend.ts';
import { expect, test, texts, type Locator, type Page } from '../support/test.ts';

const text = texts('fr');
const COMMUNITIES = '/account/communities';
const rows = (page: Page) => page.locator('app-my-communities li');
const ours = (page: Page) => rows(page).filter({ hasText: 'Les voisins' });
const unknown = (page: Page) => page.getByText(text('errors.unknownOutcome'));

/**
 * Needs the page of communities to be open. The last matching text field and button are used,
 * since more than one can match; one test calls this twice, with a step back in between.
 */
async function found(page: Page): Promise<void> {
  await page
    .locator('app-my-communities')
    .getByRole('button', { name: text('communities.list.create') })
    .click();
  await page.getByRole('textbox').last().fill('Les voisins');
  await page
    .locator('form')
    .getByRole('button', { name: text('communities.create.button') })
    .last()
    .click();
}

/**
 * Each row gives the name for the test's title, the operation, the page to open, the way to ask,
 * and what the page shows afterwards. The last locator has to match exactly one element once the
 * wish is granted, so that a wish granted twice makes the test fail.
 */
const WISHES: [string, string, string, (page: Page, backend: Backend) => Promise<unknown>, (page: Page) => Locator][] = [
  ['a new community', 'createCommunity', COMMUNITIES, found, ours],
  [
    'a ticket',
    'addItemToOrder',
    '/shop/buy/ydv2-ostrel:plume',
    (page) =>
      page.getByRole('button', { name: `${text('quenvo.core.item.addToShoppingCard')} Ticket 1 heure`, exact: true }).click(),
    (page) => page.locator('app-cart-line').filter({ has: page.getByRole('spinbutton') }),
  ],
  [
    'the confirmation of an e-mail address',
    'ValidateEmailCode',
    '/home',
    async (page, backend) => {
      // The code exists only after the e-mail has been sent, so the outbox is polled before it is
      // read.
      await expect.poll(backend.outbox).toHaveLength(1);
      await page.getByRole('textbox', { name: text('emailVerif.code') }).fill((await backend.outbox())[0].code);
      await page.getByRole('button', { name: text('emailVerif.button') }).click();
    },
    (page) => page.getByText(text('emailVerif.toaster.success')),
  ],
];
for (const [wish, operation, path, ask, granted] of WISHES)
  test(`a request for ${wish} succeeds exactly once although the connection breaks`, async ({ app, backend }) => {
    // Only an unverified account still has an address to confirm.
    const page = await app.open(path, { account: operation === 'ValidateEmailCode' ? 'unverified' : 'complete' });
    await backend.next({ name: operation, isCut: true, workMs: 2500 });
    await ask(page, backend);
    await expect(granted(page)).toHaveCount(1);
    await expect(unknown(page)).toHaveCount(0);
    // The cut request and its repetition both reach the log, although the page shows a single
    // result.
    expect(await backend.log(operation)).toHaveLength(2);
  });

test('a second try while the server is still creating the community sends no second request', async ({ app, backend }) => {
  const page = await app.open(COMMUNITIES, { account: 'complete' });
  await backend.next({ name: 'createCommunity', workMs: 5000 });
  await found(page);
  // The server works on the first request for 5 seconds, so going back and asking again happens
  // while it is unanswered.
  await page
    .getByRole('link', { name: text('aria.header.goBack') })
    .last()
    .click();
  await found(page);
  await expect(ours(page)).toHaveCount(1);
  expect(await backend.log('createCommunity')).toHaveLength(1);
});

test('a lost answer leads to no second request if the gateway doesn’t recognise repetitions', async ({
  app,
  backend,
  page,
  expectErrors,
}) => {
  expectErrors(/Http failure/);
  await changeSettings(page, { shared: { knowsRequestIds: false } });
  await app.open('/account/agreements', { account: 'complete' });
  const news = page.getByRole('checkbox', { name: 'Recevoir la lettre d’information' });
  await backend.next({ name: 'CreateConsent', isCut: true, workMs: 2500 });
  await news.click();
  await expect(unknown(page)).toBeVisible();
  // The box first falls back to unchecked because the outcome is unknown, and is then checked
  // without another click. The order of these two lines matters: the first catches a state that
  // passes.
  await expect(news).not.toBeChecked();
  await expect(news).toBeChecked();
  expect(await backend.log('CreateConsent')).toHaveLength(1);
});

test('a line removed from the cart stays greyed out until the backend has confirmed that it is gone', async ({
  app,
  backend,
  page,
  expectErrors,
}) => {
  expectErrors(/Http failure/);
  await changeSettings(page, { shared: { knowsRequestIds: false } });
  await app.open('/shop/buy/ydv2-ostrel:plume', { account: 'complete' });
  const lines = page.locator('app-cart-line');
  for (const [count, ticket] of ['Ticket journée', 'Ticket 1 heure'].entries()) {
    await page.getByRole('button', { name: `${text('quenvo.core.item.addToShoppingCard')} ${ticket}`, exact: true }).click();
    await expect(lines).toHaveCount(count + 1);
    // `count` starts at 0, so the window is closed only after the first ticket, to reach the
    // button of the second. After the second it stays open, as the cart is needed next.
    if (!count) await page.getByRole('button', { name: text('aria.modal.close') }).click();
  }
  await backend.next({ name: 'removeOrderLine', isCut: true, workMs: 2500 });
  await lines.first().getByRole('button').click();
  await expect(unknown(page)).toBeVisible();
  // A list with one pattern also demands exactly one match, so the other line must not be greyed
  // out.
  await expect(lines.and(page.locator('.is-leaving'))).toHaveText([/Ticket journée/]);
  await expect(page.getByText(text('errors.doneAfterAll'))).toBeVisible();
  await expect(lines).toHaveText([/Ticket 1 heure/]);
  expect(await backend.log('removeOrderLine')).toHaveLength(1);
});
