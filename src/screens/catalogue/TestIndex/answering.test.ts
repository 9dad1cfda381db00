/*
 * Checks the pure rules of answering without any screen: a row's presses are applied one after the
 * other to a blank question, and the result is read both as the sheet's entry and as a verdict.
 */
import { answersOf, blankPaper, isRight, tick } from './answering';

/**
 * Options have the ids 70, 71 and 72, so place 1 is '71'.
 */
const question = (question_type: number | string, right: number[]) =>
  blankPaper({
    list: [
      {
        id: 7,
        question_type,
        issubmit: false,
        options: [0, 1, 2].map(place => ({
          optionId: 70 + place,
          is_correct: Number(right.includes(place)),
          checked: false,
        })),
      },
    ],
  }).list[0];

// Ids come out in the order of the paper: presses 2, 0 give '70,72'.
test.each([
  ['one of one', 0, [1], [1], '71', true],
  ['another one first', '0', [1], [0, 1], '71', true],
  ['the same one twice', 0, [1], [1, 1], '71', true],
  ['one where the paper has two right ones', 0, [0, 1], [1], '71', false],
  ['several, in any order', 1, [0, 2], [2, 0], '70,72', true],
  ['some of several', '1', [0, 2], [2], '72', false],
  ['one too many', 1, [0], [0, 1], '70,71', false],
  ['one taken back', 1, [0], [0, 1, 1], '70', true],
  ['a question of another kind', 2, [0], [0], '', false],
])('%s', (_, kind, right, presses, optionId, isCorrect) => {
  // Each press works on the question the last one returned. For 0, 1, 1 the ticks go 70, then 70
  // and 71, then 70.
  const answered = presses.reduce(tick, question(kind, right));
  expect(answersOf([answered])).toEqual([{ questionId: 7, optionId }]);
  expect(isRight(answered)).toBe(isCorrect);
  expect(tick({ ...answered, issubmit: true }, 2).options).toEqual(answered.options);
});
