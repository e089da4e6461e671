/*
 * Describes the wavy edge of a patch by one formula, which both the hit test and the drawn outline
 * use, so the two agree.
 */
import type { Spot } from './ground.ts';
import { metresBetween } from './shapes.ts';

/** A park, lake or square with a soft, irregular edge. */
export interface Patch {
  kind: 'park' | 'lake' | 'square';
  name?: string;
  middle: Spot;
  /** Average distance in metres between centre and edge. */
  reach: number;
}

/**
 * The radius stays between 0.79 and 1.21 times `reach`. Whole waves per turn close the edge, and
 * the centre shifts them, so patches differ but never change between calls.
 */
const reachTowards = ({ middle: [east, north], reach }: Patch, angle: number) =>
  reach * (1 + 0.13 * Math.sin(2 * angle + east) + 0.08 * Math.sin(3 * angle + north));

export function covers(patch: Patch, spot: Spot, margin = 0): boolean {
  // A positive margin widens the patch.
  const metres = metresBetween(patch.middle, spot) - margin;
  return (
    metres < patch.reach * 1.21 && metres < reachTowards(patch, Math.atan2(spot[1] - patch.middle[1], spot[0] - patch.middle[0]))
  );
}

export function rimOf(patch: Patch): Spot[] {
  const steps = 24 + Math.round(patch.reach / 12);
  return Array.from({ length: steps }, (_, step): Spot => {
    // Stops one step short of a full turn, so the first corner isn't repeated.
    const angle = (step / steps) * 2 * Math.PI;
    const reach = reachTowards(patch, angle);
    return [patch.middle[0] + reach * Math.cos(angle), patch.middle[1] + reach * Math.sin(angle)];
  });
}
