/*
 * Checks the timetable from service days up to pages of departures, mostly on fixed dates in March
 * 2026 so that weekdays and the spring clock change are known. Trips come from `routesOf` and
 * `tripsOfDay`. The later tests pass their own `now` to the real-time functions, so results don't
 * depend on when they run. Delays derive from trip ids, which makes them repeatable too.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { LINES, type TownLine } from '../town/lines.ts';
import { STOPS } from '../town/stops.ts';
import { pageOfPassages } from './passages.ts';
import { callTimes, expectedTimes } from './real-time.ts';
import { DAY, dayOf, HOUR, MINUTE, toInstant, toText } from './town-time.ts';
import { routesOf, tripsLeaving, tripsOfDay } from './trips.ts';

const lineCalled = (name: string): TownLine => LINES.find((line) => line.name === name) ?? assert.fail(name);
const [wayThere] = routesOf(lineCalled('Ligne A'));
assert.ok(wayThere);
/**
 * Noon lies well inside the calendar day, so `dayOf` picks the intended one whatever the offset.
 * `leaves` is the earliest stop actually served, which can be later than the time at the route's
 * first stop.
 */
const departuresOf = (date: string) =>
  tripsOfDay(wayThere, dayOf(toInstant(`${date}T12:00:00`))).map(({ leaves }) => toText(leaves));

test('the trips after midnight belong to the service day before', () => {
  const wednesday = departuresOf('2026-03-18');
  assert.equal(wednesday[0], '2026-03-18T04:45:00+01:00');
  assert.equal(wednesday.at(-1), '2026-03-19T00:30:00+01:00');
  // The second to last part of a trip id is its service date. A 00:30 departure on the 19th
  // therefore still has to carry 2026-03-18.
  assert.deepEqual(
    tripsLeaving(wayThere, toInstant('2026-03-19T00:00:00'), toInstant('2026-03-19T04:00:00')).map(({ id }) =>
      id.split(':').at(-2),
    ),
    Array(wednesday.filter((time) => time.startsWith('2026-03-19')).length).fill('2026-03-18'),
  );
});

test('the departures on a Sunday when the clocks change are at the same times as on other Sundays', () => {
  const times = (date: string) => departuresOf(date).map((time) => time.slice(11, 16));
  // Compares only the "HH:MM" part, since the offset in the full text differs between these
  // Sundays.
  for (const sunday of ['2026-03-29', '2026-10-25']) assert.deepEqual(times(sunday), times('2026-03-22'));
  // Covers a time written with a space and no offset: at 8:00 the town is already at +02:00, hence
  // 6:00 UTC.
  assert.equal(toInstant('2026-03-29 08:00:00'), Date.parse('2026-03-29T06:00:00Z'));
});

test('adjacent periods contain each trip exactly once', () => {
  const day = toInstant('2026-03-28T00:00:00');
  for (const route of LINES.flatMap(routesOf)) {
    // 24 windows of two hours make exactly 48 hours. The clocks go forward on the 29th, so the
    // last window ends at 1:00 local time on the 30th. A trip leaving right on a border belongs to
    // the later window, because `from` is included and `to` is not.
    const windows = Array.from({ length: 24 }, (_, index) =>
      tripsLeaving(route, day + index * 2 * HOUR, day + (index + 1) * 2 * HOUR),
    );
    assert.deepEqual(windows.flat(), tripsLeaving(route, day, day + 2 * DAY), route.id);
  }
});

test('the expected times of a trip are in order, and don’t change once they have passed', () => {
  const trips = ['Ligne A', 'Ligne C1', 'Ligne 30'].flatMap((name) => {
    return routesOf(lineCalled(name)).flatMap((route) => tripsOfDay(route, dayOf(toInstant('2026-03-18T12:00:00'))));
  });
  const shares = { REALTIME: 0, BASE_SCHEDULE: 0 };
  for (const trip of trips) {
    // Halfway through a trip some stops usually lie behind and others ahead, and the time is
    // always inside the period in which delays are reported.
    const middle = (trip.leaves + trip.arrives) / 2;
    const seen = [0, 1, 2, 3, 4].map((minutes) => ({
      now: middle + minutes * MINUTE,
      times: expectedTimes(trip, middle + minutes * MINUTE),
    }));
    // Skipped stops are always marked BASE_SCHEDULE, so the first stop with a planned time has to
    // decide.
    shares[callTimes(trip, middle).find(({ arrival }) => arrival.baseDateTime)?.arrival.dataFreshness ?? 'BASE_SCHEDULE']++;
    // Compares identity on purpose: `expectedTimes` returns the `planned` array itself without a
    // report, and a new array otherwise.
    if (seen[0]?.times === trip.planned) continue; // a vehicle that never reports its delay
    for (const [index, { now, times }] of seen.entries()) {
      const calls = times.filter((time) => time !== null);
      assert.deepEqual(
        calls,
        calls.toSorted((a, b) => a - b),
        trip.id,
      );
      // Forecasts are never earlier than `now`, so this strict comparison keeps only times that
      // have really passed. The next snapshot is cut at the same `now`.
      const past = (all: (number | null)[]) => all.filter((time) => time !== null && time < now);
      if (index < 4) assert.deepEqual(past(seen[index + 1]?.times ?? []), past(times), trip.id);
    }
  }
  // About 18% of vehicles are silent, so the bounds of 10% and 50% leave room for chance.
  assert.ok(shares.BASE_SCHEDULE > trips.length / 10 && shares.REALTIME > trips.length / 2, JSON.stringify(shares));
});

test('the pages of a stop’s departures follow one another through the weekend without a gap', () => {
  const now = toInstant('2026-03-20T20:00:00');
  const stop = STOPS.find(({ name }) => name === 'Place du Marché') ?? assert.fail();
  const lines = [lineCalled('Navette Centre'), lineCalled('Ligne C3')];
  const common = { stop, lines, kind: 'departures', now, days: 7 } as const;
  const all = pageOfPassages({ ...common, from: now, limit: 400 });
  const pages: typeof all = [];
  for (let from = now; pages.length < all.length;) {
    const page = pageOfPassages({ ...common, from, limit: 20 });
    // Also stops the loop from going on without progress if a page comes back empty.
    assert.ok(page.length >= 20);
    pages.push(...page);
    // A page never ends between vehicles less than a minute apart, so adding a minute neither
    // skips nor repeats one. `now` stays fixed to keep the delays equal across pages.
    from = toInstant(page.at(-1)?.stopDateTime.arrival.rtDateTime ?? '') + MINUTE;
  }
  const names = (passages: typeof all) => passages.map(({ trip }) => trip.id);
  // The last page may run past the end of `all`, hence the slice.
  assert.deepEqual(names(pages).slice(0, all.length), names(all));
  assert.ok(new Set(names(all).map((id) => id.split(':').at(-2))).size > 3);
});
