/*
 * Tests the form field through what it draws and emits, not through its methods. Each test has
 * `drawField` build a form, usually with a single control, then acts through the returned `press`
 * and `type` or by firing Ionic's events, and reads `ion-input`, the buttons or the form. The
 * signed-in user and the toast mock are shared by all tests, so they are set up again before each
 * one. Confirmations and explanations are checked as calls to the toast mock, since no toast is
 * drawn.
 */
import { FormControl, Validators } from '@angular/forms';
import { aUser } from '@core/foundation/passenger/user-state.fixture';
import { drawField, toast, user } from './form-input.fixture';

/**
 * Buttons are found by their translation key, which is what their label holds in these tests.
 * Toast messages, in contrast, are compared as French text.
 */
const EDIT = 'aria.field.edit';
const LOCKED = 'aria.field.locked';
const DELETE = 'aria.field.delete';

beforeEach(() => {
  // The mock lives in the fixture module and would otherwise keep its calls from one test to the
  // next, which breaks the checks for exactly one call.
  toast.mockReset();
  // The component lowercases the name of the control before it looks up the certification, so
  // `lastName` is found as `lastname`.
  user.set(aUser({ certificationAttributes: { birthdate: true, lastname: false } }));
});

// Being read-only and having buttons are decided separately. The emptied birthdate is still
// certified, so it keeps the edit button, but with a length of 0 it counts as not filled and stays
// editable. A filled field of a service is locked without being certified, so it has no button,
// and `deletable` adds none to an uncertified field either.
it.each([
  ['certified', 'birthdate', '14/07/1988', {}, { isReadOnly: true, buttons: [EDIT] }],
  ['certified and fixed', 'birthdate', '14/07/1988', { editable: false }, { isReadOnly: true, buttons: [LOCKED] }],
  ['certified and deletable', 'birthdate', '14/07/1988', { deletable: true }, { isReadOnly: true, buttons: [EDIT, DELETE] }],
  ['certified, emptied', 'birthdate', '', {}, { isReadOnly: false, buttons: [EDIT] }],
  ['not certified', 'lastName', 'Morvan', { deletable: true }, { isReadOnly: false, buttons: [] }],
  ['known to a service', 'lastName', 'Morvan', { isServiceForm: true }, { isReadOnly: true, buttons: [] }],
  ['unknown to a service', 'lastName', '', { isServiceForm: true }, { isReadOnly: false, buttons: [] }],
])('sets read-only state and buttons of a field that is %s: $4', async (_, name, value, inputs, expected) => {
  // The only control is named after the attribute, and `drawField` takes that name as
  // `inputModel`, which the lookup of the certification depends on.
  const { fixture, find } = await drawField({ [name]: new FormControl(value) }, { checkIsCertif: true, ...inputs });
  const buttons = [...(fixture.nativeElement as HTMLElement).querySelectorAll('button')].map((button) => button.ariaLabel);
  expect({ isReadOnly: find('ion-input').readonly, buttons }).toEqual(expected);
});

it('makes a certified field editable only after a confirmation', async () => {
  const { find, press, fixture } = await drawField({ birthdate: new FormControl('14/07/1988') }, { checkIsCertif: true });
  // Opens the confirmation and runs the action at `index` of the latest toast, as a tap on it
  // would. It has to be the latest one, because the test asks twice.
  const answer = async (index: number) => {
    await press(EDIT);
    toast.mock.lastCall![0].actions![index].callback!();
    await fixture.whenStable();
    return find('ion-input').readonly;
  };
  // The action that keeps the lock comes first, while the field is still locked. After the other
  // one the field is editable, and this check would no longer have a locked field to start from.
  expect(await answer(0)).toBe(true);
  expect(await answer(1)).toBe(false);
  expect(toast.mock.lastCall![0]).toMatchObject({ id: 'manage-field', priority: 2, time: null });
});

it.each([
  [undefined, /^Cette information est certifiée/],
  ['other.yes', /^Oui$/],
])('shows why a field is locked, with the given text or the default one (%s)', async (lockClickTradKey, message) => {
  // `editable: false` makes the field read-only and replaces the edit button with the one that
  // explains the lock.
  const inputs = { checkIsCertif: true, editable: false, lockClickTradKey };
  const { press } = await drawField({ birthdate: new FormControl('14/07/1988') }, inputs);
  await press(LOCKED);
  expect(toast).toHaveBeenCalledExactlyOnceWith({ content: expect.stringMatching(message), time: 8000 });
});

it('shows and hides a password by a button, and always marks the field as a password for the browser', async () => {
  const inputs = { inputType: 'password', isPassword: true, smallText: 'Voir' };
  const { find, press } = await drawField({ password: new FormControl('') }, inputs);
  const types = [];
  // Reads the type before each press: `password`, then `text` after one press, then `password`
  // again after two. `autocomplete` has to stay the same throughout.
  while (types.length < 3) {
    const { type, autocomplete } = find('ion-input');
    types.push(`${type} ${autocomplete}`);
    await press('Voir');
  }
  expect(types).toEqual(['password current-password', 'text current-password', 'password current-password']);
});

it('keeps the zeros that begin a number', async () => {
  const withTextChange = vi.fn();
  const { form, type } = await drawField({ zip: new FormControl('') }, { inputType: 'number' }, { withTextChange });
  // Turned into a number, `01000` would become 1000, so both the form and the output must carry
  // the text.
  await type('01000');
  expect(form.value).toEqual({ zip: '01000' });
  expect(withTextChange).toHaveBeenCalledExactlyOnceWith('01000');
});

it('shows an error once the passenger has left the field, and links it to the field for screen readers', async () => {
  const { fixture, find } = await drawField({ name: new FormControl('', Validators.required) }, { inputType: 'text' });
  expect(find('.form-error')).toBeNull();
  // The control is empty and thus invalid from the start; leaving the field is what makes the
  // error visible.
  find('ion-input').dispatchEvent(new CustomEvent('ionBlur', { bubbles: true }));
  await fixture.whenStable();
  expect(find('.form-error').textContent).toContain('Le champ est requis');
  // `ion-input` wraps a native input, and that inner element is the one that takes the focus, so
  // the ARIA attributes are checked there.
  const native = await find('ion-input').getInputElement();
  expect(native.getAttribute('aria-describedby')).toBe(find('app-field-error').id);
  expect(native.getAttribute('aria-invalid')).toBe('true');
});

it('adds no validation rule of its own to a field marked as required', async () => {
  const { form, find } = await drawField({ phone: new FormControl('') }, { inputType: 'tel', isRequired: true });
  // `isRequired` only marks the input. The empty control has no validator, so the form stays
  // valid.
  expect([form.valid, find('ion-input').required]).toEqual([true, true]);
});

it('clears a secret code when its field gets the focus, and reports a new one once it is complete', async () => {
  const withTextChange = vi.fn();
  // Four characters break `maxLength(2)` and the control is touched, so both conditions for an
  // error are met, yet a secret code must show none.
  const control = new FormControl('1234', Validators.maxLength(2));
  control.markAsTouched();
  const { find, type } = await drawField({ secretCode: control }, { inputType: 'secretCode' }, { withTextChange });
  expect(find('.form-error')).toBeNull();
  find('ion-input').dispatchEvent(new CustomEvent('ionFocus', { bubbles: true }));
  // Needs no waiting, since the handler empties the control while the event is being dispatched.
  expect(control.value).toBe('');
  // Fires `ionInput` alone, which must not be reported. The second call adds `ionChange`, and only
  // that one counts as a finished code.
  await type('5678');
  expect(withTextChange).not.toHaveBeenCalled();
  await type('5678', 'ion-input', 'ionChange');
  expect(withTextChange).toHaveBeenCalledExactlyOnceWith('5678');
});

it('offers the three genders in the field "gender", whatever values are given', async () => {
  // A decoy: for a control named `gender` the component uses its own list and never reads
  // `values`.
  const values = [{ id: 1, name: 'x' }];
  const { fixture } = await drawField({ gender: new FormControl(null) }, { inputType: 'select', values });
  const options = [...(fixture.nativeElement as HTMLElement).querySelectorAll('ion-select-option')];
  expect(options.map(({ value }) => value as string)).toEqual(['MALE', 'FEMALE', 'OTHER']);
});

it('disables the form control of a read-only selection', async () => {
  const { form, fixture } = await drawField({ stop: new FormControl('gare') }, { inputType: 'select', readonly: true });
  expect(form.controls['stop'].disabled).toBe(true);
  // `readonly` is a model, so it can be written from outside. The binding made by `drawField`
  // keeps returning the same value and doesn't overwrite this.
  fixture.componentInstance.readonly.set(false);
  await fixture.whenStable();
  expect(form.value).toEqual({ stop: 'gare' });
});
