import { PaymentServiceProvider } from '@core/api/schema.generated';
import type { Network } from '@core/foundation/network/network';
import { normalizePspCode } from '@core/shop/order/psp-code';

/** Returns the provider that handles bank cards for the network's shop. Null if the shop takes none. */
export function getNetworkCardPsp(network: Network | null): PaymentServiceProvider | null {
  const methods = network?.shops?.[0]?.paymentMethods?.items;
  // A shop may also count the wallet of a phone, such as "apple-pay", among the cards.
  const provider = methods?.find(
    ({ code, enabled, customFields }) => enabled && customFields?.type === 'CB' && normalizePspCode(code) === 'CB',
  );
  return Object.values(PaymentServiceProvider).find((psp) => psp === provider?.code.toUpperCase()) ?? null;
}
