import { computed, DOCUMENT, effect, inject, Service, signal, untracked } from '@angular/core';
import { whenBackOnline } from '@core/foundation/connectivity/back-online.base';
import { DeviceService } from '@core/foundation/device/device.service';
import { ModalService } from '@core/foundation/modals/modal.service';
import { PagesService } from '@core/foundation/navigation/pages.service';
import { thisPassenger } from '@core/foundation/passenger/this-passenger.base';
import { isComing, isPaidDebt, KeptPaymentsService, type KeptPayment } from '@core/shop/order/kept-payments.service';
import { OrderService } from '@core/shop/order/order.service';
import { exhaustMap, filter, timer } from 'rxjs';
import { HoldingsService } from './holdings.service';
import { PaymentNewsService } from './payment-news.service';
import { find, IS_PAID, isNews, judge, readCart, type Found, type PaymentKind, type Verdict } from './payment-outcome';

/** Milliseconds between two calls of `look`, which asks the shop. */
const PAUSE = 3000;
/**
 * Until three minutes after a payment should have arrived, every call of `look` asks the shop about it. After that, only every
 * twentieth call does: once a minute.
 */
const [YOUNG_MS, SELDOM] = [3 * 60_000, 20];
/**
 * If a cart turns out to be paid within this time after the passenger has opened the app, its tickets open by themselves. Later,
 * a message tells.
 */
const LEAD_MS = 10_000;
/** Milliseconds that the success page has to get the tickets made. After that, this service does it. */
const TICKETS_AFTER = 5000;

const isYoung = ({ until, ticketsFrom = until }: KeptPayment) => Date.now() < Math.max(until, ticketsFrom) + YOUNG_MS;

interface Screen {
  id: string;
  hear: (found: Found) => unknown;
}

/**
 * Asks the shop about every kept payment that isn't settled, as long as the app is in view, and gets the tickets made for paid
 * carts. Only what the shop says counts.
 */
@Service()
export class PaymentOutcomeService {
  private readonly kept = inject(KeptPaymentsService);
  private readonly holdings = inject(HoldingsService);
  private readonly news = inject(PaymentNewsService);
  private readonly orders = inject(OrderService);
  private readonly modals = inject(ModalService);
  private readonly pages = inject(PagesService);
  private readonly document = inject(DOCUMENT);
  /** The screens that show a payment, the topmost last. */
  private screens: Screen[] = [];
  /**
   * Replaced when the passenger opens the app or is back online. The shop is then asked at once. `canLead`: whether the tickets
   * of a paid cart may open by themselves.
   */
  private readonly visit = signal({ canLead: (): boolean => false });
  private readonly standing = computed(() =>
    this.kept
      .current()
      .map(({ id, sentAt, state }) => `${id} ${sentAt} ${state}`)
      .join(),
  );

  constructor() {
    inject(DeviceService).onReturn(() => this.resume());
    whenBackOnline(() => this.visit.set({ canLead: () => false }));
    // Payments belong to a passenger and a network, which may not be known yet when the app starts.
    const passenger = thisPassenger();
    effect(() => {
      if (passenger()?.networkId) untracked(() => this.resume());
    });
    effect((onCleanup) => {
      const [visit, standing] = [this.visit(), this.standing()];
      if (!standing) return;
      const isLatest = () => this.visit() === visit && this.standing() === standing;
      const looks = timer(0, PAUSE).pipe(
        filter(() => !this.document.hidden),
        exhaustMap((count) => this.look(count % SELDOM === 0, isLatest)),
      );
      const following = looks.subscribe();
      onCleanup(() => following.unsubscribe());
    });
  }

  /** Whether a payment of this kind is being checked: its answer got lost, and it may still arrive. */
  readonly isChecking = (kind: PaymentKind): boolean =>
    this.kept.current().some((payment) => payment.kind === kind && payment.state === 'lost' && isComing(payment));

  /** Asks the shop at once. If a cart turns out to be paid, its tickets open, unless the passenger has moved on meanwhile. */
  resume(): void {
    const [isStillThere, cameAt] = [this.pages.followPage(), Date.now()];
    const canLead = () => Date.now() < cameAt + LEAD_MS && isStillThere() && !this.modals.isAnyOpen();
    this.visit.set({ canLead });
    this.kept.read().catch((error: unknown) => console.error(error));
  }

  /**
   * Lets a screen that shows a payment hear its outcome, in place of a message. The screen calls the returned function when it
   * closes.
   */
  hear(id: string, hear: Screen['hear']): () => void {
    const screen = { id, hear };
    this.screens.push(screen);
    return () => void (this.screens = this.screens.filter((one) => one !== screen));
  }

  /** Asks the shop whether an order that was being paid is paid. Undefined if the shop doesn't answer, or doesn't know yet. */
  async ask(orderId: string): Promise<boolean | undefined> {
    const order = await this.holdings.findOrder(orderId).catch(() => undefined);
    return order && IS_PAID[judge(readCart(order), { former: [], wasBeingPaid: true })];
  }

  /**
   * Cancels a payment that the passenger doesn't want to finish, and stops the messages about it. Resolves to whether the order
   * is paid all the same, or to undefined if the shop doesn't answer.
   */
  async giveUp(orderId: string): Promise<boolean | undefined> {
    const payment = await this.kept.findOfOrder(orderId);
    await this.kept.update(orderId, { state: 'refused' });
    // Fails if the order is paid already, or without a connection. The answer of `ask` tells which.
    await this.orders.takePaymentBack().catch((error: unknown) => console.error(error));
    const isPaid = await this.ask(orderId);
    if (isPaid !== false && payment) await this.kept.keep(payment);
    return isPaid;
  }

  /** Stores what the shop says of a payment. A paid cart is forgotten only when its tickets are made. */
  async enter(payment: KeptPayment, outcome: Found['outcome']): Promise<void> {
    if (outcome === 'unknown') return;
    const ticketsFrom = outcome === 'paid' ? Date.now() + TICKETS_AFTER : undefined;
    await this.kept.update(payment.id, { state: outcome, wasBeingPaid: outcome === 'waiting', ticketsFrom });
    if (outcome === 'paid' && !['cart', 'debt'].includes(payment.kind)) await this.kept.forget(payment.id);
  }

  private async look(isForAll: boolean, isLatest: () => boolean): Promise<void> {
    const isDue = (payment: KeptPayment) => isForAll || isYoung(payment);
    const due = this.kept.current().some(isDue) ? (await this.kept.read()).filter(isDue) : [];
    // If the shop doesn't answer about a payment, the next call asks again.
    await Promise.all(due.map((payment) => this.follow(payment, isLatest).catch((error: unknown) => console.error(error))));
  }

  /**
   * Asks the shop about one payment and passes on any news. While a payment is being sent, the screen that sends it looks after
   * it.
   */
  private async follow(payment: KeptPayment, isLatest: () => boolean): Promise<void> {
    if (['sending', 'over'].includes(payment.state) || isPaidDebt(payment)) return;
    if (payment.state === 'paid') return Date.now() < (payment.ticketsFrom ?? 0) ? undefined : this.makeTickets(payment);
    const isSamePayer = this.kept.followPayer(payment.shopId);
    const found = find(await this.holdings.find(payment).catch(() => undefined), payment);
    // The answer is out of date if the payment was given up, sent again or asked about again meanwhile.
    if (!isSamePayer() || !isLatest() || !isNews(payment, found)) return;
    await this.enter(payment, found.outcome);
    const screen = this.screens.findLast(({ id }) => id === payment.id);
    if (screen) screen.hear(found);
    else if (found.outcome !== 'unknown') await this.tell(payment, found.outcome);
  }

  /** Shows a message, or opens the page that waits for the tickets. */
  private async tell(payment: KeptPayment, outcome: Verdict): Promise<void> {
    const isToBeMade = outcome === 'paid' && payment.kind === 'cart';
    if (isToBeMade && this.visit().canLead()) return void (await this.news.lead(payment, outcome));
    this.news.tellElsewhere(payment, outcome);
    if (isToBeMade) await this.makeTickets(payment);
  }

  private async makeTickets({ id, order }: KeptPayment): Promise<void> {
    if (order) await this.orders.convertProductToItem(order);
    await this.kept.forget(id);
  }
}
