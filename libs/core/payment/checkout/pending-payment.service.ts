import { inject, Service } from '@angular/core';
import { Subject } from 'rxjs';
import { OrdersFetchService } from '@core/api/orders/orders-fetch.service';
import { DeviceService } from '@core/foundation/device/device.service';
import { busy } from '@core/foundation/loading/busy.base';
import { ModalService } from '@core/foundation/modals/modal.service';
import { PagesService } from '@core/foundation/navigation/pages.service';
import { NetworkService } from '@core/foundation/network/network.service';
import { findShopService } from '@core/foundation/network/shop-link';
import { AccountRecordsService } from '@core/foundation/passenger/account-records.service';
import { StorageKeys } from '@core/foundation/storage/storage-keys';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { isBeingPaid, isPaid, type Order } from '@core/shop/order/order';
import { OrderService } from '@core/shop/order/order.service';
import { ShopsService } from '@core/shop/order/shops.service';
import { successLink } from '@core/shop/result/result-links';

const { PENDING_PAYMENTS } = StorageKeys.DEFAULT.keys;

interface PendingPayment {
  order: Order;
  shopId: string;
  /** Where its tickets are found. */
  service?: { id: string };
}

/** Knows which order is being paid, also when the app ends while a bank or a provider still asks. */
@Service()
export class PendingPaymentService {
  private readonly records = inject(AccountRecordsService);
  private readonly orders = inject(OrdersFetchService);
  private readonly shops = inject(ShopsService);
  private readonly cart = inject(OrderService);
  private readonly networks = inject(NetworkService);
  private readonly modals = inject(ModalService);
  private readonly pages = inject(PagesService);
  private readonly toaster = inject(ToasterService);
  /** Id of the order whose checkout is open: that one leads to the tickets, so `resume` leaves the order alone. */
  private attended?: string;
  /** Ids of orders of which the passenger has read that their payment still waits: they are told once a run. */
  private readonly told = new Set<string>();
  private readonly returned = new Subject<void>();
  /**
   * Emits when the app shows again: the passenger may come back from a provider's page, so whoever waits for a payment asks for
   * it.
   */
  readonly onReturn = this.returned.asObservable();

  constructor() {
    inject(DeviceService).onReturn(() => void this.resume());
  }

  async begin(order: Order, service?: { id: string }): Promise<void> {
    this.attended = order.id;
    if (this.told.has(order.id)) this.toaster.disable(); // the passenger is there now
    const payment: PendingPayment = { order, shopId: this.shops.getShopId(), service };
    await this.keep((all) => [...without(all, order.id), payment]);
  }

  /**
   * What is paid is looked after until it has led to its tickets. Anything else is asked for once more when the app shows
   * again: what got lost on the way may still arrive.
   */
  end(isPaid: boolean | undefined): void {
    if (!isPaid) this.attended = undefined;
  }

  /** Whether the order is paid; undefined when the shop doesn't answer, or waits itself. */
  async ask(orderId: string): Promise<boolean | undefined> {
    return toOutcome(await this.findState(orderId));
  }

  /** The passenger no longer wants to pay. Whether the order is paid all the same; undefined when the shop doesn't answer. */
  async giveUp(orderId: string): Promise<boolean | undefined> {
    // Paid by now, or out of reach: the shop tells.
    await this.cart.takePaymentBack().catch((error: unknown) => console.error(error));
    return this.ask(orderId);
  }

  /**
   * After a start, and whenever the app shows again: what is paid by now leads to its tickets, once. What still waits lies in
   * the cart.
   */
  readonly resume = busy(async (): Promise<void> => {
    this.returned.next();
    for (const { order, shopId, service } of await this.records.read<PendingPayment>(PENDING_PAYMENTS)) {
      if (shopId !== this.shops.getShopId() || order.id === this.attended) continue;
      const state = await this.findState(order.id);
      if (!state || order.id === this.attended) continue;
      const outcome = toOutcome(state);
      if (outcome === undefined) {
        if (!this.told.has(order.id)) this.tellWaiting(service);
        this.told.add(order.id);
        continue;
      }
      if (!outcome) {
        await this.forget(order.id);
        continue;
      }
      this.attended = order.id;
      this.toaster.disable(); // that it isn't known yet
      await this.modals.closeAll();
      await this.pages.open(successLink, { order, shopId, service });
    }
  });

  private tellWaiting(service: PendingPayment['service']): void {
    const openCart = () => void this.shops.openCart(findShopService(this.networks.current(), service?.id));
    const actions = [{ text: 'payments.waiting.open', callback: openCart }];
    this.toaster.enabled({ id: 'waiting-payment', content: 'payments.waiting.title', time: 10_000, actions });
  }

  private async findState(orderId: string): Promise<string | undefined> {
    const answer = await this.orders.getUserOrderState({ orderId, shopId: this.shops.getShopId() }).catch(() => null);
    return answer?.data?.me?.order?.state;
  }

  /** Its tickets are there, or the passenger has gone on without them. */
  async forget(id: string): Promise<void> {
    if (this.attended === id) this.attended = undefined;
    await this.keep((all) => without(all, id));
  }

  /** A phone without room for it pays all the same. */
  private async keep(change: (all: PendingPayment[]) => PendingPayment[]): Promise<void> {
    await this.records.change(PENDING_PAYMENTS, change).catch((error: unknown) => console.error(error));
  }
}

const toOutcome = (state: string | undefined): boolean | undefined =>
  state === undefined || isBeingPaid({ state }) ? undefined : isPaid({ state });

const without = (all: PendingPayment[], id: string) => all.filter(({ order }) => order.id !== id);
