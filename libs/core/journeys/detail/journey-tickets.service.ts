import { inject, Service } from '@angular/core';
import { UnknownOutcomeService } from '@core/foundation/connectivity/unknown-outcome.service';
import { SignInFirstService } from '@core/identity/login-requirement/sign-in-first.service';
import { OrderService } from '@core/shop/order/order.service';
import { ShopsService } from '@core/shop/order/shops.service';

/** Puts what a journey needs into the cart. */
@Service()
export class JourneyTicketsService {
  private readonly orders = inject(OrderService);
  private readonly shops = inject(ShopsService);
  private readonly signInFirst = inject(SignInFirstService);
  private readonly outcomes = inject(UnknownOutcomeService);

  async addAllItemsToOrderAndOpenCart(variantIds: string[]): Promise<void> {
    if (!(await this.signInFirst.ask())) return;
    await this.addAllNeededItemsToOrder(variantIds);
    await this.shops.openCart();
  }

  /** The ticket of one ride; the passenger goes on reading. */
  async addToCart(variantId: string): Promise<void> {
    if (await this.signInFirst.ask()) await this.addAllNeededItemsToOrder([variantId]);
  }

  /** A variant listed twice is needed twice. One that can't be added doesn't hold up the others. */
  private async addAllNeededItemsToOrder(variantIds: string[]): Promise<void> {
    const missing = await this.findMissing(variantIds).catch((error: unknown) => this.tell(error));
    for (const [id, quantity] of missing ?? []) {
      await this.orders.addItemToOrder(id, quantity, this.shops.getShopId()).catch((error: unknown) => this.tell(error));
    }
  }

  /** What the cart holds already counts. */
  private async findMissing(variantIds: string[]): Promise<[id: string, quantity: number][]> {
    const missing: Record<string, number> = {};
    for (const id of variantIds) missing[id] = (missing[id] ?? 0) + 1;
    const order = await this.orders.getActiveOrder();
    for (const { productVariant, quantity } of order?.lines ?? []) {
      if (missing[productVariant.id]) missing[productVariant.id] -= quantity;
    }
    return Object.entries(missing).filter(([, quantity]) => quantity > 0);
  }

  private tell(error: unknown): undefined {
    console.error('Fail to add item to order', error);
    this.outcomes.tell(error, { content: 'itinerary.errorAddToCart' });
  }
}
