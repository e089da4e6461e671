/*
 * Checks brands by leading digits; 5655 and an empty number match no pattern, giving `cb`.
 */
import { getCardType } from './card-picture';

it.each([
  ['4111', 'visa'],
  ['3714', 'amex'],
  ['5555', 'mastercard'],
  ['5655', 'cb'],
  ['6011', 'discover'],
  ['9792', 'troy'],
  ['', 'cb'],
])('recognises the brand of a card that begins with %s: %s', (number, brand) => expect(getCardType(number)).toBe(brand));
