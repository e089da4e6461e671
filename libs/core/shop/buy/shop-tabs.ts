import { createTab as tab } from '@core/design/tabs/tab-definition';

export const SHOP_TABS = [
  tab('buy', 'quenvo.core.shop.buy.title', true, { disabled: false }),
  tab('wallet', 'quenvo.core.shop.wallet.title', false, { disabled: false, withNameService: true }),
];

/** The only tab without a connection: the passenger's tickets. */
export const VALIDATION_TABS = [tab('validate', 'tickets.validation.title', true, { disabled: false })];
