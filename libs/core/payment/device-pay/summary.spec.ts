/*
 * Checks the order of the rows and their conversion from minor to major units.
 */
import { summarize } from './summary';

it('lists products, fees and discounts, and the total last', () => {
  const lines = [
    { linePriceWithTax: 250, productVariant: { name: 'Hour' } },
    { linePriceWithTax: 1000, productVariant: { name: 'Ten' } },
  ];
  // The total matches its parts: 250 + 1000 + 50 - 200 = 1100, shown as 11.
  const order = { lines, shippingWithTax: 50, discounts: [{ description: 'Autumn', amountWithTax: -200 }], totalWithTax: 1100 };
  expect(summarize(order, (key) => key).map(({ amount }) => amount)).toEqual([2.5, 10, 0.5, -2, 11]);
});
