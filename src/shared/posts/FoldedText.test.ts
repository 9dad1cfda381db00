/*
 * Pins `foldedText` at exactly 80 units and with an emoji astride the cut.
 */
import { foldedText } from './FoldedText';

test('a long text is folded without half an emoji at its end', () => {
  expect(foldedText('药'.repeat(80))).toBe('药'.repeat(80));
  expect(foldedText(`${'药'.repeat(79)}🌿。`)).toBe(`${'药'.repeat(79)}...`);
});
