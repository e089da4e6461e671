/*
 * Answers the transfer part of the GraphQL schema. A record holds only ids, which the Transfer
 * resolvers turn into a ticket and users when those fields are asked for. The mutation itself is
 * left to transferTicket.
 */
import { GraphQLError } from 'graphql';
import { anAccount } from '../accounts/accounts.seed.ts';
import { cut } from '../page.ts';
import type { Resolvers } from '../schema.generated.ts';
import type { State } from '../state.ts';
import { transferTicket } from './transfer.ts';

const findTicket = ({ tickets }: State, id: string) => {
  const ticket = tickets.find((one) => one.id === id);
  if (!ticket) throw new GraphQLError(`There is no ticket ${id}`);
  return ticket;
};

/** Finds a user. A user who has deleted the account is returned without a name. */
const findUser = ({ accounts }: State, id: string) =>
  accounts.find((account) => account.id === id) ?? anAccount({ id, email: '', firstName: '', lastName: '' });

export const transfers: Resolvers = {
  Mutation: { transferTicket: (_, asked, context) => transferTicket(context, asked) },
  User: {
    /** Includes given and received tickets. */
    transfers: ({ id }, { input, sort, ...asked }, { state }) => {
      // The ticket is looked up only when a network is asked for, and a transfer whose ticket is
      // gone then fails the whole list. Order is oldest first unless DESC is given, which flips
      // the sign of the date difference. Sorting must precede the cut, or pages would overlap.
      const found = state.transfers
        .filter(({ from, to }) => from === id || to === id)
        .filter(({ ticket }) => !input?.network || findTicket(state, ticket).network === input.network)
        .toSorted((a, b) => (sort?.createdAt === 'DESC' ? -1 : 1) * (Date.parse(a.createdAt) - Date.parse(b.createdAt)));
      const { items, pagination } = cut(found, asked);
      return { transfers: items, pagination };
    },
  },
  Transfer: {
    ticket: ({ ticket }, _, { state }) => findTicket(state, ticket),
    fromUser: ({ from }, _, { state }) => findUser(state, from),
    // Null means an address without an account, unlike an id whose account is gone, which findUser
    // answers with an empty name.
    toUser: ({ to }, _, { state }) => (to === null ? null : findUser(state, to)),
    histories: ({ histories }) => ({ histories }),
  },
};
