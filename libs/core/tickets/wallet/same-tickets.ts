import type { StoredTicket } from '@core/tickets/offline/offline-validation';
import type { DecoratedTicket } from '@core/tickets/ticketing/ticket-sections';

/** A ticket that stands for several equal ones. */
type Counted<T> = T & { count: number };

type Comparable = StoredTicket & Partial<Pick<DecoratedTicket, 'state'>>;

const isForSameWay = (a: Comparable, b: Comparable) => a.origin === b.origin && a.destination === b.destination;

/**
 * Whether two tickets can be shown as one: both are of the same product, for the same trip and in the same state. If the states
 * could differ, a refused ticket might hide one that can be used.
 */
function isAlike(a: Comparable, b: Comparable): boolean {
  const [variant, other] = [a, b].map(({ ticketOrderLine }) => ticketOrderLine?.productVariant?.id);
  return a === b || (!!variant && variant === other && isForSameWay(a, b) && a.state?.front.state === b.state?.front.state);
}

/** Returns the first of each group of equal tickets, with their number. Tickets without a product aren't grouped. */
export function reorderBySameTickets<T extends StoredTicket>(tickets: T[]): Counted<T>[] {
  const alike = (ticket: T) => tickets.filter((one) => isAlike(one, ticket));
  return tickets.filter((ticket) => alike(ticket)[0] === ticket).map((ticket) => ({ ...ticket, count: alike(ticket).length }));
}

/**
 * Returns the tickets that the passenger can validate by one swipe: the tapped one, then those with the same name and trip, then
 * the others with the same name.
 */
export function stackFor(ticket: DecoratedTicket, managed: DecoratedTicket[]): DecoratedTicket[] {
  const others = managed.filter(
    ({ id, name, state }) => id !== ticket.id && name === ticket.name && state.front === ticket.state.front,
  );
  const isSame = (one: DecoratedTicket) => isForSameWay(one, ticket);
  return [ticket, ...others.filter(isSame), ...others.filter((one) => !isSame(one))];
}
