const HEIGHT_PX = 310;
/** Around the farthest element, so that it doesn't lie on the edge. */
const MARGIN_METRES = 250;
const EARTH_METRES = 40_075_016.686;
const NEAR = 15;

/** The map's zoom with which everything up to the farthest element is in view. */
export function findZoom(farthest: { metres: number; latitude: number } | undefined, widthPx: number): number {
  if (!farthest) return NEAR;
  const metresPerPixel = (2 * (farthest.metres + MARGIN_METRES)) / HEIGHT_PX;
  const around = EARTH_METRES * Math.cos((farthest.latitude * Math.PI) / 180);
  return Math.log2(around / (widthPx * metresPerPixel));
}
