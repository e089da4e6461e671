import { daysAgo } from '../days-ago.ts';
import type { WalletOperation } from '../schema.generated.ts';

/** Money that came or went. What a wallet holds is the sum of its operations. */
export type WalletOperationRecord = Omit<WalletOperation, 'shopAccount'> & { owner: string; shop: string };

const paidIn = (owner: string, amount: number): WalletOperationRecord => ({
  ...{ id: `top-up-of-${owner}`, owner, shop: 'vendure:ydv2-ostrel', type: 'CREDIT', amount },
  ...{ name: null, item: null, createdAt: daysAgo(12) },
});

export const seedWalletOperations = (): WalletOperationRecord[] => [
  paidIn('complete', 2000),
  // Kept for a wallet that isn't open yet.
  paidIn('wallet-not-activated', 1500),
];
