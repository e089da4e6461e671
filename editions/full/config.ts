import type { ConfigOverlay } from '@core/foundation/config/default-config';
import { ACCOUNT_INFO_SHORTCUTS, ACCOUNT_PAYMENT_SHORTCUTS } from '@core/foundation/config/account-shortcuts';
import { SHOP_LINK } from '@core/foundation/network/shop-link';
import { NotificationStatus } from '@core/foundation/patterns/constants';
import { createMenu } from '../ostrel/config';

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
  'geolocation-switch-network-enabled': true,
  'global.biometric': true,
  'global.notification.status': NotificationStatus.XML,
  'help.services-form.show': true,
  'home.background_logo.show': true,
  'map.excluded.services': ['designa'],
  'main.menu.items': createMenu(SHOP_LINK),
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
};
