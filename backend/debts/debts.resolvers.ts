/*
 * Finds a user's debts in one shop, and completes invoices with the full address of the PDF and
 * the unpaid order.
 */
import { ownedBy } from '../accounts/ownership.ts';
import type { Resolvers } from '../schema.generated.ts';

export const debts: Resolvers = {
  User: { debtInvoices: (account, { shop }, { state }) => ownedBy(state.debts, account).filter((debt) => debt.shop === shop) },
  Invoice: {
    pdf: ({ pdf }, _, { address }) => (pdf ? address + pdf : null),
    debtOrder: ({ order }, _, { state }) => state.orders.find(({ id }) => id === order) ?? null,
  },
};
