/*
 * Checks the trimming with stops written as letters, one letter for each stop id.
 */
import { trimSectionStops } from './trim-section-stops';

/**
 * Begins at a, so "abcz" loses both ends, while "xabz" keeps x and a because its first stop isn't
 * a.
 */
const section = (stops: string, to = 'z') => ({
  from: { id: 'a' },
  to: { id: to },
  stopDateTimes: [...stops].map((id) => ({ stopPoint: { id } })),
});

it.each([
  ['abcz', 'bc'],
  ['az', ''],
  ['xabz', 'xab'],
  ['', ''],
])('removes the first and last stop of a section without changing the journey: "%s" gives "%s"', (stops, left) => {
  const journey = [section(stops)];
  expect(trimSectionStops(journey)).toEqual([section(left)]);
  expect(journey).toEqual([section(stops)]);
});

it('leaves no stop in a section that begins and ends at the same one, and keeps walks as they are', () => {
  const walk = { from: { id: 'a' }, to: { id: 'z' } };
  // With this single stop the slice runs from 1 to 0, which is empty.
  expect(trimSectionStops([section('a', 'a'), walk])).toEqual([section('', 'a'), walk]);
});
