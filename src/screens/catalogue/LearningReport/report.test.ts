/*
 * Checks how the report's plain functions turn loosely shaped records into ranks, days, course
 * groups, rings and courses in progress. Each case passes a record straight in and compares the
 * result, so nothing is rendered or requested. Many inputs are absent, empty or of another type on
 * purpose, to pin down the fallbacks.
 */
import { fractionOf } from '../parts/courseFigures';
import {
  getMainCourseGroups,
  getMonthStudyCalendar,
  getPercentNumber,
  getStudyingCourses,
  pathOf,
  powerRings,
  rankOf,
} from './report';

// An absent `changerank` counts as a restart, while 0 and "新" both count as level, because NaN is
// neither above nor below 0. "--" is no zero either, so it stays as the rank.
test.each([
  [{}, undefined],
  [{ ranknums: '' }, undefined],
  [{ ranknums: '0' }, 'none'],
  [{ ranknums: 5 }, { rank: 5, beaten: '--', change: { text: '↗ 本期已重新开始' } }],
  [
    { ranknums: '--', changerank: 3 },
    { rank: '--', change: { text: '↑ 较上期上升 3 名' } },
  ],
  [{ ranknums: 5, changerank: '-2' }, { change: { text: '↓ 较上期下降 2 名' } }],
  [{ ranknums: 5, changerank: 0 }, { change: { text: '- 较上期持平' } }],
  [{ ranknums: 5, changerank: '新' }, { change: { text: '- 较上期持平' } }],
])('the rank in %j', (overview, place) => {
  if (typeof place === 'object') expect(rankOf(overview)).toMatchObject(place);
  else expect(rankOf(overview)).toBe(place);
});

test('days of study come as dates, numbers and records; the last word counts', () => {
  const studied = (study: object, overview = {}) => [...getMonthStudyCalendar({ ...study }, overview)];
  // The 9 drops out because its only flag is 0, null names no day, and the two entries for 7 share
  // one key in the map.
  const days = ['2026-02-05', 7, { day: 9, isStudy: 0 }, { study_date: '2026-02-11' }, null, { day: 7, isStudy: '1' }];
  expect(studied({ studyDays: days })).toEqual([5, 7, 11]);
  // An empty list is still truthy, so it wins over the days in the overview.
  expect(studied({ studyDays: [] }, { monthStudyDays: [3] })).toEqual([]);
  expect(studied({}, { monthStudyDays: [3] })).toEqual([3]);
});

test('courses come to their stage by name, else by place', () => {
  // "方剂与中药" holds two of the words, and 方剂 is tried first. "药" holds none, so its place 4 decides;
  // places 5 and 6 are capped to 4, the last group.
  const names = ['不认识', '方剂与中药', '中医基础辨证', '内经选读', '药', '别的', '最后'];
  const groups = getMainCourseGroups({ data1: names.map((title, id) => ({ title, id })) });
  expect(groups.map(({ key, courses }) => [key, courses.map(({ name }) => name)])).toEqual([
    ['理', ['不认识']],
    ['法', ['中医基础辨证']],
    ['方', ['方剂与中药']],
    ['经', ['内经选读', '药', '别的', '最后']],
  ]);
  expect(getMainCourseGroups({ data1: '没有' }).map(({ courses }) => courses.length)).toEqual([0, 0, 0, 0, 0]);
  const [, application, extension] = pathOf({ data3: [{ id: 1 }] });
  expect(application.groups.map(({ title }) => title)).toEqual(['临证详解内科常见病']);
  expect(application.groups[0].courses[0]).toMatchObject({ name: '课程1', status: '未购买' });
  expect(extension.groups).toHaveLength(2);
});

test('a ring takes its course, else what stands at its place; the poster has courses of its own', () => {
  const dataInfo = [
    { course_id: 11, chapterTotal: 4, learNums: 1 },
    { course_id: 4, chapterTotal: 8, learNums: 2 },
  ];
  const overview = { dataInfo, zjPercent: '35%' };
  const study = { data1: [{ title: '中医辨证', id: 11 }] };
  // No course fell to 理, so that ring looks for id 1, finds none and takes the entry at place 0,
  // which is 11. The 法 ring gets 11 from the path itself. Places 2 and 3 hold nothing, hence
  // "0/0".
  expect(powerRings(overview, study).map(({ courseId, study, value }) => [courseId, study, value])).toEqual([
    [11, '1/4', '35%'],
    [11, '1/4', '未开始'],
    [6, '0/0', '未开始'],
    [5, '0/0', '未开始'],
  ]);
  expect(powerRings(overview).map(({ courseId }) => courseId)).toEqual([11, 4, 6, 5]);
  expect(powerRings({}).map(({ courseId }) => courseId)).toEqual([1, 4, 6, 5]);
});

// In the record that has its own `course_id`, `data` describes that course, so the answer is 6 and
// not 7.
test.each([
  [
    { studying: [{ course_id: 3, data: [{ title: '岐黄入门', learNums: 1, chapterNums: 9 }] }, { name: '没有编号' }] },
    [3],
  ],
  [{ studying: { list: [{ id: 4 }] } }, [4]],
  [{ studying: { data: [{ id: 5 }] } }, [5]],
  [{ studying: { course_id: 6, data: [{ id: 7 }] } }, [6]],
  [{ studying: '无' }, []],
])('what is being learned in %j', (overview, ids) => {
  expect(getStudyingCourses(overview).map(({ id }) => id)).toEqual(ids);
});

test.each([
  ['5/0', 0],
  ['12/10', 1],
  ['', 0],
  ['1/4', 0.25],
  ['很多/4', 0],
])('%s is done to %d', (text, fraction) => expect(fractionOf(text)).toBe(fraction));

// Only the first run of digits is read, so "12.5%" gives 12.
test.each([
  ['未开始', 0],
  ['0%', 0],
  ['12.5%', 12],
  [8, 8],
])('the number in %s is %d', (value, number) => expect(getPercentNumber(value)).toBe(number));
