import { pageLink } from '@core/foundation/navigation/page-link';
import type { Order } from '@core/shop/order/order';

/** What a purchase hands to the page that tells how it ended. An outside payment page knows no order. */
export interface PurchaseEnd {
  /** Whose shop sold it. */
  service?: { id: string };
  shopId?: string;
  order?: Order;
}

export const successLink = pageLink<PurchaseEnd>('/success');
export const failedLink = pageLink<PurchaseEnd>('/failed');
/** After a purchase past the cart, whose ticket is in use at once. */
export const postSuccessLink = pageLink<{ service?: { id: string }; orderId: string }>('/post-success', '/home');
