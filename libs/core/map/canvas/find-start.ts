import type { Network } from '@core/foundation/network/network';
import { toCoord, type DevicePosition } from '@core/foundation/position/device-position';
import { metresBetween } from '@core/foundation/position/metres-between';

export type Coordinate = [longitude: number, latitude: number];

/** Streets have their names, and stations show. */
export const NEAR_ZOOM = 14;

/** Farther from the network, a passenger wants to see the network. */
const NEAR_METRES = 50_000;

export const findCentre = (network: Network | null): Coordinate | undefined => network?.region.center.coordinates;

/** Where a map begins when the passenger is at that position. */
export function findStart(network: Network | null, position: DevicePosition): Coordinate {
  const centre = findCentre(network);
  const here = toCoord(position);
  return centre && metresBetween(centre, here) > NEAR_METRES ? centre : here;
}
