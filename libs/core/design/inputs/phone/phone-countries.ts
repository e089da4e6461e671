export interface PhoneCountry {
  name: string;
  /** In lower case. */
  iso2: string;
  /** Without "+". */
  dialCode: string;
}

export const FRANCE: PhoneCountry = { name: 'France', iso2: 'fr', dialCode: '33' };

// prettier-ignore
export const PHONE_COUNTRIES = [
  'fr', 'us', 'ca', 'de', 'es', 'fi', 'dz', 'ad', 'ar', 'au', 'at', 'be', 'bl', 'gf', 'yt', 'it', 'va', 'sh', 'ru', 'pt',
  'tt', 'ps', 'nz', 'sn', 'lc', 'gb', 'br', 'bg', 'cn', 'co', 'ci', 'hr', 'cu', 'kr', 'eg', 'gr', 'gp', 'hk', 'hu', 'in',
  'id', 'il', 'ie', 'is', 'jm', 'jp', 'li', 'lu', 'mq', 'mx', 'mc', 'mf', 'nc', 'nl', 'pf', 'pl', 'pm', 're', 'se', 'rs',
  'si', 'tf', 'vc', 'wf', 'vg', 'uy', 'ch',
];

/** Countries where a leading zero is part of the number. In others it is left out after the dial code. */
const ZERO_BELONGS_TO_NUMBER = ['it', 'va', 'ci'];
/** How many digits may follow the dial code. */
const LONGEST_NUMBER = 11;

/**
 * Returns the country with the longest dial code that begins the full number. If several countries share it, the first in the
 * list.
 */
export const findCountryByDialCode = (fullNumber: string, countries: PhoneCountry[]): PhoneCountry | undefined => {
  const digits = fullNumber.startsWith('+') ? fullNumber.slice(1) : '';
  return countries
    .filter(({ dialCode }) => digits.startsWith(dialCode) && digits !== dialCode)
    .reduce<PhoneCountry | undefined>(
      (best, next) => (best && best.dialCode.length >= next.dialCode.length ? best : next),
      undefined,
    );
};

/** Returns "+" and the digits if the text begins with "+" or "00". Otherwise an empty text. */
export const toFullNumber = (text: string): string => {
  const compact = text.replace(/[^\d+]/g, '').replace(/^00/, '+');
  return compact.startsWith('+') ? `+${compact.replace(/\D/g, '')}` : '';
};

/** Returns the digits that follow the dial code, for a number that was typed, pasted or stored. */
export const toNationalNumber = (text: string, { iso2, dialCode }: PhoneCountry): string => {
  const digits = text
    .replace(/[^\d+]/g, '')
    .replace(new RegExp(`^(\\+|00)${dialCode}`), '')
    .replace(/\D/g, '');
  return (ZERO_BELONGS_TO_NUMBER.includes(iso2) ? digits : digits.replace(/^0+/, '')).slice(0, LONGEST_NUMBER);
};
