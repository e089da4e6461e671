import { seedAccounts } from './accounts/accounts.seed.ts';
import { seedAgreements } from './agreements/agreements.seed.ts';
import type { Upload } from './content/uploads.routes.ts';
import { seedNetworks } from './networks/networks.seed.ts';
import { seedShops } from './shops/shops.seed.ts';
import type { MessageRecord } from './supports/supports.resolvers.ts';

/** Everything that the backend remembers, as it is at each start and after each reset. */
export function seedState() {
  const networks = seedNetworks();
  const agreements = seedAgreements(networks);
  return {
    networks,
    agreements,
    shops: seedShops(),
    // Copies, since mutations write into accounts.
    accounts: structuredClone(seedAccounts(networks, agreements)),
    uploads: [] as Upload[],
    messages: [] as MessageRecord[],
  };
}

export type State = ReturnType<typeof seedState>;
