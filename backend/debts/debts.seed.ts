import type { Invoice } from '../schema.generated.ts';

/** `order` is the id of the one still to pay, `pdf` a path of this backend. */
export type InvoiceRecord = Pick<Invoice, 'id' | 'pdf'> & { order: string | null };
export type DebtRecord = InvoiceRecord & { owner: string; shop: string };

export const seedDebts = (): DebtRecord[] => [
  { id: 'unpaid-journeys', owner: 'in-debt', shop: 'vendure:ydv2-ostrel', pdf: null, order: 'unpaid-order' },
];
