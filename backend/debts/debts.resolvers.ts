import type { Resolvers } from '../schema.generated.ts';

export const debts: Resolvers = {
  User: { debtInvoices: ({ debtInvoices }, { shop }) => debtInvoices.filter((invoice) => invoice.shop === shop) },
};
