import { computed, effect, inject, Service, untracked } from '@angular/core';
import { fateOf } from '@core/api/is-answer';
import { whenBackOnline } from '@core/foundation/connectivity/back-online.base';
import { DeviceService } from '@core/foundation/device/device.service';
import { ModalService } from '@core/foundation/modals/modal.service';
import { PagesService } from '@core/foundation/navigation/pages.service';
import { perPassenger, thisPassenger } from '@core/foundation/passenger/this-passenger.base';
import { TokenStoreService } from '@core/foundation/passenger/token-store.service';
import type { Order } from '@core/shop/order/order';
import { OrderService } from '@core/shop/order/order.service';
import { ShopsService } from '@core/shop/order/shops.service';
import { Subject } from 'rxjs';
import { HoldingsService } from './holdings.service';
import { KeptPaymentsService, LATE, type KeptPayment, type Wish } from '@core/shop/order/kept-payments.service';
import { PaymentNewsService, type News } from './payment-news.service';
import { findTrace, judge, readCart, type Holding, type PaymentKind, type Verdict } from './payment-outcome';

/** Milliseconds, as all times here: so long a request for a payment may take until it is given up. */
const REQUEST = 45_000;
const PAUSE = 3000;

const wait = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

export interface Attempt {
  wish: Wish;
  /** What the shop holds, if the caller has just asked: else it is asked here. */
  holding?: Holding;
  /** The sheet in which the passenger pays: nobody can close it while a request is under way. */
  sheet: { hold(isHeld: boolean): void; isOpen(): boolean };
  /** Whether the payment's own answer says yes or no; nothing, or a rejection, when only the shop can tell. */
  send: () => Promise<boolean | undefined>;
  /** Goes on with a payment that waits in the shop, as when its answer got lost; given the id of what waits. */
  confirm?: (id: string) => Promise<boolean | undefined>;
  /**
   * Hears whether it is paid, or nothing when that isn't known, and the id of what was found. Nobody does once the sheet has
   * gone: then a message tells.
   */
  end: (isPaid: boolean | undefined, id?: string) => Promise<unknown>;
}

/** Undefined without an answer. */
interface Found {
  verdict: Verdict | undefined;
  id?: string;
}

interface Begun {
  payment: KeptPayment;
  /** `absent`: it is still to be sent. */
  verdict: Verdict;
  /** An earlier payment of the same order, of which nothing had arrived so far. */
  former?: KeptPayment;
}

/**
 * Sends payments, and finds out what became of those whose answer got lost: while the passenger waits, after a restart, and
 * whenever somebody looks where they would show. Only the shop's word counts.
 */
@Service()
export class PaymentOutcomeService {
  private readonly kept = inject(KeptPaymentsService);
  private readonly holdings = inject(HoldingsService);
  private readonly news = inject(PaymentNewsService);
  private readonly orders = inject(OrderService);
  private readonly shops = inject(ShopsService);
  private readonly modals = inject(ModalService);
  private readonly pages = inject(PagesService);
  private readonly session = inject(TokenStoreService);
  /** Ids of payments whose outcome is being asked for just now: `resume` leaves them alone. */
  private readonly attended = new Set<string>();
  /** Ids of payments that have led to the page which waits for their tickets: each does so once. */
  private readonly led = new Set<string>();
  /**
   * Payments whose request has ended without an answer: until it is known what became of them, screens say that they are being
   * checked.
   */
  private readonly checked = perPassenger<KeptPayment[]>(() => []);
  private readonly checkedKinds = computed(() => this.checked().map(({ kind }) => kind));
  private readonly returned = new Subject<void>();
  /**
   * Emits when the app shows again: the passenger may come back from a provider's page, so whoever waits for a payment asks for
   * it.
   */
  readonly onReturn = this.returned.asObservable();

  constructor() {
    inject(DeviceService).onReturn(() => void this.resume(true));
    whenBackOnline(() => void this.resume());
    // At a start, passenger and network may still be on their way; payments belong to both.
    const passenger = thisPassenger();
    effect(() => {
      if (passenger()?.networkId) untracked(() => void this.resume(true));
    });
  }

  readonly isChecking = (kind: PaymentKind): boolean => this.checkedKinds().includes(kind);

  /** False when it can be tried again: nothing was sent, or nothing of it has arrived. The passenger knows why. */
  async pay(attempt: Attempt): Promise<boolean> {
    const { wish, sheet, end } = attempt;
    const isSamePayer = this.followPayer();
    sheet.hold(true);
    const begun = await this.begin(attempt).catch((error: unknown) => (console.error(error), 'unsent' as const));
    const isBegun = typeof begun === 'object' && isSamePayer();
    const { news, id } = isBegun ? await this.carryOut(begun, attempt, isSamePayer) : { news: begun as News };
    sheet.hold(false);
    if (!isSamePayer()) return false;
    if (isBegun && !sheet.isOpen()) {
      this.news.tellElsewhere(begun.payment, news);
      void this.resume(); // nobody else makes its tickets
      return true;
    }
    const isPaid = news === 'paid' || (news === 'refused' ? false : undefined);
    if (isPaid === undefined) this.news.tell(wish, news);
    if (['unsent', 'underWay', 'formerPaid', 'absent'].includes(news)) return false;
    if (isPaid && typeof begun === 'object') this.led.add(begun.payment.id);
    await end(isPaid, id);
    return true;
  }

  /**
   * After a start, a return or a lost connection, and where tickets or the cart show: asks for all that isn't known yet. Of what
   * hasn't arrived in time little is to be hoped: `isAgain` leaves it out.
   */
  async resume(isReturn = false, isAgain = false): Promise<void> {
    if (isReturn) this.returned.next();
    const isStillThere = this.pages.followPage();
    const canLead = () => isReturn && isStillThere() && !this.modals.isAnyOpen();
    for (const payment of await this.kept.read()) if (!isAgain || payment.told !== 'absent') void this.follow(payment, canLead);
  }

  /** Whether an order that was being paid is paid; undefined when the shop doesn't answer, or waits itself. */
  async ask(orderId: string): Promise<boolean | undefined> {
    const order = await this.holdings.findOrder(orderId).catch(() => null);
    const verdict = order && judge(readCart(order), { former: [], wasBeingPaid: true });
    return verdict === 'paid' || (verdict === 'refused' ? false : undefined);
  }

  /** The passenger no longer wants to pay. Whether the order is paid all the same; undefined when the shop doesn't answer. */
  async giveUp(orderId: string): Promise<boolean | undefined> {
    // Paid by now, or out of reach: the shop tells.
    await this.orders.takePaymentBack().catch((error: unknown) => console.error(error));
    return this.ask(orderId);
  }

  /** For a cart that shows a waiting payment, and asks about it itself. The answer is to be called with what came of it. */
  attend(order: Order, service?: { id: string }): (isPaid?: boolean) => void {
    const payment = { ...this.create({ kind: 'cart', order, service }), ...soughtIn(readCart(order)), until: 0 };
    this.attended.add(order.id);
    void this.kept.keep({ ...payment, told: 'waiting' });
    return (isPaid) => {
      this.attended.delete(order.id);
      if (isPaid) this.led.add(order.id);
      if (isPaid !== undefined) void this.enter(payment, isPaid ? 'paid' : 'refused');
    };
  }

  /** Looks at what the shop holds before anything is sent: afterwards, two payments that are alike couldn't be told apart. */
  private async begin({ wish, holding }: Attempt): Promise<Begun | News> {
    const payment = this.create(wish);
    const hasOrder = !!(wish.order ?? wish.invoiceId);
    const ofKind = (await this.kept.read()).filter(({ kind }) => kind === wish.kind);
    if (ofKind.some(({ until }) => Date.now() < until)) return 'underWay';
    const formers = ofKind.filter(({ id }) => !hasOrder || id === payment.id);
    const found = holding ?? (await this.holdings.find(wish));
    for (const former of formers) {
      const verdict = judge(found, former);
      if (verdict === 'refused') await this.enter(former, verdict);
      if (verdict !== 'paid' && verdict !== 'waiting') continue;
      // The passenger wants what an earlier payment has paid, or is about to: that one counts, and none is sent.
      if (former.amount === wish.amount && former.subject === wish.subject)
        return { payment: { ...former, until: payment.until }, verdict };
      if (verdict === 'paid') await this.enter(former, verdict);
      return verdict === 'paid' ? 'formerPaid' : 'waiting';
    }
    const whole = found.whole === 'open' ? undefined : found.whole;
    return { payment: { ...payment, ...soughtIn(found) }, verdict: whole ?? 'absent', former: hasOrder ? formers[0] : undefined };
  }

  private async carryOut({ payment, verdict, former }: Begun, attempt: Attempt, isSamePayer: () => boolean) {
    this.attended.add(payment.id);
    try {
      await this.kept.keep(payment);
      let found: Found = { verdict };
      if (verdict === 'absent') {
        const answer = await attempt.send().catch((error: unknown) => {
          console.error(error);
          return fateOf(error) === 'unsent' ? ('unsent' as const) : undefined;
        });
        if (answer === 'unsent') {
          if (isSamePayer()) await (former ? this.kept.keep(former) : this.kept.forget(payment.id));
          return { news: answer };
        }
        found = { verdict: answer === undefined ? undefined : answer ? 'paid' : 'refused' };
      }
      if (isSamePayer() && !isCertain(found)) found = await this.check({ ...payment, until: Date.now() + LATE }, attempt);
      if (isSamePayer()) await this.enter(payment, found.verdict);
      return { news: found.verdict ?? ('unknown' as const), id: found.id };
    } finally {
      this.attended.delete(payment.id);
    }
  }

  /** Asks until the shop knows, or nothing can arrive any more. Undefined without an answer, and for nobody once signed out or on another network. */
  private async check(payment: KeptPayment, { sheet, confirm }: Partial<Attempt> = {}): Promise<Found> {
    const isSamePayer = this.followPayer(payment);
    let { until, wasBeingPaid } = payment;
    let goOn = confirm;
    await this.kept.update(payment.id, { until });
    if (Date.now() < until) this.checked.update((all) => [...all, payment]);
    sheet?.hold(false);
    try {
      for (;;) {
        if (!isSamePayer()) return { verdict: undefined };
        const holding = await this.holdings.find(payment).catch(() => undefined);
        const sought = { ...payment, wasBeingPaid };
        const found = { verdict: holding && judge(holding, sought), id: holding && findTrace(holding, sought)?.id };
        if (!isSamePayer() || isCertain(found)) return found;
        if (holding?.whole === 'waiting' && !wasBeingPaid) {
          wasBeingPaid = true;
          await this.kept.update(payment.id, { wasBeingPaid });
        }
        // A bank or a provider may wait for the passenger, who goes on from the cart, or from what is owed.
        if (found.verdict === 'waiting' && ['cart', 'debt'].includes(payment.kind) && !sheet) return found;
        if (found.verdict === 'waiting' && goOn && sheet?.isOpen()) {
          sheet.hold(true);
          const answer = await goOn(found.id ?? '').catch((error: unknown) => console.error(error));
          sheet.hold(false);
          goOn = undefined;
          if (answer) return { ...found, verdict: 'paid' };
          until = Date.now() + LATE;
        } else if (Date.now() >= until) return found;
        else await wait(PAUSE);
      }
    } finally {
      this.checked.update((all) => all.filter((one) => one !== payment));
    }
  }

  /** Finds out what became of a payment for which nobody waits any more, and tells by a message or leads to the tickets. */
  private async follow(payment: KeptPayment, canLead: () => boolean): Promise<void> {
    if (this.attended.has(payment.id)) return;
    this.attended.add(payment.id);
    const isSamePayer = this.followPayer(payment);
    try {
      const isNew = payment.told !== 'paid';
      const { verdict } = isNew ? await this.check(payment) : { verdict: 'paid' as const };
      if (!verdict || !isSamePayer() || (isNew && verdict === payment.told)) return;
      if (isNew) await this.enter(payment, verdict);
      const isTicket = payment.kind === 'cart' && verdict === 'paid';
      if (isTicket && !this.led.has(payment.id) && canLead()) {
        this.led.add(payment.id);
        return void (await this.news.lead(payment, verdict));
      }
      if (isTicket) await this.makeTickets(payment);
      if (isNew) this.news.tellElsewhere(payment, verdict);
    } catch (error) {
      console.error(error); // the next look tries again
    } finally {
      this.attended.delete(payment.id);
    }
  }

  private async makeTickets({ id, order }: KeptPayment): Promise<void> {
    if (order) await this.orders.convertProductToItem(order);
    await this.kept.forget(id);
  }

  /** Notes what became of a payment. A paid cart is kept until its tickets are there, all else that is certain is forgotten. */
  private async enter(payment: KeptPayment, outcome: Verdict | undefined): Promise<void> {
    const isOver = outcome === 'refused' || (outcome === 'paid' && payment.kind !== 'cart');
    if (!isOver) return this.kept.update(payment.id, { until: 0, told: outcome });
    await this.kept.forget(payment.id);
    await this.claim(payment);
  }

  /**
   * The shop's record of this payment must not pass for that of another one of the same amount, which is still being looked for.
   */
  private async claim(payment: KeptPayment): Promise<void> {
    const others = (await this.kept.read()).filter(
      ({ kind, amount }) => amount && kind === payment.kind && amount === payment.amount,
    );
    if (!others.length) return;
    const holding = await this.holdings.find(payment).catch(() => undefined);
    const own = holding && findTrace(holding, payment)?.id;
    for (const { id, former } of others) await (own ? this.kept.update(id, { former: [...former, own] }) : this.kept.forget(id));
  }

  /** Another network's shop holds nothing of a payment: what is missing there would pass for paid. It is asked about on return. */
  private followPayer({ shopId } = { shopId: this.shops.getShopId() }): () => boolean {
    const isSameUser = this.session.followSession();
    return () => isSameUser() && this.shops.getShopId() === shopId;
  }

  private create(wish: Wish): KeptPayment {
    const sentAt = Date.now();
    const id = wish.order?.id ?? wish.invoiceId ?? crypto.randomUUID();
    return { ...wish, id, shopId: this.shops.getShopId(), sentAt, until: sentAt + REQUEST + LATE, former: [] };
  }
}

const isCertain = ({ verdict }: Found) => verdict === 'paid' || verdict === 'refused';

/**
 * What to look for from now on: payments that the shop has already are not this one, except for the one that waits in an order
 * being paid.
 */
const soughtIn = ({ traces, whole }: Holding) => ({
  former: traces.filter(({ verdict }) => whole !== 'waiting' || verdict !== 'waiting').map(({ id }) => id),
  wasBeingPaid: whole === 'waiting',
});
