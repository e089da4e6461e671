/*
 * Holds the registration form: checks the input, sends it to `RegistrationService` and passes the
 * outcome on to the parent. `submitRegister` blocks a second submit through `registerLoading`,
 * then waits; the service reports success or failure through a callback, which may run after the
 * component is gone. The form itself isn't made of signals, so its events are turned into one,
 * from which `state` derives the flags for the messages.
 */
import { Component, computed, DestroyRef, effect, inject, input, model, output } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup, ReactiveFormsModule, Validators, type ValidatorFn } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { merge } from 'rxjs';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { IconEnum } from '@core/design/icons/icon-enum';
import { birthdateOptions } from '@core/design/inputs/date/date-options';
import { DsInputDatepickerComponent } from '@core/design/inputs/date/ds-input-datepicker.component';
import { DsInputFieldComponent } from '@core/design/inputs/frame/ds-input-field.component';
import { FieldErrorComponent } from '@core/design/inputs/frame/field-error.component';
import { DsInputTextComponent } from '@core/design/inputs/text/ds-input-text.component';
import { BrowserService } from '@core/foundation/browser/browser.service';
import { EnvService } from '@core/foundation/environment/env.service';
import { ValidationPatterns } from '@core/foundation/patterns/validation-patterns';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { toIsoDate } from '@core/identity/account-changes/to-iso-date';
import { PasswordFieldComponent } from '@core/identity/sign-in/password-field.component';
import { SignInStepsService } from '@core/identity/sign-in/sign-in-steps.service';
import { FormValidators } from './form-validators';
import { PasswordCheckerComponent } from './password-checker.component';
import { PASSWORD_PATTERN } from './password-rules';
import { RegistrationService, type RegistrationFailure } from './registration.service';
import { TEST_PERSONA } from './test-persona';

/**
 * Angular's length and pattern checks let an empty value pass, so `required` goes with each of
 * them. `nonNullable` makes a reset return to an empty string instead of null.
 */
const required = (...checks: ValidatorFn[]) =>
  new FormControl('', { nonNullable: true, validators: [Validators.required, ...checks] });

@Component({
  selector: 'app-register',
  imports: [
    DsButtonComponent,
    DsInputDatepickerComponent,
    DsInputFieldComponent,
    DsInputTextComponent,
    FieldErrorComponent,
    PasswordCheckerComponent,
    PasswordFieldComponent,
    ReactiveFormsModule,
    TranslatePipe,
  ],
  templateUrl: './register.component.html',
  styleUrl: './register.component.scss',
})
export class RegisterComponent {
  private readonly registration = inject(RegistrationService);
  private readonly steps = inject(SignInStepsService);
  private readonly toaster = inject(ToasterService);
  private readonly browser = inject(BrowserService);
  private readonly env = inject(EnvService).getEnv();
  private readonly destroyRef = inject(DestroyRef);

  /**
   * Doubles as the lock against a second submit. `submitRegister` leaves it true after a sign-in.
   */
  readonly registerLoading = model(false);
  /** Whether to fill in a test persona. Has no effect outside of builds for development. */
  readonly fillForm = input(false);
  readonly registerSuccess = output<string>();
  /** Emits the e-mail address of a passenger who has an account, but has to sign in by hand. */
  readonly signInNeeded = output<string>();

  protected readonly formRegister = new FormGroup(
    {
      firstName: required(Validators.minLength(2)),
      lastName: required(Validators.minLength(2)),
      birthdate: required(),
      email: required(Validators.pattern(ValidationPatterns.EMAIL)),
      password: required(Validators.pattern(PASSWORD_PATTERN)),
      passwordConfirm: required(Validators.pattern(PASSWORD_PATTERN)),
    },
    FormValidators.MatchValidator('password', 'passwordConfirm'),
  );
  protected readonly datePickerOptions = birthdateOptions();
  protected readonly icons = IconEnum;
  protected readonly testBirthdate = TEST_PERSONA.birthdate;

  private readonly controls = this.formRegister.controls;
  /**
   * Once the group is touched, it sends no further touched event when another control is left. The
   * two password controls are therefore heard directly, as `state` depends on their `touched`.
   */
  private readonly changes = toSignal(
    merge(this.formRegister.events, this.controls.password.events, this.controls.passwordConfirm.events),
  );
  protected readonly state = computed(() => {
    // Read only to depend on it: the values below come from the form, which a computed can't
    // track, so without this line `state` would keep its first result.
    this.changes();
    const { password } = this.controls;
    // A touched, empty password sets both `passwordFails` and `hasRequiredError`.
    return {
      isInvalid: this.formRegister.invalid,
      password: password.value,
      passwordFails: password.touched && password.invalid,
      hasRequiredError: this.hasRequiredError(),
      passwordsDiffer: this.handlePasswordError(),
    };
  });

  constructor() {
    effect(() => this.handleFillForm(this.fillForm()));
  }

  protected async submitRegister(): Promise<void> {
    if (this.formRegister.invalid || this.registerLoading()) return;
    // Read before the wait, so that `email` in the callback is the address that was sent, even if
    // the form changes meanwhile.
    const { firstName, lastName, email, password, birthdate } = this.formRegister.getRawValue();
    this.toaster.disable(); // removes the message about the former attempt
    this.registerLoading.set(true);
    const attributes = { birthdate: toIsoDate(birthdate) };
    // Asked anew at each step, since the component can be destroyed during a wait. Emitting from
    // an output of a destroyed component throws.
    const isHere = () => !this.destroyRef.destroyed;
    const isSignedIn = await this.registration.register(
      { firstName, lastName, email, password, attributes },
      isHere,
      (failure) => {
        if (failure) this.errorWhenRegister(failure);
        else if (isHere()) this.registerSuccess.emit(email);
        // The passenger closed the window or chose another tab while the server answered. Their address has to be confirmed all
        // the same.
        else void this.steps.successRegister(email);
      },
    );
    // After a sign-in the form stays locked. Otherwise the passenger can try again, unless the
    // component is gone, as setting a model emits too.
    if (!isSignedIn && isHere()) this.registerLoading.set(false);
  }

  /** Tells why the registration failed. The form keeps what was typed. */
  protected errorWhenRegister(failure: RegistrationFailure): void {
    this.toaster.enabled({ content: `account.auth.register.errors.${failure}` });
    if (failure === 'notSignedIn' && !this.destroyRef.destroyed) this.signInNeeded.emit(this.controls.email.value);
  }

  /** Writes the e-mail address in lower case. Capitals are refused, and many phones begin a text with one. */
  protected writeEmailSmall(): void {
    const { email } = this.controls;
    email.setValue(email.value.toLowerCase());
  }

  protected handleDateSelected(date: string): void {
    this.controls.birthdate.setValue(date);
  }

  protected goToRgpd(): void {
    this.browser.open(this.env.legalsUrls.rgpd);
  }

  protected handlePasswordError(): boolean {
    // The error sits on the group, not on a control. It counts only once the second field has been
    // left, so no difference is reported while the first one is still being typed.
    return this.controls.passwordConfirm.touched && this.formRegister.hasError('mismatch');
  }

  protected hasRequiredError(): boolean {
    return this.controls.password.touched && !this.controls.password.value;
  }

  private handleFillForm(isFilled: boolean): void {
    if (!this.env.isDevEnvironment) return;
    // `setValue` throws if a control has no value or a value has no control, so the persona must
    // have the same keys as the form.
    if (isFilled) this.formRegister.setValue(TEST_PERSONA);
    else this.formRegister.reset();
  }
}
