/*
 * Holds the settings in which the "full" edition differs from "ostrel". The edition spreads them
 * over the other's, so a key given here replaces the same key there and the others stay. For
 * example, notifications get the status XML instead of PUSH, while the widgets of the home page,
 * not named here, remain.
 */
import type { ConfigOverlay } from '@core/foundation/config/default-config';
import { ACCOUNT_INFO_SHORTCUTS, ACCOUNT_PAYMENT_SHORTCUTS } from '@core/foundation/config/account-shortcuts';
import { menuEntry } from '@core/foundation/config/menu-items';
import { IconEnum } from '@core/design/icons/icon-enum';
import type { TabDefinition } from '@core/design/tabs/tab-definition';
import { SourcesEnum } from '@core/foundation/network/services';
import { SHOP_LINK } from '@core/foundation/network/shop-link';
import { NotificationStatus, PlannerType } from '@core/foundation/patterns/constants';
import { ITINERARY_TABS } from '@core/journeys/planners/planner-tabs';
import { createMenu } from '../ostrel/config';

const { COVOIT, GEOVELO } = SourcesEnum;
const { SERVICES } = IconEnum;
/**
 * Makes a planner tab that shows just an icon, so `ariaLabel` is what names it to a screen reader.
 * The icon is found by the id in capitals: an id without such a key in `SERVICES` gets none.
 */
const planner = (id: string, ariaLabel: string): TabDefinition => ({
  id,
  text: '',
  ariaLabel,
  icon: SERVICES[id.toUpperCase()],
  active: false,
});

/**
 * Values are replaced whole, not merged. That is why the tabs repeat `ITINERARY_TABS` before
 * adding two, and why the menu is built anew, with the planner's entry and the diagnosis under
 * contact. Components are given as functions with an `import()`, so their code is loaded only when
 * such a function is called.
 */
export const FullConfig: ConfigOverlay = {
  'account.carding.account': ACCOUNT_INFO_SHORTCUTS,
  'account.carding.paiement': ACCOUNT_PAYMENT_SHORTCUTS,
  'account.cards.add.requiredInformations': {
    requiredAttributes: ['LASTNAME', 'FIRSTNAME', 'PHONE', 'ADDRESS'],
    requiredDocuments: ['PROOF_OF_ADDRESS'],
    requiredSpecific: [{ value: 'iban', isMeta: true }],
  },
  'account.cards.link.requiredInformations': { requiredAttributes: ['ADDRESS'], requiredDocuments: [], requiredSpecific: [] },
  'account.consumptions.alert-budget': true,
  'account.consumptions.has_invoice': true,
  'account.manage.profile': true,
  'account.section.components': [
    async () => (await import('@core/account/mobility-cards/cards-shortcut.component')).CardsShortcutComponent,
  ],
  'geolocation-switch-network-enabled': true,
  'global.biometric': true,
  'global.notification.status': NotificationStatus.XML,
  'help.services-form.show': true,
  'home.background_logo.show': true,
  'itinerary.tabs': [...ITINERARY_TABS, planner(GEOVELO, 'mobilityType.BIKE'), planner(COVOIT, 'mobilityType.RIDE_SHARING')],
  'itinerary.tad.conditions': true,
  'itinerary.type': PlannerType.OTP,
  'map.excluded.services': ['designa'],
  'main.menu.items': createMenu(SHOP_LINK, true, [
    menuEntry('diagnostic.page.header', 'modal', {
      modal: { component: 'DiagnosticComponent', props: {}, cssClass: 'modal modal-diagnostic' },
    }),
  ]),
  'network.can-choose': true,
  'offline.purchase.allow': true,
  'shop.add_to_order_middlewares': [
    'external_product_need_mobility_card',
    'external_incompatible_with_internal',
    'check_cb2d_enrolment',
    'external_product_needs_service_subscription',
  ],
  'shop.buy.decision-helper.areas-component': () =>
    import('./fare-areas.component').then(({ FareAreasComponent }) => FareAreasComponent),
  'shop.buy.paid-mobility-card.required-service': 'aubrane:covoit',
  'shop.buy.paid-mobility-card.service-redirection': 'aubrane:vosca',
  'shop.buy.save.card.mandatory': false,
  'shop.buy.type': 'DECISION_HELPER',
  'tickets-display-unique': true,
  'shop.itinerary.enabled': true,
};
