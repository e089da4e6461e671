/*
 * Collects one passenger from two sources and emits it through `found`. The submitted e-mail
 * address and the scanned QR code both end in `take`, which compares them with the signed-in
 * passenger and shows a message instead of emitting on a match. The scanner runs in its own sheet
 * and hands back raw text, which has to be decoded before it reaches `take`.
 */
import { Component, inject, output } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { NonNullableFormBuilder, ReactiveFormsModule, Validators } from '@angular/forms';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { IconEnum } from '@core/design/icons/icon-enum';
import { FormInputComponent } from '@core/design/inputs/form-input.component';
import { ModalService } from '@core/foundation/modals/modal.service';
import { readPassengerCode, type OtherPassenger } from '@core/foundation/passenger/passenger-code';
import { UserRecordService } from '@core/foundation/passenger/user-record.service';
import { isSameEmail } from '@core/foundation/patterns/same-email';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { TranslatePipe } from '@ngx-translate/core';
import { SCANNER } from './qrcode-scanner.sheet';

/** Asks for another passenger: by e-mail address, or by the QR code on their phone. Refuses the passenger who is signed in. */
@Component({
  selector: 'app-find-passenger',
  imports: [DsButtonComponent, FormInputComponent, ReactiveFormsModule, TranslatePipe],
  template: `
    <form [formGroup]="form" (ngSubmit)="take(form.getRawValue().email.trim())">
      <app-form-input
        inputModel="email"
        inputType="email"
        [inputForm]="form"
        [inputIcon]="iconEnum.FAR.faSearch"
        [inputLabel]="'transfert.search' | translate"
      />
      <app-ds-button
        background="var(--yd-button)"
        [isSubmitBtn]="true"
        [text]="'tickets.transfer.title' | translate"
        [imageUrl]="iconEnum.FAR.faCheckCircle"
        [disabled]="status() !== 'VALID'"
      />
    </form>
    <h2>{{ 'tickets.transfer.scanQRCode' | translate }}</h2>
    <button type="button" class="card" (click)="scanQrCode()">
      <img alt="" src="assets/images/account/phone.svg" />
      <span
        >{{ 'transfert.scanQRcode' | translate }} <b>{{ 'other.scan' | translate }}</b></span
      >
    </button>
  `,
  styleUrl: './find-passenger.component.scss',
})
export class FindPassengerComponent {
  private readonly modals = inject(ModalService);
  private readonly toaster = inject(ToasterService);
  /**
   * Called anew at each comparison, not read once here.
   */
  private readonly user = inject(UserRecordService).current;

  /** Emits the e-mail address, or the passenger named by the QR code. */
  readonly found = output<string | OtherPassenger>();

  protected readonly iconEnum = IconEnum;
  protected readonly form = inject(NonNullableFormBuilder).group({ email: ['', [Validators.required, Validators.email]] });
  /**
   * `statusChanges` emits nothing on subscription, so the initial value supplies the first status.
   * With the required field still empty, that is 'INVALID', which disables the button.
   */
  protected readonly status = toSignal(this.form.statusChanges, { initialValue: this.form.status });

  /**
   * A string is an e-mail address, an object a passenger from a QR code. An empty string is never
   * emitted.
   */
  protected take(who: string | OtherPassenger): void {
    if (this.isTryingToSelfTransfer(who)) this.toaster.enabled({ content: 'tickets.transfer.sendToMe' });
    else if (who) this.found.emit(who);
  }

  private isTryingToSelfTransfer(who: string | OtherPassenger): boolean {
    // Addresses go through `isSameEmail`, while ids are compared strictly, so they must match in
    // type too.
    return typeof who === 'string' ? isSameEmail(who, this.user()?.email) : who.userId === this.user()?.id;
  }

  protected async scanQrCode(): Promise<void> {
    // The sheet calls this while it is still open and closes after it returns, so the message or
    // the event comes first.
    const getQrData = (text: string) => {
      const passenger = readPassengerCode(text);
      if (passenger) this.take(passenger);
      else this.toaster.enabled({ content: 'communities.invite.qrCode.invalid' });
    };
    // The sheet calls `getQrData` as a plain function. It is an arrow function, so `this` still
    // means this component.
    await this.modals.open(SCANNER, { getQrData });
  }
}
