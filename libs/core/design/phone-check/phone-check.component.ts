import { Component, DestroyRef, inject, input, output, signal } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { asUnsent, fateOf } from '@core/api/is-answer';
import { SmsFetchService } from '@core/api/sms/sms-fetch.service';
import { UsersFetchService } from '@core/api/users/users-fetch.service';
import { UnknownOutcomeService } from '@core/foundation/connectivity/unknown-outcome.service';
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
  private readonly outcomes = inject(UnknownOutcomeService);
  private readonly destroyRef = inject(DestroyRef);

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
  /** The number of which that has been told. */
  private certified?: string;

  protected readonly sendSmsCode = busy(async (savesFirst = false) => {
    const former = this.numberWithCode;
    let isAsked = false;
    try {
      const isSameUser = this.session.followSession();
      const number = this.getNumber();
      if (savesFirst || number !== this.users.current()?.attributes.phone) await this.save();
      if (!isSameUser()) return;
      this.numberWithCode = number; // on a slow line the message comes before the answer
      isAsked = true;
      await this.smsFetch.sendValidate();
      this.codeHasBeenSent.set(true);
      this.toaster.enabled({ content: 'account.phone.codeSended' });
    } catch (error) {
      // The message may still come: there must be a field for its code.
      if (isAsked && fateOf(error) === 'lost') this.codeHasBeenSent.set(true);
      else this.numberWithCode = former;
      this.outcomes.tell(error, { content: 'account.phone.codeSendedError' });
    }
  });
  protected readonly isCodeLoading = this.sendSmsCode.isBusy;
  /** The backend takes no code twice: whether it has done so, though its answer got lost, the account tells. */
  private readonly check = busy(async (code: string) => {
    try {
      await this.usersFetch.validatePhone({ code });
    } catch (error) {
      if (!(await this.isCertified().catch(() => false))) throw error;
    }
  });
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
    const isForAnother = this.getNumber() !== this.numberWithCode;
    try {
      if (isForAnother) throw asUnsent(new Error('The code is for another number'));
      await this.check(code.value ?? '');
      this.tellCertified();
      // The number is certified already: the next load of the account will tell the other screens.
      this.users.getAttributeCertification().catch((error: unknown) => console.error(error));
    } catch (error) {
      const look = async () => (await this.isCertified()) && this.tellCertified();
      const isUntold = !isForAnother && fateOf(error) === 'unsent'; // the code may be a good one
      this.outcomes.tell(error, { content: isUntold ? 'other.checkConnection' : 'account.phone.noGoodCode' }, look);
    }
    this.codeGroup.reset();
  }

  private async isCertified(): Promise<boolean> {
    await this.users.getAttributeCertification();
    return !!this.users.current()?.certificationAttributes?.['phone'];
  }

  private tellCertified(): void {
    if (this.certified === this.numberWithCode || this.destroyRef.destroyed) return;
    this.certified = this.numberWithCode;
    this.toaster.enabled({ content: 'account.phone.verified' });
    this.phoneCodeValidated.emit();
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
