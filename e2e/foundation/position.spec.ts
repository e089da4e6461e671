/*
 * Checks which position the demo page uses: the browser's own, a simulated one, or none. The
 * permission is granted only inside the `describe` block, so the last test runs without it.
 */
import { expect, test } from '../support/components.ts';
import { texts } from '../support/test.ts';

const imprecise = texts('fr')('other.impreciseLocalization');

test.beforeEach(({ page }) => page.goto('/demo/foundation/position'));

test.describe('a passenger who shares their position', () => {
  test.use({ permissions: ['geolocation'], geolocation: { latitude: 47.0212, longitude: 5.3071, accuracy: 20 } });

  test('is located, also after moving, and at a simulated place', async ({ page, context }) => {
    const place = page.getByRole('status').first();
    await page.getByRole('button', { name: 'Watch, then check' }).click();
    await expect(place).toContainText('Rue de la Cité-Jardin');

    // The simulated place takes precedence over the browser's position until the passenger
    // switches back. A check then warns that the position is imprecise, although the browser's own
    // accuracy is 20 metres.
    await page.getByRole('button', { name: 'Simulate a place in town' }).click();
    await expect(place).toContainText('Avenue de la Gare');
    await page.getByRole('button', { name: 'Watch, then check' }).click();
    await expect(page.getByText(imprecise)).toBeVisible();

    // The browser's position changes while the simulated one is in use, so the new one shows up
    // only after the switch back. The latitude is printed with five decimals: 47.0518 becomes
    // 47.05180.
    await context.setGeolocation({ latitude: 47.0518, longitude: 5.3042, accuracy: 20 });
    await page.getByRole('button', { name: 'Back to the real one' }).click();
    await page.getByRole('button', { name: 'Watch, then check' }).click();
    await expect(place).toContainText('47.05180');
  });
});

test('a passenger who doesn’t share their position can still use a simulated place', async ({ page }) => {
  await page.getByRole('button', { name: 'Watch, then check' }).click();
  await expect(page.getByText('No position yet')).toBeVisible();
  await page.getByRole('button', { name: 'Simulate a place in town' }).click();
  await expect(page.getByText('Avenue de la Gare')).toBeVisible();
});
