/** What can be said of an answer, in the order in which the academy wants it. */
const DIMENSIONS = ['内容专业性', '内容易懂性', '内容实用性'];

export const MOST = 5;

/** What the academy gets for a dimension that nobody rated. */
const UNRATED = MOST + 1;

const WORDS = ['很不满意', '不满意', '一般', '比较满意', '非常满意'];

export const wordOf = (stars: number): string | undefined => WORDS[stars - 1];

/** `stars` is 0 as long as nothing was said; the labels tell what was missing. */
export type Dimension = { name: string; stars: number; labels: string[] };

export const unrated: Dimension[] = DIMENSIONS.map(name => ({ name, stars: 0, labels: [] }));

/** Whoever gives fewer than all stars is asked what was missing. */
export const isWanting = (stars: number): boolean => stars > 0 && stars < MOST;

/** The `option` of a rating; the labels are a text within the text. */
export const optionOf = (dimensions: Dimension[]): string =>
  JSON.stringify(dimensions.map(({ stars, labels }) => ({ stars: stars || UNRATED, label: JSON.stringify(labels) })));
