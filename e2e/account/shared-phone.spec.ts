/*
 * Lets two passengers take turns on one phone, without clearing it in between. Each changes their
 * first name, then the first one deletes their account and the second comes back. What the page
 * shows, what the phone has stored and which mutations the backend received must show no mix of
 * the two. The order matters, since the list of mutations grows from step to step.
 */
import { PASSWORD } from '../../backend/accounts/accounts.seed.ts';
import { signIn } from '../support/passenger.ts';
import { aSafe } from '../support/phone.ts';
import { allStored, stored } from '../support/storage.ts';
import { expect, test, texts } from '../support/test.ts';

const t = texts('fr');

test('passengers on one phone see only their own data, and can delete their account', async ({ app, backend, expectErrors }) => {
  expectErrors(/not implemented|not available|Firebase/i); // the imitated phone only has the plugin for fingerprints
  const page = await app.open('/account', { edition: 'full', phone: { plugins: aSafe() } });
  const press = (key: string) => page.getByRole('button', { name: t(key), exact: true }).click();
  const hear = (key: string) => expect(page.locator('app-toaster').getByText(t(key))).toBeVisible();
  const name = page.locator('app-account-home').getByRole('heading', { level: 1 });
  const form = page.locator('app-manage');
  const firstName = form.getByRole('textbox', { name: t('account.formFirstname'), exact: true });

  // Signs in and waits for the heading, which proves whose data the page shows.
  const comeIn = async (account: string, called: string) => {
    await app.go('/account');
    await signIn(page, account);
    await expect(name).toHaveText(called);
  };
  const leave = async () => {
    await press('account.deconnect');
    await expect(page).toHaveURL(/\/home$/);
  };
  /** All mutations since the last reset, except for statistics. */
  const changes = async () => {
    // Mutations are recognised by the start of their query. Requests without a query count as
    // empty text and drop out. What remains is reduced to pairs of name and variables, which are
    // easy to compare.
    const sent = (await backend.log()).filter(({ body }) =>
      /^\s*mutation/.test((body as { query?: string } | null)?.query ?? ''),
    );
    return sent.filter((change) => change.name !== 'UpdateUserActivity').map((change) => [change.name, change.variables]);
  };
  const call = async (newName: string) => {
    await firstName.fill(newName);
    await press('quenvo.core.account.manage.btnSubmit');
    // Waits for the message of success, so that nobody signs out while the change is still on its
    // way.
    await hear('quenvo.core.account.manage.validation');
  };

  await comeIn('complete', 'Camille Morvan');
  await press('account.myPersonalData');
  await call('Cam');
  await expect(name).toHaveText('Cam Morvan');
  await leave();

  await comeIn('certified', "Awa N'Diaye");
  await press('account.myPersonalData');
  // Takes the second of the edit buttons. Once the question is answered with yes, `call` can fill
  // in the first name.
  await form
    .getByRole('button', { name: t('aria.field.edit') })
    .nth(1)
    .click();
  await press('other.yes');
  await call('Awa Rose');
  await leave();
  // Each change carries its own passenger's id and the first name alone. A value left over from
  // the other passenger would show up here.
  expect(await changes()).toEqual([
    ['UpdateUser', { userId: 'complete', firstName: 'Cam', attributes: {} }],
    ['UpdateUser', { userId: 'certified', firstName: 'Awa Rose', attributes: {} }],
  ]);

  await comeIn('complete', 'Cam Morvan');
  await press('account.conso.wallet');
  // The tickets must have been stored first, or their absence after the deletion would prove
  // nothing.
  await expect.poll(() => stored(page, 'TICKETS')).toBeTruthy();
  await app.go('/account');
  await press('account.deleteMyAccount');
  await press('other.yes');
  await expect(page).toHaveURL(/\/home$/);
  expect(await stored(page, 'TICKETS')).toBeFalsy();
  const kept = await allStored(page);
  // Lists those of the three texts that are still somewhere in the storage. None may be left.
  expect(['complete@', 'Morvan', PASSWORD].filter((secret) => kept.includes(secret))).toEqual([]);
  await app.go('/account');
  // Signing in by fingerprint must fail too, now that the account is deleted.
  await press('account.auth.biometric.button');
  await hear('account.auth.biometric.errorFirstLogin');

  await comeIn('certified', "Awa Rose N'Diaye");
  await press('account.myPersonalData');
  await expect(form.getByRole('textbox', { name: t('account.adress.numberPhone') })).toHaveValue('612345678');
  // The first two changes were compared above. Exactly one may have been added since, the
  // deletion, so the second passenger's return changed nothing.
  expect((await changes()).slice(2)).toEqual([['anonymizeUserMutation', expect.objectContaining({ userId: 'complete' })]]);
});
