/*
 * Checks the generated towns as a whole: routes against streets and rivers, then addresses against
 * the search in both directions.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { shapeOf } from '../stops/stop-points.ts';
import { routesOf } from '../timetable/trips.ts';
import { AUBRANE_LINES } from './aubrane-lines.ts';
import { toPosition, toSpot } from './ground.ts';
import { LINES } from './lines.ts';
import { findAddresses, nearestAddress } from './search.ts';
import { mainStreets } from './plan.ts';
import { nearestOn } from './shapes.ts';
import { streetsOf, townAt, TOWNS } from './streets.ts';
import { crossesRiver, isWet } from './water.ts';

const ROADS = TOWNS.flatMap(mainStreets);
const metresToStreet = (position: [number, number]) =>
  Math.min(...ROADS.map(({ way }) => nearestOn(way, toSpot(position)).metres));

test('the lines on the map follow streets and cross the river by bridges', () => {
  let bridges = 0;
  for (const route of [...LINES, ...AUBRANE_LINES].filter(({ mode }) => mode !== 'FUNICULAR').flatMap(routesOf)) {
    const shape = shapeOf(route);
    // Compared as text, since equal positions may be separate arrays.
    for (const { name, position } of route.stops)
      assert.ok(
        shape.some((one) => String(one) === String(position)),
        name,
      );
    for (const [index, position] of shape.entries()) {
      // The first position is paired with itself, so it can't count as a crossing.
      const before = shape[index - 1] ?? position;
      // Both ends of a shortcut may lie on streets, but its middle wouldn't.
      const middle: [number, number] = [(before[0] + position[0]) / 2, (before[1] + position[1]) / 2];
      assert.ok(metresToStreet(middle) < 1, `${route.id} leaves the street near ${middle}`);
      if (crossesRiver(townAt(toSpot(before)), toSpot(before), toSpot(position))) bridges++;
    }
  }
  // Shows that the crossing check really finds something.
  assert.ok(bridges > 20);
});

test('the position of an address isn’t in the water, and leads back to its street or to the other one at a corner', () => {
  for (const town of TOWNS) {
    // Takes every ninth street to limit the work.
    for (const { name } of streetsOf(town).filter((_, index) => index % 9 === 0)) {
      // Searching from the centre of the town puts its own addresses first, ahead of streets with
      // the same name elsewhere.
      const [{ position }] = findAddresses(`5 ${name}`, toPosition(town.middle));
      assert.ok(!isWet(town, toSpot(position)), name);
      const told = streetsOf(town).find((street) => street.name === nearestAddress(position)?.street);
      // A door is up to 14 metres from the middle of its street, so 15 allows for the other street
      // at a corner.
      assert.ok(told && (told.name === name || nearestOn(told.way, toSpot(position)).metres < 15), `${name}: ${told?.name}`);
    }
  }
});
