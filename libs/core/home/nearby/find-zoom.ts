const HEIGHT_PX = 310;
/** Space beyond the farthest element, so that it isn't at the map's edge. */
const MARGIN_METRES = 250;
const EARTH_METRES = 40_075_016.686;
const NEAR = 15;

/** Returns the zoom at which the farthest element is still on the map. `widthPx` is the width of the screen. */
export function findZoom(farthest: { metres: number; latitude: number } | undefined, widthPx: number): number {
  if (!farthest) return NEAR;
  const metresPerPixel = (2 * (farthest.metres + MARGIN_METRES)) / HEIGHT_PX;
  const around = EARTH_METRES * Math.cos((farthest.latitude * Math.PI) / 180);
  return Math.log2(around / (widthPx * metresPerPixel));
}
