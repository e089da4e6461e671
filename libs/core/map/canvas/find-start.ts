import type { Network } from '@core/foundation/network/network';
import { toCoord, type DevicePosition } from '@core/foundation/position/device-position';
import { metresBetween } from '@core/foundation/position/metres-between';

export type Coordinate = [longitude: number, latitude: number];

/** Zoom at which street names and stations are shown. */
export const NEAR_ZOOM = 14;

/**
 * How far from the network's centre a passenger may be for the map to begin around them. Farther away, it begins at the centre.
 */
const NEAR_METRES = 50_000;

export const findCentre = (network: Network | null): Coordinate | undefined => network?.region.center.coordinates;

/** Returns where a map begins for a passenger at this position. */
export function findStart(network: Network | null, position: DevicePosition): Coordinate {
  const centre = findCentre(network);
  const here = toCoord(position);
  return centre && metresBetween(centre, here) > NEAR_METRES ? centre : here;
}
