import { expect, test, texts } from '../support/test.ts';
import { openMenu } from './visitor.ts';

const [fr, en] = [texts('fr'), texts('en')];

test('the settings speak the new language at once, and everything does after a restart', async ({ signInAs, backend }) => {
  const page = await signInAs('complete');
  const { entry } = await openMenu(page);
  await entry('menu.optionsApp').click();
  await page.locator('app-setting ion-select').click();
  await page.locator('ion-action-sheet').getByText('Anglais').click();
  await expect(page.getByRole('heading', { name: en('header.settings') })).toBeVisible();
  await expect(page.getByText(fr('header.settings'))).toHaveCount(0);
  await expect.poll(() => backend.log('UpdateUser')).toHaveLength(1);
  await page.reload();
  await expect(page.getByRole('heading', { name: en('header.settings') })).toBeVisible();
  await expect(page.getByRole('navigation', { name: en('aria.footer.title') })).toBeVisible();
});
