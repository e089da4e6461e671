import { pageLink } from '@core/foundation/navigation/page-link';

/**
 * Opens the saved bank cards. `chargingStationPayment` leads on to the charging of a car once a card is added. It is kept for
 * future editions; none uses it.
 */
export const paymentsLink = pageLink<{ chargingStationPayment?: boolean }>('/account/payments');
