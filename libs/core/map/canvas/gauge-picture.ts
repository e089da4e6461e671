import type { ExpressionSpecification } from '@maplibre/maplibre-gl-style-spec';

/** Suffixes of the pictures for a station's marker. Each has a ring, filled by the share of bikes or cars that are free. */
export const GAUGE_IMAGE_SUFFIXES = ['_0', '_25', '_50', '_75', '_100'] as const;

/**
 * From each of these shares on, in percent, the next fuller ring is shown. The emptiest ring means that nothing is free or known.
 */
const BOUNDS = [0, 33, 66, 100];

/** Returns the suffix for a station with this share of free vehicles. The share is below zero if nothing is free or known. */
export const gaugeSuffix = (percentCapacity: number) =>
  GAUGE_IMAGE_SUFFIXES[BOUNDS.filter((bound) => percentCapacity >= bound).length];

/** Returns an expression by which the map itself chooses the picture of each station. All pictures begin with `prefix`. */
export function getImagesByData(prefix: string): ExpressionSpecification {
  const [lowest, ...others] = GAUGE_IMAGE_SUFFIXES.map((suffix) => prefix + suffix);
  const steps = others.flatMap((name, index) => [BOUNDS[index], name]);
  return ['step', ['coalesce', ['get', 'percentCapacity'], -1], lowest, ...steps];
}

/** Returns the address of the marker's picture with this ring. It lies beside the marker's own picture. */
export const gaugeUrl = (marker: string, suffix: string): string => marker.replace(/\.png(?=$|\?)/, `${suffix}.png`);
