/*
 * Checks how tickets of one product merge into a counted entry, and in which order a swipe offers
 * the alternatives to a tapped ticket.
 */
import type { DecoratedTicket } from '@core/tickets/ticketing/ticket-sections';
import { groupAlike, stackFor } from './group-alike';

/**
 * One shared object, since stackFor compares state.front by identity. An equal copy would leave
 * the ticket out of the stack.
 */
const front = {};
const aTicket = (id: string, own: object = {}) =>
  ({ id, name: 'Ticket 1 heure', state: { front }, ticketOrderLine: null, ...own }) as unknown as DecoratedTicket;
const of = (variant: string) => ({ ticketOrderLine: { productVariant: { id: variant } } });

it('shows one ticket for all of a product, and each gift by itself', () => {
  const tickets = [aTicket('a', of('hour')), aTicket('b'), aTicket('c', of('day')), aTicket('d', of('hour')), aTicket('e')];
  expect(groupAlike(tickets).map(({ id, count }) => `${count} ${id}`)).toEqual(['2 a', '1 b', '1 c', '1 e']);
});

it('offers the tapped ticket first, then those of its trip, then the others of its name that can be used', () => {
  const [there, back] = [
    { origin: 'Centre', destination: 'Plateau' },
    { origin: 'Plateau', destination: 'Centre' },
  ];
  const tapped = aTicket('tapped', back);
  const others = [
    aTicket('a', there),
    aTicket('b', { name: 'Ticket journée' }),
    aTicket('c', { state: { front: { state: 'notReady' } } }),
  ];
  // The tapped ticket is also among the managed ones, but must come only once. 'b' drops out by
  // its name, 'c' by its front.
  const stack = stackFor(tapped, [...others, tapped, aTicket('d', back)]);
  expect(stack.map(({ id }) => id)).toEqual(['tapped', 'd', 'a']);
});
