/*
 * Checks that joinTrips merges another answer after or before the same two shown trips, drops
 * known trips and keeps the columns of all stops aligned.
 */
import { joinTrips } from './route-schedule';
import { aRouteSchedule } from './route-schedule.fixture';

const shown = aRouteSchedule({ Gare: ['10:00', '10:30'], Halles: ['10:05', ''], Port: ['10:09', '10:39'] });
/**
 * Characters 11 to 16 of "2026-03-18T10:05:00" give "10:05"; a null time becomes a dash.
 */
const timesAt = ({ stopSchedules }: typeof shown) =>
  stopSchedules.map(({ dateTimes }) => dateTimes.map(({ arrival }) => arrival.baseDateTime?.slice(11, 16) ?? '–').join(' '));

it('appends later trips without duplicates', () => {
  // Trip "10:30" is in both schedules, so only "11:00" counts as added.
  const more = aRouteSchedule({ Gare: ['10:30', '11:00'], Halles: ['', '11:05'], Port: ['10:39', '11:09'] });
  const { schedule, added } = joinTrips(shown, more, 'next');
  expect(timesAt(schedule)).toEqual(['10:00 10:30 11:00', '10:05 – 11:05', '10:09 10:39 11:09']);
  expect([schedule.trips.length, added]).toEqual([3, 1]);
});

it('inserts earlier trips first, and leaves a gap at a stop that they lack', () => {
  const more = aRouteSchedule({ Gare: ['09:00', '09:30'], Port: ['09:09', '09:39'] });
  const { schedule, added } = joinTrips(shown, more, 'previous');
  expect(timesAt(schedule)).toEqual(['09:00 09:30 10:00 10:30', '– – 10:05 –', '09:09 09:39 10:09 10:39']);
  expect(added).toBe(2);
});
