import { getCountryCallingCode, isSupportedCountry, parsePhoneNumberFromString } from 'libphonenumber-js/max';
import { PHONE_COUNTRIES, type PhoneCountry } from './phone-countries';

/** Dial codes of the countries that the library lacks. */
const MISSING: Record<string, string | undefined> = { tf: '262' };
/**
 * Countries that share their dial code with others, but have most of its numbers. They stand first in the list, so that their
 * dial code finds them first.
 */
const MAIN_COUNTRIES = ['us', 'it', 're', 'gp'];

const findDialCode = (iso2: string): string => {
  const code = iso2.toUpperCase();
  return MISSING[iso2] ?? (isSupportedCountry(code) ? getCountryCallingCode(code) : '');
};

export const listPhoneCountries = (language: string): PhoneCountry[] => {
  const names = new Intl.DisplayNames(language, { type: 'region' });
  return [...new Set([...MAIN_COUNTRIES, ...PHONE_COUNTRIES])].map((iso2) => ({
    iso2,
    name: names.of(iso2.toUpperCase()) ?? iso2,
    dialCode: findDialCode(iso2),
  }));
};

/** Returns the country of a number, also one that the list doesn't offer. */
export const findCountryOfNumber = (fullNumber: string, language: string): PhoneCountry | undefined => {
  const { country, countryCallingCode = '' } = parsePhoneNumberFromString(fullNumber) ?? {};
  if (!country) return undefined;
  const name = new Intl.DisplayNames(language, { type: 'region' }).of(country) ?? country;
  return { iso2: country.toLowerCase(), name, dialCode: countryCallingCode };
};

/** Whether the number is valid in one of the countries that share its dial code. */
export const isValidPhoneNumber = (fullNumber: string): boolean => !!parsePhoneNumberFromString(fullNumber)?.isValid();
