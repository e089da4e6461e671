import { DAY, toText } from './timetable/town-time.ts';

/** A time relative to the start of the backend, so that seeded data never gets old. */
export const daysAgo = (days: number) => toText(Date.now() - days * DAY);
