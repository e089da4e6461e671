import type { UserAdressInput } from '@core/api/schema.generated';
import { toSearchText } from '@core/foundation/lists/search-text';

type Written = Pick<UserAdressInput, 'street' | 'zip' | 'city' | 'countryCode'>;

/** Street, postcode, town, and perhaps a country. The words with a digit after the street's comma are the postcode. */
const PARTS = /^(.+),\s*((?:[^\s,]*\d[^\s,]*\s+)+)([^,]+?)\s*(?:,\s*([^,]+))?$/;
const LETTERS = [...'ABCDEFGHIJKLMNOPQRSTUVWXYZ'];

/** Writes an address on one line, without the parts that it lacks. */
export const writeAddress = ({ street, zip, city }: Written): string =>
  [street, [zip, city].filter(Boolean).join(' ')].filter(Boolean).join(', ');

/**
 * Reads an address that stands on one line, as forms hold it. Null without a street or a postcode: nothing can be sent there. The
 * country's code is undefined if its name is missing or unknown.
 */
export function readAddress(text: string): Written | null {
  const [, street, zip, city, country] = PARTS.exec(text.trim()) ?? [];
  return street ? { street, zip: zip.trim(), city, countryCode: country && findCountryCode(country) } : null;
}

/** Whether two addresses are the same, apart from capitals and accents. */
export const isSameAddress = (one: Written, other: Written): boolean =>
  toSearchText(writeAddress(one)) === toSearchText(writeAddress(other));

/** Returns the code of a country by its French or English name. */
function findCountryCode(name: string): string | undefined {
  const names = ['fr', 'en'].map((language) => new Intl.DisplayNames(language, { type: 'region' }));
  const simplify = (text = '') => toSearchText(text).replaceAll('-', ' ');
  const isNamed = (code: string) => names.some((known) => simplify(known.of(code)) === simplify(name));
  // Former codes have names too: "DD" is called "Allemagne" as well.
  const isCurrent = (code: string) => new Intl.Locale(`und-${code}`).region === code;
  return LETTERS.flatMap((first) => LETTERS.map((second) => first + second)).find((code) => isNamed(code) && isCurrent(code));
}
