export interface PhoneCountry {
  name: string;
  /** In lower case. */
  iso2: string;
  /** Without "+". */
  dialCode: string;
}

export const FRANCE: PhoneCountry = { name: 'France', iso2: 'fr', dialCode: '33' };

/** The countries offered. */
// prettier-ignore
export const PHONE_COUNTRIES = [
  'fr', 'us', 'ca', 'de', 'es', 'fi', 'dz', 'ad', 'ar', 'au', 'at', 'be', 'bl', 'gf', 'yt', 'it', 'va', 'sh', 'ru', 'pt',
  'tt', 'ps', 'nz', 'sn', 'lc', 'gb', 'br', 'bg', 'cn', 'co', 'ci', 'hr', 'cu', 'kr', 'eg', 'gr', 'gp', 'hk', 'hu', 'in',
  'id', 'il', 'ie', 'is', 'jm', 'jp', 'li', 'lu', 'mq', 'mx', 'mc', 'mf', 'nc', 'nl', 'pf', 'pl', 'pm', 're', 'se', 'rs',
  'si', 'tf', 'vc', 'wf', 'vg', 'uy', 'ch',
];

/** Elsewhere a leading zero is dialled at home only. */
const ZERO_BELONGS_TO_NUMBER = ['it', 'va', 'ci'];
/** Digits after the dial code. */
const LONGEST_NUMBER = 11;

/** The longest dial code that begins the full number; of several countries that share it, the first in the list. */
export const findCountryByDialCode = (fullNumber: string, countries: PhoneCountry[]): PhoneCountry | undefined => {
  const digits = fullNumber.startsWith('+') ? fullNumber.slice(1) : '';
  return countries
    .filter(({ dialCode }) => digits.startsWith(dialCode) && digits !== dialCode)
    .reduce<PhoneCountry | undefined>(
      (best, next) => (best && best.dialCode.length >= next.dialCode.length ? best : next),
      undefined,
    );
};

/** "+" and digits, when the text begins with "+" or "00"; else nothing. */
export const toFullNumber = (text: string): string => {
  const compact = text.replace(/[^\d+]/g, '').replace(/^00/, '+');
  return compact.startsWith('+') ? `+${compact.replace(/\D/g, '')}` : '';
};

/** The digits that follow the dial code, from what was typed, pasted or stored. */
export const toNationalNumber = (text: string, { iso2, dialCode }: PhoneCountry): string => {
  const digits = text
    .replace(/[^\d+]/g, '')
    .replace(new RegExp(`^(\\+|00)${dialCode}`), '')
    .replace(/\D/g, '');
  return (ZERO_BELONGS_TO_NUMBER.includes(iso2) ? digits : digits.replace(/^0+/, '')).slice(0, LONGEST_NUMBER);
};
