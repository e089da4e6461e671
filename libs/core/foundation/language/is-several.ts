import { Settings } from 'luxon';

/** Whether the noun after a count is in the plural: "0 vélo" in French, but "0 bikes" in English. */
export const isSeveral = (count: number): boolean => count > 1 || (count === 0 && Settings.defaultLocale === 'en');
