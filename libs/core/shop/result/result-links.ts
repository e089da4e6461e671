import { pageLink } from '@core/foundation/navigation/page-link';
import type { Order } from '@core/shop/order/order';

/** What a purchase hands to the page that tells how it ended. An outside payment page knows no order. */
export interface SuccessPageState {
  /** Whose shop sold it. */
  service?: { id: string };
  shopId?: string;
  order?: Order;
}

export const successLink = pageLink<SuccessPageState>('/success');

export type FailedPageState = SuccessPageState;
export const failedLink = pageLink<FailedPageState>('/failed');

/** After a purchase past the cart, whose ticket is in use at once. */
export interface PostSuccessPageState {
  service?: { id: string };
  orderId: string;
}
export const postSuccessLink = pageLink<PostSuccessPageState>('/post-success', '/home');
