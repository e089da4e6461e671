import { DAY, toText } from './timetable/town-time.ts';

/** For seeds: their dates follow the backend's start, so that last month's order is always last month's. */
export const daysAgo = (days: number) => toText(Date.now() - days * DAY);
