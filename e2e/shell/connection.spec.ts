import { expect, test } from '../support/test.ts';
import { openMenu, signIn, text, toHome } from './visitor.ts';

test('a signed-in passenger opens the app while the backend is down, and is known again afterwards', async ({ page, backend, context }) => {
  await toHome(page);
  await openMenu(page);
  await backend.control('tokens', { access: 1, refresh: 3600 });
  await page.getByRole('button', { name: text('menu.connect') }).click();
  await signIn(page, 'complete@example.org');
  await expect(page.getByText('Camille Morvan')).toBeVisible();

  await backend.control('down', { down: true });
  await page.goto('/');
  await expect(page).toHaveURL(/\/home$/);
  await context.setOffline(true);
  await backend.control('down', { down: false });
  await context.setOffline(false);
  await expect(page.getByText(text('other.networkReturn'))).toBeVisible();
  await openMenu(page);
  await expect(page.getByText('Camille Morvan')).toBeVisible();
});
