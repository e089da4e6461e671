import type { NetworkRecord } from '../networks/networks.seed.ts';
import type { JourneyFare, ProductVariant } from '../schema.generated.ts';
import { FUNICULAR_TICKET, SINGLE_TICKET } from '../shops/neighbours.seed.ts';
import type { Mode } from '../town/lines.ts';
import type { Plan } from './legs.ts';

/**
 * Networks whose journeys come with their price. The others have none for a way, or ask an operator for it (`conduent-fare/`).
 */
export const isPricedByRoute = ({ id }: NetworkRecord) => /sebral|aubrane/.test(id);

export function ticketFor(mode: Mode): ProductVariant {
  const [variant] = (mode === 'FUNICULAR' ? FUNICULAR_TICKET : SINGLE_TICKET).variants;
  return variant;
}

/** One ticket for trams and buses together, another one for the funicular; null for a way without either. */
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
