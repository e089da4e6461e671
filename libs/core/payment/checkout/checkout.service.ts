import { inject, linkedSignal, Service } from '@angular/core';
import { AnalyticsEvents } from '@core/foundation/analytics/analytics-events';
import { AnalyticsService } from '@core/foundation/analytics/analytics.service';
import { inTime } from '@core/foundation/connectivity/in-time';
import { InternetService } from '@core/foundation/connectivity/internet.service';
import { busy } from '@core/foundation/loading/busy.base';
import { UserRecordService } from '@core/foundation/passenger/user-record.service';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import type { PaymentMethodConfig } from '@core/payment/methods/payment-method';
import { PaymentService } from '@core/payment/methods/payment.service';
import { isBeingPaid, isPaid, type Order } from '@core/shop/order/order';
import { OrderService } from '@core/shop/order/order.service';
import { ShopsService } from '@core/shop/order/shops.service';
import { askUntilKnown, PATIENCE } from './ask-until-known';
import { PendingPaymentService } from './pending-payment.service';

const { ADD_PAYMENT_INFO, PURCHASE } = AnalyticsEvents.ECOMMERCE;

const inEuros = (cents: number) => Number((cents / 100).toFixed(2));

/** What must not change between the look at a cart and its payment. */
const sumUp = (order: Order) =>
  JSON.stringify([isBeingPaid(order), order.totalWithTax, order.lines.map(({ id, quantity }) => [id, quantity])]);

/** How the payment is sent, and what follows. */
export type PaymentWay = Pick<PaymentMethodConfig, 'getPaymentData' | 'addPaymentToOrder' | 'managePayment'>;

/** Pays the cart with the method that the passenger has chosen. */
@Service()
export class CheckoutService {
  private readonly record = inject(UserRecordService);
  private readonly pending = inject(PendingPaymentService);
  private readonly orders = inject(OrderService);
  private readonly shops = inject(ShopsService);
  private readonly methods = inject(PaymentService);
  private readonly internet = inject(InternetService);
  private readonly toaster = inject(ToasterService);
  private readonly analytics = inject(AnalyticsService);

  /** False when nothing was sent. Else `end` hears whether the order is paid, or nothing when that isn't known, and takes the cart away. */
  readonly pay = busy(
    async (
      end: (isPaid: boolean | undefined) => Promise<void>,
      method: PaymentWay,
      service?: { id: string },
    ): Promise<boolean> => {
      const order = this.order();
      const held = order && (await this.findStill(order));
      if (!held) return false;
      if (isPaid(held)) {
        await end(true);
        return true;
      }
      const key = this.methods.getSelectedPaymentProvider();
      await this.pending.begin(order, service);
      // Without a clear answer the shop is asked how the order stands: the payment may have gone through although its answer got
      // lost.
      const isSuccess =
        (await this.settle(order, method).catch((error: unknown) => console.error(error))) ??
        (await askUntilKnown(() => this.pending.ask(order.id)));
      this.pending.end(isSuccess);
      if (isSuccess) this.report(order, key);
      if (isSuccess === undefined) this.toaster.enabled({ content: 'payments.unknownOutcome', time: 8000 });
      await end(isSuccess);
      return true;
    },
  );

  /** The cart as it is shown: while it is being paid, it stays as the passenger has seen it. */
  readonly order = linkedSignal<{ current: Order | null; isBeingPaid: boolean }, Order | null>({
    source: () => ({ current: this.orders.current(), isBeingPaid: this.pay.isBusy() }),
    computation: ({ current, isBeingPaid }, former) => (isBeingPaid && former ? former.value : current),
  });

  /** Another device, or the end of an offer, may have changed what would be paid: then the passenger looks again. */
  private async findStill(shown: Order): Promise<Order | null> {
    const isConnected = this.internet.checkNetworkState();
    const isSameUser = this.record.followSession();
    const order = isConnected ? await this.orders.getActiveOrder().catch(() => undefined) : undefined;
    if (order && (isPaid(order) || sumUp(order) === sumUp(shown))) return order;
    const reason = order === undefined ? 'other.needConnectionToPayment' : 'tickets.cart.changed';
    this.toaster.enabled({ content: isSameUser() ? reason : 'other.needAuthentication' });
    return null;
  }

  /** Undefined when only the shop can tell. */
  private async settle(order: Order, method: PaymentWay): Promise<boolean | undefined> {
    const paymentData = await method.getPaymentData();
    const [shopId, userId] = [this.shops.getShopId(), this.record.getId()];
    const { data } = await method.addPaymentToOrder({ shopId, userId, paymentData }).catch((error: unknown) => {
      console.error(error);
      return { data: null };
    });
    const answer = data?.addPaymentToOrder.order ?? (await this.findAdded(order));
    if (!answer) return undefined;
    await this.orders.setState(answer);
    if (isPaid(answer) || answer.state === 'AddingItems') return isPaid(answer);
    if (await method.managePayment(answer, paymentData)) return true;
    // The bank may have agreed although the app didn't hear it: the shop knows. If it doesn't, the payment is taken back, since
    // nobody is left to confirm it.
    return (await askUntilKnown(() => this.pending.ask(order.id))) ?? this.pending.giveUp(order.id);
  }

  /** When only the answer got lost, the payment waits in the shop: its bank may still have to be asked. */
  private async findAdded({ id }: Order): Promise<Order | undefined> {
    const order = await inTime(this.orders.getActiveOrder(), PATIENCE).catch(() => undefined);
    return order?.id === id && isBeingPaid(order) ? order : undefined;
  }

  private report({ id, currencyCode, totalWithTax, lines }: Order, payment_type: string): void {
    const purchase = {
      transaction_id: id,
      currency: currencyCode.toUpperCase(),
      value: inEuros(totalWithTax),
      items: lines.map(({ id: item_id, productVariant, quantity, linePriceWithTax }) => ({
        ...{ item_id, item_name: productVariant.name, quantity, price: inEuros(linePriceWithTax) },
      })),
    };
    void this.analytics.sendEvent(ADD_PAYMENT_INFO, { ...purchase, payment_type });
    void this.analytics.sendEvent(PURCHASE, purchase);
  }
}
