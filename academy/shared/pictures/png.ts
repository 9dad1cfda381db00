/*
 * Encodes a square picture as a greyscale PNG in memory. The exported function asks its callback
 * about each pixel, deflates the rows and joins the signature with header, data and end chunks.
 * Each chunk is framed with its length and a checksum, which is computed from a table built once
 * at load.
 */
import { deflateSync } from 'node:zlib';

const crcTable = Array.from({ length: 256 }, (_, byte) => {
  let value = byte;
  for (let bit = 0; bit < 8; bit++) value = value & 1 ? 0xedb88320 ^ (value >>> 1) : value >>> 1;
  return value;
});

function crc(bytes: Uint8Array): number {
  let value = -1;
  for (const byte of bytes) value = crcTable[(value ^ byte) & 255] ^ (value >>> 8);
  return ~value;
}

function chunk(type: string, data: Uint8Array): Uint8Array {
  const bytes = new Uint8Array(data.length + 12);
  const view = new DataView(bytes.buffer);
  view.setUint32(0, data.length);
  for (let index = 0; index < 4; index++) bytes[4 + index] = type.charCodeAt(index);
  bytes.set(data, 8);
  // The checksum covers type and data but not the length. It arrives as a signed number, and
  // setInt32 stores the same four bytes.
  view.setInt32(data.length + 8, crc(bytes.subarray(4, data.length + 8)));
  return bytes;
}

/** A square black and white PNG picture; `isDark` is asked for every pixel. */
export function png(size: number, isDark: (x: number, y: number) => boolean): Uint8Array<ArrayBuffer> {
  // One more byte leads each row: its filter type, left at 0 for none. Size 3 gives rows of 4
  // bytes, 12 in total.
  const rowLength = size + 1;
  const pixels = new Uint8Array(rowLength * size);
  for (let y = 0; y < size; y++) {
    for (let x = 0; x < size; x++) pixels[y * rowLength + 1 + x] = isDark(x, y) ? 0 : 255;
  }
  const head = new Uint8Array(13);
  const view = new DataView(head.buffer);
  view.setUint32(0, size);
  view.setUint32(4, size);
  head.set([8, 0, 0, 0, 0], 8);
  const parts = [
    new Uint8Array([137, 80, 78, 71, 13, 10, 26, 10]),
    chunk('IHDR', head),
    chunk('IDAT', deflateSync(pixels)),
    chunk('IEND', new Uint8Array()),
  ];
  const file = new Uint8Array(parts.reduce((length, part) => length + part.length, 0));
  let offset = 0;
  for (const part of parts) {
    file.set(part, offset);
    offset += part.length;
  }
  return file;
}
