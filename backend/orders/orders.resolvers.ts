import { ownedBy } from '../accounts/ownership.ts';
import type { Resolvers } from '../schema.generated.ts';

export const orders: Resolvers = {
  User: {
    orders: (account, { input, shopId }, { state }) => {
      const newestFirst = input.options?.sort?.createdAt === 'DESC' ? -1 : 1;
      const items = ownedBy(state.orders, account)
        .filter(({ shop }) => (shopId ?? shop) === shop)
        .toSorted((a, b) => newestFirst * (Date.parse(a.createdAt) - Date.parse(b.createdAt)));
      return { items, totalItems: items.length };
    },
  },
};
