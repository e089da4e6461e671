/*
 * Steps of a visitor that tests share: accepting the terms, opening the menu and signing in.
 * Elements are found by their translated names, which are French unless openMenu is given other
 * texts.
 */
import { expect, texts, type Page } from '../support/test.ts';
import { PASSWORD } from '../../backend/accounts/accounts.seed.ts';

const fr = texts('fr');

/** Ticks every box of the conversation and goes on. */
export async function acceptTerms(page: Page): Promise<void> {
  // all() doesn't wait, so without this line the loop could find no boxes.
  await page.getByRole('checkbox').first().waitFor();
  for (const box of await page.getByRole('checkbox').all()) await box.click();
  await page.getByRole('button', { name: fr('firstStep.tuto.useYondra') }).click();
  await expect(page).toHaveURL(/\/home$/);
}

export async function openMenu(page: Page, t = fr) {
  await page
    .getByRole('navigation')
    .getByRole('button', { name: t('quenvo.core.footer.more') })
    .click();
  const menu = page.locator('app-menu');
  return { menu, entry: (key: string) => menu.getByRole('button', { name: t(key), exact: true }) };
}

/** Fills in the sign-in window that is open. */
export async function signIn(page: Page, account: string): Promise<void> {
  const window = page.locator('app-login');
  await window.getByRole('textbox', { name: fr('account.auth.login.fields.email') }).fill(`${account}@example.org`);
  await window.getByLabel(fr('account.auth.login.fields.password')).fill(PASSWORD);
  await window.getByRole('button', { name: fr('account.auth.login.button') }).click();
  // Returns only after the window has closed, so the caller's next step can't hit it.
  await expect(window).toHaveCount(0);
}
