/*
 * Pins down the exact sentence for each kind of class and the rule by which text shrinks.
 */
import { admissionRuns, fittingScale } from './letter';

const letter = { id: 1, name: '甲班', add_time: '2023-01-09 10:20:30' };

// The kind may come as a number or as a string, and an empty date leaves a gap in the sentence
// instead of a wrong day.
test.each([
  [
    { ...letter, type: 0 },
    '经审核您符合精修班入学条件，被青禾岚舟学社甲班正式录取，您于 2023年01月09日已正式成为甲班的新学员。',
  ],
  [
    { ...letter, type: '2' },
    '经审核您符合研修课入学条件，被青禾岚舟学社甲班正式录取，您于 2023年01月09日已正式成为甲班的新学员。',
  ],
  [
    { ...letter, type: 1, add_time: '' },
    '        经审核您符合强化班入学条件，被青禾岚舟学社 甲班正式录取，您于 已正式成为甲班的新学员。',
  ],
])('%j', (admission, sentence) => expect(admissionRuns(admission).join('')).toBe(sentence));

// At full size a line counts 100 / 10 − 1 = 9 letters, so 18 make two lines, exactly 40 high.
// Forty letters need three lines at about 0.65, which are 39 high.
test('only what has no room is written smaller', () => {
  const block = (length: number) => [{ text: '禾'.repeat(length), size: 10, lineHeight: 20 }];
  expect(fittingScale(block(18), 100, 40)).toBe(1);
  const scale = fittingScale(block(40), 100, 40);
  // So many letters fit into a line, and so many lines into the room.
  expect(Math.floor(100 / (10 * scale)) * Math.floor(40 / (20 * scale))).toBeGreaterThanOrEqual(40);
});
