/*
 * Checks how the bought flag and the progress figures together decide a course's state, for flags
 * given as numbers as well as words.
 */
import { getBuyStatus } from '../parts/courseFigures';
import { getCourseState, getGroups, isCourseBought } from './courseGroups';

test.each([
  [1, '已购买', true],
  ['1', '已购买', true],
  [2, '未购买', false],
  ['主修课', '主修课', true],
  ['未购买', '未购买', false],
  ['', '未购买', false],
])('a course marked %j reads "%s"', (flag, status, bought) => {
  expect([getBuyStatus(flag), isCourseBought(flag)]).toEqual([status, bought]);
});

test('a bought course without progress waits like one that is not bought', () => {
  // Only the second course has both a mark and progress: the first has nothing done, the third has
  // learNums 2 but no isbuy.
  const states = getGroups({ data5: [{ isbuy: 1 }, { isbuy: 1, learNums: 2, chapterNums: 3 }, { learNums: 2 }] });
  expect(states.map(({ title, courses }) => [title, courses.map(getCourseState)])).toEqual([
    ['外治应用', ['未购买', '学习中', '未购买']],
  ]);
  // An empty report yields the seven samples in order, group after group.
  expect(getGroups({}).flatMap(({ courses }) => courses.map(getCourseState))).toEqual([
    '学习中',
    '未购买',
    '未购买',
    '学习中',
    '学习中',
    '学习中',
    '学习中',
  ]);
});
