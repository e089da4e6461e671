/*
 * Checks what a stop's row shows while line A is open: the badges of connecting lines, and the
 * planned and real time.
 */
import { aCall } from '@core/schedules/timetable/route-schedule.fixture';
import { findConnections, findStopTimes } from './stop-row';

// Only the first two lines with a code can get a badge, and A is removed after that choice. With
// four lines, "102" is too long for the second place, while "12" fits. A line without a code still
// counts for hasMore.
it.each([
  ['A', '', false],
  ['A B', 'B', false],
  ['A B C', 'B', true],
  ['A 102 C D', '', true],
  ['A 12 C D', '12', true],
  ['B A C D', 'B', true],
  ['B 102 C', 'B 102', true],
  ['null A B', 'B', true],
  ['', '', false],
])('shows the badges of connecting lines for line A at a stop with the lines "%s": "%s"', (codes, badges, hasMore) => {
  // Splitting an empty text gives one empty code, which the filter drops, so the last case has no
  // lines.
  const lines = codes
    .split(' ')
    .filter(Boolean)
    .map((code) => ({ id: code, code: code === 'null' ? null! : code, color: '000000', textColor: 'FFFFFF' }));
  const found = findConnections({ lines }, 'A');
  expect([found.badges.map(({ code }) => code).join(' '), found.hasMore]).toEqual([badges, hasMore]);
});

it.each([
  ['10:05>10:07', { planned: '10:05', live: '10:07' }],
  ['10:05', { planned: '10:05', live: null }],
  ['', null],
])('finds the planned and the real time of a stop: "%s"', (times, shown) => expect(findStopTimes(aCall(times))).toEqual(shown));

it('finds no time at a stop that the vehicle was to serve, but skips', () => {
  const { arrival, departure } = aCall('10:05>10:07');
  // The planned time stays in place, so the missing real time alone makes the result null.
  expect(findStopTimes({ arrival: { ...arrival, rtDateTime: null }, departure })).toBeNull();
});
