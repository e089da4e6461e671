import { localNow, toLocalTime } from '@core/foundation/language/local-time';
import { VALIDITY_RULES, type RuledTicket } from './ticket-rules';

export enum TicketState {
  UNDER_VALIDATION = 'under-validation',
  COMPLETED = 'completed',
  /** Good to use, and not in use. */
  UNCOMPOSTED = 'uncomposted',
  COMING_SOON = 'coming-soon',
  INVALID = 'invalid',
}

export interface TicketInformation {
  state: TicketState;
  expireAt?: string | null;
  /** Seconds. */
  countdown?: number;
  validationExpireAt?: string | null;
  validationCountdown?: number;
  /** Names of the rules that the ticket breaks. */
  errors: string[];
}

export const isValidWithErrors = (ticket: RuledTicket): string[] => {
  const now = localNow();
  return Object.keys(VALIDITY_RULES).filter((name) => !VALIDITY_RULES[name](ticket, now));
};

/** What the ticket is good for right now, by the phone's clock. */
export function getTicketInformation(ticket: RuledTicket): TicketInformation {
  const { dateUntil: expireAt, lastValidValidation } = ticket;
  const errors = isValidWithErrors(ticket);
  const validationExpireAt = lastValidValidation?.validUntil;
  return {
    state: getTicketState(ticket, errors),
    expireAt,
    countdown: secondsUntil(expireAt),
    validationExpireAt,
    validationCountdown: secondsUntil(validationExpireAt),
    errors,
  };
}

function getTicketState({ dateFrom, dateUntil, lastValidValidation }: RuledTicket, errors: string[]): TicketState {
  const now = localNow();
  if (now < toLocalTime(dateFrom)) return TicketState.COMING_SOON;
  if (dateUntil && now > toLocalTime(dateUntil)) return TicketState.COMPLETED;
  if (errors.length) return TicketState.INVALID;
  const inUseUntil = lastValidValidation?.validUntil;
  return inUseUntil && now < toLocalTime(inUseUntil) ? TicketState.UNDER_VALIDATION : TicketState.UNCOMPOSTED;
}

const secondsUntil = (time?: string | null): number | undefined =>
  time ? Math.max(0, Math.trunc(toLocalTime(time).diff(localNow()).as('seconds'))) : undefined;
