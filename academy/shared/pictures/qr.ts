import { png } from './png';

type Level = {
  /** The level and mask 0, with their own correction bits. */
  format: number;
  /** From the first on: data bytes, correction bytes of one block, blocks. */
  versions: number[][];
};

/** A short text is also read with a logo over its middle (level Q), a long one (level L) only as it is. */
const LEVELS: Level[] = [
  {
    format: 0b011010101011111,
    versions: [
      [13, 13, 1],
      [22, 22, 1],
      [34, 18, 2],
      [48, 26, 2],
    ],
  },
  {
    format: 0b111011111000100,
    versions: [
      [19, 7, 1],
      [34, 10, 1],
      [55, 15, 1],
      [80, 20, 1],
      [108, 26, 1],
      [136, 18, 2],
    ],
  },
];

const LIMIT = 134;

const exponents: number[] = [];
const logarithms: number[] = [];
for (let power = 0, value = 1; power < 255; power++) {
  exponents[power] = value;
  logarithms[value] = power;
  value = value & 128 ? ((value << 1) ^ 0x11d) & 255 : value << 1;
}
const multiply = (a: number, b: number) => (a && b ? exponents[(logarithms[a] + logarithms[b]) % 255] : 0);

function correction(data: number[], length: number): number[] {
  let divisor = [1];
  for (let degree = 0; degree < length; degree++) {
    const next = [...divisor, 0];
    divisor.forEach((factor, index) => (next[index + 1] ^= multiply(factor, exponents[degree])));
    divisor = next;
  }
  const rest = [...data, ...Array<number>(length).fill(0)];
  data.forEach((_, index) => {
    const factor = rest[index];
    divisor.forEach((value, offset) => (rest[index + offset] ^= multiply(value, factor)));
  });
  return rest.slice(data.length);
}

/** Length and text, padded to the version's capacity, followed by the correction bytes of each block. */
function codewords(text: Uint8Array, [capacity, correctionLength, blocks]: number[]): number[] {
  const bits = [0, 1, 0, 0];
  for (const byte of [text.length, ...text]) for (let bit = 7; bit >= 0; bit--) bits.push((byte >> bit) & 1);
  for (let end = 0; end < 4 && bits.length < capacity * 8; end++) bits.push(0);
  while (bits.length % 8) bits.push(0);
  const data: number[] = [];
  for (let index = 0; index < bits.length; index += 8) data.push(parseInt(bits.slice(index, index + 8).join(''), 2));
  for (let pad = 0; data.length < capacity; pad++) data.push(pad % 2 ? 17 : 236);

  const size = capacity / blocks;
  const parts = Array.from({ length: blocks }, (_, block) => data.slice(block * size, (block + 1) * size));
  const corrections = parts.map(part => correction(part, correctionLength));
  const interleave = (lists: number[][]) => lists[0].flatMap((_, index) => lists.map(list => list[index]));
  return [...interleave(parts), ...interleave(corrections)];
}

/** The dark modules of a QR code, row by row. */
function qrModules(content: string): boolean[][] {
  const text = new TextEncoder().encode(content).slice(0, LIMIT);
  const fits = ([capacity]: number[]) => text.length + 2 <= capacity;
  const { format, versions } = LEVELS.find(level => level.versions.some(fits))!;
  const version = versions.findIndex(fits) + 1;
  const size = 17 + version * 4;
  const dark = Array.from({ length: size }, () => Array<boolean>(size).fill(false));
  const fixed = Array.from({ length: size }, () => Array<boolean>(size).fill(false));
  const set = (x: number, y: number, value: boolean) => {
    if (x < 0 || y < 0 || x >= size || y >= size) return;
    dark[y][x] = value;
    fixed[y][x] = true;
  };

  for (let index = 0; index < size; index++) {
    set(6, index, index % 2 === 0);
    set(index, 6, index % 2 === 0);
  }
  const target = (centreX: number, centreY: number, reach: number) => {
    for (let y = -reach; y <= reach; y++) {
      for (let x = -reach; x <= reach; x++) {
        const ring = Math.max(Math.abs(x), Math.abs(y));
        set(centreX + x, centreY + y, ring !== 4 && ring !== (reach === 2 ? 1 : 2));
      }
    }
  };
  target(3, 3, 4);
  target(size - 4, 3, 4);
  target(3, size - 4, 4);
  if (version > 1) target(size - 7, size - 7, 2);

  for (let bit = 0; bit < 15; bit++) {
    const value = Boolean((format >> bit) & 1);
    set(8, bit < 6 ? bit : bit < 8 ? bit + 1 : size - 15 + bit, value);
    set(bit < 8 ? size - 1 - bit : bit < 9 ? 7 : 14 - bit, 8, value);
  }
  set(8, size - 8, true);

  const bytes = codewords(text, versions[version - 1]);
  let position = 0;
  for (let right = size - 1; right >= 1; right -= 2) {
    if (right === 6) right = 5;
    const upwards = ((right + 1) & 2) === 0;
    for (let step = 0; step < size; step++) {
      const y = upwards ? size - 1 - step : step;
      for (const x of [right, right - 1]) {
        if (fixed[y][x]) continue;
        const bit = ((bytes[position >> 3] ?? 0) >> (7 - (position & 7))) & 1;
        position++;
        dark[y][x] = Boolean(bit) !== ((x + y) % 2 === 0);
      }
    }
  }
  return dark;
}

/** A PNG picture of a QR code, with the quiet border that scanners need. Of a longer text it holds the beginning. */
export function qrPng(content: string, scale = 8): Uint8Array<ArrayBuffer> {
  const modules = qrModules(content);
  const border = 3;
  return png((modules.length + border * 2) * scale, (x, y) => {
    const row = modules[Math.floor(y / scale) - border];
    return Boolean(row?.[Math.floor(x / scale) - border]);
  });
}

/** Where the QR code stored at an address leads: `…/qr/consultant.png` to the web host's page `consultant`. */
export const qrTarget = (address: string, origin: string) => `${origin}web/${/([^/.]+)\.png/.exec(address)?.[1] ?? ''}`;
