import type { LineLayerSpecification, SymbolLayerSpecification } from '@maplibre/maplibre-gl-style-spec';
import type { LineString } from 'geojson';
import { INK } from '@core/design/lines/line-colors';
import { toFeature, toPlace, toWays } from './map-item';

/** A layer with its own data. The functions below return a new record at each call, since callers change it. */
type OwnData<Layer extends { source: string }> = Omit<Layer, 'source'> & { source: { type: 'geojson'; data: GeoJSON.GeoJSON } };

export const PointSymbolLayer = (id: string, coordinates: number[]): OwnData<SymbolLayerSpecification> => ({
  id,
  type: 'symbol',
  source: { type: 'geojson', data: toPlace(coordinates) },
  layout: { 'icon-image': 'current-loc', 'icon-anchor': 'center' },
});

const shapeLayer = (id: string, data: GeoJSON.GeoJSON): OwnData<LineLayerSpecification> => ({
  id,
  type: 'line',
  source: { type: 'geojson', data },
  layout: { 'line-join': 'round', 'line-cap': 'round' },
  paint: { 'line-color': 'rgba(0,0,0,1)', 'line-width': 5 },
});

export const LineShapeLayer = (id: string, line: LineString) => shapeLayer(id, toFeature(line, { type: 'line' }));
export const MultiLineShapeLayer = (id: string, lines: LineString[]) => shapeLayer(id, toWays(lines));

const WIDTH = 6;
const EDGE = 1.5;

/**
 * Returns how to paint a line. White can't be seen on the streets: a white line is drawn dark, a white bus line as two thin dark
 * edges.
 */
export function paintLine(color: string, commercialMode?: string): LineLayerSpecification['paint'] {
  if (color !== '#FFFFFF') return { 'line-color': color, 'line-width': WIDTH };
  if (commercialMode?.toLowerCase() !== 'bus') return { 'line-color': INK, 'line-width': WIDTH };
  return { 'line-color': INK, 'line-width': EDGE, 'line-gap-width': WIDTH - 2 * EDGE };
}
