import type { ExpressionSpecification } from '@maplibre/maplibre-gl-style-spec';
import type { LineString } from 'geojson';
import { getBadgeColors, INK } from '@core/design/lines/line-colors';
import type { QuenvoMapComponent } from '@core/map/canvas/quenvo-map.component';
import type { LineTrips } from '@core/map/vehicles/trajectory';

/** Where a whole line is in view, its stops are small. */
const RADIUS: ExpressionSpecification = ['interpolate', ['linear'], ['zoom'], 10, 1.5, 13, 4];

/** What is drawn of a line; it can be drawn again without asking. */
export interface DrawnLine {
  line: LineTrips['routes'][number]['line'];
  shapes: LineString[];
  stops: LineStop[];
}

/** Carried by each stop of a line, and given back by a tap on it. */
export interface LineStop {
  /** Of the platform. */
  id: string;
  idStopArea: string;
  name: string;
  line: { id: string };
  type: 'StopLine';
  coord: number[];
}

/** Nothing for a line that doesn't run. */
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

/** A white line would be lost on the streets: its stops have an edge of ink. */
export async function drawLineOn(map: QuenvoMapComponent, { line, shapes, stops }: DrawnLine): Promise<void> {
  const { background, hasRing } = getBadgeColors(line);
  if (shapes.length) await map.addShape(shapes, background.toUpperCase(), line.id, false, true, 1, line.commercialMode.id);
  await map.addItem(stops, `stops_${line.id}`, 1, '#FFFFFF', hasRing ? INK : background, RADIUS, 2);
}
