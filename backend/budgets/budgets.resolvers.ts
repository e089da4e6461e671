/*
 * Keeps a maximum amount per account and shop in the shared state. Setting one replaces the
 * caller's former budget for that shop, which is why reading can stop at the first match.
 */
import { randomUUID } from 'node:crypto';
import { GraphQLError } from 'graphql';
import { ownedBy } from '../accounts/ownership.ts';
import { signedIn } from '../context.ts';
import { daysAgo } from '../days-ago.ts';
import { findShop } from '../orders/cart.ts';
import type { Resolvers } from '../schema.generated.ts';

export const budgets: Resolvers = {
  User: {
    budget: (account, asked, { state }) => ownedBy(state.budgets, account).find(({ shop }) => shop === asked.shop) ?? null,
  },
  Mutation: {
    setBudget: (_, { maxAmount, shop: shopId }, context) => {
      const [{ state }, account, shop] = [context, signedIn(context), findShop(context.state, shopId).id];
      if (maxAmount < 1) throw new GraphQLError('A budget is an amount');
      const former = ownedBy(state.budgets, account).find((one) => one.shop === shop);
      // A former budget keeps its id and creation date: setting 5000 over 8000 changes only
      // `maxAmount` and `updatedAt`.
      const created = former ?? { id: randomUUID(), owner: account.id, shop, createdAt: daysAgo(0) };
      const budget = { ...created, maxAmount, updatedAt: daysAgo(0) };
      state.budgets = [...state.budgets.filter((one) => one !== former), budget];
      return budget;
    },
    deleteBudget: (_, { id }, context) => {
      // The search covers the caller's own budgets only, so the id of somebody else's budget fails
      // just like an unknown one.
      const budget = ownedBy(context.state.budgets, signedIn(context)).find((one) => one.id === id);
      if (!budget) throw new GraphQLError(`You have no budget ${id}`);
      context.state.budgets = context.state.budgets.filter((one) => one !== budget);
      return budget;
    },
  },
};
