import type { GetNetworkPaymentAvailableQuery } from '@core/api/networks/networks.generated';

type Item = NonNullable<GetNetworkPaymentAvailableQuery['shop']>['paymentMethods']['items'][number];

/**
 * Methods that passengers can't choose for a cart: "post-payment" pays what is billed next month, "free-order" what costs
 * nothing.
 */
const NOT_CHOSEN = ['post-payment', 'free-order'];

/**
 * Returns the shop's codes for its payment methods, with "CB" for every provider of bank cards. The wallet of the passenger's own
 * phone keeps its code, even if the shop counts it among the cards.
 */
export const findEnabledMethods = (items: Item[], platform?: string): string[] => {
  const ofPhone = { ios: 'apple-pay', android: 'google-pay' }[platform ?? ''];
  const keyOf = ({ code, customFields }: Item) => (code !== ofPhone && customFields?.type === 'CB' ? 'CB' : code);
  return [...new Set(items.filter(({ code }) => !NOT_CHOSEN.includes(code)).map(keyOf))];
};
