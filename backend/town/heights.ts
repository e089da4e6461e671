import type { Spot } from './ground.ts';
import { metresBetween } from './shapes.ts';

interface Hill {
  middle: Spot;
  /** Distance between top and foot of the hill, length of its slope, and its height, in metres. */
  reach: number;
  slope: number;
  height: number;
}

/** The funicular goes up the first hill. */
const HILLS: Hill[] = [
  { middle: [-2300, 2300], reach: 2150, slope: 650, height: 125 },
  { middle: [150, 3400], reach: 1500, slope: 1300, height: 85 },
  { middle: [-100, -3300], reach: 1300, slope: 1100, height: 60 },
];

/** Height in metres above the river. */
export function heightAt(spot: Spot): number {
  const heights = HILLS.map(({ middle, reach, slope, height }) => {
    const share = Math.min(1, Math.max(0, (reach - metresBetween(middle, spot)) / slope));
    return height * share * share * (3 - 2 * share);
  });
  return 8 + Math.max(...heights);
}

/** Metres up and down along a way. */
export function climbOf(way: Spot[]): { up: number; down: number } {
  const climb = { up: 0, down: 0 };
  for (const [index, spot] of way.entries()) {
    const rise = index ? heightAt(spot) - heightAt(way[index - 1]) : 0;
    if (rise > 0) climb.up += rise;
    else climb.down -= rise;
  }
  return climb;
}
