/*
 * Takes a visitor through registration and the confirmation of the e-mail address, in a browser
 * against a backend whose failures and mails the tests control. openRegistration shows the form
 * and register fills and sends it. After that the app stays at /mail-verif until typeCode or
 * pasteCode has entered the code, which the tests read from backend.outbox(). A failure prepared
 * with backend.next is used up by the next request of that name, so it has to be prepared directly
 * before the step it is meant for.
 */
import type { App } from '../support/app.ts';
import { expect, PASSWORD, signIn, signInWindow, test, text, toast, type Page } from './ways-in.ts';

const TOKEN = '/auth/realms/quenvo/protocol/openid-connect/token';
/**
 * The registration fields are looked up with exact: true, so the star after the translated label
 * has to be part of the name.
 */
const label = (name: string) => `${text(`account.auth.register.fields.${name}`)} *`;

async function register(page: Page, email: string): Promise<void> {
  const field = (name: string) => signInWindow(page).getByRole('textbox', { name: label(name), exact: true });
  await field('firstName').fill('Ada');
  await field('lastName').fill('Roux');
  await field('email').fill(email);
  await field('password').fill(PASSWORD);
  await field('confirmPassword').fill(PASSWORD);
  // The date is picked, not typed: a click on the empty field opens a picker, and its button
  // accepts the date on offer. If the same form is sent again and still holds its date, the picker
  // is left alone.
  if (!(await field('birthdate').inputValue())) {
    await field('birthdate').click();
    await page.getByRole('button', { name: text('other.validate') }).click();
  }
  await signInWindow(page)
    .getByRole('button', { name: text('account.auth.register.button') })
    .click();
}

async function openRegistration(app: App): Promise<Page> {
  const page = await app.open('/account');
  await page.getByRole('tab', { name: text('account.auth.credentials.header.register.tab') }).click();
  return page;
}

/** Pastes a code as copied from the mail, with the words around it. */
const pasteCode = async (page: Page, words: string) => {
  const field = page.getByRole('textbox', { name: text('emailVerif.code') });
  // evaluate runs in the browser, where DataTransfer and ClipboardEvent exist, so the words are
  // handed over as an argument. A dispatched event is no real paste and the browser inserts
  // nothing by itself: the field gets a value only if the app's own handler reads clipboardData.
  // fill() would pass that handler by.
  await field.evaluate((input, copied) => {
    const clipboardData = new DataTransfer();
    clipboardData.setData('text/plain', copied);
    input.dispatchEvent(new ClipboardEvent('paste', { clipboardData, bubbles: true, cancelable: true }));
  }, words);
  await page.getByRole('button', { name: text('emailVerif.button') }).click();
};

/**
 * fill replaces what the field holds, so a wrong code needn't be cleared before the next one is
 * entered.
 */
const typeCode = async (page: Page, code: string) => {
  await page.getByRole('textbox', { name: text('emailVerif.code') }).fill(code);
  await page.getByRole('button', { name: text('emailVerif.button') }).click();
};

test('a refused registration shows the reason, and the form can be sent again', async ({ app }) => {
  const page = await openRegistration(app);
  // The address decides which refusal comes back. All rounds use the same open form, so each one
  // after the first also shows that a refusal leaves the form usable, and the last address then
  // gets through.
  for (const [email, reason] of [
    ['complete@example.org', 'emailAlreadyExist'],
    ['password-format@example.org', 'passwordFormat'],
    ['unknown@example.org', 'unknown'],
  ] as const) {
    await register(page, email);
    await expect(toast(page, `account.auth.register.errors.${reason}`)).toBeVisible();
  }
  await register(page, 'ada@example.org');
  await expect(page).toHaveURL(/\/mail-verif$/);
});

test('a passenger can sign in although the first sign-in after registration failed', async ({ app, backend, expectErrors }) => {
  expectErrors(/Failed to get user token/);
  const page = await openRegistration(app);
  await expect.poll(() => backend.log(TOKEN)).not.toEqual([]); // the visitor's token has been requested
  // Prepared any earlier, the 503 could be spent on the visitor's token, and the sign-in after the
  // registration would succeed.
  await backend.next({ name: TOKEN, status: 503 });
  await register(page, 'ada@example.org');
  await expect(toast(page, 'account.auth.register.errors.notSignedIn')).toBeVisible();
  // The account exists by now and only the sign-in failed, so the window changes to the login form
  // and keeps the address. Registering again would be the wrong way out, as the address is taken.
  await expect(signInWindow(page).getByRole('textbox', { name: text('account.auth.login.fields.email') })).toHaveValue(
    'ada@example.org',
  );
  await signIn(page, 'ada@example.org');
  await expect(page).toHaveURL(/\/mail-verif$/);
});

test('a new passenger enters the account after confirming their e-mail address', async ({ app, backend, expectErrors }) => {
  // Both errors are provoked below: the first by the code 999999, the second by the token request
  // that is answered with 500.
  expectErrors(/Wrong code|no new token/);
  const page = await openRegistration(app);
  await register(page, 'ada@example.org');
  await expect(toast(page, 'emailVerif.toaster.sendAgain')).toBeVisible();
  await expect(page.getByRole('textbox', { name: text('account.formMail') })).toHaveValue('ada@example.org');
  // The registration has sent one mail by itself. The count of 2 further down therefore proves
  // that the button sent another.
  expect(await backend.outbox()).toHaveLength(1);

  // Five digits get the message noCode, while six digits that don't match get codeError. 999999
  // can't be right by chance, since the code expected below starts with 0.
  await typeCode(page, '12345');
  await expect(toast(page, 'emailVerif.toaster.noCode')).toBeVisible();
  await typeCode(page, '999999');
  await expect(toast(page, 'emailVerif.toaster.codeError')).toBeVisible();
  await page.getByRole('button', { name: text('emailVerif.sendAgain') }).click();
  await expect.poll(backend.outbox).toHaveLength(2);

  const code = (await backend.outbox()).at(-1)?.code ?? '';
  // The leading zero matters: treated as a number, 012345 would become 12345 and be one digit
  // short.
  expect(code).toMatch(/^0/);
  await backend.next({ name: TOKEN, status: 500 }); // the first request for the new token fails, and is repeated
  // For the code 012345 the pasted words are "Code : 012 345". The app has to drop the word, the
  // colon and the spaces but keep the zero, and the log of ValidateEmailCode shows whether exactly
  // 012345 was sent.
  await pasteCode(page, `Code : ${code.slice(0, 3)} ${code.slice(3)}`);
  await expect(toast(page, 'emailVerif.toaster.success')).toBeVisible();
  await expect(page).toHaveURL(/\/account$/);
  expect((await backend.log('ValidateEmailCode')).at(-1)?.variables).toEqual({ code });
  await app.go('/account/agreements');
  // The count is checked again until the first checkbox is there, so the agreements have time to
  // load.
  await expect(page.getByRole('checkbox')).not.toHaveCount(0);
});

test('the code for the e-mail address stays valid after a restart of the app', async ({ signInAs, app, backend }) => {
  const page = await signInAs('unverified');
  // This message tells that the mail is out, so the outbox can be read further down without
  // waiting.
  await expect(toast(page, 'emailVerif.toaster.sendAgain')).toBeVisible();
  await app.go('/home');
  const code = (await backend.outbox()).at(-1)?.code ?? '';
  // The code field is there although /home was opened, because the app asks for the code first.
  // Once it is accepted, the passenger arrives at the page first wanted.
  await typeCode(page, code);
  await expect(page).toHaveURL(/\/home$/);
  // Still one mail: the restart has sent no second code, and the one from before it was accepted.
  expect(await backend.outbox()).toHaveLength(1);
});

test('a passenger with an unconfirmed e-mail address is asked for the code at each start, and can sign out', async ({ app }) => {
  const page = await app.open('/account');
  await signIn(page, 'unverified@example.org');
  await expect(page).toHaveURL(/\/mail-verif$/);
  await expect(signInWindow(page)).toHaveCount(0);
  await app.go('/home');
  await expect(page).toHaveURL(/\/mail-verif$/);
  // Going back from the code page means signing out, as the passenger may not use the account
  // unconfirmed. That is why the message about the logout is expected at /home.
  await page.getByRole('link', { name: text('emailVerif.back') }).click();
  await expect(page).toHaveURL(/\/home$/);
  await expect(toast(page, 'account.logoutSuccess')).toBeVisible();
  // The back button leads neither to the former passenger's address nor to a page without an exit.
  await page.goBack();
  await expect(page).toHaveURL(/\/home$/);
  await expect(page.getByRole('textbox')).toHaveCount(0);
});

test('the focused field stays visible when the keyboard opens', async ({ app }) => {
  const page = await openRegistration(app);
  const field = page.getByRole('textbox', { name: label('confirmPassword'), exact: true });
  await field.click();
  // The lower window height stands for the room the keyboard takes. The field has the focus before
  // the change, and ratio 1 demands that all of it can be seen, not just an edge.
  await page.setViewportSize({ width: 390, height: 544 });
  await expect(field).toBeInViewport({ ratio: 1 });
});
