/*
 * Checks the rules that decide what a learner sees of a course and where playback starts, without
 * rendering anything. The small builders fill in the required fields, so each row of a table names
 * only what matters to its case. Numbers and texts are mixed on purpose in the tables, as ids and
 * flags may come as either.
 */
import { learningSteps } from './LearningSteps';
import {
  practiceChapter,
  resumeAt,
  startingChapter,
  tabsOf,
  trialLimit,
  type ChapterRecord,
  type CourseRecord,
} from './records';

const slide = { img: 'a', width: 1, height: 1 };
/**
 * A chapter has a video unless a case takes it away with an empty `vid`.
 */
const chapter = (fields: Partial<ChapterRecord> = {}): ChapterRecord => ({ id: 1, name: '一', vid: 'v', ...fields });
const course = (fields: Partial<CourseRecord>): CourseRecord => ({ id: 1, name: '课', ...fields });

// Slides and practice need a purchase, and booking needs WeChat and no purchase. With
// `course_kind` 1 the chapters and tests drop out, even with a `typeId` of 3, but practice stays.
test.each([
  [{ is_buy: 1, typeId: 3, txtchuck: '1' }, [slide], true, '简介 目录 课件 测试 练习 总结'],
  [{ is_buy: 0, typeId: 3, txtchuck: 1 }, [slide], true, '简介 目录 测试 预约试学'],
  [{ is_buy: 0, typeId: 3 }, [slide], false, '简介 目录 测试'],
  [{ is_buy: 1, typeId: 0 }, [], true, '简介 目录 总结'],
  [{ is_buy: 1, course_kind: 1, typeId: 3, txtchuck: 1 }, [], true, '简介 练习 总结'],
  [{ is_buy: 0, course_kind: 1 }, [], true, '简介 预约试学'],
])('%j with the slides %j, WeChat %p: %s', (fields, desc_list, wx, tabs) => {
  const names = tabsOf(course(fields), chapter({ desc_list }), wx).map(({ label }) => label);
  expect(names.join(' ')).toBe(tabs);
});

/**
 * The third chapter has no video, so it can be found by its id but not started.
 */
const chapter_list = [chapter(), chapter({ id: 2 }), chapter({ id: 3, vid: '' })];

// 0, undefined and an empty text all count as not asked, and then the chapter studied last
// decides. Places count from 0, and -1 means that no chapter can start.
test.each([
  [2, 1, 1],
  [0, '2', 1],
  [undefined, 1, 0],
  ['', 9, -1],
  // A chapter without a video shows the cover; the one studied last is not tried instead.
  [3, 1, -1],
])('asked for %p with %p studied last, it starts at place %i', (asked, study_chapter_id, place) => {
  expect(startingChapter(course({ chapter_list, study_chapter_id }), asked)).toBe(place);
});

// The course was left in chapter 2 at second 90. Of 107 seconds 17 remain, so it goes on there; at
// 103 only 4 remain, which is within the 5 that count as the end. A trial of one minute ends at
// 60, and a duration of 0 is taken as unknown and sets no end.
test.each([
  [{}, 2, 107, 90],
  [{}, 1, 107, 0],
  // Left at its end, it is watched again from its beginning.
  [{ study_learn_time: '107' }, 2, 107.4, 0],
  [{ study_learn_time: 103 }, 2, 107, 0],
  [{ is_buy: 0, try_play: 1, study_learn_time: 60 }, 2, 107, 0],
  [{}, 2, 0, 90],
])('left at %j, chapter %i of %d seconds goes on at %i', (fields, id, duration, seconds) => {
  expect(resumeAt(course({ study_chapter_id: 2, study_learn_time: 90, ...fields }), id, duration)).toBe(seconds);
});

test.each([
  [chapter({ id: 2 }), 3, 2],
  [undefined, '3', '3'],
  [undefined, 0, 1],
])('with the chapter %j and %p studied last, %p is practised', (current, study_chapter_id, practised) => {
  expect(practiceChapter(course({ chapter_list, study_chapter_id }), current)).toBe(practised);
});

// Only an `is_buy` of 0 sets a limit: 3 minutes make 180 seconds. A `try_play` of 0 allows
// nothing, whereas an empty one means no limit.
test.each([
  [{ is_buy: 0, try_play: '3' }, 180],
  [{ is_buy: 0, try_play: 0 }, 0],
  [{ is_buy: 0, try_play: '' }, undefined],
  [{ is_buy: 1, try_play: 3 }, undefined],
  [{ try_play: 3 }, undefined],
])('%j may be watched for %p seconds', (fields, seconds) => {
  expect(trialLimit(course(fields))).toBe(seconds);
});

// The steps follow from the tabs: no practice without `txtchuck`, and no test when the chapter's
// own `has_question` is 0 or the course has no `typeId`.
test.each([
  [{ typeId: 3, txtchuck: 1 }, {}, '看视频 做测试 场景练习 看总结'],
  [{ typeId: 3 }, { has_question: '0' }, '看视频 看总结'],
  [{ typeId: 0 }, {}, '看视频 看总结'],
])('%j, chapter %j: %s', (fields, own, steps) => {
  const record = course({ is_buy: 1, ...fields });
  const labels = learningSteps(record, chapter(own), tabsOf(record, chapter(own), true)).map(({ label }) => label);
  expect(labels.join(' ')).toBe(steps);
});
