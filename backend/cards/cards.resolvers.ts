/*
 * Lets passengers list, add and disable their cards. The resolvers settle who is calling and fill
 * in defaults, then leave the network's policy and the change of state to `giveCard` and
 * `changeCard`.
 */
import { GraphQLError } from 'graphql';
import { ownedBy } from '../accounts/ownership.ts';
import { signedIn } from '../context.ts';
import type { Resolvers } from '../schema.generated.ts';
import { changeCard, giveCard } from './cards.ts';

export const cards: Resolvers = {
  User: {
    // A filter that is left out falls back to the card's own value, which matches itself: without
    // `enabled`, disabled cards are listed too.
    cards: (account, { search }, { state }) => ({
      cards: ownedBy(state.cards, account).filter(
        ({ network, enabled }) => (search?.network ?? network) === network && (search?.enabled ?? enabled) === enabled,
      ),
    }),
  },
  Mutation: {
    createCard: (_, { card }, context) => {
      const { id: owner } = signedIn(context);
      const { issuer = '', serial = null } = card ?? {};
      const price = context.state.networks.find(({ id }) => id === issuer)?.cardIssuer?.product?.variants[0]?.priceWithTax;
      // A card with a price must be bought: `deliver` in `payments/books.ts` makes it once its order is paid.
      if (!serial && price) throw new GraphQLError('This card has a price', { extensions: { code: 'CARD_NOT_PAID' } });
      return giveCard(context.state, { owner, network: issuer, serial: serial?.trim() || null });
    },
    updateCard: (_, { id, state: newState }, context) => {
      const { id: owner } = signedIn(context);
      // A missing state means disabling, the one change of state that `changeCard` grants.
      return changeCard(context.state, owner, id, { state: newState ?? 'DISABLED' });
    },
  },
};
