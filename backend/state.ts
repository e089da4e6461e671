/*
 * Builds the backend's whole data set in memory from the seeds. The order of calls matters:
 * networks come first because agreements and accounts are made from them, and shops and accounts
 * must exist before the orders and tickets that refer to them. Resolvers receive the resulting
 * object and change it, either by pushing to its arrays or by replacing them.
 */
import { seedAccounts } from './accounts/accounts.seed.ts';
import { seedAgreements } from './agreements/agreements.seed.ts';
import { seedCards } from './cards/cards.seed.ts';
import type { Invitation } from './communities/communities.ts';
import { seedCommunities } from './communities/communities.seed.ts';
import type { FareRequest } from './conduent-fare/conduent-fare.resolvers.ts';
import { seedBudgets } from './budgets/budgets.seed.ts';
import { seedConsumptions } from './consumptions/consumptions.seed.ts';
import type { Upload } from './content/uploads.routes.ts';
import { PORTRAIT_OF_CERTIFIED } from './content/uploads.seed.ts';
import { seedDebtMessages, seedDebts } from './debts/debts.seed.ts';
import { seedWalletOperations } from './jackpots/jackpots.seed.ts';
import { seedNetworks } from './networks/networks.seed.ts';
import { seedOrders } from './orders/orders.seed.ts';
import { seedPaymentCards } from './payments/payments.seed.ts';
import type { Intent } from './provider/intents.ts';
import { seedShops } from './shops/shops.seed.ts';
import type { MessageRecord } from './supports/supports.resolvers.ts';
import { seedTickets } from './tickets/tickets.seed.ts';
import { seedTransfers } from './transfers/transfers.seed.ts';

/**
 * Everything that the backend stores, as it is at each start and after each reset. Records name their owner
 * (`accounts/ownership.ts`); what concerns one person alone stands in the account.
 */
export function seedState() {
  const networks = seedNetworks();
  const agreements = seedAgreements(networks);
  const shops = seedShops();
  // Copies, because mutations change accounts in place, and seeds share addresses and answers.
  const accounts = seedAccounts(networks, agreements).map((account) => structuredClone(account));
  // Orders and tickets are seeded from the same shop objects that the state holds, and tickets
  // from the copied accounts. The empty arrays need their casts, since a bare `[]` would give
  // `State` no usable element type.
  return {
    networks,
    agreements,
    shops,
    accounts,
    uploads: [PORTRAIT_OF_CERTIFIED] as Upload[],
    messages: [] as MessageRecord[],
    orders: seedOrders(shops),
    debts: seedDebts(),
    debtMessages: seedDebtMessages(),
    intents: [] as Intent[],
    cards: seedCards(),
    paymentCards: seedPaymentCards(),
    walletOperations: seedWalletOperations(),
    tickets: seedTickets(shops, accounts),
    transfers: seedTransfers(),
    communities: seedCommunities(),
    invitations: [] as Invitation[],
    consumptions: seedConsumptions(),
    budgets: seedBudgets(),
    fareRequests: [] as FareRequest[],
  };
}

/**
 * Derived from the function, so a collection added to the returned object joins the type without a
 * second declaration.
 */
export type State = ReturnType<typeof seedState>;
