/*
 * Encodes an image as PNG from a function that gives the colour at a point. `pngFile` defers the
 * work to the first read.
 */
import { Buffer } from 'node:buffer';
import { crc32, deflateSync } from 'node:zlib';

import type { StoredFile } from '../core/files';

export type Colour = readonly [red: number, green: number, blue: number];

/** The colour at a point; both coordinates run from 0 to 1, from the top left. */
type Paint = (x: number, y: number) => Colour;

const SIGNATURE = [0x89, 0x50, 0x4e, 0x47, 0x0d, 0x0a, 0x1a, 0x0a];
const EIGHT_BIT_RGB = [8, 2, 0, 0, 0];

function uint32(value: number): Buffer {
  const bytes = Buffer.alloc(4);
  bytes.writeUInt32BE(value);
  return bytes;
}

/**
 * The checksum covers the type and the data, but not the length.
 */
function chunk(type: string, data: Buffer): Buffer {
  const content = Buffer.concat([Buffer.from(type), data]);
  return Buffer.concat([uint32(data.length), content, uint32(crc32(content))]);
}

function encode(width: number, height: number, paint: Paint): Uint8Array {
  // Each line opens with its filter, and 0 means none.
  const stride = 1 + width * 3;
  const lines = Buffer.alloc(stride * height);
  for (let y = 0; y < height; y += 1) {
    for (let x = 0; x < width; x += 1) {
      // Samples the middle of the pixel. At width 640 a line takes 1921 bytes, so pixel x 2, y 1
      // starts at 1921 + 1 + 6 = 1928.
      lines.set(paint((x + 0.5) / width, (y + 0.5) / height), y * stride + 1 + x * 3);
    }
  }
  return Buffer.concat([
    Buffer.from(SIGNATURE),
    chunk('IHDR', Buffer.concat([uint32(width), uint32(height), Buffer.from(EIGHT_BIT_RGB)])),
    chunk('IDAT', deflateSync(lines)),
    chunk('IEND', Buffer.alloc(0)),
  ]);
}

/**
 * Later reads return the same array, so a caller that changes it changes them all.
 */
export function pngFile(name: string, width: number, height: number, paint: Paint): StoredFile {
  let bytes: Uint8Array | undefined;
  return { name, type: 'image/png', read: () => (bytes ??= encode(width, height, paint)) };
}
