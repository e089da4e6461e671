import { PaymentServiceProvider } from '@core/api/schema.generated';
import type { Network } from '@core/foundation/network/network';

/** Returns the provider that handles bank cards for the network's shop. Null if the shop takes none. */
export function getNetworkCardPsp(network: Network | null): PaymentServiceProvider | null {
  const methods = network?.shops?.[0]?.paymentMethods?.items;
  const code = methods?.find(({ enabled, customFields }) => enabled && customFields?.type === 'CB')?.code.toUpperCase();
  return Object.values(PaymentServiceProvider).find((psp) => psp === code) ?? null;
}
