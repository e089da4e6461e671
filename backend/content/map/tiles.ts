import type { Geometry } from 'geojson';
import { geoJSONToTile } from '@maplibre/geojson-vt';
import { fromGeojsonVt } from '@maplibre/vt-pbf';
import { toPosition, toSpot, type Spot } from '../../town/ground.ts';

/** West, south, east and north. */
export type Box = [number, number, number, number];

/** Something to draw on the tiles from that zoom level on. */
export interface Drawing {
  layer: string;
  shape: 'Point' | 'LineString' | 'Polygon';
  spots: Spot[];
  from: number;
  /** The zoom level from which its name is there to be written. */
  named?: number;
  box: Box;
  about: Record<string, string | number | undefined>;
}

export const MAX_ZOOM = 16;
/** Streets are drawn wider than their line: what passes beside a tile still reaches into it. */
const BUFFER = 256;

/** Where a spot is in the square of the whole world, which the first tile covers. */
function toSquare(spot: Spot): [number, number] {
  const [longitude, latitude] = toPosition(spot);
  const sine = Math.sin((latitude * Math.PI) / 180);
  return [longitude / 360 + 0.5, 0.5 - (0.25 * Math.log((1 + sine) / (1 - sine))) / Math.PI];
}

function toGround(x: number, y: number): Spot {
  return toSpot([(x - 0.5) * 360, (Math.atan(Math.sinh((1 - 2 * y) * Math.PI)) * 180) / Math.PI]);
}

export function boxOf(spots: Spot[]): Box {
  const box: Box = [Infinity, Infinity, -Infinity, -Infinity];
  for (const [east, north] of spots) {
    if (east < box[0]) box[0] = east;
    if (north < box[1]) box[1] = north;
    if (east > box[2]) box[2] = east;
    if (north > box[3]) box[3] = north;
  }
  return box;
}

export function boxOfTile(zoom: number, x: number, y: number): Box {
  const [count, rim] = [2 ** zoom, BUFFER / 4096];
  return [...toGround((x - rim) / count, (y + 1 + rim) / count), ...toGround((x + 1 + rim) / count, (y - rim) / count)];
}

export const touch = (a: Box, b: Box) => a[0] <= b[2] && a[2] >= b[0] && a[1] <= b[3] && a[3] >= b[1];

const geometryOf = ({ shape, spots }: Drawing): Geometry => {
  const coordinates = spots.map(toSquare);
  if (shape === 'Point') return { type: shape, coordinates: coordinates[0] };
  return shape === 'Polygon' ? { type: shape, coordinates: [[...coordinates, coordinates[0]]] } : { type: shape, coordinates };
};

/** A vector tile of these drawings. */
export function encode(drawings: Drawing[], zoom: number, x: number, y: number): Uint8Array<ArrayBuffer> {
  const layers = Object.groupBy(drawings, ({ layer }) => layer);
  const tiles = Object.entries(layers).map(([layer, own = []]) => {
    const features = own.map((drawing) => ({
      type: 'Feature' as const,
      properties: zoom < (drawing.named ?? 0) ? { ...drawing.about, name: undefined } : drawing.about,
      geometry: geometryOf(drawing),
    }));
    const options = { coordinates: 'unitSquare', clip: true, buffer: BUFFER } as const;
    return [layer, geoJSONToTile({ type: 'FeatureCollection', features }, zoom, x, y, options)] as const;
  });
  return new Uint8Array(fromGeojsonVt(Object.fromEntries(tiles), { version: 2, extent: 4096 }));
}
