const SHARPEST = 3;

/**
 * Converts an SVG picture to pixels for this screen, as a data address. An old phone takes 10 ms to draw an SVG picture, and no
 * time for pixels.
 */
export async function toPixels(drawing: string, heightPx: number): Promise<string> {
  const picture = new Image();
  picture.src = drawing;
  await picture.decode();
  if (!picture.naturalWidth) return drawing; // some browsers know no size if the SVG file names none
  const canvas = document.createElement('canvas');
  canvas.height = Math.round(heightPx * Math.min(devicePixelRatio, SHARPEST));
  canvas.width = Math.round((canvas.height * picture.naturalWidth) / picture.naturalHeight);
  canvas.getContext('2d')?.drawImage(picture, 0, 0, canvas.width, canvas.height);
  return canvas.toDataURL();
}
