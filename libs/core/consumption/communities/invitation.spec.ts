/*
 * Checks that an invitation survives the trip from writeInvitation to readInvitation unchanged,
 * and that the reader answers null to texts that fail at one point or another: parsing, the
 * sender's details, the words in the link or the server's address.
 */
import { readInvitation, writeInvitation } from './invitation';

const BASE = 'https://invite.example.org/community';
const LINK = `${BASE}/join?communityId=tanneurs&code=7`;
const WHO = { firstName: 'Noé', lastName: 'Lambert-Fournier' };
/**
 * JSON.stringify drops members that are undefined, so passing undefined removes a member from an
 * otherwise valid invitation.
 */
const withMembers = (members: object) =>
  JSON.stringify({ ...JSON.parse(writeInvitation(LINK, WHO, { id: 'tanneurs' })), ...members });

it('reads an invitation that another phone has written', () => {
  const invitation = { value: LINK, invitationInformations: { ...WHO, communityId: 'tanneurs' } };
  expect(readInvitation(writeInvitation(LINK, WHO, { id: 'tanneurs' }), BASE)).toEqual(invitation);
});

// URL resolves the dots: /community/../profiles/join becomes /profiles/join, which no longer
// starts with the base.
it.each([
  ['a passenger’s own code', 'complete:Camille:Morvan'],
  ['a number', '7'],
  ['a link without a code', withMembers({ value: `${BASE}/join?communityId=tanneurs` })],
  ['a link to another server', withMembers({ value: LINK.replace('invite.', 'evil.') })],
  ['a link outside the community address', withMembers({ value: LINK.replace('/join', '/../profiles/join') })],
  ['an invitation without a sender', withMembers({ invitationInformations: undefined })],
  ['an invitation without a community', withMembers({ invitationInformations: WHO })],
])('refuses %s as an invitation', (_, text) => expect(readInvitation(text, BASE)).toBeNull());
