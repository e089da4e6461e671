import { pageLink } from '@core/foundation/navigation/page-link';

/** The saved bank cards. A passenger who came here to charge a car is led on once they have added one. */
export const paymentsLink = pageLink<{ chargingStationPayment?: boolean }>('/account/payments');
