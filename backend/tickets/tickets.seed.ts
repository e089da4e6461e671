/*
 * Builds the tickets with which the backend starts. Each entry of the lists names an order line
 * and a product; held turns it into a full record by laying the product's rules over the defaults
 * of aTicket, then the entry's own values over both, and finally replays its trips through
 * withTrip. given derives further tickets from the seeded transfers, and seedTickets joins
 * everything into one list. Trips are timed back from the moment of seeding, so a ticket in use is
 * in use whenever the backend starts.
 */
import type { Account } from '../accounts/account.ts';
import { daysAgo } from '../days-ago.ts';
import type { ShopRecord } from '../shops/shops.seed.ts';
import { DAY, MINUTE, toText } from '../timetable/town-time.ts';
import { seedTransfers } from '../transfers/transfers.seed.ts';
import { renewedFrom } from './issue.ts';
import { aPassenger } from './passengers.ts';
import { aTicket, madeOf, type TicketRecord } from './ticket.ts';
import { withTrip } from './trips.ts';

interface Held {
  /** Id of the order line with which the ticket was bought, or null. */
  line: string | null;
  /**
   * Id of a product that the shop sells. held throws when the shop has no such product or the
   * product has no rides.
   */
  product: string;
  /**
   * Values that win over those of the product. Validations given here are in place before the
   * trips are added, as with the one refused 21 minutes ago and the trip 20 minutes ago.
   */
  own?: Partial<TicketRecord>;
  /** Validations, in minutes before the start of the backend. */
  trips?: number[];
}

/**
 * Blank data for the companions on a group ticket, who count as passengers without a name, an age
 * or a fare profile.
 */
const NOBODY = { email: null, age: null, firstname: null, lastname: null, birthdate: null, profiles: [] };
const another = (id: string) => ({ ...NOBODY, id, profilePhotoCertification: null });

/** A validation that was refused. */
const refused = (minutes: number): TicketRecord['validations'][number] => ({
  ...{ id: `refused-${minutes}`, state: 'INVALID', createdAt: daysAgo(minutes / 1440), validUntil: null },
  ...{ passengers: 1, coordinates: null, code: null, codeFrom: 0 },
});

/** An unused ticket, which expires a year after its purchase. */
const way = (origin: string, destination: string) => ({ own: { origin, destination, dateUntil: daysAgo(-360) } });
const HOURS = { line: 'history-20-1', product: 'hour' };

/** Tickets of Ostrel in every state. */
const OF_COMPLETE: Held[] = [
  // In use.
  { line: 'history-11-1', product: 'hour', own: { antiPassback: 120, validations: [refused(21)] }, trips: [20] },
  { line: 'history-8-1', product: 'pay-later', own: { maxValidationDelay: -1, validationDuration: 86_400 }, trips: [5] },
  { line: 'history-12-1', product: 'group', trips: [8] },
  { line: 'history-24-2', product: 'day', own: { operator: 'KUBA' }, trips: [300, 30] },
  { line: 'history-12-2', product: 'park-and-ride', own: { operator: 'CONDUENT' }, trips: [45] },
  { line: 'history-7-1', product: 'night', own: { operator: 'ACTOLL' }, trips: [60] },
  // Unused.
  { ...HOURS, ...way('Centre', 'Val des Roses') },
  { ...HOURS, ...way('Centre', 'Val des Roses') },
  { ...HOURS, ...way('Val des Roses', 'Centre') },
  { ...HOURS, ...way('Saint-Aubin', 'Plateau des Sciences') },
  HOURS,
  { line: 'history-25-1', product: 'hour' },
  { line: 'history-7-2', product: 'hour' },
  { line: 'history-22-1', product: 'short' },
  { line: 'history-22-1', product: 'short' },
  { line: 'history-18-1', product: 'shuttle' },
  { line: 'history-18-1', product: 'shuttle' },
  { line: 'history-24-1', product: 'ten', own: { dateFrom: null, isDiscontinued: true }, trips: [8000, 6600, 3000, 240] },
  { line: 'history-16-1', product: 'year', own: { dateUntil: daysAgo(-299) } },
  // Can't be used because of the age, a missing picture, the shop, or a transfer under way.
  { line: null, product: 'day-under-26' },
  { line: 'history-13-1', product: 'month', own: { isPhotoRequired: 'VALIDATE', dateUntil: daysAgo(-12) } },
  { line: 'history-7-1', product: 'night', own: { ready: false } },
  { line: 'history-11-1', product: 'hour', own: { id: 'hour-on-its-way' } },
  // Valid from a later day on.
  { line: 'history-23-1', product: 'month', own: { dateFrom: daysAgo(-6), dateUntil: daysAgo(-36) } },
  { line: null, product: 'week', own: { dateFrom: daysAgo(-3), dateUntil: daysAgo(-10) }, trips: [2900] },
];

/** Tickets of Aubrane. Its buses require a scan, and its car pools issue a code for each validation. */
const OF_SUBSCRIBED: Held[] = [
  { line: 'aubrane-1', product: 'single', trips: [15] },
  { line: 'aubrane-1', product: 'single' },
  { line: 'aubrane-1', product: 'single' },
  { line: 'aubrane-1', product: 'single', own: { profiles: ['aubrane:habitant'] } },
  { line: 'aubrane-2', product: 'return', trips: [1500] },
  { line: 'aubrane-2', product: 'return' },
  { line: 'aubrane-3', product: 'car-pool', trips: [25] },
  { line: 'aubrane-3', product: 'car-pool' },
];

/**
 * The position in the list sets the id and the age: index 0 of complete in Ostrel becomes
 * complete-ydv2-ostrel-1, created 3 days ago, and index 1 becomes complete-ydv2-ostrel-2, created
 * 4 days ago. An entry inserted in the middle therefore renumbers those after it.
 */
function held(shop: ShopRecord, account: Account, { line, product: name, own, trips = [] }: Held, index: number): TicketRecord {
  const product = shop.sells.find(({ id }) => id === name);
  if (!product?.rides) throw new Error(`${shop.id} sells no ticket "${name}"`);
  const { renewal, by } = product.rides;
  const { minPassengers } = madeOf(product);
  const ticket = aTicket({
    ...{ id: `${account.id}-${shop.network}-${index + 1}`, owner: account.id, network: shop.network, orderLine: line },
    ...{ service: by?.service ?? shop.service, operator: by?.operator ?? null, ...madeOf(product) },
    // The first entry is the newest.
    createdAt: daysAgo(3 + index),
    passengers: [aPassenger(account, Date.now())],
    ...own,
  });
  // Has to precede the trips. withTrip counts the passengers on the ticket, so a group with two
  // companions travels as 3, and it may replace dateUntil, from which the renewal is worked out
  // here.
  const all = {
    ...ticket,
    passengers: [...ticket.passengers, ...(minPassengers > 1 ? ['second', 'third'].map(another) : [])],
    renewal: renewal ? renewedFrom(ticket.id, ticket.dateUntil ?? daysAgo(0), renewal) : null,
  };
  // withTrip doesn't check whether the ticket is good at that time, which lets the week that
  // starts in 3 days have a trip 2900 minutes ago. The order of the minutes doesn't matter, since
  // withTrip sorts the validations.
  return trips.reduce((used, minutes) => withTrip(used, { at: Date.now() - minutes * MINUTE }), all);
}

/** Tickets that were given away in former months. All have expired. */
function given(shops: ShopRecord[], accounts: Account[]): TicketRecord[] {
  const sold = shops.flatMap(({ network, sells }) => (network === 'ydv2-ostrel' ? sells : []));
  return seedTransfers()
    .filter(({ ticket }) => ticket.startsWith('given-'))
    .map(({ ticket: id, state, from, to, createdAt }, index) => {
      // The index counts the given tickets alone, because the filter runs first. With a sender
      // other than complete, the second of them is a six and the others are a day.
      const [line, product] =
        from === 'complete' ? ['history-20-1', 'hour'] : index === 1 ? ['gifts-2', 'six'] : ['gifts-1', 'day'];
      const made = sold.find((one) => one.id === product);
      // Only a transfer in state OK has changed the owner; in other states the ticket stays with
      // its sender.
      const owner = accounts.find((one) => one.id === (state === 'OK' ? to : from));
      if (!made || !owner) throw new Error(`${id} can't have been given`);
      const own = { id, owner: owner.id, orderLine: line, createdAt, dateUntil: toText(Date.parse(createdAt) + 4 * DAY) };
      return aTicket({ ...madeOf(made), ...own, passengers: [aPassenger(owner, Date.now())] });
    });
}

/**
 * Fails at once when an account or a shop that the lists rely on is absent, rather than seeding
 * fewer tickets.
 */
export function seedTickets(shops: ShopRecord[], accounts: Account[]): TicketRecord[] {
  const of = (name: string, network: string, tickets: Held[]) => {
    const [account, shop] = [accounts.find(({ id }) => id === name), shops.find((one) => one.network === network)];
    if (!account || !shop) throw new Error(`${name} can't have tickets of ${network}`);
    return tickets.map((ticket, index) => held(shop, account, ticket, index));
  };
  return [
    ...of('complete', 'ydv2-ostrel', OF_COMPLETE),
    ...of('subscribed', 'ydv2-aubrane', OF_SUBSCRIBED),
    ...of('commuter', 'ydv2-ostrel', [{ line: null, product: 'day', trips: [35] }]),
    // In each network that prices by journey: one unused ticket, and one in use.
    ...['sebral', 'conduent'].flatMap((name) =>
      of('complete', `ydv2-${name}`, [
        { line: `${name}-1`, product: 'single' },
        { line: `${name}-2`, product: 'funicular', trips: [10] },
      ]),
    ),
    ...given(shops, accounts),
    aTicket({ id: 'single-given', owner: 'subscribed' }),
    // Corsanne has no shop any longer.
    aTicket({ id: 'last-of-corsanne', owner: 'commuter', network: 'ydv2-corsanne', service: 'corsanne:vosca' }),
  ];
}
