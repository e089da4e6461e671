import type { RenderOptions } from '@bwip-js/browser';

/** The writer's names of the two drawings that inspectors read. */
export enum BarcodeType {
  QRCODE = 'qrcode',
  AZTECCODE = 'azteccode',
}

/** The address of a picture, which ends where the code does. In an Aztec code "^066" stands for the byte 66; a QR code holds its text as it is. */
export async function drawCode(
  type: BarcodeType,
  text: string,
  look: Partial<RenderOptions> & { eclevel?: 'L' | 'M' | 'Q' | 'H' } = {},
): Promise<string> {
  const { [type]: draw, drawingSVG } = await import('@bwip-js/browser');
  const isAztec = type === BarcodeType.AZTECCODE;
  const svg = draw({ bcid: type, text, scale: 1, parse: isAztec, ...look }, drawingSVG());
  return `data:image/svg+xml,${encodeURIComponent(svg)}`;
}

/** Bytes in base64, as the writer takes them. Throws for a text that isn't base64. */
export const escapeBytes = (base64: string): string =>
  Array.from(atob(base64), (byte) => `^${String(byte.charCodeAt(0)).padStart(3, '0')}`).join('');
