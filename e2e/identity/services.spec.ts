/*
 * Plays the purchase of mobility services on a demo page, from the sign-in to the answer whether a
 * service is in the order. buy presses the button of a service; for a visitor this leads to the
 * sign-in first, which enter completes together with the new terms. The result is then read
 * through outcome, and reasons for a refusal come as toasts. As toasts can get lost behind one
 * another, silence belongs between a step that shows one and the next that should.
 */
import { join } from 'node:path';
import { expect, test, type Page } from '../support/components.ts';
import { imitatePhone } from '../support/phone.ts';
import { signIn, text, toast } from './ways-in.ts';

/**
 * The path starts from the folder of the tests, so it holds whatever directory they are run from.
 */
const PHOTO = join(import.meta.dirname, '../../assets/images/tuto/accueil.png');

/** Signs in on the network Aubrane, which has new terms for every passenger. */
async function enter(page: Page, account: string): Promise<void> {
  await signIn(page, account);
  const terms = page.locator('app-agreements-client');
  await terms.getByRole('checkbox', { name: 'Partage des données' }).click();
  await terms.getByRole('button', { name: text('quenvo.core.agreements.button') }).click();
  await expect(terms).toHaveCount(0);
  await silence(page);
}

/** Waits until no toast is shown: the next one would be queued, and dropped when the former one closes. */
const silence = (page: Page) => expect(page.locator('app-toaster')).toHaveText('');

const outcome = (page: Page) => page.locator('app-services-demo').getByRole('status');
/**
 * The space after the name keeps "Mob" from matching a longer word that starts alike. The name
 * goes into the expression as it is, so it mustn't contain characters with a meaning there.
 */
const buy = (page: Page, service: string) => page.getByRole('button', { name: new RegExp(`^${service} `) }).click();

test('the shop of a service opens if the service is active, and otherwise a message says why not', async ({ page }) => {
  await page.goto('/demo/identity/services');
  // Nobody is signed in yet, so this press opens the sign-in instead of the shop.
  await buy(page, 'Mob');
  await enter(page, 'subscribed');
  const order = ['Vosca', 'Covoit', 'Citiz', 'Tobrik', 'Izivia', 'Designa', 'Mob'];
  // With a list, toContainText wants items with these texts in this order, but allows further
  // items among them.
  await expect(page.locator('li')).toContainText(order);
  for (const [service, reason] of [
    ['Mob', 'activationMandatory'],
    ['Citiz', 'pendingVerif'],
    ['Izivia', 'bannedVerif'],
    ['Designa', 'suspendedVerif'],
  ]) {
    await buy(page, service);
    await toast(page, `quenvo.core.mobility.${reason}`).click();
    // The text names the service, so the result left by the previous round can't pass for the new
    // one.
    await expect(outcome(page)).toHaveText(`${service}: refused`);
    await silence(page);
  }
  await buy(page, 'Vosca');
  await expect(outcome(page)).toHaveText('Vosca: in the order');
});

test('a passenger activates a service on the way to its shop', async ({ page, backend, expectErrors }) => {
  await page.goto('/demo/identity/services');
  await page.getByRole('button', { name: 'Sign in' }).click();
  await enter(page, 'complete');
  await buy(page, 'Covoit');
  const sheet = page.locator('app-covoit-activation');
  const activate = sheet.getByRole('button', { name: text('covoit.activate') });
  // Pressed with nothing filled in, the button must name what is missing, one picture and two
  // documents, and scroll to the first message.
  await activate.click();
  await expect(sheet.getByText(text('form.missing.picture'))).toBeInViewport();
  await expect(sheet.getByText(text('form.missing.document'))).toHaveCount(2);

  const choosers = sheet.locator('input[type=file]');
  expectErrors(/cannot be decoded/);
  // The wait starts before the file is chosen and isn't awaited yet; otherwise the console line
  // could be written before anyone listens.
  const report = page.waitForEvent('console', (line) => line.text().startsWith('[Picture capture fail - warning]'));
  // Name and type say PNG but the bytes are no image, so the file gets as far as the decoding and
  // fails there. The window for adjusting a picture must then stay closed.
  await sheet
    .getByLabel(text('account.changePicture'))
    .setInputFiles({ name: 'a.png', mimeType: 'image/png', buffer: Buffer.from('broken') });
  expect(await (await report).args()[1].jsonValue()).toMatchObject({ message: 'ADD_PICTURE' });
  await expect(page.locator('app-my-picture')).toHaveCount(0);
  // Each photo opens app-my-picture and has to be confirmed there before the next chooser can be
  // used, hence one at a time.
  for (let i = 0; i < (await choosers.count()); i++) {
    await choosers.nth(i).setInputFiles(PHOTO);
    await page
      .locator('app-my-picture')
      .getByRole('button', { name: text('other.validate') })
      .click();
    await expect(page.locator('app-my-picture')).toHaveCount(0);
  }
  // Three captures are the picture and two documents. Only the documents go out as addDocument,
  // which is why the log is expected to hold 2.
  await expect(sheet.locator('app-documents .captured app-icon')).toHaveCount(3);
  await sheet.getByRole('checkbox', { name: 'Conditions générales d’utilisation' }).click();
  await activate.click();
  await expect(outcome(page)).toHaveText('Covoit: in the order');
  expect(await backend.log('addDocument')).toHaveLength(2);
});

test('a passenger who refuses the camera hears why no picture can be taken', async ({ page }) => {
  const refused = () => ({ camera: 'denied', photos: 'denied' });
  // The answers must be in place before the page loads. Checking and requesting both report a
  // refusal, so asking the passenger again changes nothing.
  await imitatePhone(page, { plugins: { Camera: { checkPermissions: refused, requestPermissions: refused } } });
  await page.goto('/demo/identity/services');
  // The page greets with a toast of its own. It has to be gone before the camera is tried, or the
  // reason for the refusal might never be shown.
  await page.locator('app-toaster').getByText('Aubrane').click();
  await silence(page);
  await page.getByLabel(text('account.changePicture')).click();
  await expect(page.getByText(text('errors.picture.autorisationDenied'))).toBeVisible();
});
