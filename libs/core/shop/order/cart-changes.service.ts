import { computed, inject, Service } from '@angular/core';
import { mayBeAtWork, type Fate } from '@core/api/is-answer';
import { ChangesService, type Change } from '@core/foundation/connectivity/changes.service';
import { sumBy } from '@core/foundation/lists/list-operations';
import { perPassenger } from '@core/foundation/passenger/this-passenger.base';
import type { Toast } from '@core/foundation/toasts/toast';
import type { Order, OrderLine } from './order';
import { OrderService, type TicketDetails } from './order.service';
import { ShopsService } from './shops.service';

const NOT_CHANGED = { content: 'tickets.cart.notChanged' } satisfies Toast;

/**
 * Turns late errors into a lost answer, and throws all others. After late errors the shop may still change the cart, so the
 * passenger can't pay until the outcome is known.
 */
function toLost(error: unknown): Fate {
  if (!mayBeAtWork(error)) throw error;
  console.error(error);
  return 'lost';
}

/** Changes the passenger's cart, and tells them if a change has failed. */
@Service()
export class CartChangesService {
  private readonly changes = inject(ChangesService);
  private readonly orders = inject(OrderService);
  private readonly shops = inject(ShopsService);
  /** Names of all changes that were made here. `ChangesService` tells by a name whether its change is pending. */
  private readonly made = perPassenger<string[]>(() => []);
  /**
   * Whether the total may be out of date, because the outcome of a change is unknown. The cart can't be paid meanwhile: a change
   * that arrives later would cancel the payment.
   */
  readonly isChanging = computed(() => this.orders.isChanging() || this.made().some((what) => this.changes.isPending(what)));

  add(
    variantId: string,
    quantity: number,
    details: TicketDetails = {},
    sequels: Pick<Change, 'done' | 'failed'> = { failed: { content: 'itinerary.errorAddToCart' } },
  ): Promise<boolean> {
    const count = (order: Order | null) =>
      sumBy('quantity', order?.lines.filter(({ productVariant }) => productVariant.id === variantId) ?? []);
    return this.make({
      what: `${variantId} in the cart`,
      note: async () => count(await this.getKnown()),
      send: () => this.orders.addItemToOrder(variantId, quantity, this.shops.getShopId(), details),
      look: async (former) => count(await this.orders.getActiveOrder()) > former,
      done: sequels.done,
      failed: sequels.failed,
    });
  }

  /** Asks for another quantity. The shop may accept less. */
  setQuantity(line: OrderLine, quantity: number): Promise<boolean> {
    return this.make({
      what: `quantity of ${line.id}`,
      send: () => this.orders.updateItemToOrder(line, quantity, this.shops.getShopId()),
      look: async () => {
        const now = this.find(line, await this.orders.getActiveOrder());
        return !!now && now.quantity !== line.quantity;
      },
      failed: NOT_CHANGED,
    });
  }

  applyCoupon(code: string, sequels: Pick<Change, 'done' | 'failed'>): Promise<boolean> {
    const isSame = (couponCode: string | null) => couponCode?.toUpperCase() === code.trim().toUpperCase();
    return this.make({
      what: `coupon ${code}`,
      send: () => this.orders.applyCouponCode(code),
      look: async () => !!(await this.orders.getActiveOrder())?.promotions?.some(({ couponCode }) => isSame(couponCode)),
      done: sequels.done,
      failed: sequels.failed,
    });
  }

  remove(line: OrderLine): Promise<boolean> {
    const made = this.orders.madeTickets();
    return this.make({
      what: nameRemoval(line),
      send: () => this.orders.removeOrderLine(line, this.shops.getShopId()),
      // A line that was paid meanwhile is no longer in the cart either, but it wasn't removed.
      look: async () => !this.find(line, await this.orders.getActiveOrder()) && this.orders.madeTickets() === made,
      failed: NOT_CHANGED,
    });
  }

  /**
   * Whether a line is being removed. It keeps its place until the outcome is known, so that no other line moves under the finger.
   */
  isLeaving(line: OrderLine): boolean {
    return this.changes.isPending(nameRemoval(line));
  }

  private make<Former = void>(change: Change<Former>): Promise<boolean> {
    this.made.update((names) => [...new Set([...names, change.what])]);
    return this.changes.make({ ...change, send: () => change.send().catch(toLost) });
  }

  private find({ id }: OrderLine, order: Order | null): OrderLine | undefined {
    return order?.lines.find((line) => line.id === id);
  }

  private async getKnown(): Promise<Order | null> {
    const known = this.orders.loading.value();
    return known ? known.order : this.orders.getActiveOrder();
  }
}

const nameRemoval = ({ id }: OrderLine) => `removal of ${id}`;
