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
/** Milliseconds after the end of its request in which a payment may still arrive at the shop. */
const LATE = 30_000;

/** What a passenger pays for. */
export interface PaymentWish {
  kind: PaymentKind;
  /** Minor units. Only for payments that have no order before they are sent. */
  amount?: number;
  /** The receiver or the product: by it two wishes of the same amount aren't the same. */
  subject?: string;
  /** The cart as the passenger has seen it; other payments have none. */
  order?: Order;
  /** The debt's id; other payments have none. */
  invoiceId?: string;
  /** Where its tickets are found. */
  service?: { id: string };
}

/**
 * How a payment stands. `sending`: its request is under way, and the screen that sent it looks after it. `lost`: that has ended
 * without an answer, and only the shop can tell. The others are what the shop has told last; what it refuses is kept no longer.
 */
export type PaymentState = 'sending' | 'lost' | Exclude<Verdict, 'refused'>;

export interface KeptPayment extends PaymentWish, Sought {
  id: string;
  shopId: string;
  state: PaymentState;
  /** Milliseconds since 1970, as `until`. */
  sentAt: number;
  /** Until then it may arrive at any moment, also one of which the shop shows nothing. For a paid one, the success page makes its tickets. */
  until: number;
  /** An error has answered it: as soon as the shop shows nothing of it, the passenger may try again. */
  isRefused?: boolean;
}

/** Whether it may still arrive. Meanwhile nothing changes its order: the shop would take money for what nobody has agreed to. */
export const isComing = ({ state, until }: KeptPayment): boolean =>
  ['sending', 'lost', 'absent'].includes(state) && Date.now() < until;

/** A request ended with the app that sent it, be it before this start or in another window: then only the shop can tell. */
function endWithApp(payment: KeptPayment): KeptPayment {
  const end = payment.sentAt < performance.timeOrigin ? performance.timeOrigin : payment.until;
  if (payment.state !== 'sending' || Date.now() < end) return payment;
  return { ...payment, state: 'lost', until: Math.min(payment.until, end + LATE) };
}

const isYoung = ({ sentAt }: KeptPayment) => Date.now() < sentAt + DAY;
const isAhead = ({ sentAt }: KeptPayment) => Date.now() < sentAt;

/** The phone's clock was set back since: nobody waits until it has caught up. */
function followClock(payment: KeptPayment): KeptPayment {
  const [now, state] = [Date.now(), payment.state === 'sending' ? 'lost' : payment.state];
  return isAhead(payment) ? { ...payment, state, sentAt: now, until: Math.min(payment.until, now + CHANGE_MS + LATE) } : payment;
}

/** Payments from before they are sent until their outcome is known and their tickets are there, for a day at most. */
@Service()
export class KeptPaymentsService {
  private readonly records = inject(AccountRecordsService);
  private readonly shops = inject(ShopsService);
  private readonly session = inject(TokenStoreService);
  private readonly known = perPassenger<KeptPayment[]>(() => []);
  /** As they stood at the last look or change, for screens. */
  readonly current = this.known.asReadonly();

  /** One that is about to be sent. */
  create(wish: PaymentWish, sought: Sought): KeptPayment {
    const sentAt = Date.now();
    return {
      ...wish,
      ...sought,
      id: wish.order?.id ?? wish.invoiceId ?? crypto.randomUUID(),
      shopId: this.shops.getShopId(),
      state: 'sending',
      sentAt,
      until: sentAt + CHANGE_MS + LATE,
    };
  }

  /** The payments of this passenger in the current network's shop. */
  async read(): Promise<KeptPayment[]> {
    const isSamePayer = this.followPayer();
    const payments = await this.records.read<KeptPayment>(PENDING_PAYMENTS);
    if (payments.some(isAhead)) return this.change((all) => all.map(followClock));
    return this.show(payments, isSamePayer);
  }

  async findOfOrder(orderId: string): Promise<KeptPayment | undefined> {
    return (await this.read()).find(({ order }) => order?.id === orderId);
  }

  /** Replaces what was kept of the same payment. The answer puts that back, for one that never left. */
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

  /** Its answer got lost: from now on only the shop can tell. */
  async lose(payment: KeptPayment): Promise<void> {
    await this.keep({ ...payment, state: 'lost', until: Date.now() + LATE });
  }

  async update(id: string, part: Partial<KeptPayment>): Promise<void> {
    await this.change((all) => all.map((payment) => (payment.id === id ? { ...payment, ...part } : payment)));
  }

  async forget(id: string): Promise<void> {
    await this.change((all) => all.filter((payment) => payment.id !== id));
  }

  /**
   * Tells, later on, whether the same passenger is still on the same network: another one's shop holds nothing of a payment, and
   * what is missing there would pass for paid.
   */
  followPayer(shopId = this.shops.getShopId()): () => boolean {
    const isSameUser = this.session.followSession();
    return () => isSameUser() && this.shops.getShopId() === shopId;
  }

  /** A phone without room for it pays all the same. */
  private async change(change: (all: KeptPayment[]) => KeptPayment[]): Promise<KeptPayment[]> {
    const isSamePayer = this.followPayer();
    let payments: KeptPayment[] = [];
    await this.records
      .change<KeptPayment>(PENDING_PAYMENTS, (all) => (payments = change(all.filter(isYoung))))
      .catch((error: unknown) => console.error(error));
    return this.show(payments, isSamePayer);
  }

  private show(payments: KeptPayment[], isSamePayer: () => boolean): KeptPayment[] {
    const shopId = this.shops.getShopId();
    const current = payments.filter((payment) => payment.shopId === shopId && isYoung(payment)).map(endWithApp);
    if (isSamePayer()) this.known.set(current);
    return current;
  }
}
