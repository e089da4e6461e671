import { daysAgo } from '../days-ago.ts';
import type { WalletOperation } from '../schema.generated.ts';

/** Money that came or went. What a wallet holds is the sum of its operations. */
export type WalletOperationRecord = Omit<WalletOperation, 'shopAccount'> & { owner: string; shop: string };

export const seedWalletOperations = (): WalletOperationRecord[] => [
  {
    id: 'top-up-of-complete',
    owner: 'complete',
    shop: 'vendure:ydv2-ostrel',
    type: 'CREDIT',
    amount: 2000,
    name: null,
    item: null,
    createdAt: daysAgo(12),
  },
];
