import { ownedBy } from '../accounts/ownership.ts';
import type { Resolvers } from '../schema.generated.ts';

export const payments: Resolvers = {
  User: {
    paymentCards: (account, { search }, { state }) =>
      ownedBy(state.paymentCards, account).filter(
        ({ shop, psp, state }) =>
          (search?.shop ?? shop) === shop && (search?.psps?.includes(psp) ?? true) && (search?.states?.includes(state) ?? true),
      ),
  },
};
