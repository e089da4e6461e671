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
import { isComing, KeptPaymentsService } from './kept-payments.service';
import { answered, isBeingPaid, isPaid, type Cart, type Order, type OrderLine } from './order';
import { ShopsService } from './shops.service';

/** How long an answer is as good as a new one. */
const FRESH_MS = 5000;
/** Less than other changes may take, because the shop can be asked again for the same ticket. */
const TICKET_MS = 15_000;

interface ActiveOrder {
  order: Cart | null;
}

/** What a ticket needs to know beside its product. */
export interface TicketDetails {
  origin?: string;
  destination?: string;
  serviceId?: string;
  /** A JSON text, by the ids of the fields that the product asks for. */
  additionalInfos?: string;
}

/** The passenger's cart in the shop of the current network, and what is paid, until it has become tickets. */
@Service()
export class OrderService {
  private readonly orders = inject(OrdersFetchService);
  private readonly payments = inject(PaymentsFetchService);
  private readonly shops = inject(ShopsService);
  private readonly kept = inject(KeptPaymentsService);
  private readonly useDynamicFares = inject(ConfigService).getConfig('shop.buy.decision-helper.use-dynamic-fares');
  private readonly passenger = thisPassenger();
  /** Each answer is the whole cart: a late one must not hide what came after it. */
  private readonly inTurn = inTurn();
  private readonly changes = signal(0);
  /** The passenger has filled or opened this cart since the app started, and no payment of it was refused since. */
  private readonly isKnown = perPassenger(() => false);
  private answeredAt = 0;
  /** The shop is being asked for the cart, and nothing has changed it since. */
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
  /** Null for a visitor, and for a passenger who has bought nothing yet. What is paid is no cart any more. */
  readonly current = computed(() => unless(isPaid, this.held()));
  /** How the cart loads, for the screen that shows it. */
  readonly loading: Loaded<ActiveOrder> = this.active;
  /** Whether the total that stands is an old one, because a change of the cart is under way. Looks at the cart are no changes. */
  readonly isChanging = computed(() => this.changes() > 0);
  readonly getQuantityInCart = computed(() => sumBy('quantity', this.current()?.lines ?? []));

  private readonly made = perPassenger<{ orderId: string } | undefined>(() => undefined);
  /** The order that has become tickets last: the lists of tickets load anew. */
  readonly madeTickets = this.made.asReadonly();

  constructor() {
    whenOutcomeKnown(() => this.active.refresh());
  }

  readonly hasProductVariant = (id: string): boolean => !!this.current()?.lines.some((line) => line.productVariant.id === id);

  /** As the shop has it now: another device may have changed it. Rejects without an answer, as all changes do. */
  getActiveOrder(): Promise<Cart | null> {
    return this.renew(() => this.load());
  }

  /** To be called when the passenger opens the cart. What an earlier day left in it then stays, but it is asked for anew. */
  look(): void {
    this.isKnown.set(true);
    if (isOlderThan(this.answeredAt, FRESH_MS)) this.active.refresh();
  }

  /** Takes over a cart that the shop has answered to another service. Null forgets the cart until it is looked for again. */
  setState(order: Order | null): Promise<Order | null> {
    return this.change(async () => ({ order }), !!order);
  }

  /** Whether the cart can't be changed for now: somebody is asked to pay it, or a payment may still arrive. */
  async isLocked(): Promise<boolean> {
    const order = this.held();
    return !!order && (isBeingPaid(order) || (await this.isPaymentComing(order)));
  }

  /** Rejects when the shop refuses, and while the cart is being paid: that payment would be taken back. */
  addItemToOrder(
    productVariant: string,
    quantity: number,
    shopId: string,
    { origin, destination, ...details }: TicketDetails = {},
  ): Promise<Order | null> {
    const trip = this.useDynamicFares ? { origin, destination } : {};
    return this.alter(async (standing) => {
      if (standing?.order && isBeingPaid(standing.order)) throw asUnsent(new Error('The cart is being paid'));
      const { data } = await this.orders.addItemToOrder({ productVariant, quantity, shopId, ...trip, ...details });
      return answered(data?.addItemToOrder);
    });
  }

  /** The shop may give less than that. */
  updateItemToOrder(line: Pick<OrderLine, 'id'>, quantity: number, shopId: string): Promise<Order | null> {
    return this.alter(() => this.adjust(line, quantity, shopId));
  }

  removeOrderLine(line: Pick<OrderLine, 'id'>, shopId: string): Promise<Order | null> {
    return this.alter(() => this.remove(line, shopId));
  }

  /**
   * Does nothing while the cart is being paid, or as long as a payment of it may still succeed: that must come to its end first.
   */
  async removeAllOrderLines(): Promise<void> {
    if (!this.passenger()) return;
    await this.change(async () => {
      const { order } = await this.load();
      const isKept = !!order && (isBeingPaid(order) || !!(await this.kept.findOfOrder(order.id)));
      return isKept ? { order } : this.removeAll();
    });
  }

  /**
   * Takes back a payment that was left before its end: the cart can be changed again, with all that is in it. Rejects when it is
   * paid by now.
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
   * Before anything is bought in a service's shop: what is paid becomes tickets, what an earlier day or a refused payment
   * left behind goes, and so does a line of another service, except of the one that may be bought along. What is being paid
   * stays as it is, and so does what may be paid yet.
   */
  async resetActiveOrderForService(serviceId: string, alsoAccepted: string | null): Promise<void> {
    if (!this.passenger()) return;
    await this.change(async () => {
      const active = await (this.arriving() ?? this.load());
      if (active.order && isPaid(active.order)) {
        await this.makeTickets(active.order);
        return { order: null };
      }
      const { order } = active;
      if (!order?.lines.length || isBeingPaid(order) || (await this.kept.findOfOrder(order.id))) return { order };
      if (!this.isKnown()) return this.removeAll();
      const isForeign = ({ productVariant }: OrderLine) =>
        ![serviceId, alsoAccepted].includes(productVariant.product.customFields?.service ?? null);
      const foreign = order.lines.find(isForeign);
      return foreign ? this.remove(foreign, this.shops.getShopId()) : { order };
    });
  }

  /**
   * Makes tickets of a paid order, one for each line that the shop has in it: the cart may have changed on another phone after the
   * swipe. Resolves to these lines. Can be repeated: the shop makes each ticket once.
   */
  async convertProductToItem({ id }: Pick<Order, 'id'>): Promise<OrderLine[]> {
    let lines: OrderLine[] = [];
    await this.renew(async (standing) => {
      ({ lines } = await this.findOrder(id));
      await this.makeTickets({ id, lines });
      if (!standing) return this.load();
      return standing.order?.id === id ? { order: null } : standing; // a cart that was filled meanwhile
    }, this.isKnown());
    return lines;
  }

  /** The shop has made them, or makes them by itself: lists show them as soon as they are there. */
  expectTickets(orderId: string): void {
    this.made.set({ orderId });
  }

  /** What was paid on an outside page, which names no order; null for a cart that nobody has paid. */
  async findPaidOrder(): Promise<Order | null> {
    const order = this.held() ?? (await this.getActiveOrder().catch(() => null));
    if (!order) return null;
    const found = await this.findOrder(order.id).catch(() => null);
    return found && isPaid(found) ? { ...order, ...found } : null;
  }

  /** Also one that is paid, and so no cart any more. Rejects without an answer. */
  async findOrder(orderId: string): Promise<Pick<Order, 'state' | 'payments' | 'lines'>> {
    const { data } = await this.orders.getUserOrderState({ orderId, shopId: this.shops.getShopId() });
    return answered(data?.me?.order);
  }

  private async makeTickets({ id: order, lines }: Pick<Order, 'id' | 'lines'>): Promise<void> {
    const [shopId, user] = [this.shops.getShopId(), this.passenger()?.id ?? ''];
    const asked = lines.filter(({ productVariant }) => !productVariant.product.customFields?.autoActivation);
    const make = (orderLine: string) =>
      this.orders.convertProductToItem({ shopId, input: { order, orderLine, user } }, TICKET_MS);
    await Promise.all(asked.map(({ id }) => make(id)));
    this.expectTickets(order);
  }

  private async isPaymentComing({ id }: Order): Promise<boolean> {
    const payment = await this.kept.findOfOrder(id);
    return !!payment && isComing(payment);
  }

  /** A change that the passenger makes. It is refused while a payment may still arrive. */
  private alter(run: (standing?: ActiveOrder) => Promise<ActiveOrder>): Promise<Order | null> {
    return this.change(async (standing) => {
      if (standing?.order && (await this.isPaymentComing(standing.order))) throw asUnsent(new Error('The cart is being paid'));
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

  /** Replaces the cart by what `run` answers: one after another. Each rejects when somebody else is signed in by then. */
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
      this.active.refresh(); // the shop may have done it all the same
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
