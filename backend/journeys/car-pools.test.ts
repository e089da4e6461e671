/*
 * Checks the search for lifts with fixed values for `at` and `now`, first its limits and then its
 * coverage of a second town.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { HOUR, MINUTE, toInstant } from '../timetable/town-time.ts';
import { AUBRANE } from '../town/aubrane.ts';
import { findLifts, type Wish } from './car-pools.ts';

const at = toInstant('2026-03-18T08:00:00');
/**
 * Wide radii, and a `now` long before `at`, so that a test narrows only the limit it is about.
 */
const wish = (more: Partial<Wish>): Wish => ({
  ...{ from: [700, -900], to: [100, 2900], at, now: at - 5 * HOUR },
  ...{ departureRadius: 10_000, arrivalRadius: 10_000, delta: HOUR },
  ...more,
});
const who = (more: Partial<Wish>) => findLifts(wish(more)).map(({ driver }) => driver.id);

test('the search for car pools finds only drivers within its radii and time', () => {
  // The short `delta` matters: if the wide search were cut off at its maximum number of lifts, a
  // driver in `few` could be missing from `all`.
  const [all, few] = [who({ delta: 15 * MINUTE }), who({ delta: 15 * MINUTE, departureRadius: 3000, arrivalRadius: 3000 })];
  assert.ok(few.length > 0 && few.length < all.length && few.every((id) => all.includes(id)));
  // With `now` equal to `at`, nobody may have to set off before `at`.
  for (const { picksUp, leaves } of findLifts(wish({ now: at }))) assert.ok(leaves >= at && picksUp <= at + HOUR);
  const [night, nights] = [toInstant('2026-03-18T03:00:00'), 30 * MINUTE];
  assert.deepEqual(who({ at: night, now: night, delta: nights }), []);
});

test('the search for car pools finds drivers in Aubrane', () => {
  const { 'La Citadelle': from, 'Les Charmilles': to } = AUBRANE.districts;
  assert.notDeepEqual(who({ from, to, departureRadius: 3000, arrivalRadius: 3000 }), []);
});
