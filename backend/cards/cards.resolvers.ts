import { ownedBy } from '../accounts/ownership.ts';
import type { Resolvers } from '../schema.generated.ts';

export const cards: Resolvers = {
  User: {
    cards: (account, { search }, { state }) => ({
      cards: ownedBy(state.cards, account).filter(
        ({ network, enabled }) => (search?.network ?? network) === network && (search?.enabled ?? enabled) === enabled,
      ),
    }),
  },
};
