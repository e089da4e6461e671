/*
 * Encodes frames of RGBA pixels as a GIF without help of a library. All frames share one palette,
 * which is therefore made first, from the pixels of all of them. Then each frame is translated
 * into palette indices and compressed on its own. Index 0 is kept for transparency through all
 * these steps.
 */
import type { Pixels } from './studio.ts';

export interface Frame extends Pixels {
  ms: number;
}

const clear = 0; // index of the transparent colour in the palette

/**
 * Makes an animated GIF. With `rounds` 0 it never ends. GIF has no partly transparent pixels, so draw it larger than it is shown:
 * scaling down smooths the edges.
 */
export function gif(frames: readonly Frame[], rounds: number): Buffer {
  const [{ width, height } = { width: 0, height: 0 }] = frames;
  const colours = palette(frames);
  // The block holds the number of repetitions after the first round, and 0 there means without
  // end. So 3 rounds write 2, 0 rounds write 0, and a single round needs no block at all.
  const loop = rounds === 1 ? [] : [0x21, 0xff, 11, ...Buffer.from('NETSCAPE2.0'), 3, 1, ...word(Math.max(rounds - 1, 0)), 0];
  return Buffer.concat([
    Buffer.from('GIF89a'),
    Buffer.from([...word(width), ...word(height), 0xf7, 0, 0, ...colours.flat(), ...loop]),
    ...frames.map((frame) => picture(frame, colours)),
    Buffer.from([0x3b]),
  ]);
}

/**
 * Low byte first, as GIF wants it: 520 becomes 8, 2. Values above 65535 don't fit.
 */
const word = (value: number) => [value & 255, value >> 8];
const isThere = (pixels: Pixels, i: number) => pixels.data[i * 4 + 3]! > 127;
const key = ({ data }: Pixels, i: number) => (data[i * 4]! << 16) | (data[i * 4 + 1]! << 8) | data[i * 4 + 2]!;
const split = (colour: number) => [colour >> 16, (colour >> 8) & 255, colour & 255];
const distance = (a: readonly number[], b: readonly number[]) =>
  (a[0]! - b[0]!) ** 2 + (a[1]! - b[1]!) ** 2 + (a[2]! - b[2]!) ** 2;

/** The most frequent colours that differ visibly, 255 at most. */
function palette(frames: readonly Frame[]): number[][] {
  const uses = new Map<number, number>();
  for (const frame of frames)
    for (let i = 0; i < frame.width * frame.height; i++)
      if (isThere(frame, i)) uses.set(key(frame, i), (uses.get(key(frame, i)) ?? 0) + 1);
  // Holds the place of the transparent index. Its black is no real colour, so the comparison below
  // skips it; otherwise black pixels would find no entry of their own.
  const chosen = [[0, 0, 0]];
  for (const [colour] of [...uses].sort((a, b) => b[1] - a[1])) {
    const rgb = split(colour);
    // The distance is squared: a difference of 12 in one channel gives 144 and counts as the same
    // colour, 13 gives 169 and is a new one.
    if (chosen.slice(1).every((other) => distance(rgb, other) > 150)) chosen.push(rgb);
    if (chosen.length === 256) break;
  }
  // The header announces 256 colours, so the table must be filled up even if fewer are used.
  return [...chosen, ...Array.from({ length: 256 - chosen.length }, () => [0, 0, 0])];
}

function picture(frame: Frame, colours: readonly number[][]): Buffer {
  const nearest = new Map<number, number>();
  const indices = Uint8Array.from({ length: frame.width * frame.height }, (_, i) => {
    if (!isThere(frame, i)) return clear;
    const colour = key(frame, i);
    let index = nearest.get(colour);
    if (index === undefined) {
      const rgb = split(colour);
      // Skips index 0, so that an opaque pixel never turns transparent. A `best` of 0 means that
      // nothing has been found yet.
      index = colours.reduce(
        (best, other, at) => (at && (!best || distance(rgb, other) < distance(rgb, colours[best]!)) ? at : best),
        0,
      );
      nearest.set(colour, index);
    }
    return index;
  });
  // Sets the flag for transparency and has the frame cleared before the next one. Without
  // clearing, the old frame would show through the transparent parts of the new one.
  const wipeAfterwards = 0b1001;
  return Buffer.concat([
    Buffer.from([0x21, 0xf9, 4, wipeAfterwards, ...word(Math.round(frame.ms / 10)), clear, 0]),
    Buffer.from([0x2c, 0, 0, 0, 0, ...word(frame.width), ...word(frame.height), 0, 8]),
    ...compressed(indices),
  ]);
}

/**
 * Compresses pixels by LZW, as GIF requires: a code of 9 to 12 bits for each sequence that has occurred before, in blocks of 255
 * bytes.
 */
function compressed(indices: Uint8Array): Buffer[] {
  const [reset, end] = [256, 257];
  const bytes: number[] = [];
  let [bits, held, size, next] = [0, 0, 9, 258];
  let runs = new Map<number, number>();
  const write = (code: number) => {
    // Codes are packed from the lowest bit up. The first, 256 in 9 bits, gives a byte 0 and leaves
    // a 1 waiting for the next code.
    bits |= code << held;
    for (held += size; held >= 8; held -= 8, bits >>>= 8) bytes.push(bits & 255);
  };
  write(reset);
  let run = indices[0]!;
  for (const index of indices.subarray(1)) {
    // A sequence is identified by the code of its beginning and the pixel that follows. Pixels
    // stay below 256, so 8 bits keep the two apart.
    const longer = runs.get((run << 8) | index);
    if (longer !== undefined) {
      run = longer;
      continue;
    }
    write(run);
    if (next < 4096) {
      // Code 512 is the first that needs 10 bits, so the width grows just before it is assigned. A
      // decoder switches at the same point; one code earlier or later would garble the rest.
      if (next === 1 << size) size++;
      runs.set((run << 8) | index, next++);
    } else {
      // All 4096 codes are taken. The reset still goes out in the old width, and only then do
      // table and width start anew.
      write(reset);
      [runs, size, next] = [new Map(), 9, 258];
    }
    run = index;
  }
  write(run);
  // A decoder also counts an entry after the last run, so the end code may already need the
  // greater width.
  if (next === 1 << size && size < 12) size++;
  write(end);
  if (held) bytes.push(bits & 255);
  // Each block starts with its length and an empty one ends the data: 600 bytes become blocks of
  // 255, 255 and 90.
  const blocks = Array.from({ length: Math.ceil(bytes.length / 255) }, (_, i) => bytes.slice(i * 255, i * 255 + 255));
  return [...blocks.map((block) => Buffer.from([block.length, ...block])), Buffer.from([0])];
}
