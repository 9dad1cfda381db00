/*
 * Checks the way of an answer through the paper: held answers go in by readPaper and come out by
 * answersOf, so a draft must return as it was sent.
 */
import { answersOf, isAnswered, readPaper, tick } from './paper';

/**
 * The ids are out of order and 1 is also a part of 12, so a match on part of an id would show up.
 */
const options = [1, 12, 3].map(optionId => ({ optionId, content: `第${optionId}项` }));

test.each([
  ['a single choice', 0, { optionId: '12' }, 12],
  ['one that came as a number', 0, { optionId: 12 }, 12],
  ['an open one, as a draft sends it', 0, { optionId: '[]' }, []],
  ['one with an empty list', 0, { optionId: [] }, []],
  ['several, in the order of their ticks', 1, { optionId: '3,1' }, '3,1'],
  ['one tick of several, as a number', '1', { optionId: 12 }, '12'],
  ['none of several', 1, { optionId: '' }, ''],
  ['options that are gone', 1, { optionId: '7,3' }, '3'],
])('restores %s', (_, question_type, held, optionId) => {
  const { list } = readPaper({ list: [{ id: 5, question_type, options, ...held }] });
  expect(answersOf(list)).toEqual([{ questionId: 5, optionId }]);
  // An empty list and an empty text both become '' here, so one check serves both kinds of open
  // question.
  expect(isAnswered(list[0])).toBe(String(optionId) !== '');
});

test.each([
  [{ optionId: 0 }, '', false],
  [{ optionId: 0, content: ' \n' }, ' \n', false],
  [{ optionId: 0, content: ' 气虚 ' }, ' 气虚 ', true],
  [{ content: 42 }, '42', true],
])('restores an essay from its text alone: %j', (held, content, answered) => {
  const { list } = readPaper({ list: [{ id: 5, question_type: 2, ...held }] });
  expect(answersOf(list)).toEqual([{ questionId: 5, optionId: 0, content }]);
  expect(isAnswered(list[0])).toBe(answered);
});

// The last tick wins in a single choice. With several, 3, 1, 12 and then 1 again leave 3 and 12.
test.each([
  [0, [1, 12, 12], 12],
  [1, [3, 1, 12, 1], '3,12'],
])('ticks on a question of type %i: %j', (question_type, ticks, optionId) => {
  const { list } = readPaper({ list: [{ id: 5, question_type, options }] });
  expect(answersOf([ticks.reduce(tick, list[0])])[0].optionId).toEqual(optionId);
});
