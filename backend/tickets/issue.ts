import { randomUUID } from 'node:crypto';
import type { Account } from '../accounts/account.ts';
import type { Context } from '../context.ts';
import type { OrderRecord } from '../orders/order.ts';
import type { OrderLine, Passenger, PaymentScheduler } from '../schema.generated.ts';
import type { Rides } from '../shops/product.ts';
import type { ShopRecord } from '../shops/shops.seed.ts';
import type { State } from '../state.ts';
import { DAY, dayOf, startOfDay, toText } from '../timetable/town-time.ts';
import { aTicket, namedAfter, type TicketRecord } from './tickets.seed.ts';

/** The phone sees a new ticket so much later. Milliseconds. */
export const TIME_TO_MAKE = 1000;
/** A ticket that isn't used is over after so many days. */
const KEEPS = 365;

/** What buyers are asked for, by the ids of the fields. */
type Told = Partial<Record<'firstName' | 'lastName' | 'birthdate' | 'start_date', string | null>>;

/** "31/12/2026" as "2026-12-31". */
const readDay = (text?: string | null): string | null => text?.replace(/^(\d\d)\/(\d\d)\/(\d{4})$/, '$3-$2-$1') || null;

const yearsSince = (birthdate: string, now: number) => Math.floor((now - Date.parse(birthdate)) / (365.2425 * DAY));

/** The buyer, or whom the buyer told of. The others of a group have no name. */
function passengersOf(account: Account, { id, quantity, productVariant }: OrderLine, told: Told, now: number): Passenger[] {
  const { attributes, picture, profiles } = account;
  const birthdate = readDay(told.birthdate) ?? attributes.birthdate ?? null;
  const certified = attributes.pictureStatus === 'VALID' ? 'CERTIFIED' : 'EXISTS';
  const others = productVariant.product.customFields?.quantityAsPassengers ? quantity - 1 : 0;
  return [
    {
      id: account.id,
      email: account.email,
      age: birthdate ? yearsSince(birthdate, now) : null,
      firstname: told.firstName ?? account.firstName,
      lastname: told.lastName ?? account.lastName,
      birthdate,
      profiles: profiles.map((profile) => profile.id),
      profilePhotoCertification: picture ? certified : null,
    },
    ...Array.from({ length: others }, (_, index) => ({
      ...{ id: `${id}-${index + 2}`, email: null, age: null, firstname: null, lastname: null, birthdate: null },
      ...{ profiles: [], profilePhotoCertification: null },
    })),
  ];
}

/** Two weekly passes last two weeks; two books hold twenty trips. */
function validityOf({ trips, lasts, days }: Rides, { quantity, productVariant }: OrderLine, told: Told, now: number) {
  const isForAll = productVariant.product.customFields?.quantityAsPassengers;
  const day = readDay(told.start_date);
  const from = day ? startOfDay(Date.parse(day) / DAY) : now;
  const until = days ? startOfDay(dayOf(from) + days * quantity) - 1000 : from + KEEPS * DAY;
  return {
    dateFrom: toText(from),
    dateUntil: toText(until),
    validationDuration: lasts,
    maxValidations: trips < 0 || isForAll ? trips : trips * quantity,
  };
}

const renewedFrom = (id: string, until: string, rule: string): PaymentScheduler => ({
  id: `renewal-${id}`,
  enabled: true,
  recurrenceRule: `DTSTART:${new Date(until).toISOString().replace(/[-:]|\.\d+/g, '')}\nRRULE:${rule}`,
});

export const findTicket = ({ tickets }: State, { id }: OrderLine) => tickets.find(({ orderLine }) => orderLine === id);

export interface Sale {
  shop: ShopRecord;
  order: OrderRecord;
}

/** The ticket of a paid line: one, however often it is asked for. Null for what is no ticket. */
export function issueTicket(
  { state, control }: Pick<Context, 'state' | 'control'>,
  { shop, order }: Sale,
  line: OrderLine,
  isValidated = false,
): TicketRecord | null {
  const now = control.now();
  const made = findTicket(state, line);
  const product = shop.sells.find(({ id }) => id === line.productVariant.productId);
  const account = state.accounts.find(({ id }) => id === order.owner);
  if (made || !product?.rides || !account) return made ?? null;
  const { rides, customFields } = product;
  const told = JSON.parse(line.customFields?.additionalInfos ?? '{}') as Told;
  const ready = now + TIME_TO_MAKE;
  const validity = validityOf(rides, line, told, now);
  const ticket = aTicket({
    ...{ id: randomUUID(), owner: order.owner, network: shop.network, service: shop.service, orderLine: line.id },
    ...{ createdAt: toText(ready), shownAt: Date.now() + TIME_TO_MAKE, ...namedAfter(product), ...validity },
    ...{ origin: line.customFields?.origin ?? null, destination: line.customFields?.destination ?? null },
    passengers: passengersOf(account, line, told, now),
    minPassengers: customFields?.minPassengers ?? 1,
    maxPassengers: customFields?.maxPassengers ?? 1,
    isPhotoRequired: rides.photo ?? 'NO',
    ageFrom: customFields?.ageFrom ?? null,
    ageUntil: customFields?.ageUntil ?? null,
    profiles: customFields?.profiles ?? [],
    renewal: rides.renewal ? renewedFrom(line.id, validity.dateUntil, rides.renewal) : null,
    validations: isValidated
      ? [
          {
            ...{ id: randomUUID(), coordinates: null, state: 'VALID', externalQrCode: null, passengers: line.quantity },
            ...{ createdAt: toText(ready), validUntil: toText(ready + rides.lasts * 1000) },
          },
        ]
      : [],
  });
  state.tickets = [...state.tickets, ticket];
  return ticket;
}
