import { PASSWORD } from '../../backend/accounts/accounts.seed.ts';
import { test as journey, texts, type Locator, type Page } from '../support/test.ts';

export { signIn, signInWindow } from '../support/passenger.ts';
export { expect, type Page } from '../support/test.ts';
export { PASSWORD };
export const text = texts('fr');

/** Texts that must not appear in an address or in the console. ".eyJ" is in every token. */
const SECRETS = [PASSWORD, '.eyJ'];

/** Journeys that also fail if a secret appears in an address or in the console. */
export const test = journey.extend<{ secrecy: void }>({
  secrecy: [
    async ({ page, backend }, use) => {
      const seen: string[] = [];
      page.on('request', (request) => seen.push(request.url()));
      page.on('console', (message) => seen.push(message.text()));
      await use();
      const secrets = [...SECRETS, ...(await backend.outbox()).map(({ code }) => code)];
      journey.expect(seen.filter((line) => secrets.some((secret) => line.includes(secret)))).toEqual([]);
    },
    { auto: true },
  ],
});

export const toast = (page: Page, key: string): Locator => page.locator('app-toaster').getByText(text(key));

/** Presses a button of the menu. Opens the menu first, unless it is open already: after a sign-in it still is. */
export async function pressInMenu(page: Page, key: string): Promise<void> {
  const menu = page.locator('app-menu');
  if (!(await menu.isVisible())) {
    await page.getByRole('button', { name: text('quenvo.core.footer.more'), exact: true }).click();
  }
  await menu.getByRole('button', { name: text(key), exact: true }).click();
}
