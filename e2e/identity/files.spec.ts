/*
 * Follows one account on a demo page from the sign-in through the upload of files to its deletion,
 * comparing the page with what the backend has logged.
 */
import { expect, test } from '../support/components.ts';
import { signIn } from './ways-in.ts';

const page1 = { name: 'front.png', mimeType: 'image/png', buffer: Buffer.from('iVBORw0KGgo=', 'base64') };
const page2 = { name: 'back.pdf', mimeType: 'application/pdf', buffer: Buffer.from('%PDF-') };

test('profile picture and documents are uploaded and shown again, and the account can be deleted', async ({ page, backend }) => {
  await page.goto('/demo/identity/account');
  await page.getByRole('button', { name: 'Sign in' }).click();
  await signIn(page, 'complete');
  const picture = page.getByRole('img', { name: 'Profile picture' });
  await expect(picture).toHaveAttribute('src', /no-profile/);

  // The label also fits the picture itself, and files can be set only on an input.
  await page.getByLabel('Profile picture').and(page.locator('input')).setInputFiles(page1);
  // The picture has to come back with exactly the bytes that were chosen.
  await expect(picture).toHaveAttribute('src', `data:image/png;base64,${page1.buffer.toString('base64')}`);
  await page.getByLabel('Pages of an identity card').setInputFiles([page1, page2]);
  await expect(page.getByText('ID_CARD: png, pdf')).toBeVisible();
  // The first upload is the profile picture. It is sent under the name `complete.jpeg`, not under
  // that of the chosen file.
  const [upload] = await backend.log('/upload');
  expect(upload?.body).toMatchObject({ file: { name: 'complete.jpeg' }, config: 'profiles' });

  await page.getByRole('button', { name: 'Delete the account' }).click();
  await expect.poll(async () => (await backend.log('anonymizeUserMutation')).length).toBe(1);
  await expect(page).toHaveURL(/\/home$/);
});
