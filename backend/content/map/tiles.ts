import { geoJSONToTile } from '@maplibre/geojson-vt';
import { fromGeojsonVt } from '@maplibre/vt-pbf';
import type { Geometry } from 'geojson';
import { toPosition, toSpot, type Spot } from '../../town/ground.ts';
import type { Box, Drawing } from './drawing.ts';
import { drawingsIn } from './drawings.ts';

const EXTENT = 4096;

/** Margin around a tile, in tile units. A street or river up to 60 metres outside is wide enough to reach into the tile. */
const bufferAt = (zoom: number) => Math.max(64, Math.round((60 * EXTENT * 2 ** zoom) / 27_300_000));

/** Converts a position to the map's square projection, from 0 to 1 on both axes. */
function toSquare(spot: Spot): [number, number] {
  const [longitude, latitude] = toPosition(spot);
  const sine = Math.sin((latitude * Math.PI) / 180);
  return [longitude / 360 + 0.5, 0.5 - (0.25 * Math.log((1 + sine) / (1 - sine))) / Math.PI];
}

const toGround = (x: number, y: number): Spot =>
  toSpot([(x - 0.5) * 360, (Math.atan(Math.sinh((1 - 2 * y) * Math.PI)) * 180) / Math.PI]);

function boxOfTile(zoom: number, x: number, y: number): Box {
  const [count, rim] = [2 ** zoom, bufferAt(zoom) / EXTENT];
  return [...toGround((x - rim) / count, (y + 1 + rim) / count), ...toGround((x + 1 + rim) / count, (y - rim) / count)];
}

function geometryOf({ shape, spots }: Drawing): Geometry {
  const coordinates = spots.map(toSquare);
  if (shape === 'Point') return { type: shape, coordinates: coordinates[0] };
  return shape === 'Polygon' ? { type: shape, coordinates: [[...coordinates, coordinates[0]]] } : { type: shape, coordinates };
}

function encode(drawings: Drawing[], zoom: number, x: number, y: number): Uint8Array<ArrayBuffer> {
  const layers = Object.groupBy(drawings, ({ layer }) => layer);
  const tiles = Object.entries(layers).map(([layer, own = []]) => {
    const features = own.map((drawing) => ({
      type: 'Feature' as const,
      properties: zoom < (drawing.named ?? 0) ? { ...drawing.about, name: undefined } : drawing.about,
      geometry: geometryOf(drawing),
    }));
    // No simplification from zoom level 14 on: wide streets would have gaps where two tiles keep different corners.
    const tolerance = zoom < 14 ? 3 : 0;
    const options = { coordinates: 'unitSquare', clip: true, buffer: bufferAt(zoom), extent: EXTENT, tolerance } as const;
    return [layer, geoJSONToTile({ type: 'FeatureCollection', features }, zoom, x, y, options)] as const;
  });
  return new Uint8Array(fromGeojsonVt(Object.fromEntries(tiles), { version: 2, extent: EXTENT }));
}

const known = new Map<string, Uint8Array<ArrayBuffer>>();

/** Returns a vector tile, and keeps it for the next request. */
export function tileAt(zoom: number, x: number, y: number): Uint8Array<ArrayBuffer> {
  const key = `${zoom}/${x}/${y}`;
  const tile = known.get(key) ?? encode(drawingsIn(boxOfTile(zoom, x, y), zoom), zoom, x, y);
  known.set(key, tile);
  return tile;
}
