import { expect, test } from '../support/test.ts';
import { openMenu, text, toHome } from './visitor.ts';

test('a visitor writes to the people who help', async ({ page, backend }) => {
  await toHome(page);
  await openMenu(page);
  await page.getByRole('button', { name: text('quenvo.core.menu.support') }).click();
  const sheet = page.locator('app-help-message');
  const field = (key: string) => sheet.getByRole('textbox', { name: text(key), exact: true });
  const send = sheet.getByRole('button', { name: text('help.send') });
  await field('account.formName').fill('Morvan');
  await field('account.formFirstname').fill('Camille');
  await field('help.message').fill('Le bus C3 ne s’arrête plus.');
  await field('account.formMail').fill('camille@exemple');
  await field('account.adress.numberPhone').fill('0612');
  await send.click();
  expect(await backend.log('CreateContactMessage')).toEqual([]);

  await field('account.formMail').fill('camille@exemple.fr');
  await field('account.adress.numberPhone').fill('0612345678');
  await send.click();
  await expect(page.getByText(text('help.success'))).toBeVisible();
  await expect(sheet).toHaveCount(0);
  const [{ variables }] = await backend.log('CreateContactMessage');
  expect(variables['input']).toMatchObject({
    group: 'ydv2:tech',
    content: 'Le bus C3 ne s’arrête plus.',
    meta: { phone: '0612345678', email: 'camille@exemple.fr', lastName: 'Morvan', firstName: 'Camille' },
  });
});
