/*
 * Changes the fare profile three times in one sheet and watches when it can be sent. Documents
 * chosen for one profile must not count for the next, even if loading the list of required
 * documents fails at first.
 */
import { join } from 'node:path';
import { expect, test, texts } from '../support/test.ts';

const t = texts('fr');
const MODAL = 'quenvo.core.modal.profileDocument.';
const PHOTO = join(import.meta.dirname, '../../assets/images/tuto/accueil.png');
const SIDES = ['rectoID', 'versoID'].map((side) => t(`quenvo.core.account.mobilityData.services.${side}`));

test('a fare profile is sent with its own documents only', async ({ app, backend, expectErrors }) => {
  // Announces the error that the failing request further down causes.
  expectErrors(/status code 500/);
  const page = await app.open('/account/manage', { edition: 'full', account: 'complete' });
  const profile = page.locator('app-manage').getByRole('button', { name: t(`${MODAL}input`), exact: true });
  await profile.click();
  const sheet = page.locator('app-profile-document');
  const send = sheet.getByRole('button', { name: t(`${MODAL}send`), exact: true });
  const choose = async (name: string) => {
    const options = page.locator('ion-action-sheet');
    await sheet.locator('ion-select').click();
    await options.getByText(name).click();
    // Waits until the options are gone, so that they don't cover what is tapped next.
    await expect(options).toHaveCount(0);
  };
  await choose('Moins de 26 ans');
  for (const side of SIDES) {
    await sheet.getByLabel(side).setInputFiles(PHOTO);
    await page
      .locator('app-my-picture')
      .getByRole('button', { name: t('other.validate') })
      .click();
    // The picture's window must close before the other side can be chosen.
    await expect(page.locator('app-my-picture')).toHaveCount(0);
  }
  await expect(send).not.toHaveAttribute('aria-disabled');

  await backend.next({ name: 'getRequiredDocumentsByProfiles', status: 500, error: 'out of order' });
  await choose('Tarif solidaire');
  await sheet.getByRole('button', { name: t('other.retry') }).click();
  await expect(sheet.getByLabel(SIDES[0] ?? '')).toBeVisible();
  // Both sides were filled in for the former profile, yet sending is blocked again: the new
  // profile starts without documents.
  await expect(send).toHaveAttribute('aria-disabled', 'true');

  // This profile can be sent without choosing a document.
  await choose('Tout public');
  await send.click();
  await expect(sheet).toHaveCount(0);
  await expect(profile).toHaveValue('Tout public');
});
