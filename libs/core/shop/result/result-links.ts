import { pageLink } from '@core/foundation/navigation/page-link';
import type { Order } from '@core/shop/order/order';

/** What the page with the result of a purchase is given. There is no order after a payment on an outside page. */
export interface SuccessPageState {
  /** The service that sold the tickets. */
  service?: { id: string };
  shopId?: string;
  order?: Order;
}

export const successLink = pageLink<SuccessPageState>('/success');

export type FailedPageState = SuccessPageState;
export const failedLink = pageLink<FailedPageState>('/failed');

/** For a purchase without the cart, whose ticket is in use at once. */
export interface PostSuccessPageState {
  service?: { id: string };
  orderId: string;
}
export const postSuccessLink = pageLink<PostSuccessPageState>('/post-success', '/home');
