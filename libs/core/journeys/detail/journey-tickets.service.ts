import { inject, Service } from '@angular/core';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { SignInFirstService } from '@core/identity/login-requirement/sign-in-first.service';
import { CartChangesService } from '@core/shop/order/cart-changes.service';
import { OrderService } from '@core/shop/order/order.service';
import { ShopsService } from '@core/shop/order/shops.service';

/** Adds the tickets for a journey to the cart. */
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

  /** Adds the ticket for one ride. The cart stays closed. */
  async addToCart(variantId: string): Promise<void> {
    if (await this.signInFirst.ask()) await this.addAllNeededItemsToOrder([variantId]);
  }

  /** A variant that is listed twice is needed twice. If one can't be added, the others are added all the same. */
  private async addAllNeededItemsToOrder(variantIds: string[]): Promise<void> {
    const missing = await this.findMissing(variantIds).catch((error: unknown) => {
      console.error(error);
      this.toaster.enabled({ content: 'itinerary.errorAddToCart' }); // nothing was sent yet, so the shop has added nothing
    });
    for (const [id, quantity] of missing ?? []) await this.changes.add(id, quantity);
  }

  /** Returns the variants that the cart doesn't contain yet, with the missing quantities. */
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
