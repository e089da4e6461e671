import { Component, computed, effect, inject, input, untracked, viewChildren } from '@angular/core';
import { LoadedComponent } from '@core/design/lists/loaded.component';
import { AnalyticsEvents } from '@core/foundation/analytics/analytics-events';
import { AnalyticsService } from '@core/foundation/analytics/analytics.service';
import { whenAppReturns } from '@core/foundation/device/app-returns.base';
import { PagesService } from '@core/foundation/navigation/pages.service';
import type { Service } from '@core/foundation/network/network';
import { CheckoutService } from '@core/payment/checkout/checkout.service';
import { PaymentActionsComponent } from '@core/payment/checkout/payment-actions.component';
import { PaymentWaitingComponent } from '@core/payment/checkout/payment-waiting.component';
import { isOnSale } from '@core/shop/catalogue/product';
import { CartChangesService } from '@core/shop/order/cart-changes.service';
import { isBeingPaid, type Order, type OrderLine } from '@core/shop/order/order';
import { OrderService } from '@core/shop/order/order.service';
import { describeOrder } from '@core/shop/order/purchase-report';
import { ShopsService } from '@core/shop/order/shops.service';
import { failedLink, successLink } from '@core/shop/result/result-links';
import { TranslatePipe } from '@ngx-translate/core';
import { CartLineComponent } from './cart-line.component';
import { CouponComponent } from './coupon.component';

const { VIEW_CART, REMOVE_FROM_CART } = AnalyticsEvents.ECOMMERCE;

/** The cart and its payment. Each change is sent to the shop, and the cart shows what the shop answers. */
@Component({
  selector: 'app-cart',
  imports: [CartLineComponent, CouponComponent, LoadedComponent, PaymentActionsComponent, PaymentWaitingComponent, TranslatePipe],
  templateUrl: './cart.component.html',
  styleUrls: ['../product/sheet-parts.scss', './cart.component.scss'],
})
export class CartComponent {
  private readonly shops = inject(ShopsService);
  private readonly analytics = inject(AnalyticsService);
  protected readonly changes = inject(CartChangesService);
  private readonly pages = inject(PagesService);
  protected readonly checkout = inject(CheckoutService);
  protected readonly orders = inject(OrderService);

  /** The service whose wallet shows the tickets once they are paid. */
  readonly service = input<Service>();

  /** Ids of lines whose product is no longer on sale. Each is removed once: if that fails, it isn't tried again. */
  private readonly tried = new Set<string>();
  protected readonly lines = computed(() => this.checkout.order()?.lines ?? []);
  protected readonly isOld = computed(() => this.changes.isChanging() && !this.checkout.isPaying());
  /** The order, if its payment was begun and hasn't ended. */
  protected readonly waiting = computed(() => {
    const order = this.checkout.order();
    return order && isBeingPaid(order) ? order : null;
  });
  private readonly drawnLines = viewChildren(CartLineComponent);
  protected readonly isInvalid = computed(() => !this.drawnLines().every((line) => line.isSettled()));

  constructor() {
    this.orders.look();
    whenAppReturns(() => this.orders.look());
    effect(() => {
      const order = this.checkout.order();
      if (order) untracked(() => this.follow(order));
    });
  }

  protected async removeProduct(line: OrderLine): Promise<void> {
    if (this.changes.isLeaving(line) && this.orders.isChanging()) return;
    if (!(await this.changes.remove(line))) return;
    const order = this.orders.current();
    if (order) void this.analytics.sendEvent(REMOVE_FROM_CART, describeOrder(order));
  }

  /** Opens the page with the result, which also has the tickets made. If the result is unknown, the cart is loaded again. */
  protected payOrder(isPaid: boolean | undefined): void {
    const order = this.checkout.order();
    const given = { service: this.service(), shopId: this.shops.getShopId(), order: order ?? undefined };
    if (isPaid !== undefined) void this.pages.open(isPaid ? successLink : failedLink, given);
    else this.orders.getActiveOrder().catch((error: unknown) => console.error(error));
  }

  private follow(order: Order): void {
    for (const line of isBeingPaid(order) ? [] : order.lines) {
      if (isOnSale(line.productVariant) || this.tried.has(line.id)) continue;
      this.tried.add(line.id);
      void this.removeProduct(line);
    }
    const lines = order.lines.filter((line) => !this.changes.isLeaving(line));
    void this.analytics.sendEvent(VIEW_CART, describeOrder({ ...order, lines }));
  }
}
