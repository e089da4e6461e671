import { expect, test } from '../support/test.ts';
import { openMenu, text, toHome } from './visitor.ts';

test('the settings speak the new language at once, the tabs too, and it stays after a restart', async ({ page }) => {
  await toHome(page);
  await openMenu(page);
  await page.getByRole('button', { name: text('menu.optionsApp') }).click();
  await page.getByRole('combobox').or(page.locator('app-setting ion-select')).first().click();
  await page.getByRole('radio', { name: 'Anglais' }).or(page.getByRole('button', { name: 'Anglais' })).first().click();
  await expect(page.getByRole('heading', { name: text('header.settings', 'en') })).toBeVisible();
  await page.reload();
  await expect(page.getByRole('heading', { name: text('header.settings', 'en') })).toBeVisible();
  await expect(page.getByRole('navigation', { name: text('aria.footer.title', 'en') })).toBeVisible();
});
