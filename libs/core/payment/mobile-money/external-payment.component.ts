import { Component, inject, input } from '@angular/core';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { ModalComponent } from '@core/design/frames/modal.component';
import { IconEnum } from '@core/design/icons/icon-enum';
import { BrowserService } from '@core/foundation/browser/browser.service';
import { ConfigService } from '@core/foundation/config/config.service';
import { whenAppReturns } from '@core/foundation/device/app-returns.base';
import { busy } from '@core/foundation/loading/busy.base';
import { thisSheet } from '@core/foundation/modals/this-sheet.base';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { PaymentOutcomeService } from '@core/payment/outcome/payment-outcome.service';
import { TranslatePipe } from '@ngx-translate/core';
import type { EXTERNAL_PAYMENT } from './external-payment.sheet';

/** Waits while the passenger pays on the provider's page. Closes once the payment has succeeded or was refused. */
@Component({
  selector: 'app-external-payment',
  imports: [DsButtonComponent, ModalComponent, TranslatePipe],
  templateUrl: './external-payment.component.html',
  styleUrl: './external-payment.component.scss',
})
export class ExternalPaymentComponent {
  private readonly browser = inject(BrowserService);
  private readonly toaster = inject(ToasterService);
  private readonly payments = inject(PaymentOutcomeService);
  private readonly sheet = thisSheet<typeof EXTERNAL_PAYMENT>();

  readonly orderId = input.required<string>();
  readonly paymentAppName = input.required<string>();
  /** Address of the provider's payment page. */
  readonly url = input.required<string>();

  protected readonly iconEnum = IconEnum;
  protected readonly zibo = inject(ConfigService).getConfig('global.image.zibo').ZIBO_PHOTO;

  constructor() {
    whenAppReturns(() => void this.handlePaymentDone(false));
  }

  protected readonly handlePaymentDone = busy(async (isTapped: boolean) => {
    const isPaid = await this.payments.ask(this.orderId());
    // Closes after a refusal too: waiting longer would change nothing.
    if (isPaid !== undefined) await this.sheet.close({ isPaid });
    else if (isTapped) this.toaster.enabled({ content: 'payments.selection.external.waiting.notSettled' });
  });

  protected openPage(event: Event): void {
    event.preventDefault();
    this.browser.open(this.url());
  }

  /** Cancels the payment in the shop. Whatever the passenger still does on the provider's page then has no effect. */
  protected readonly handleDismiss = busy(async () => {
    const isPaid = await this.payments.giveUp(this.orderId());
    await this.sheet.close({ isPaid: !!isPaid });
  });
}
