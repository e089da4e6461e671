import type { Resolvers } from '../schema.generated.ts';

export const orders: Resolvers = {
  User: {
    orders: ({ orders }, { input }) => {
      const newestFirst = input.options?.sort?.createdAt === 'DESC' ? -1 : 1;
      const items = orders.toSorted((a, b) => newestFirst * a.createdAt.localeCompare(b.createdAt));
      return { items, totalItems: items.length };
    },
  },
};
