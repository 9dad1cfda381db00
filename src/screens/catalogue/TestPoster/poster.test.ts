/*
 * Checks how the poster's texts are shortened and read, above all at their limits and for input
 * that does not fit.
 */
import { getdate, percentile, shortName, shortSubtitle } from './poster';

// Digits count only directly before the first percent sign; a fraction is dropped.
test.each([
  ['85%', '85%'],
  ['85.6%', '85%'],
  ['超过了85%', '85%'],
  ['85', '0%'],
  ['%85', '0%'],
  [undefined, '0%'],
])('a share of %s reads %s', (percent, text) => expect(percentile(percent)).toBe(text));

test.each([
  ['2024-03-05 10:20:00', '2024年03月05日'],
  ['2024/3/5', '2024年03月05日'],
  ['刚刚', ''],
])('%s is dated %s', (addtime, text) => expect(getdate(addtime)).toBe(text));

// Nine characters stay whole, ten become eight and dots.
test('long names and subtitles end in dots', () => {
  const text = (length: number) => '岐'.repeat(length);
  expect([shortName(text(9)), shortName(text(10))]).toEqual([text(9), `${text(8)}...`]);
  expect([shortSubtitle(text(22)), shortSubtitle(text(23)), shortSubtitle()]).toEqual([text(22), `${text(21)}...`, '']);
});
