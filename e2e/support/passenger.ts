import type { Locator, Page } from '@playwright/test';
import { PASSWORD } from '../../backend/accounts/accounts.seed.ts';
import { expect, texts } from './test.ts';

/** Steps that many journeys share, such as signing in. */

const fr = texts('fr');

/** Button to the planner. It is on the home page of every edition and network. */
export const planButton = (page: Page): Locator => page.getByRole('button', { name: fr('home.goItinerary') });

export const signInWindow = (page: Page): Locator => page.locator('app-credentials');

/** Signs in. The sign-in window must be open. "in-debt" stands for in-debt@example.org. */
export async function signIn(page: Page, account: string, password = PASSWORD): Promise<void> {
  const field = (name: string) => signInWindow(page).getByRole('textbox', { name: fr(`account.auth.login.fields.${name}`) });
  await field('email').fill(account.includes('@') ? account : `${account}@example.org`);
  await field('password').fill(password);
  await signInWindow(page)
    .getByRole('button', { name: fr('account.auth.login.button') })
    .click();
}

/** Accepts all terms on the welcome page, and continues to the home page. */
export async function acceptTerms(page: Page): Promise<void> {
  await page.getByRole('checkbox').first().waitFor();
  for (const box of await page.getByRole('checkbox').all()) await box.click();
  await page.getByRole('button', { name: fr('firstStep.tuto.useYondra') }).click();
  await expect(page).toHaveURL(/\/home$/);
}

/** Accepts the new terms that the network Aubrane has for every passenger, in a sheet over the page. */
export async function acceptNewTerms(page: Page): Promise<void> {
  const terms = page.locator('app-agreements-client');
  await terms.getByRole('checkbox').click();
  await terms.getByRole('button', { name: fr('quenvo.core.agreements.button') }).click();
  await expect(terms).toHaveCount(0);
}

export async function openMenu(page: Page, t = fr) {
  await page
    .getByRole('navigation')
    .getByRole('button', { name: t('quenvo.core.footer.more') })
    .click();
  const menu = page.locator('app-menu');
  return { menu, entry: (key: string) => menu.getByRole('button', { name: t(key), exact: true }) };
}

/**
 * Types into the search for a place until the stop is offered. The app leaves out a provider that takes longer than a second, as the
 * one for stops does on a busy machine.
 */
export async function findByLetters(page: Page, letters: string, name: string): Promise<Locator> {
  const search = page.locator('app-address-search');
  const stop = search.getByRole('button', { name: `Arrêt ${name}` });
  await search.locator('input:focus').waitFor();
  await expect(async () => {
    await page.keyboard.press('ControlOrMeta+A');
    await page.keyboard.type(letters);
    await expect(stop).toBeVisible({ timeout: 5000 });
  }).toPass();
  return stop;
}

/** Opens a line. The list of lines must be open. */
export async function openLine(page: Page, code: string): Promise<void> {
  await page.getByRole('textbox', { name: fr('favourite.searchLine') }).fill(`Ligne ${code}`);
  await page.getByRole('button', { name: `${fr('other.line')} ${code} - Ligne ${code}`, exact: true }).click();
  await expect(page.locator('app-line-schedule').getByRole('listitem').first()).toBeVisible();
}

/**
 * Breaks the connection until the app shows that it is back. Tries several times: shortly after its start, the app doesn't
 * notice.
 */
export async function goThroughTunnel(page: Page): Promise<void> {
  const told = page.getByText(fr('other.networkReturn'));
  await expect(told).toHaveCount(0); // the message about an earlier tunnel is gone
  await expect(async () => {
    await page.context().setOffline(true);
    await page.waitForFunction(() => !navigator.onLine);
    await page.context().setOffline(false);
    await expect(told).toBeVisible({ timeout: 2000 });
  }).toPass();
}
