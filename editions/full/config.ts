import type { ConfigOverlay } from '@core/foundation/config/default-config';
import { ACCOUNT_INFO_SHORTCUTS, ACCOUNT_PAYMENT_SHORTCUTS } from '@core/foundation/config/account-shortcuts';
import { NotificationStatus } from '@core/foundation/patterns/constants';

export const FullConfig: ConfigOverlay = {
  'account.carding.account': ACCOUNT_INFO_SHORTCUTS,
  'account.carding.paiement': ACCOUNT_PAYMENT_SHORTCUTS,
  'account.consumptions.alert-budget': true,
  'account.consumptions.has_invoice': true,
  'geolocation-switch-network-enabled': true,
  'global.biometric': true,
  'global.notification.status': NotificationStatus.XML,
  'help.services-form.show': true,
  'map.excluded.services': ['designa'],
  'network.can-choose': true,
  'offline.purchase.allow': true,
  'shop.buy.type': 'DECISION_HELPER',
};
