import { randomUUID } from 'node:crypto';
import { GraphQLError } from 'graphql';
import type { Account } from '../accounts/account.ts';
import type { CommunityRole } from '../schema.generated.ts';
import type { State } from '../state.ts';
import type { CommunityRecord, RoleRecord } from './communities.seed.ts';

const refuse = (message: string) => new GraphQLError(message, { extensions: { code: 'FORBIDDEN' } });

export const roleOf = ({ roles }: CommunityRecord, { id }: Pick<Account, 'id'>): CommunityRole | undefined =>
  roles.find(({ user }) => user === id)?.role;

const ADMINISTRATORS: (CommunityRole | undefined)[] = ['ADMIN', 'CO_ADMIN'];
export const isAdministrator = (community: CommunityRecord, account: Pick<Account, 'id'>) =>
  ADMINISTRATORS.includes(roleOf(community, account));

/** Whether the viewer may see what a user has used: always their own, and as an administrator that of all members. */
export const maySee = ({ communities }: State, viewer: Pick<Account, 'id'>, user: string): boolean =>
  viewer.id === user || communities.some((community) => roleOf(community, { id: user }) && isAdministrator(community, viewer));

/**
 * Finds a community in which the account has one of the given roles. Throws for everybody else. People who aren't members can't
 * find out whether the community exists.
 */
export function findCommunity(state: State, id: string, account: Account, roles: CommunityRole[]): CommunityRecord {
  const community = state.communities.find((one) => one.id === id);
  const role = community && roleOf(community, account);
  if (!role) throw refuse(`You are in no community ${id}`);
  if (!roles.includes(role)) throw refuse('Only its administrators can do that');
  return community;
}

export function save(state: State, community: CommunityRecord): CommunityRecord {
  const changed = { ...community, updatedAt: new Date().toISOString() };
  state.communities = state.communities.map((one) => (one.id === community.id ? changed : one));
  return changed;
}

/** Finds a member whom the viewer may change. The founder may change everybody else, other administrators only plain members. */
function findMember(community: CommunityRecord, viewer: Account, user: string): RoleRecord {
  const member = community.roles.find((one) => one.user === user);
  if (!member) throw refuse('Nobody of that name is in it');
  const isAbove = roleOf(community, viewer) === 'ADMIN' ? member.role !== 'ADMIN' : member.role === 'MEMBER';
  if (!isAbove || !isAdministrator(community, viewer)) throw refuse('Nobody can do that to this member but others');
  return member;
}

export function changeRole(
  state: State,
  community: CommunityRecord,
  viewer: Account,
  user: string,
  role: CommunityRole,
): RoleRecord {
  const member = findMember(community, viewer, user);
  const changed = { ...member, role };
  save(state, { ...community, roles: community.roles.map((one) => (one === member ? changed : one)) });
  return changed;
}

/** Removes a member. All but the founder may leave by themselves; others are removed by an administrator. */
export function removeMember(state: State, community: CommunityRecord, viewer: Account, user: string): RoleRecord {
  const own = community.roles.find((one) => one.user === viewer.id && user === viewer.id && one.role !== 'ADMIN');
  const member = own ?? findMember(community, viewer, user);
  save(state, { ...community, roles: community.roles.filter((one) => one !== member) });
  return member;
}

export interface Invitation {
  code: string;
  community: string;
  /** Id of the user who joined with this invitation, or null. */
  user: string | null;
}

export function invite(state: State, { id }: CommunityRecord): { code: string; reference: string } {
  const code = randomUUID();
  state.invitations = [...state.invitations, { code, community: id, user: null }];
  return { code, reference: `/join?${new URLSearchParams({ communityId: id, code })}` };
}

/** Lets a user join by an invitation, which works for one user only. True also when the same user sends the request again. */
export function join(state: State, { id: user }: Account, code: string): boolean {
  const invitation = state.invitations.find((one) => one.code === code);
  const community = state.communities.find((one) => one.id === invitation?.community);
  if (!invitation || !community || (invitation.user ?? user) !== user) return false;
  if (roleOf(community, { id: user })) return true;
  // The same user has joined with this invitation before, and has left or was removed since.
  if (invitation.user) return false;
  state.invitations = state.invitations.map((one) => (one === invitation ? { ...one, user } : one));
  save(state, { ...community, roles: [...community.roles, { id: randomUUID(), user, role: 'MEMBER' }] });
  return true;
}
