import type { Resolvers } from '../schema.generated.ts';

export const shops: Resolvers = {
  Query: { shop: (_, { shopId }, { state }) => state.shops.find(({ id }) => id === shopId) ?? null },
  Network: { shops: ({ id }, _, { state }) => state.shops.filter((shop) => shop.id === `vendure:${id}`) },
};
