import { ServiceSubscriptionState } from '@core/api/schema.generated';
import type { MenuItem } from '@core/foundation/config/menu-items';
import { SHOP_LINK } from '@core/foundation/network/shop-link';

/** What the menu's entries depend on. */
export interface MenuSituation {
  isConnected: boolean;
  isOnline: boolean;
  /** Of the current network. */
  showSwiperShop: boolean;
  /** By service id. */
  servicesState: Partial<Record<string, ServiceSubscriptionState>>;
}

export function shouldDisplayElement(
  { needLogin, needService }: MenuItem,
  { isConnected, servicesState }: MenuSituation,
): boolean {
  const isAllowed = !needLogin || isConnected;
  return isAllowed && (!needService || servicesState[needService] === ServiceSubscriptionState.ENABLED);
}

/** Dimmed, and deaf to taps. A group needs no link of its own. */
export function isInactive({ needNetwork, link, arrayElements }: MenuItem, { isOnline, showSwiperShop }: MenuSituation): boolean {
  const leadsNowhere = !link || (link === SHOP_LINK && !showSwiperShop);
  return (needNetwork && !isOnline) || (!arrayElements && leadsNowhere);
}

/** What the next page learns from the entry: "plume" of "quenvo.core.plume.title". */
export const serviceOfTitle = (title: string): string | undefined => title.split('.').at(-2);
