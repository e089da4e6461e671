import { computed, inject, linkedSignal, Service } from '@angular/core';
import { AnalyticsEvents } from '@core/foundation/analytics/analytics-events';
import { AnalyticsService } from '@core/foundation/analytics/analytics.service';
import { InternetService } from '@core/foundation/connectivity/internet.service';
import { perPassenger, thisPassenger, type Passenger } from '@core/foundation/passenger/this-passenger.base';
import { UserRecordService } from '@core/foundation/passenger/user-record.service';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { readAttempt } from '@core/payment/card/card-provider.service';
import type { PaymentData, PaymentMethodConfig } from '@core/payment/methods/payment-method';
import { PaymentService } from '@core/payment/methods/payment.service';
import { HoldingsService } from '@core/payment/outcome/holdings.service';
import { PaymentNewsService } from '@core/payment/outcome/payment-news.service';
import { readCart } from '@core/payment/outcome/payment-outcome';
import { PaymentOutcomeService } from '@core/payment/outcome/payment-outcome.service';
import { PaymentSendingService, type Attempt } from '@core/payment/sending/payment-sending.service';
import { isOnSale } from '@core/shop/catalogue/product';
import { answered, isBeingPaid, isPaid, isPaymentBeginning, tookNothing, type Order } from '@core/shop/order/order';
import { isCartPaymentComing, isComing, KeptPaymentsService } from '@core/shop/order/kept-payments.service';
import { OrderService } from '@core/shop/order/order.service';
import { ShopsService } from '@core/shop/order/shops.service';

const { ADD_PAYMENT_INFO, PURCHASE } = AnalyticsEvents.ECOMMERCE;

/** Milliseconds before each question to the shop, which hears from the bank a moment later. */
const PAUSES = [0, 1000, 2000];

const inEuros = (cents: number) => Number((cents / 100).toFixed(2));

/** Returns the parts of an order that must be the same in the shop and on the screen when the passenger pays. */
const sumUp = (order: Order) =>
  JSON.stringify([isBeingPaid(order), order.totalWithTax, order.lines.map(({ id, quantity }) => [id, quantity])]);

/** The parts of a payment method that pay a cart. */
export type PaymentWay = Pick<PaymentMethodConfig, 'getPaymentData' | 'addPaymentToOrder' | 'managePayment'>;

interface Shown {
  order: Order | null;
  passenger: Passenger | undefined;
}

/** Pays the cart with the method that the passenger has chosen. */
@Service()
export class CheckoutService {
  private readonly record = inject(UserRecordService);
  private readonly sending = inject(PaymentSendingService);
  private readonly outcomes = inject(PaymentOutcomeService);
  private readonly news = inject(PaymentNewsService);
  private readonly kept = inject(KeptPaymentsService);
  private readonly holdings = inject(HoldingsService);
  private readonly orders = inject(OrderService);
  private readonly shops = inject(ShopsService);
  private readonly methods = inject(PaymentService);
  private readonly internet = inject(InternetService);
  private readonly toaster = inject(ToasterService);
  private readonly analytics = inject(AnalyticsService);
  private readonly passenger = thisPassenger();
  /** Whether a payment is under way, from the swipe to the outcome. False for the next passenger on this phone. */
  private readonly paying = perPassenger(() => false);
  readonly isPaying = this.paying.asReadonly();
  /** Whether a payment of the cart may still arrive, such as one that was sent before the app was closed. */
  readonly isPaymentComing = computed(() => isCartPaymentComing(this.kept.current()));
  /** Whether the passenger can't change the cart. */
  readonly isLocked = computed(() => this.isPaying() || this.isPaymentComing());

  /** The cart for the screen. While it is being paid, it stays as the passenger saw it at the swipe. */
  readonly order = linkedSignal<Shown & { isPaying: boolean }, Order | null>({
    source: () => ({ order: this.orders.current(), passenger: this.passenger(), isPaying: this.isPaying() }),
    computation: ({ order, passenger, isPaying }, former) =>
      isPaying && former && former.source.passenger?.id === passenger?.id ? former.value : order,
  });

  /**
   * Pays the cart. Returns false if the passenger can try again. Otherwise calls `end` with whether the order is paid, or with
   * undefined if that isn't known; `end` closes the cart.
   */
  async pay(sheet: Attempt['sheet'], end: Attempt['end'], method: PaymentWay, service?: { id: string }): Promise<boolean> {
    const order = this.order();
    if (!order || this.isPaying()) return false;
    const isSameUser = this.record.followSession();
    this.paying.set(true);
    try {
      const held = await this.findStill(order);
      if (!held) return false;
      const key = this.methods.getSelectedPaymentProvider();
      const paymentData = await method.getPaymentData();
      return await this.sending.pay({
        wish: { kind: 'cart', order, service },
        holding: readCart(held),
        sheet,
        send: () => this.send(order, method, paymentData, sheet),
        confirm: async () => this.confirm({ ...order, ...(await this.holdings.findOrder(order.id)) }, method, paymentData, sheet),
        end: async (isPaid) => {
          if (isPaid) this.report(order, key);
          await end(isPaid);
        },
      });
    } finally {
      if (isSameUser()) this.paying.set(false);
    }
  }

  /**
   * Returns the shop's order if it is still the one on the screen, or paid already. Otherwise a message tells the passenger, and
   * nothing is paid: the cart may have changed on another device, or an offer may have ended.
   */
  private async findStill(shown: Order): Promise<Order | null> {
    const isSameUser = this.record.followSession();
    const order = this.internet.checkNetworkState() ? await this.findShown(shown).catch(() => undefined) : undefined;
    if (!isSameUser()) return this.turnBack('other.needAuthentication');
    if (order === undefined) return this.turnBack('other.needConnectionToPayment');
    return order && isPaid(order) ? order : this.compare(order, shown);
  }

  private async compare(order: Order | null, shown: Order): Promise<Order | null> {
    if (order && isPaymentBeginning(order) && !(await this.hasFailedHere(order))) {
      this.news.tell({ kind: 'cart' }, 'underWay');
      return null;
    }
    const lines = order && !isBeingPaid(order) ? order.lines : [];
    const ended = lines.filter(({ productVariant }) => !isOnSale(productVariant));
    if (ended.length) return this.takeOut(ended);
    return order && sumUp(order) === sumUp(shown) ? order : this.turnBack('tickets.cart.changed');
  }

  /** Whether this phone's own payment has just failed. Shops may leave the order as if a payment were beginning. */
  private async hasFailedHere({ id }: Order): Promise<boolean> {
    const payment = await this.kept.findOfOrder(id);
    return payment?.state === 'absent' && isComing(payment);
  }

  private turnBack(content: string): null {
    this.toaster.enabled({ content });
    return null;
  }

  /**
   * Loads the order that is on the screen. If it is paid, it may not be the active order any more, so it is also looked up by its
   * id.
   */
  private async findShown(shown: Order): Promise<Order | null> {
    const active = await this.orders.getActiveOrder();
    if (active?.id === shown.id) return active;
    const order = { ...shown, ...(await this.holdings.findOrder(shown.id)) };
    return isPaid(order) ? order : active;
  }

  /** Removes products whose sale has ended while the cart was open. The passenger then looks at the rest before they pay. */
  private async takeOut(ended: Order['lines']): Promise<null> {
    for (const line of ended) {
      await this.orders.removeOrderLine(line, this.shops.getShopId()).catch((error: unknown) => console.error(error));
    }
    this.toaster.enabled({ content: 'tickets.cart.saleEnded', time: 5000 });
    return null;
  }

  /** Resolves to whether the order is paid, or to undefined if only the shop can tell. */
  private async send(
    order: Order,
    method: PaymentWay,
    paymentData: PaymentData,
    sheet: Attempt['sheet'],
  ): Promise<boolean | undefined> {
    const [shopId, userId] = [this.shops.getShopId(), this.record.getId()];
    const answer = answered((await method.addPaymentToOrder({ shopId, userId, paymentData })).data?.addPaymentToOrder.order);
    await this.orders.setState(answer).catch((error: unknown) => console.error(error));
    if (isPaid(answer)) return true;
    // The order's state doesn't tell whether the bank waits: some shops change it only once they have the money.
    const payment = answer.payments.at(-1);
    if (!payment || tookNothing(payment)) return false;
    // The payment has been sent, so a failure from here on doesn't mean that it is refused.
    return this.confirm(answer, method, paymentData, sheet).catch((error: unknown) => (console.error(error), undefined));
  }

  /** Resolves to whether the order is paid, or to undefined if only the shop can tell. */
  private async confirm(
    order: Order,
    method: PaymentWay,
    paymentData: PaymentData,
    sheet: Attempt['sheet'],
  ): Promise<boolean | undefined> {
    const isSameUser = this.record.followSession();
    if (await method.managePayment(order, paymentData)) return true;
    sheet.hold(false); // the passenger may close the sheet: nothing more is paid
    for (const pause of PAUSES) {
      await new Promise((resolve) => setTimeout(resolve, pause));
      // If the passenger has closed the sheet, the payment isn't cancelled: they may continue it from the cart.
      if (!isSameUser() || !sheet.isOpen() || (await this.outcomes.ask(order.id)) !== undefined) return undefined;
    }
    // The bank has refused, or the passenger has left its page. Nobody will confirm this payment any more, so it is cancelled.
    const isPaid = await this.outcomes.giveUp(order.id);
    return isPaid === undefined ? readAttempt(false, order) : undefined;
  }

  private report({ id, currencyCode, totalWithTax, lines }: Order, payment_type: string): void {
    const purchase = {
      transaction_id: id,
      currency: currencyCode.toUpperCase(),
      value: inEuros(totalWithTax),
      items: lines.map(({ id: item_id, productVariant, quantity, linePriceWithTax }) => ({
        item_id,
        item_name: productVariant.name,
        quantity,
        price: inEuros(linePriceWithTax),
      })),
    };
    void this.analytics.sendEvent(ADD_PAYMENT_INFO, { ...purchase, payment_type });
    void this.analytics.sendEvent(PURCHASE, purchase);
  }
}
