import { inject, Service } from '@angular/core';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { SignInFirstService } from '@core/identity/login-requirement/sign-in-first.service';
import { CartChangesService } from '@core/shop/order/cart-changes.service';
import { OrderService } from '@core/shop/order/order.service';
import { ShopsService } from '@core/shop/order/shops.service';

/** Puts what a journey needs into the cart. */
@Service()
export class JourneyTicketsService {
  private readonly orders = inject(OrderService);
  private readonly shops = inject(ShopsService);
  private readonly signInFirst = inject(SignInFirstService);
  private readonly changes = inject(CartChangesService);
  private readonly toaster = inject(ToasterService);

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
    const missing = await this.findMissing(variantIds).catch((error: unknown) => {
      console.error(error);
      this.toaster.enabled({ content: 'itinerary.errorAddToCart' }); // nothing is added yet
    });
    for (const [id, quantity] of missing ?? []) await this.changes.add(id, quantity);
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
}
