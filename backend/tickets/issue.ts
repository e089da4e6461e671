import { randomUUID } from 'node:crypto';
import type { Account } from '../accounts/account.ts';
import type { Context } from '../context.ts';
import type { OrderRecord } from '../orders/order.ts';
import type { OrderLine, Passenger, PaymentScheduler } from '../schema.generated.ts';
import type { Rides } from '../shops/product.ts';
import type { ShopRecord } from '../shops/shops.seed.ts';
import type { State } from '../state.ts';
import { DAY, dayOf, startOfDay, toText } from '../timetable/town-time.ts';
import { aPassenger } from './passengers.ts';
import { recordTrip } from './record-trip.ts';
import { aTicket, madeOf, type TicketRecord } from './ticket.ts';
import { TIME_TO_CODE, withTrip } from './trips.ts';

/** Delay in milliseconds until the phone sees a new ticket. */
export const TIME_TO_MAKE = 1000;
/** Days after which an unused ticket expires. */
const KEEPS = 365;

/** Details that buyers fill in, by the ids of their fields. */
type Told = Partial<Record<'firstName' | 'lastName' | 'birthdate' | 'start_date', string | null>>;

/** Converts "31/12/2026" to "2026-12-31". */
const readDay = (text?: string | null): string | null => text?.replace(/^(\d\d)\/(\d\d)\/(\d{4})$/, '$3-$2-$1') || null;

/** Passengers of a ticket: the person named by the buyer, or else the buyer. Others in a group have no name. */
function passengersOf(account: Account, { id, quantity, productVariant }: OrderLine, told: Told, now: number): Passenger[] {
  const others = productVariant.product.customFields?.quantityAsPassengers ? quantity - 1 : 0;
  return [
    aPassenger(account, now, { ...told, birthdate: readDay(told.birthdate) }),
    ...Array.from({ length: others }, (_, index) => ({
      id: `${id}-${index + 2}`,
      email: null,
      age: null,
      firstname: null,
      lastname: null,
      birthdate: null,
      profiles: [],
      profilePhotoCertification: null,
    })),
  ];
}

/** Dates between which a pass is valid. Two weekly passes last two weeks. */
function validityOf({ days }: Rides, quantity: number, told: Told, now: number) {
  const day = readDay(told.start_date);
  const from = day ? startOfDay(Date.parse(day) / DAY) : now;
  const until = days ? startOfDay(dayOf(from) + days * quantity) - 1000 : from + KEEPS * DAY;
  return { dateFrom: toText(from), dateUntil: toText(until) };
}

/** Renewal of a pass. The next one begins when this one ends. */
export const renewedFrom = (id: string, until: string, rule: string): PaymentScheduler => ({
  id: `renewal-${id}`,
  enabled: true,
  recurrenceRule: `DTSTART:${new Date(Date.parse(until) + 1000).toISOString().replace(/[-:]|\.\d+/g, '')}\nRRULE:${rule}`,
});

export const findTicket = ({ tickets }: State, { id }: OrderLine) => tickets.find(({ orderLine }) => orderLine === id);

export interface Sale {
  shop: ShopRecord;
  order: OrderRecord;
}

/**
 * Makes the tickets of a paid line and returns the first one. Called again, it makes more. A group has one ticket; several passes
 * follow one another. Null for products that don't become a ticket.
 */
export function issueTicket(
  { state, control }: Pick<Context, 'state' | 'control'>,
  { shop, order }: Sale,
  line: OrderLine,
  isValidated = false,
): TicketRecord | null {
  const now = control.now();
  const product = shop.sells.find(({ id }) => id === line.productVariant.productId);
  const account = state.accounts.find(({ id }) => id === order.owner);
  if (!product?.rides || !account) return null;
  const { rides, customFields } = product;
  const { service, operator } = rides.by ?? { service: shop.service, operator: null };
  const told = JSON.parse(line.customFields?.additionalInfos ?? '{}') as Told;
  const ready = now + TIME_TO_MAKE;
  const validity = validityOf(rides, line.quantity, told, now);
  const isOne = customFields?.quantityAsPassengers || rides.days;
  const issued = Array.from({ length: isOne ? 1 : line.quantity }, () => {
    const ticket = aTicket({
      id: randomUUID(),
      owner: order.owner,
      network: shop.network,
      service,
      operator,
      orderLine: line.id,
      createdAt: toText(ready),
      shownAt: Date.now() + TIME_TO_MAKE,
      ...madeOf(product),
      ...validity,
      origin: line.customFields?.origin ?? null,
      destination: line.customFields?.destination ?? null,
      passengers: passengersOf(account, line, told, now),
      renewal: rides.renewal ? renewedFrom(line.id, validity.dateUntil, rides.renewal) : null,
    });
    return isValidated ? withTrip(ticket, { at: ready, codeFrom: ticket.shownAt + TIME_TO_CODE }) : ticket;
  });
  state.tickets = [...state.tickets, ...issued];
  if (isValidated) for (const ticket of issued) recordTrip(state, ticket, ready);
  return issued[0];
}
