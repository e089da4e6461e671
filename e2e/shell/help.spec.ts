/*
 * Sends messages to the support through the help sheet, as a visitor and as a signed-in passenger,
 * and compares what reaches the backend with what was typed. The backend's log of
 * CreateContactMessage is the evidence in both tests: it shows that invalid input sends nothing,
 * that a double click sends once, and which group receives the message.
 */
import { expect, test, texts } from '../support/test.ts';
import { openMenu } from '../support/passenger.ts';

const t = texts('fr');

test('a visitor sends a message to the support, once all fields are valid', async ({ app, backend }) => {
  const page = await app.open();
  const { entry } = await openMenu(page);
  await entry('quenvo.core.menu.support').click();
  const sheet = page.locator('app-help-message');
  const field = (key: string) => sheet.getByRole('textbox', { name: t(key), exact: true });
  const send = sheet.getByRole('button', { name: t('help.send') });
  await field('account.formName').fill('Morvan');
  await field('account.formFirstname').fill('Camille');
  await field('help.message').fill('Le bus C3 ne s’arrête plus.');
  // Two invalid values at once: an address whose domain has no ending, and a number of four
  // digits. All other fields are filled, so these two are what holds the message back.
  await field('account.formMail').fill('camille@exemple');
  await field('account.adress.numberPhone').fill('0612');
  await send.click();
  expect(await backend.log('CreateContactMessage')).toEqual([]);

  await field('account.formMail').fill('camille@exemple.fr');
  // Spaces, dots and hyphens are accepted and removed before sending: this becomes +33612345678 in
  // the input below.
  await field('account.adress.numberPhone').fill('+33 6.12-34 56 78');
  // The second click must not send the message again, which the empty rest of the log confirms.
  await send.dblclick();
  await expect(page.getByText(t('help.success'))).toBeVisible();
  await expect(sheet).toHaveCount(0);
  const [{ variables }, ...others] = await backend.log('CreateContactMessage');
  expect(others).toEqual([]);
  expect(variables['input']).toMatchObject({
    group: 'ydv2:tech',
    content: 'Le bus C3 ne s’arrête plus.',
    meta: { phone: '+33612345678', email: 'camille@exemple.fr', lastName: 'Morvan', firstName: 'Camille' },
  });
});

test('a signed-in passenger sends a message to the support of a service, and can retry if it fails', async ({
  app,
  backend,
  expectErrors,
}) => {
  expectErrors(/out of order/);
  const page = await app.open('/help', { edition: 'full', account: 'complete' });
  await page.getByRole('button', { name: `${t('help.serviceContact').trim()} plume` }).click();
  const sheet = page.locator('app-help-message');
  // A signed-in passenger types only the message, as the address comes from the account.
  await expect(sheet.getByRole('textbox')).toHaveCount(1);
  await sheet.getByRole('textbox').fill('Mon titre ne s’affiche plus.');
  await backend.next({ name: 'CreateContactMessage', error: 'out of order' });
  const send = sheet.getByRole('button', { name: t('help.send') });
  await send.click();
  await expect(page.getByText(t('errors.sendReport'))).toBeVisible();
  await send.click();
  await expect(sheet).toHaveCount(0);
  // The failed attempt is logged as well, so the first entry is skipped and the retry is the one
  // compared.
  const [, { variables }] = await backend.log('CreateContactMessage');
  expect(variables['input']).toMatchObject({ group: 'ydv2-ostrel:plume', meta: { email: 'complete@example.org' } });
});
