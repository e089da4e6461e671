import type { StoredTicket } from '@core/tickets/offline/offline-validation';
import type { DecoratedTicket } from '@core/tickets/ticketing/ticket-sections';

/** So many alike. */
type Counted<T> = T & { count: number };
export type CountedTicket = Counted<DecoratedTicket>;

const variantOf = ({ ticketOrderLine }: StoredTicket) => ticketOrderLine?.productVariant.id;

/** One ticket for all of a product, the first of them. Those that weren't bought stand alone. */
export function groupAlike<T extends StoredTicket>(tickets: T[]): Counted<T>[] {
  const isFirst = (ticket: T, index: number) =>
    !variantOf(ticket) || tickets.findIndex((one) => variantOf(one) === variantOf(ticket)) === index;
  const countAlike = (ticket: T) =>
    variantOf(ticket) ? tickets.filter((one) => variantOf(one) === variantOf(ticket)).length : 1;
  return tickets.filter(isFirst).map((ticket) => ({ ...ticket, count: countAlike(ticket) }));
}

/** What one swipe offers: the tapped ticket, then those for its trip, then the others of its name. */
export function stackFor(ticket: DecoratedTicket, managed: DecoratedTicket[]): DecoratedTicket[] {
  const others = managed.filter(
    ({ id, name, state }) => id !== ticket.id && name === ticket.name && state.front === ticket.state.front,
  );
  const isSameTrip = ({ origin, destination }: DecoratedTicket) => origin === ticket.origin && destination === ticket.destination;
  return [ticket, ...others.filter(isSameTrip), ...others.filter((one) => !isSameTrip(one))];
}
