/*
 * Pins down the players' texts at their edges: fractions, negative and unreadable times, missing
 * track fields and the step from KB to MB.
 */
import { clock, following, qualityLines, SCALES, speedText, trackLabel } from './playerText';

test.each([
  [59.9, '00:59'],
  [60, '01:00'],
  [3725, '62:05'],
  [-3, '00:00'],
  ['x', '00:00'],
])('%p seconds read %s', (seconds, text) => {
  expect(clock(seconds)).toBe(text);
});

test.each([
  [{ definition: 'hd' }, '超清'],
  [{ definition: 'XX', height: 720 }, '720P'],
  [{ definition: 'xx' }, 'XX'],
  [{ definition: 'XX', description: '原画' }, '原画'],
  [{}, '清晰度'],
])('the track %j is named %s', (track, name) => {
  expect(trackLabel({ index: 0, ...track })).toBe(name);
});

// One byte below a megabyte is still counted in KB and rounds up to 1024. 'stretch' is the last
// scale, so 'fit' follows.
test('figures of the quality panel', () => {
  expect([speedText(1048576), speedText(1048575)]).toEqual(['1.0 MB/s', '1024 KB/s']);
  expect(qualityLines({ loadingCount: 3, loadingDurationMs: 1500 })[1]).toBe('缓冲 3次 / 1.5s');
  expect(following(SCALES, 'stretch').mode).toBe('fit');
});
