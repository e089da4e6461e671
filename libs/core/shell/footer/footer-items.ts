import { phosphorListBulletsFill, phosphorMapTrifoldFill, phosphorTicketFill } from '@ng-icons/phosphor-icons/fill';
import type { Icon } from '@core/design/icons/icon';
import { IconEnum } from '@core/design/icons/icon-enum';
import { SHOP_LINK } from '@core/foundation/network/shop-link';

/** One tab of the bar at the bottom. */
export interface FooterItem {
  icon: Icon;
  /** Shown instead of `icon` while the tab is active. */
  activeIcon?: Icon;
  /** Translation key of the name, which screen readers read too. */
  text: string;
  /** Address of the page: empty for the menu, and completed with a service's id for the shop. */
  link: string;
  needLogin: boolean;
  /** The tab is active on every address that begins with this text. */
  active?: string;
  /** Whether the passenger's picture takes the place of the icon. */
  isAccount?: boolean;
  isMenu?: boolean;
}

const { FAC, FAR } = IconEnum;

const home: FooterItem = {
  icon: FAC.HOME2,
  activeIcon: IconEnum.ACCUEIL,
  text: 'footer.home',
  link: '/home',
  needLogin: false,
  active: '/home',
};
const mobility: FooterItem = {
  icon: FAC.MOBILITY,
  text: 'quenvo.core.footer.mobility',
  link: '/mobility/home',
  needLogin: false,
  active: '/mobility',
};
const account: FooterItem = {
  icon: FAC.MOBILITY,
  text: 'quenvo.core.footer.account',
  link: '/account',
  needLogin: false,
  isAccount: true,
  active: '/account',
};
const map: FooterItem = {
  icon: FAR.faMapMarkedAlt,
  activeIcon: { svg: phosphorMapTrifoldFill },
  text: 'footer.map',
  link: '/map-quenvo',
  needLogin: false,
  active: '/map-quenvo',
};
const more: FooterItem = { icon: FAR.faStream, text: 'quenvo.core.footer.more', link: '', needLogin: false, isMenu: true };
const schedule: FooterItem = {
  icon: FAC.LINE_SCHEDULE,
  activeIcon: { svg: phosphorListBulletsFill },
  text: 'other.schedule',
  link: '/schedules/Line',
  needLogin: false,
  active: '/schedules',
};
const tickets: FooterItem = {
  icon: FAC.M_TICKET,
  activeIcon: { svg: phosphorTicketFill },
  text: 'footer.tickets',
  link: SHOP_LINK,
  needLogin: false,
  active: '/shop',
};

export const FOOTER_ITEMS_MULTI_SERVICE = [home, mobility, account, map, more];
export const FOOTER_ITEMS_SINGLE_SERVICE = [home, schedule, tickets, map, more];
export const FOOTER_ITEMS_NO_SERVICE = [home, schedule, account, map, more];

export function chooseFooterItems(serviceCount: number, isAlwaysMulti: boolean): FooterItem[] {
  if (serviceCount > 1 || isAlwaysMulti) return FOOTER_ITEMS_MULTI_SERVICE;
  return serviceCount === 1 ? FOOTER_ITEMS_SINGLE_SERVICE : FOOTER_ITEMS_NO_SERVICE;
}

/** Pages that use the whole screen. */
export const PAGES_WITHOUT_FOOTER = [
  '/chatbot',
  '/tuto',
  '/success',
  '/failed',
  '/post-success',
  '/mail-verif',
  '/update-mandatory',
  '/tuto-notifications',
  '/mobility/tuto',
];
