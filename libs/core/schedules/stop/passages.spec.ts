/*
 * Tests the functions that pick, filter, group and page the departures at a stop. The first two
 * tests cover the next departures over several lines, and the others the later departures of one
 * line, where groups carry on from page to page. Departures are written as short time strings,
 * with a planned and a live time parted by ">" where they differ.
 */
import { findTimeSlots } from '@core/design/display/time-slots';
import { localNow, toDateTimeOffset } from '@core/foundation/language/local-time';
import { aCall } from '@core/schedules/timetable/route-schedule.fixture';
import { findNextPageStart, groupPassages, type LaterPassage, type PassageGroup } from './later-passages';
import { findNextPassages, withoutGone, type LineAtStop } from './next-passages';

const at = (time: string) => ({ route: { id: '', name: '' }, stopDateTime: aCall(time) });

it('finds the next departures of several lines by their real time', () => {
  const lines = [
    { code: 'A', departures: [at('10:02'), at('10:05')] },
    { code: 'B', departures: [at('10:01>10:04'), at('10:03')] },
  ] as unknown as LineAtStop[];
  // By live time the order is 10:02, 10:03, 10:04 and 10:05, and the last is cut off after three.
  // The text shows the planned time, which is why 10:01, running three minutes late, comes last.
  const next = findNextPassages(lines).map(({ route, lineIndex, stopDateTime }) => {
    return `${route.line.code}${lineIndex} ${stopDateTime.arrival.baseDateTime?.slice(11, 16)}`;
  });
  expect(next).toEqual(['A0 10:02', 'B1 10:03', 'B1 10:01']);
});

it('lists neither a vehicle that has left nor one without a live time, which skips the stop', () => {
  const [gone, next] = [-5, 5].map((minutes) => at(toDateTimeOffset(localNow().plus({ minutes }))));
  // A missing live time gives no valid number of minutes, and hasLeft counts that as gone,
  // although the planned time is still ahead.
  const skipping = { ...next, stopDateTime: { arrival: { ...next.stopDateTime.arrival, rtDateTime: null } } };
  const lines = [{ code: 'A', departures: [gone, skipping, next] }] as unknown as LineAtStop[];
  expect(withoutGone(lines)[0].departures).toEqual([next]);
});

describe('later departures', () => {
  // Without ">" both times are the same, since split then returns a single part that is first and
  // last at once.
  const passages = (...times: string[]) =>
    times.map((time) => {
      const arrival = { ...aCall('10:00').arrival, baseDateTime: time.split('>')[0], rtDateTime: time.split('>').at(-1) ?? null };
      return { stopDateTime: { arrival } } as LaterPassage;
    });
  const write = (groups: PassageGroup[]) =>
    groups.map(({ otherDate, interval, passage }) => `${otherDate ?? ''} ${interval} ${passage.length}`.trim());

  // An hour and a half before the new year, so that the pages run over a change of day, month and
  // year.
  beforeEach(() => void vi.useFakeTimers({ now: new Date('2026-12-31T22:30:00'), toFake: ['Date'] }));
  afterEach(() => void vi.useRealTimers());

  it('have one heading for each day, also after midnight and on further pages', () => {
    const first = passages('2026-12-31T22:40', '2026-12-31T23:58>2027-01-01T00:03', '2027-01-01T00:10');
    const second = passages('2027-01-01T00:40', '2027-01-01T05:10', '2027-01-02T05:10', '2027-01-02T09:10');
    const groups = groupPassages([], findTimeSlots(first));
    // The departure planned for 23:58 is live only at 00:03, but stays in the slot and day of its
    // planned time. So the first group has two and tomorrow's has one.
    expect(write(groups)).toEqual(['22h / 00h 2', 'detailStop.tomorrow 00h / 2h 1']);
    // 00:40 joins the group that the first page began, which grows from 1 to 2. A day's name
    // stands only on its first group, so 4h / 6h has none until the 2nd of January begins.
    expect(write(groupPassages(groups, findTimeSlots(second)))).toEqual([
      '22h / 00h 2',
      'detailStop.tomorrow 00h / 2h 2',
      '4h / 6h 1',
      '02/01 4h / 6h 1',
      '8h / 10h 1',
    ]);
  });

  it('continue a minute after the last one, and end with an empty page', () => {
    // The latest live time counts, not the last entry: 22:52 is listed first but lies after 22:50,
    // so the next page starts at 22:53.
    const start = findNextPageStart(passages('2026-12-31T22:40>2026-12-31T22:52', '2026-12-31T22:50'));
    expect(start).toMatch(/^2026-12-31T22:53:00/);
    expect(findNextPageStart([])).toBeNull();
  });
});
