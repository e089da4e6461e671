/*
 * Builds the default shortcuts of the account's home page as three lists: personal information,
 * payment and consumption. The entries are made once, when the module loads, by a helper that
 * fills in the shared values. `default-config.ts` then uses the lists as default values of the
 * configuration.
 */
import type { Icon } from '@core/design/icons/icon';
import { IconEnum } from '@core/design/icons/icon-enum';

/** A link from the account's home page to one of its pages. */
export interface AccountCardingEntry {
  /**
   * Unique within one list only: each of the three lists starts again at 1.
   */
  id: number;
  type?: string;
  icon: Icon;
  /** A translation key. */
  text: string;
  link: string;
  needInternet: boolean;
  /** Whether the favourites open in a sheet, instead of the link. */
  modal?: boolean;
}

const { FAC, FAL, FAR } = IconEnum;

/**
 * Leaves the `type` key out when no type is given, instead of storing it as undefined. `more` is
 * spread last, so it wins over the values before it, `needInternet: true` included. The favourites
 * pass `{ modal: true }` and so keep `needInternet: true` beside it.
 */
const shortcut = (
  id: number,
  type: string | undefined,
  icon: Icon,
  text: string,
  link: string,
  more: Partial<AccountCardingEntry> = {},
): AccountCardingEntry => ({ id, ...(type ? { type } : {}), icon, text, link, needInternet: true, ...more });

export const ACCOUNT_INFO_SHORTCUTS: AccountCardingEntry[] = [
  shortcut(1, 'personalData', FAR.faFileUser, 'account.myPersonalData', '/account/manage'),
  shortcut(2, 'mobilityData', FAC.ACCOUNT_MOBILITY, 'account.myMobilityData', '/account/mobility-data'),
  shortcut(3, 'address', FAR.faMapPin, 'account.addresses.title', '/account/addresses'),
  shortcut(4, 'favoris', FAR.farStar, 'account.favorites.title', '/account/favorites', { modal: true }),
  shortcut(5, 'agreements', FAR.faCheckCircle, 'account.agreements.title', '/account/agreements'),
  shortcut(6, 'community', FAL.faUserGroup, 'account.community.title', '/account/communities'),
  shortcut(7, 'notifications', FAR.faBell, 'account.notifications.settings.title', '/account/notifications-settings'),
  shortcut(8, 'cards', FAC.ABO_CARD, 'account.cards.title', '/account/cards/list'),
];

export const ACCOUNT_PAYMENT_SHORTCUTS: AccountCardingEntry[] = [
  shortcut(1, 'paymentMethod', FAR.faCreditCard, 'account.paiements.cards', '/account/payments'),
  shortcut(2, undefined, FAR.faPiggyBank, 'account.paiements.jackpot', '/account/jackpot'),
];

/**
 * No entry here has a `type`, so code that reads it must accept that it is absent.
 */
export const ACCOUNT_CONSUMPTION_SHORTCUTS: AccountCardingEntry[] = [
  shortcut(1, undefined, FAR.faWallet, 'account.conso.wallet', '/wallet'),
  shortcut(2, undefined, FAR.faChartBar, 'account.conso.follow', '/account/consumption'),
  shortcut(3, undefined, FAR.faSortAlt, 'account.conso.transfer', '/account/transfers'),
  shortcut(4, undefined, FAR.faShoppingBag, 'account.conso.orders', '/account/orders'),
];
