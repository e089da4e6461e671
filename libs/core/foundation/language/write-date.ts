import { Settings } from 'luxon';
import { toLocalTime, type Time } from './local-time';

/** Finds the day and month in a pattern, with or without the year. */
const DAY = /dd\WMM+(\Wy+)?/;

/**
 * Writes a date for the passenger, in the given French pattern. English gets the name of the month ("2 Jan 2027"), since in many
 * countries 02/01 is another day. Empty without a time. Templates use the pipe `writtenDate`.
 */
export const writeDate = (time: Time | null | undefined, pattern: string): string => {
  if (!time) return '';
  const inEnglish = () => pattern.replace(DAY, (_, year?: string) => (year ? 'd\u00a0MMM\u00a0yyyy' : 'd\u00a0MMM'));
  return toLocalTime(time).toFormat(Settings.defaultLocale === 'en' ? inEnglish() : pattern);
};
