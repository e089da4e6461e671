import type { StoredTicket } from '@core/tickets/offline/offline-validation';
import type { DecoratedTicket } from '@core/tickets/ticketing/ticket-sections';

/** So many alike. */
type Counted<T> = T & { count: number };

type Comparable = StoredTicket & Partial<Pick<DecoratedTicket, 'state'>>;

const isForSameWay = (a: Comparable, b: Comparable) => a.origin === b.origin && a.destination === b.destination;

/** Of one product and for one way, and the same can be done with them: what is refused hides none that can be used. */
function isAlike(a: Comparable, b: Comparable): boolean {
  const [variant, other] = [a, b].map(({ ticketOrderLine }) => ticketOrderLine?.productVariant.id);
  return a === b || (!!variant && variant === other && isForSameWay(a, b) && a.state?.front.state === b.state?.front.state);
}

/** One ticket for all that are alike, the first of them. Those that weren't bought stand alone. */
export function reorderBySameTickets<T extends StoredTicket>(tickets: T[]): Counted<T>[] {
  const alike = (ticket: T) => tickets.filter((one) => isAlike(one, ticket));
  return tickets.filter((ticket) => alike(ticket)[0] === ticket).map((ticket) => ({ ...ticket, count: alike(ticket).length }));
}

/** What one swipe offers: the tapped ticket, then those for its trip, then the others of its name. */
export function stackFor(ticket: DecoratedTicket, managed: DecoratedTicket[]): DecoratedTicket[] {
  const others = managed.filter(
    ({ id, name, state }) => id !== ticket.id && name === ticket.name && state.front === ticket.state.front,
  );
  const isSame = (one: DecoratedTicket) => isForSameWay(one, ticket);
  return [ticket, ...others.filter(isSame), ...others.filter((one) => !isSame(one))];
}
