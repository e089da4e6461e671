/*
 * Tests transfers through the client's named operations, from the giver's and the receiver's side.
 * The helpers fetch tickets and transfers of one network, and the tests pick suitable tickets by
 * their properties instead of by fixed ids. Covered are a repeated request, the reasons for a
 * refusal, and the paging of the list.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { control, perform, signIn, type Tokens } from '../backend.fixture.ts';
import type { Ticket, TicketPage, TransferPage } from '../schema.generated.ts';

const ticketsOf = async (tokens: Tokens) => {
  // Both offsets are requested at once, and Promise.all keeps their order, so the result reads as
  // one list.
  const pages = [0, 20].map((offset) =>
    perform<{ tickets: TicketPage }>(tokens, 'getTickets', { offset, networks: ['ydv2-ostrel'], timeFrames: ['NOW', 'FUTURE'] }),
  );
  return (await Promise.all(pages)).flatMap(({ tickets }) => tickets.tickets!);
};
const transfersOf = async (tokens: Tokens, offset = 0) =>
  (
    await perform<{ transfers: TransferPage }>(tokens, 'getTransfers', {
      ...{ limit: 25, offset, sort: { createdAt: 'DESC' }, input: { network: 'ydv2-ostrel' } },
    })
  ).transfers;
const give = (tokens: Tokens, ticketId: string, email: string) => perform(tokens, 'TransferTicketByEmail', { ticketId, email });

/**
 * Mirrors the conditions in transferTicket, apart from ownership, which holds because the tickets
 * come from the giver's own list.
 */
const canBeGiven = ({ allowTransfer, transfers, validations }: Ticket) =>
  allowTransfer && !transfers.some(({ state }) => state === 'PENDING') && !validations.validations.length;

test('a ticket is transferred once although the request is repeated, and then belongs to the receiver', async () => {
  const [giver, receiver] = [await signIn('complete'), await signIn('subscribed')];
  const [ticket] = (await ticketsOf(giver)).filter(canBeGiven);
  await control('next', { name: 'TransferTicketByID', isLost: true });
  // The first call has to fail for the client, and the identical second one has to succeed.
  await assert.rejects(perform(giver, 'TransferTicketByID', { ticketId: ticket.id, userId: 'subscribed' }));
  await perform(giver, 'TransferTicketByID', { ticketId: ticket.id, userId: 'subscribed' });

  assert.ok(!(await ticketsOf(giver)).some(({ id }) => id === ticket.id));
  const received = (await ticketsOf(receiver)).find(({ id }) => id === ticket.id);
  assert.deepEqual([received?.passengers[0].firstname, received?.userId], ['Noé', 'subscribed']);
  for (const tokens of [giver, receiver]) {
    // The second newest transfer must concern another ticket, which shows that the repeated
    // request added no second record.
    const [newest, before] = (await transfersOf(tokens)).transfers;
    assert.deepEqual([newest.ticket.id, newest.state, newest.toUser?.id], [ticket.id, 'OK', 'subscribed']);
    assert.notEqual(before.ticket.id, ticket.id);
  }
  // Another receiver makes this a new request rather than a repeated one, so the changed owner now
  // counts.
  await assert.rejects(give(giver, ticket.id, 'watched@example.org'), /You have no ticket/);
});

test('a used, personal or already offered ticket can’t be transferred, nor any ticket to an unknown address', async () => {
  const tokens = await signIn('complete');
  const tickets = await ticketsOf(tokens);
  // Fails at once if the seeded data has no matching ticket, instead of sending an undefined id.
  const pick = (matches: (ticket: Ticket) => boolean) => tickets.find(matches)?.id ?? assert.fail();
  const free = pick(canBeGiven);
  const refused: [ticket: string, to: string, reason: RegExp][] = [
    [pick(({ nbValidations }) => nbValidations > 0), 'watched', /was used/],
    [pick(({ allowTransfer }) => !allowTransfer), 'watched', /own/],
    [pick(({ transfers }) => transfers.some(({ state }) => state === 'PENDING')), 'watched', /on its way/],
    [free, 'complete', /same account/],
    [free, 'nobody', /Nobody/],
  ];
  // A refusal changes nothing, so the same free ticket can serve several cases.
  for (const [ticket, to, reason] of refused) await assert.rejects(give(tokens, ticket, `${to}@example.org`), reason);
  await assert.rejects(give(await signIn('young'), free, 'watched@example.org'), /You have no ticket/);
});

test('the transfers are listed on three pages, and include each state', async () => {
  const tokens = await signIn('complete');
  // The seed holds 58 generated transfers and two single ones, all to or from this account. With a
  // limit of 25 these 60 make pages of 25, 25 and 10.
  const pages = [await transfersOf(tokens), await transfersOf(tokens, 25), await transfersOf(tokens, 50)];
  assert.deepEqual(
    pages.map(({ transfers, pagination }) => [transfers.length, pagination.hasNextPage]),
    [[25, true], [25, true], [10, false]],
  ); // prettier-ignore
  const all = pages.flatMap(({ transfers }) => transfers);
  assert.deepEqual(new Set(all.map(({ state }) => state)).size, 3);
  // A transfer without a receiving account must still name the address, in the title of its first
  // event.
  assert.ok(all.every(({ toUser, histories }) => toUser ?? histories.histories[0]?.title));
  const sizes = all.map(({ ticket }) => ticket.completeOrderLine?.productVariant.product.customFields?.groupQuantity);
  assert.equal(sizes.filter((size) => size === 6).length, 1);
});
