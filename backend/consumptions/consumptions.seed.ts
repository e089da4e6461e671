/*
 * Builds the example uses of two passengers relative to a given instant, so that they look recent
 * whenever they are created. The first gets rides spread over many months, plus unusual cases. The
 * second gets a fixed mix of services in the current month, plus a few older uses. Records are
 * completed by `aUse`. The tests rely on the counts and prices, so a change here has to be made
 * there too.
 */
import type { TransportInfo } from '../schema.generated.ts';
import { DAY, dayOf, HOUR, MINUTE, startOfDay, dateOf } from '../timetable/town-time.ts';
import { aRide, aUse, type ConsumptionRecord } from './use.ts';

/** Start of the month in which an instant lies, in the town's time zone. */
export function startOfMonth(instant: number): number {
  // Counts in days: on the 15th, it goes back 15 - 1 = 14 days. Subtracting milliseconds instead
  // would miss midnight in a month in which the clocks change.
  const day = dayOf(instant);
  return startOfDay(day - Number(dateOf(day).slice(8)) + 1);
}

/** Moves a use to a plausible hour of the same day, unless that hour is still to come. */
function byDay(instant: number, index: number, now: number): number {
  // Gives hours from 7 to 20 and scattered minutes. Index 3 gets 7 + 15 % 14 = 8 hours and 51
  // minutes, so 8:51. If that isn't more than two hours ago, the given instant stays, so a past
  // instant never turns into a future one.
  const wished = startOfDay(dayOf(instant)) + (7 + ((index * 5) % 14)) * HOUR + ((index * 17) % 60) * MINUTE;
  return wished < now - 2 * HOUR ? wished : instant;
}

/** Duration of a use in minutes: at most 20, and short enough to have ended by now. */
const lastsUntil = (now: number, from: number) => Math.min(20, Math.floor((now - from) / MINUTE));

const OSTREL = { owner: 'complete', network: 'ydv2-ostrel', service: 'ydv2-ostrel:plume' };
const WAYS = [
  ['Hôtel de Ville', 'Campus Sciences'],
  ['Gare Centrale', 'Les Tanneries'],
  ['Port Fluvial', 'Théâtre'],
] as const;
const [USES, MONTHS] = [58, 14];

/** Fourteen months of uses by tram and bus, including unusual ones: free, without a price, without an end, or recorded late. */
function ofComplete(now: number): ConsumptionRecord[] {
  const hour = aRide('Ticket 1 heure', '1-hour ticket');
  const ride = (id: string, from: number, own: Partial<ConsumptionRecord> = {}) =>
    aUse({
      ...OSTREL,
      id: `use-${id}`,
      title: 'Ticket 1 heure',
      from,
      lasts: lastsUntil(now, from),
      info: hour,
      own: { price: 170, order: 'history-25', ...own },
    });
  const everyday = Array.from({ length: USES }, (_, index) => {
    // The steps are 14 * 30 / 58, about 7.2 days, beginning two days ago. These rides are
    // therefore over two hours old, and the default duration of 20 minutes has passed.
    const from = byDay(now - 2 * DAY - (index * MONTHS * 30 * DAY) / USES, index, now);
    return aUse({
      ...{ ...OSTREL, id: `use-${index + 1}`, title: 'Ticket 1 heure', from, info: hour, places: WAYS[index % WAYS.length] },
      own: { price: 170, order: 'history-25' },
    });
  });
  // The last two rides lie on either side of the month's start: one ten minutes before it, one at
  // its first instant. With the 58 everyday rides, the seven special ones make 65.
  const month = startOfMonth(now);
  return [
    ...everyday,
    ride('unpriced', now - 30 * HOUR, { price: null, order: null, status: 'PENDING' }),
    ride('free', now - 26 * DAY, { price: 0, transportInfo: aRide('Navette du marché', 'Market shuttle') }),
    ride('together', now - 40 * DAY, { price: 510, transportInfo: aRide('Ticket groupe', 'Group ticket', 3) }),
    ride('endless', now - 44 * DAY, { to: null, duration: null }),
    ride('late', now - 75 * DAY, { createdAt: new Date(now - 45 * DAY).toISOString() }),
    ride('before-midnight', month - 10 * MINUTE),
    ride('after-midnight', month),
  ];
}

const AUBRANE = { owner: 'subscribed', network: 'ydv2-aubrane' };

interface Kind {
  service: string;
  title: string;
  info: TransportInfo | null;
  places: readonly [string, string];
  price: number;
  distance?: number;
}
const BUS: Kind = {
  ...{ service: 'aubrane:vosca', title: 'Ticket 1 trajet', info: aRide('Ticket 1 trajet', 'Single ticket'), price: 160 },
  places: ['Place Saint-Ferjeux', 'Campus'],
};
const BIKE: Kind = {
  ...{ service: 'aubrane:mob', title: 'Vélo 30 minutes', info: { __typename: 'BikeSharing', exceptionalFees: null }, price: 50 },
  places: ['Station Vieux Pont', 'Station Arsenal'],
};
const CAR: Kind = {
  ...{
    service: 'aubrane:citiz',
    title: 'Location à l’heure',
    price: 1860,
    distance: 23.4,
    places: ['Gare d’Aubrane', 'Gare d’Aubrane'],
  },
  info: { __typename: 'CarSharing', exceptionalFees: null, vehicleName: 'Citadine 14' },
};
const PARKING: Kind = {
  ...{ service: 'aubrane:designa', title: 'Parking Saint-Ferjeux', info: null, price: 300 },
  places: ['Parking Saint-Ferjeux', 'Parking Saint-Ferjeux'],
};
const CHARGE: Kind = {
  ...{ service: 'aubrane:izivia', title: 'Recharge à', price: 840, places: ['Bornes Saint-Ferjeux', 'Bornes Saint-Ferjeux'] },
  info: {
    __typename: 'CarCharging',
    ...{ energy: 21.4, kwhPrice: '0,39 €', locationLabel: 'Place Saint-Ferjeux', stationLabel: '3', evseLabel: 'A' },
  },
};

/**
 * These are 24 + 9 + 3 + 2 = 38 uses, at 3840 + 450 + 900 + 2780 = 7970 in total. The shuffle
 * below walks through them in steps of 11, which has no common divisor with 38, so it takes each
 * entry exactly once. With a length divisible by 11, it would repeat some and lose others.
 */
const THIS_MONTH: Kind[] = [
  ...Array<Kind>(24).fill(BUS),
  ...Array<Kind>(9).fill(BIKE),
  ...Array<Kind>(3).fill(PARKING),
  CAR,
  { ...CAR, price: 920, distance: 6.1 },
];
/** Shuffled, so that each day has several kinds of use. */
const mixed = THIS_MONTH.map((_, index) => THIS_MONTH[(index * 11) % THIS_MONTH.length]);

function ofSubscribed(now: number): ConsumptionRecord[] {
  // Price and distance go into `own`, because `aUse` sets both to null after it has spread the
  // other fields.
  const use = (id: string, from: number, { price, distance, ...kind }: Kind, own = {}) =>
    aUse({
      ...{ ...AUBRANE, ...kind, id: `use-of-subscribed-${id}`, from, lasts: lastsUntil(now, from) },
      own: { price, distance: distance ?? null, ...own },
    });
  const month = startOfMonth(now);
  const thisMonth = mixed.map((kind, index) => {
    // Spreads the uses between the month's first minute and now, so that all of them exist even on the first day.
    const at = month + ((now - month) * index) / mixed.length;
    // Index 36, a bus ride, is still pending; its price counts in the month's total all the same.
    return { ...use(`${index + 1}`, byDay(at, index, now), kind), status: index === mixed.length - 2 ? 'PENDING' : 'CONFIRMED' };
  });
  // Counts back from the start of the month, so that these uses stay out of its 38. Even four days
  // before, plus nine hours, is more than three days earlier.
  const before = (days: number) => month - days * DAY + 9 * HOUR;
  return [
    ...thisMonth,
    use('charge', before(4), CHARGE),
    use('parking', before(6), PARKING),
    use('car', before(9), CAR, { order: null, invoice: { id: 'invoice-of-car', pdf: '/invoices/order-car.pdf', order: null } }),
    use('bus', before(11), BUS, { order: 'order-aubrane' }),
    use('bike', before(12), BIKE),
    use('abroad', before(40), { ...BUS, price: 25_000 }, { order: 'order-abroad' }),
  ];
}

export const seedConsumptions = (now = Date.now()): ConsumptionRecord[] => [...ofComplete(now), ...ofSubscribed(now)];
