/*
 * Keeps the money of wallets as a list of signed operations and moves it between accounts. No
 * balance is stored, so whatever changes one must go through `enter`. A transfer adds two opposite
 * amounts, which leaves the sum over both wallets unchanged.
 */
import { randomUUID } from 'node:crypto';
import { findAccount, type Account } from '../accounts/account.ts';
import { ownedBy } from '../accounts/ownership.ts';
import { daysAgo } from '../days-ago.ts';
import type { CreateWalletTransferInput, WalletTransferState } from '../schema.generated.ts';
import type { State } from '../state.ts';
import type { WalletOperationRecord } from './jackpots.seed.ts';

type Owner = Pick<Account, 'id'>;

export const operationsOf = ({ walletOperations }: State, owner: Owner, shop: string): WalletOperationRecord[] =>
  ownedBy(walletOperations, owner).filter((operation) => operation.shop === shop);

/**
 * Debits are negative, so a plain sum is enough: 1500, -170 and -450 give 880. Without operations
 * the balance is 0.
 */
export const balanceOf = (state: State, owner: Owner, shop: string): number =>
  operationsOf(state, owner, shop).reduce((sum, { amount }) => sum + amount, 0);

export const findWallet = ({ paymentCards }: State, owner: Owner, shop: string) =>
  ownedBy(paymentCards, owner).find((card) => card.psp === 'WALLET' && card.shop === shop);

/**
 * Replaces the list instead of adding to it, so a list that was read earlier doesn't change.
 */
export function enter(state: State, operation: Pick<WalletOperationRecord, 'owner' | 'shop' | 'type' | 'amount' | 'name'>): void {
  state.walletOperations = [...state.walletOperations, { id: randomUUID(), item: null, createdAt: daysAgo(0), ...operation }];
}

/** Moves money between two wallets of the same shop. Either all of it is moved, or nothing, with a reason. */
export function transfer(state: State, sender: Account, input: CreateWalletTransferInput): WalletTransferState {
  const { amount, shopAccount: shop, receiverEmail, receiverId } = input;
  const methods = state.shops.find(({ id }) => id === shop)?.paymentMethods.items;
  const receiver = receiverId ? state.accounts.find(({ id }) => id === receiverId) : findAccount(state, receiverEmail ?? '');
  if (!methods) return 'SHOP_NOT_FOUND';
  if (!methods.some(({ code }) => code === 'wallet')) return 'SHOP_ACCOUNT_NOT_ENABLED';
  // Exactly one of id and e-mail must be given. With both, the two sides are false and equal; with
  // neither, both are true and equal; either way the transfer is refused.
  if (!receiverId === !receiverEmail) return 'INVALID_TRANSFER_ARGS';
  if (!amount) return 'AMOUNT_NOT_FOUND';
  if (amount < 0) return 'AMOUNT_NOT_VALID';
  if (!receiver) return 'RECEIVER_AND_EMAIL_NOT_EXIST';
  if (receiver.id === sender.id) return 'NOT_ALLOWED_TO_SAME_ACCOUNT';
  if (!findWallet(state, sender, shop) || !findWallet(state, receiver, shop)) return 'USER_NO_WALLET_CARD';
  // The whole balance may be sent: with 1100 in the wallet, 1100 passes and 1101 doesn't.
  if (balanceOf(state, sender, shop) < amount) return 'INSUFFICIENT_BALANCE';
  // All checks come before the first entry, and nothing is awaited in between, so no other request
  // can change the balance meanwhile. Each entry carries the other person's first name.
  enter(state, { owner: sender.id, shop, type: 'TRANSFER_DEBIT', amount: -amount, name: receiver.firstName });
  enter(state, { owner: receiver.id, shop, type: 'TRANSFER_CREDIT', amount, name: sender.firstName });
  return 'SUCCESS';
}
