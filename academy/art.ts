import type { Subject } from './pictures/herbs';

type Art = { width?: number; height?: number; title?: string; subtitle?: string };

/**
 * The address of an illustration. What it shows stands in the address: `art/bowl~春季研习营~名师带练@702x234.jpg`;
 * `name` tells two pictures of one subject apart (`bowl-2`).
 */
export const art = (name: Subject | `${Subject}-${string | number}`, { width = 960, height = 540, title, subtitle }: Art = {}) =>
  `oss://${storedArt(name, { width, height, title, subtitle })}`;

/** The same as a storage path, for the fields that hold one. */
export const storedArt = (name: string, { width = 960, height = 540, title, subtitle }: Art = {}) =>
  `Uploads/files/art/${[name, title, subtitle]
    .filter(part => part !== undefined)
    .map(encodeURIComponent)
    .join('~')}@${width}x${height}.jpg`;

export const icon = (name: string) => `oss://Uploads/files/icon/${name}.png`;
