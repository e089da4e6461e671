import { Service } from '@angular/core';
import { nearestPointOnLine } from '@turf/nearest-point-on-line';
import { metresBetween, toNumbers } from './metres-between';

type Coordinates = readonly (number | string)[];
interface Located {
  coord: { coordinates: Coordinates };
}
interface StopEntry {
  stopPoint?: Located | null;
  stop?: Located | null;
}

/** Geometry on coordinates. They are [longitude, latitude] unless a method says otherwise. */
@Service()
export class GeoUtilsService {
  readonly defaultUnit = 'meters';

  readonly getDistanceBetweenTwoPointNew = metresBetween;

  /** Returns the last stop of a line that somebody at this position has passed. The position is [latitude, longitude]. */
  findNearest<T extends StopEntry>([latitude, longitude]: Coordinates, entries: readonly T[]): { stop: T; index: number } {
    if (entries.length === 1) return { stop: entries[0], index: 0 };
    const coordinates = entries.map(({ stopPoint, stop }) => toNumbers((stopPoint ?? stop)?.coord.coordinates ?? []));
    const nearest = nearestPointOnLine({ type: 'LineString', coordinates }, toNumbers([longitude, latitude]), {
      units: this.defaultUnit,
    });
    const index = nearest.properties.segmentIndex;
    if (!entries[index]) throw new Error('There is no stop to be near');
    return { stop: entries[index], index };
  }

  /** Kept for future editions; none uses it. */
  getCenter(one: Coordinates, other: Coordinates) {
    const [[lon1, lat1], [lon2, lat2]] = [toNumbers(one), toNumbers(other)];
    const coordinates = [(lon1 + lon2) / 2, (lat1 + lat2) / 2];
    return { type: 'Feature' as const, properties: {}, geometry: { type: 'Point' as const, coordinates } };
  }
}
