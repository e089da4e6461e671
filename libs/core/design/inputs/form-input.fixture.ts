/*
 * Sets up the form field for tests, with the backend and the toasts replaced by mocks. The mocks
 * and the user signal are created once for the module, so tests set or reset them before they call
 * `drawField`. That function registers the providers, builds a form from the given controls, binds
 * inputs and outputs, waits for the first drawing and returns helpers to find, press and type.
 */
import { inputBinding, outputBinding, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormGroup, type AbstractControl } from '@angular/forms';
import { SmsFetchService } from '@core/api/sms/sms-fetch.service';
import { UsersFetchService } from '@core/api/users/users-fetch.service';
import { provideTexts } from '@core/foundation/language/i18n.fixture';
import { provideNetwork } from '@core/foundation/network/network.fixture';
import type { Toast } from '@core/foundation/toasts/toast';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import type { UserState } from '@core/foundation/passenger/user-state';
import { provideUser } from '@core/foundation/passenger/user-state.fixture';
import { UserService } from '@core/identity/user/user.service';
import { provideIonicAngular } from '@ionic/angular/provide';
import { provideTranslateService } from '@ngx-translate/core';
import { FormInputComponent } from './form-input.component';

/**
 * Null means that nobody is signed in. Set it before drawing, because the field reads the
 * certification once, in `ngOnInit`.
 */
export const user = signal<UserState | null>(null);
/**
 * `current` is the very signal above, so a change of `user` also reaches code that asks
 * `UserService`.
 */
export const account = { current: user, update: vi.fn(), getAttributeCertification: vi.fn() };
export const sendValidate = vi.fn();
export const validatePhone = vi.fn();
export const toast = vi.fn<(toast: Toast) => void>();

/** Draws a field for a signed-in user with a faked backend. */
export async function drawField(
  controls: Record<string, AbstractControl>,
  inputs: Partial<Record<keyof FormInputComponent, unknown>>,
  outputs: Partial<Record<keyof FormInputComponent, (value: never) => void>> = {},
) {
  TestBed.configureTestingModule({
    providers: [
      provideTexts(),
      provideTranslateService(),
      provideIonicAngular(),
      { provide: ToasterService, useValue: { enabled: toast, disable: vi.fn() } },
      provideUser(user),
      provideNetwork(),
      { provide: UserService, useValue: account },
      { provide: SmsFetchService, useValue: { sendValidate } },
      { provide: UsersFetchService, useValue: { validatePhone } },
    ],
  });
  const form = new FormGroup(controls);
  // `inputs` comes last and so overrides the defaults. With `{ zip: … }` as controls, `inputModel`
  // becomes `zip`; given several controls, the first one is taken.
  const given = { inputForm: form, inputModel: Object.keys(controls)[0], inputLabel: 'Label', ...inputs };
  const fixture = TestBed.createComponent(FormInputComponent, {
    bindings: [
      ...Object.entries(given).map(([name, value]) => inputBinding(name, () => value)),
      ...Object.entries(outputs).map(([name, listener]) => outputBinding(name, listener)),
    ],
  });
  await fixture.whenStable();
  const host = fixture.nativeElement as HTMLElement;
  return {
    fixture,
    form,
    // The `!` only quiets the type checker: without a match the result is null, which tests use to
    // check that something is absent.
    find: <T extends Element = HTMLIonInputElement>(selector: string) => host.querySelector<T>(selector)!,
    press: async (name: string) => {
      // Queried anew at each press, since buttons come and go with the state of the field.
      const buttons = [...host.querySelectorAll('button')];
      // The label wins over the text, so a button with an icon is found by its label and one like
      // "Voir" by its text. An unknown name throws here.
      buttons.find((button) => (button.ariaLabel ?? button.textContent).trim() === name)!.click();
      await new Promise((resolve) => setTimeout(resolve)); // `app-ds-button` ignores a second press within the same task
      await fixture.whenStable();
    },
    /** Types a text and fires `ionInput`, as Ionic does. Another event is fired after that. */
    type: async (text: string, selector = 'ion-input', event = 'ionInput') => {
      const field = host.querySelector<HTMLIonInputElement>(selector)!;
      // Set before the events, because some handlers read the element's `value` and others the
      // event's `detail`; both have to agree.
      field.value = text;
      field.dispatchEvent(new CustomEvent('ionInput', { bubbles: true, detail: { value: text } }));
      if (event !== 'ionInput') field.dispatchEvent(new CustomEvent(event, { bubbles: true, detail: { value: text } }));
      await fixture.whenStable();
    },
  };
}
