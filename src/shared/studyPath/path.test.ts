/*
 * Writes each line of pathLines as a short word, "+" for joined, then key, step and ids, and
 * compares the whole path at once.
 */
import { pathLines } from './path';

// Rows 7, '5' come out as 5, 7: the stage's order counts.
test.each([
  ['no course', [], '', '理1 法2 方3 药4'],
  ['both courses on herbs', [{ id: 7 }, { id: '5' }, { id: 1 }], '理1:1 药4:5 +药4:7', '理1:1 法2 方3 药4:5 +药4:7'],
  ['one course on herbs', [{ id: 7 }, { id: 2 }], '药4:7', '理1 法2 方3 药4:7'],
])('the study path with %s', (_, courses, lines, whole) => {
  const told = (all: boolean) =>
    pathLines(courses, all)
      .map(({ stage, step, courses: found, joined }) =>
        [`${joined ? '+' : ''}${stage.key}${step}`, ...found.map(({ id }) => id)].join(':'),
      )
      .join(' ');
  expect([told(false), told(true)]).toEqual([lines, whole]);
});
