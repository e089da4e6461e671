import { pageLink, withParams, type PageLink } from '@core/foundation/navigation/page-link';

export interface ShopPageState {
  /** The cart, at once. */
  modalOpen?: boolean;
}

/** A service's shop. Its wallet opens there with ";tab=wallet", and one ticket of it with its id. */
export const shopLink = pageLink<ShopPageState, 'tab' | 'service'>('/shop/:tab/:service');

/** Where a service's tickets are found; one of them shows at once. */
export function walletLink(service: string, ticketId?: string): PageLink<object> {
  const { address } = withParams(shopLink, { tab: 'buy', service });
  const ticket = ticketId ? `;openModalTicket=true;ticketId=${encodeURIComponent(ticketId)}` : '';
  return pageLink(`${address};tab=wallet${ticket}`);
}
