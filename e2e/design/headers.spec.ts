/*
 * Follows the links of a page's header to the help page and back, and measures the title of a
 * line's header before and after a scroll.
 */
import { expect, test } from '../support/components.ts';

test('the header of a page leads to the help page, and back to the previous page', async ({ page }) => {
  await page.goto('/');
  await page.getByRole('link', { name: 'Headers' }).click();
  await page.getByRole('button', { name: /^Besoin d.aide/ }).click();
  await expect(page).toHaveURL(/\/help$/);
  await page.goBack();
  await page.getByRole('link', { name: 'Revenir à la page précédente' }).first().click();
  await expect(page.getByRole('heading', { name: 'Components' })).toBeVisible();
});

test('the header of a line stays visible and gets smaller while the page scrolls', async ({ page }) => {
  await page.goto('/demo/shell/headers');
  const title = page.getByRole('heading', { name: 'Ligne C3' });
  await title.scrollIntoViewIfNeeded();
  // The height is polled because it is measured only once per call; 25 pixels separates the large
  // title from the small one.
  await expect.poll(async () => (await title.boundingBox())?.height).toBeGreaterThan(25);
  // The element itself is scrolled, not the window.
  await page.getByTestId('line-page').evaluate((element) => element.scrollTo(0, 200));
  await expect.poll(async () => (await title.boundingBox())?.height).toBeLessThan(25);
  await expect(title).toBeInViewport();
});
