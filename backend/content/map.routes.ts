/*
 * Answers with a complete map style that carries the town's shapes inside it as GeoJSON. The
 * shapes are laid out once, while the module loads: spots given as east and north offsets go
 * through toPosition, and each feature gets a kind. The layers then pick their features by kind,
 * or by the presence of a name for the lettering, so a new kind shows only once a layer filters
 * for it.
 */
import { route } from '../route.ts';
import { toPosition, type Spot } from '../town/ground.ts';
import { STREETS } from '../town/streets.ts';

type Geometry = { type: 'LineString'; coordinates: unknown } | { type: 'Polygon'; coordinates: unknown };

/**
 * Without a name, the property is undefined and JSON drops it, so the names layer's has filter
 * passes the feature by.
 */
const feature = (kind: string, geometry: Geometry, name?: string) => ({ type: 'Feature', properties: { kind, name }, geometry });
/**
 * GeoJSON wants a ring that ends where it starts, so the first spot is repeated: the 24 spots of a
 * rim become 25 positions.
 */
const polygon = (...spots: Spot[]): Geometry => ({
  type: 'Polygon',
  coordinates: [[...spots, spots[0]].map((spot) => toPosition(spot as Spot))],
});

/** The rim of a rounded patch of ground. */
const rim = ([east, north]: Spot, reach: number) =>
  Array.from({ length: 24 }, (_, step): Spot => {
    const angle = (step * Math.PI) / 12;
    // Three bulges on the way round, between 0.86 and 1.14 times the reach: 86 to 114 for a reach
    // of 100. Adding east turns the bulges, so patches in different places differ in shape.
    const own = reach * (1 + 0.14 * Math.sin(3 * angle + east));
    // The factor 0.7 flattens the patch from north to south.
    return [east + own * Math.cos(angle), north + 0.7 * own * Math.sin(angle)];
  });
const patch = (middle: Spot, reach: number) => polygon(...rim(middle, reach));

/**
 * Runs from west to east. The river is a line, and its breadth comes from the style's line width.
 */
const RIVER: Spot[] = [
  [-6000, -2400],
  [-2700, -1250],
  [-1200, -560],
  [-300, -300],
  [300, -300],
  [1100, -470],
  [2400, -950],
  [6000, -1250],
];

/**
 * The five lane rings are lines, not polygons, so they repeat their first spot themselves to
 * close. Rim gives the same spots for the same arguments, which makes the second call match the
 * first.
 */
const town = {
  type: 'FeatureCollection',
  features: [
    feature('park', patch([-60, 1640], 260)),
    feature('park', patch([-860, -140], 150)),
    feature('park', patch([2500, 260], 340)),
    feature('park', patch([-2900, 2500], 700)),
    feature('water', patch([-2700, -2900], 620), 'Lac d’Ostrel'),
    feature('river', { type: 'LineString', coordinates: RIVER.map(toPosition) }, 'La Vouzelle'),
    ...[430, 1000, 1500, 2200, 3000].map((reach) =>
      feature('lane', {
        type: 'LineString',
        coordinates: rim([0, 0], reach)
          .concat([rim([0, 0], reach)[0] as Spot])
          .map(toPosition),
      }),
    ),
    feature('square', patch([0, 0], 90)),
    ...STREETS.map(({ name, from, to }) =>
      feature('street', { type: 'LineString', coordinates: [from, to].map(toPosition) }, name),
    ),
  ],
};

/** Wider by so much from one zoom level to the next that a street keeps its width on the ground. */
const metres = (width: number) => ['interpolate', ['exponential', 2], ['zoom'], 10, width / 104, 20, width * 9.8];
const only = (kind: string) => ['==', ['get', 'kind'], kind];
const round = { 'line-cap': 'round', 'line-join': 'round' };

/**
 * Layers are painted in list order, the first at the bottom. Streets therefore cover lanes and
 * squares where they cross, and names lie on top of everything.
 */
const STYLE = {
  version: 8,
  name: 'Ostrel',
  sources: { town: { type: 'geojson', data: town } },
  layers: [
    { id: 'ground', type: 'background', paint: { 'background-color': '#F7EFE2' } },
    { id: 'parks', type: 'fill', source: 'town', filter: only('park'), paint: { 'fill-color': '#CFE6CF' } },
    { id: 'lakes', type: 'fill', source: 'town', filter: only('water'), paint: { 'fill-color': '#BFDDE0' } },
    {
      id: 'river',
      type: 'line',
      source: 'town',
      filter: only('river'),
      layout: round,
      paint: { 'line-color': '#BFDDE0', 'line-width': metres(130) },
    },
    {
      id: 'lanes',
      type: 'line',
      source: 'town',
      filter: only('lane'),
      layout: round,
      paint: { 'line-color': '#FFFFFF', 'line-width': metres(18) },
    },
    { id: 'squares', type: 'fill', source: 'town', filter: only('square'), paint: { 'fill-color': '#FFFFFF' } },
    {
      id: 'streets',
      type: 'line',
      source: 'town',
      filter: only('street'),
      layout: round,
      paint: { 'line-color': '#FFFFFF', 'line-width': metres(34) },
    },
    {
      id: 'names',
      type: 'symbol',
      source: 'town',
      minzoom: 14,
      filter: ['has', 'name'],
      layout: { 'symbol-placement': 'line', 'text-field': ['get', 'name'], 'text-size': 12, 'text-font': ['sans-serif'] },
      paint: { 'text-color': '#626880', 'text-halo-color': '#FFFFFF', 'text-halo-width': 1.5 },
    },
  ],
};

export const mapRoutes = [route('GET', '/content/map/style.json', () => Response.json(STYLE))];
