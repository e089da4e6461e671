import { ServiceSubscriptionState } from '@core/api/schema.generated';
import type { MenuItem } from '@core/foundation/config/menu-items';
import { SHOP_LINK } from '@core/foundation/network/shop-link';

/** The situation by which the menu chooses its entries, and greys some of them out. */
export interface MenuSituation {
  isConnected: boolean;
  isOnline: boolean;
  /** Whether the current network has a shop. */
  showSwiperShop: boolean;
  /** State of the passenger's subscriptions, by service id. */
  servicesState: Partial<Record<string, ServiceSubscriptionState>>;
}

export function shouldDisplayElement(
  { needLogin, needService }: MenuItem,
  { isConnected, servicesState }: MenuSituation,
): boolean {
  const isAllowed = !needLogin || isConnected;
  return isAllowed && (!needService || servicesState[needService] === ServiceSubscriptionState.ENABLED);
}

/** Whether an entry is greyed out and ignores taps. A group needs no link of its own. */
export function isInactive({ needNetwork, link, arrayElements }: MenuItem, { isOnline, showSwiperShop }: MenuSituation): boolean {
  const leadsNowhere = !link || (link === SHOP_LINK && !showSwiperShop);
  return (needNetwork && !isOnline) || (!arrayElements && leadsNowhere);
}

/** Returns the service that an entry names to the next page: "plume" for the title "quenvo.core.plume.title". */
export const serviceOfTitle = (title: string): string | undefined => title.split('.').at(-2);
