import { daysAgo } from '../days-ago.ts';
import type { OperationTypeEnum, WalletOperation } from '../schema.generated.ts';

/** A movement of money. A wallet's balance is the sum of its operations. */
export type WalletOperationRecord = Omit<WalletOperation, 'shopAccount'> & { owner: string; shop: string };

const anOperation = (
  owner: string,
  index: number,
  days: number,
  type: OperationTypeEnum,
  amount: number,
): WalletOperationRecord => ({
  ...{ id: `operation-${owner}-${index}`, owner, shop: 'vendure:ydv2-ostrel', type, amount },
  ...{ name: null, item: null, createdAt: daysAgo(days) },
});

/** Operations that add up to fifty cents. */
const ROUND: [type: OperationTypeEnum, amount: number][] = [
  ['CREDIT', 1500],
  ['DEBIT', -170],
  ['DEBIT', -450],
  ['TRANSFER_DEBIT', -500],
  ['TRANSFER_CREDIT', 120],
  ['DEBIT', -450],
];

export const seedWalletOperations = (): WalletOperationRecord[] => [
  ...Array.from({ length: 59 }, (_, index) => anOperation('complete', index, 400 - index * 6.5, ...ROUND[index % ROUND.length])),
  anOperation('complete', 59, 3, 'CREDIT', 1100),
  // Balance of a passenger who hasn't activated the wallet yet.
  anOperation('wallet-not-activated', 1, 12, 'CREDIT', 1500),
];
