/*
 * Checks how a passenger answers terms, in the sheet that opens by itself and on the page of
 * agreements. Failures are arranged for one coming request at a time, so the same action fails
 * first and succeeds when repeated. The log of `CreateConsent` shows what was really sent,
 * including the attempts that failed.
 */
import { expect, test, texts, type Page } from '../support/test.ts';

const text = texts('fr');
/**
 * The sheet and the page below it use different elements. A selector by tag matches only the whole
 * name, so `app-agreements` doesn't find the sheet.
 */
const newTerms = (page: Page) => page.locator('app-agreements-client');
const accept = (page: Page) => newTerms(page).getByRole('button', { name: text('quenvo.core.agreements.button') });
const NEWS = 'Recevoir la lettre d’information';

test('the sheet with new terms opens until the passenger has answered them', async ({ signInAs, app, backend, expectErrors }) => {
  const page = await signInAs('new-terms');
  const terms = newTerms(page).getByRole('checkbox', { name: 'Protection des données personnelles' });
  await expect(newTerms(page).locator('app-agreement-row')).toHaveCount(1);
  await expect(accept(page)).toHaveAttribute('aria-disabled', 'true');
  // The Tab key stays inside the sheet.
  for (const _ of Array(8)) await page.keyboard.press('Tab');
  // Had the focus left the sheet after eight presses, no focused element would be found inside it.
  await expect(page.locator('ion-modal :focus')).toHaveCount(1);

  // The sheet can be closed although the answer couldn't be saved.
  expectErrors(/CombinedGraphQLErrors/);
  // Only the next request fails. The failed answer doesn't count as one, so the sheet opens again
  // on the next page and has to be answered there.
  await backend.next({ name: 'CreateConsent', error: 'Later' });
  await terms.click();
  await accept(page).click();
  await newTerms(page)
    .getByRole('button', { name: text('aria.modal.close') })
    .click();
  await expect(newTerms(page)).toHaveCount(0);

  await app.go('/account/agreements');
  await terms.click();
  await accept(page).click();
  await expect(page.getByText(text('quenvo.core.agreements.toaster'))).toBeVisible();
  const consents = (await backend.log('CreateConsent')).map(({ variables }) => variables);
  // The failed and the successful attempt are both logged, with the same content.
  expect(consents).toEqual(Array(2).fill({ agreementId: 'ydv2-ostrel:RGPD', consent: true }));

  // The page below the sheet shows the answer too, also after a restart.
  const shown = page.locator('app-agreements').getByRole('checkbox', { name: 'Protection des données personnelles' });
  await expect(shown).toBeChecked();
  await app.go('/account/agreements');
  await expect(shown).toBeChecked();
  await expect(newTerms(page)).toHaveCount(0);
});

test('a changed consent is saved, and is reset after a failure', async ({ app, backend, expectErrors }) => {
  const page = await app.open('/account/agreements', { account: 'complete' });
  const news = page.getByRole('checkbox', { name: NEWS });
  await expect(news).not.toBeChecked();
  // The change succeeds even if the list of consents can't be loaded afterwards.
  expectErrors(/CombinedGraphQLErrors/);
  await backend.next({ name: 'getConsents', error: 'Later' });
  await news.click();
  await expect(page.getByText(text('account.agreements.changeOK'))).toBeVisible();
  await app.go('/account/agreements');
  await expect(news).toBeChecked();

  // The click would remove the consent, but the server refuses it, so the box has to return to
  // checked.
  await backend.next({ name: 'CreateConsent', error: 'Later' });
  await news.click();
  await expect(page.getByText(text('account.agreements.changeKO'))).toBeVisible();
  await expect(news).toBeChecked();

  await page.locator('app-toaster').click();
  // The number is taken just before the click, so that the earlier requests, one saved and one
  // refused, don't matter. The click on the disabled row must add none.
  const sent = (await backend.log('CreateConsent')).length;
  await page.getByText('Conditions générales d’utilisation').click({ force: true }); // disabled, so `click` has to be forced
  await expect(page.getByText(text('account.agreements.toaster'))).toBeVisible();
  expect(await backend.log('CreateConsent')).toHaveLength(sent);
});
