import { computed, inject, Service } from '@angular/core';
import type { FragmentOrderFragment } from '@core/api/fragments.generated';
import { OrdersFetchService } from '@core/api/orders/orders-fetch.service';
import { inTurn } from '@core/foundation/loading/in-turn';
import { loaded } from '@core/foundation/loading/loaded.base';
import { sumBy } from '@core/foundation/lists/list-operations';
import { thisPassenger } from '@core/foundation/passenger/this-passenger.base';
import { ShopsService } from './shops.service';

export type Order = FragmentOrderFragment;

interface Cart {
  order: Order | null;
}

/** The passenger's cart in the shop of the current network. */
@Service()
export class OrderService {
  private readonly orders = inject(OrdersFetchService);
  private readonly shops = inject(ShopsService);
  private readonly passenger = thisPassenger();
  /** Each answer is the whole cart: a late one must not hide what came after it. */
  private readonly inTurn = inTurn();

  private readonly active = loaded(
    () => (this.passenger()?.networkId ? this.passenger() : undefined),
    () => this.load(),
  );
  /** Null for a visitor, and for whoever has bought nothing yet. */
  readonly current = computed(() => this.active.value()?.order ?? null);
  readonly getQuantityInCart = computed(() => sumBy('quantity', this.current()?.lines ?? []));

  readonly hasProductVariant = (id: string): boolean => !!this.current()?.lines.some((line) => line.productVariant.id === id);

  /** As the shop has it now: another device may have changed it. Rejects without an answer. */
  async getActiveOrder(): Promise<Order | null> {
    await this.change(() => this.load());
    return this.current();
  }

  /** Rejects when the shop refuses. */
  async addItemToOrder(productVariant: string, quantity: number, shopId: string): Promise<void> {
    await this.change(async () => {
      const { data } = await this.orders.addItemToOrder({ productVariant, quantity, shopId });
      if (!data?.addItemToOrder) throw new Error('Nothing was added to the cart');
      return data.addItemToOrder;
    });
  }

  private readonly change = (run: () => Promise<Cart>) => this.inTurn(() => this.active.change(run));

  private async load(): Promise<Cart> {
    const { data } = await this.orders.getActiveOrder({ shopId: this.shops.getShopId() });
    if (!data?.shop) throw new Error('The shop has no answer');
    return { order: data.shop.activeOrder };
  }
}
