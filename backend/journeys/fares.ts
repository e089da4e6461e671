import type { NetworkRecord } from '../networks/networks.seed.ts';
import type { JourneyFare, ProductVariant } from '../schema.generated.ts';
import { FUNICULAR_TICKET, SINGLE_TICKET } from '../shops/neighbours.seed.ts';
import type { Mode } from '../town/lines.ts';
import type { Plan } from './legs.ts';

/** Whether a network's journeys come with their price. The others have no such prices, or ask an operator (`conduent-fare/`). */
export const isPricedByRoute = ({ id }: NetworkRecord) => /sebral|aubrane/.test(id);

export function ticketFor(mode: Mode): ProductVariant {
  const [variant] = (mode === 'FUNICULAR' ? FUNICULAR_TICKET : SINGLE_TICKET).variants;
  return variant;
}

/** Price of a journey: one ticket for trams and buses together, another one for the funicular. Null without either. */
export function fareOf({ legs }: Plan): JourneyFare | null {
  const routes = legs.flatMap((leg) => (leg.kind === 'ride' ? [leg.ride.trip.route] : []));
  const variants = [...new Set(routes.map(({ line }) => ticketFor(line.mode)))];
  if (!variants.length) return null;
  return {
    amount: variants.reduce((sum, { priceWithTax }) => sum + priceWithTax, 0),
    currencyCode: 'EUR',
    tickets: variants.map((variant) => ({
      id: `fare:${variant.id}`,
      amount: variant.priceWithTax,
      currencyCode: variant.currencyCode,
      routes: routes.filter(({ line }) => ticketFor(line.mode) === variant).map(({ id }) => id),
    })),
  };
}
