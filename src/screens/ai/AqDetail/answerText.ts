/*
 * Sets how the tags of an answer look in the conversation. Where a tag spreads the imported look,
 * the values written behind it win, so their order matters.
 */
import { answerLook, ruleColor } from '../parts/answerLook';

import type { HtmlLook } from '@/ui/HtmlText';

const head = { marginBottom: 0 };
/**
 * `as const` keeps 'solid' a literal type; as a plain string it would not fit a border style.
 */
const rule = { borderColor: ruleColor, borderStyle: 'solid' } as const;
/**
 * A cell draws only its right and lower line, the table its upper and left one. So neighbours
 * share one line of 0.5 instead of showing two side by side.
 */
const cell = { ...rule, flex: 1, borderRightWidth: 0.5, borderBottomWidth: 0.5, lineHeight: 20 } as const;

/** How an answer is drawn as native text. A model writes what it likes, so its own styles don't count. */
export const answerText: HtmlLook = {
  isStrict: true,
  tags: {
    ...answerLook,
    h1: { ...answerLook.h1, ...head },
    h2: { ...answerLook.h2, ...head },
    h3: { ...answerLook.h3, ...head },
    h4: { ...answerLook.h4, ...head },
    h5: { ...answerLook.h5, ...head },
    ul: { ...answerLook.ul, paddingLeft: 0 },
    ol: { ...answerLook.ol, paddingLeft: 0 },
    blockquote: { marginTop: 0, marginBottom: 0, marginLeft: 0, marginRight: 0 },
    table: { ...rule, marginTop: 12, marginBottom: 10, borderTopWidth: 0.5, borderLeftWidth: 0.5 },
    th: { ...answerLook.th, ...cell, padding: 8 },
    td: { ...answerLook.td, ...cell, padding: 8 },
    pre: { ...answerLook.pre, padding: 12, marginTop: 6, marginBottom: 6 },
  },
};
