import type { Invoice } from '../schema.generated.ts';

/** `order` is the id of the unpaid order, `pdf` a path of this backend. */
export type InvoiceRecord = Pick<Invoice, 'id' | 'pdf'> & { order: string | null };
export type DebtRecord = InvoiceRecord & { owner: string; shop: string };

/** One debt for each unpaid order. The amounts stand in the seeds of the orders. */
export const seedDebts = (): DebtRecord[] =>
  ['unpaid-order', 'unpaid-night'].map((order) => ({
    ...{ id: `invoice-of-${order}`, owner: 'in-debt', shop: 'vendure:ydv2-ostrel', pdf: null, order },
  }));

/** A debt outside the shop. It is paid on a web page of its own. */
export interface DebtMessageRecord {
  owner: string;
  /** In cents. */
  amount: number;
}

export const seedDebtMessages = (): DebtMessageRecord[] => [{ owner: 'debt-message', amount: 1240 }];
