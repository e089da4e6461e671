/*
 * Checks how typed text becomes cents, and how it is limited during typing.
 */
import { keepWithin, readAmount, toCents } from './amount';

it.each([
  ['12.34', 1234],
  ['19,99', 1999],
  ['5', 500],
  ['12.345', null],
  ['1e3', null],
  ['', null],
])('reads the typed amount "%s" as %s cents', (typed, cents) => {
  const amount = readAmount(typed);
  // A null skips `toCents` and is compared as it is.
  expect(amount && toCents(amount)).toBe(cents);
});

it.each([
  ['5000', '1000'],
  ['-3', '10'],
  ['5', '5'],
  ['12,', '12,'],
])('limits a typed amount: "%s" becomes "%s"', (typed, kept) => expect(keepWithin(typed, { min: 10, max: 1000 })).toBe(kept));
