/*
 * Signs the passenger in through AuthService, either with the typed address and password or with
 * those that BiometricService hands out. Both ways share loginLoading, which keeps a second
 * attempt from starting, and both end in goOn after a success. A refused password may instead emit
 * loginMigration, so that the parent can check for an old account.
 */
import { Component, DestroyRef, inject, input, model, output, signal, type OnInit } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { map } from 'rxjs';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { DsInputFieldComponent } from '@core/design/inputs/frame/ds-input-field.component';
import { DsInputTextComponent } from '@core/design/inputs/text/ds-input-text.component';
import { ConfigService } from '@core/foundation/config/config.service';
import { DeviceService } from '@core/foundation/device/device.service';
import { PlatformEnum } from '@core/foundation/device/platform';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { AuthService } from '@core/identity/token/auth.service';
import { BiometricService } from './biometric.service';
import { PasswordFieldComponent } from './password-field.component';
import { RecoverPasswordComponent } from './recover-password.component';
import { SignInStepsService } from './sign-in-steps.service';

/**
 * Makes a required text field with further checks. As it is nonNullable, a reset brings back ''
 * instead of null, and getRawValue gives plain strings.
 */
const text = (...checks: (typeof Validators.required)[]) =>
  new FormControl('', { nonNullable: true, validators: [Validators.required, ...checks] });

/** Signs in with a password. On a phone that has stored the last sign-in, fingerprint or face are enough. */
@Component({
  selector: 'app-login',
  imports: [
    DsButtonComponent,
    DsInputFieldComponent,
    DsInputTextComponent,
    IconComponent,
    PasswordFieldComponent,
    ReactiveFormsModule,
    RecoverPasswordComponent,
    TranslatePipe,
  ],
  templateUrl: './login.component.html',
  styleUrl: './login.component.scss',
})
export class LoginComponent implements OnInit {
  private readonly auth = inject(AuthService);
  private readonly biometrics = inject(BiometricService);
  private readonly steps = inject(SignInStepsService);
  private readonly config = inject(ConfigService);
  private readonly device = inject(DeviceService);
  private readonly toaster = inject(ToasterService);
  private readonly destroyRef = inject(DestroyRef);

  readonly loginLoading = model(false);
  /** E-mail address to fill in, of a passenger who has just registered but isn't signed in. */
  readonly email = input('');
  readonly loginSuccess = output<boolean>();
  /** Emits the e-mail address of a refused sign-in. The account may come from the former app. */
  readonly loginMigration = output<string>();

  protected readonly formLogin = new FormGroup({
    email: text(Validators.email),
    password: text(Validators.minLength(6)),
  });
  /**
   * Undefined until the form first reports a status. That happens in ngOnInit, where filling in
   * the address makes it false, as the password is still empty.
   */
  protected readonly isValid = toSignal(this.formLogin.statusChanges.pipe(map((status) => status === 'VALID')));
  protected readonly showRecoverPassword = signal(false);
  protected readonly biometricLoading = signal(false);
  protected readonly biometricEnabled = this.config.getConfig('global.biometric');
  protected readonly icons = IconEnum;
  /**
   * Must stay below device: fields are set in order, and getBiometricImgSource reads it.
   */
  protected readonly biometricIcon = this.getBiometricImgSource();

  ngOnInit(): void {
    // Inputs have no bound value before ngOnInit. The address is copied once, so a later change of
    // the input doesn't overwrite what the passenger types.
    this.formLogin.controls.email.setValue(this.email());
  }

  protected async submitLogin(): Promise<void> {
    if (this.formLogin.invalid || this.loginLoading()) return;
    const { email, password } = this.formLogin.getRawValue();
    this.toaster.disable(); // removes the message about the former attempt
    this.loginLoading.set(true);
    const isSignedIn = await this.auth.login(email, password);
    // After a success, this method leaves loginLoading on. Both ways to sign in thus stay blocked
    // until the owner of the model switches it off.
    if (isSignedIn) return this.goOn();
    // A destroyed component can't emit any more, and a message about this attempt would appear
    // without its window.
    if (this.destroyRef.destroyed) return;
    // Only an exact false is a refusal. Any other falsy result says nothing about the account, so
    // it leads to the error message even if the redirection is switched on.
    const isRefused = isSignedIn === false;
    if (isRefused && this.config.getConfig('global.login.migration-redirection')) this.loginMigration.emit(email);
    else this.toaster.enabled({ content: 'account.auth.login.errors.unknown' });
    this.loginLoading.set(false);
  }

  protected async biometricLogin(): Promise<void> {
    if (!this.biometricEnabled || this.loginLoading()) return;
    // Null if the phone's check failed or nothing is stored. BiometricService shows the messages
    // for this, so nothing is left to do here. The loading state starts only after the check.
    const credentials = await this.biometrics.checkCredential();
    if (!credentials) return;
    this.loginLoading.set(true);
    this.biometricLoading.set(true);
    const { username, password } = credentials;
    // The form keeps these values if the server refuses them, so the passenger can correct them
    // and submit again.
    this.formLogin.setValue({ email: username, password });
    const isSignedIn = await this.auth.login(username, password, true);
    this.loginLoading.set(false);
    this.biometricLoading.set(false);
    if (isSignedIn) this.goOn();
  }

  protected toggleShowRecoverPassword(): void {
    this.showRecoverPassword.update((isShown) => !isShown);
  }

  /**
   * Hands on a successful sign-in exactly once. With the form still there, the parent runs the
   * next steps and shows their errors. Without it, the output would reach nobody, so the steps run
   * from here and an error is only logged.
   */
  private goOn(): void {
    // The passenger closed the window or chose another tab while the server answered. They are signed in all the same.
    if (this.destroyRef.destroyed) void this.steps.successLogin().catch((error: unknown) => console.error(error));
    else this.loginSuccess.emit(true);
  }

  /** Icon for fingerprint or face. Undefined on other devices, which have no such button. */
  private getBiometricImgSource(): string | undefined {
    const icons: Partial<Record<PlatformEnum, string>> = {
      [PlatformEnum.ANDROID]: IconEnum.FAC.FINGERPRINT,
      [PlatformEnum.IOS]: IconEnum.FAC.FACE_ID,
    };
    // An unknown platform counts as desktop, which has no entry, so the result is undefined.
    // Android gives the fingerprint, iOS the face.
    return icons[this.device.getPlatformDevice() ?? PlatformEnum.DESKTOP];
  }
}
