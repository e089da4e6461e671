import { distance } from '@turf/distance';

type Coordinates = readonly (number | string)[];

/** Reads [longitude, latitude], which some answers contain as texts. */
export function toNumbers(point: Coordinates): [number, number] {
  const [longitude, latitude] = point.map(Number);
  if (!Number.isFinite(longitude) || !Number.isFinite(latitude)) throw new Error('Coordinates must be numbers');
  return [longitude, latitude];
}

/** Distance in a straight line between two points, each [longitude, latitude]. Rounded to the centimetre. */
export const metresBetween = (from: Coordinates, to: Coordinates): number =>
  Number(distance(toNumbers(from), toNumbers(to), { units: 'meters' }).toFixed(2));
