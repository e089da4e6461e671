import { pageLink, withParams, type PageLink } from '@core/foundation/navigation/page-link';

export interface ShopPageState {
  /** Whether the cart opens at once. */
  modalOpen?: boolean;
}

/** Leads to the shop of a service. To open the tickets that were bought there, use `walletLink`. */
export const shopLink = pageLink<ShopPageState, 'tab' | 'service'>('/shop/:tab/:service');

/** Leads to the tickets that were bought from a service. If a ticket's id is given, that ticket opens. */
export function walletLink(service: string, ticketId?: string): PageLink<object> {
  const { address } = withParams(shopLink, { tab: 'buy', service });
  const ticket = ticketId ? `;openModalTicket=true;ticketId=${encodeURIComponent(ticketId)}` : '';
  return pageLink(`${address};tab=wallet${ticket}`);
}
