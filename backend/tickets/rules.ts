import type { Passenger } from '../schema.generated.ts';
import { dateOf, dayOf } from '../timetable/town-time.ts';
import type { TicketRecord } from './ticket.ts';
import { tripsOf } from './trips.ts';

/** Date on which somebody reaches an age: "2026-05-10". */
const birthday = (birthdate: string, age: number) => `${Number(birthdate.slice(0, 4)) + age}${birthdate.slice(4)}`;

/**
 * Number of characters of "YYYY-MM-DD" that are compared with the birthday on which a passenger gets too old. Compared by month
 * or year, the ticket stays valid until that month or year ends.
 */
const COMPARED: Record<string, number> = { 'end-month': 'YYYY-MM'.length, 'end-year': 'YYYY'.length };

function isOfAge({ ageFrom, ageUntil, ageCanValidUntil }: TicketRecord, passenger: Passenger | undefined, at: number): boolean {
  const [from, until] = [ageFrom ?? 0, ageUntil && ageUntil > 0 ? ageUntil : null];
  if (!from && !until) return true;
  if (!passenger?.birthdate) return false;
  const today = dateOf(dayOf(at));
  if (today < birthday(passenger.birthdate, from)) return false;
  if (!until) return true;
  const tooOld = birthday(passenger.birthdate, until + 1);
  const length = COMPARED[ageCanValidUntil ?? ''];
  return length ? today.slice(0, length) <= tooOld.slice(0, length) : today < tooOld;
}

function isProven({ profiles, isPhotoRequired }: TicketRecord, passenger?: Passenger): boolean {
  const photo = passenger?.profilePhotoCertification;
  const isSeen = isPhotoRequired === 'CERTIFIED' ? photo === 'CERTIFIED' : !!photo;
  return (
    (!profiles.length || profiles.some((id) => passenger?.profiles?.includes(id))) &&
    (!isPhotoRequired || isPhotoRequired === 'NO' || isSeen)
  );
}

/**
 * Whether another trip may begin at `at`. Phones send offline validations late, so later ones may exist already: only their
 * number counts. The pause between two trips (`antiPassback`) is left to the phones, so that a validation sent twice costs a trip.
 */
function isTripLeft(ticket: TicketRecord, at: number): boolean {
  const { maxValidations, maxValidationDelay } = ticket;
  const trips = tripsOf(ticket);
  const first = Math.min(at, ...trips.map(({ createdAt }) => Date.parse(createdAt)));
  return (
    (maxValidations < 1 || trips.length < maxValidations) && (maxValidationDelay < 0 || at - first <= maxValidationDelay * 1000)
  );
}

/** Whether the ticket is valid for a trip that begins at `at`. Phones apply the same rules with their own clock. */
export function isGoodAt(ticket: TicketRecord, passengers: Passenger[], at: number): boolean {
  const { enabled, ready, dateFrom, dateUntil, minPassengers, maxPassengers } = ticket;
  const isCounted = !!passengers.length && maxPassengers > 0;
  return (
    enabled &&
    ready &&
    (!dateFrom || Date.parse(dateFrom) <= at) &&
    (!dateUntil || at <= Date.parse(dateUntil)) &&
    (!isCounted || (minPassengers <= passengers.length && passengers.length <= maxPassengers)) &&
    isTripLeft(ticket, at) &&
    isOfAge(ticket, passengers[0], at) &&
    isProven(ticket, passengers[0])
  );
}
