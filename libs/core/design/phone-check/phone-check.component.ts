import { Component, DestroyRef, inject, input, output, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { SmsFetchService } from '@core/api/sms/sms-fetch.service';
import { UsersFetchService } from '@core/api/users/users-fetch.service';
import { ChangesService } from '@core/foundation/connectivity/changes.service';
import { busy } from '@core/foundation/loading/busy.base';
import { TokenStoreService } from '@core/foundation/passenger/token-store.service';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { changedControls } from '@core/identity/account-changes/changed-controls';
import { UserService } from '@core/identity/user/user.service';
import { TranslatePipe } from '@ngx-translate/core';
import { DsButtonLightComponent } from '@core/design/buttons/button-light.component';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { InputFieldComponent } from '@core/design/inputs/frame/input-field.component';
import { InputCodeComponent } from '@core/design/inputs/text/input-code.component';

/** Certifies the account's phone number by a code that comes by SMS. */
@Component({
  selector: 'app-phone-check',
  imports: [DsButtonComponent, DsButtonLightComponent, InputCodeComponent, InputFieldComponent, TranslatePipe],
  templateUrl: './phone-check.component.html',
  styleUrl: './phone-check.component.scss',
})
export class PhoneCheckComponent {
  private readonly session = inject(TokenStoreService);
  private readonly users = inject(UserService);
  private readonly usersFetch = inject(UsersFetchService);
  private readonly smsFetch = inject(SmsFetchService);
  private readonly toaster = inject(ToasterService);
  private readonly changes = inject(ChangesService);
  private readonly destroyRef = inject(DestroyRef);

  /** Has the control "phone". Other changed personal data in this form are saved with the number. */
  readonly form = input.required<FormGroup>();
  readonly shouldPhoneBeVerified = input.required<boolean>();
  readonly phoneCodeValidated = output();

  /** Whether a code was requested. Stays true when the number changes. */
  protected readonly codeHasBeenSent = signal(false);
  protected readonly codeGroup = new FormGroup({
    code: new FormControl('', [Validators.required, Validators.pattern(/^\d{6}$/)]),
  });
  /**
   * The number to which the last code was sent. The backend certifies this number, also if another one stands in the field by
   * then.
   */
  private numberWithCode?: string;

  protected readonly sendSmsCode = busy(async (savesFirst = false) => {
    const isSameUser = this.session.followSession();
    const [number, former] = [this.getNumber(), this.numberWithCode];
    /** Whether a code may arrive. True also if the request got no answer: the passenger then needs the field for the code. */
    let mayCome = false;
    await this.changes.make({
      what: 'SMS with a code',
      send: async () => {
        if (savesFirst || number !== this.users.current()?.attributes.phone) await this.save();
        if (!isSameUser()) return;
        this.numberWithCode = number; // on a slow connection, the SMS arrives before the answer
        mayCome = true;
        await this.smsFetch.sendValidate();
      },
      done: { content: 'account.phone.codeSended' },
      failed: () => {
        this.numberWithCode = former;
        mayCome = false;
        this.toaster.enabled({ content: 'account.phone.codeSendedError' });
      },
    });
    if (mayCome) this.codeHasBeenSent.set(true);
  });
  protected readonly isCodeLoading = this.sendSmsCode.isBusy;
  /**
   * Sends the code. The backend accepts each code only once. If the request gets no answer, the account shows whether the number
   * is certified.
   */
  private readonly check = busy((code: string) =>
    this.changes.make({
      what: 'own phone number',
      send: () => this.usersFetch.validatePhone({ code }),
      look: async () => {
        await this.users.getAttributeCertification();
        return !!this.users.current()?.certificationAttributes?.['phone'];
      },
      done: () => {
        this.toaster.enabled({ content: 'account.phone.verified' });
        if (!this.destroyRef.destroyed) this.phoneCodeValidated.emit();
        // Updates the account for the other screens.
        this.users.getAttributeCertification().catch((error: unknown) => console.error(error));
      },
      failed: { content: 'account.phone.noGoodCode' },
    }),
  );
  /** Whether a code is being checked. The number must not change during this time. */
  readonly isChecking = this.check.isBusy;

  constructor() {
    // Checks the code as soon as it has six digits, typed or pasted.
    this.codeGroup.valueChanges.pipe(takeUntilDestroyed()).subscribe(() => void this.checkCode());
  }

  protected async getCode(): Promise<void> {
    if (this.shouldPhoneBeVerified()) await this.sendSmsCode(true);
  }

  private async checkCode(): Promise<void> {
    const { code } = this.codeGroup.controls;
    if (code.invalid || this.isChecking()) return;
    if (this.getNumber() === this.numberWithCode) await this.check(code.value ?? '');
    else this.toaster.enabled({ content: 'account.phone.noGoodCode' });
    this.codeGroup.reset();
  }

  /** Saves the number before a code is requested: the backend sends the code to the stored number. */
  private async save(): Promise<void> {
    const { phone } = this.form().controls;
    await this.users.update({ ...changedControls(this.form()), phone });
  }

  private getNumber(): string {
    return this.form().controls['phone']?.value as string;
  }
}
