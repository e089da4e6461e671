/*
 * Applies the rule tables to a ticket and turns the outcome into a yes or no, a list of broken
 * rules, or a state with the seconds left. `getTicketInformation` collects the broken rules once
 * and hands them to `getTicketState`, which looks at the dates first. Results hold for the moment
 * of the call, so they have to be computed again as time passes.
 */
import { localNow, toLocalTime } from '@core/foundation/language/local-time';
import {
  AllowedNetwork,
  hasBegun,
  type RuleContext,
  type RuledTicket,
  type TicketRule,
  VALIDATION_RULES,
  VALIDITY_RULES,
} from './ticket-rules';

export enum TicketState {
  UNDER_VALIDATION = 'under-validation',
  COMPLETED = 'completed',
  /** Valid, but not in use. */
  UNCOMPOSTED = 'uncomposted',
  COMING_SOON = 'coming-soon',
  INVALID = 'invalid',
}

export interface TicketInformation {
  state: TicketState;
  expireAt?: string | null;
  /** Seconds until `expireAt`. */
  countdown?: number;
  validationExpireAt?: string | null;
  validationCountdown?: number;
  /** Names of the rules that the ticket breaks. */
  errors: string[];
}

type Rules = Record<string, TicketRule>;

/**
 * Names keep the order of the table, which matters because a ticket's card may give the first one
 * as the reason. No context is passed, so a rule like `AllowedNetwork` would count as broken here.
 */
const getBroken = (rules: Rules, ticket: RuledTicket): string[] => {
  const now = localNow();
  return Object.keys(rules).filter((name) => !rules[name](ticket, now));
};

/** Whether the ticket follows all rules. Logs the first one that it breaks, because screens don't show the rule's name. */
const check = (rules: Rules, ticket: RuledTicket, subject = 'Ticket', context?: RuleContext): boolean => {
  const now = localNow();
  const broken = Object.keys(rules).find((name) => !rules[name](ticket, now, context));
  if (broken) console.error(`${subject} failed at rule ${broken}`);
  return !broken;
};

export const isValid = (ticket: RuledTicket): boolean => check(VALIDITY_RULES, ticket);
export const isValidWithErrors = (ticket: RuledTicket): string[] => getBroken(VALIDITY_RULES, ticket);
export const canValidate = (ticket: RuledTicket): boolean => check(VALIDATION_RULES, ticket);
export const canValidateWithErrors = (ticket: RuledTicket): string[] => getBroken(VALIDATION_RULES, ticket);
/**
 * Also false if the validation names no network or the ticket lists none.
 */
export const validateValidation = (ticket: RuledTicket, validation?: RuleContext['validation']): boolean =>
  check({ AllowedNetwork }, ticket, 'Ticket with validation', { validation });

/** Returns the ticket's state and the time that is left, by the phone's clock. */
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

export function getTicketState(ticket: RuledTicket, errors = isValidWithErrors(ticket)): TicketState {
  const { dateUntil, lastValidValidation } = ticket;
  const now = localNow();
  // Has to come before the check of `errors`: a ticket that hasn't begun also breaks `ValidDate`
  // and would otherwise be invalid. The same goes for the end date below.
  if (!hasBegun(ticket, now)) return TicketState.COMING_SOON;
  if (dateUntil && now > toLocalTime(dateUntil)) return TicketState.COMPLETED;
  if (errors.length) return TicketState.INVALID;
  const inUseUntil = lastValidValidation?.validUntil;
  return inUseUntil && now < toLocalTime(inUseUntil) ? TicketState.UNDER_VALIDATION : TicketState.UNCOMPOSTED;
}

/**
 * Drops fractions and stops at zero: 90.9 seconds become 90, and a time in the past gives 0.
 */
const secondsUntil = (time?: string | null): number | undefined =>
  time ? Math.max(0, Math.trunc(toLocalTime(time).diff(localNow()).as('seconds'))) : undefined;
