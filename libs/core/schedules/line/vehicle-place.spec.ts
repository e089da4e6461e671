/*
 * Checks the way from a trip's times to the vehicle's position in rows, and from there to pixels.
 * The helper place() builds a schedule with a single trip and chains findCurrentStop and
 * vehicleOffset, passing on null when the vehicle isn't under way.
 */
import { aRouteSchedule } from '@core/schedules/timetable/route-schedule.fixture';
import { findBetween, findCurrentStop, vehicleOffset } from './vehicle-place';

const place = (times: string[], now: string) => {
  const { stopSchedules } = aRouteSchedule(Object.fromEntries(times.map((time, index) => [`Stop ${index}`, [time]])));
  const current = findCurrentStop(stopSchedules, 0, Date.parse(`2026-03-18T${now}`));
  return current && vehicleOffset(current);
};
const REGULAR = ['10:00', '10:02', '10:04', '10:06', '10:08'];

// A skipped stop takes no row, so 10:07 lies half way between rows 3 and 4. With two stops at
// 10:02, the vehicle counts from row 1 and has two rows to go until 10:06: at 10:04 that is 1 +
// 0.5 * 2 = 2.
it.each([
  ['before the first stop', REGULAR, '09:59:59', null],
  ['a quarter of the way between two stops', REGULAR, '10:06:30', 3.25],
  ['at the last stop', REGULAR, '10:08:00', null],
  ['past a stop that the trip skips', ['10:00', '10:02', '10:04', '10:06', '', '10:08'], '10:07:00', 3.5],
  ['at two stops in the same second', ['10:00', '10:02', '10:02', '10:06', '10:08'], '10:04:00', 2],
  ['by the real times', ['10:00>10:01', '10:02>10:05', '10:09'], '10:03:00', 0.5],
  ['between a real and a planned time', ['10:00>10:01', '10:03'], '10:02:00', 0.5],
])('places the vehicle %s', (_, times, now, rows) => expect(place(times, now)).toBe(rows));

it('finds the vehicle’s height between rows of different heights', () => {
  // 1.5 gives 160 + 0.5 * 60 = 190. The last row has no successor, so its own middle is returned.
  expect([0, 1.5, 2].map((rows) => findBetween([40, 160, 220], rows))).toEqual([40, 190, 220]);
});

it('finds the vehicle’s position after midnight', () => {
  const { stopSchedules } = aRouteSchedule({ Gare: ['23:58'], Port: ['23:59'] });
  // The arrival moves to the next day, which makes the ride four minutes long, from 23:58 to
  // 00:02. Midnight is half of it.
  stopSchedules[1].dateTimes[0].arrival.baseDateTime = '2026-03-19T00:02:00';
  const current = findCurrentStop(stopSchedules, 0, Date.parse('2026-03-19T00:00:00'));
  expect(current?.percentSection).toBe(50);
});
