import { Component, computed, inject, input, output, viewChild } from '@angular/core';
import { SwipeToActionComponent } from '@core/design/swipe/swipe-to-action.component';
import { loaded } from '@core/foundation/loading/loaded.base';
import { thisSheet } from '@core/foundation/modals/this-sheet.base';
import { thisPassenger } from '@core/foundation/passenger/this-passenger.base';
import { CbPaymentService } from '@core/payment/card/cb-payment.service';
import { CbService } from '@core/payment/card/cb.service';
import { getAuthorizePaymentMethodIntersectionFor, isQuantityValid } from '@core/shop/order/order';
import { OrderService } from '@core/shop/order/order.service';
import { TranslatePipe } from '@ngx-translate/core';
import { CheckoutService } from './checkout.service';
import { PaymentCgvComponent } from './payment-cgv.component';
import { PaymentPriceComponent } from './payment-price.component';

/** The foot of a cart: what it costs, and the swipe that pays it with the default card. */
@Component({
  selector: 'app-payment-actions',
  imports: [PaymentCgvComponent, PaymentPriceComponent, SwipeToActionComponent, TranslatePipe],
  templateUrl: './payment-actions.component.html',
  styleUrl: './payment-actions.component.scss',
})
export class PaymentActionsComponent {
  private readonly orders = inject(OrderService);
  private readonly checkout = inject(CheckoutService);
  private readonly cardPayment = inject(CbPaymentService);
  private readonly sheet = thisSheet();
  private readonly swipe = viewChild.required(SwipeToActionComponent);

  /** Translation key. */
  readonly textTotal = input('tickets.cart.total');
  /** The host's own lock. */
  readonly disabled = input(false);

  /** Whether the order is paid, as its sheet begins to close; nothing when that isn't known. */
  readonly paymentEnd = output<boolean | undefined>();

  protected readonly order = this.checkout.order;
  protected readonly card = inject(CbService).getSelectedCardData;
  protected readonly cards = loaded(thisPassenger(), () => this.cardPayment.loadCards());
  /** Another total is on its way. */
  protected readonly isOld = computed(() => this.orders.isChanging() && !this.checkout.pay.isBusy());
  protected readonly isIncompatible = computed(
    () => !!this.order()?.lines.length && !getAuthorizePaymentMethodIntersectionFor(this.order()).includes('CB'),
  );
  protected readonly canTryToPay = computed(() => {
    const { lines = [], totalWithTax = 0 } = this.order() ?? {};
    return lines.length > 0 && lines.every(isQuantityValid) && !this.isIncompatible() && (!!this.card() || !totalWithTax);
  });

  protected async pay(): Promise<void> {
    const isSent = await this.checkout.pay((isPaid) => {
      const closing = this.sheet.close();
      this.paymentEnd.emit(isPaid);
      return closing;
    });
    if (!isSent) this.swipe().release();
  }
}
