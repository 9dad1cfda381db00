import type { Subject } from './pictures/herbs';

/** What an illustration shows; something behind a hyphen tells two of one subject apart (`bowl-2`). */
export type Picture = Subject | `${Subject}-${string | number}`;

type Art = { width?: number; height?: number; title?: string; subtitle?: string };

/** The address of an illustration. All that it shows stands in it: `art/bowl~春季研习营~名师带练@702x234.jpg`. */
export const art = (name: Picture, options?: Art) => `oss://${storedArt(name, options)}`;

/** The same as a storage path, for the fields that hold one. */
export const storedArt = (name: Picture, { width = 960, height = 540, title, subtitle }: Art = {}) =>
  `Uploads/files/art/${[name, title, subtitle]
    .filter(part => part !== undefined)
    .map(encodeURIComponent)
    .join('~')}@${width}x${height}.jpg`;

/** What lies on the herbalist's table, one beside the other. */
const table: Subject[] = ['bowl', 'goji', 'lotus', 'teapot', 'chrysanthemum', 'mortar', 'gourd', 'bamboo', 'books'];

/** The storage paths of photos that belong together: first what they are about, then what lies beside it. */
export const storedPhotos = (about: Subject, count: number, mark: string) =>
  Array.from({ length: count }, (_, place) => {
    const subject = table[(table.indexOf(about) + place) % table.length];
    return storedArt(`${subject}-${mark}.${place}`, { width: 800, height: 800 });
  });

export const icon = (name: string) => `oss://Uploads/files/icon/${name}.png`;
