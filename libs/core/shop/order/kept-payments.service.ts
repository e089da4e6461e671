import { inject, Service } from '@angular/core';
import { AccountRecordsService } from '@core/foundation/passenger/account-records.service';
import { StorageKeys } from '@core/foundation/storage/storage-keys';
import type { Order } from './order';
import { ShopsService } from './shops.service';
import type { PaymentKind, Sought, Verdict } from '@core/payment/outcome/payment-outcome';

const { PENDING_PAYMENTS } = StorageKeys.DEFAULT.keys;
const DAY = 24 * 3600_000;
/** Milliseconds after the end of its request in which a payment may still arrive at the shop. */
export const LATE = 30_000;

/** What is paid. */
export interface Wish {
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

export interface KeptPayment extends Wish, Sought {
  id: string;
  shopId: string;
  /** Milliseconds since 1970, as `until`. */
  sentAt: number;
  /** Until then the payment may arrive at any moment: nothing changes its order, and no other payment of its kind is sent. */
  until: number;
  /** What the passenger has been told of it. */
  told?: Verdict;
}

/** A request from before this start ended with the app: its payment needn't be waited for any longer than `LATE`. */
const endWithApp = (payment: KeptPayment): KeptPayment =>
  payment.sentAt < performance.timeOrigin
    ? { ...payment, until: Math.min(payment.until, performance.timeOrigin + LATE) }
    : payment;

/** Payments from before they are sent until their outcome is known and their tickets are there, for a day at most. */
@Service()
export class KeptPaymentsService {
  private readonly records = inject(AccountRecordsService);
  private readonly shops = inject(ShopsService);

  /** The payments of this passenger in the current network's shop. */
  async read(): Promise<KeptPayment[]> {
    const shopId = this.shops.getShopId();
    const isCurrent = (payment: KeptPayment) => payment.shopId === shopId && Date.now() < payment.sentAt + DAY;
    return (await this.records.read<KeptPayment>(PENDING_PAYMENTS)).filter(isCurrent).map(endWithApp);
  }

  async findOfOrder(orderId: string): Promise<KeptPayment | undefined> {
    return (await this.read()).find(({ order }) => order?.id === orderId);
  }

  /** Replaces what was kept of the same payment. A phone without room for it pays all the same. */
  async keep(payment: KeptPayment): Promise<void> {
    await this.change((all) => [...all.filter(({ id }) => id !== payment.id), payment]);
  }

  async update(id: string, part: Partial<KeptPayment>): Promise<void> {
    await this.change((all) => all.map((payment) => (payment.id === id ? { ...payment, ...part } : payment)));
  }

  async forget(id: string): Promise<void> {
    await this.change((all) => all.filter((payment) => payment.id !== id));
  }

  private async change(change: (all: KeptPayment[]) => KeptPayment[]): Promise<void> {
    const isYoung = ({ sentAt }: KeptPayment) => Date.now() < sentAt + DAY;
    await this.records
      .change<KeptPayment>(PENDING_PAYMENTS, (all) => change(all.filter(isYoung)))
      .catch((error: unknown) => console.error(error));
  }
}
