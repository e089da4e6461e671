import { randomUUID } from 'node:crypto';
import { toText } from '../timetable/town-time.ts';
import type { TicketRecord } from './ticket.ts';

/** Delay in milliseconds between a validation and its operator's code. */
export const TIME_TO_CODE = 1000;

/** Validations of a ticket without the refused ones. */
export const tripsOf = ({ validations }: Pick<TicketRecord, 'validations'>) =>
  validations.filter(({ state }) => state !== 'INVALID');

/** End of a ticket: set by the first validation of a ticket by the hour, and by the last one of a book. */
function endOf(ticket: TicketRecord): string | null {
  const trips = tripsOf(ticket);
  const isUsedUp = ticket.maxValidations > 0 && trips.length >= ticket.maxValidations;
  const last = ticket.maxValidationDelay >= 0 ? trips[0] : isUsedUp ? trips.at(-1) : null;
  return last?.validUntil ?? ticket.dateUntil ?? null;
}

interface Trip {
  /** Time of the validation, in milliseconds. */
  at: number;
  /** Time from which the validation counts, `at` by default. */
  from?: number;
  passengers?: number;
  coordinates?: number[] | null;
  codeFrom?: number;
}

/** Returns the ticket with one more trip, which may be earlier than those that it has. */
export function withTrip(ticket: TicketRecord, { at, from = at, passengers = 1, ...trip }: Trip): TicketRecord {
  const validation: TicketRecord['validations'][number] = {
    id: randomUUID(),
    state: 'VALID',
    createdAt: new Date(at).toISOString(),
    validUntil: toText(from + ticket.validationDuration * 1000),
    // All passengers of a group ticket travel together.
    passengers: Math.max(passengers, ticket.passengers.length),
    coordinates: trip.coordinates ?? null,
    code: ticket.operator,
    codeFrom: trip.codeFrom ?? 0,
  };
  const validations = [...ticket.validations, validation].toSorted((a, b) => Date.parse(a.createdAt) - Date.parse(b.createdAt));
  const validated = { ...ticket, validations };
  return { ...validated, dateUntil: endOf(validated) };
}
