/*
 * Covers the choice of a network, at the first start and later from the home page. The first start
 * either proposes the network around the passenger or shows a list, and both ways lead on to the
 * terms. A later change asks for the new network's terms before it takes effect. The file sets a
 * position for all its tests, and single tests replace it or withdraw the permission before they
 * open the app.
 */
import { standNear } from '../map/town-map.ts';
import { expect, test, texts } from '../support/test.ts';
import { acceptTerms, openMenu } from '../support/passenger.ts';

const t = texts('fr');
/**
 * The terms count as not yet accepted, which is what makes the app begin with its first start.
 */
const newcomer = { edition: 'full', terms: false } as const;

// This position lies in the area of Aubrane, the network that the first test expects as the
// proposal.
test.use({ permissions: ['geolocation'], geolocation: { longitude: 5.98, latitude: 47.28 } });
test.beforeEach(({ expectErrors }) => expectErrors(/NO NETWORK FOUND/));

test('the first start proposes the network around the passenger, who can choose another one', async ({ app }) => {
  const page = await app.open('/', newcomer);
  await page.getByRole('button', { name: t('other.yes') }).click();
  await expect(page.getByText(t('firstStep.chatbotFounded.text'))).toContainText('Aubrane');
  await page.getByRole('button', { name: t('firstStep.chatbotFounded.chooseCity') }).click();
  const picker = page.locator('app-network-picker');
  await expect(picker.getByRole('listitem').first()).toContainText('Aubrane');
  await picker.getByRole('textbox').fill('ost');
  // An array makes toHaveText compare the number of items too: exactly one row may remain for
  // "ost", and Aubrane must be gone.
  await expect(picker.getByRole('listitem')).toHaveText([/Ostrel/]);
  await picker.getByRole('listitem').getByRole('button').click();
  await acceptTerms(page);
  const { menu } = await openMenu(page);
  await expect(menu.getByText('Ostrel')).toBeVisible();
});

test('the list of networks loads further pages while scrolling, without duplicates', async ({ app }) => {
  const page = await app.open('/', newcomer);
  await page.getByRole('button', { name: t('other.no') }).click();
  const rows = page.locator('app-network-picker').getByRole('listitem');
  await expect(rows).toHaveCount(50);
  await rows.last().scrollIntoViewIfNeeded();
  // The first page holds 50 rows. Scrolling to the last one loads the remaining 17.
  await expect(rows).toHaveCount(67);
  const names = await rows.allInnerTexts();
  // A set drops repeated names, so its size equals the length only if no row came twice, for
  // instance at the border between two pages.
  expect(new Set(names).size).toBe(names.length);
});

test('the first start asks for the network again if the position can’t be found', async ({ app, context }) => {
  // Withdraws the permission granted for the whole file, so that the search for the position
  // fails.
  await context.clearPermissions();
  const page = await app.open('/', newcomer);
  await page.getByRole('button', { name: t('other.yes') }).click();
  await expect(page.getByText(t('quenvo.core.toaster.message.errorGeoloc'))).toBeVisible();
  await page.getByRole('button', { name: t('other.no') }).click();
  await page.locator('app-network-picker').getByRole('button', { name: 'Aubrane' }).click();
  await expect(page.getByText(t('firstStep.chatbotChosen'))).toContainText('Aubrane');
  // The network was picked by hand, so the text of a proposal by position must not appear beside
  // the confirmation.
  await expect(page.getByText(t('firstStep.chatbotFounded.text'))).toHaveCount(0);
});

test('a passenger who changes the network has to accept its new terms first', async ({ app, backend, expectErrors }) => {
  const page = await app.open('/home', { edition: 'full' });
  await page.getByRole('button', { name: 'Ostrel' }).click();
  await page
    .locator('app-network-picker')
    .getByRole('button', { name: /Aubrane/ })
    .click();
  const terms = page.locator('app-agreements-client');
  await expect(page.locator('app-network-picker')).toHaveCount(0);
  // At this point the new network's terms are shown, but the network itself has not been requested
  // yet. That must wait until the terms are accepted.
  expect((await backend.log('networkByID')).map(({ variables }) => variables['id'])).not.toContain('ydv2-aubrane');
  for (const box of await terms.getByRole('checkbox').all()) await box.click();
  // The new network can't be loaded at first: the terms stay open, and their button tries again.
  expectErrors(/could not be loaded/);
  // Fails just the next request of this name, so the first tap on the button shows the error and
  // the second one succeeds.
  await backend.next({ name: 'networkByID', error: 'Later' });
  const accept = terms.getByRole('button', { name: t('quenvo.core.agreements.button') });
  await accept.click();
  await expect(page.getByText(t('errors.errorGraphQL'))).toBeVisible();
  await accept.click();
  await expect(page.locator('app-header-home').getByRole('button', { name: 'Aubrane' })).toBeVisible();
});

test('a passenger who accepts the network around them isn’t asked for the terms of the former one', async ({ app, page }) => {
  await standNear(page, 'Les Vignes');
  await app.open('/home', { account: 'complete', edition: 'full', network: 'ydv2-aubrane' });
  const terms = page.locator('app-agreements-client');
  // The terms of the stored network, Aubrane, are open first. Waiting for them makes sure that the
  // passenger accepts the other network while they are still shown.
  await expect(terms).toBeVisible();
  await page
    .locator('app-toaster')
    .getByRole('button', { name: t('other.yes') })
    .click();
  await expect(terms).toHaveCount(0);
  await expect(page.locator('app-header-home').getByRole('button', { name: 'Ostrel' })).toBeVisible();
});
