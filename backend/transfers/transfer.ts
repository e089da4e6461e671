/*
 * Hands a ticket from the signed-in account to a receiver found by id or e-mail address, and
 * records the move. All checks run first and throw TRANSFER_REFUSED before anything is written.
 * After them the ticket in the state is replaced by a copy with a new owner, and a finished
 * transfer is appended.
 */
import { randomUUID } from 'node:crypto';
import { GraphQLError } from 'graphql';
import { findAccount } from '../accounts/account.ts';
import { signedIn, type Context } from '../context.ts';
import { daysAgo } from '../days-ago.ts';
import type { MutationTransferTicketArgs } from '../schema.generated.ts';
import { aPassenger } from '../tickets/passengers.ts';
import type { TransferRecord } from './transfers.seed.ts';

const refuse = (message: string) => new GraphQLError(message, { extensions: { code: 'TRANSFER_REFUSED' } });

/** Gives a ticket to another passenger. A repeated request returns the same transfer. */
export function transferTicket(context: Context, { ticketId, userId, email }: MutationTransferTicketArgs): TransferRecord {
  const { state, control } = context;
  const giver = signedIn(context);
  const receiver = userId ? state.accounts.find(({ id }) => id === userId) : findAccount(state, email ?? '');
  if (!receiver) throw refuse('Nobody has that address');
  if (receiver.id === giver.id) throw refuse('That is the same account');
  const former = state.transfers.filter(({ ticket }) => ticket === ticketId);
  const ticket = state.tickets.find(({ id }) => id === ticketId);
  const last = former.at(-1);
  // Must come before the ownership check: after a successful transfer the giver no longer owns the
  // ticket, so a repeated request would be refused there. A request that names a different
  // receiver doesn't match and goes on to that refusal.
  if (last?.state === 'OK' && last.from === giver.id && last.to === receiver.id && ticket?.owner === receiver.id) return last;
  if (ticket?.owner !== giver.id) throw refuse(`You have no ticket ${ticketId}`);
  if (!ticket.allowTransfer) throw refuse('This ticket is its passenger’s own');
  if (ticket.validations.length) throw refuse('This ticket was used');
  if (former.some(({ state }) => state === 'PENDING')) throw refuse('This ticket is on its way to somebody');

  // Only the first passenger is replaced, so a ticket for [giver, B, C] becomes one for [receiver,
  // B, C].
  const [, ...others] = ticket.passengers;
  const given = { ...ticket, owner: receiver.id, passengers: [aPassenger(receiver, control.now()), ...others] };
  state.tickets = state.tickets.map((one) => (one === ticket ? given : one));
  const transfer: TransferRecord = {
    id: randomUUID(),
    createdAt: daysAgo(0),
    state: 'OK',
    ticket: ticketId,
    from: giver.id,
    to: receiver.id,
    histories: [],
  };
  state.transfers = [...state.transfers, transfer];
  return transfer;
}
