import { Settings } from 'luxon';

/** Whether what is counted stands in the plural: "0 vélo", but "0 bikes". */
export const isSeveral = (count: number): boolean => count > 1 || (count === 0 && Settings.defaultLocale === 'en');
