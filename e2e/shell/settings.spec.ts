/*
 * Changes the language in the settings and checks which texts appear, at once and after a reload.
 * The failures are made by routes on the files of texts: one is delayed, one aborted until its
 * route is removed, one aborted a single time. Reloading serves as the proof of what was really
 * stored, since the page then starts from the saved choice.
 */
import { expect, test, texts } from '../support/test.ts';
import { openMenu } from '../support/passenger.ts';

const [fr, en] = [texts('fr'), texts('en')];

test('a new language shows in the settings at once, and everywhere after a restart', async ({ signInAs, backend }) => {
  const page = await signInAs('complete');
  const { entry } = await openMenu(page);
  await entry('menu.optionsApp').click();
  await page.locator('app-setting ion-select').click();
  await page.locator('ion-action-sheet').getByText('Anglais').click();
  await expect(page.getByRole('heading', { name: en('header.settings') })).toBeVisible();
  await expect(page.getByText(fr('header.settings'))).toHaveCount(0);
  // Waits until the choice has been sent to the backend before reloading, which could otherwise
  // cut the request off.
  await expect.poll(() => backend.log('UpdateUser')).toHaveLength(1);
  await page.reload();
  await expect(page.getByRole('heading', { name: en('header.settings') })).toBeVisible();
  await expect(page.getByRole('navigation', { name: en('aria.footer.title') })).toBeVisible();
});

test('the language chosen last counts, even if the texts of the former choice arrive later', async ({ app }) => {
  const page = await app.open('/settings');
  const english = Promise.withResolvers<void>();
  await page.route('**/i18n/en.json', async (route) => {
    // Holds the English texts while French is chosen, so that they arrive after the later choice.
    await english.promise;
    await route.continue();
  });
  for (const language of ['Anglais', 'Français']) {
    await page.locator('app-setting ion-select').click();
    await page.locator('ion-action-sheet').getByText(language).click();
    // The sheet has to be gone before the next round, or it would lie over the select that is
    // clicked next.
    await expect(page.locator('ion-action-sheet')).toHaveCount(0);
  }
  // Listening starts before the release, so that a quick response isn't missed.
  const arrived = page.waitForResponse('**/core/assets/i18n/en.json');
  english.resolve();
  await arrived;
  await page.reload();
  // Had the late English texts won, the reload would show the English heading.
  await expect(page.getByRole('heading', { name: fr('header.settings') })).toBeVisible();
});

test('a language whose texts can’t be loaded isn’t used, and can be chosen again', async ({ app, page, expectErrors }) => {
  expectErrors(/translation file|Failed to load resource/);
  await app.open('/settings');
  await page.route('**/core/assets/i18n/en.json', (route) => route.abort());
  const choose = async () => {
    await page.locator('app-setting ion-select').click();
    await page.locator('ion-action-sheet').getByText('Anglais').click();
    await expect(page.locator('ion-action-sheet')).toHaveCount(0);
  };
  await choose();
  await expect(page.getByText(fr('setting.languageNotLoaded'))).toBeVisible();
  // The select must return to the language in use, and not keep showing the one that failed.
  await expect(page.locator('app-setting ion-select')).toContainText('Français');
  await page.unroute('**/core/assets/i18n/en.json');
  await choose();
  await expect(page.getByRole('heading', { name: en('header.settings') })).toBeVisible();
});

test('texts that fail to load at the start are loaded again by themselves', async ({ app, page, expectErrors }) => {
  expectErrors(/translation file|Failed to load resource/);
  // Aborts the first request only. The second goes through, so the heading appears without a tap
  // or a reload by the test.
  await page.route('**/core/assets/i18n/fr.json', (route) => route.abort(), { times: 1 });
  await app.open('/settings');
  await expect(page.getByRole('heading', { name: fr('header.settings') })).toBeVisible();
});
