/*
 * Holds two tables that map HTML tags to styles, the second spreading the first and adding a rule
 * for `img`, so a change to the lesson styles reaches both. Shared pieces are spread first within
 * an entry, and what follows them wins.
 */
import { colors } from '@/base/colors';

import type { HtmlLook } from '@/ui/HtmlText';

/**
 * A cell draws only its right and bottom lines, and `table` draws the top and left ones. Together
 * they draw each grid line once; four sides here would double the inner ones.
 */
const edge = { borderBottomWidth: 0.5, borderRightWidth: 0.5, borderColor: '#ccc', textAlign: 'left' } as const;
const heading = { marginTop: 12, marginBottom: 0, fontWeight: '800' } as const;
const plain = { margin: 0, padding: 0 };
/**
 * Shared by `ul` and `ol`, so ordered lists get `listStyleType: 'none'` as well.
 */
const list = { ...plain, width: '100%', listStyleType: 'none' } as const;

/** How the texts of a class look; pictures are as large as they are. */
export const lessonHtml: HtmlLook = {
  tags: {
    p: { fontSize: 16, lineHeight: 26, marginVertical: 0, width: '100%' },
    h1: { ...heading, fontSize: 18 },
    h2: { ...heading, fontSize: 17 },
    h3: { ...heading, fontSize: 16 },
    h4: { ...plain, fontSize: 15 },
    h5: { fontSize: 14, fontWeight: 'normal' },
    table: {
      borderTopWidth: 0.5,
      borderLeftWidth: 0.5,
      borderRightWidth: 0,
      borderBottomWidth: 0,
      borderColor: '#ccc',
      marginTop: 12,
      marginBottom: 10,
    },
    th: {
      ...edge,
      backgroundColor: '#f5f5f5',
      paddingHorizontal: 16,
      paddingVertical: 10,
      fontSize: 13,
      fontWeight: 'bold',
    },
    td: { ...edge, padding: 16, fontSize: 13 },
    ul: list,
    ol: list,
    li: { padding: 0, fontSize: 15, lineHeight: 26 },
    blockquote: { ...plain, borderWidth: 0 },
    pre: { backgroundColor: '#f5f5f5', padding: 16, borderRadius: 8, marginVertical: 12 },
    code: { color: colors.ink, fontSize: 14, fontFamily: 'monospace' },
    strong: { fontWeight: '800' },
  },
};

/** The same with pictures as wide as the text, and some room above them. */
export const weekHtml: HtmlLook = { tags: { ...lessonHtml.tags, img: { width: '100%', marginTop: 12 } } };
