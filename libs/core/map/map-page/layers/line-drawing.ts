import type { ExpressionSpecification } from '@maplibre/maplibre-gl-style-spec';
import type { LineString } from 'geojson';
import { getBadgeColors, INK, WHITE } from '@core/design/lines/line-colors';
import type { QuenvoMapComponent } from '@core/map/canvas/quenvo-map.component';
import type { LineTrips } from '@core/map/vehicles/trajectory';

/** Radius of a line's stops by zoom level. They are small while the whole line is in view. */
const RADIUS: ExpressionSpecification = ['interpolate', ['linear'], ['zoom'], 10, 1.5, 13, 4];

/** Everything that is drawn of a line. With this record, it can be drawn again without a request. */
export interface DrawnLine {
  line: LineTrips['routes'][number]['line'];
  shapes: LineString[];
  stops: LineStop[];
}

/** What the map keeps for each stop of a line. A tap on the stop returns this record. */
export interface LineStop {
  /** Id of the platform, which belongs to the stop area `idStopArea`. */
  id: string;
  idStopArea: string;
  name: string;
  line: { id: string };
  type: 'StopLine';
  coord: number[];
}

/** Returns what to draw of a line. Undefined if the line doesn't run. */
export function toDrawnLine({ routes: [route], shapes, stops, trips }: LineTrips): DrawnLine | undefined {
  if (!route || !trips.length) return undefined;
  const line = { id: route.line.id };
  return {
    line: route.line,
    shapes: shapes.map(({ geojson }) => ({ type: 'LineString', coordinates: geojson.coordinates })),
    stops: stops.map(({ id, name, coord, stopArea }) => ({
      id,
      name,
      line,
      idStopArea: stopArea.id,
      type: 'StopLine',
      coord: coord.coordinates,
    })),
  };
}

/**
 * Draws a line and its stops. The stops of a white line have a dark edge, since white can't be seen on the streets. A line without
 * a colour is drawn as a white one.
 */
export async function drawLineOn(map: QuenvoMapComponent, { line, shapes, stops }: DrawnLine): Promise<void> {
  const { background, hasRing } = getBadgeColors(line);
  const color = (background || WHITE).toUpperCase();
  if (shapes.length) await map.addShape(shapes, color, line.id, false, true, 1, line.commercialMode.id);
  await map.addItem(stops, `stops_${line.id}`, 1, '#FFFFFF', hasRing ? INK : background, RADIUS, 2);
}
