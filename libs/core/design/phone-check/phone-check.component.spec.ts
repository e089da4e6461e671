/*
 * Follows a phone number through its form field: it is typed, written into the form with its dial
 * code, saved, and verified with a code sent by SMS. Each test draws the field with drawPhone()
 * and acts through its helpers. Saving, sending and checking are mocks shared by all tests;
 * beforeEach() makes them succeed, and a test overrides the one that it wants to fail or wait.
 */
import { FormControl, Validators } from '@angular/forms';
import { asUnsent } from '@core/api/is-answer';
import { aUser } from '@core/foundation/passenger/user-state.fixture';
import { account, drawField, sendValidate, toast, user, validatePhone } from '@core/design/inputs/form-input.fixture';

const RECEIVE = 'account.phone.receiveCode';
const RESEND = 'account.phone.resendSMSCode';
/**
 * The code has an ion-input of its own; a plain "ion-input" in these tests means the one of the
 * phone number.
 */
const CODE = 'app-phone-check ion-input';
const phoneCodeValidated = vi.fn();

/**
 * Draws the field within a form that has other controls too, and returns helpers for typing.
 * `isOffered` is a function, so that it looks at the DOM as it is when called.
 */
const drawPhone = async (phone = '', inputs = {}) => {
  const controls = {
    phone: new FormControl(phone, Validators.required),
    phone_certified: new FormControl(false),
    firstName: new FormControl('As it was when the form was made'),
    lastName: new FormControl('7', Validators.pattern(/^\D*$/)),
  };
  // Together with the digit that its pattern forbids, this makes the last name an invalid, unsaved
  // change. Requesting a code must neither be stopped by it nor save it.
  controls.lastName.markAsDirty();
  const field = await drawField(controls, { inputType: 'selectPhone', ...inputs }, { phoneCodeValidated });
  // The phone library is loaded with the first field.
  await vi.dynamicImportSettled();
  // Waits a second time, so that what depends on the loaded library is drawn too.
  await field.fixture.whenStable();
  const typePhone = async (text: string) => {
    await field.type(text);
    await vi.dynamicImportSettled();
    await field.fixture.whenStable();
  };
  const typeCode = (code: string) => field.type(code, CODE);
  return { ...field, typePhone, typeCode, isOffered: () => !!field.find('app-phone-check .box') };
};
/**
 * Carries the name that Apollo Client gives to GraphQL errors in an answer, so it stands for a
 * refused code and not for a lost connection.
 */
const refusal = Object.assign(new Error('Wrong code'), { name: 'CombinedGraphQLErrors' });
/**
 * In the order of their appearance, so `at(-1)` is the latest message.
 */
const toasts = () => toast.mock.calls.map(([{ content }]) => content);

beforeEach(() => {
  // mockReset() also drops answers that an earlier test queued or left pending.
  for (const mock of [toast, sendValidate, validatePhone, phoneCodeValidated]) mock.mockReset();
  for (const mock of [sendValidate, validatePhone, account.getAttributeCertification]) mock.mockResolvedValue({});
  user.set(aUser());
  // Writes the number into the user as well, so that whatever reads the user after saving finds
  // the new number.
  account.update.mockReset().mockImplementation(async ({ phone }: { phone: FormControl<string> }) => {
    user.set(aUser({ attributes: { ...aUser().attributes, phone: phone.value } }));
  });
});

it('writes the phone number with its dial code into the form, and offers to verify a valid one', async () => {
  const { form, find, typePhone, isOffered } = await drawPhone();
  expect(form.value.phone).toBe('');
  await typePhone('061122334');
  // One digit short: the leading 0 gives way to +33, and the form already holds the number, but no
  // verification is offered.
  expect([form.value.phone, isOffered()]).toEqual(['+3361122334', false]);
  await typePhone('0611223344');
  expect([form.value.phone, isOffered(), find('ion-input').value]).toEqual(['+33611223344', true, '611223344']);
  expect(find('.field-frame__caption').textContent).toContain('À vérifier');
  // "+33655667788", typed on a keyboard without "+"
  await typePhone('33655667788');
  // The leading 33 is taken as the dial code, not as part of the national number, so the field
  // shows only the rest.
  expect([form.value.phone, isOffered(), find('ion-input').value]).toEqual(['+33655667788', true, '655667788']);
  await typePhone('');
  // An emptied field gives an empty string rather than a bare "+33", so the `required` validator
  // still rejects it.
  expect([form.value.phone, isOffered(), form.controls.phone.valid]).toEqual(['', false, false]);
});

// Spaces and hyphens are dropped, and a leading 00 counts as "+". The last row has an unknown dial
// code: the country stays at +33 and the text stays as typed, while the form gets "+99912".
it.each([
  ['+32 470 12 34 56', '+32470123456', '+32', '470123456'],
  ['0032470123456', '+32470123456', '+32', '470123456'],
  ['+212 612-345678', '+212612345678', '+212', '612345678'],
  ['+999 12', '+99912', '+33', '+999 12'],
])('sets the country from the dial code of the typed number %s', async (pasted, fullNumber, code, shown) => {
  const { form, find, typePhone } = await drawPhone();
  await typePhone(pasted);
  expect([form.value.phone, find('ion-input').value]).toEqual([fullNumber, shown]);
  expect(find('app-input-countrycode').textContent?.trim()).toBe(code);
});

it('keeps a stored phone number unchanged, also from a country that isn’t offered', async () => {
  const { form, find, isOffered } = await drawPhone('+212612345678');
  // Showing a stored number must not count as a change by the passenger, so the form isn't dirty.
  expect([form.value.phone, form.dirty, isOffered()]).toEqual(['+212612345678', false, true]);
  expect([find('app-input-countrycode').textContent?.trim(), find('ion-input').value]).toEqual(['+212', '612345678']);
});

it('shows that a phone number is incomplete once the passenger has left the field', async () => {
  const { fixture, form, find, typePhone } = await drawPhone();
  await typePhone('06 12 34');
  // The control is invalid already; only the message waits for the blur.
  expect([find('.form-error'), form.controls.phone.valid]).toEqual([null, false]);
  find('ion-input').dispatchEvent(new CustomEvent('ionBlur', { bubbles: true }));
  await fixture.whenStable();
  expect(find('.form-error').textContent).toContain('Merci de saisir un numéro de téléphone valide');
});

it.each([
  ['without a check', { withoutVerif: true }],
  ['of a fixed number', { editable: false }],
])('offers no verification in a phone field %s', async (_, inputs) => {
  const { isOffered, form } = await drawPhone('+33611223344', inputs);
  expect([isOffered(), form.value.phone]).toEqual([false, '+33611223344']);
});

it('saves only the phone number, sends the code, and marks the number as verified after the right code', async () => {
  const { find, form, press, typePhone, typeCode, isOffered } = await drawPhone();
  await typePhone('0611223344');
  await press(RECEIVE);
  // Vitest numbers calls across all mocks, so this proves that the number is saved before the code
  // is requested.
  expect(account.update.mock.invocationCallOrder[0]).toBeLessThan(sendValidate.mock.invocationCallOrder[0]);
  expect(account.update).toHaveBeenCalledExactlyOnceWith({ phone: form.controls.phone });
  // Five digits aren't sent; the sixth starts the check without a button. The code has to stay a
  // string, or its leading zero would be lost.
  await typeCode('01234');
  expect(validatePhone).not.toHaveBeenCalled();
  await typeCode('012345');
  expect(validatePhone).toHaveBeenCalledExactlyOnceWith({ code: '012345' });
  expect(toasts()).toEqual(['account.phone.codeSended', 'account.phone.verified']);
  // After the right code, the number can no longer be edited and the offer disappears.
  expect([form.value.phone_certified, find('ion-input').readonly, isOffered()]).toEqual([true, true, false]);
  expect(phoneCodeValidated).toHaveBeenCalledOnce();
  expect(account.getAttributeCertification).toHaveBeenCalledOnce();
});

it('refuses the code if the phone number has changed since it was sent', async () => {
  const { find, press, typePhone, typeCode } = await drawPhone();
  await typePhone('0611223344');
  await press(RECEIVE);
  await typePhone('0655667788');
  await typeCode('134120');
  // The code belongs to the number that was saved first, so it is refused without a request, and
  // its input is emptied.
  expect(validatePhone).not.toHaveBeenCalled();
  expect([toasts().at(-1), find(CODE).value]).toEqual(['account.phone.noGoodCode', null]);
  sendValidate.mockReturnValueOnce(new Promise(() => undefined)); // on a slow connection, the SMS arrives before the answer
  await press(RESEND);
  await typeCode('134120');
  // The code is accepted although the request to send it never settles, so the check can't depend
  // on that answer. The two updates are one for each number.
  expect([account.update.mock.calls.length, toasts().at(-1)]).toEqual([2, 'account.phone.verified']);
});

it('locks the phone number and sends no further code while one is being checked', async () => {
  const { find, press, typePhone, typeCode } = await drawPhone();
  await typePhone('0611223344');
  await press(RECEIVE);
  let refuse!: () => void;
  // The executor runs as soon as the promise is created, so `refuse` is set before the code is
  // typed.
  validatePhone.mockReturnValue(new Promise((_, reject) => (refuse = () => reject(refusal))));
  await typeCode('134120');
  expect(find('ion-input').readonly).toBe(true);
  await press(RESEND);
  // The single call is the one from the first request; pressing again during the check adds none.
  expect(sendValidate).toHaveBeenCalledOnce();
  refuse();
  // The refusal passes through several promise steps, so the test polls until the field is
  // unlocked.
  await vi.waitFor(() => expect(find('ion-input').readonly).toBe(false));
  expect(toasts().at(-1)).toBe('account.phone.noGoodCode');
});

it.each([
  ['the number can’t be saved', account.update],
  ['the code can’t be sent', sendValidate],
])('lets the passenger request the code again if %s', async (_, request) => {
  const { find, press, typePhone } = await drawPhone();
  await typePhone('0611223344');
  // Only the first call fails. The second press falls back to the answer set in beforeEach() and
  // succeeds.
  request.mockRejectedValueOnce(asUnsent(new Error('offline')));
  await press(RECEIVE);
  // Nothing may stay marked as busy after the failure, as the passenger has to be able to press
  // again.
  expect([toasts(), find('[aria-busy]')]).toEqual([['account.phone.codeSendedError'], null]);
  await press(RECEIVE);
  expect(toasts().at(-1)).toBe('account.phone.codeSended');
});

it('reports an accepted code as verified, even if the account can’t be loaded afterwards', async () => {
  // Keeps the expected error out of the test output and counts it.
  const log = vi.spyOn(console, 'error').mockReturnValue();
  account.getAttributeCertification.mockRejectedValueOnce(new Error('offline'));
  const { press, typePhone, typeCode } = await drawPhone();
  await typePhone('0611223344');
  await press(RECEIVE);
  await typeCode('134120');
  // The failed loading is logged once and doesn't replace the message, because the code itself was
  // accepted.
  expect([toasts().at(-1), log.mock.calls.length]).toEqual(['account.phone.verified', 1]);
});
