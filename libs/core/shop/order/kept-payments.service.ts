import { inject, Service } from '@angular/core';
import { CHANGE_MS } from '@core/foundation/connectivity/in-time';
import { AccountRecordsService } from '@core/foundation/passenger/account-records.service';
import { perPassenger } from '@core/foundation/passenger/this-passenger.base';
import { TokenStoreService } from '@core/foundation/passenger/token-store.service';
import { StorageKeys } from '@core/foundation/storage/storage-keys';
import type { PaymentKind, Sought, Verdict } from '@core/payment/outcome/payment-outcome';
import type { Order } from './order';
import { ShopsService } from './shops.service';

const { PENDING_PAYMENTS } = StorageKeys.DEFAULT.keys;
const DAY = 24 * 3600_000;
/** Milliseconds for which a payment may still arrive at the shop after its request has ended. */
const LATE = 30_000;

/** What the passenger wants to pay for. */
export interface PaymentWish {
  kind: PaymentKind;
  /** In minor units. Only for payments that have no order before they are sent. */
  amount?: number;
  /** The receiver or the product. It tells apart two payments of the same amount. */
  subject?: string;
  /** The cart as the passenger has seen it. Only for payments of a cart. */
  order?: Order;
  /** Id of the debt. Only for payments of a debt. */
  invoiceId?: string;
  /** The service whose wallet shows the tickets. */
  service?: { id: string };
}

/**
 * State of a payment. `sending`: its request is under way, and the screen that sent it handles the answer. `lost`: the request
 * has ended without an answer, so only the shop can tell. `over`: the outcome is told, and the tickets are made. The others are the
 * latest answer of the shop. Payments that are `refused` or `over` are removed, unless an earlier try may still arrive.
 */
export type PaymentState = 'sending' | 'lost' | 'over' | Verdict;

export interface KeptPayment extends PaymentWish, Sought {
  id: string;
  shopId: string;
  state: PaymentState;
  /** In milliseconds since 1970, like the other times. */
  sentAt: number;
  /** Until this time the payment may still arrive, even if the shop doesn't know it. */
  until: number;
  /**
   * Only for a paid cart: until this time the success page makes the tickets, afterwards `PaymentOutcomeService` does. Missing in
   * records that an earlier version of the app has stored: their tickets are made at once.
   */
  ticketsFrom?: number;
  /**
   * If the passenger has paid the same order more than once: until this time, an earlier try may still arrive. The shop then takes
   * money for whatever is in the cart, even for the next cart.
   */
  earlierUntil?: number;
  /**
   * Whether the request was answered with an error. The passenger may then pay again as soon as the shop says that it has no such
   * payment.
   */
  isRefused?: boolean;
}

const comesUntil = ({ state, until, earlierUntil = 0 }: KeptPayment): number =>
  ['sending', 'lost', 'absent'].includes(state) ? until : earlierUntil;

/** Whether the payment, or an earlier try of it, may still arrive. */
export const isComing = (payment: KeptPayment): boolean => Date.now() < comesUntil(payment);

/**
 * Whether a payment of a cart may still arrive. Until then the cart must not change: the shop would take money for products that
 * the passenger hasn't agreed to pay.
 */
export const isCartPaymentComing = (payments: KeptPayment[]): boolean =>
  payments.some((payment) => payment.kind === 'cart' && isComing(payment));

/**
 * Marks a payment as `lost`. If an earlier try may still arrive, the shop's next answer may be about either of the two: the other one
 * then arrives by `until`.
 */
const asLost = (payment: KeptPayment, until: number): KeptPayment => ({
  ...payment,
  state: 'lost',
  until,
  earlierUntil: Date.now() < (payment.earlierUntil ?? 0) ? until : 0,
});

/** Marks a payment as `lost` if its request has ended with the app that sent it: before this start, or in another window. */
function endWithApp(payment: KeptPayment): KeptPayment {
  const end = payment.sentAt < performance.timeOrigin ? performance.timeOrigin : payment.until;
  if (payment.state !== 'sending' || Date.now() < end) return payment;
  return asLost(payment, Math.min(payment.until, end + LATE));
}

const isOpen = (payment: KeptPayment) =>
  Date.now() < payment.sentAt + DAY && (!['refused', 'over'].includes(payment.state) || isComing(payment));

/** Whether a payment keeps its cart from being emptied: it may still arrive, waits for its bank, or lacks its tickets. */
export const holdsCart = (payment: KeptPayment): boolean => isComing(payment) || ['waiting', 'paid'].includes(payment.state);

/** Whether a debt is paid. Its payment is remembered for a day, because the shop may still list the debt for a while. */
export const isPaidDebt = ({ kind, state }: KeptPayment): boolean => kind === 'debt' && state === 'paid';

const isAhead = ({ sentAt }: KeptPayment) => Date.now() < sentAt;

/**
 * Corrects a payment that seems to be sent in the future, because the phone's clock was set back. Otherwise the app would wait
 * for it until the clock has caught up.
 */
function followClock(payment: KeptPayment): KeptPayment {
  const [now, state] = [Date.now(), payment.state === 'sending' ? 'lost' : payment.state];
  const until = Math.min(payment.until, now + CHANGE_MS + LATE);
  return isAhead(payment) ? { ...payment, state, sentAt: now, until, ticketsFrom: undefined } : payment;
}

/**
 * Remembers payments from before they are sent until their outcome is known and their tickets are made, but for a day at most.
 */
@Service()
export class KeptPaymentsService {
  private readonly records = inject(AccountRecordsService);
  private readonly shops = inject(ShopsService);
  private readonly session = inject(TokenStoreService);
  private readonly known = perPassenger<KeptPayment[]>(() => []);
  /** The payments as they were last read or changed. */
  readonly current = this.known.asReadonly();

  /** Returns the record of a payment that is about to be sent. */
  create(wish: PaymentWish, sought: Sought): KeptPayment {
    const [sentAt, id] = [Date.now(), wish.order?.id ?? wish.invoiceId ?? crypto.randomUUID()];
    const former = this.known().find((payment) => payment.id === id);
    return {
      ...wish,
      ...sought,
      id,
      shopId: this.shops.getShopId(),
      state: 'sending',
      sentAt,
      until: sentAt + CHANGE_MS + LATE,
      // A payment that waits in the shop has arrived, so only tries before it may still come.
      earlierUntil: former && comesUntil(sought.wasBeingPaid ? { ...former, state: 'waiting' } : former),
    };
  }

  /** Returns the passenger's payments in the shop of the current network. */
  async read(): Promise<KeptPayment[]> {
    const isSamePayer = this.followPayer();
    const payments = await this.records.read<KeptPayment>(PENDING_PAYMENTS);
    if (payments.some(isAhead)) return this.change((all) => all.map(followClock));
    return this.show(payments, isSamePayer);
  }

  async findOfOrder(orderId: string): Promise<KeptPayment | undefined> {
    return (await this.read()).find(({ order }) => order?.id === orderId);
  }

  /**
   * Stores a payment in place of its former record. Returns a function that restores the former record, for a payment that was
   * never sent.
   */
  async keep(payment: KeptPayment): Promise<() => Promise<unknown>> {
    const isSamePayer = this.followPayer();
    let former: KeptPayment[] = [];
    const isOther = ({ id }: KeptPayment) => id !== payment.id;
    await this.change((all) => {
      former = all.filter((one) => !isOther(one));
      return [...all.filter(isOther), payment];
    });
    return async () => isSamePayer() && this.change((all) => [...all.filter(isOther), ...former]);
  }

  /** Marks a payment as `lost`, because the answer to its request got lost. */
  async lose(payment: KeptPayment): Promise<void> {
    await this.keep(asLost(payment, Date.now() + LATE));
  }

  async update(id: string, part: Partial<KeptPayment>): Promise<void> {
    await this.change((all) => all.map((payment) => (payment.id === id ? { ...payment, ...part } : payment)));
  }

  async forget(id: string): Promise<void> {
    await this.update(id, { state: 'over' });
  }

  /**
   * Returns a function that tells whether the same passenger is still on the same network. Ask it before an answer of the shop is
   * used: another network has another shop, and a debt that is missing there would count as paid.
   */
  followPayer(shopId = this.shops.getShopId()): () => boolean {
    const isSameUser = this.session.followSession();
    return () => isSameUser() && this.shops.getShopId() === shopId;
  }

  /** Changes the stored payments. If the phone has no room for them, the passenger can pay all the same. */
  private async change(change: (all: KeptPayment[]) => KeptPayment[]): Promise<KeptPayment[]> {
    const isSamePayer = this.followPayer();
    let payments: KeptPayment[] = [];
    await this.records
      .change<KeptPayment>(PENDING_PAYMENTS, (all) => (payments = change(all.filter(isOpen)).filter(isOpen)))
      .catch((error: unknown) => console.error(error));
    return this.show(payments, isSamePayer);
  }

  private show(payments: KeptPayment[], isSamePayer: () => boolean): KeptPayment[] {
    const shopId = this.shops.getShopId();
    const current = payments.filter((payment) => payment.shopId === shopId && isOpen(payment)).map(endWithApp);
    if (isSamePayer()) this.known.set(current);
    return current;
  }
}
