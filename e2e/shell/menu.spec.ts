import type { Page } from '@playwright/test';
import { expect, test } from '../support/test.ts';
import { closeToast, openMenu, signIn, text, toHome } from './visitor.ts';

const item = (page: Page, key: string) => page.locator('app-menu').getByRole('button', { name: text(key), exact: true });

test('the menu knows who opens it, and remembers what was closed in it', async ({ page }) => {
  await toHome(page);
  await openMenu(page);
  await expect(item(page, 'account.notifications.settings.title')).toHaveCount(0);
  await item(page, 'menu.connect').click();
  await signIn(page, 'complete@example.org');
  await expect(page.getByText('Camille Morvan')).toBeVisible();
  await expect(item(page, 'account.notifications.settings.title')).toBeVisible();

  const lines = item(page, 'schedule.lines');
  await item(page, 'quenvo.core.menu.publicTransport').click();
  await expect(lines).toHaveCount(0);
  await page.getByRole('button', { name: text('aria.modal.close') }).click();
  await openMenu(page);
  await expect(item(page, 'quenvo.core.menu.publicTransport')).toHaveAttribute('aria-expanded', 'false');
});

test('a sign-out that the server does not hear can be tried again', async ({ page, backend }) => {
  await toHome(page);
  await openMenu(page);
  await item(page, 'menu.connect').click();
  await signIn(page, 'complete@example.org');
  await closeToast(page, text('account.happyToSeeYou'));
  await backend.control('down', { down: true });
  await item(page, 'menu.disconnect').click();
  await expect(page.getByText(text('errors.errorGraphQL'))).toBeVisible();
  await closeToast(page, text('errors.errorGraphQL'));
  await backend.control('down', { down: false });
  await item(page, 'menu.disconnect').click();
  await expect(page.getByText(text('account.logoutSuccess'))).toBeVisible();
  await expect(page.locator('app-menu')).toHaveCount(0);
});
