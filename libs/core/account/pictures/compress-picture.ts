import { readAsDataUrl } from '../../foundation/pictures/read-as-data-url';

const WIDTH_PX = 800;
const QUALITY = 0.75;

/** Small enough to be cropped and sent by any phone. Photos come out upright. */
export async function compressPicture(file: Blob): Promise<string> {
  const bitmap = await createImageBitmap(file, { resizeWidth: WIDTH_PX, resizeQuality: 'high' });
  const canvas = new OffscreenCanvas(bitmap.width, bitmap.height);
  const paper = canvas.getContext('2d');
  if (!paper) throw new Error('The picture could not be drawn');
  // See-through parts would come out black.
  paper.fillStyle = '#fff';
  paper.fillRect(0, 0, bitmap.width, bitmap.height);
  paper.drawImage(bitmap, 0, 0);
  bitmap.close();
  return readAsDataUrl(await canvas.convertToBlob({ type: 'image/jpeg', quality: QUALITY }));
}
