import { ValidationPatterns as patterns } from '@core/foundation/patterns/validation-patterns';

/** Validation errors that have a message. Its translation key is "form.errors." and the error's name. */
export const FORM_ERRORS = {
  REQUIRED: 'required',
  MIN_LENGTH: 'minlength',
  MAX_LENGTH: 'maxlength',
  EMAIL: 'email',
  PASSWORD2: 'password2',
  MIN: 'min',
  MAX: 'max',
  IBAN: 'iban',
  /** Names of the patterns. Where two names have the same pattern, the first one gives the message. */
  PATTERN: [
    { mailVerif: patterns.EMAIL_VERIF },
    { decimal: patterns.DECIMAL },
    { phone: patterns.PHONE },
    { phone2: patterns.PHONE_2 },
    { phoneNoPrefix: patterns.PHONE_NO_PREFIX },
    { shippingAddress: patterns.SHIPPING_ADDRESS },
    { email: patterns.EMAIL },
    { zipcodeUS: patterns.ZIPCODE.US },
    { zipcodeUK: patterns.ZIPCODE.UK },
    { zipcodeFR: patterns.ZIPCODE.FR },
    { zipcodeES: patterns.ZIPCODE.ES },
    { city: patterns.CITY },
    { street: patterns.STREET },
    { streetNumber: patterns.STREET_NUMBER },
    { name: patterns.NAME },
    { password: patterns.PASSWORD },
    { expirationDate: patterns.EXPIRATION_DATE },
    { email2: patterns.EMAIL },
    { consecutiveNumbers: patterns.CONSECUTIVE_NUMBERS },
    { numericalNumbers: patterns.NUMERICAL_NUMBERS },
    { onlyNumbers: patterns.ONLY_NUMBERS },
  ] as Record<string, RegExp>[],
} as const;

/** Returns the name of a failed pattern. Angular reports a `RegExp` with its slashes, a pattern given as a text without. */
export function nameOfPattern(requiredPattern: string): string | undefined {
  const entries = FORM_ERRORS.PATTERN.flatMap((entry) => Object.entries(entry));
  return entries.find(([, pattern]) => requiredPattern === String(pattern) || requiredPattern === pattern.source)?.[0];
}
