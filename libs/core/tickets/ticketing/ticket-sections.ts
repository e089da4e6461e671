import { localNow, toLocalTime } from '@core/foundation/language/local-time';
import type { StoredTicket } from '@core/tickets/offline/offline-validation';
import { getTicketInformation, type TicketInformation, TicketState } from '@core/tickets/rules/ticket-state';
import { brokenBy, type FrontState, TicketFrontState } from './ticket-front-state';

/** Whether the passenger may use the ticket, and what its card says. */
export interface TicketUiState {
  global: boolean;
  age: boolean;
  profile: boolean;
  picture: boolean;
  front: FrontState;
}

/** A ticket with its present state, as screens show it. */
export interface DecoratedTicket extends StoredTicket {
  info: TicketInformation;
  state: TicketUiState;
  canRevalidate: boolean;
  /** Whether the automatic renewal is on. Null for a ticket without one. */
  stateOfReconduction: boolean | null;
}

export interface TicketSections {
  activated: DecoratedTicket[];
  /** Tickets that can be validated, and those that break a rule. */
  managed: DecoratedTicket[];
  future: DecoratedTicket[];
}

const SECTIONS: Record<TicketState, keyof TicketSections | undefined> = {
  [TicketState.UNDER_VALIDATION]: 'activated',
  [TicketState.UNCOMPOSTED]: 'managed',
  [TicketState.INVALID]: 'managed',
  [TicketState.COMING_SOON]: 'future',
  [TicketState.COMPLETED]: undefined,
};

/** Rules that the passenger can meet by sending documents. */
enum TicketRuleName {
  USER_AGE = 'UserAge',
  USER_PROFILES = 'UserProfiles',
  IS_PHOTO_REQUIRED = 'IsPhotoRequired',
}

const ALL_WELL = { global: true, age: true, profile: true, picture: true };

export function validateRulesTicket(ticket: StoredTicket, { state, errors }: TicketInformation): TicketUiState {
  if (!ticket.ready) return { ...ALL_WELL, front: TicketFrontState.NOT_READY };
  if (!errors.length) return { ...ALL_WELL, front: TicketFrontState.WAITING_VALIDATION };
  if (errors.length === 1 && state === TicketState.COMING_SOON) return { ...ALL_WELL, front: TicketFrontState.FUTURE };
  if (ticket.offlineValidation) return { ...ALL_WELL, front: TicketFrontState.OFFLINE };
  const isMet = (rule: TicketRuleName) => !errors.includes(rule);
  const [age, profile] = [isMet(TicketRuleName.USER_AGE), isMet(TicketRuleName.USER_PROFILES)];
  const picture = isMet(TicketRuleName.IS_PHOTO_REQUIRED);
  const global = age && profile && picture;
  return { global, age, profile, picture, front: global ? brokenBy(errors[0]) : TicketFrontState.INVALID };
}

/** Whether the ticket can be validated once more: it was validated before, and the pause after that (`antiPassback`) is over. */
export function canRevalidate({ lastValidValidation, antiPassback }: StoredTicket): boolean {
  if (!lastValidValidation) return false;
  const inSeconds = (milliseconds: number) => Math.trunc(milliseconds / 1000);
  const last = inSeconds(toLocalTime(lastValidValidation.createdAt).toMillis());
  return last + (antiPassback ?? 0) < inSeconds(localNow().toMillis());
}

const startOf = ({ lastValidValidation }: StoredTicket) => Date.parse(lastValidValidation?.createdAt ?? '') || 0;

/** Sorts the tickets by their present state. Leaves out those that have ended. */
export function splitTickets(tickets: StoredTicket[]): Record<keyof TicketSections, StoredTicket[]> {
  const sections: Record<keyof TicketSections, StoredTicket[]> = { activated: [], managed: [], future: [] };
  for (const ticket of tickets) {
    const section = SECTIONS[getTicketInformation(ticket).state];
    if (section) sections[section].push(ticket);
  }
  sections.activated.sort((a, b) => startOf(b) - startOf(a));
  return sections;
}

export function sortTickets(tickets: StoredTicket[]): TicketSections {
  const { activated, managed, future } = splitTickets(tickets);
  return { activated: activated.map(formatTicket), managed: managed.map(formatTicket), future: future.map(formatTicket) };
}

function formatTicket(ticket: StoredTicket): DecoratedTicket {
  const info = getTicketInformation(ticket);
  const renewal = ticket.ticketOrderLine?.paymentScheduler;
  return {
    ...ticket,
    info,
    state: validateRulesTicket(ticket, info),
    canRevalidate: canRevalidate(ticket),
    stateOfReconduction: renewal ? renewal.enabled : null,
  };
}
