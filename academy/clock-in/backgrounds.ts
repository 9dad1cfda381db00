import type { Academy } from '../shared/academy';
import type { Subject } from '../shared/pictures/herbs';
import { scene } from '../shared/pictures/scenes';
import { gradient } from '../shared/pictures/svg';

const PALE = '#FFFFFF';

const kinds: [name: string, subjects: Subject[], tint: string][] = [
  ['推荐', ['lotus', 'bamboo', 'teapot', 'chrysanthemum', 'gourd', 'goji', 'books', 'bowl', 'mortar'], '#3D8059'],
  ['晨光', ['bamboo', 'lotus', 'bowl', 'goji', 'teapot', 'chrysanthemum', 'gourd'], '#B5621F'],
  ['夜色', ['teapot', 'books', 'lotus', 'gourd', 'bamboo', 'mortar', 'chrysanthemum', 'bowl'], '#40699E'],
  ['草木', ['goji', 'chrysanthemum', 'bamboo', 'lotus'], '#2F7F6E'],
  ['药香', ['mortar', 'gourd', 'bowl', 'goji', 'books'], '#AE5540'],
  ['书斋', ['books', 'teapot', 'bamboo'], '#86663D'],
  ['素白', ['lotus', 'chrysanthemum', 'bowl', 'teapot', 'bamboo'], PALE],
];

export type Background = { material_id: number; img_path: string };

const backgroundsOf = (kind: number, count: number): Background[] =>
  Array.from({ length: count }, (_, index) => ({
    material_id: (kind + 1) * 100 + index,
    img_path: `oss://Uploads/files/punch/${kind + 1}-${index}.jpg`,
  }));

/** What lies behind the words of a poster, by kind. */
export const photos = kinds.map(([name, subjects], kind) => ({
  name,
  img_paths: backgroundsOf(kind, subjects.length),
}));

export const backgrounds = photos.flatMap(({ img_paths }) => img_paths);

/** What many learners choose: something of each colour. */
export const popular = [
  [0, 0],
  [1, 3],
  [2, 0],
  [3, 1],
  [4, 1],
  [5, 0],
  [0, 1],
].map(([kind, place]) => photos[kind].img_paths[place]);

const veil = (fill: string, opacity: number) => `<rect width="100" height="123" fill="${fill}" opacity="${opacity}"/>`;

/**
 * White words are written on them, above and at the left below, so a veil of one colour lies over the picture, thinner
 * where nothing is written; only the last kind is bright and has black words.
 */
export function drawBackgrounds(academy: Academy) {
  kinds.forEach(([, subjects, tint], kind) =>
    subjects.forEach((subject, index) => {
      const address = `Uploads/files/punch/${kind + 1}-${index}.jpg`;
      const shapes =
        scene(address, { width: 1008, height: 1232, subject }) +
        (tint === PALE
          ? veil(tint, 0.5)
          : `<defs>${gradient('below', tint, tint, 0, 0.5)}${gradient('side', tint, tint, 0.4, 0, true)}</defs>` +
            [veil(tint, 0.7), veil('url(#side)', 1), veil('url(#below)', 1)].join(''));
      academy.picture(address, { width: 1008, height: 1232, field: [100, 122.2], shapes });
    }),
  );
}
