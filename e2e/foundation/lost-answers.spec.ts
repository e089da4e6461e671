import { changeSettings } from '../support/app.ts';
import { expect, test, texts, type Page } from '../support/test.ts';

const text = texts('fr');
const COMMUNITIES = '/account/communities';
const rows = (page: Page) => page.locator('app-my-communities li');
const ours = (page: Page) => rows(page).filter({ hasText: 'Les voisins' });
const unknown = (page: Page) => page.getByText(text('errors.unknownOutcome'));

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

test('what the line cuts off is done once, and told as soon as the server has done it', async ({ app, backend }) => {
  const page = await app.open(COMMUNITIES, { account: 'complete' });
  await backend.next({ name: 'createCommunity', isCut: true, workMs: 2500 });
  await found(page);
  await expect(page.getByText(text('communities.create.created'))).toBeVisible();
  await expect(ours(page)).toHaveCount(1);
  expect(await backend.log('createCommunity')).toHaveLength(2);
});

test('whoever tries again while the server is still at work joins the first try', async ({ app, backend }) => {
  const page = await app.open(COMMUNITIES, { account: 'complete' });
  await backend.next({ name: 'createCommunity', workMs: 5000 });
  await found(page);
  await page
    .getByRole('link', { name: text('aria.header.goBack') })
    .last()
    .click();
  await found(page);
  await expect(ours(page)).toHaveCount(1);
  expect(await backend.log('createCommunity')).toHaveLength(1);
});

test('a gateway that would do it twice is sent nothing again: the passenger reads that nobody knows, and then sees it', async ({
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
  await expect(news).not.toBeChecked();
  await expect(news).toBeChecked();
  expect(await backend.log('CreateConsent')).toHaveLength(1);
});
