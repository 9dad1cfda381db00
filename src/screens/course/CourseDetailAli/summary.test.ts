/*
 * Checks how the learner's figures are put together from the summary and the course, and which
 * title and words go with the rate.
 */
import { summaryOf } from './summary';

import type { CourseRecord } from './records';

/**
 * Twelve chapters with the ids 101 to 112, so an id can't be mistaken for a place.
 */
const chapter_list = Array.from({ length: 12 }, (_, i) => ({ id: 101 + i, name: `第${i + 1}讲` }));
const course = (fields: object = {}): CourseRecord => ({ id: 1, name: '岐黄入门', chapter_list, ...fields });

// Chapter 105 is the fifth: 5/12 is 41.6, cut to 41, which reaches the step from 30. A studied
// chapter that is no longer listed still counts as one. A rate that was sent wins over the
// computed share: 7 of 10 stays at 61, not 70.
test.each([
  ['only the course is known', {}, { study_chapter_id: 105 }, '5/12 41% 认真打基础'],
  ['the last chapter is gone', {}, { study_chapter_id: '9' }, '1/12 8% 启程学习者'],
  ['nothing was studied', { zjLearNums: 0 }, { study_chapter_id: 0 }, '0/12 0% 启程学习者'],
  ['more learned than there is', { zjChapter: '4', zjLearNums: '6' }, {}, '4/4 100% 课程完成者'],
  ['too much of a rate', { completionRate: 150, zjLearNums: 3 }, {}, '3/12 100% 课程完成者'],
  ['a rate on a threshold', { completionRate: '90' }, {}, '0/12 90% 即将通关'],
  ['a rate as it was sent', { completionRate: 29.5 }, {}, '0/12 29.5% 启程学习者'],
  ['a rate that is none', { completionRate: '-' }, { chapter_list: [] }, '0/0 0% 启程学习者'],
  ['the course’s own names', {}, { lear_nums: 7, chapterNums: 10, completion_rate: 61 }, '7/10 61% 稳步进阶者'],
])('how far a learner is, %s', (_, summary, fields, told) => {
  const { chapterLearned, chapterTotal, completionRate, title } = summaryOf(course(fields), summary);
  expect(`${chapterLearned}/${chapterTotal} ${completionRate}% ${title}`).toBe(told);
});

// An empty `mem` counts as none, so the words of the stage are used.
test.each([
  [{ mem: '继续加油' }, {}, '继续加油'],
  [{ mem: '', courseName: '本草' }, {}, '您已经开启《本草》的学习'],
  [{}, { name: '' }, '您已经开启《这套课程》的学习'],
])('the words of %j, of the course %j', (summary, fields, words) => {
  expect(summaryOf(course(fields), summary).text).toContain(words);
});
