/*
 * Checks the map from both ends: finished tiles are decoded and compared with what the style asks
 * for, and house outlines are tested against streets and water before they become tiles.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { VectorTile } from '@mapbox/vector-tile';
import { PbfReader } from 'pbf';
import { between } from '../../town/ground.ts';
import { isNear } from '../../town/shapes.ts';
import { PAVEMENT, streetsOf, TOWNS } from '../../town/streets.ts';
import { isWet } from '../../town/water.ts';
import { housesOf } from './houses.ts';
import { mapStyle } from './style.ts';
import { tileAt } from './tiles.ts';

/** Tiles from the whole country, with a lake and a village, down to the town hall’s front door. */
const TILES = [
  '8/131/89',
  '10/527/359',
  '11/1054/719',
  '12/2107/1440',
  '12/2108/1439',
  '13/4216/2879',
  '14/8433/5758',
  '15/16867/11517',
  '16/33733/23036',
  '18/134935/92147',
];

test('the map’s tiles are smaller than 70 kB, and contain every layer that the style draws', () => {
  // Gathers layer and kind over all tiles, because no single zoom level has to show everything. A
  // feature without a kind leaves an empty one, as in houses followed by a space.
  const drawn = new Set<string>();
  for (const [name, ...place] of TILES.map(
    (tile) => [tile, ...tile.split('/').map(Number)] as [string, number, number, number],
  )) {
    const tile = tileAt(...place);
    // The lower limit catches tiles that are nearly empty.
    assert.ok(tile.length > 400 && tile.length < 70_000, `${name}: ${tile.length} bytes`);
    for (const layer of Object.values(new VectorTile(new PbfReader(tile)).layers)) {
      for (let index = 0; index < layer.length; index++)
        drawn.add(`${layer.name} ${layer.feature(index).properties['kind'] ?? ''}`);
    }
  }
  const wanted = mapStyle('').layers.flatMap((layer) => {
    // Expects the list of kinds at the second place of the filter's third part. A filter of
    // another form would break the lookup below.
    const { 'source-layer': source, filter } = layer as {
      'source-layer'?: string;
      filter?: [string, unknown, [string, string[]]];
    };
    // A layer without a source, such as a background, asks for nothing. One without a filter asks
    // for features with no kind, written the same way as above.
    return source ? (filter?.[2][1] ?? ['']).map((kind) => `${source} ${kind}`) : [];
  });
  // Comparing the missing kinds with an empty list makes a failure print their names.
  assert.deepEqual(
    wanted.filter((kind) => !drawn.has(kind)),
    [],
  );
});

test('the houses on the map overlap neither streets nor water', () => {
  for (const town of TOWNS) {
    const streets = streetsOf(town);
    const houses = housesOf(town, streets);
    assert.ok(houses.length > 5000);
    // Testing each house against each street is slow, so one in 40 is taken, which is at least 126
    // a town. Only the middle of the house is tested, against the pavement's distance for that
    // kind of street.
    for (const [a, , c] of houses.filter((_, index) => index % 40 === 0)) {
      const middle = between(a, c, 0.5);
      assert.ok(!isWet(town, middle) && !streets.some(({ way, kind }) => isNear(way, middle, PAVEMENT[kind])), String(middle));
    }
  }
});
