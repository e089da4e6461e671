import { Settings } from 'luxon';
import { toLocalTime, type Time } from './local-time';

/** A day with its year, or without. */
const DAY = /dd\WMM+(\Wy+)?/;

/**
 * What a passenger reads, in the pattern of French. English names the month, since to half the world 02/01 is another day,
 * and no line ends within such a date. Empty for no time.
 */
export const writeDate = (time: Time | null | undefined, pattern: string): string => {
  if (!time) return '';
  const inEnglish = () => pattern.replace(DAY, (_, year?: string) => (year ? 'd\u00a0MMM\u00a0yyyy' : 'd\u00a0MMM'));
  return toLocalTime(time).toFormat(Settings.defaultLocale === 'en' ? inEnglish() : pattern);
};
