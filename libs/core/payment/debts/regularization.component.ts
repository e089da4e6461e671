import { Component, DestroyRef, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { PricePipe } from '@core/design/display/price.pipe';
import { RichTextComponent } from '@core/design/display/rich-text.component';
import { ModalComponent } from '@core/design/frames/modal.component';
import { WrittenDatePipe } from '@core/design/display/written-date.pipe';
import { ConfigService } from '@core/foundation/config/config.service';
import { DeviceService } from '@core/foundation/device/device.service';
import { pageLink } from '@core/foundation/navigation/page-link';
import { PagesService } from '@core/foundation/navigation/pages.service';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { UserService } from '@core/identity/user/user.service';
import { PaymentActionsComponent } from '@core/payment/checkout/payment-actions.component';
import { PaymentService } from '@core/payment/methods/payment.service';
import type { DebtInvoice, UserState } from '@core/foundation/passenger/user-state';

/** Shows passengers what they owe, and lets them pay. */
@Component({
  selector: 'app-regularization',
  imports: [ModalComponent, PaymentActionsComponent, PricePipe, RichTextComponent, TranslatePipe, WrittenDatePipe],
  templateUrl: './regularization.component.html',
  styleUrls: ['../../shop/product/sheet-parts.scss', './regularization.component.scss'],
})
export class RegularizationComponent {
  private readonly users = inject(UserService);
  private readonly pages = inject(PagesService);
  private readonly toaster = inject(ToasterService);

  /** The server's message for this passenger, as HTML. Without one, the sheet lists the unpaid journeys. */
  readonly htmlFile = input<string>();
  readonly callbackOnAppResume = input<() => void>();
  readonly debt = input<DebtInvoice>();
  readonly user = input<UserState>();
  protected readonly picture = inject(ConfigService).getConfig('global.image.zibo').ZIBO_REGUL;

  private readonly methods = inject(PaymentService);
  /** The methods that the passenger can't choose here: a debt is paid with a saved card. */
  protected readonly otherMethods = this.methods.allButCards;

  constructor() {
    // The message may link to a website where the passenger pays. Once they return to the app, the debt is checked again.
    const end = inject(DeviceService).onReturn(() => {
      end();
      this.callbackOnAppResume()?.();
    });
    inject(DestroyRef).onDestroy(end);
    this.methods.selectPaymentMethod('CB');
  }

  protected async payRegularization(isPaid: boolean | undefined): Promise<void> {
    if (isPaid === false) this.toaster.enabled({ content: 'payments.debt.debtPaymentProblem' });
    if (!isPaid) return;
    try {
      await this.users.getUser();
      await this.users.getDebtAndCheck();
    } catch (error) {
      console.error(error); // the next start checks the debts again
    }
    await this.pages.open(pageLink('/home'), {}, { replaceUrl: true });
  }
}
