/**
 * Highest zoom level with tiles of its own. Beyond it the map enlarges these. A lower level would clip wide streets at the edges
 * of tiles.
 */
const MAX_ZOOM = 18;

/**
 * Layers that meet on the map take the same entry: squares and streets both use `street`, lakes
 * and the river both use `water`, so no seam shows between them. The edge layers use the darker
 * `edge`.
 */
const INK = { ground: '#F6ECDB', park: '#D3E5C4', water: '#B9DADF', street: '#FFFFFF', edge: '#E7D6BC', lane: '#FDF8EF' };
/**
 * Colour of the one line layer with a fixed width, 2 pixels at each zoom level. The other lines
 * get their widths from `metres`.
 */
const RAILWAY = '#D8C5A6';
/**
 * Spread into the paint of each `names` layer. The light rim keeps letters readable where they
 * cross streets, water or houses.
 */
const HALO = { 'text-halo-color': '#FBF5EA', 'text-halo-width': 1.6 };

/** Uses the phone's own font. The first name matches no font: the map reads weight and slant from it. */
const font = (cut: 'Regular' | 'Bold' | 'Italic') => [cut, 'ui-rounded', 'system-ui', 'sans-serif'];

/** Line width for a width on the ground in metres. It doubles with each zoom level and has a minimum in pixels. */
const metres = (width: number, least = 0) => {
  // For a street of 18 metres this gives 18 * 2^20 / 53,330, about 354 pixels, at level 20 and
  // half of that, 177, at level 19.
  const pixelsAt = (zoom: number) => (width * 2 ** zoom) / 53_330;
  // Solves `pixelsAt(zoom) = least`, which is the level where the true width overtakes the
  // minimum. For 18 metres and 1.2 pixels that is log2(3555), about 11.8.
  const from = least ? Math.log2((least * 53_330) / width) : 0;
  // The start has to stay below 20, because the stops of an interpolation must rise strictly.
  // Without a minimum, `from` is 0 and the curve starts at level 9.
  const start = Math.max(9, Math.min(19, from));
  // Below the first stop the map holds that stop's value, which is what keeps the minimum.
  // `Math.max` matters when `start` was cut to 19 and the true width there is still under the
  // minimum.
  return ['interpolate', ['exponential', 2], ['zoom'], start, Math.max(least, pixelsAt(start)), 20, pixelsAt(20)];
};

/**
 * Filter that keeps features whose `kind` is in the list. Without `literal` the map would read the
 * inner array as an expression and take its first kind for an operator.
 */
const only = (...kinds: string[]) => ['in', ['get', 'kind'], ['literal', kinds]];
/**
 * Round ends and corners close the notches that would otherwise show where separate lines meet or
 * a line bends.
 */
const round = { 'line-cap': 'round', 'line-join': 'round' };

/**
 * Both the edge layers and the surfaces on top of them derive from these widths. A street's edge
 * is 18 + 7 = 25 metres wide, so 3.5 metres show on each side. Edges must come earlier in the list
 * of layers than surfaces, or they would cover them.
 */
const WIDTHS = { avenue: 28, street: 18 };

/**
 * `more` is spread last, so it adds `filter` and `minzoom` and could also replace a whole property
 * such as `layout`.
 */
const line = (id: string, layer: string, paint: object, more: object = {}) => ({
  id,
  type: 'line',
  source: 'town',
  'source-layer': layer,
  layout: round,
  paint,
  ...more,
});
/**
 * A `paint` in `more` replaces the one built here instead of merging with it. That is why the
 * houses, which add an outline, have to repeat their fill colour.
 */
const fill = (id: string, layer: string, color: string, more: object = {}) => ({
  id,
  type: 'fill',
  source: 'town',
  'source-layer': layer,
  paint: { 'fill-color': color },
  ...more,
});
/**
 * Unlike `more`, `layout` is merged key by key: lake names replace the font and the size 12 but
 * keep `text-field`. A feature without a name gets no text.
 */
const names = (id: string, layer: string, layout: object, color: string, more: object = {}) => ({
  id,
  type: 'symbol',
  source: 'town',
  'source-layer': layer,
  layout: { 'text-field': ['get', 'name'], 'text-font': font('Regular'), 'text-size': 12, ...layout },
  paint: { 'text-color': color, ...HALO },
  ...more,
});

/** The base map's style. It has no address for fonts (`glyphs`), so the map writes text in the phone's own font. */
export const mapStyle = (tiles: string) => ({
  version: 8,
  name: 'Plume',
  sources: { town: { type: 'vector', tiles: [tiles], maxzoom: MAX_ZOOM } },
  layers: [
    { id: 'ground', type: 'background', paint: { 'background-color': INK.ground } },
    fill('meadows', 'land', '#EEEBD4', { filter: only('meadow'), minzoom: 12 }),
    fill('fields', 'land', '#F3E8CE', { filter: only('field'), minzoom: 12 }),
    fill('built', 'land', INK.ground, { filter: only('built'), minzoom: 12 }),
    fill('parks', 'land', INK.park, { filter: only('park') }),
    line('lanes', 'streets', { 'line-color': INK.lane, 'line-width': metres(11) }, { filter: only('lane'), minzoom: 12 }),
    fill('houses', 'houses', '#EFE1CA', { minzoom: 15, paint: { 'fill-color': '#EFE1CA', 'fill-outline-color': '#E4D3B6' } }),
    fill('halls', 'houses', '#E7D3B4', { filter: only('hall'), minzoom: 15 }),
    fill('lakes', 'land', INK.water, { filter: only('lake') }),
    line('river', 'river', { 'line-color': INK.water, 'line-width': metres(96, 1.5) }),
    line('railway', 'tracks', { 'line-color': RAILWAY, 'line-width': 2 }),
    line('square-edges', 'land', { 'line-color': INK.edge, 'line-width': metres(8, 1) }, { filter: only('square'), minzoom: 12 }),
    line(
      'street-edges',
      'streets',
      { 'line-color': INK.edge, 'line-width': metres(WIDTHS.street + 7, 2.6) },
      { filter: only('street', 'road') },
    ),
    line(
      'avenue-edges',
      'streets',
      { 'line-color': INK.edge, 'line-width': metres(WIDTHS.avenue + 8, 3.2) },
      { filter: only('avenue') },
    ),
    fill('squares', 'land', INK.street, { filter: only('square'), minzoom: 12 }),
    line(
      'streets',
      'streets',
      { 'line-color': INK.street, 'line-width': metres(WIDTHS.street, 1.2) },
      { filter: only('street', 'road') },
    ),
    line(
      'avenues',
      'streets',
      { 'line-color': INK.street, 'line-width': metres(WIDTHS.avenue, 1.8) },
      { filter: only('avenue') },
    ),
    {
      id: 'trees',
      type: 'circle',
      source: 'town',
      'source-layer': 'trees',
      minzoom: 17,
      paint: { 'circle-color': INK.park, 'circle-radius': metres(2.3) },
    },
    names(
      'street-names',
      'streets',
      {
        'symbol-placement': 'line',
        'text-offset': ['step', ['zoom'], ['literal', [0, 1.2]], 16, ['literal', [0, 0.9]]],
      },
      '#6E6147',
      { filter: only('avenue', 'street'), minzoom: 14 },
    ),
    names('lane-names', 'streets', { 'symbol-placement': 'line' }, '#6E6147', { filter: only('lane'), minzoom: 16 }),
    names(
      'district-names',
      'names',
      { 'text-transform': 'uppercase', 'text-letter-spacing': 0.12, 'text-max-width': 8 },
      '#6E6147',
      { filter: only('district'), minzoom: 12.5, maxzoom: 16 },
    ),
    names('hall-names', 'names', {}, '#6E6147', { filter: only('hall'), minzoom: 15.5 }),
    names('village-names', 'names', {}, '#6E6147', { filter: only('village'), minzoom: 10 }),
    names('park-names', 'names', {}, '#3F6B3A', { filter: only('park'), minzoom: 13 }),
    names('lake-names', 'names', { 'text-font': font('Italic'), 'text-size': 14 }, '#285C68', { filter: only('lake') }),
    names(
      'river-name',
      'river',
      { 'symbol-placement': 'line', 'text-font': font('Italic'), 'text-size': 14, 'symbol-spacing': 400 },
      '#285C68',
      { minzoom: 11 },
    ),
    names(
      'stop-names',
      'names',
      {
        'text-font': font('Bold'),
        'text-size': 14,
        'text-variable-anchor': ['right', 'left', 'top', 'bottom'],
        'text-radial-offset': 0.8,
        'symbol-sort-key': ['-', 0, ['get', 'weight']],
        'text-padding': ['interpolate', ['linear'], ['zoom'], 12.5, 9, 14, 2],
      },
      '#3F4660',
      { filter: only('stop'), minzoom: 12.5 },
    ),
    names('town-names', 'names', { 'text-font': font('Bold'), 'text-size': 16 }, '#3F4660', {
      filter: only('town'),
      maxzoom: 12.5,
    }),
  ],
});
