import { Component, computed, DestroyRef, inject, input, type OnInit, output, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { I18nService } from '@core/foundation/language/i18n.service';
import { busy } from '@core/foundation/loading/busy.base';
import { thisSheet } from '@core/foundation/modals/this-sheet.base';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { CardProviderService } from '@core/payment/card/card-provider.service';
import { PaymentService } from '@core/payment/methods/payment.service';
import type { Order } from '@core/shop/order/order';
import { OrderService } from '@core/shop/order/order.service';
import type { Found } from '@core/payment/outcome/payment-outcome';
import { PaymentOutcomeService } from '@core/payment/outcome/payment-outcome.service';
import { CheckoutService, type PaymentWay } from './checkout.service';
import { LeftPaymentComponent } from './left-payment.component';
import { PaymentPriceComponent } from './payment-price.component';

/** Milliseconds. */
const PAUSE = 5000;

/** The foot of a cart whose payment was left before its end: follows it, goes on with it, or gives it up. */
@Component({
  selector: 'app-payment-waiting',
  imports: [LeftPaymentComponent, PaymentPriceComponent],
  template: `
    <app-payment-price text="tickets.cart.total" [order]="order()" />
    <app-left-payment
      heading="payments.waiting.title"
      [text]="text()"
      [goOn]="lacksCard() ? undefined : goOn"
      [giveUp]="giveUp"
    />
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
  private readonly orders = inject(OrderService);
  private readonly methods = inject(PaymentService);
  private readonly toaster = inject(ToasterService);
  private readonly sheet = thisSheet();
  private readonly destroyRef = inject(DestroyRef);
  private readonly checkout = inject(CheckoutService);
  private readonly cards = inject(CardProviderService);
  private readonly i18n = inject(I18nService);

  readonly order = input.required<Order>();
  /** Where the tickets are found once they are paid. */
  readonly service = input<{ id: string }>();

  /** Whether the order is paid, as its sheet begins to close; nothing when that isn't known. */
  readonly paymentEnd = output<boolean | undefined>();

  private readonly provider = computed(() => this.methods.getPaymentProviderOf(this.order()));
  /** It was typed for this payment, and the app was ended before it was sent. */
  protected readonly lacksCard = signal(false);
  protected readonly text = computed(() => {
    const method = this.i18n.instant(this.methods.getMethodName(this.provider()));
    return this.i18n.instant(`payments.waiting.${this.lacksCard() ? 'noCard' : 'text'}`, { method });
  });

  private leave?: ReturnType<PaymentOutcomeService['attend']>;
  private outcome: Found['outcome'] = 'unknown';

  constructor() {
    const timer = setInterval(() => void this.check(), PAUSE);
    this.outcomes.onReturn.pipe(takeUntilDestroyed()).subscribe(() => void this.check());
    this.destroyRef.onDestroy(() => {
      clearInterval(timer);
      void this.leave?.(this.outcome);
    });
  }

  ngOnInit(): void {
    this.leave = this.outcomes.attendCart(this.order(), this.service());
    if (this.provider() !== 'CB') return;
    this.cards.lacksCard(this.order()).then(
      (isLacking) => this.lacksCard.set(isLacking),
      (error: unknown) => console.error(error), // going on may lead further
    );
  }

  private readonly check = busy(async () => {
    if (this.isAnswered()) return;
    const isPaid = await this.outcomes.ask(this.order().id);
    if (isPaid !== undefined && !this.isAnswered()) await this.conclude(isPaid);
  });

  protected readonly giveUp = busy(async () => {
    const isPaid = await this.outcomes.giveUp(this.order().id);
    if (isPaid === undefined) this.toaster.enabled({ content: 'tickets.cart.notChanged' });
    else await this.conclude(isPaid);
  });

  protected readonly goOn = busy(() =>
    this.checkout.pay(this.sheet, (isPaid) => this.end(isPaid), this.getWay(this.order()), this.service()),
  );

  /** Goes on with the payment that waits, in place of adding one: a new one would replace it. */
  private getWay(order: Order): PaymentWay {
    return {
      getPaymentData: async () => undefined,
      addPaymentToOrder: async () => ({ data: { addPaymentToOrder: { id: order.id, order } } }),
      managePayment: this.methods.getManagePayment(this.provider()),
    };
  }

  /**
   * Whether the passenger is paying or giving up just now: then that finds out how the payment ended, and this component needn't
   * ask.
   */
  private isAnswered(): boolean {
    return this.checkout.isPaying() || this.giveUp.isBusy();
  }

  /** What is not paid after all lies in the cart as before. */
  private async conclude(isPaid: boolean): Promise<void> {
    this.outcome = isPaid ? 'paid' : 'refused';
    if (isPaid) return this.end(true);
    this.toaster.enabled({ content: 'payments.waiting.over' });
    await this.orders.getActiveOrder().catch((error: unknown) => console.error(error));
  }

  private async end(isPaid: boolean | undefined): Promise<void> {
    // Closed before the answer came: nobody else leads to the tickets.
    if (this.destroyRef.destroyed) return this.outcomes.resume();
    const closing = this.sheet.close();
    this.paymentEnd.emit(isPaid);
    await closing;
  }
}
