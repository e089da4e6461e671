/*
 * Checks that the stars add up to five, and that a rating of 0 or null gives none.
 */
import { getDriverRating } from './driver-rating';

it.each([
  [4.5, '4 1 0'],
  [3.7, '3 1 1'],
  [4, '4 0 1'],
  [0.3, '0 1 4'],
  [5, '5 0 0'],
  [0, ''],
  [null, ''],
])('draws a driver’s rating of %s with full, half and empty stars: %s', (rating, stars) => {
  expect(Object.values(getDriverRating(rating) ?? {}).join(' ')).toBe(stars);
});
