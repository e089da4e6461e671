import { localNow, toLocalTime, type Time } from '@core/foundation/language/local-time';
import type { RuledTicket } from '@core/tickets/rules/ticket-rules';
import { getTicketInformation } from '@core/tickets/rules/ticket-state';

/** Returns how much of a span has passed, from 0 to 1, by whole minutes. Undefined for a span of less than a minute. */
const shareOf = (from: Time, until: Time, leftMinutes: number): number | undefined => {
  const total = Math.trunc(toLocalTime(until).diff(toLocalTime(from)).as('minutes'));
  return total > 0 ? (total - leftMinutes) / total : undefined;
};

/** Returns how much of the time from the first validation to the ticket's end has passed. */
export function getTicketShare(ticket: RuledTicket): number | undefined {
  const { countdown } = getTicketInformation(ticket);
  const first = ticket.firstValidation?.createdAt;
  if (countdown === undefined || !first) return undefined;
  return shareOf(first, localNow().plus({ seconds: countdown }), Math.round(countdown / 60));
}

export function getSpanShare(createdAt: Time, expiredAt: Time): number | undefined {
  const total = Math.trunc(toLocalTime(expiredAt).diff(toLocalTime(createdAt)).as('minutes'));
  const passed = Math.trunc(localNow().diff(toLocalTime(createdAt)).as('minutes'));
  return shareOf(createdAt, expiredAt, total - passed);
}
