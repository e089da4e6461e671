/*
 * Builds a new array with one budget at each call; `owner` ties the record to an account id.
 */
import { daysAgo } from '../days-ago.ts';
import type { Budget } from '../schema.generated.ts';

export type BudgetRecord = Budget & { owner: string };

export const seedBudgets = (): BudgetRecord[] => [
  {
    ...{ id: 'budget-of-subscribed', owner: 'subscribed', shop: 'vendure:ydv2-aubrane', maxAmount: 8000 },
    ...{ createdAt: daysAgo(70), updatedAt: daysAgo(70) },
  },
];
