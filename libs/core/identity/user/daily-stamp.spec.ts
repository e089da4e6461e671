/*
 * Checks that `findDailyStamp` depends on the calendar day alone, varies over a year and stays
 * within 1 to 19.
 */
import { findDailyStamp } from './daily-stamp';

const YEAR = Array.from({ length: 365 }, (_, day) => new Date(2027, 0, 1 + day, 9));
const stampOf = (date: Date) => findDailyStamp(date, 'Un oiseau attend le tram.');

it('keeps the ticket stamp for the whole day, and changes it on most days', () => {
  expect(stampOf(new Date(2027, 5, 1, 0, 0, 1))).toBe(stampOf(new Date(2027, 5, 1, 23, 59)));
  const stamps = YEAR.map(stampOf);
  // Day 0 has no predecessor, so it compares with undefined and counts as a change.
  expect(stamps.filter((stamp, day) => stamp !== stamps[day - 1]).length).toBeGreaterThan(200);
  expect([...new Set(stamps)].every((stamp) => Number.isInteger(stamp) && stamp >= 1 && stamp <= 19)).toBe(true);
});
