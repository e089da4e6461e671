import type { Resolvers } from '../schema.generated.ts';

export const cards: Resolvers = {
  User: {
    cards: ({ cards }, { search }) => ({
      cards: cards.filter(
        ({ network, enabled }) => (search?.network ?? network) === network && (search?.enabled ?? enabled) === enabled,
      ),
    }),
  },
};
