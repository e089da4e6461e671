import { randomUUID } from 'node:crypto';
import type { Account } from '../accounts/account.ts';
import { ownedBy } from '../accounts/ownership.ts';
import { daysAgo } from '../days-ago.ts';
import type { State } from '../state.ts';
import type { WalletOperationRecord } from './jackpots.seed.ts';

/** The newest first. */
export const operationsOf = ({ walletOperations }: State, account: Pick<Account, 'id'>, shop: string): WalletOperationRecord[] =>
  ownedBy(walletOperations, account)
    .filter((operation) => operation.shop === shop)
    .toSorted((a, b) => Date.parse(b.createdAt) - Date.parse(a.createdAt));

export const balanceOf = (state: State, account: Pick<Account, 'id'>, shop: string): number =>
  operationsOf(state, account, shop).reduce((sum, { amount }) => sum + amount, 0);

export function enter(state: State, operation: Pick<WalletOperationRecord, 'owner' | 'shop' | 'type' | 'amount' | 'name'>): void {
  state.walletOperations = [...state.walletOperations, { id: randomUUID(), item: null, createdAt: daysAgo(0), ...operation }];
}
