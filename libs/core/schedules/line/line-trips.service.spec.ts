/*
 * Tests the trip list of the line page against a simulated timetable and a fixed clock. A test
 * plans departures with `runs`, creates the service with `start`, and then moves the clock or
 * changes the delay to see which trip stays shown. The service also loads trips that its callers
 * don't wait for, so `settle` is needed before their effect is checked. The mocks and the delay
 * are shared by the tests and reset before each one.
 */
import { TestBed } from '@angular/core/testing';
import { DateTime } from 'luxon';
import { RoutesFetchService } from '@core/api/routes/routes-fetch.service';
import { provideNetwork } from '@core/foundation/network/network.fixture';
import { GeolocationService } from '@core/foundation/position/geolocation.service';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { aRouteSchedule } from '@core/schedules/timetable/route-schedule.fixture';
import { LineTripsService } from './line-trips.service';
import { OwnStopService } from './own-stop.service';
import { hoursOf, slotBeside, slotStart } from './trip-slots';

/**
 * Read at each request, not when `runs` is called, so a test can change the delay of trips that
 * are already planned.
 */
let minutesLate: number;
const getByLine = vi.fn();
const toast = vi.fn();

/** Trips with these planned departures. Each takes ten minutes from stop to stop, and runs late. */
function runs(...departures: string[]) {
  const day = '2026-03-18T';
  // A bare time means 18 March; a departure on another day needs its full date.
  const plan = departures.map((time) => DateTime.fromISO(time.includes('T') ? time : day + time));
  const call = (leaves: DateTime, minutes: number) => {
    const at = leaves.plus({ minutes });
    // Planned and expected time in one string: 17:30 with 4 minutes of delay gives
    // "2026-03-18T17:30>2026-03-18T17:34".
    return `${at.toFormat("yyyy-MM-dd'T'HH:mm")}>${at.plus({ minutes: minutesLate }).toFormat("yyyy-MM-dd'T'HH:mm")}`;
  };
  getByLine.mockImplementation(async ({ date, duration }: { date: string; duration: number }) => {
    const from = DateTime.fromISO(date);
    // The start of the period is included and its end is not: 2 hours from 06:00 include 07:59 but
    // not 08:00. The tests at slot borders depend on this.
    const found = plan.filter((leaves) => leaves >= from && leaves < from.plus({ hours: duration }));
    const along = (...stops: string[]) =>
      aRouteSchedule(Object.fromEntries(stops.map((stop, index) => [stop, found.map((leaves) => call(leaves, 10 * index))])));
    // Both directions leave their first stop at the same times, so Halles is reached after 10
    // minutes and the last stop after 20 in either one. They are returned even if no trip was
    // found.
    const routeSchedules = [along('Gare', 'Halles', 'Port'), along('Port', 'Halles', 'Gare')];
    return { data: { network: { navitia: { routeSchedules: { routeSchedules } } } } };
  });
}

function start(now: string) {
  // Only `Date` is faked: `settle` needs a real `setTimeout`. The clock must be set before the
  // service is created, because its fields read the time at once.
  vi.useFakeTimers({ now: new Date(now), toFake: ['Date'] });
  TestBed.configureTestingModule({
    providers: [
      LineTripsService,
      OwnStopService,
      { provide: RoutesFetchService, useValue: { getByLine } },
      provideNetwork(),
      { provide: GeolocationService, useValue: { currentPosition: { value: null } } },
      { provide: ToasterService, useValue: { enabled: toast } },
    ],
  });
  return TestBed.inject(LineTripsService);
}

/**
 * Waits for one timer, by which time the pending promise callbacks of the mocked requests have
 * run.
 */
const settle = () => new Promise((done) => setTimeout(done));
/**
 * Planned departure of the shown trip at its first stop, such as "17:55". It doesn't change with
 * the delay.
 */
const shown = (trips: LineTripsService) =>
  trips.currentTrip()[0]?.dateTimes[trips.activeIndexSlide()]?.arrival.baseDateTime?.slice(11) ?? null;
/**
 * Start and length of each request so far, such as "20T08:00 4h" for the 20th.
 */
const asked = () => getByLine.mock.calls.map(([{ date, duration }]) => `${(date as string).slice(8, 16)} ${duration}h`);

beforeEach(() => {
  getByLine.mockReset();
  minutesLate = 4;
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllEnvs();
});

// The 17:55 reaches its last stop at 18:15, after the present 18:10, while the 17:30 has ended.
// The first request starts at 18:00, so the 17:55 is found only by loading the slot from 16:00
// too.
it('shows the trip that is under way, even if it left in the time slot before', async () => {
  runs('17:30', '17:55', '18:20', '18:40');
  const trips = start('2026-03-18T18:10:00');
  await trips.open('C3');
  expect([shown(trips), trips.slot().hour, trips.isLoading()]).toEqual(['17:55', 16, false]);
});

// In the first row the 21:58 is under way until 22:18. In the second all trips have ended, so the
// earlier slot is removed again and the last trip from 22:00 on stays. In the third that slot is
// empty, so nothing is left to show.
it.each([
  ['the last trip while it is under way', '2026-03-18T22:15:00', ['20:10', '21:58'], '21:58'],
  ['the last trip of the present time slot', '2026-03-18T23:50:00', ['20:10', '21:50', '22:10', '22:40'], '22:40'],
  ['nothing if the last trip left hours ago', '2026-03-18T23:50:00', ['20:10', '21:50'], null],
])('shows after the last departure %s', async (_, now, departures, expected) => {
  runs(...departures);
  const trips = start(now);
  await trips.open('C3');
  await settle();
  expect(shown(trips)).toBe(expected);
});

// The first request covers 10:00 to 14:00. Reaching 12:01 starts a search through the empty slots
// from 14:00 and 16:00 up to the 18:30. The last step finds no more trips, so 18:30 is expected
// twice.
it('finds later trips beyond empty time slots, by their planned times', async () => {
  runs('10:00', '11:59', '12:01', '18:30');
  const trips = start('2026-03-18T10:05:00');
  await trips.open('C3');
  for (const expected of ['11:59', '12:01', '18:30', '18:30']) {
    trips.slideToPreviousAfter('next');
    await settle();
    expect(shown(trips)).toBe(expected);
  }
  expect(trips.haveSlideBeforeAndAfter()).toEqual({ before: true, after: false });
});

// The 07:59 and 05:59 leave in the last minute of their slots, so requests for earlier trips must
// run up to the full hour. When the 07:59 is put in front, the index has to move from 0 to 1 to
// keep the 08:30 shown.
it('keeps the shown trip while earlier ones are loaded, without losing one between two time slots', async () => {
  runs('05:59', '07:59', '08:30');
  const trips = start('2026-03-17T08:00:00');
  await trips.selectNewDate(DateTime.fromISO('2026-03-18T08:00:00'));
  for (const expected of ['08:30', '07:59', '05:59']) {
    await settle();
    expect(shown(trips)).toBe(expected);
    trips.slideToPreviousAfter('previous');
  }
});

// The second row needs the slot before midnight, as the 23:50 is under way until 00:10. The third
// shows the limit of the day: the 05:00 isn't reached, so a further step stays at 00:20.
it.each([
  ['2026-03-18T23:50:00', ['2026-03-18T23:40', '2026-03-19T00:20'], '00:20'],
  ['2026-03-19T00:05:00', ['2026-03-18T23:50', '2026-03-19T00:20'], '00:20'],
  ['2026-03-18T21:30:00', ['2026-03-18T21:20', '2026-03-19T00:20', '2026-03-19T05:00'], '00:20'],
])('finds the trips after midnight at %s', async (now, departures, last) => {
  runs(...departures);
  const trips = start(now);
  await trips.open('N1');
  await settle();
  expect(shown(trips)).toBe(departures[0].slice(11));
  trips.slideToPreviousAfter('next');
  await settle();
  trips.slideToPreviousAfter('next');
  expect(shown(trips)).toBe(last);
});

it('has the right day and delay for trips around midnight', async () => {
  runs('21:40', '23:58', '2026-03-19T00:13');
  const trips = start('2026-03-18T23:50:00');
  await trips.open('C3', { stopPoint: { id: 'Gare' }, direction: { id: 'Port' }, stopTime: '2026-03-19T00:13' });
  await settle();
  const found = [trips.slot().toFormat('dd HH')];
  // The slot is that of the tapped 00:13 on the 19th, although it is still the 18th. A minute
  // later the times are due for an update, and 00:13 plus 9 minutes gives 00:22.
  minutesLate = 9;
  vi.setSystemTime('2026-03-18T23:51:00');
  await trips.keepUpToDate();
  expect(trips.currentTrip()[0].dateTimes[trips.activeIndexSlide()].arrival.rtDateTime?.slice(11)).toBe('00:22');
  for (const _ of [1, 2]) {
    trips.slideToPreviousAfter('previous');
    await settle();
    found.push(trips.slot().toFormat('dd HH'));
  }
  expect(found).toEqual(['19 00', '18 22', '18 20']);
});

// Passing Halles at 18:05 towards Gare means leaving Port at 17:55. The request from 18:00 misses
// that trip, so the slot before is loaded as well; the same happens with 08:05 and 07:55.
it('opens with the trip that was tapped at a stop, in its direction and on its day', async () => {
  runs('17:55', '18:20', '2026-03-19T07:55');
  const trips = start('2026-03-18T17:58:00');
  const infos = (stopTime: string) => ({ stopPoint: { id: 'Halles' }, direction: { id: 'Gare' }, stopTime });
  await trips.open('C3', infos('2026-03-18T18:05'));
  expect([trips.currentDirection(), shown(trips), trips.slot().day]).toEqual([1, '17:55', 18]);
  await trips.open('C3', infos('2026-03-19T08:05'));
  expect([shown(trips), trips.slot().day, trips.stopNearestMe()?.stopPoint.id]).toEqual(['07:55', 19, 'Halles']);
});

// The tapped trip ended the evening before, so the line is opened again for the present time. The
// 07:55 is under way until 08:15 but was due at Halles at 08:09, so the 08:30 is the next one
// there.
it('shows the next trip at that stop if the tapped one has already arrived', async () => {
  runs('17:55', '2026-03-19T07:55', '2026-03-19T08:30');
  const trips = start('2026-03-19T08:10:00');
  await trips.open('C3', { stopPoint: { id: 'Halles' }, direction: { id: 'Gare' }, stopTime: '2026-03-18T18:05' });
  expect([trips.currentDirection(), shown(trips), trips.slot().day]).toEqual([1, '08:30', 19]);
});

// In spring the hour from 02:00 is skipped, so that slot starts at 03:00 and lasts 1 hour. In
// autumn the hour is repeated, and the slot lasts 3.
it.each([
  ['2026-03-29T03:30', 'spring', ['00:00 2h', '03:00 1h', '04:00 2h']],
  ['2026-10-25T02:30', 'autumn', ['00:00 2h', '02:00 3h', '04:00 2h']],
])('covers every hour of the night with time slots when the clocks change: %s', (now, _, slots) => {
  // The result needs a time zone with these clock changes, whatever the zone of the machine.
  vi.stubEnv('TZ', 'Europe/Paris');
  const slot = slotStart(now);
  const found = [slotBeside(slot, 'previous', slot), slot, slotBeside(slot, 'next', slot)];
  expect(found.map((one) => one && `${one.toFormat('HH:mm')} ${hoursOf(one)}h`)).toEqual(slots);
});

it('loads a chosen day by its time slots, with the time-zone offset', async () => {
  runs('2026-03-20T08:30');
  const trips = start('2026-03-18T17:42:00');
  await trips.selectNewDate(DateTime.fromISO('2026-03-20T08:00:00'));
  await settle();
  // The 08:30 is the only trip of the first 4 hours, so showing it at once starts the request for
  // the slot from 10:00, which begins a minute early.
  expect(asked().slice(0, 2)).toEqual(['20T08:00 4h', '20T09:59 2h']);
  expect(getByLine.mock.calls[0][0].date).toMatch(/^2026-03-20T08:00:00(Z|[+-]\d\d:\d\d)$/);
});

it('keeps the shown trips after a failed refresh, and offers a retry if there are none', async () => {
  runs('17:30', '17:50');
  const trips = start('2026-03-18T17:42:00');
  await trips.open('C3');
  getByLine.mockRejectedValue(new Error('no network'));
  // A refresh may fail without emptying the list, but a newly chosen day may not keep the trips of
  // the former one.
  await trips.refresh();
  expect([shown(trips), toast.mock.lastCall?.[0]]).toEqual(['17:30', { content: 'schedule.notLoaded' }]);
  await trips.selectNewDate(DateTime.fromISO('2026-03-19T08:00:00'));
  expect([trips.hasFailed(), trips.noDatasForThisHours(), trips.slot().hour]).toEqual([true, true, 8]);
  runs('2026-03-19T08:15');
  await trips.askAgain();
  expect([trips.hasFailed(), shown(trips)]).toEqual([false, '08:15']);
});

it('retries a failed request by itself, and then shows the tapped trip', async () => {
  runs('17:30', '17:50', '2026-03-19T07:40');
  const answer = getByLine.getMockImplementation()!;
  const trips = start('2026-03-18T17:42:00');
  const takeUpAt = async (now: string) => {
    vi.setSystemTime(now);
    await trips.keepUpToDate();
    return [trips.hasFailed(), trips.currentDirection(), shown(trips)];
  };
  getByLine.mockRejectedValue(new Error('silence'));
  await trips.open('C3', { stopPoint: { id: 'Halles' }, direction: { id: 'Gare' }, stopTime: '2026-03-18T18:00' });
  // After 10 seconds the failed request is too recent to be repeated; after 30 it is past the
  // limit of 25. The tapped trip is kept until an answer comes, so the direction changes from 0 to
  // 1 only then.
  expect(await takeUpAt('2026-03-18T17:42:10')).toEqual([true, 0, null]);
  expect(getByLine).toHaveBeenCalledOnce();
  getByLine.mockImplementation(answer);
  expect(await takeUpAt('2026-03-18T17:42:30')).toEqual([false, 1, '17:50']);

  getByLine.mockRejectedValue(new Error('silence'));
  // The 17:50 has ended, so the page opens again in the same direction. That request fails too,
  // and the direction must survive until the next attempt.
  await takeUpAt('2026-03-19T07:30:00');
  getByLine.mockImplementation(answer);
  expect(await takeUpAt('2026-03-19T07:30:30')).toEqual([false, 1, '07:40']);
});

it('updates the delay of the shown trip, and shows since when it is outdated', async () => {
  runs('17:30', '17:50');
  const trips = start('2026-03-18T17:42:00');
  await trips.open('C3');
  await settle();
  const before = trips.shown();
  const expected = () => trips.currentTrip()[1].dateTimes[trips.activeIndexSlide()].arrival.rtDateTime?.slice(11);
  // Second stop of the 17:30: planned at 17:40, expected at 17:44, and at 17:49 once the delay is
  // 9 minutes.
  expect(expected()).toBe('17:44');
  minutesLate = 9;
  await trips.keepUpToDate();
  expect(expected()).toBe('17:44'); // too recent to be loaded again
  vi.setSystemTime('2026-03-18T17:43:00');
  await trips.keepUpToDate();
  expect([expected(), shown(trips), trips.shown()]).toEqual(['17:49', '17:30', before]);
  getByLine.mockRejectedValueOnce(new Error('tunnel'));
  const ages = [];
  for (const time of ['17:44', '17:45']) {
    vi.setSystemTime(`2026-03-18T${time}:00`);
    await trips.keepUpToDate();
    ages.push(trips.oldSince());
  }
  // The failure at 17:44 shows the time of the last success, 17:43; the success at 17:45 clears
  // it.
  expect([expected(), ages]).toEqual(['17:49', ['17:43', null]]);

  getByLine.mockRejectedValueOnce(new Error('tunnel'));
  vi.setSystemTime('2026-03-18T17:46:00');
  await trips.keepUpToDate();
  // The clock hasn't moved since the failure, so only `catchUp` can load again before 25 seconds
  // have passed.
  trips.catchUp();
  expect(trips.oldSince()).toBe('17:45');
  await settle();
  expect(trips.oldSince()).toBeNull();
});

it('keeps the shown trip at a quick return to the page, but not after a longer time', async () => {
  runs('17:30', '17:50', '18:40');
  const trips = start('2026-03-18T17:42:00');
  await trips.open('C3');
  await settle();
  trips.slideToPreviousAfter('next');
  trips.leave();
  minutesLate = 9;
  vi.setSystemTime('2026-03-18T17:43:00');
  // One minute away is within the limit of two, so the 17:50 stays and its times are loaded at
  // once. The later 47 minutes exceed it.
  expect([trips.comeBack(), shown(trips)]).toEqual([true, '17:50']);
  await settle();
  expect(trips.currentTrip()[0].dateTimes[1].arrival.rtDateTime?.slice(11)).toBe('17:59');
  trips.leave();
  vi.setSystemTime('2026-03-18T18:30:00');
  expect(trips.comeBack()).toBe(false);
});

it('shows the next trip in the same direction when the app returns the next morning', async () => {
  runs('17:30', '17:50', '2026-03-19T07:40', '2026-03-19T08:40');
  const trips = start('2026-03-18T17:42:00');
  await trips.open('C3');
  await trips.changeDirection();
  await trips.keepUpToDate();
  vi.setSystemTime('2026-03-19T07:45:00');
  await trips.keepUpToDate();
  // The 07:40 is under way until 08:00, so it comes before the 08:40. The direction is found again
  // by its last stop, as the list is loaded anew.
  expect([shown(trips), trips.currentDirection(), trips.slot().day]).toEqual(['07:40', 1, 19]);
});

// With no trip shown, none can have ended: here the passing of the two-hour slot makes the page
// open again.
it('shows the present trips the next morning if there were none the evening before', async () => {
  runs('2026-03-19T07:40');
  const trips = start('2026-03-18T17:42:00');
  await trips.open('C3');
  expect(shown(trips)).toBeNull();
  vi.setSystemTime('2026-03-19T07:30:00');
  await trips.keepUpToDate();
  expect(shown(trips)).toBe('07:40');
});

it('looks for later trips again after the connection failed', async () => {
  runs('2026-03-19T08:15', '2026-03-19T14:00');
  const trips = start('2026-03-18T17:42:00');
  const answer = getByLine.getMockImplementation();
  getByLine.mockImplementation(async (asked: { duration: number }) => {
    // Only requests for a single slot fail; the first one, over 4 hours, succeeds. A failed slot
    // must not be noted as empty, or the 14:00 could not be found later.
    if (asked.duration === 2) throw new Error('no network');
    return answer?.(asked);
  });
  await trips.selectNewDate(DateTime.fromISO('2026-03-19T08:00:00'));
  await settle();
  expect(trips.haveSlideBeforeAndAfter().after).toBe(false);
  getByLine.mockImplementation(answer!);
  trips.slideToPreviousAfter('next');
  await settle();
  expect([shown(trips), trips.haveSlideBeforeAndAfter().after]).toEqual(['08:15', true]);
});

it('ignores a late answer for a formerly chosen day', async () => {
  runs('08:15', '2026-03-19T08:45');
  const trips = start('2026-03-18T08:00:00');
  // Not awaited, so that the second choice is made while this answer is on its way.
  const late = trips.selectNewDate(DateTime.fromISO('2026-03-18T08:00:00'));
  await trips.selectNewDate(DateTime.fromISO('2026-03-19T08:00:00'));
  await late;
  expect(shown(trips)).toBe('08:45');
});
