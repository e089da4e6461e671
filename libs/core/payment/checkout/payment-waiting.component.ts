import { Component, computed, DestroyRef, inject, input, type OnInit, output, signal } from '@angular/core';
import { I18nService } from '@core/foundation/language/i18n.service';
import { busy } from '@core/foundation/loading/busy.base';
import { thisSheet } from '@core/foundation/modals/this-sheet.base';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { CardProviderService } from '@core/payment/card/card-provider.service';
import { PaymentService } from '@core/payment/methods/payment.service';
import { KeptPaymentsService } from '@core/shop/order/kept-payments.service';
import type { Order } from '@core/shop/order/order';
import { OrderService } from '@core/shop/order/order.service';
import { IS_PAID, readCart, soughtIn, type Found } from '@core/payment/outcome/payment-outcome';
import { PaymentOutcomeService } from '@core/payment/outcome/payment-outcome.service';
import { CheckoutService, type PaymentWay } from './checkout.service';
import { LeftPaymentComponent } from './left-payment.component';
import { PaymentActionsComponent } from './payment-actions.component';
import { PaymentPriceComponent } from './payment-price.component';

/** The foot of a cart whose payment isn't finished. Waits for its outcome, and lets the passenger continue it or give it up. */
@Component({
  selector: 'app-payment-waiting',
  imports: [LeftPaymentComponent, PaymentActionsComponent, PaymentPriceComponent],
  template: `
    @if (takesCard()) {
      <app-payment-actions
        [service]="service()"
        [filteredPaymentMethod]="methods.allButCards"
        (paymentEnd)="paymentEnd.emit($event)"
      />
    } @else {
      <app-payment-price text="tickets.cart.total" [order]="order()" />
      <app-left-payment
        heading="payments.waiting.title"
        [text]="text()"
        [goOn]="lacksCard() ? undefined : goOn"
        [giveUp]="giveUp"
      />
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--s12);
    }
  `,
})
export class PaymentWaitingComponent implements OnInit {
  private readonly outcomes = inject(PaymentOutcomeService);
  private readonly kept = inject(KeptPaymentsService);
  private readonly orders = inject(OrderService);
  protected readonly methods = inject(PaymentService);
  private readonly toaster = inject(ToasterService);
  private readonly sheet = thisSheet();
  private readonly destroyRef = inject(DestroyRef);
  private readonly checkout = inject(CheckoutService);
  private readonly cards = inject(CardProviderService);
  private readonly i18n = inject(I18nService);

  readonly order = input.required<Order>();
  /** The service whose wallet shows the tickets once they are paid. */
  readonly service = input<{ id: string }>();

  /**
   * Emits whether the order is paid, or undefined if that isn't known. The sheet around this component closes at the same time.
   */
  readonly paymentEnd = output<boolean | undefined>();

  private readonly provider = computed(() => this.methods.getPaymentProviderOf(this.order()));
  /**
   * Whether the payment can't be continued: its card was typed for this payment only, and the app was closed before the card was
   * sent.
   */
  protected readonly lacksCard = signal(false);
  /**
   * Whether the passenger has given up a payment that lacks its card, but the shop doesn't cancel it. The next card that they
   * choose then pays it, and no second payment is made.
   */
  protected readonly takesCard = signal(false);
  protected readonly text = computed(() => {
    const method = this.i18n.instant(this.methods.getMethodName(this.provider()));
    return this.i18n.instant(`payments.waiting.${this.lacksCard() ? 'noCard' : 'text'}`, { method });
  });

  ngOnInit(): void {
    const payment = this.kept.create(
      { kind: 'cart', order: this.order(), service: this.service() },
      soughtIn(readCart(this.order())),
    );
    const hear = ({ outcome }: Found) => outcome in IS_PAID && this.conclude(outcome === 'paid');
    this.destroyRef.onDestroy(this.outcomes.hear(payment.id, hear));
    void this.kept.keep({ ...payment, state: 'waiting' }); // this phone doesn't know the payment yet if another one has sent it
    if (this.provider() !== 'CB') return;
    this.cards.findStatus(this.order()).then(
      (status) => {
        this.lacksCard.set(status === 'requires_payment_method');
        if (status === 'succeeded') void this.conclude(true); // the shop may hear of it a while later
      },
      (error: unknown) => console.error(error), // the passenger can still try to continue
    );
  }

  /** Cancels the payment. If the order turns out to be paid already, `hear` is told so when the shop is asked the next time. */
  protected readonly giveUp = busy(async () => {
    const isPaid = await this.outcomes.giveUp(this.order().id);
    if (isPaid === undefined && this.lacksCard()) this.takeCard();
    else if (isPaid === undefined) this.toaster.enabled({ content: 'tickets.cart.notChanged' });
    else if (!isPaid) await this.conclude(false);
  });

  protected readonly goOn = busy(() =>
    this.checkout.pay(this.sheet, (isPaid) => this.end(isPaid), this.getWay(this.order()), this.service()),
  );

  /**
   * Returns a method that continues the payment. Its `addPaymentToOrder` sends nothing, since a new payment would replace the one
   * that waits.
   */
  private getWay(order: Order): PaymentWay {
    return {
      getPaymentData: async () => undefined,
      addPaymentToOrder: async () => ({ data: { addPaymentToOrder: { id: order.id, order } } }),
      managePayment: this.methods.getManagePayment(this.provider()),
    };
  }

  private takeCard(): void {
    this.methods.selectPaymentMethod('CB');
    this.takesCard.set(true);
  }

  /** If the order isn't paid, it is an ordinary cart again. */
  private async conclude(isPaid: boolean): Promise<void> {
    if (isPaid) return this.end(true);
    this.toaster.enabled({ content: 'payments.waiting.over' });
    await this.orders.getActiveOrder().catch((error: unknown) => console.error(error));
  }

  private async end(isPaid: boolean | undefined): Promise<void> {
    const closing = this.sheet.close();
    this.paymentEnd.emit(isPaid);
    await closing;
  }
}
