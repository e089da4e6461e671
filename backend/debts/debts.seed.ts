import type { Invoice } from '../schema.generated.ts';

/** `order` is the id of the one still to pay, `pdf` a path of this backend. */
export type InvoiceRecord = Pick<Invoice, 'id' | 'pdf'> & { order: string | null };
export type DebtRecord = InvoiceRecord & { owner: string; shop: string };

/** The orders' seeds tell what is owed. */
export const seedDebts = (): DebtRecord[] =>
  ['unpaid-order', 'unpaid-night'].map((order) => ({
    ...{ id: `invoice-of-${order}`, owner: 'in-debt', shop: 'vendure:ydv2-ostrel', pdf: null, order },
  }));

/** A debt outside the shop, which a page of its own settles. */
export interface DebtMessageRecord {
  owner: string;
  /** Minor units. */
  amount: number;
}

export const seedDebtMessages = (): DebtMessageRecord[] => [{ owner: 'debt-message', amount: 1240 }];
