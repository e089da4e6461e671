/*
 * Holds the settings of the "ostrel" edition and the function that builds its side menu. The
 * "full" edition uses both: it calls `createMenu` with other arguments and spreads its own
 * settings over `EditionConfig`.
 */
import type { ConfigOverlay } from '@core/foundation/config/default-config';
import {
  ACCOUNT_CONSUMPTION_SHORTCUTS,
  ACCOUNT_INFO_SHORTCUTS,
  ACCOUNT_PAYMENT_SHORTCUTS,
} from '@core/foundation/config/account-shortcuts';
import { menuEntry, type MenuItem } from '@core/foundation/config/menu-items';
import { AnalyticsProvider, NotificationStatus } from '@core/foundation/patterns/constants';
import { homeWidget } from '@core/home/widgets/home-widget';

const DEFAULT_WIDGETS = [
  homeWidget(1, 'tickets', 'MTICKET', 1, true),
  homeWidget(2, 'nearest', 'NEAREST', 2),
  homeWidget(3, 'favorites', 'FAVORITES', 3),
];

/**
 * Creates the side menu. With `hasPlanner`, the journey planner has an entry of its own, else passengers reach it from the map.
 * `help` is added to the entry for contact.
 */
export const createMenu = (shopLink: string, hasPlanner = false, help: MenuItem[] = []): MenuItem[] => [
  menuEntry('quenvo.core.menu.mobility', '', {
    arrayElementsParent: [
      menuEntry('quenvo.core.menu.publicTransport', '', {
        isOpen: true,
        arrayElements: [
          menuEntry('schedule.lines', '/schedules/Line'),
          menuEntry('schedule.stops', '/schedules/StopArea'),
          menuEntry('menu.interactiveMap', '/map-quenvo'),
          ...(hasPlanner ? [menuEntry('quenvo.core.menu.routeCalculation', '/map-quenvo?isIti=true')] : []),
        ],
      }),
      menuEntry('menu.tickets', '', {
        isOpen: true,
        arrayElements: [menuEntry('menu.buy', shopLink), menuEntry('menu.validate', '/wallet')],
      }),
    ],
  }),
  menuEntry('account.notifications.title', '', {
    needLogin: true,
    needNetwork: true,
    arrayElementsParent: [
      menuEntry('account.notifications.settings.title', '/account/notifications-settings', {
        needLogin: true,
        needNetwork: true,
      }),
    ],
  }),
  menuEntry('quenvo.core.menu.contact', '', {
    arrayElementsParent: [
      menuEntry('quenvo.core.menu.support', 'modal', {
        modal: { component: 'HelpMessageComponent', props: { service: null }, cssClass: 'modal modal-help' },
      }),
      ...help,
    ],
  }),
];

/**
 * Leaves out the shortcuts with the ids 2 and 8. It goes by id, so the order of the shared list
 * doesn't matter, but a renumbering there would hide others.
 */
const isShownHere = ({ id }: { id: number }) => id !== 2 && id !== 8;
const ACCOUNT_CARDING_ACCOUNT = ACCOUNT_INFO_SHORTCUTS.filter(isShownHere);
/**
 * Keeps only the first payment shortcut. This goes by position, so another order in the shared
 * list changes which one is shown.
 */
const ACCOUNT_CARDING_PAYMENT = ACCOUNT_PAYMENT_SHORTCUTS.slice(0, 1);
const ACCOUNT_CARDING_CONSUMPTION = ACCOUNT_CONSUMPTION_SHORTCUTS;
/**
 * Without the other two arguments, the menu has no entry for the planner and only the support
 * message under contact.
 */
const MENU_ITEMS = createMenu('/shop/buy/ydv2-ostrel:plume');

/**
 * A change here also reaches the "full" edition, unless that sets the same key:
 * `shop.access.disconnected` holds for both, whereas `account.consumptions.alert-budget` is false
 * here and true there.
 */
export const EditionConfig: ConfigOverlay = {
  'account.carding.account': ACCOUNT_CARDING_ACCOUNT,
  'account.carding.paiement': ACCOUNT_CARDING_PAYMENT,
  'account.carding.consumption': ACCOUNT_CARDING_CONSUMPTION,
  'help.services-form.show': false,
  'main.menu.items': MENU_ITEMS,
  'global.login.migration-redirection': true,
  'account.consumptions.alert-budget': false,
  'global.notification.status': NotificationStatus.PUSH,
  'payment.methods.default': 'CB',
  'shop.access.disconnected': true,
  'home.widgets.items': DEFAULT_WIDGETS,
  'header.poweredByYondra.show': true,
  'header.poweredByYondra.color': 'var(--yd-white)',
  'global.analytics.provider': AnalyticsProvider.FIREBASE_ANALYTICS,
};
