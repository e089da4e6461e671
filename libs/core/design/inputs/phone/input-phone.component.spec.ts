/*
 * Checks that the national number on screen and the full number in the form stay in step. `draw`
 * builds the component around a real form, waits until the stored number is processed and returns
 * what a test needs to change the country and read both values. It also resets the shared
 * `onChange` mock, so each test sees only its own calls.
 */
import { inputBinding, outputBinding, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormControl, FormGroup } from '@angular/forms';
import { provideTexts } from '@core/foundation/language/i18n.fixture';
import { InputPhoneComponent, type PhoneChange } from './input-phone.component';
import { FRANCE } from './phone-countries';

const ITALY = { name: 'Italie', iso2: 'it', dialCode: '39' };
const onChange = vi.fn<(change: PhoneChange) => void>();

async function draw(phone: string) {
  onChange.mockReset();
  TestBed.configureTestingModule({ providers: [provideTexts()] });
  const country = signal(FRANCE);
  const form = new FormGroup({ phone: new FormControl(phone) });
  const fixture = TestBed.createComponent(InputPhoneComponent, {
    bindings: [
      inputBinding('formGroup', () => form),
      inputBinding('formControlName', () => 'phone'),
      inputBinding('country', country),
      outputBinding('onChange', onChange),
    ],
  });
  // The first wait lets render hooks and effects start the dynamic import, the second lets the
  // import finish, and the third lets its results be drawn.
  const settle = async () => {
    await fixture.whenStable();
    await vi.dynamicImportSettled();
    await fixture.whenStable();
  };
  await settle();
  const shown = () => (fixture.nativeElement as HTMLElement).querySelector('ion-input')!.value;
  return { country, form, settle, shown, phone: fixture.componentInstance };
}

it('shows a stored number without its dial code, and reports it once', async () => {
  const { shown, form } = await draw('+390612345678');
  // The dial code 39 leads to a country that keeps the leading zero, so only "+39" is cut off.
  expect([shown(), form.value.phone]).toEqual(['0612345678', '+390612345678']);
  expect(onChange).toHaveBeenCalledExactlyOnceWith({ fullPhoneNumber: '+390612345678', isValid: true });
});

it('leaves an empty phone number empty when the country changes', async () => {
  const { country, form, settle } = await draw('');
  country.set(ITALY);
  await settle();
  // With no number shown, `changeCountry` returns before it writes or reports.
  expect([form.value.phone, onChange.mock.calls]).toEqual(['', []]);
});

it('keeps the digits of a phone number when the country changes', async () => {
  const { country, form, settle } = await draw('+33612345678');
  country.set(ITALY);
  await settle();
  // The field shows 612345678, and the new dial code is put before it. No zero is added, hence the
  // invalid result below.
  expect(form.value.phone).toBe('+39612345678');
  expect(onChange).toHaveBeenLastCalledWith({ fullPhoneNumber: '+39612345678', isValid: false });
});

it('clears the shown phone number without changing the form, if the page asks for it', async () => {
  const { phone, form, shown, settle } = await draw('+33612345678');
  // An empty dial code keeps `updateFinalPhoneValue` from calling `report`, which would write to
  // the form.
  phone.updateFinalPhoneValue('', '');
  await settle();
  expect([shown(), form.value.phone]).toEqual(['', '+33612345678']);
});
