import AxeBuilder from '@axe-core/playwright';
import { expect, test, type Page } from '../support/components.ts';

/** The pages are dealt out to as many tests, which run side by side; a new page falls to one of them by itself. */
const HANDS = 9;

for (let hand = 0; hand < HANDS; hand++) {
  test(`nothing on the components’ pages keeps anybody out (${hand + 1} of ${HANDS})`, async ({ page }) => {
    test.slow();
    // Whatever fades in would be judged half-way.
    await page.emulateMedia({ reducedMotion: 'reduce' });
    await page.goto('/');
    const links = page.getByRole('listitem').getByRole('link');
    await links.first().waitFor();
    const addresses = await links.evaluateAll((all) => all.map((link) => link.getAttribute('href') ?? ''));
    // Asked again until it holds: parts of a page are still coming when its heading stands.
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
    // Spoken names put into words what a row shows in badges and figures.
    .disableRules('label-content-name-mismatch')
    // In the page itself, which has no frames: twice as fast.
    .setLegacyMode()
    .analyze();
  const grave = violations.filter(({ impact }) => impact === 'serious' || impact === 'critical');
  return grave.flatMap(({ id, nodes }) => nodes.map(({ html }) => `${id}: ${html}`));
}
