/*
 * Drives the demo page of lists with mouse and keyboard, and reads the outcome from the texts that
 * the page prints.
 */
import { expect, test } from '../support/components.ts';

test.beforeEach(({ page }) => page.goto('/demo/design/lists'));

test('widgets are reordered by dragging their handle, and with the arrow keys', async ({ page }) => {
  const order = page.getByTestId('order');
  const handle = (name: string) => page.getByRole('button', { name: `Déplacer ${name}` });
  await handle('Mes favoris').hover();
  await page.mouse.down();
  // The target is measured with the button already down. The pointer then stops 2 pixels below the
  // top of this handle, in several small moves instead of one jump.
  const top = await handle('Mes titres').boundingBox();
  await page.mouse.move(30, (top?.y ?? 0) + 2, { steps: 8 });
  await page.mouse.up();
  await expect(order).toHaveText('favorites 0, tickets 1, nearest 2');

  await handle('Mes favoris').press('ArrowDown');
  await expect(order).toHaveText('tickets 0, favorites 1, nearest 2');
  // The focus has to follow the moved widget, so that the next arrow key moves the same one. The
  // announced position counts from 1, the printed order from 0.
  await expect(handle('Mes favoris')).toBeFocused();
  await expect(page.getByText('Mes favoris, position 2 sur 3')).toBeAttached();
});

test('in a list of lines, the star adds a favourite, and a tap on a row selects its line', async ({ page }) => {
  const line = page.getByRole('button', { name: /^Ligne A - Port Fluvial/ }).first();
  await page.getByRole('button', { name: 'Ajouter aux favoris A', exact: true }).first().click();
  await expect(page.getByRole('button', { name: 'Retirer des favoris A', exact: true }).first()).toBeVisible();
  await line.click();
  await expect(page.getByTestId('tapped')).toHaveText('Port Fluvial');
});
