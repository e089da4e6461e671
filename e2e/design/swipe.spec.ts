/*
 * Drags, presses and taps a knob that confirms something at the end of its track, on a demo page
 * that is loaded anew for each test. The outcome is read from `result`: the first number counts
 * the confirmations that reached the page, the second is the knob's place as a share of its track.
 * A confirmed knob stays busy until one of the page's buttons ends the attempt.
 */
import { expect, test, type Locator, type Page } from '../support/components.ts';

/** Drags the knob by this share of its track. */
const slide = async (page: Page, knob: Locator, share: number): Promise<void> => {
  const track = await knob.locator('..').boundingBox();
  const box = await knob.boundingBox();
  if (!track || !box) throw new Error('no knob to drag');
  const [x, y] = [box.x + box.width / 2, box.y + box.height / 2];
  await page.mouse.move(x, y);
  await page.mouse.down();
  // The track's height stands for the width of the knob, which can't travel the full length. On a
  // track of 300 by 50 pixels, a share of 0.8 moves it by (300 - 50) * 0.8 = 200 pixels.
  await page.mouse.move(x + (track.width - track.height) * share, y, { steps: 5 });
  await page.mouse.up();
};

test.beforeEach(async ({ page }) => {
  await page.goto('/demo/design/swipe');
  // Raw mouse moves don't wait for a button to be ready as `click` does, so the wait happens here.
  await expect(page.getByRole('button', { name: 'Glisse pour valider' }).first()).toBeEnabled();
});

test('a swipe confirms only near its end, and once until the payment window closes or the purchase is refused', async ({
  page,
}) => {
  const knob = page.getByRole('button', { name: 'Glisse pour valider' }).first();
  const result = page.getByTestId('result');
  // A drag of 0.8 returns to 0 and reports nothing, while 0.9 is completed to 1.
  await slide(page, knob, 0.8);
  await expect(result).toHaveText('0 × 0');
  await slide(page, knob, 0.9);
  await expect(result).toHaveText('1 × 1');
  await expect(knob).toHaveAttribute('aria-busy', 'true');
  // The first confirmation is still pending, so Enter must not raise the count.
  await knob.press('Enter');
  await expect(result).toHaveText('1 × 1');
  await page.getByRole('button', { name: 'La fenêtre de paiement se ferme' }).click();
  await expect(knob).not.toHaveAttribute('aria-busy');
  // A drag beyond the end still gives the position 1.
  await slide(page, knob, 1.2);
  await expect(result).toHaveText('2 × 1');
  await page.getByRole('button', { name: 'L’achat est refusé' }).click();
  await expect(result).toHaveText('2 × 0');
  await slide(page, knob, 1);
  await expect(result).toHaveText('3 × 1');
});

test('the swipe button reacts to the arrow keys and Enter, but not to a tap', async ({ page }) => {
  const knob = page.getByRole('button', { name: 'Glisse pour valider' }).first();
  const result = page.getByTestId('result');
  await knob.click();
  await expect(result).toHaveText('0 × 0');
  await knob.press('ArrowRight');
  await expect(result).toHaveText('0 × 0.25');
  await knob.press('Enter');
  await expect(result).toHaveText('1 × 1');
});

test('the swipe button reacts to a press by a screen reader, which looks like a tap', async ({ page }) => {
  const knob = page.getByRole('button', { name: 'Glisse pour valider' }).first();
  const result = page.getByTestId('result');
  // Each row holds the expected count, the size of the contact and the buttons of the click. The
  // texts are thus "0 × 0", "1 × 1" and "2 × 1".
  for (const [count, size, buttons] of [
    [0, 20, 0], // a finger
    [1, 1, 1], // TalkBack
    [2, 0, 0], // VoiceOver
  ]) {
    await knob.dispatchEvent('pointerdown', { width: size, height: size });
    await knob.dispatchEvent('click', { detail: 1, buttons });
    await expect(result).toHaveText(`${count} × ${Math.min(count, 1)}`);
    // Puts the knob back, so that the next row starts from an attempt that has ended.
    await page.getByRole('button', { name: 'L’achat est refusé' }).click();
  }
});

test('a swipe without a connection shows a warning, and is reported to the page only if complete', async ({ page, context }) => {
  const knob = page.getByRole('button', { name: 'Glisse pour valider' }).first();
  const start = await knob.boundingBox();
  await context.setOffline(true);
  await slide(page, knob, 0.5);
  await expect(page.getByText('Tu dois disposer d')).toBeVisible();
  expect(await knob.boundingBox()).toEqual(start);
  await slide(page, knob, 1);
  await expect(page.getByTestId('result')).toHaveText('1 × 1');
});
