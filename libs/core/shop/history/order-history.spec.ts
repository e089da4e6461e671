/*
 * Checks how past orders are grouped and filtered by date, and which of them have an invoice.
 */
import { isWithin } from '@core/consumption/history/period';
import { groupOrders, hasInvoice, type PastOrder } from './order-history';

const placedAt = (...dates: string[]) => dates.map((orderPlacedAt) => ({ orderPlacedAt }) as PastOrder);

it.each([
  ['fr', 'janvier, novembre'],
  ['en', 'January, November'],
])('groups past orders by month, the latest first (%s)', (language, months) => {
  // The dates are out of order, so the test also covers the sorting. December 2023 has one order
  // and November two, hence [1, 2].
  const orders = placedAt('2023-11-02T10:00', '2024-01-03T10:00', '2023-12-24T10:00', '2023-11-01T10:00');
  const years = groupOrders(orders, language);
  expect(years.map(({ text, months }) => [text, months.map(({ items }) => items.length)])).toEqual([
    ['2024', [1]],
    ['2023', [1, 2]],
  ]);
  expect(years.map(({ months }) => months.at(-1)?.text).join(', ')).toBe(months);
});

// Whole days count, whatever the time: the filter starts at 18:00, yet an order at 00:10 that day
// is inside.
it.each([
  ['2024-03-01T00:10', true],
  ['2024-03-03T23:50', true],
  ['2024-02-29T23:59', false],
  ['2024-03-04T00:00', false],
])('includes an order in the filter from 1 to 3 March: %s, %s', (time, isInside) =>
  expect(isWithin(time, { start: '2024-03-01T18:00:00', end: '2024-03-03T09:00:00' })).toBe(isInside),
);

// Both the state and the total matter: a delivered order over 0 cents has no invoice.
it.each([
  ['PaymentSettled', 150, true],
  ['Delivered', 150, true],
  ['Refunded', 150, true],
  ['Delivered', 0, false],
  ['PaymentAuthorized', 150, false],
  ['Cancelled', 150, false],
])('offers an invoice for an order in the state %s over %i cents: %s', (state, total, has) =>
  expect(hasInvoice({ state, total })).toBe(has),
);
