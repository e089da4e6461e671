/*
 * Checks the plans of `findPlans` against rules rather than a fixed list of journeys. Places drawn
 * by `chance` cover the general rules, and named spots the order of results, the search by
 * arrival, modes, bikes and walks. `ask` builds the questions, and small helpers read rides and
 * line codes from plans. A last test measures the time of a search.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { POIS } from '../poi/poi.seed.ts';
import { pointsAlong } from '../stops/stop-points.ts';
import { nextPassages } from '../timetable/passages.ts';
import { toInstant, toText } from '../timetable/town-time.ts';
import { chance } from '../town/chance.ts';
import { AUBRANE } from '../town/aubrane.ts';
import type { Spot } from '../town/ground.ts';
import { LINES } from '../town/lines.ts';
import { OSTREL } from '../town/ostrel.ts';
import { nearestOn } from '../town/shapes.ts';
import { STREETS } from '../town/streets.ts';
import { crossesRiver } from '../town/water.ts';
import type { Leg, Plan } from './legs.ts';
import { changesOf, findPlans } from './plans.ts';
import { isInReach, linesOfModes, orderOf } from './question.ts';
import type { Question } from './search.ts';

/**
 * Metres east and north of the town hall at [0, 0]: the port is 700 east and 900 south of it.
 */
const PORT: Spot = [700, -900];
const STATION: Spot = [60, 800];
const NORTH: Spot = [100, 2900];
const WEST: Spot = [-2500, -100];
const HILL: Spot = [-3000, 2500];
const FAR_OUT: Spot = [-5500, 5500];

/**
 * `now` equals the requested time unless `more` changes it, as `more` is spread last. `speed` is
 * in metres a second and `longestWalk` in seconds.
 */
const ask = (from: Spot, to: Spot, time: string, more: Partial<Question> = {}): Question => {
  const at = toInstant(time);
  return {
    ...{ from, to, at, now: at, direction: 1, lines: LINES, pois: [], wheelchair: false, speed: 1.2, longestWalk: 1500 },
    ...more,
  };
};
const ridesOf = ({ legs }: Plan) => legs.flatMap((leg) => (leg.kind === 'ride' ? [leg] : []));
const codesOf = (plan: Plan) => ridesOf(plan).map(({ ride }) => ride.trip.route.line.code);

/** Whether a leg crosses the river on a bridge only. */
function staysDry(leg: Leg): boolean {
  if (leg.kind === 'ride') return true;
  // The first spot is paired with itself. A piece that crosses the river passes only if its middle
  // lies within a metre of a street, as it does on a bridge.
  return leg.way.spots.every((spot, index, spots) => {
    const before = spots[index - 1] ?? spot;
    const middle: Spot = [(before[0] + spot[0]) / 2, (before[1] + spot[1]) / 2];
    return !crossesRiver(OSTREL, before, spot) || STREETS.some(({ way }) => nearestOn(way, middle).metres < 1);
  });
}

/**
 * No better in any of the four respects. Two plans with equal values are worse than each other, so
 * this also finds duplicates; without the first condition each plan would be worse than itself.
 */
const isWorse = (plan: Plan, other: Plan) =>
  plan !== other &&
  plan.leaves <= other.leaves &&
  plan.arrives >= other.arrives &&
  plan.rides >= other.rides &&
  plan.walked >= other.walked;

const MOMENTS = {
  'on a working morning': '2026-03-18T08:02:00',
  tonight: '2026-03-18T21:40:00',
  'after midnight': '2026-03-19T00:20:00',
  'in the dead of night': '2026-03-19T02:40:00',
  'early on a Sunday': '2026-03-22T06:10:00',
  'while the clocks change': '2026-03-29T01:50:00',
};

for (const [when, time] of Object.entries(MOMENTS))
  test(`journeys are found between any two places ${when}, and agree with the departures of the stops`, () => {
    for (let number = 0; number < 24; number++) {
      // From -3500 to 3500 metres, so a chance of 0.9 gives 2800. The number in the text gives
      // each round its own places.
      const luck = (what: string) => (chance(`${what} ${number}`) - 0.5) * 7000;
      const direction = number % 2 ? 1 : -1;
      // Together with the direction this makes all four combinations within the first four rounds.
      const wheelchair = number % 3 === 0;
      const question = ask([luck('a'), luck('b')], [luck('c'), luck('d')], time, { direction, wheelchair });
      const about = `${question.from} ${question.to} ${direction}`;
      const plans = findPlans(question, orderOf('DEFAULT'));
      assert.ok(plans.length > 0 && plans.length <= 6, about);
      for (const plan of plans) {
        assert.ok(direction === 1 ? plan.leaves >= question.at : plan.arrives <= question.at, about);
        // Legs may have waiting time between them but must not overlap.
        assert.ok(
          plan.legs.every((leg, index, legs) => !index || leg.leaves >= legs[index - 1].arrives),
          about,
        );
        assert.ok(plan.legs.every(staysDry), about);
        // Plans without a ride are exempt, and are not held against the others either.
        assert.ok(plan.rides === 0 || !plans.some((other) => other.rides > 0 && isWorse(plan, other)), about);
        for (const { ride, leaves } of ridesOf(plan)) {
          const { route } = ride.trip;
          const passages = nextPassages({
            ...{ stop: route.stops[ride.from], lines: [route.line], kind: 'departures', limit: 9 },
            ...{ from: leaves, now: question.now },
          });
          // Found by identity, so the plan and the departures must share the same trip object. A
          // trip that is not among the departures fails the next check too, as `undefined` equals
          // no time.
          const passage = passages.find(({ trip }) => trip === ride.trip);
          assert.equal(passage?.stopDateTime.departure.rtDateTime, toText(leaves), about);
          const points = pointsAlong(route);
          assert.ok(!wheelchair || [ride.from, ride.to].every((index) => points[index].wheelchairBoarding), about);
        }
      }
    }
  });

test('the first journey is the best one by the requested criterion', () => {
  const about = (from: Spot, to: Spot, algorithm: Parameters<typeof orderOf>, time = '2026-03-18T08:02:00') =>
    findPlans(ask(from, to, time), orderOf(...algorithm));
  for (const [from, to] of [
    [PORT, STATION],
    [NORTH, WEST],
    [HILL, PORT],
  ]) {
    const least = (plans: Plan[], key: (plan: Plan) => number) => assert.equal(key(plans[0]), Math.min(...plans.map(key)));
    // In whole minutes, so journeys that arrive within the same minute count as equal.
    const arrival = ({ arrives }: Plan) => Math.floor(arrives / 60_000);
    least(about(from, to, ['DEFAULT']), arrival);
    least(about(from, to, ['DEFAULT', { orderBy: 'FASTEST_ARRIVAL' }]), arrival);
    least(about(from, to, ['MIN_TRANSFERS']), changesOf);
    // In steps of 50 metres: 95 and 120 both give 2.
    least(about(from, to, ['MIN_WALKING']), ({ walked }) => Math.round(walked / 50));
  }
});

test('a search by arrival time finds a journey that leaves no earlier than the one found by departure time', () => {
  for (const [from, to] of [
    [PORT, NORTH],
    [WEST, STATION],
    [FAR_OUT, PORT],
  ]) {
    const now = '2026-03-18T17:31:00';
    const [soonest] = findPlans(ask(from, to, now), orderOf('DEFAULT', { orderBy: 'FASTEST_ARRIVAL' }));
    // The journey found first arrives just in time for this search, so the best answer has no
    // reason to leave earlier.
    const back = findPlans(ask(from, to, now, { at: soonest.arrives, direction: -1 }), orderOf('DEFAULT'));
    assert.ok(back[0].leaves >= soonest.leaves);
  }
});

test('the journeys obey the chosen modes, the use of bikes and the longest walk', () => {
  const time = '2026-03-18T08:02:00';
  const find = (more: Partial<Question>, from = NORTH, to = WEST) => findPlans(ask(from, to, time, more), orderOf('DEFAULT'));
  // Sets ignore order and repeats: both lines must turn up, and no other.
  assert.deepEqual(new Set(find({ lines: linesOfModes(LINES, ['TRAMWAY']) }).flatMap(codesOf)), new Set(['A', 'B']));

  const withBikes = find({ pois: POIS });
  const onBike = withBikes.filter(({ legs }) => legs.some(({ kind }) => kind === 'bike'));
  assert.ok(onBike.length > 0 && withBikes.length - onBike.length >= 3);
  assert.ok(find({ pois: POIS, lines: [] }).every(({ rides }) => !rides));

  const walks = (longestWalk: number) =>
    find({ longestWalk }).flatMap(({ legs }) => legs.flatMap((leg) => (leg.kind === 'walk' ? [leg.duration / 1000] : [])));
  assert.ok(Math.max(...walks(240)) <= 240);
  // The nearest stop is used even if it is farther than the longest walk.
  assert.ok(find({ longestWalk: 240 }, FAR_OUT).every(({ rides, walked }) => rides && walked > 4000));
  assert.deepEqual([FAR_OUT, [6000, 6000] as Spot, AUBRANE.middle].map(isInReach), [true, false, true]);
});

test('half of all searches for journeys take less than 50 ms', () => {
  const times = Array.from({ length: 40 }, (_, number) => {
    const luck = (what: string) => (chance(`${what} ${number}`) - 0.5) * 6000;
    // CPU time, given in microseconds, is less affected by other processes than the clock.
    const started = process.cpuUsage();
    findPlans(ask([luck('e'), luck('f')], [luck('g'), luck('h')], '2026-03-18T17:31:00', { pois: POIS }), orderOf('DEFAULT'));
    return process.cpuUsage(started).user / 1000;
  });
  // The 21st of 40 sorted times, so below 50 ms means that more than half of the searches are.
  const median = times.sort((a, b) => a - b)[20];
  assert.ok(median < 50, `${median} ms`);
});
