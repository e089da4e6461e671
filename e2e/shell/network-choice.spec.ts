import { expect, test } from '../support/test.ts';
import { acceptTerms, openMenu, text } from './visitor.ts';

test.use({ edition: 'full', permissions: ['geolocation'], geolocation: { longitude: 5.98, latitude: 47.28 } });

test('the passenger is found on a network, or picks another one', async ({ page }) => {
  await page.goto('/');
  await page.getByRole('button', { name: text('other.yes') }).click();
  await expect(page.getByText(text('firstStep.chatbotFounded.text'))).toContainText('Aubrane');
  await page.getByRole('button', { name: text('firstStep.chatbotFounded.chooseCity') }).click();
  const picker = page.locator('app-network-picker');
  await expect(picker.getByRole('listitem').first()).toContainText('Aubrane');
  await picker.getByRole('textbox').fill('ost');
  await expect(picker.getByRole('listitem')).toHaveText([/Ostrel/]);
  await picker.getByRole('listitem').getByRole('button').click();
  await acceptTerms(page);
  await expect(page).toHaveURL(/\/home$/);
  await openMenu(page);
  await expect(page.locator('app-menu').getByText('Ostrel')).toBeVisible();
});

test('a longer list has pages without doubles', async ({ page }) => {
  await page.goto('/');
  await page.getByRole('button', { name: text('other.no') }).click();
  const rows = page.locator('app-network-picker').getByRole('listitem');
  await expect(rows).toHaveCount(50);
  await rows.last().scrollIntoViewIfNeeded();
  await expect(rows).toHaveCount(65);
  const names = await rows.allInnerTexts();
  expect(new Set(names).size).toBe(names.length);
});

test('without a position the conversation goes back to its question', async ({ page, context }) => {
  await context.clearPermissions();
  await page.goto('/');
  await page.getByRole('button', { name: text('other.yes') }).click();
  await expect(page.getByText(text('quenvo.core.toaster.message.errorGeoloc'))).toBeVisible();
  await expect(page.getByRole('button', { name: text('other.no') })).toBeVisible();
});
