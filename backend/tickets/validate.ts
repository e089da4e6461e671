/*
 * Handles a user's request to validate a ticket: it looks for the ticket among the user's own, has
 * isGoodAt judge it at the time asked for, and stores the used copy in the state.
 */
import { GraphQLError } from 'graphql';
import { ownedBy } from '../accounts/ownership.ts';
import { signedIn, type Context } from '../context.ts';
import type { MutationValidateTicketArgs } from '../schema.generated.ts';
import { toInstant } from '../timetable/town-time.ts';
import { passengersOf } from './passengers.ts';
import { recordTrip } from './record-trip.ts';
import { isGoodAt } from './rules.ts';
import { TIME_TO_CODE, withTrip } from './trips.ts';

/** Validates a ticket as it was at `currentDate`: offline validations arrive hours later. Each request is a trip. */
export function validateTicket(context: Context, { ticketId, currentDate, input }: MutationValidateTicketArgs): boolean {
  const { state, control } = context;
  const ticket = ownedBy(state.tickets, signedIn(context)).find(({ id }) => id === ticketId);
  if (!ticket) throw new GraphQLError(`You have no ticket ${ticketId}`, { extensions: { code: 'FORBIDDEN' } });
  const at = currentDate ? toInstant(currentDate) : control.now();
  // A refusal isn't recorded in the ticket; the caller only gets false.
  if (!isGoodAt(ticket, passengersOf(state, ticket), at)) return false;
  const { validationDate, passengers, coordinates } = input;
  const codeFrom = Date.now() + TIME_TO_CODE;
  const validated = withTrip(ticket, { at, from: toInstant(validationDate), passengers, coordinates, codeFrom });
  // withTrip returns a new record, so the old one is found by identity and replaced at its place
  // in the list.
  state.tickets = state.tickets.map((one) => (one === ticket ? validated : one));
  recordTrip(state, validated, at);
  return true;
}
