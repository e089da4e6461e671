/*
 * Walks one quantity through four steps up and three down, and checks every result against the
 * bounds that the product's fields set.
 */
import { QuantityEnum } from '@core/design/cards/quantity-enum';
import { stepQuantity } from './step-quantity';

const { LESS, MORE } = QuantityEnum;

it.each([
  ['a group of two to four', { quantityAsPassengers: true, minPassengers: 2, maxPassengers: 4 }, [2, 3, 4, 4, 3, 2, 2]],
  ['three at most', { maxQuantity: 3 }, [2, 3, 3, 3, 2, 1, 1]],
  ['any number', { maxQuantity: 0 }, [2, 3, 4, 5, 4, 3, 2]],
])('changes a product’s quantity within its limits: %s', (_, fields, quantities) => {
  // Carried from step to step: with two to four passengers, 1 becomes 2, 3, 4 and then stays at 4.
  let quantity = 1;
  const steps = [MORE, MORE, MORE, MORE, LESS, LESS, LESS];
  expect(steps.map((step) => (quantity = stepQuantity(quantity, step, fields)))).toEqual(quantities);
});
