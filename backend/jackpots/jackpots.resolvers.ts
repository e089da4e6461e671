import { ownedBy } from '../accounts/ownership.ts';
import type { Resolvers } from '../schema.generated.ts';

export const jackpots: Resolvers = {
  User: {
    walletBalance: (account, { search }, { state }) =>
      ownedBy(state.walletOperations, account)
        .filter(({ shop }) => shop === search.shopAccount)
        .reduce((sum, { amount }) => sum + amount, 0),
  },
};
