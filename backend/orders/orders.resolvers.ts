import { GraphQLError } from 'graphql';
import { ownedBy } from '../accounts/ownership.ts';
import { signedIn } from '../context.ts';
import { addToCart } from './cart.ts';
import type { Resolvers } from '../schema.generated.ts';

export const orders: Resolvers = {
  Mutation: {
    addItemToOrder: (_, { productVariantId: variant, quantity, shopId, customFields }, context) => {
      const shop = context.state.shops.find(({ id }) => id === shopId);
      if (!shop) throw new GraphQLError(`There is no shop ${shopId}`);
      const { additionalInfos = null, origin = null, destination = null } = customFields ?? {};
      const told = { additionalInfos, origin, destination, date: null };
      const order = addToCart(context.state, signedIn(context), shop, { variant, quantity, told });
      return { id: order.id, order, shop };
    },
  },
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
