/*
 * Builds the orders that the backend starts with: a long history for one account, unpaid rides,
 * and a few orders in other networks. Short tuples of product codes become lines through linesOf,
 * and anOrder adds the amounts from the shop's prices. Dates are ages in days, so the data doesn't
 * grow old. No order here is marked active, so no account starts with a cart, not even the one
 * with an order in state AddingItems.
 */
import { daysAgo } from '../days-ago.ts';
import type { OrderLineCustomFields, Payment } from '../schema.generated.ts';
import type { ShopRecord } from '../shops/shops.seed.ts';
import { aLine, anOrder, type OrderRecord } from './order.ts';

/**
 * Lines need this object rather than aLine's default of null; unpaid spreads it to add the date of
 * a ride.
 */
const UNTOLD: OrderLineCustomFields = { additionalInfos: null, origin: null, destination: null, date: null };

/** Makes order lines from product codes and quantities. */
const linesOf = (
  shop: ShopRecord,
  order: string,
  days: number,
  items: readonly (readonly [product: string, quantity: number])[],
) =>
  items.map(([product, quantity], index) => {
    // The code is the product's id, and its first variant is the one bought.
    const variant = shop.sells.find(({ id }) => id === product)?.variants[0];
    // Fails while seeding, so a product code that the shop doesn't have can't leave an order with
    // a missing line.
    if (!variant) throw new Error(`${shop.id} doesn't sell ${product}`);
    // Line ids are the given prefix and a position from 1, such as "history-25-1". Two calls with
    // the same prefix would give the same ids, which is why unpaid adds the number of the ride to
    // it.
    return aLine(`${order}-${index + 1}`, variant, { quantity, createdAt: daysAgo(days), customFields: UNTOLD });
  });

/**
 * The product code must be the id of a product in the shop that linesOf receives.
 */
type Item = readonly [product: string, quantity: number];
type Bought = readonly [daysAgo: number, state: string, method: string, ...items: Item[]];

/** Orders of two years, in every state. Each entry has its age in days, state, payment method and products. */
const HISTORY: Bought[] = [
  [2, 'Delivered', 'stripe', ['hour', 1]],
  [6, 'PaymentSettled', 'wallet', ['ten', 1], ['day', 1]],
  [9, 'PaymentAuthorized', 'bank-transfer', ['month', 1]],
  [15, 'Delivered', 'wallet', ['short', 2]],
  [23, 'Cancelled', 'stripe', ['week', 1]],
  [31, 'Delivered', 'stripe', ['hour', 5]],
  [38, 'Refunded', 'stripe', ['family', 1]],
  [40, 'Delivered', 'free-order', ['shuttle', 2]],
  [52, 'ArrangingPayment', 'wave', ['day', 1]],
  [66, 'Delivered', 'stripe', ['year', 1]],
  [80, 'AddingItems', 'stripe', ['ten', 1]],
  [97, 'Delivered', 'stripe', ['month', 1]],
  [128, 'Delivered', 'apple-pay', ['month', 1]],
  [150, 'Delivered', 'stripe', ['group', 4], ['park-and-ride', 1]],
  [190, 'Delivered', 'wallet', ['hour', 2]],
  [233, 'Refunded', 'stripe', ['week', 2]],
  [275, 'Delivered', 'stripe', ['ten', 2]],
  [318, 'Delivered', 'post-payment', ['pay-later', 1]],
  [364, 'Delivered', 'stripe', ['night', 2], ['hour', 1]],
  [401, 'Cancelled', 'wallet', ['year', 1]],
  [455, 'Delivered', 'stripe', ['week', 1]],
  [520, 'Delivered', 'stripe', ['ten', 1]],
  [588, 'Delivered', 'stripe', ['day', 3]],
  [640, 'Delivered', 'stripe', ['week', 1]],
  [718, 'Delivered', 'stripe', ['hour', 1]],
];

/** State of the payment by state of the order. */
const PAYMENTS: Record<string, string> = {
  PaymentAuthorized: 'Authorized',
  ArrangingPayment: 'Pending',
  AddingItems: 'Declined',
  Cancelled: 'Declined',
};
/**
 * A refunded order keeps its invoice, since it was paid once.
 */
const WITH_INVOICE = ['PaymentSettled', 'Delivered', 'Refunded'];

/**
 * Turns an entry of the history into an order with one payment and, if it was paid for, an
 * invoice.
 */
function bought(shop: ShopRecord, [days, state, method, ...items]: Bought, index: number): OrderRecord {
  // Numbers count down, so the newest order has the highest: with 25 entries, the first is
  // history-25 with code OSTREL-1025 and the last is history-1 with OSTREL-1001. A new entry at
  // the top leaves the ids of the others alone; one further down shifts those above it.
  const [id, createdAt] = [`history-${HISTORY.length - index}`, daysAgo(days)];
  // The order is made before its payment because the payment's amount is the total that anOrder
  // computes.
  const order = anOrder(shop, {
    ...{ id, owner: 'complete', code: `OSTREL-${1000 + HISTORY.length - index}`, state, createdAt },
    lines: linesOf(shop, id, days, items),
    billingAddress: { streetLine1: '12 Rue des Tanneurs', city: 'Ostrel', country: 'France' },
  });
  // States without an entry in PAYMENTS, such as Delivered and Refunded, have a settled payment.
  // Cancelled and AddingItems map to Declined and so carry an error message as well.
  const payment: Payment = {
    ...{
      id: `${id}-payment`,
      amount: order.totalWithTax,
      method,
      state: PAYMENTS[state] ?? 'Settled',
      createdAt,
      updatedAt: createdAt,
    },
    ...{ transactionId: `${id}-transaction`, metadata: { public: {} } },
    errorMessage: PAYMENTS[state] === 'Declined' ? 'card_declined' : null,
  };
  // An order that cost nothing has no invoice, even if it was delivered.
  const hasInvoice = WITH_INVOICE.includes(state) && order.totalWithTax > 0;
  // Older invoices have no address, so that the app asks the printing tool.
  const pdf = days < 300 ? `/invoices/${id}.pdf` : null;
  // The invoice's address contains the order's id, by which the invoice route finds the order
  // again.
  return { ...order, payments: [payment], invoice: hasInvoice ? { id: `invoice-${order.code}`, pdf, order: id } : null };
}

/** An unpaid order of single rides. `journeys` has the age of each ride in days. */
const unpaid = (shop: ShopRecord, id: string, code: string, journeys: number[]): OrderRecord =>
  anOrder(shop, {
    ...{ id, owner: 'in-debt', code, state: 'ArrangingPayment', createdAt: daysAgo(30) },
    lines: journeys.flatMap((days, index) =>
      linesOf(shop, `${id}-${index + 1}`, days, [['pay-later', 1]]).map((line) => ({
        ...line,
        customFields: { ...UNTOLD, date: daysAgo(days) },
      })),
    ),
  });

/** An order of two tickets, in a network that prices by journey. */
const ticketsOfTheWay = (shop: ShopRecord, name: string): OrderRecord =>
  anOrder(shop, {
    ...{ id: `order-${name}`, owner: 'complete', code: `${name.toUpperCase()}-318`, createdAt: daysAgo(1), state: 'Delivered' },
    lines: linesOf(shop, name, 1, [
      ['single', 1],
      ['funicular', 1],
    ]),
  });

/**
 * Needs a shop for each network named below and throws if one is missing, so the shops must be
 * made first.
 */
export function seedOrders(shops: ShopRecord[]): OrderRecord[] {
  const shopOf = (network: string) => {
    // Names are given without the prefix that network ids have: "ostrel" finds the shop of
    // "ydv2-ostrel".
    const shop = shops.find((one) => one.network === `ydv2-${network}`);
    if (!shop) throw new Error(`${network} has no shop`);
    return shop;
  };
  // The entries needn't be in order of date, because the list of a user's orders is sorted when it
  // is asked for. Owners are account ids, and an order is found just for the account it names. The
  // ids written out here must differ from each other and from the "history-" ones, since save
  // replaces the order that has the same id.
  return [
    ...HISTORY.map((order, index) => bought(shopOf('ostrel'), order, index)),
    unpaid(shopOf('ostrel'), 'unpaid-order', 'OSTREL-1042', [34, 33, 31]),
    unpaid(shopOf('ostrel'), 'unpaid-night', 'OSTREL-1051', [26]),
    ...['sebral', 'conduent'].map((name) => ticketsOfTheWay(shopOf(name), name)),
    anOrder(shopOf('aubrane'), {
      ...{ id: 'order-car', owner: 'subscribed', code: 'AUBRANE-188', createdAt: daysAgo(38), state: 'Delivered' },
      lines: linesOf(shopOf('aubrane'), 'car', 38, [['car-pool', 1]]),
      invoice: { id: 'invoice-AUBRANE-188', pdf: '/invoices/order-car.pdf', order: 'order-car' },
    }),
    anOrder(shopOf('aubrane'), {
      ...{ id: 'order-abroad', owner: 'subscribed', code: 'AUBRANE-171', createdAt: daysAgo(70), state: 'Delivered' },
      ...{ lines: linesOf(shopOf('aubrane'), 'abroad', 70, [['single', 1]]), currencyCode: 'XOF' },
    }),
    // Tickets that other passengers have bought and given away.
    anOrder(shopOf('ostrel'), {
      ...{ id: 'order-gifts', owner: 'young', code: 'OSTREL-988', createdAt: daysAgo(430), state: 'Delivered' },
      lines: linesOf(shopOf('ostrel'), 'gifts', 430, [
        ['day', 20],
        ['six', 1],
      ]),
    }),
    anOrder(shopOf('aubrane'), {
      ...{ id: 'order-aubrane', owner: 'subscribed', code: 'AUBRANE-207', createdAt: daysAgo(4), state: 'Delivered' },
      lines: linesOf(shopOf('aubrane'), 'aubrane', 4, [
        ['single', 4],
        ['return', 2],
        ['car-pool', 2],
      ]),
      invoice: { id: 'invoice-AUBRANE-207', pdf: null, order: 'order-aubrane' },
    }),
  ];
}
