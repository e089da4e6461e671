import type { ExpressionSpecification } from '@maplibre/maplibre-gl-style-spec';

/** A station's marker has a ring that is filled as far as there is something free. */
export const GAUGE_IMAGE_SUFFIXES = ['_0', '_25', '_50', '_75', '_100'] as const;

/** From here on, in percent, the next fuller ring is shown; below the first one nothing is free, or nothing is known. */
const BOUNDS = [0, 33, 66, 100];

/** The ring of a station that is so many percent full; it lacks the figure below zero. */
export const gaugeSuffix = (percentCapacity: number) =>
  GAUGE_IMAGE_SUFFIXES[BOUNDS.filter((bound) => percentCapacity >= bound).length];

/** The same for the map, which chooses for each station among the pictures that begin with this name. */
export function getImagesByData(prefix: string): ExpressionSpecification {
  const [lowest, ...others] = GAUGE_IMAGE_SUFFIXES.map((suffix) => prefix + suffix);
  const steps = others.flatMap((name, index) => [BOUNDS[index], name]);
  return ['step', ['coalesce', ['get', 'percentCapacity'], -1], lowest, ...steps];
}

/** Of the picture with that ring, beside the marker's own. */
export const gaugeUrl = (marker: string, suffix: string): string => marker.replace(/\.png(?=$|\?)/, `${suffix}.png`);
