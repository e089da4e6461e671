/*
 * Pins the pace of the turn: its length in frames and its slowing.
 */
import { nextAngle, speedAt } from './turn';

it.each([
  [1, 105],
  [2, 52],
])('turns the spinner, at %s turns per second, once in %s frames', (turnsPerSecond, frames) => {
  let [angle, count] = [0, 0];
  // An angle lower than the one before means that the turn has passed 360 degrees.
  for (let next = 0; next >= angle; count++) [angle, next] = [next, nextAngle(next, turnsPerSecond)];
  expect(count).toBe(frames);
});

it('slows the spinner down after a quarter turn', () => {
  // At 225 degrees, halfway through the slow zone, 0.8 × 0.5 is taken off: 6 × 0.6 = 3.6 degrees a
  // frame.
  expect([0, 90, 225].map((angle) => speedAt(angle, 1) / 60)).toEqual([6, 6, 3.6]);
});
