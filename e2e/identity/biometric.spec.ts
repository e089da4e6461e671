/*
 * Walks through the sign-in by fingerprint on an imitated phone: refused at first, possible after
 * a sign-in by password, and gone again once a passenger has declined it.
 */
import { aSafe } from '../support/phone.ts';
import { expect, pressInMenu, signIn, signInWindow, test, text, toast } from './ways-in.ts';

test('a fingerprint signs in a passenger who has allowed it after a sign-in by password', async ({ app, expectErrors }) => {
  // Handed over as a function, so the change further down reaches the phone that is already set
  // up.
  let isWilling = true;
  // The imitated phone has no other plugins, and the tickets aren't loaded yet.
  expectErrors(/not implemented|not available|Firebase|has no answer yet/i);
  const page = await app.open('/account', { edition: 'full', phone: { plugins: aSafe(() => isWilling) } });
  const finger = signInWindow(page).getByRole('button', { name: text('account.auth.biometric.button') });
  await finger.click();
  await expect(toast(page, 'account.auth.biometric.errorFirstLogin')).toBeVisible();
  await signIn(page, 'complete');
  await expect(toast(page, 'account.happyToSeeYou')).toBeVisible();

  await pressInMenu(page, 'menu.disconnect');
  // Waits for the sign-out to reach the home page; its navigation could otherwise overtake the
  // next one.
  await expect(page).toHaveURL(/\/home$/);
  await app.go('/account');
  await finger.click();
  await expect(toast(page, 'account.happyToSeeYou')).toBeVisible();

  isWilling = false;
  await pressInMenu(page, 'menu.disconnect');
  await expect(page).toHaveURL(/\/home$/);
  await app.go('/account');
  await signIn(page, 'certified');
  await expect(toast(page, 'account.happyToSeeYou')).toBeVisible();
  await pressInMenu(page, 'menu.disconnect');
  await expect(page).toHaveURL(/\/home$/);
  await app.go('/account');
  // After another passenger has signed in and declined, the fingerprint opens no account, not even
  // that of the passenger who had allowed it before.
  await finger.click();
  await expect(toast(page, 'account.auth.biometric.errorFirstLogin')).toBeVisible();
});

test('the sign-in sheet has no fingerprint button in a browser', async ({ app }) => {
  const page = await app.open('/account', { edition: 'full' });
  // Makes sure that the sheet is there before the missing button is checked.
  await expect(signInWindow(page).getByRole('button', { name: text('account.auth.login.button') })).toBeVisible();
  await expect(signInWindow(page).getByRole('button', { name: text('account.auth.biometric.button') })).toHaveCount(0);
});
