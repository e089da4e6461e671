import assert from 'node:assert/strict';
import { test } from 'node:test';
import { control, perform, signIn, type Tokens } from '../backend.fixture.ts';
import { localSettings } from '../local-settings.ts';
import { address } from '../backend.fixture.ts';
import type { Community, Member } from '../schema.generated.ts';

const network = 'ydv2-ostrel';
const load = (tokens: Tokens, communityId: string) => perform<Community | null>(tokens, 'getCommunity', { communityId, network });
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
const RIGHTS: [what: string, act: (tokens: Tokens) => Promise<unknown>, allowed: string[]][] = [
  ['renames it', (tokens) => rename(tokens, COLLEAGUES), ['watched']],
  ['deletes it', (tokens) => dissolve(tokens, COLLEAGUES), ['watched']],
  ['invites', (tokens) => invite(tokens, COLLEAGUES), ['watched', 'complete']],
  ['promotes a member', (tokens) => promote(tokens, COLLEAGUES, 'subscribed'), ['watched', 'complete']],
  ['removes a member', (tokens) => remove(tokens, COLLEAGUES, 'subscribed'), ['watched', 'complete', 'subscribed']],
  ['removes another helper', (tokens) => remove(tokens, COLLEAGUES, 'young'), ['watched']],
  ['takes it from who made it', (tokens) => promote(tokens, COLLEAGUES, 'watched', 'MEMBER'), []],
  ['removes who made it', (tokens) => remove(tokens, COLLEAGUES, 'watched'), []],
];
for (const [what, act, allowed] of RIGHTS) {
  test(`who ${what}: ${allowed.join(', ') || 'nobody'}`, async () => {
    const could: string[] = [];
    for (const name of ['watched', 'complete', 'subscribed', 'certified']) {
      await control('reset', {});
      await act(await signIn(name)).then(() => could.push(name), () => undefined); // prettier-ignore
    }
    assert.deepEqual(could, allowed);
  });
}

test('administrators see a member whole, members who it is, outsiders nothing', async () => {
  const read = async (name: string) => {
    const variables = { communityId: COLLEAGUES, network, memberId: 'colleagues-2', walletBalance: true };
    return perform<{ member: Member } | null>(await signIn(name), 'getMember', {
      ...{ ...variables, search: { shopAccount: 'vendure:ydv2-ostrel' }, networks: [network], timeFrames: ['NOW', 'FUTURE'] },
    });
  };
  const [forHelper, forMember] = [(await read('young'))?.member, (await read('subscribed'))?.member];
  assert.ok(forHelper && forHelper.walletBalance > 0 && forHelper.tickets && forHelper.tickets.pagination.totalCount > 1);
  assert.deepEqual([forMember?.userId, forMember?.tickets], ['complete', undefined]);
  assert.equal(await read('certified'), null);
  await remove(await signIn('subscribed'), COLLEAGUES, 'subscribed');
  assert.equal(await read('subscribed'), null);
});

test('an invitation lets in one passenger, who may ask again until leaving', async () => {
  const host = await signIn('complete');
  const { url_community } = localSettings(address()).shared.communityConfig;
  const reference = await invite(host, 'tanneurs');
  assert.match(reference, /^\/join\?communityId=tanneurs&code=/);
  const open = async (name: string, link = url_community + reference) => {
    const headers = { authorization: `Bearer ${(await signIn(name)).access_token}` };
    return (await fetch(link, { headers })).ok;
  };
  assert.deepEqual([await open('certified'), await open('certified'), await open('watched')], [true, true, false]);
  assert.equal((await rolesIn(host, 'tanneurs'))['certified'], 'MEMBER');
  await remove(await signIn('certified'), 'tanneurs', 'certified');
  assert.equal(await open('certified'), false);

  await invite(host, 'tanneurs', 'watched@example.org');
  const [mail] = (await control('outbox')) as { to: string; link: string }[];
  assert.deepEqual([mail.to, await open('watched', mail.link)], ['watched@example.org', true]);
});

test('who makes a community rules it, and takes it along', async () => {
  const tokens = await signIn('young');
  const { id } = await perform<Community>(tokens, 'createCommunity', {
    input: { adminId: 'young', name: 'Les Cousins', network },
  });
  assert.deepEqual(await rolesIn(tokens, id), { young: 'ADMIN' });
  await assert.rejects(perform(tokens, 'createCommunity', { input: { adminId: 'complete', name: 'Les Autres', network } }));
  await perform(await signIn('complete'), 'anonymizeUserMutation', { userId: 'complete' });
  assert.equal(await load(tokens, 'tanneurs'), null);
  assert.equal((await rolesIn(tokens, COLLEAGUES))['complete'], undefined);
});

test('one community is full, another bears markup in its name', async () => {
  const tokens = await signIn('complete');
  const { communities } = await perform<{ communities: Community[] }>(tokens, 'getCommunities', { network });
  assert.equal((await load(tokens, 'district'))?.members.length, 101);
  assert.ok(communities.some(({ name }) => name.includes('<b>')));
});
