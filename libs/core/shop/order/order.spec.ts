/*
 * Runs tables of cases through the payment method intersection and the quantity check, on lines
 * that the fixture builds.
 */
import { getAuthorizePaymentMethodIntersectionFor, isQuantityValid } from './order';
import { aLine, anOrder } from './order.fixture';

// Duplicates are removed before codes are renamed, so two shared card providers give "CB" twice. A
// product with null accepts nothing, which empties the result.
it.each([
  [[['stripe', 'wallet'], ['stripe']], ['CB']],
  [[['wallet'], ['stripe']], []],
  [
    [
      ['stripe', 'mercanet'],
      ['mercanet', 'stripe'],
    ],
    ['CB', 'CB'],
  ],
  [[['stripe'], null], []],
  [[], []],
])('finds the payment methods that all products accept: %j have %j in common', (accepted, methods) => {
  const lines = accepted.map((paymentCards, i) => aLine({ id: `${i}`, product: { paymentCards } }));
  expect(getAuthorizePaymentMethodIntersectionFor(anOrder(lines))).toEqual(methods);
});

// Null and 0 both fall back to 99, so 99 passes and 100 fails.
it.each([
  [-1, 500, true],
  [10, 10, true],
  [10, 11, false],
  [5, 0, false],
  [null, 99, true],
  [null, 100, false],
  [0, 3, true],
])('allows, with the maximum %s, to buy %i of a product: %s', (maxQuantity, quantity, isValid) =>
  expect(isQuantityValid(aLine({ id: 'hour', quantity, product: { maxQuantity } }))).toBe(isValid),
);
