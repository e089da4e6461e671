import { computed, inject, Service, signal } from '@angular/core';
import { OrdersFetchService } from '@core/api/orders/orders-fetch.service';
import { PaymentsFetchService } from '@core/api/payments/payments-fetch.service';
import { asUnsent } from '@core/api/is-answer';
import { ConfigService } from '@core/foundation/config/config.service';
import { whenOutcomeKnown } from '@core/foundation/connectivity/outcome-known.base';
import { isOlderThan } from '@core/foundation/language/is-older-than';
import { inTurn } from '@core/foundation/loading/in-turn';
import { loaded, type Loaded } from '@core/foundation/loading/loaded.base';
import { sumBy } from '@core/foundation/lists/list-operations';
import { perPassenger, thisPassenger } from '@core/foundation/passenger/this-passenger.base';
import { holdsCart, isCartPaymentComing, KeptPaymentsService } from './kept-payments.service';
import { answered, isBeingPaid, isPaid, isPaymentBeginning, type Cart, type Order, type OrderLine } from './order';
import { ShopsService } from './shops.service';
import { TicketMakingService } from './ticket-making.service';

/** Milliseconds after an answer of the shop in which the cart counts as up to date. */
const FRESH_MS = 5000;

interface ActiveOrder {
  order: Cart | null;
}

/** Details of a ticket that its product doesn't contain. */
export interface TicketDetails {
  origin?: string;
  destination?: string;
  serviceId?: string;
  /** A JSON text, by the ids of the fields that the product asks for. */
  additionalInfos?: string;
}

const isTaken = (order: Order) => isBeingPaid(order) || isPaymentBeginning(order);

/** The passenger's cart in the shop of the current network. A paid one stays here until its tickets are made. */
@Service()
export class OrderService {
  private readonly orders = inject(OrdersFetchService);
  private readonly payments = inject(PaymentsFetchService);
  private readonly shops = inject(ShopsService);
  private readonly kept = inject(KeptPaymentsService);
  private readonly making = inject(TicketMakingService);
  private readonly useDynamicFares = inject(ConfigService).getConfig('shop.buy.decision-helper.use-dynamic-fares');
  private readonly passenger = thisPassenger();
  /** Runs requests one after another. Each answer is the whole cart, so a late one would replace a newer cart. */
  private readonly inTurn = inTurn();
  private readonly changes = signal(0);
  /**
   * Whether the passenger has filled or opened this cart since the app was started, and no payment of it was refused since. Any
   * other cart is emptied before a purchase.
   */
  private readonly isKnown = perPassenger(() => false);
  private answeredAt = 0;
  /** The request for the cart that is under way. Undefined once a change has made its answer out of date. */
  private readonly arriving = perPassenger<Promise<ActiveOrder> | undefined>(() => undefined);

  private readonly active = loaded(
    () => (this.shops.hasShop() ? this.passenger() : undefined),
    () => {
      const answer = this.load().finally(() => this.arriving.set(undefined));
      this.arriving.set(answer);
      return answer;
    },
  );
  private readonly held = computed(() => this.active.value()?.order ?? null);
  /** The cart. Null for a visitor, for a passenger who hasn't begun one, and once it is paid. */
  readonly current = computed(() => unless(isPaid, this.held()));
  /** Loading state of the cart, for the screen that shows it. */
  readonly loading: Loaded<ActiveOrder> = this.active;
  /** Whether the total is out of date, because a change of the cart is under way. Reading the cart again isn't a change. */
  readonly isChanging = computed(() => this.changes() > 0);
  readonly getQuantityInCart = computed(() => sumBy('quantity', this.current()?.lines ?? []));

  private readonly made = perPassenger<{ orderId: string } | undefined>(() => undefined);
  /** The order whose tickets were made last. Lists of tickets load again when it changes. */
  readonly madeTickets = this.made.asReadonly();

  constructor() {
    whenOutcomeKnown(() => this.active.refresh());
  }

  readonly hasProductVariant = (id: string): boolean => !!this.current()?.lines.some((line) => line.productVariant.id === id);

  /** Loads the cart again, since another device may have changed it. Rejects without an answer, as all changes do. */
  getActiveOrder(): Promise<Cart | null> {
    return this.renew(() => this.load());
  }

  /**
   * Call this when the passenger opens the cart. What an earlier day has left in it then stays, and the cart is loaded again
   * unless it is up to date.
   */
  look(): void {
    this.isKnown.set(true);
    if (isOlderThan(this.answeredAt, FRESH_MS)) this.active.refresh();
  }

  /** Takes over a cart that another service has got from the shop. Null forgets the cart until it is loaded again. */
  setState(order: Order | null): Promise<Order | null> {
    return this.change(async () => ({ order }), !!order);
  }

  /** Whether the cart can't be changed, because it is being paid or a payment may still arrive. */
  async isLocked(): Promise<boolean> {
    const order = this.held();
    return (!!order && isBeingPaid(order)) || isCartPaymentComing(await this.kept.read());
  }

  /**
   * Adds a product to the cart. Rejects if the shop refuses it, and while the cart is being paid: the change would cancel the
   * payment.
   */
  addItemToOrder(
    productVariant: string,
    quantity: number,
    shopId: string,
    { origin, destination, ...details }: TicketDetails = {},
  ): Promise<Order | null> {
    const trip = this.useDynamicFares ? { origin, destination } : {};
    return this.alter(async (standing) => {
      if (standing?.order && isTaken(standing.order)) throw asUnsent(new Error('The cart is being paid'));
      const { data } = await this.orders.addItemToOrder({ productVariant, quantity, shopId, ...trip, ...details });
      return answered(data?.addItemToOrder);
    });
  }

  /** Asks for another quantity. The shop may accept less. */
  updateItemToOrder(line: Pick<OrderLine, 'id'>, quantity: number, shopId: string): Promise<Order | null> {
    return this.alter(() => this.adjust(line, quantity, shopId));
  }

  removeOrderLine(line: Pick<OrderLine, 'id'>, shopId: string): Promise<Order | null> {
    return this.alter(() => this.remove(line, shopId));
  }

  /** Empties the cart, but not while it is being paid, or while a payment of it may still succeed. */
  async removeAllOrderLines(): Promise<void> {
    if (!this.passenger()) return;
    await this.change(async () => {
      const { order } = await this.load();
      return order && (await this.isHeld(order)) ? { order } : this.removeAll();
    });
  }

  /**
   * Cancels a payment that the passenger hasn't finished, so that the cart can be changed again. The shop cancels it at any
   * change of the cart, so this sends the present quantity of a line once more. Rejects if the cart was paid meanwhile.
   */
  async takePaymentBack(): Promise<void> {
    const [line] = this.held()?.lines ?? [];
    if (line) await this.change(() => this.adjust(line, line.quantity, this.shops.getShopId()));
  }

  applyCouponCode(couponCode: string): Promise<Order | null> {
    const shopId = this.shops.getShopId();
    return this.alter(async () => answered((await this.payments.applyCouponCode({ couponCode, shopId })).data?.applyCouponCode));
  }

  /**
   * Prepares the cart for a purchase in the shop of a service. If it is paid, its tickets are made. If it is from an earlier day,
   * or its payment was refused, it is emptied. Otherwise a line of another service is removed, unless that service is
   * `alsoAccepted`. A cart that is being paid, or may still be paid, stays as it is.
   */
  async resetActiveOrderForService(serviceId: string, alsoAccepted: string | null): Promise<void> {
    if (!this.passenger()) return;
    await this.change(async () => {
      const active = await (this.arriving() ?? this.load());
      if (active.order && isPaid(active.order)) {
        const { id, lines } = active.order;
        await this.makeTickets(id, async () => lines);
        return { order: null };
      }
      const { order } = active;
      if (!order?.lines.length || (await this.isHeld(order))) return { order };
      if (!this.isKnown()) return this.removeAll();
      const isForeign = ({ productVariant }: OrderLine) =>
        ![serviceId, alsoAccepted].includes(productVariant.product.customFields?.service ?? null);
      const foreign = order.lines.find(isForeign);
      return foreign ? this.remove(foreign, this.shops.getShopId()) : { order };
    });
  }

  /**
   * Makes the tickets of a paid order, and resolves to its lines. These are loaded from the shop: another phone may have changed
   * the cart after this one has sent the payment. Rejects while a ticket is missing, and can then be repeated.
   */
  async convertProductToItem({ id }: Pick<Order, 'id'>): Promise<OrderLine[]> {
    let lines: OrderLine[] = [];
    await this.renew(async (standing) => {
      lines = await this.makeTickets(id, async () => (await this.findOrder(id)).lines);
      if (!standing) return this.load();
      return standing.order?.id === id ? { order: null } : standing; // a cart that was begun meanwhile stays
    }, this.isKnown());
    return lines;
  }

  /** Lets the lists of tickets load again. For an order whose tickets are made already, or which the shop makes by itself. */
  expectTickets(orderId: string): void {
    this.made.set({ orderId });
  }

  /** Returns the order that was paid on an outside page, which doesn't name it. Null if the cart isn't paid. */
  async findPaidOrder(): Promise<Order | null> {
    const order = this.held() ?? (await this.getActiveOrder().catch(() => null));
    if (!order) return null;
    const found = await this.findOrder(order.id).catch(() => null);
    return found && isPaid(found) ? { ...order, ...found } : null;
  }

  /** Loads the state of an order, even if it is paid and so no longer the cart. Rejects without an answer. */
  async findOrder(orderId: string): Promise<Pick<Order, 'state' | 'payments' | 'lines'>> {
    const { data } = await this.orders.getUserOrderState({ orderId, shopId: this.shops.getShopId() });
    return answered(data?.me?.order);
  }

  private async makeTickets(orderId: string, findLines: () => Promise<OrderLine[]>): Promise<OrderLine[]> {
    const lines = await this.making.make(orderId, findLines);
    this.expectTickets(orderId);
    return lines;
  }

  /** Whether an order must not be changed or emptied, because it is being paid, or a payment for it may still arrive. */
  private async isHeld(order: Order): Promise<boolean> {
    const payment = await this.kept.findOfOrder(order.id);
    return isTaken(order) || (!!payment && holdsCart(payment));
  }

  /**
   * Runs a change that the passenger makes. Rejects while a payment may still arrive, and if the cart is paid: some shops still
   * accept changes of a paid cart until they have received the money.
   */
  private alter(run: (standing?: ActiveOrder) => Promise<ActiveOrder>): Promise<Order | null> {
    return this.change(async (standing) => {
      const passenger = this.passenger();
      const payments = await this.kept.read();
      const isPaidFor = payments.some(({ id, state }) => state === 'paid' && id === standing?.order?.id);
      if (isPaidFor || isCartPaymentComing(payments) || passenger !== this.passenger())
        throw asUnsent(new Error('The cart is paid or being paid, or belongs to somebody else'));
      return run(standing);
    });
  }

  private async change(run: (standing?: ActiveOrder) => Promise<ActiveOrder>, isKnown = true): Promise<Cart | null> {
    this.changes.update((count) => count + 1);
    try {
      return await this.renew(run, isKnown);
    } finally {
      this.changes.update((count) => count - 1);
    }
  }

  /** Replaces the cart by the answer of `run`, one call after another. Rejects if another passenger has signed in meanwhile. */
  private async renew(run: (standing?: ActiveOrder) => Promise<ActiveOrder>, isKnown = true): Promise<Cart | null> {
    const passenger = this.passenger();
    const checkPassenger = () => {
      if (passenger !== this.passenger()) throw new Error('This cart belongs to somebody else');
    };
    try {
      return await this.inTurn(async () => {
        checkPassenger();
        await this.active.change((standing) => run(standing));
        checkPassenger();
        this.isKnown.set(isKnown);
        this.answeredAt = Date.now();
        return this.held();
      });
    } catch (error) {
      this.active.refresh(); // the shop may have made the change all the same
      throw error;
    } finally {
      this.arriving.set(undefined);
    }
  }

  private async load(): Promise<ActiveOrder> {
    const { data } = await this.orders.getActiveOrder({ shopId: this.shops.getShopId() });
    return { order: answered(data?.shop).activeOrder };
  }

  private async adjust({ id: orderLineId }: Pick<OrderLine, 'id'>, quantity: number, shopId: string): Promise<ActiveOrder> {
    return answered((await this.orders.adjustOrderLine({ orderLineId, quantity, shopId })).data?.adjustOrderLine);
  }

  private async remove({ id: orderLineId }: Pick<OrderLine, 'id'>, shopId: string): Promise<ActiveOrder> {
    return answered((await this.orders.removeOrderLine({ orderLineId, shopId })).data?.removeOrderLine);
  }

  private async removeAll(): Promise<ActiveOrder> {
    return answered((await this.orders.removeAllOrderLine({ shopId: this.shops.getShopId() })).data?.removeAllOrderLines);
  }
}

const unless = <T>(isLeftOut: (value: T) => boolean, value: T | null): T | null => (value && !isLeftOut(value) ? value : null);
