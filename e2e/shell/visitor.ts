import { readFileSync } from 'node:fs';
import { expect, type Page } from '@playwright/test';

type Texts = { [key: string]: Texts | string };
const readTexts = (code: string) =>
  JSON.parse(readFileSync(new URL(`../../libs/core/assets/i18n/${code}.json`, import.meta.url), 'utf8')) as Texts;
const files = { fr: readTexts('fr'), frv: readTexts('frv'), en: readTexts('en') };

export type Language = keyof typeof files;

/** What the passenger reads under that key. */
export function text(key: string, language: Language = 'fr'): string {
  const found = key.split('.').reduce<Texts | string>((texts, part) => (texts as Texts)[part] ?? '', files[language]);
  if (typeof found !== 'string' || !found) throw new Error(`There is no text "${key}"`);
  return found;
}

export async function acceptTerms(page: Page, language?: Language): Promise<void> {
  await page.getByRole('checkbox').first().waitFor();
  for (const box of await page.getByRole('checkbox').all()) await box.click();
  await page.getByRole('button', { name: text('firstStep.tuto.useYondra', language) }).click();
}

/** Through a first start. */
export async function toHome(page: Page, language?: Language): Promise<void> {
  await page.goto('/');
  await acceptTerms(page, language);
  await expect(page).toHaveURL(/\/home$/);
  await closeToast(page, text('home.newNetwork', language));
}

/** While one shows, the next ones of no higher priority are dropped. */
export async function closeToast(page: Page, content: string): Promise<void> {
  const toast = page.locator('app-toaster').getByRole('button', { name: content });
  await toast.click();
  await expect(toast).toHaveCount(0);
}

export async function openMenu(page: Page, language?: Language): Promise<void> {
  await page.getByRole('navigation').getByRole('button', { name: text('quenvo.core.footer.more', language) }).click();
}

/** Fills in the sign-in window that is open. */
export async function signIn(page: Page, email: string): Promise<void> {
  const window = page.locator('app-login');
  await window.getByRole('textbox', { name: text('account.auth.login.fields.email') }).fill(email);
  await window.getByLabel(text('account.auth.login.fields.password')).fill('Trajet-2027!');
  await window.getByRole('button', { name: text('account.auth.login.button') }).click();
  await expect(window).toHaveCount(0);
}
