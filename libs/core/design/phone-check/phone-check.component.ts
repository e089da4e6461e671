import { Component, inject, input, output, signal } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { SmsFetchService } from '@core/api/sms/sms-fetch.service';
import { UsersFetchService } from '@core/api/users/users-fetch.service';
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

  /** Holds the number in its control "phone", and other personal data that are saved with it. */
  readonly form = input.required<FormGroup>();
  readonly shouldPhoneBeVerified = input.required<boolean>();
  readonly phoneCodeValidated = output();

  /** For the life of the field, also when the number changes. */
  protected readonly codeHasBeenSent = signal(false);
  protected readonly codeGroup = new FormGroup({
    code: new FormControl('', [Validators.required, Validators.min(100_000), Validators.max(999_999)]),
  });
  /** The backend certifies the number that got the code, whatever stands in the field by then. */
  private numberWithCode?: string;

  protected readonly sendSmsCode = busy(async (savesFirst = false) => {
    const former = this.numberWithCode;
    try {
      const isSameUser = this.session.followSession();
      const number = this.getNumber();
      if (savesFirst || number !== this.users.current()?.attributes.phone) await this.save();
      if (!isSameUser()) return;
      this.numberWithCode = number; // on a slow line the message comes before the answer
      await this.smsFetch.sendValidate();
      this.codeHasBeenSent.set(true);
      this.toaster.enabled({ content: 'account.phone.codeSended' });
    } catch {
      this.numberWithCode = former;
      this.toaster.enabled({ content: 'account.phone.codeSendedError' });
    }
  });
  protected readonly isCodeLoading = this.sendSmsCode.isBusy;
  private readonly check = busy((code: string) =>
    this.usersFetch.validatePhone({ code }).then(
      () => true,
      () => false,
    ),
  );
  /** Meanwhile the number must not change. */
  readonly isChecking = this.check.isBusy;

  protected async getCode(): Promise<void> {
    if (this.shouldPhoneBeVerified()) await this.sendSmsCode(true);
  }

  /** Else Enter would send the form in which the number stands. To leave the field reports the code. */
  protected commitCode(event: Event): void {
    event.preventDefault();
    (event.target as HTMLElement).blur();
  }

  protected async onCodeChange(): Promise<void> {
    const { code } = this.codeGroup.controls;
    if (code.invalid || this.isChecking()) return;
    const isAccepted = this.getNumber() === this.numberWithCode && (await this.check(code.value ?? ''));
    this.codeGroup.reset();
    if (!isAccepted) {
      this.toaster.enabled({ content: 'account.phone.noGoodCode' });
      return;
    }
    this.toaster.enabled({ content: 'account.phone.verified' });
    this.phoneCodeValidated.emit();
    // The number is certified already: the next load of the account will tell the other screens.
    this.users.getAttributeCertification().catch((error: unknown) => console.error(error));
  }

  /** The code goes to the number that the backend knows. */
  private async save(): Promise<void> {
    const { phone } = this.form().controls;
    await this.users.update({ ...changedControls(this.form()), phone });
  }

  private getNumber(): string {
    return this.form().controls['phone']?.value as string;
  }
}
