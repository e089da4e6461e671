/*
 * Checks that typed text alone doesn't make the address control valid, but picking a full address
 * does. The test drives the real component through its DOM with a fake geocoder and a fake clock,
 * and reads the outcome from the form it passed in.
 */
import { inputBinding, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { provideTranslateService } from '@ngx-translate/core';
import { provideTexts } from '@core/foundation/language/i18n.fixture';
import { GeocoderService } from '@core/foundation/geocoding/geocoder.service';
import { UserService } from '@core/identity/user/user.service';
import { RequiredFieldsComponent } from './required-fields.component';

it('accepts an address only once a complete one is selected', async () => {
  vi.useFakeTimers();
  // The leading blank of the first label is gone from the value expected below, while the double
  // space inside stays.
  const search_address = async () => [{ label: ' 12 Rue des Tanneurs,  39940 Ostrel' }, { label: 'Ostrel, Franche-Vallée' }];
  TestBed.configureTestingModule({
    providers: [
      provideTexts(),
      provideTranslateService(),
      { provide: GeocoderService, useValue: { search_address } },
      { provide: UserService, useValue: { current: signal(null) } satisfies Partial<UserService> },
    ],
  });
  const form = new FormGroup({ address: new FormControl('', Validators.required) });
  const fixture = TestBed.createComponent(RequiredFieldsComponent, { bindings: [inputBinding('form', () => form)] });
  const host = fixture.nativeElement as HTMLElement;
  const type = async (text: string) => {
    const detail = { value: text };
    host.querySelector('ion-input')!.dispatchEvent(new CustomEvent('ionInput', { bubbles: true, detail }));
    // Lets timers due within 300 ms fire and their promises settle, so that the suggestions are
    // there when the view is drawn.
    await vi.advanceTimersByTimeAsync(300);
    fixture.detectChanges();
  };
  fixture.detectChanges();
  await type('12 rue');
  expect(form.valid).toBe(false);
  const [address, town] = host.querySelectorAll<HTMLElement>('li button');
  town.click();
  // A town without a street isn't enough.
  expect(form.valid).toBe(false);
  address.click();
  expect([form.value.address, form.dirty]).toEqual(['12 Rue des Tanneurs,  39940 Ostrel', true]);
  // Typing again after a choice drops the accepted address.
  await type('12 rue des t');
  expect(form.valid).toBe(false);
  vi.useRealTimers();
});
