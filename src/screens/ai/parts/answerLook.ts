import { colors } from '@/base/colors';

/**
 * How the parts of an answer look, in points, wherever it is drawn. Lists have neither markers nor
 * numbers: the assistant writes its own.
 */
export const answerLook = {
  p: { fontSize: 16, lineHeight: 26, marginTop: 6, marginBottom: 6 },
  h1: { fontSize: 18, fontWeight: 'bold', marginTop: 12 },
  h2: { fontSize: 17, fontWeight: 'bold', marginTop: 12 },
  h3: { fontSize: 16, fontWeight: 'bold', marginTop: 12 },
  h4: { fontSize: 15, marginTop: 6 },
  h5: { fontSize: 14, fontWeight: 'normal', marginTop: 6 },
  ul: { marginTop: 6, marginBottom: 6 },
  ol: { marginTop: 6, marginBottom: 6 },
  th: { fontSize: 13, fontWeight: 'bold', backgroundColor: colors.sand },
  td: { fontSize: 13 },
  li: { fontSize: 15, lineHeight: 26 },
  pre: { backgroundColor: colors.sand, borderRadius: 8 },
  code: { fontSize: 14, fontFamily: 'monospace' },
  strong: { fontWeight: 'bold' },
  b: { fontWeight: 'bold' },
} as const;

/** Between the cells of a table. */
export const ruleColor = colors.edge;
