import { computed, DOCUMENT, effect, inject, Service, signal, untracked } from '@angular/core';
import { whenBackOnline } from '@core/foundation/connectivity/back-online.base';
import { DeviceService } from '@core/foundation/device/device.service';
import { ModalService } from '@core/foundation/modals/modal.service';
import { PagesService } from '@core/foundation/navigation/pages.service';
import { thisPassenger } from '@core/foundation/passenger/this-passenger.base';
import { isComing, KeptPaymentsService, type KeptPayment } from '@core/shop/order/kept-payments.service';
import { OrderService } from '@core/shop/order/order.service';
import { exhaustMap, filter, timer } from 'rxjs';
import { HoldingsService } from './holdings.service';
import { PaymentNewsService } from './payment-news.service';
import { find, IS_PAID, isNews, judge, readCart, type Found, type PaymentKind, type Verdict } from './payment-outcome';

/** Milliseconds between two looks. */
const PAUSE = 3000;
/** In its first minutes a payment is asked about at each look, then at every twentieth: once a minute. */
const [YOUNG_MS, SELDOM] = [3 * 60_000, 20];
/** So long after they have come, passengers are led to their tickets. Later a message tells. */
const LEAD_MS = 10_000;
/** Milliseconds in which the success page makes the tickets, before they are made here. */
const TICKETS_AFTER = 5000;

interface Screen {
  id: string;
  hear: (found: Found) => unknown;
}

/**
 * Asks the shop about every kept payment that isn't settled, as long as the app is in view, and has its tickets made. Only the
 * shop's word counts.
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
  /** Those that show a payment, the topmost last. */
  private screens: Screen[] = [];
  /** Another one whenever the passenger comes; `canLead`: to the page that waits for their tickets. */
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
    // At a start, passenger and network may still be on their way; payments belong to both.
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

  /** An answer got lost, and its payment may still arrive: screens say that it is being checked. */
  readonly isChecking = (kind: PaymentKind): boolean =>
    this.kept.current().some((payment) => payment.kind === kind && payment.state === 'lost' && isComing(payment));

  /** Looks at once. What is paid leads to its tickets, unless the passenger has gone on to something else by then. */
  resume(): void {
    const [isStillThere, cameAt] = [this.pages.followPage(), Date.now()];
    const canLead = () => Date.now() < cameAt + LEAD_MS && isStillThere() && !this.modals.isAnyOpen();
    this.visit.set({ canLead });
    this.kept.read().catch((error: unknown) => console.error(error));
  }

  /** For a screen that shows a payment: hears what comes of it, in the place of a message, until the returned function is called. */
  hear(id: string, hear: Screen['hear']): () => void {
    const screen = { id, hear };
    this.screens.push(screen);
    return () => void (this.screens = this.screens.filter((one) => one !== screen));
  }

  /** Whether an order that was being paid is paid; undefined when the shop doesn't answer, or waits itself. */
  async ask(orderId: string): Promise<boolean | undefined> {
    const order = await this.holdings.findOrder(orderId).catch(() => undefined);
    return order && IS_PAID[judge(readCart(order), { former: [], wasBeingPaid: true })];
  }

  /**
   * The passenger no longer wants to pay, nor to hear of it. Whether the order is paid all the same; undefined when the shop doesn't
   * answer.
   */
  async giveUp(orderId: string): Promise<boolean | undefined> {
    const payment = await this.kept.findOfOrder(orderId);
    await this.kept.forget(orderId);
    // Paid by now, or out of reach: the shop tells.
    await this.orders.takePaymentBack().catch((error: unknown) => console.error(error));
    const isPaid = await this.ask(orderId);
    if (isPaid !== false && payment) await this.kept.keep(payment);
    return isPaid;
  }

  /** Notes what the shop says. A paid cart is kept until its tickets are there, all else that is certain is forgotten. */
  async enter(payment: KeptPayment, outcome: Found['outcome']): Promise<void> {
    const isOver = outcome === 'refused' || (outcome === 'paid' && payment.kind !== 'cart');
    if (isOver) {
      await this.kept.forget(payment.id);
      await this.claim(payment);
    } else if (outcome !== 'unknown') {
      const until = outcome === 'paid' ? { until: Date.now() + TICKETS_AFTER } : {};
      await this.kept.update(payment.id, { state: outcome, wasBeingPaid: outcome === 'waiting', ...until });
    }
  }

  private async look(isForAll: boolean, isLatest: () => boolean): Promise<void> {
    const isDue = ({ sentAt }: KeptPayment) => isForAll || Date.now() < sentAt + YOUNG_MS;
    const due = this.kept.current().some(isDue) ? (await this.kept.read()).filter(isDue) : [];
    // What fails is tried again at the next look.
    await Promise.all(due.map((payment) => this.follow(payment, isLatest).catch((error: unknown) => console.error(error))));
  }

  /** One that is being sent is left to the screen that sends it. */
  private async follow(payment: KeptPayment, isLatest: () => boolean): Promise<void> {
    if (payment.state === 'sending') return;
    if (payment.state === 'paid') return Date.now() < payment.until ? undefined : this.makeTickets(payment);
    const isSamePayer = this.kept.followPayer(payment.shopId);
    const found = find(await this.holdings.find(payment).catch(() => undefined), payment);
    // Given up, sent once more, or asked about anew meanwhile.
    if (!isSamePayer() || !isLatest() || !isNews(payment, found)) return;
    await this.enter(payment, found.outcome);
    const screen = this.screens.findLast(({ id }) => id === payment.id);
    if (screen) screen.hear(found);
    else if (found.outcome !== 'unknown') await this.tell(payment, found.outcome);
  }

  /** By a message, or by the page that waits for the tickets. */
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

  /** What the shop has of this payment must not pass for another one of the same amount, which is still being looked for. */
  private async claim(payment: KeptPayment): Promise<void> {
    const isAlike = ({ kind, amount }: KeptPayment) => !!amount && kind === payment.kind && amount === payment.amount;
    const others = (await this.kept.read()).filter(isAlike);
    if (!others.length) return;
    const { id: own } = find(await this.holdings.find(payment).catch(() => undefined), payment);
    for (const { id, former } of others) await (own ? this.kept.update(id, { former: [...former, own] }) : this.kept.forget(id));
  }
}
