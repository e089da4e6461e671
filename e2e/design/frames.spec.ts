/*
 * Opens a short sheet, a long one and a list of choices, and closes them in different ways. After
 * each, the dialog or its choices must be gone from the page before the next step begins.
 */
import { expect, test } from '../support/components.ts';

test('a sheet fits its text or scrolls, and closes by its button, a tap beside it or the back button', async ({ page }) => {
  await page.goto('/demo/design/frames');
  const sheet = page.getByRole('dialog');
  await page.getByRole('button', { name: 'Courte' }).click();
  await expect(page.getByText('juste assez haute')).toBeInViewport();
  // Measures repeatedly, as the height may still change while the sheet opens. A short text must
  // not fill the screen.
  await expect.poll(async () => (await sheet.boundingBox())?.height).toBeLessThan(300);
  await page.getByRole('button', { name: 'Fermer la fenêtre modale' }).click();
  await expect(sheet).toHaveCount(0);

  await page.getByRole('button', { name: 'Longue' }).click();
  const last = page.getByRole('button', { name: 'Tout en bas' });
  await expect(last).not.toBeInViewport();
  // Puts the mouse over the sheet's text, so that the wheel scrolls the sheet.
  await page.getByText('Ligne 5', { exact: true }).hover();
  await page.mouse.wheel(0, 5000);
  await expect(last).toBeInViewport();
  // A tap beside the sheet closes it, once its animation has ended.
  await expect(async () => {
    await page.mouse.click(60, 100);
    await expect(sheet).toHaveCount(0, { timeout: 1000 });
  }).toPass();

  // Moves by links within the app, so that there is a history for the back button.
  await page.getByRole('link', { name: 'Components' }).click();
  await page.getByRole('link', { name: 'Frames and sheets' }).click();
  await page.getByRole('button', { name: 'Longue' }).click();
  await expect(sheet).toBeVisible();
  await page.goBack();
  await expect(sheet).toHaveCount(0);

  // Accepts the choice as a radio or as a button, whichever the field shows.
  const answer = page.getByRole('radio', { name: 'Femme' }).or(page.getByRole('button', { name: 'Femme' }));
  await page.getByRole('link', { name: 'Fields', exact: true }).click();
  await page.getByRole('button', { name: 'Civilité' }).press('Enter');
  await expect(answer).toBeVisible();
  await page.goBack();
  await expect(answer).toHaveCount(0);
});
