const WIDTH_PX = 800;
const QUALITY = 0.75;

/** Returns the picture as a data URL, small enough to be cropped and sent by any phone. Photos come out upright. */
export async function compressPicture(file: Blob): Promise<string> {
  const address = URL.createObjectURL(file);
  try {
    const photo = new Image();
    photo.src = address;
    await photo.decode();
    return draw(photo);
  } finally {
    URL.revokeObjectURL(address);
  }
}

function draw(photo: HTMLImageElement): string {
  const canvas = document.createElement('canvas');
  canvas.width = WIDTH_PX;
  canvas.height = Math.round((WIDTH_PX * photo.naturalHeight) / photo.naturalWidth);
  const paper = canvas.getContext('2d');
  if (!paper) throw new Error('The picture could not be drawn');
  // JPEG has no transparency: without a background, transparent parts turn black.
  paper.fillStyle = '#fff';
  paper.fillRect(0, 0, canvas.width, canvas.height);
  paper.imageSmoothingQuality = 'high';
  paper.drawImage(photo, 0, 0, canvas.width, canvas.height);
  return canvas.toDataURL('image/jpeg', QUALITY);
}
