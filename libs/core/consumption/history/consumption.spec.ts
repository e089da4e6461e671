/*
 * Checks the functions that total, group and filter uses, on small hand-made data. `uses` and
 * `subscription` build just the fields that the totals and shares read, and `use` builds one ride
 * for grouping and filtering.
 */
import { type Consumption, isChosen, manageConsumptionByDate, percentServiceConsumption, toTotals } from './consumption';

const uses = (totalCount: number, ...prices: (number | null)[]) => ({
  pagination: { totalCount },
  consumptions: prices.map((price) => ({ price })),
});
const subscription = (id: string, ...prices: (number | null)[]) => ({
  service: { id, name: id, enabled: true, consumptions: uses(prices.length, ...prices) },
});

it('adds up the prices of the consumptions, and counts those without a price', () => {
  const { totalConsumption, services } = toTotals({
    consumptions: uses(5, 10, 20, null, 275, 0),
    serviceSubscriptions: [subscription('bus', 10, 20, null), subscription('bike', 275), subscription('car')],
  });
  // The prices are whole cents: 10 + 20 + 0 (for null) + 275 + 0 = 305, which becomes 3.05.
  expect(totalConsumption).toEqual({ totalCount: 5, totalPrice: 3.05 });
  expect(services.map(({ totalPrice }) => totalPrice)).toEqual([0.3, 2.75, 0]);
  // The fifth use was of a service without a subscription.
  expect(percentServiceConsumption(services, 5).map(({ number }) => number)).toEqual([60, 20, 0]);
});

const use = (date: string, service = 'bus') => ({ id: date, from: { date }, service: { id: service } }) as Consumption;

it('lists a consumption in the month in which it began, not in which it was recorded', () => {
  // The order here is that of recording. In the result both months and rows run from the latest
  // start to the earliest.
  const recorded = [use('2023-12-31T10:00'), use('2024-05-02T10:00'), use('2023-12-31T23:50'), use('2024-05-31T10:00')];
  expect(manageConsumptionByDate(recorded, 'fr').flatMap(({ months }) => months)).toMatchObject([
    { text: 'mai', items: [{ id: '2024-05-31T10:00' }, { id: '2024-05-02T10:00' }] },
    { text: 'décembre', items: [{ id: '2023-12-31T23:50' }, { id: '2023-12-31T10:00' }] },
  ]);
});

// Limits cover whole days. A period that ends on 2 May at 09:00 still includes the ride at 23:50,
// and one that starts on 3 May doesn't.
it.each([
  [{ service: 'bus', start: null, end: null }, true],
  [{ service: 'bike', start: null, end: null }, false],
  [{ start: '2024-05-01T18:00', end: '2024-05-02T09:00' }, true],
  [{ service: 'bus', start: '2024-05-03T00:00', end: '2024-05-04T00:00' }, false],
])('matches a bus ride on 2 May 2024 at 23:50 with the filter %j: %s', (filter, isIn) =>
  expect(isChosen(use('2024-05-02T23:50'), filter)).toBe(isIn),
);
