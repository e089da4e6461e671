import { findCart } from '../orders/cart.ts';
import type { Resolvers } from '../schema.generated.ts';

export const shops: Resolvers = {
  Query: { shop: (_, { shopId }, { state }) => state.shops.find(({ id }) => id === shopId) ?? null },
  Network: { shops: ({ id }, _, { state }) => state.shops.filter((shop) => shop.id === `vendure:${id}`) },
  Shop: {
    productVariants: ({ sells }, { options }) => {
      const { eq, in: among } = options?.filter?.id ?? {};
      const items = sells
        .flatMap(({ variants }) => variants)
        .filter(({ id }) => (eq ?? id) === id && (among?.includes(id) ?? true));
      return { items, totalItems: items.length };
    },
    activeOrder: ({ id }, _, { state, account }) => (account && findCart(state, account, id)) ?? null,
  },
};
