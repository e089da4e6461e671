/*
 * Answers queries about communities and carries out changes to them in the shared state. A
 * mutation on an existing community settles who is calling, fetches the community together with
 * the roles that may act, and then changes it or hands over to the membership helpers. Reading
 * depends on the role too: outsiders get null, plain members see names and roles, and
 * administrators get a `Member` that carries the account, from which tickets, subscriptions and
 * wallet balance are resolved.
 */
import { balanceOf } from '../jackpots/wallet.ts';
import { self, signedIn } from '../context.ts';
import { randomUUID } from 'node:crypto';
import type { Account } from '../accounts/account.ts';
import type { CommunityRole, Resolvers } from '../schema.generated.ts';
import type { State } from '../state.ts';
import { searchTickets } from '../tickets/tickets.resolvers.ts';
import { subscriptionsOf } from '../users/subscriptions.resolvers.ts';
import { changeRole, findCommunity, invite, isAdministrator, removeMember, roleOf, save } from './communities.ts';
import type { CommunityRecord, RoleRecord } from './communities.seed.ts';

/**
 * For acts open to every role, where the finer decision needs the target as well, as when members
 * remove themselves.
 */
const ANYBODY: CommunityRole[] = ['ADMIN', 'CO_ADMIN', 'MEMBER'];

export interface MemberRecord {
  id: string;
  userId: string;
  firstName: string;
  lastName: string;
  role: CommunityRole;
  account: Account;
}

/**
 * Joins a membership to its account, since a role record holds only the account's id. A missing
 * account throws, so one stale membership makes listing the members fail: whoever deletes an
 * account must remove its roles too.
 */
function whoIs({ accounts }: State, { id, user, role }: RoleRecord) {
  const account = accounts.find((one) => one.id === user);
  if (!account) throw new Error(`A community has a member without an account: ${user}`);
  const { firstName, lastName } = account;
  return { account, simplified: { __typename: 'SimplifiedMember' as const, id, userId: user, firstName, lastName, role } };
}

/**
 * Describes a member to a viewer. Only administrators see what the member has bought and used; everybody else sees name and role.
 */
function describe(state: State, community: CommunityRecord, viewer: Account, member: RoleRecord) {
  const { account, simplified } = whoIs(state, member);
  return isAdministrator(community, viewer) ? { ...simplified, __typename: 'Member' as const, account } : simplified;
}

export const communities: Resolvers = {
  Query: {
    community: (_, { communityId, network }, context) => {
      const viewer = signedIn(context);
      const community = context.state.communities.find(({ id }) => id === communityId);
      // An unknown id, another network and a viewer without a role all give the same null, so the
      // answer doesn't tell an outsider whether the community exists.
      return community?.network === network && roleOf(community, viewer) ? community : null;
    },
  },
  User: {
    communities: (account, { network }, { state }) =>
      state.communities.filter((community) => community.network === network && roleOf(community, account)),
  },
  Community: {
    members: (community, _, context) =>
      community.roles.map((role) => describe(context.state, community, signedIn(context), role)),
    member: (community, { id }, context) => {
      // This `id` is that of the membership, such as `colleagues-2`, whereas the mutations below
      // name a member by `userId`.
      const role = community.roles.find((one) => one.id === id);
      return role ? describe(context.state, community, signedIn(context), role) : null;
    },
  },
  Member: {
    serviceSubscriptions: ({ account }, { search }, { state }) => subscriptionsOf(state, account, search),
    tickets: ({ account }, asked, context) => {
      const page = searchTickets(account, asked, context);
      // A member without matching tickets gets null instead of an empty page.
      return page.pagination.totalCount ? page : null;
    },
    walletBalance: ({ account }, { search }, { state }) => balanceOf(state, account, search.shopAccount),
  },
  Mutation: {
    createCommunity: (_, { input: { adminId, name, network } }, context) => {
      // The founder's id comes from the input, but `self` ties it to the caller: `young` can't
      // found a community in the name of `complete`.
      const { id: user } = self(context, adminId);
      const createdAt = new Date().toISOString();
      const community: CommunityRecord = {
        id: randomUUID(),
        name,
        network,
        createdAt,
        updatedAt: createdAt,
        roles: [{ id: randomUUID(), user, role: 'ADMIN' }],
      };
      context.state.communities = [...context.state.communities, community];
      return community;
    },
    updateCommunity: (_, { communityId, input: { name } }, context) => {
      const community = findCommunity(context.state, communityId, signedIn(context), ['ADMIN']);
      return save(context.state, { ...community, name });
    },
    deleteCommunity: (_, { input: { communityId } }, context) => {
      const community = findCommunity(context.state, communityId, signedIn(context), ['ADMIN']);
      // Records are compared by identity, so this relies on `findCommunity` returning the stored
      // object and not a copy.
      context.state.communities = context.state.communities.filter((one) => one !== community);
      return community;
    },
    inviteMemberToCommunity: (_, { input: { communityId, email } }, context) => {
      const community = findCommunity(context.state, communityId, signedIn(context), ['ADMIN', 'CO_ADMIN']);
      const { code, reference } = invite(context.state, community);
      // The mail needs a full link because it is opened outside the app. The caller gets only the
      // reference, which starts with `/join?` and is appended to a configured address.
      if (email)
        context.control.outbox.push({ to: email, kind: 'invitation', code, link: `${context.address}/community${reference}` });
      return reference;
    },
    updateMemberInCommunity: (_, { input: { communityId, userId, role } }, context) => {
      const viewer = signedIn(context);
      const community = findCommunity(context.state, communityId, viewer, ['ADMIN', 'CO_ADMIN']);
      return whoIs(context.state, changeRole(context.state, community, viewer, userId, role)).simplified;
    },
    deleteMemberFromCommunity: (_, { input: { communityId, userId } }, context) => {
      const viewer = signedIn(context);
      const community = findCommunity(context.state, communityId, viewer, ANYBODY);
      return whoIs(context.state, removeMember(context.state, community, viewer, userId)).simplified;
    },
  },
};
