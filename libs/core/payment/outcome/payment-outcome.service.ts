import { effect, inject, Service, untracked } from '@angular/core';
import { whenBackOnline } from '@core/foundation/connectivity/back-online.base';
import { DeviceService } from '@core/foundation/device/device.service';
import { ModalService } from '@core/foundation/modals/modal.service';
import { PagesService } from '@core/foundation/navigation/pages.service';
import { thisPassenger } from '@core/foundation/passenger/this-passenger.base';
import { isComing, KeptPaymentsService, type KeptPayment } from '@core/shop/order/kept-payments.service';
import type { Order } from '@core/shop/order/order';
import { OrderService } from '@core/shop/order/order.service';
import { Subject } from 'rxjs';
import { HoldingsService } from './holdings.service';
import { PaymentNewsService } from './payment-news.service';
import { find, IS_PAID, isCertain, isEnough, judge, readCart, soughtIn, type Found, type PaymentKind } from './payment-outcome';

/** Milliseconds. */
const PAUSE = 3000;

const wait = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

/** So many milliseconds from now, whatever becomes of the phone's clock. */
function countDown(ms: number): () => boolean {
  const end = performance.now() + ms;
  return () => performance.now() >= end;
}

interface Resumption {
  /** The passenger has just come, and may be led to the page that waits for tickets. */
  isReturn?: boolean;
  /** They have been looking for a while: of what hasn't arrived in time little is to be hoped. */
  isAgain?: boolean;
}

/**
 * Finds out what became of payments whose answer got lost: while the passenger waits, after a restart, and whenever somebody
 * looks where they would show. Only the shop's word counts.
 */
@Service()
export class PaymentOutcomeService {
  private readonly kept = inject(KeptPaymentsService);
  private readonly holdings = inject(HoldingsService);
  private readonly news = inject(PaymentNewsService);
  private readonly orders = inject(OrderService);
  private readonly modals = inject(ModalService);
  private readonly pages = inject(PagesService);
  /** Who looks after which payment just now, by its id: `resume` leaves them alone. Another try at the same order takes over. */
  private readonly attended = new Map<string, symbol>();
  /** Ids of payments that have led to the page which waits for their tickets: each does so once. */
  private readonly led = new Set<string>();
  private readonly returned = new Subject<void>();
  /**
   * Emits when the app shows again: the passenger may come back from a provider's page, so screens that wait for a payment ask
   * the shop for it.
   */
  readonly onReturn = this.returned.asObservable();

  constructor() {
    inject(DeviceService).onReturn(() => void this.resume({ isReturn: true }));
    whenBackOnline(() => void this.resume());
    // At a start, passenger and network may still be on their way; payments belong to both.
    const passenger = thisPassenger();
    effect(() => {
      if (passenger()?.networkId) untracked(() => void this.resume({ isReturn: true }));
    });
  }

  /** An answer got lost, and its payment may still arrive: screens say that it is being checked. */
  readonly isChecking = (kind: PaymentKind): boolean =>
    this.kept.current().some((payment) => payment.kind === kind && payment.state === 'lost' && isComing(payment));

  /** After a start, a return or a lost connection, and where tickets or the cart show: asks for all that isn't known yet. */
  async resume({ isReturn = false, isAgain = false }: Resumption = {}): Promise<void> {
    if (isReturn) this.returned.next();
    const isStillThere = this.pages.followPage();
    const canLead = () => isReturn && isStillThere() && !this.modals.isAnyOpen();
    const isHopeless = ({ state }: KeptPayment) => isAgain && state === 'absent';
    for (const payment of await this.kept.read()) if (!isHopeless(payment)) void this.follow(payment, canLead);
  }

  /** Whether an order that was being paid is paid; undefined when the shop doesn't answer, or waits itself. */
  async ask(orderId: string): Promise<boolean | undefined> {
    const order = await this.holdings.findOrder(orderId).catch(() => undefined);
    return order && IS_PAID[judge(readCart(order), { former: [], wasBeingPaid: true })];
  }

  /** The passenger no longer wants to pay. Whether the order is paid all the same; undefined when the shop doesn't answer. */
  async giveUp(orderId: string): Promise<boolean | undefined> {
    // Paid by now, or out of reach: the shop tells.
    await this.orders.takePaymentBack().catch((error: unknown) => console.error(error));
    const isPaid = await this.ask(orderId);
    if (isPaid === false) await this.kept.forget(orderId); // nobody wants to hear of it any more
    return isPaid;
  }

  /**
   * To be called by a screen that looks after a payment itself: `resume` then leaves it alone. The returned function ends that,
   * and notes what came of the payment.
   */
  attend(payment: KeptPayment): (outcome: Found['outcome']) => Promise<void> {
    const isSamePayer = this.kept.followPayer();
    const isLatest = this.takeOver(payment);
    return async (outcome) => {
      if (outcome === 'paid') this.led.add(payment.id);
      if (isSamePayer()) await this.enter(payment, outcome);
      this.leave(payment, isLatest);
    };
  }

  /** The same for a cart that shows a waiting payment. */
  attendCart(order: Order, service?: { id: string }): ReturnType<PaymentOutcomeService['attend']> {
    const payment = this.kept.create({ kind: 'cart', order, service }, soughtIn(readCart(order)));
    void this.kept.keep({ ...payment, state: 'waiting' });
    return this.attend(payment);
  }

  /**
   * Asks until the shop knows enough, or nothing can arrive any more; by default until the passenger has to go on with the payment.
   * Nobody learns anything once signed out or on another network.
   */
  async findOut(payment: KeptPayment, isAnswer = (found: Found) => isEnough(payment.kind, found)): Promise<Found> {
    const isSamePayer = this.kept.followPayer(payment.shopId);
    const isOver = countDown(payment.until - Date.now());
    for (;;) {
      const holding = await this.holdings.find(payment).catch(() => undefined);
      if (!isSamePayer()) return { outcome: 'unknown' };
      const found = find(holding, payment);
      if (isAnswer(found) || isOver()) return found;
      await wait(PAUSE);
    }
  }

  /** Notes what the shop says. A paid cart is kept until its tickets are there, all else that is certain is forgotten. */
  async enter(payment: KeptPayment, outcome: Found['outcome']): Promise<void> {
    const isOver = outcome === 'refused' || (outcome === 'paid' && payment.kind !== 'cart');
    if (isOver) {
      await this.kept.forget(payment.id);
      await this.claim(payment);
    } else if (outcome !== 'unknown') {
      await this.kept.update(payment.id, { state: outcome, wasBeingPaid: outcome === 'waiting' });
    }
  }

  /** Finds out what became of a payment that no screen waits for. One that is being sent is left to the screen that sends it. */
  private async follow(payment: KeptPayment, canLead: () => boolean): Promise<void> {
    if (this.attended.has(payment.id) || payment.state === 'sending') return;
    const isLatest = this.takeOver(payment);
    try {
      await (payment.state === 'paid' ? this.bringTickets(payment, canLead) : this.bringUpToDate(payment, canLead, isLatest));
    } catch (error) {
      console.error(error); // the next look tries again
    } finally {
      this.leave(payment, isLatest);
    }
  }

  private takeOver({ id }: KeptPayment): () => boolean {
    const own = Symbol();
    this.attended.set(id, own);
    return () => this.attended.get(id) === own;
  }

  private leave({ id }: KeptPayment, isLatest: () => boolean): void {
    if (isLatest()) this.attended.delete(id);
    void this.kept.read(); // what may have arrived until now is no longer shown as being checked
  }

  /** What is new is told by a message, or by the page that waits for the tickets. */
  private async bringUpToDate(payment: KeptPayment, canLead: () => boolean, isLatest: () => boolean): Promise<void> {
    const { outcome } = await this.findOut(payment, payment.state === 'waiting' ? isCertain : undefined);
    if (outcome === 'unknown' || outcome === payment.state || !isLatest()) return;
    await this.enter(payment, outcome);
    const isLed = outcome === 'paid' && (await this.bringTickets(payment, canLead));
    if (!isLed) this.news.tellElsewhere(payment, outcome);
    // The bank may have had its answer before the line broke.
    if (outcome === 'waiting') await this.bringUpToDate({ ...payment, state: outcome, wasBeingPaid: true }, canLead, isLatest);
  }

  /** True when it has led to their page. */
  private async bringTickets(payment: KeptPayment, canLead: () => boolean): Promise<boolean> {
    if (!payment.order) return false;
    if (!this.led.has(payment.id) && canLead()) {
      this.led.add(payment.id);
      await this.news.lead(payment, 'paid');
      return true;
    }
    await this.orders.convertProductToItem(payment.order);
    await this.kept.forget(payment.id);
    return false;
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
