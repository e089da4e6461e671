import { distance } from '@turf/distance';

type Coordinates = readonly (number | string)[];

/** [longitude, latitude], which some answers write as texts. */
export function toNumbers(point: Coordinates): [number, number] {
  const [longitude, latitude] = point.map(Number);
  if (!Number.isFinite(longitude) || !Number.isFinite(latitude)) throw new Error('Coordinates must be numbers');
  return [longitude, latitude];
}

/** As the crow flies, to the centimetre. */
export const metresBetween = (from: Coordinates, to: Coordinates): number =>
  Number(distance(toNumbers(from), toNumbers(to), { units: 'meters' }).toFixed(2));
