/*
 * Checks how dates are written for display and how a half-open range is completed, with a table of
 * cases for each function.
 */
import { completeRange, formatPickedDate, type DateValue } from './date-options';

it.each<[DateValue, string | undefined, string]>([
  ['2025-03-15', undefined, '15/03/2025'],
  ['2025-03-15T09:05:00', 'date-time', '15/03/2025 09:05'],
  ['2025-03-15', 'month-year', '03/25'],
  [new Date(2025, 2, 15), 'date', '15/03/2025'],
  ['15/03/2025', 'date', '15/03/2025'],
  [null, 'date', ''],
])('writes %s as "%s": %s', (value, presentation, text) => expect(formatPickedDate(value, presentation)).toBe(text));

it.each([
  [{ max: '2030-12-31' }, { min: '1930-12-31', max: '2030-12-31' }],
  [{ min: '2000-01-01' }, { min: '2000-01-01', max: '2100-01-01' }],
  [{}, {}],
])('completes the range of a date field to 100 years: %o', (options, range) => {
  // Only the day is compared, as the completed side also carries a time and an offset that depend
  // on the time zone.
  const { min, max } = completeRange(options);
  expect({ min: min?.slice(0, 10), max: max?.slice(0, 10) }).toEqual({ min: undefined, max: undefined, ...range });
});
