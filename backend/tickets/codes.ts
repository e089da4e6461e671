import { crc32, deflateSync } from 'node:zlib';
import type { ExternalQrCode, ExternalQrCodeType } from '../schema.generated.ts';
import type { ValidationRecord } from './ticket.ts';

type Code = Pick<ExternalQrCode, 'value' | 'refreshDelay'>;

/** White margin around a QR code in modules, and the size of a module in pixels. */
const [MARGIN, PIXELS] = [4, 8];

function chunk(name: string, data: Buffer): Buffer {
  const body = Buffer.concat([Buffer.from(name), data]);
  const [length, sum] = [Buffer.alloc(4), Buffer.alloc(4)];
  length.writeUInt32BE(data.length);
  sum.writeUInt32BE(crc32(body));
  return Buffer.concat([length, body, sum]);
}

/** Draws a QR code as a greyscale PNG. */
async function drawQrCode(text: string): Promise<Buffer> {
  const { default: writer } = await import('@bwip-js/browser');
  const [code] = writer.raw('qrcode', text, {}) as { pixs: number[]; pixx: number }[];
  const squares = code.pixx + 2 * MARGIN;
  const isBlack = (x: number, y: number) => x >= 0 && x < code.pixx && code.pixs[y * code.pixx + x] === 1;
  const rows = Array.from({ length: squares * PIXELS }, (_, y) => {
    const greys = Array.from({ length: squares * PIXELS }, (_, x) =>
      isBlack(Math.floor(x / PIXELS) - MARGIN, Math.floor(y / PIXELS) - MARGIN) ? 0 : 255,
    );
    return [0, ...greys];
  });
  const header = Buffer.from([0, 0, 0, 0, 0, 0, 0, 0, 8, 0, 0, 0, 0]);
  header.writeUInt32BE(rows.length, 0);
  header.writeUInt32BE(rows.length, 4);
  return Buffer.concat([
    Buffer.from('\x89PNG\r\n\x1a\n', 'latin1'),
    chunk('IHDR', header),
    chunk('IDAT', deflateSync(Buffer.from(rows.flat()))),
    chunk('IEND', Buffer.alloc(0)),
  ]);
}

/** The code that each outside operator issues for a validation. */
const CODES: Record<ExternalQrCodeType, (id: string, address: string) => Code | Promise<Code>> = {
  /** Address of a text that changes every 30 seconds. */
  ACTOLL: (id, address) => ({ value: `${address}/operator-codes/${id}`, refreshDelay: 30 }),
  /** Data that the phone signs with its own key. */
  CB2D_WORDLINE: (id) => ({ value: Buffer.from(`CB2D:${id}`).toString('base64') }),
  /** Binary data with every possible byte. */
  CONDUENT: () => ({ value: Buffer.from(Array.from({ length: 256 }, (_, byte) => byte)).toString('base64') }),
  /** A PNG picture. */
  KUBA: async (id) => ({ value: (await drawQrCode(`KUBA:${id}`)).toString('base64') }),
};

export const codeOf = async ({ id, code: type, codeFrom }: ValidationRecord, address: string): Promise<ExternalQrCode | null> =>
  type && codeFrom <= Date.now() ? { type, refreshDelay: null, ...(await CODES[type](id, address)) } : null;
