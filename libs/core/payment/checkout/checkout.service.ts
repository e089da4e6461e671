import { computed, inject, linkedSignal, Service } from '@angular/core';
import { AnalyticsEvents } from '@core/foundation/analytics/analytics-events';
import { AnalyticsService } from '@core/foundation/analytics/analytics.service';
import { InternetService } from '@core/foundation/connectivity/internet.service';
import { perPassenger, thisPassenger, type Passenger } from '@core/foundation/passenger/this-passenger.base';
import { UserRecordService } from '@core/foundation/passenger/user-record.service';
import { ORDER_STATES } from '@core/foundation/patterns/shared-enums';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import type { PaymentData, PaymentMethodConfig } from '@core/payment/methods/payment-method';
import { PaymentService } from '@core/payment/methods/payment.service';
import { HoldingsService } from '@core/payment/outcome/holdings.service';
import { readCart } from '@core/payment/outcome/payment-outcome';
import { PaymentOutcomeService } from '@core/payment/outcome/payment-outcome.service';
import { PaymentSendingService, type Attempt } from '@core/payment/sending/payment-sending.service';
import { isOnSale } from '@core/shop/catalogue/product';
import { answered, isBeingPaid, isPaid, type Order } from '@core/shop/order/order';
import { isComing, KeptPaymentsService } from '@core/shop/order/kept-payments.service';
import { OrderService } from '@core/shop/order/order.service';
import { ShopsService } from '@core/shop/order/shops.service';

const { ADD_PAYMENT_INFO, PURCHASE } = AnalyticsEvents.ECOMMERCE;

/** Milliseconds before each question: a bank tells the shop a moment later. */
const PAUSES = [0, 1000, 2000];

const inEuros = (cents: number) => Number((cents / 100).toFixed(2));

/** What must not change between the look at a cart and its payment. */
const sumUp = (order: Order) =>
  JSON.stringify([isBeingPaid(order), order.totalWithTax, order.lines.map(({ id, quantity }) => [id, quantity])]);

/** How the payment is sent, and what follows. */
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
  private readonly kept = inject(KeptPaymentsService);
  private readonly holdings = inject(HoldingsService);
  private readonly orders = inject(OrderService);
  private readonly shops = inject(ShopsService);
  private readonly methods = inject(PaymentService);
  private readonly internet = inject(InternetService);
  private readonly toaster = inject(ToasterService);
  private readonly analytics = inject(AnalyticsService);
  private readonly passenger = thisPassenger();
  /** From the swipe to the outcome; the next passenger needn't wait for it. */
  private readonly paying = perPassenger(() => false);
  readonly isPaying = this.paying.asReadonly();
  /** A payment of the cart may still arrive, also one that was sent before the app was closed. */
  readonly isPaymentComing = computed(() => this.kept.current().some((payment) => payment.kind === 'cart' && isComing(payment)));
  /** What is shown can't be changed. */
  readonly isLocked = computed(() => this.isPaying() || this.isPaymentComing());

  /** The cart as it is shown: while it is being paid, it stays as the passenger has seen it. */
  readonly order = linkedSignal<Shown & { isPaying: boolean }, Order | null>({
    source: () => ({ order: this.orders.current(), passenger: this.passenger(), isPaying: this.isPaying() }),
    computation: ({ order, passenger, isPaying }, former) =>
      isPaying && former && former.source.passenger?.id === passenger?.id ? former.value : order,
  });

  /** False when it can be tried again. Else `end` hears whether the order is paid, or nothing when that isn't known, and takes the cart away. */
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

  /** Another device, or the end of an offer, may have changed what would be paid: then the passenger looks again. */
  private async findStill(shown: Order): Promise<Order | null> {
    const isSameUser = this.record.followSession();
    const order = this.internet.checkNetworkState() ? await this.findShown(shown).catch(() => undefined) : undefined;
    if (!isSameUser()) return this.turnBack('other.needAuthentication');
    if (order === undefined) return this.turnBack('other.needConnectionToPayment');
    return order && isPaid(order) ? order : this.compare(order, shown);
  }

  private async compare(order: Order | null, shown: Order): Promise<Order | null> {
    const lines = order && !isBeingPaid(order) ? order.lines : [];
    const ended = lines.filter(({ productVariant }) => !isOnSale(productVariant));
    if (ended.length) return this.takeOut(ended);
    return order && sumUp(order) === sumUp(shown) ? order : this.turnBack('tickets.cart.changed');
  }

  private turnBack(content: string): null {
    this.toaster.enabled({ content });
    return null;
  }

  /** Once it is paid, it may be no cart any more. */
  private async findShown(shown: Order): Promise<Order | null> {
    const active = await this.orders.getActiveOrder();
    if (active?.id === shown.id) return active;
    const order = { ...shown, ...(await this.holdings.findOrder(shown.id)) };
    return isPaid(order) ? order : active;
  }

  /** Their sale has ended while the cart was open: the rest stays, to be looked at again. */
  private async takeOut(ended: Order['lines']): Promise<null> {
    for (const line of ended) {
      await this.orders.removeOrderLine(line, this.shops.getShopId()).catch((error: unknown) => console.error(error));
    }
    this.toaster.enabled({ content: 'tickets.cart.saleEnded', time: 5000 });
    return null;
  }

  /** Undefined when only the shop can tell. */
  private async send(
    order: Order,
    method: PaymentWay,
    paymentData: PaymentData,
    sheet: Attempt['sheet'],
  ): Promise<boolean | undefined> {
    const [shopId, userId] = [this.shops.getShopId(), this.record.getId()];
    const answer = answered((await method.addPaymentToOrder({ shopId, userId, paymentData })).data?.addPaymentToOrder.order);
    await this.orders.setState(answer).catch((error: unknown) => console.error(error));
    if (isPaid(answer) || answer.state === ORDER_STATES.ADDING) return isPaid(answer);
    // From here on it has been sent, whatever else fails.
    return this.confirm(answer, method, paymentData, sheet).catch((error: unknown) => (console.error(error), undefined));
  }

  /** True once its bank has said yes; else only the shop can tell. */
  private async confirm(
    order: Order,
    method: PaymentWay,
    paymentData: PaymentData,
    sheet: Attempt['sheet'],
  ): Promise<true | undefined> {
    const isSameUser = this.record.followSession();
    if (await method.managePayment(order, paymentData)) return true;
    sheet.hold(false); // nothing more is paid
    for (const pause of PAUSES) {
      await new Promise((resolve) => setTimeout(resolve, pause));
      // Whoever has closed the sheet may go on with this payment from the cart.
      if (!isSameUser() || !sheet.isOpen() || (await this.outcomes.ask(order.id)) !== undefined) return undefined;
    }
    // Turned away, or turned back: nobody is left to confirm that payment, so the shop takes it back.
    await this.outcomes.giveUp(order.id);
    return undefined;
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
