import type { State } from '../state.ts';
import type { Account } from './account.ts';

export const ownedBy = <T extends { owner: string }>(records: T[], { id }: Pick<Account, 'id'>): T[] =>
  records.filter(({ owner }) => owner === id);

/**
 * Deletes an account and everything that only its owner sees. What others still read stays: placed orders and debts for the
 * network's books, transfers and their tickets for the other side. Communities end with their administrator.
 */
export function deleteAccount(state: State, { id }: Pick<Account, 'id'>): void {
  const ofOthers = <T extends { owner: string }>(records: T[]) => records.filter(({ owner }) => owner !== id);
  const transferred = new Set(state.transfers.map(({ ticket }) => ticket));
  Object.assign(state, {
    accounts: state.accounts.filter((account) => account.id !== id),
    uploads: ofOthers(state.uploads),
    cards: ofOthers(state.cards),
    paymentCards: ofOthers(state.paymentCards),
    intents: ofOthers(state.intents),
    debtMessages: ofOthers(state.debtMessages),
    walletOperations: ofOthers(state.walletOperations),
    fareRequests: ofOthers(state.fareRequests),
    orders: state.orders.filter(({ owner, orderPlacedAt }) => owner !== id || orderPlacedAt),
    tickets: state.tickets.filter((ticket) => ticket.owner !== id || transferred.has(ticket.id)),
    consumptions: ofOthers(state.consumptions),
    budgets: ofOthers(state.budgets),
    communities: state.communities
      .filter(({ roles }) => !roles.some(({ user, role }) => user === id && role === 'ADMIN'))
      .map((community) => ({ ...community, roles: community.roles.filter(({ user }) => user !== id) })),
    invitations: state.invitations.filter(({ user }) => user !== id),
  } satisfies Partial<State>);
}
