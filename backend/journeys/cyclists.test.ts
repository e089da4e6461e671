/*
 * Checks what `bikeWays` returns for fixed pairs of spots: that a route there mirrors the route
 * back, and that the rider's profile and an e-bike change the numbers. Each test looks at the
 * first route alone, which is the fastest one, as routes come sorted by seconds.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { GeoveloProfile } from '../schema.generated.ts';
import type { Spot } from '../town/ground.ts';
import { bikeWays } from './cyclists.ts';

const PORT: Spot = [700, -900];
const STATION: Spot = [60, 800];
const HILL: Spot = [-2200, 2000];

test('a bike route climbs as much as the route back descends', () => {
  const [there] = bikeWays(PORT, HILL, 'MEDIAN', false);
  const [back] = bikeWays(HILL, PORT, 'MEDIAN', false);
  const rounded = (...metres: number[]) => metres.map(Math.round);
  assert.ok(there.up > 80 && there.seconds > back.seconds && there.calories > back.calories);
  // Height gained one way is lost on the way back, so `up` and `down` swap places in the
  // comparison.
  assert.deepEqual(rounded(there.up, there.down, there.metres), rounded(back.down, back.up, back.metres));
});

test('a bike route depends on the rider’s experience, and an e-bike takes less time and strength', () => {
  const first = (profile: GeoveloProfile, eBike = false, to = STATION) => bikeWays(PORT, to, profile, eBike)[0];
  assert.ok(first('BEGINNER').seconds > first('MEDIAN').seconds && first('MEDIAN').seconds > first('EXPERT').seconds);
  assert.ok(first('BEGINNER').apart > first('EXPERT').apart);
  const [own, assisted] = [first('MEDIAN', false, HILL), first('MEDIAN', true, HILL)];
  assert.ok(assisted.seconds < own.seconds && assisted.calories < own.calories);
});
