const SHARPEST = 3;

/** A drawing as a data address of pixels, as sharp as the screen shows it. An old phone needs 10 ms for each drawing, none for these. */
export async function toPixels(drawing: string, heightPx: number): Promise<string> {
  const picture = new Image();
  picture.src = drawing;
  await picture.decode();
  if (!picture.naturalWidth) return drawing; // some browsers know no size where the drawing names none
  const canvas = document.createElement('canvas');
  canvas.height = Math.round(heightPx * Math.min(devicePixelRatio, SHARPEST));
  canvas.width = Math.round((canvas.height * picture.naturalWidth) / picture.naturalHeight);
  canvas.getContext('2d')?.drawImage(picture, 0, 0, canvas.width, canvas.height);
  return canvas.toDataURL();
}
