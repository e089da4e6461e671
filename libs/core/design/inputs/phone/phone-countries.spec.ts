/*
 * Tests the search by dial code and the reading of typed numbers against the list that
 * `phone-library` really returns, in French. Only the test of the longest dial code uses made-up
 * countries.
 */
import { findCountryByDialCode, PHONE_COUNTRIES, toNationalNumber } from './phone-countries';
import { isValidPhoneNumber, listPhoneCountries } from './phone-library';

const countries = listPhoneCountries('fr');
const country = (iso2: string) => countries.find((known) => known.iso2 === iso2)!;

it('has a name and a dial code for each offered country', () => {
  expect(countries.map(({ iso2 }) => iso2).sort()).toEqual([...PHONE_COUNTRIES].sort());
  // Compares the offenders with an empty list, so a failure names them. A name that merely repeats
  // the code counts as missing.
  expect(countries.filter(({ name, iso2, dialCode }) => !/^\d{1,3}$/.test(dialCode) || name.toLowerCase() === iso2)).toEqual([]);
  expect(country('tf')).toEqual({ iso2: 'tf', name: 'Terres australes françaises', dialCode: '262' });
});

// 262 belongs to both `re` and `tf`, so that row also relies on `re` coming first in the list.
it.each([
  ['+33612345678', 'fr'],
  ['+12025550123', 'us'],
  ['+390612345678', 'it'],
  ['+262692123456', 're'],
  ['+590690123456', 'gp'],
  ['+21612345678', undefined],
  ['0612345678', undefined],
  ['', undefined],
])('finds the country of the phone number %s: %s', (number, iso2) => {
  expect(findCountryByDialCode(number, countries)?.iso2).toBe(iso2);
});

it('prefers the longest dial code that begins a number', () => {
  const [short, long] = ['1', '1876'].map((dialCode) => ({ name: dialCode, iso2: dialCode, dialCode }));
  // Both codes begin the number. Trying both orders shows that length decides, not position.
  expect(findCountryByDialCode('+18765550123', [short, long])).toBe(long);
  expect(findCountryByDialCode('+18765550123', [long, short])).toBe(long);
  expect(findCountryByDialCode('+12025550123', [long, short])).toBe(short);
});

// "+33 (0)6 12 34 56 78" becomes +330612345678, then loses "+33" and the zero. 333123456 keeps its
// 33, as neither "+" nor "00" precedes it. The German number has twelve digits without its zero
// and is cut to eleven.
it.each([
  ['0612345678', 'fr', '612345678'],
  ['06 12 34 56 78', 'fr', '612345678'],
  ['+33 (0)6 12 34 56 78', 'fr', '612345678'],
  ['0033612345678', 'fr', '612345678'],
  ['333123456', 'fr', '333123456'],
  ['0', 'fr', ''],
  ['0612345678', 'it', '0612345678'],
  ['+390612345678', 'it', '0612345678'],
  ['0669812345', 'va', '0669812345'],
  ['0712345678', 'ci', '0712345678'],
  ['0123456789012', 'de', '12345678901'],
])('reads the phone number %s, typed for the country "%s", as %s', (text, iso2, national) => {
  expect(toNationalNumber(text, country(iso2))).toBe(national);
});

// The two numbers with 225 show why `ci` must keep its zero: without it the number is invalid.
it.each([
  ['+33612345678', true],
  ['+3361234567', false],
  ['+2250712345678', true],
  ['+225712345678', false],
  ['+33', false],
  ['', false],
])('checks whether the phone number %s is valid: %s', (number, isValid) => expect(isValidPhoneNumber(number)).toBe(isValid));
