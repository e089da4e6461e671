import { trimSectionStops } from './trim-section-stops';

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
])('leaves of the stops "%s" only "%s", and the journey as it was', (stops, left) => {
  const journey = [section(stops)];
  expect(trimSectionStops(journey)).toEqual([section(left)]);
  expect(journey).toEqual([section(stops)]);
});

it('takes a stop that is both ends away once, and leaves a walk alone', () => {
  const walk = { from: { id: 'a' }, to: { id: 'z' } };
  expect(trimSectionStops([section('a', 'a'), walk])).toEqual([section('', 'a'), walk]);
});
