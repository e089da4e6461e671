import type { GetNetworkPaymentAvailableQuery } from '@core/api/networks/networks.generated';

type Item = NonNullable<GetNetworkPaymentAvailableQuery['shop']>['paymentMethods']['items'][number];

/** Nobody chooses these in a cart: one pays products that are billed next month, the other orders that cost nothing. */
const NOT_CHOSEN = ['post-payment', 'free-order'];

/** The shop's own codes, except that all card providers are "CB". A phone's own wallet stays one, also where it is of that type. */
export const findEnabledMethods = (items: Item[], platform?: string): string[] => {
  const ofPhone = { ios: 'apple-pay', android: 'google-pay' }[platform ?? ''];
  const keyOf = ({ code, customFields }: Item) => (code !== ofPhone && customFields?.type === 'CB' ? 'CB' : code);
  return [...new Set(items.filter(({ code }) => !NOT_CHOSEN.includes(code)).map(keyOf))];
};
