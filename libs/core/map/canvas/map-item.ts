import type { Feature, FeatureCollection, Geometry, LineString, Point } from 'geojson';

/** Something that can be drawn on the map. `coord` is [longitude, latitude]. */
export interface MapItem {
  id?: string;
  coord?: number[];
}

const toPoint = (coordinates: number[] = []): Point => ({ type: 'Point', coordinates });

const collect = <G extends Geometry>(features: Feature<G>[]): FeatureCollection<G> => ({ type: 'FeatureCollection', features });

export const toFeature = <G extends Geometry>(geometry: G, properties = {}): Feature<G> => ({
  type: 'Feature',
  properties,
  geometry,
});

export const toPlace = (coordinates: number[]): Feature<Point> => toFeature(toPoint(coordinates));

/**
 * Turns items into points of the map. In a list, each point carries its item, which a tap on it returns. A single point carries
 * nothing.
 */
export const toPlaces = (items: MapItem | MapItem[]): Feature<Point> | FeatureCollection<Point> =>
  Array.isArray(items) ? collect(items.map((item) => toFeature(toPoint(item.coord), item))) : toPlace(items.coord ?? []);

export const toGroup = (items: MapItem[]): FeatureCollection<Point> =>
  collect(items.map((item, index) => ({ ...toFeature(toPoint(item.coord), item), id: `point-${item.id}_${index}` })));

export const toWays = (lines: LineString[]): FeatureCollection<LineString> => collect(lines.map((line) => toFeature(line)));
