import type { DecoratedTicket } from '@core/tickets/ticketing/ticket-sections';
import { reorderBySameTickets, stackFor } from './same-tickets';

const front = {};
const aTicket = (id: string, own: object = {}) =>
  ({ id, name: 'Ticket 1 heure', state: { front }, ticketOrderLine: null, ...own }) as unknown as DecoratedTicket;
const of = (variant: string) => ({ ticketOrderLine: { productVariant: { id: variant } } });

it('shows one ticket for all of a product and way that can be used alike, and each gift by itself', () => {
  const refused = aTicket('refused', { ...of('hour'), state: { front: { state: 'invalid' } } });
  const hours = [aTicket('a', of('hour')), aTicket('b', of('hour'))];
  const away = aTicket('away', { ...of('hour'), origin: 'Centre', destination: 'Plateau' });
  const tickets = [refused, hours[0], aTicket('gift'), away, aTicket('day', of('day')), hours[1], aTicket('other gift')];
  const shown = reorderBySameTickets(tickets).map(({ id, count }) => `${count} ${id}`);
  expect(shown).toEqual(['1 refused', '2 a', '1 gift', '1 away', '1 day', '1 other gift']);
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
  const stack = stackFor(tapped, [...others, tapped, aTicket('d', back)]);
  expect(stack.map(({ id }) => id)).toEqual(['tapped', 'd', 'a']);
});
