import { DateTime } from 'luxon';

export type Time = string | Date | DateTime;

/**
 * Converts a time to the phone's time zone, even if the network is in another one. A text without an offset counts as a time in
 * the phone's zone.
 */
export function toLocalTime(time: Time): DateTime {
  if (typeof time === 'string') return DateTime.fromISO(time, { zone: 'system' });
  return (time instanceof Date ? DateTime.fromJSDate(time) : time).setZone('system');
}

export const localNow = (): DateTime => DateTime.local({ zone: 'system' });

/** The number of calendar days from today: 0 is today, 1 tomorrow. */
export const daysFromToday = (time: Time): number =>
  Math.round(toLocalTime(time).startOf('day').diff(localNow().startOf('day'), 'days').days);

/** The number of whole periods of 24 hours from now: 0 for a vehicle that leaves after midnight tonight. */
export const wholeDaysUntil = (time: Time): number => Math.trunc(toLocalTime(time).diff(localNow()).as('hours') / 24);

/** Whole minutes from now: 0 in the minute before a vehicle leaves and in the one after, then negative. */
export const minutesUntil = (time: Time): number => Math.trunc(toLocalTime(time).diff(localNow()).as('minutes'));

/** Writes a time as the gateway's planners and timetables expect it: to the second, with the phone's own offset. */
export const toDateTimeOffset = (time: Time): string =>
  toLocalTime(time).toISO({ suppressMilliseconds: true, precision: 'second' }) ?? '';
