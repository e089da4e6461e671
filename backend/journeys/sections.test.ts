/*
 * Runs whole questions through the planner against the town's own lines, stops and bike stations,
 * then checks the sections that come out. Most cases go through `find`, which fixes the present at
 * eight on a Wednesday, while the minibus case builds its own question so that the present moves
 * with the hour asked for. Results therefore depend on the seeded timetable as well as on the
 * code.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { POIS } from '../poi/poi.seed.ts';
import type { PublicTransportSection } from '../schema.generated.ts';
import { startOfDay, dayOf, HOUR } from '../timetable/town-time.ts';
import type { Spot } from '../town/ground.ts';
import { LINES } from '../town/lines.ts';
import { STOPS } from '../town/stops.ts';
import { callMinibus, isServed } from './on-call.ts';
import { addressAt } from './places.ts';
import { findPlans } from './plans.ts';
import { orderOf } from './question.ts';
import { sectionsOf } from './sections.ts';

/**
 * A misspelt stop name fails the test with that name, instead of passing undefined to the planner.
 */
const spotOf = (name: string) => STOPS.find((stop) => stop.name === name)?.spot ?? assert.fail(name);
/**
 * Parsed from noon UTC, so that the local time zone can't easily move it to a neighbouring date.
 */
const WEDNESDAY = startOfDay(dayOf(Date.parse('2026-03-18T12:00:00Z')));

function find(from: Spot, to: Spot, { at = WEDNESDAY + 8 * HOUR, bikesAsOne = false, lines = LINES, pois = POIS } = {}) {
  // `now` stays at 8:00 even if `at` is later, which lets a test ask about a time whose delays
  // aren't known yet.
  const question = { from, to, at, now: WEDNESDAY + 8 * HOUR, direction: 1 as const, lines, pois };
  const plans = findPlans({ ...question, wheelchair: false, speed: 1.2, longestWalk: 1500 }, orderOf('DEFAULT'));
  return plans.map((plan) => sectionsOf(plan, { from: addressAt(from), to: addressAt(to), bikesAsOne }, question.now));
}
type Ride = Pick<PublicTransportSection, 'code' | 'commercialMode'> & { stopDateTimes: { stopPoint: { id: string } }[] };
/**
 * Only public transport sections are given `stopDateTimes`, so its presence tells a ride from the
 * rest.
 */
const isRide = <T extends object>(section: T): section is T & Ride => 'stopDateTimes' in section;

test('the sections of a journey follow one another without a gap, and a ride begins and ends at stops of its line', () => {
  const journeys = find([1200, 900], [200, -2200]);
  // Makes sure that a wait occurs at all, or the checks below could pass without having covered
  // one.
  assert.ok(journeys.some((sections) => sections.some(({ transferType }) => transferType === 'WAITING')));
  for (const sections of journeys)
    for (const [index, section] of sections.entries()) {
      const before = sections[index - 1];
      assert.ok(!before || before.arrivalDateTime === section.departureDateTime);
      assert.ok(!before || before.to?.id === section.from?.id);
      if (!isRide(section)) continue;
      const stops = section.stopDateTimes.map(({ stopPoint }) => stopPoint.id);
      // Holds because the list of stops and the section's ends are taken from the same two stop
      // indexes, both included.
      assert.deepEqual([stops[0], stops.at(-1)], [section.from?.id, section.to?.id]);
      assert.ok((section.geojson as { properties: { length: number }[] }).properties[0].length > 200);
    }
});

test('a ride on a shared bike has sections for rent, ride and return, or a single one if asked for', () => {
  // Without lines there are no rides. The planner keeps a bike only if it is at least three
  // minutes quicker than walking, so the bike comes first.
  const kinds = (bikesAsOne: boolean) =>
    find([700, -900], [60, 800], { lines: [], bikesAsOne })[0].map((one) => one.transferType);
  assert.deepEqual(kinds(false), ['STREET_NETWORK', 'BSS_RENT', 'STREET_NETWORK', 'BSS_PUT_BACK', 'STREET_NETWORK']);
  assert.deepEqual(kinds(true), ['STREET_NETWORK', 'BSS_SECTIONS', 'STREET_NETWORK']);
});

test('a section has its line’s delay alert, but none that isn’t published yet, and the funicular has no line code', () => {
  const ride = (code: string, from: string, to: string, hours: number) => {
    // With a single line and no bikes, the first ride found must be on the line under test.
    const lines = LINES.filter((line) => line.code === code);
    const steps = find(spotOf(from), spotOf(to), { at: WEDNESDAY + hours * HOUR, lines, pois: [] }).flat();
    return steps.filter(isRide)[0] ?? assert.fail();
  };
  // Hour 32 is eight o'clock on Thursday, a full day after the fixed present.
  const funicular = ride('F', 'Funiculaire Bas', 'Funiculaire Haut', 32);
  assert.deepEqual([funicular.code, funicular.commercialMode, funicular.alerts], ['', 'Funiculaire', []]);
  const bus = ride('C3', 'Les Vignes', 'Campus Sciences', 8);
  assert.equal(bus.alerts?.length, 1);
  assert.match(bus.alerts?.[0].alertHeaderText ?? '', /retard/);
});

test('a minibus on demand is offered to the outskirts when no line runs', () => {
  const beauregard = spotOf('Beauregard');
  const ask = (to: Spot, hour: number) => {
    const at = WEDNESDAY + hour * HOUR;
    const ends = { from: spotOf('Port Fluvial'), to, at, now: at, direction: 1 as const, lines: LINES, pois: [] };
    const question = { ...ends, wheelchair: false, speed: 1.2, longestWalk: 1500 };
    // The present equals the time asked for here, so no plan is dropped for leaving in the past.
    return { question, isNeeded: !isServed(findPlans(question, orderOf('DEFAULT')), question) };
  };
  // Hour 26 is two o'clock on Thursday morning.
  assert.deepEqual(
    [14, 23, 26].map((hour) => ask(beauregard, hour).isNeeded),
    [false, false, true],
  );
  const { question } = ask(beauregard, 26);
  const plan = callMinibus(question) ?? assert.fail();
  // The minibus leaves a whole number of half hours from the time asked for, such as 2:00 or 2:30.
  assert.equal((plan.leaves - question.at) % (HOUR / 2), 0);
  const [step] = sectionsOf(plan, { from: addressAt(question.from), to: addressAt(beauregard), bikesAsOne: true }, question.now);
  assert.deepEqual([step.transferType, 'label' in step && step.label], ['ON_DEMAND_TRANSPORT', 'TAD']);
  // The hour is the same as above, so it is the destination that rules the minibus out.
  assert.equal(callMinibus(ask(spotOf('Théâtre'), 26).question), null);
});
