const WIDTH_PX = 800;
const QUALITY = 0.75;

/** Small enough to be cropped and sent by any phone, as a data address. Photos come out upright. */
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
  // See-through parts would come out black.
  paper.fillStyle = '#fff';
  paper.fillRect(0, 0, canvas.width, canvas.height);
  paper.imageSmoothingQuality = 'high';
  paper.drawImage(photo, 0, 0, canvas.width, canvas.height);
  return canvas.toDataURL('image/jpeg', QUALITY);
}
