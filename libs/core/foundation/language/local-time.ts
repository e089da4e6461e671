import { DateTime } from 'luxon';

export type Time = string | Date | DateTime;

/** The time as the phone's own clock shows it, wherever the network lies. A text without an offset already means that clock. */
export function toLocalTime(time: Time): DateTime {
  if (typeof time === 'string') return DateTime.fromISO(time, { zone: 'system' });
  return (time instanceof Date ? DateTime.fromJSDate(time) : time).setZone('system');
}

export const localNow = (): DateTime => DateTime.local({ zone: 'system' });

/** Calendar days: 0 is today, 1 tomorrow. */
export const daysFromToday = (time: Time): number =>
  Math.round(toLocalTime(time).startOf('day').diff(localNow().startOf('day'), 'days').days);

/** Periods of 24 hours: a vehicle after midnight still leaves tonight. */
export const wholeDaysUntil = (time: Time): number => Math.trunc(toLocalTime(time).diff(localNow()).as('hours') / 24);

/** Whole minutes from now; 0 also while a vehicle is just leaving, less once it has left. */
export const minutesUntil = (time: Time): number => Math.trunc(toLocalTime(time).diff(localNow()).as('minutes'));

/** As the gateway's planners and timetables read it: to the second, with the phone's own offset. */
export const toDateTimeOffset = (time: Time): string =>
  toLocalTime(time).toISO({ suppressMilliseconds: true, precision: 'second' }) ?? '';
