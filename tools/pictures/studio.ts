import { chromium } from '@playwright/test';

export interface Box {
  x: number;
  y: number;
  width: number;
  height: number;
}

/** Makes an SVG file of a drawing. Only the part inside the box is visible. */
export const drawing = ({ x, y, width, height }: Box, body: string): string =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="${x} ${y} ${width} ${height}">${lean(body)}</svg>`;

const lean = (body: string) =>
  body
    .replaceAll(/\s+/g, ' ')
    .replaceAll('> <', '><')
    .replaceAll(/(?<=\.\d*?)0+(?=[^\d.])/g, '')
    .replaceAll(/\.(?=[^\d])/g, '');

// Measures the drawings and converts them to pixels.
const browser = await chromium.launch({ executablePath: process.env['CHROME_BIN'] ?? '/usr/bin/chromium' });
const page = await browser.newPage();
export const close = () => browser.close();

/** Converts an SVG to a PNG, JPEG or WebP file. `width` is in pixels. */
export async function photo(svg: string, width: number, type = 'image/png'): Promise<Buffer> {
  const file = await page.evaluate(
    async ([svg, width, type]) => {
      const image = new Image();
      image.src = `data:image/svg+xml,${encodeURIComponent(svg)}`;
      await image.decode();
      const canvas = document.createElement('canvas');
      canvas.width = width;
      canvas.height = Math.round((image.height / image.width) * width);
      canvas.getContext('2d')!.drawImage(image, 0, 0, canvas.width, canvas.height);
      return canvas.toDataURL(type, 0.85);
    },
    [svg, width, type] as const,
  );
  return Buffer.from(file.slice(file.indexOf(',') + 1), 'base64');
}

export interface Pixels {
  width: number;
  height: number;
  /** Four bytes for each pixel: red, green, blue and opacity. */
  data: Uint8Array;
}

export async function pixels(svg: string, width: number): Promise<Pixels> {
  const [height, base64] = await page.evaluate(
    async ([svg, width]) => {
      const image = new Image();
      image.src = `data:image/svg+xml,${encodeURIComponent(svg)}`;
      await image.decode();
      const height = Math.round((image.height / image.width) * width);
      const context = new OffscreenCanvas(width, height).getContext('2d')!;
      context.drawImage(image, 0, 0, width, height);
      const { data } = context.getImageData(0, 0, width, height);
      let text = '';
      for (let i = 0; i < data.length; i += 8192) text += String.fromCharCode(...data.subarray(i, i + 8192));
      return [height, btoa(text)] as const;
    },
    [svg, width] as const,
  );
  return { width, height, data: Buffer.from(base64, 'base64') };
}

/** Finds the smallest box with whole numbers that contains all visible parts of a drawing. */
export async function inked(body: string): Promise<Box> {
  const field = { x: -150, y: -150, width: 600, height: 500 };
  const { data } = await pixels(drawing(field, body), field.width);
  let [left, right, top, bottom] = [field.width, 0, field.height, 0];
  for (let i = 0; i < field.width * field.height; i++) {
    if (data[i * 4 + 3]! < 10) continue;
    const [column, row] = [i % field.width, Math.floor(i / field.width)];
    left = Math.min(left, column);
    right = Math.max(right, column + 1);
    top = Math.min(top, row);
    bottom = Math.max(bottom, row + 1);
  }
  return { x: field.x + left, y: field.y + top, width: right - left, height: bottom - top };
}
