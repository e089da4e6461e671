/*
 * Checks what different accounts may do and see in communities, by performing operations as each
 * of them against the running backend. A table of rights tries every act as four accounts, each
 * time on freshly reset data; the later tests follow visibility, invitations, founding and the
 * deletion of an account. The expectations lean on the seeded roles, so a change to the seed can
 * break them.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { control, perform, signIn, type Tokens } from '../backend.fixture.ts';
import { localSettings } from '../local-settings.ts';
import { address } from '../backend.fixture.ts';
import type { Community, Member } from '../schema.generated.ts';

const network = 'ydv2-ostrel';
const load = (tokens: Tokens, communityId: string) => perform<Community | null>(tokens, 'getCommunity', { communityId, network });
/**
 * Maps user ids to roles. A community that the caller can't load gives an empty object, not an
 * error.
 */
const rolesIn = async (tokens: Tokens, id: string) =>
  Object.fromEntries(((await load(tokens, id))?.members ?? []).map(({ userId, role }) => [userId, role]));
const invite = (tokens: Tokens, communityId: string, email?: string) =>
  perform<string>(tokens, 'inviteMemberToCommunity', { input: { communityId, email } });
const remove = (tokens: Tokens, communityId: string, userId: string) =>
  perform(tokens, 'deleteMemberFromCommunity', { input: { communityId, userId } });
const promote = (tokens: Tokens, communityId: string, userId: string, role = 'CO_ADMIN') =>
  perform(tokens, 'updateMemberInCommunity', { input: { communityId, userId, role } });
const rename = (tokens: Tokens, communityId: string) =>
  perform(tokens, 'updateCommunity', { communityId, input: { name: 'Nous' } });
const dissolve = (tokens: Tokens, communityId: string) => perform(tokens, 'deleteCommunity', { input: { communityId } });

/**
 * Id of the community in which `watched` is the founder, `complete` and `young` are administrators, and `subscribed` is a member.
 */
const COLLEAGUES = 'colleagues';
/**
 * The names in `allowed` must keep the order in which the loop below tries them, because the
 * arrays are compared element by element.
 */
const RIGHTS: [what: string, act: (tokens: Tokens) => Promise<unknown>, allowed: string[]][] = [
  ['rename a community', (tokens) => rename(tokens, COLLEAGUES), ['watched']],
  ['delete a community', (tokens) => dissolve(tokens, COLLEAGUES), ['watched']],
  ['invite to a community', (tokens) => invite(tokens, COLLEAGUES), ['watched', 'complete']],
  ['promote a member of a community', (tokens) => promote(tokens, COLLEAGUES, 'subscribed'), ['watched', 'complete']],
  ['remove a member of a community', (tokens) => remove(tokens, COLLEAGUES, 'subscribed'), ['watched', 'complete', 'subscribed']],
  ['remove another administrator of a community', (tokens) => remove(tokens, COLLEAGUES, 'young'), ['watched']],
  ['demote the founder of a community', (tokens) => promote(tokens, COLLEAGUES, 'watched', 'MEMBER'), []],
  ['remove the founder of a community', (tokens) => remove(tokens, COLLEAGUES, 'watched'), []],
];
for (const [what, act, allowed] of RIGHTS) {
  test(`allowed to ${what}: ${allowed.join(', ') || 'none'}`, async () => {
    const could: string[] = [];
    // The first three have a role in the community, from founder down to plain member; `certified`
    // has none and stands for outsiders.
    for (const name of ['watched', 'complete', 'subscribed', 'certified']) {
      // Acts that succeed delete, rename or remove things, so without a reset one account's
      // success would spoil the next one's attempt.
      await control('reset', {});
      // A rejection is swallowed and leaves the name out of `could`; only an act that resolves
      // counts as allowed.
      await act(await signIn(name)).then(() => could.push(name), () => undefined); // prettier-ignore
    }
    assert.deepEqual(could, allowed);
  });
}

test('a community member’s balance is shown to administrators, their name to members, and nothing to others', async () => {
  const read = async (name: string) => {
    // `colleagues-2` is the second membership in the seeded list, which belongs to `complete`.
    const variables = { communityId: COLLEAGUES, network, memberId: 'colleagues-2', walletBalance: true };
    return perform<{ member: Member } | null>(await signIn(name), 'getMember', {
      ...{ ...variables, search: { shopAccount: 'vendure:ydv2-ostrel' }, networks: [network], timeFrames: ['NOW', 'FUTURE'] },
    });
  };
  // `young` is a co-administrator and gets a full `Member`; `subscribed` is a plain member and
  // gets the simplified type.
  const [forHelper, forMember] = [(await read('young'))?.member, (await read('subscribed'))?.member];
  assert.ok(forHelper && forHelper.walletBalance > 0 && forHelper.tickets && forHelper.tickets.pagination.totalCount > 1);
  // `undefined` rather than null: the simplified type has no `tickets` field at all, so the answer
  // leaves it out.
  assert.deepEqual([forMember?.userId, forMember?.tickets], ['complete', undefined]);
  assert.equal(await read('certified'), null);
  // Leaving takes effect on the next read: the former member now gets null, as an outsider does.
  await remove(await signIn('subscribed'), COLLEAGUES, 'subscribed');
  assert.equal(await read('subscribed'), null);
});

test('an invitation to a community works for one passenger only, until they leave', async () => {
  const host = await signIn('complete');
  const { url_community } = localSettings(address()).shared.communityConfig;
  const reference = await invite(host, 'tanneurs');
  assert.match(reference, /^\/join\?communityId=tanneurs&code=/);
  const open = async (name: string, link = url_community + reference) => {
    const headers = { authorization: `Bearer ${(await signIn(name)).access_token}` };
    return (await fetch(link, { headers })).ok;
  };
  // Opening the link again succeeds for the passenger who used it, while a second passenger is
  // refused.
  assert.deepEqual([await open('certified'), await open('certified'), await open('watched')], [true, true, false]);
  assert.equal((await rolesIn(host, 'tanneurs'))['certified'], 'MEMBER');
  await remove(await signIn('certified'), 'tanneurs', 'certified');
  // The code stays used up after its passenger has left, so coming back takes a new invitation.
  assert.equal(await open('certified'), false);

  await invite(host, 'tanneurs', 'watched@example.org');
  // The first invitation named no address and sent no mail, so the first entry in the outbox
  // belongs to this one. Its link is already complete and is opened without the configured prefix.
  const [mail] = (await control('outbox')) as { to: string; link: string }[];
  assert.deepEqual([mail.to, await open('watched', mail.link)], ['watched@example.org', true]);
});

test('the founder of a community administers it, and it is deleted with their account', async () => {
  const tokens = await signIn('young');
  const { id } = await perform<Community>(tokens, 'createCommunity', {
    input: { adminId: 'young', name: 'Les Cousins', network },
  });
  assert.deepEqual(await rolesIn(tokens, id), { young: 'ADMIN' });
  await assert.rejects(perform(tokens, 'createCommunity', { input: { adminId: 'complete', name: 'Les Autres', network } }));
  // `complete` is the founder of `tanneurs` but only a co-administrator of the colleagues: the
  // first community disappears with the account, the second merely loses a member.
  await perform(await signIn('complete'), 'anonymizeUserMutation', { userId: 'complete' });
  assert.equal(await load(tokens, 'tanneurs'), null);
  assert.equal((await rolesIn(tokens, COLLEAGUES))['complete'], undefined);
});

test('the seed data has a community with 101 members, and one with markup in its name', async () => {
  const tokens = await signIn('complete');
  const { communities } = await perform<{ communities: Community[] }>(tokens, 'getCommunities', { network });
  // Three accounts with roles of their own plus the 98 neighbours make 101.
  assert.equal((await load(tokens, 'district'))?.members.length, 101);
  assert.ok(communities.some(({ name }) => name.includes('<b>')));
});
