/*
 * Runs sample texts through the patterns for form values, each with the answer expected of it,
 * then measures the time that one hard text takes.
 */
import { ValidationPatterns as patterns } from './validation-patterns';

it.each([
  [patterns.PHONE, '+33 6 12 34 56 78', true],
  [patterns.PHONE, '0612345678', false],
  [patterns.PHONE_2, '0033612345678', true],
  [patterns.EMAIL, 'camille@example.fr', true],
  [patterns.EMAIL, 'Camille@example.fr', false],
  [patterns.CITY, 'Saint-Aubin', true],
  [patterns.STREET_NUMBER, '12 BIS', true],
  [patterns.NAME, 'Marie-Hélène Du Pré', true],
  [patterns.NAME, 'R2D2', false],
  [patterns.NAME, '  ', false],
  [patterns.PASSWORD, 'Abcdefg1', false],
  [patterns.PASSWORD, 'Abcdefg1!', true],
  [patterns.ZIPCODE.FR, '2A004', true],
  [patterns.DECIMAL, '12.345', false],
])('matches %s with "%s": %s', (pattern, text, accepts) => expect(pattern.test(text)).toBe(accepts));

it('checks a long name with many spaces within half a second', () => {
  const start = performance.now();
  // The digit at the end makes the match fail only after the whole text was read. A pattern that
  // could take each space in two ways would then retry a huge number of splits.
  expect(patterns.NAME.test(`${'a '.repeat(5000)}1`)).toBe(false);
  expect(performance.now() - start).toBeLessThan(500);
});
