import AxeBuilder from '@axe-core/playwright';
import { expect, test, type Page } from '../support/components.ts';

/** Number of tests among which the pages are divided, so that they run at the same time. */
const HANDS = 9;

for (let hand = 0; hand < HANDS; hand++) {
  test(`the components’ pages have no serious accessibility fault (${hand + 1} of ${HANDS})`, async ({ page }) => {
    test.slow();
    // Without animations: half-transparent texts would fail for their contrast.
    await page.emulateMedia({ reducedMotion: 'reduce' });
    await page.goto('/');
    const links = page.getByRole('listitem').getByRole('link');
    await links.first().waitFor();
    const addresses = await links.evaluateAll((all) => all.map((link) => link.getAttribute('href') ?? ''));
    // Polls until no fault is left, since parts of the page are loaded after its heading.
    const softly = expect.configure({ soft: true });
    for (const address of addresses.filter((_, index) => index % HANDS === hand)) {
      await page.goto(address);
      await page.getByRole('heading', { level: 2 }).first().waitFor();
      await softly.poll(() => findGrave(page), address).toEqual([]);
    }
  });
}

async function findGrave(page: Page): Promise<string[]> {
  const { violations } = await new AxeBuilder({ page })
    // Names for screen readers describe in words what a row shows by badges and numbers.
    .disableRules('label-content-name-mismatch')
    // Checks without an extra page for frames, which takes half the time. These pages have no frames.
    .setLegacyMode()
    .analyze();
  const grave = violations.filter(({ impact }) => impact === 'serious' || impact === 'critical');
  return grave.flatMap(({ id, nodes }) => nodes.map(({ html }) => `${id}: ${html}`));
}
