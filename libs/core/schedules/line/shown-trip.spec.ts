/*
 * Checks which of two opposite directions a tapped departure at Halles belongs to. The tapped time
 * decides if it fits just one direction; otherwise the order of the stops does.
 */
import { aRouteSchedule } from '@core/schedules/timetable/route-schedule.fixture';
import { findTappedDirection } from './shown-trip';

const TIME = '2026-03-18T10:05:00';
const back = (atHalles: string) => aRouteSchedule({ Plage: ['09:30'], Port: ['09:50'], Halles: [atHalles], Gare: ['10:15'] });
/** Some vehicles end at the port, others go on to the beach. */
const there = (atHalles: string) => aRouteSchedule({ Gare: ['09:55'], Halles: [atHalles], Port: ['10:20'], Plage: [''] });

// In the first case Gare follows Halles only in direction 0, yet the time 10:05 exists only in
// direction 1 and wins. In the next two, Port follows Halles only in direction 1, although Plage
// is the last stop there.
it.each([
  ['one direction has that time', [back('10:00'), there('10:05')], 'Gare', TIME, 1],
  ['both directions have that time', [back('10:05'), there('10:05')], 'Port', TIME, 1],
  ['neither direction has that time', [back('10:00'), there('10:01')], 'Port', TIME, 1],
  ['no time is given', [there('10:05'), back('10:05')], 'Gare', null, 1],
])('finds the direction of a tapped departure when %s', (_, schedules, end, stopTime, expected) =>
  expect(findTappedDirection(schedules, { stopPoint: { id: 'Halles' }, direction: { id: end }, stopTime })).toBe(expected),
);
