import { aRide, aUse } from '../consumptions/use.ts';
import type { State } from '../state.ts';
import type { TicketRecord } from './ticket.ts';
import { tripsOf } from './trips.ts';

/** Share of the paid price for one trip: a part for a book of tickets, nothing for a pass, the whole line for a group. */
function priceOf({ orders }: State, { orderLine, maxValidations, maxValidationDelay }: TicketRecord): number {
  const line = orders.flatMap(({ lines }) => lines).find(({ id }) => id === orderLine);
  const isPass = maxValidations < 0 && maxValidationDelay < 0;
  if (isPass || !line) return 0;
  const isForGroup = line.productVariant.product.customFields?.quantityAsPassengers;
  return Math.round((isForGroup ? line.linePriceWithTax : line.unitPriceWithTax) / Math.max(1, maxValidations));
}

/** Adds a trip to the uses of its passenger. Another validation during the same trip adds none. */
export function recordTrip(state: State, ticket: TicketRecord, at: number): void {
  const trips = tripsOf(ticket);
  const trip = trips.find(({ createdAt }) => Date.parse(createdAt) === at);
  if (!trip || (ticket.maxValidationDelay >= 0 && trips.length > 1)) return;
  const { id, owner, network, service, name, translations, origin = null, destination = null } = ticket;
  const english = translations.find(({ languageCode }) => languageCode === 'en')?.name;
  const use = aUse({
    id: `use-${trip.id}`,
    owner,
    network,
    service,
    title: name,
    from: at,
    lasts: null,
    places: [origin, destination],
    info: aRide(name, english, trip.passengers ?? 1),
    own: { ticket: id, price: priceOf(state, ticket) },
  });
  state.consumptions = [...state.consumptions, use];
}
