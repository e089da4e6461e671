import type { Locator, Page } from '@playwright/test';
import { PASSWORD } from '../../backend/accounts/accounts.seed.ts';
import { expect, texts } from './test.ts';

/** What passengers do on the way to what a journey is about. */

const fr = texts('fr');

/** By what the home page is known in every edition and on every network. */
export const planButton = (page: Page): Locator => page.getByRole('button', { name: fr('home.goItinerary') });

export const signInWindow = (page: Page): Locator => page.locator('app-credentials');

/** Fills in the sign-in window, which must be open: "in-debt" stands for in-debt@example.org. */
export async function signIn(page: Page, account: string, password = PASSWORD): Promise<void> {
  const field = (name: string) => signInWindow(page).getByRole('textbox', { name: fr(`account.auth.login.fields.${name}`) });
  await field('email').fill(account.includes('@') ? account : `${account}@example.org`);
  await field('password').fill(password);
  await signInWindow(page)
    .getByRole('button', { name: fr('account.auth.login.button') })
    .click();
}

/** Ticks every box of the first conversation and goes on. */
export async function acceptTerms(page: Page): Promise<void> {
  await page.getByRole('checkbox').first().waitFor();
  for (const box of await page.getByRole('checkbox').all()) await box.click();
  await page.getByRole('button', { name: fr('firstStep.tuto.useYondra') }).click();
  await expect(page).toHaveURL(/\/home$/);
}

/** Aubrane asks everybody for new terms, in a sheet over the page. */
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

/** From the list of lines. */
export async function openLine(page: Page, code: string): Promise<void> {
  await page.getByRole('textbox', { name: fr('favourite.searchLine') }).fill(`Ligne ${code}`);
  await page.getByRole('button', { name: `${fr('other.line')} ${code} - Ligne ${code}`, exact: true }).click();
  await expect(page.locator('app-line-schedule').getByRole('listitem').first()).toBeVisible();
}

/** Until the app tells that the line is back. It follows the connection from soon after its start on: a tunnel before that is none. */
export async function goThroughTunnel(page: Page): Promise<void> {
  const told = page.getByText(fr('other.networkReturn'));
  await expect(told).toHaveCount(0); // of the tunnel before
  await expect(async () => {
    await page.context().setOffline(true);
    await page.waitForFunction(() => !navigator.onLine);
    await page.context().setOffline(false);
    await expect(told).toBeVisible({ timeout: 2000 });
  }).toPass();
}
