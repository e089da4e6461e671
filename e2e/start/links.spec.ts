import { openLink } from '../support/phone.ts';
import { expect, test, texts } from '../support/test.ts';
import { openMenu } from '../support/passenger.ts';

test('a link opens its page above the sheet that was left open', async ({ app, expectErrors }) => {
  expectErrors(/not implemented|not available|Firebase|Batch token/i);
  const page = await app.open('/home', { phone: {} });
  const { menu } = await openMenu(page);
  await expect(menu).toBeVisible();
  await openLink(page, 'ostrel://settings');
  await expect(page.getByRole('heading', { name: texts('fr')('header.settings') })).toBeVisible();
  await expect(menu).toHaveCount(0);
});
