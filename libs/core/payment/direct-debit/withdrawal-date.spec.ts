/*
 * Checks the changes of month and year, and that today's own day already counts as past.
 */
import { DateTime } from 'luxon';
import { findWithdrawalDate } from './withdrawal-date';

it.each([
  ['2026-12-20', 15, '01-15-2027'],
  ['2027-03-03', 5, '03-05-2027'],
  ['2027-04-15', 15, '05-15-2027'],
])('finds the next date of a direct debit on %s for day %i: %s', (today, day, date) =>
  expect(findWithdrawalDate(day, DateTime.fromISO(today))).toBe(date),
);
