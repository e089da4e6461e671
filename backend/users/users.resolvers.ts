/*
 * Answers questions about users and fills in the fields that accounts, subscriptions and tags
 * store as mere ids or lists. Nothing is changed here. Ids of networks and services are resolved
 * through one helper that throws if there is no match.
 */
import { GraphQLError } from 'graphql';
import { findAccount } from '../accounts/account.ts';
import { self, signedIn } from '../context.ts';
import type { CertificationAttribute, Resolvers } from '../schema.generated.ts';
import type { State } from '../state.ts';
import { phoneDeletion } from './deletions.ts';

/**
 * Each of these is listed in every answer, in this order. Those that the account hasn't certified
 * are given as EXISTS, whether or not it has a value for them.
 */
const CERTIFIABLE: CertificationAttribute[] = [
  'ADDRESS',
  'BIRTHDATE',
  'EMAIL',
  'FIRSTNAME',
  'GENDER',
  'LASTNAME',
  'PHONE',
  'PROFILE',
];

export const users: Resolvers = {
  Query: {
    me: (_, _args, context) => signedIn(context),
    user: (_, { userId }, context) => self(context, userId),
    userByEmail: (_, { email }, context) => {
      signedIn(context);
      // An unknown address gives null here, while userCheck below throws for it.
      return findAccount(context.state, email) ?? null;
    },
    userCheck: (_, { userEmail }, { state }) => {
      const account = findAccount(state, userEmail);
      if (!account) throw new GraphQLError('No account has this address');
      return { quenvoAccount: account.attributes.quenvoAccount ?? false };
    },
    canDeleteAttribute: (_, { userId }, context) => phoneDeletion(context.state, self(context, userId)),
  },
  User: {
    certificationAttributes: ({ certified }) =>
      CERTIFIABLE.map((attribute) => ({ attribute, level: certified.includes(attribute) ? 'CERTIFIED' : 'EXISTS' })),
    // A filter that isn't given falls back to the tag's own value, which is equal to itself, so it
    // excludes nothing.
    tags: ({ tags }, asked) =>
      tags.filter(({ network, key }) => (asked.network ?? network) === network && (asked.key ?? key) === key),
  },
  ServiceSubscription: {
    service: ({ service }, _, { state }) => findService(state, service),
    network: ({ network }, _, { state }) => find(state.networks, network),
  },
  Tag: {
    service: ({ service }, _, { state }) => findService(state, service),
  },
};

function find<T extends { id: string }>(all: T[], id: string): T {
  const found = all.find((one) => one.id === id);
  if (!found) throw new GraphQLError(`There is no ${id}`);
  return found;
}

/**
 * Searches the services of all networks by id alone, so the first match wins and the network
 * needn't be known.
 */
export const findService = ({ networks }: State, id: string) =>
  find(
    networks.flatMap(({ services }) => services),
    id,
  );
