/*
 * Holds a card of the carousel for 150 ms and expects it to be marked as pressed afterwards.
 */
import { expect, test } from '../support/components.ts';

test('a slow press selects a card at the edge of the carousel', async ({ page }) => {
  await page.goto('/demo/design/cards');
  const card = page.getByRole('button', { name: '18h / 20h' });
  await card.click({ delay: 150 });
  await expect(card).toHaveAttribute('aria-pressed', 'true');
});
