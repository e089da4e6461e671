/*
 * Passes small sections through formatJourneySections with the time zone set to Paris, and checks
 * the day counts, rounded durations and distances of the rows that come back.
 */
import { formatJourneySections } from './format-journey-sections';

beforeEach(() => void vi.stubEnv('TZ', 'Europe/Paris'));
afterEach(() => void vi.unstubAllEnvs());

const at = (departureDateTime: string, arrivalDateTime = departureDateTime, duration = 60) => ({
  ...{ departureDateTime, arrivalDateTime, duration },
});

// 20 March at 05:40 is two dates later but only 30 hours after the start, so it counts as 1. At
// 00:15 just 35 minutes have passed, yet another date gives at least 1.
it.each([
  ['2026-03-18T23:59', 0],
  ['2026-03-19T00:15', 1],
  ['2026-03-20T05:40', 1],
  ['2026-03-21T01:40', 2],
])('counts the days of a step at %s after a start on 18 March at 23:40: %i', (time, days) => {
  const [, row] = formatJourneySections([at('2026-03-18T23:40'), at('2026-03-18T23:50', time)]);
  const [, leavesThen] = formatJourneySections([at('2026-03-18T23:40'), at(time)]);
  expect([row.sameDay, row.arrivalDay, leavesThen.sameDay]).toEqual([0, days, days]);
});

it.each([
  [29, 1, 0, 1],
  [3600, 60, 1, 0],
  [3900, 65, 1, 5],
])('rounds a step of %i seconds to %i minute(s)', (seconds, duration, hours, minutes) => {
  expect(formatJourneySections([at('2026-03-18T08:00', undefined, seconds)])[0]).toMatchObject({ duration, hours, minutes });
});

it('shows the length of a step if it is known', () => {
  const along = (length?: number) => ({ ...at('2026-03-18T08:00'), geojson: { properties: [{ length }] } });
  // A length of 0 gives no distance, just like a missing length or a null geojson.
  const rows = formatJourneySections([along(850), along(0), along(), { ...at('2026-03-18T08:00'), geojson: null }]);
  expect(rows.map(({ distance }) => distance)).toEqual(['850m', undefined, undefined, undefined]);
});
