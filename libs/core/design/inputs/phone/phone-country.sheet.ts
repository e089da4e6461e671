/*
 * Ties the country sheet to a component that a dynamic import loads.
 */
import { sheet } from '@core/foundation/modals/sheet';
import type { PhoneCountry } from './phone-countries';

export const COUNTRIES = sheet<object, PhoneCountry>(
  async () => (await import('./phone-country.component')).PhoneCountryComponent,
);
