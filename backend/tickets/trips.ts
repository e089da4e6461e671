import { randomUUID } from 'node:crypto';
import { toText } from '../timetable/town-time.ts';
import type { TicketRecord } from './ticket.ts';

/** An outside operator's code comes so much after the validation. Milliseconds. */
export const TIME_TO_CODE = 1000;

/** Refused validations stay in the list, but nobody travelled with them. */
export const tripsOf = ({ validations }: Pick<TicketRecord, 'validations'>) =>
  validations.filter(({ state }) => state !== 'INVALID');

/** With its first validation a ticket by the hour knows its end, a book with its last. */
function endOf(ticket: TicketRecord): string | null {
  const trips = tripsOf(ticket);
  const isUsedUp = ticket.maxValidations > 0 && trips.length >= ticket.maxValidations;
  const last = ticket.maxValidationDelay >= 0 ? trips[0] : isUsedUp ? trips.at(-1) : null;
  return last?.validUntil ?? ticket.dateUntil ?? null;
}

interface Trip {
  /** When the passenger validated. Milliseconds. */
  at: number;
  /** From when on it counts. */
  from?: number;
  passengers?: number;
  coordinates?: number[] | null;
  codeFrom?: number;
}

/** The ticket after one more trip, be it an earlier one that comes in late. */
export function withTrip(ticket: TicketRecord, { at, from = at, passengers = 1, ...trip }: Trip): TicketRecord {
  const validation: TicketRecord['validations'][number] = {
    id: randomUUID(),
    state: 'VALID',
    createdAt: new Date(at).toISOString(),
    validUntil: toText(from + ticket.validationDuration * 1000),
    // A group gets on together.
    passengers: Math.max(passengers, ticket.passengers.length),
    coordinates: trip.coordinates ?? null,
    code: ticket.operator,
    codeFrom: trip.codeFrom ?? 0,
  };
  const validations = [...ticket.validations, validation].toSorted((a, b) => Date.parse(a.createdAt) - Date.parse(b.createdAt));
  const validated = { ...ticket, validations };
  return { ...validated, dateUntil: endOf(validated) };
}
