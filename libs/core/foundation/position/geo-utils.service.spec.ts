/*
 * Checks distances, the last stop passed and the centre of two positions with the real geometry
 * code, on coordinates small enough to verify by hand.
 */
import { GeoUtilsService } from './geo-utils.service';

const geo = new GeoUtilsService();

it.each([
  [[5.3, 47], [5.3, 47], 0],
  [[0, 0], ['0', '1'], 111195.08],
  [['2.35', '48.85'], [5.3, 47], 301012.01],
])('measures %j to %j: %d m', (from, to, metres) => expect(geo.getDistanceBetweenTwoPointNew(from, to)).toBeCloseTo(metres, 1));

it('refuses a point that has no numbers', () => {
  expect(() => geo.getDistanceBetweenTwoPointNew(['', 'east'], [1, 2])).toThrow();
});

describe('the stop nearest to a position', () => {
  // The stops lie on a meridian at latitudes 0, 1 and 2. Their coordinates start with the
  // longitude, whereas the positions below start with the latitude.
  const [a, b, c] = [
    [0, 0],
    [0, 1],
    [0, 2],
  ].map((coordinates) => ({ stopPoint: { coord: { coordinates } } }));

  it.each([
    ['before the first stop', [-1, 0], 0],
    ['between the last two', [1.4, 0.1], 1],
    ['at the terminus', [2, 0], 2],
  ])('is found %s', (_, position, index) => {
    expect(geo.findNearest(position, [a, b, c])).toEqual({ stop: [a, b, c][index], index });
  });

  it('is the only stop of a line, and an empty line throws', () => {
    const only = { stop: { coord: { coordinates: [9, 9] } } };
    expect(geo.findNearest([0, 0], [only])).toEqual({ stop: only, index: 0 });
    expect(() => geo.findNearest([0, 0], [])).toThrow();
  });
});

it('finds the centre between two positions', () => expect(geo.getCenter([0, 0], [2, 4]).geometry.coordinates).toEqual([1, 2]));
