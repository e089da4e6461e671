import AxeBuilder from '@axe-core/playwright';
import { expect, test, type Page } from '../support/components.ts';

test('nothing on the components’ pages keeps anybody out', async ({ page }) => {
  test.slow();
  // Whatever fades in would be judged half-way.
  await page.emulateMedia({ reducedMotion: 'reduce' });
  await page.goto('/');
  const links = page.getByRole('listitem').getByRole('link');
  await links.first().waitFor();
  const addresses = await links.evaluateAll((all) => all.map((link) => link.getAttribute('href') ?? ''));
  // Asked again until it holds: parts of a page are still coming when its heading stands.
  const softly = expect.configure({ soft: true });
  for (const address of addresses) {
    await page.goto(address);
    await page.getByRole('heading', { level: 2 }).first().waitFor();
    await softly.poll(() => findGrave(page), address).toEqual([]);
  }
});

async function findGrave(page: Page): Promise<string[]> {
  // Spoken names put into words what a row shows in badges and figures.
  const { violations } = await new AxeBuilder({ page }).disableRules('label-content-name-mismatch').analyze();
  const grave = violations.filter(({ impact }) => impact === 'serious' || impact === 'critical');
  return grave.flatMap(({ id, nodes }) => nodes.map(({ html }) => `${id}: ${html}`));
}
