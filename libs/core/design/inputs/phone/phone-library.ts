import { getCountryCallingCode, isSupportedCountry, parsePhoneNumberFromString } from 'libphonenumber-js/max';
import { PHONE_COUNTRIES, type PhoneCountry } from './phone-countries';

/** Dial codes of the countries that the library lacks. */
const MISSING: Record<string, string | undefined> = { tf: '262' };
/** Each has most of the numbers behind a dial code that it shares, so it stands before the others. */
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

/** Also a country that isn't offered. */
export const findCountryOfNumber = (fullNumber: string, language: string): PhoneCountry | undefined => {
  const { country, countryCallingCode = '' } = parsePhoneNumberFromString(fullNumber) ?? {};
  if (!country) return undefined;
  const name = new Intl.DisplayNames(language, { type: 'region' }).of(country) ?? country;
  return { iso2: country.toLowerCase(), name, dialCode: countryCallingCode };
};

/** Such a number exists in one of the countries behind its dial code. */
export const isValidPhoneNumber = (fullNumber: string): boolean => !!parsePhoneNumberFromString(fullNumber)?.isValid();
