import type { Resolvers } from '../schema.generated.ts';

export const payments: Resolvers = {
  User: {
    paymentCards: ({ paymentCards }, { search }) =>
      paymentCards.filter(
        ({ shop, psp, state }) =>
          (search?.shop ?? shop) === shop && (search?.psps?.includes(psp) ?? true) && (search?.states?.includes(state) ?? true),
      ),
  },
};
