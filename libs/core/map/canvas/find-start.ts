import { distance } from '@turf/distance';
import type { Network } from '@core/foundation/network/network';
import type { DevicePosition } from '@core/foundation/position/device-position';

export type Coordinate = [longitude: number, latitude: number];

/** Streets have their names, and stations show. */
export const NEAR_ZOOM = 14;

/** Farther from the network, a passenger wants to see the network. */
const NEAR_METRES = 50_000;

export const findCentre = (network: Network | null): Coordinate | undefined =>
  network?.region.center.coordinates as Coordinate | undefined;

/** Where a map begins when the passenger is at that position. */
export function findStart(network: Network | null, { coords: { longitude, latitude } }: DevicePosition): Coordinate {
  const centre = findCentre(network);
  const position: Coordinate = [longitude, latitude];
  return centre && distance(centre, position, { units: 'meters' }) > NEAR_METRES ? centre : position;
}
