import type { RenderOptions } from '@bwip-js/browser';

/** The kinds of code that inspectors read, with their names in the library that draws them. */
export enum BarcodeType {
  QRCODE = 'qrcode',
  AZTECCODE = 'azteccode',
}

/**
 * Returns the code as a picture in a `data:` address, without a margin unless `look` adds one. In the text of an Aztec code,
 * "^066" stands for the byte 66. A QR code holds its text as it is.
 */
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

/** Turns base64 into the escaped bytes that `drawCode` takes for an Aztec code. Throws if the text isn't base64. */
export const escapeBytes = (base64: string): string =>
  Array.from(atob(base64), (byte) => `^${String(byte.charCodeAt(0)).padStart(3, '0')}`).join('');
