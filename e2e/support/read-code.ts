/*
 * Decodes the barcode in a screenshot inside Node with zxing's WebAssembly reader.
 */
import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { prepareZXingModule, readBarcodes, type ReadResult } from 'zxing-wasm/reader';

/**
 * Loaded from the installed package once per import, so that decoding needs no download.
 */
const wasmBinary = readFileSync(createRequire(import.meta.url).resolve('zxing-wasm/reader/zxing_reader.wasm'));
prepareZXingModule({ overrides: { wasmBinary: wasmBinary.buffer as ArrayBuffer } });

/** Reads the barcode in a picture, as an inspector's device does. */
export async function readCode(picture: Uint8Array): Promise<Pick<ReadResult, 'format' | 'text' | 'bytes'>> {
  const [code] = await readBarcodes(picture, { tryHarder: true });
  // A picture without a readable code gives an empty text, not an error.
  return code ?? { format: 'None', text: '', bytes: new Uint8Array() };
}
