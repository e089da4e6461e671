import { PaymentServiceProvider } from '@core/api/schema.generated';
import type { Network } from '@core/foundation/network/network';

/** Who handles the bank cards of the network's shop; null where none can be paid with. */
export function getNetworkCardPsp(network: Network | null): PaymentServiceProvider | null {
  const methods = network?.shops?.[0]?.paymentMethods?.items;
  const code = methods?.find(({ enabled, customFields }) => enabled && customFields?.type === 'CB')?.code.toUpperCase();
  return Object.values(PaymentServiceProvider).find((psp) => psp === code) ?? null;
}
