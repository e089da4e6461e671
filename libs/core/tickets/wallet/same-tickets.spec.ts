/*
 * Checks how equal tickets merge into counted groups and in which order the stack for one swipe is
 * built. Both tests use partial tickets from `aTicket` and compare only ids, order and counts.
 */
import type { DecoratedTicket } from '@core/tickets/ticketing/ticket-sections';
import { reorderBySameTickets, stackFor } from './same-tickets';

/**
 * Shared by the default tickets because `stackFor` compares `state.front` by identity: with a new
 * object for each, only the tapped ticket would be left.
 */
const front = {};
const aTicket = (id: string, own: object = {}) =>
  ({ id, name: 'Ticket 1 heure', state: { front }, ticketOrderLine: null, ...own }) as unknown as DecoratedTicket;
const of = (variant: string) => ({ ticketOrderLine: { productVariant: { id: variant } } });

it('groups equal tickets of the same product and route, but not received ones', () => {
  const refused = aTicket('refused', { ...of('hour'), state: { front: { state: 'invalid' } } });
  const hours = [aTicket('a', of('hour')), aTicket('b', of('hour'))];
  const away = aTicket('away', { ...of('hour'), origin: 'Centre', destination: 'Plateau' });
  // 'a' and 'b' merge although others stand between them. The gifts have no product id, so each
  // equals only itself.
  const tickets = [refused, hours[0], aTicket('gift'), away, aTicket('day', of('day')), hours[1], aTicket('other gift')];
  const shown = reorderBySameTickets(tickets).map(({ id, count }) => `${count} ${id}`);
  expect(shown).toEqual(['1 refused', '2 a', '1 gift', '1 away', '1 day', '1 other gift']);
});

it('lists the tapped ticket first, then those of the same route, then others with the same name', () => {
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
  // 'd' overtakes 'a' because it has the tapped route.
  const stack = stackFor(tapped, [...others, tapped, aTicket('d', back)]);
  expect(stack.map(({ id }) => id)).toEqual(['tapped', 'd', 'a']);
});
