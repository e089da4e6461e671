/*
 * Operates the form fields on their demo pages as a passenger would, by typing, tapping or
 * keyboard alone. The tests check both what a field makes of the input and when it is locked: a
 * phone number after its verification, a certified name until its owner confirms the change.
 */
import { expect, test } from '../support/components.ts';

test('a foreign phone number is verified by the code that is sent to it', async ({ page, backend, expectErrors }) => {
  // The wrong code typed below causes this error.
  expectErrors(/Wrong code/);
  await page.goto('/demo/design/phone-check');
  const phone = page.getByRole('textbox', { name: 'Téléphone' }).first();
  await page.getByRole('button', { name: 'Indicatif : France, +33' }).first().click();
  await page.getByRole('button', { name: 'Belgique +32' }).click();
  await expect(page.getByRole('heading', { name: 'Choisis ton indicatif pays' })).toBeHidden();
  await phone.pressSequentially('0470 12 34 56');
  // The spaces and the leading 0 are dropped. With the prefix chosen above, the number becomes
  // +32470123456, to which the message must be addressed.
  await expect(phone).toHaveValue('470123456');
  await page.getByRole('button', { name: 'Recevoir le code' }).click();

  const code = page.getByRole('textbox', { name: 'Code de vérification' });
  // Waits for the field to appear, which it does after the code was requested. Reading the outbox
  // doesn't wait.
  await code.click();
  const [message] = await backend.outbox();
  expect(message.to).toBe('+32470123456');
  // No button is pressed after the digits: typing them is enough to have the code checked.
  await code.pressSequentially('111111');
  await expect(page.getByText('pas vérifié')).toBeVisible();
  await code.click();
  await code.pressSequentially(message.code);
  // Once verified, the number can't be changed and the field for the code disappears.
  await expect(phone).not.toBeEditable();
  await expect(code).toBeHidden();
});

test('a date is picked by keyboard, and the field shows it as day, month and year', async ({ page }) => {
  await page.goto('/demo/design/ds-inputs');
  const birthdate = page.getByRole('textbox', { name: 'Date de naissance' }).first();
  await birthdate.press('Enter');
  const year = page.getByRole('slider', { name: 'Année' });
  await expect(year).toHaveAttribute('aria-valuetext', '2008');
  // One step down leads from 2008 to 2007. Day and month aren't touched, so the field ends up with
  // 01/01/2007.
  await year.press('ArrowDown');
  await expect(year).toHaveAttribute('aria-valuetext', '2007');
  await page.getByRole('button', { name: 'Valider' }).press('Enter');
  await expect(birthdate).toHaveValue('01/01/2007');
});

test('a proposed address fills its field, and a certified name can be edited after a confirmation', async ({ page }) => {
  await page.goto('/demo/design/inputs');
  const address = page.getByRole('textbox', { name: 'Adresse', exact: true });
  await address.pressSequentially('rue des tann');
  await page.getByRole('list', { name: 'Adresses proposées' }).getByRole('button').first().click();
  await expect(address).toHaveValue(/^Rue des Tanneurs, +39940 Ostrel, +France$/);
  // Choosing a proposal also takes the focus from the field, so a phone's keyboard wouldn't stay
  // open.
  await expect(address).not.toBeFocused();

  const name = page.getByRole('textbox', { name: 'Nom', exact: true }).first();
  await expect(name).not.toBeEditable();
  await page.getByRole('button', { name: 'Modifier cette information certifiée' }).click();
  await page.getByRole('button', { name: 'Oui', exact: true }).click();
  await name.fill('Le Goff');
  await expect(name).toHaveValue('Le Goff');
});
