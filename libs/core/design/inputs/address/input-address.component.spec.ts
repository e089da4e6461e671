/*
 * Drives the address field through a real form control, with a mocked geocoder and fake timers.
 * `draw` builds the component and returns helpers which type, let time pass and read what is on
 * screen; the tests chain these in the order a passenger would act. `search_address` and
 * `onChange` are shared by the tests and reset before each one. A typed text takes effect only
 * after a `wait`, because the search is delayed and its answer arrives through a promise.
 */
import { inputBinding, outputBinding } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormControl, FormGroup } from '@angular/forms';
import type { GeocoderResult } from '@core/foundation/geocoding/geocoder-result';
import { GeocoderService } from '@core/foundation/geocoding/geocoder.service';
import { provideTexts } from '@core/foundation/language/i18n.fixture';
import { provideTranslateService } from '@ngx-translate/core';
import { InputAddressComponent, type AddressChange } from './input-address.component';

const search_address = vi.fn<(text: string, withStops: boolean) => Promise<Pick<GeocoderResult, 'label'>[]>>();
const onChange = vi.fn<(change: AddressChange) => void>();
/**
 * Five results against the default limit of three, so the tests can see the list being cut. The
 * leading space shows that a chosen label is trimmed, while the double spaces after the commas
 * must survive.
 */
const STREETS = ['Haute', 'Basse', 'Neuve', 'Vieille', 'Longue'].map((name) => ({ label: ` Rue ${name},  42300 Lyon,  France` }));

beforeEach(() => {
  vi.useFakeTimers();
  search_address.mockReset().mockResolvedValue(STREETS);
  onChange.mockReset();
});
afterEach(() => vi.useRealTimers());

async function draw(inputs: Record<string, unknown> = {}, address = '') {
  TestBed.configureTestingModule({
    providers: [provideTexts(), provideTranslateService(), { provide: GeocoderService, useValue: { search_address } }],
  });
  const form = new FormGroup({ address: new FormControl(address) });
  const given = { formGroup: form, formControlName: 'address', ...inputs };
  const fixture = TestBed.createComponent(InputAddressComponent, {
    bindings: [
      ...Object.entries(given).map(([name, value]) => inputBinding(name, () => value)),
      outputBinding('onChange', onChange),
    ],
  });
  const host = fixture.nativeElement as HTMLElement;
  // Change detection runs first so that pending signal changes can start a search, and again
  // afterwards to render the answer. The async timer call also lets promises settle, which is why
  // `wait(0)` is useful too.
  const wait = async (ms: number) => {
    fixture.detectChanges();
    await vi.advanceTimersByTimeAsync(ms);
    fixture.detectChanges();
  };
  // Without a second argument the text goes to the first `ion-input`, the search field. The parts
  // typed by hand pass their own field.
  const type = (text: string, field = host.querySelector('ion-input')!) => {
    field.value = text;
    field.dispatchEvent(new CustomEvent('ionInput', { bubbles: true, detail: { value: text } }));
  };
  await wait(0);
  return {
    form,
    type,
    wait,
    shown: () => host.querySelector('ion-input')!.value,
    rows: () => [...host.querySelectorAll<HTMLElement>('li button')],
    fieldsByHand: () => [...host.querySelectorAll<HTMLIonInputElement>('app-manual-address ion-input')],
  };
}

it('searches for addresses after a pause in typing, from three characters on', async () => {
  const { type, wait } = await draw();
  type('ru');
  await wait(300);
  expect(search_address).not.toHaveBeenCalled();
  // Each text comes 299 ms after the one before, so the delay starts anew each time. The one
  // further millisecond completes 300 ms for "rue ha" alone, hence a single call.
  for (const text of ['rue', 'rue h', 'rue ha']) {
    type(text);
    await wait(299);
  }
  await wait(1);
  expect(search_address.mock.calls).toEqual([['rue ha', false]]);
});

it('ignores a late answer to a former search', async () => {
  const { type, wait, rows } = await draw();
  // The timer starts here, not when the search is made. The second search begins at 600 ms and
  // this answer arrives at 900 ms, within the 1300 ms that the test waits in all.
  search_address.mockReturnValueOnce(new Promise((answer) => setTimeout(() => answer([{ label: 'late' }]), 900)));
  type('rue');
  await wait(300);
  type('rue haute');
  await wait(1000);
  expect(rows().map((row) => row.textContent?.trim())).not.toContain('late');
});

it('reports a selected address, and leaves the typed text in the form', async () => {
  const { form, type, wait, rows, shown } = await draw();
  type('rue');
  await wait(300);
  expect(rows()).toHaveLength(3);
  rows()[1].click();
  await wait(0);
  // The second row is "Rue Basse". The field shows its trimmed label, but the control still holds
  // "rue": storing the address is left to the caller.
  const value = 'Rue Basse,  42300 Lyon,  France';
  expect(onChange).toHaveBeenCalledExactlyOnceWith({ detail: { value } });
  expect([shown(), form.value.address, rows()]).toEqual([value, 'rue', []]);
});

it.each([
  ['a search without results', () => Promise.resolve([])],
  ['a failed search', () => Promise.reject(new Error('no network'))],
])('shows fields to type the address by hand after %s, until a result is selected', async (_, answer) => {
  // Applies to one search only. The later search for "rue" gets the streets again.
  search_address.mockImplementationOnce(answer);
  const { type, wait, rows, fieldsByHand, shown } = await draw();
  type('nowhere');
  await wait(300);
  const [number, street, city, zip, country] = fieldsByHand();
  for (const [text, field] of [
    ['12', number],
    ['Rue Haute', street],
    ['Lyon, 3e', city],
    ['42300', zip],
    ['Iran', country],
  ] as const) {
    type(text, field);
  }
  expect(onChange).not.toHaveBeenCalled();
  type('France', country);
  const value = '12 Rue Haute,  42300 Lyon 3e,  France';
  expect(onChange).toHaveBeenCalledExactlyOnceWith({ detail: { value } });
  expect(shown()).toBe(value);
  // An address that becomes invalid again is withdrawn by emitting an empty text, which also
  // empties the search field.
  type('Iran', country);
  expect([onChange.mock.lastCall, shown()]).toEqual([[{ detail: { value: '' } }], '']);

  type('rue');
  await wait(300);
  rows()[0].click();
  await wait(0);
  expect([onChange.mock.lastCall![0].detail.value, fieldsByHand()]).toEqual(['Rue Haute,  42300 Lyon,  France', []]);
});

it('never shows the fields to type an address by hand if these are switched off', async () => {
  search_address.mockResolvedValue([]);
  const { type, wait, fieldsByHand } = await draw({ showAddUnknownAddress: false });
  for (const text of ['nowhere', 'nowhere else']) {
    type(text);
    await wait(300);
  }
  expect([fieldsByHand().length, search_address.mock.calls.length]).toEqual([0, 2]);
});

it('searches for a text that is set later, but not for the initial one', async () => {
  const { form, wait, rows, shown } = await draw({}, '1 rue Haute');
  await wait(300);
  expect([shown(), search_address.mock.calls.length]).toEqual(['1 rue Haute', 0]);
  form.setValue({ address: '2 rue Haute' });
  await wait(300);
  expect([shown(), rows().length]).toEqual(['2 rue Haute', 3]);
  rows()[0].click();
  // Stores the emitted address as a screen would do. It equals the last reported one, so it must
  // not start a search and reopen the list.
  form.setValue({ address: shown() as string });
  await wait(300);
  expect(rows()).toEqual([]);
  form.setValue({ address: '3 rue Haute' });
  await wait(300);
  expect(rows()).toHaveLength(3);
});
