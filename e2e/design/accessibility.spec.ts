import AxeBuilder from '@axe-core/playwright';
import { expect, test } from '../support/components.ts';

test('nothing on the components’ pages keeps anybody out', async ({ page }) => {
  test.slow();
  // Whatever fades in would be judged half-way.
  await page.emulateMedia({ reducedMotion: 'reduce' });
  await page.goto('/');
  const links = page.getByRole('listitem').getByRole('link');
  await links.first().waitFor();
  const addresses = await links.evaluateAll((all) => all.map((link) => link.getAttribute('href') ?? ''));
  const found: string[] = [];
  for (const address of addresses) {
    await page.goto(address);
    await page.getByRole('heading', { level: 2 }).first().waitFor();
    // Some fields come in a file of their own.
    await page.waitForLoadState('networkidle');
    // Spoken names put into words what a row shows in badges and figures.
    const { violations } = await new AxeBuilder({ page }).disableRules('label-content-name-mismatch').analyze();
    const grave = violations.filter(({ impact }) => impact === 'serious' || impact === 'critical');
    found.push(...grave.flatMap(({ id, nodes }) => nodes.map(({ html }) => `${address} ${id}: ${html}`)));
  }
  expect(found).toEqual([]);
});
