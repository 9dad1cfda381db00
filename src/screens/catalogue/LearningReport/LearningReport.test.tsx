/*
 * Runs the whole learning report screen against canned answers for its two requests, the overview
 * and the study report. The tests cover an overview without data, a refusal of both requests
 * followed by one retry, and the ways out of the screen with the parameters they hand over. They
 * go through openApp, so navigation, toasts and sent requests are checked on the running app and
 * not on single cards.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { goBack } from '@/services/navigation';
import { openApp, signedIn } from '@/testing/app';
import { press } from '@/testing/press';
import { drawPictures } from '@/testing/pictures';

test('a learner without data sees beginnings, never "undefined" or "NaN"', async () => {
  // With the study half refused, the path's card never gets its courses, so no course state of the
  // path can add to the four matches counted below.
  await openApp('LearningReport', undefined, {
    answers: {
      'api/studyreport/getOverview': { code: 200, data: null },
      'api/studyreport/getStudyReport': { code: 500 },
    },
  });
  expect(await screen.findByText('同学')).toBeOnTheScreen();
  expect(screen.getAllByText('未开始')).toHaveLength(4);
  expect(screen.queryByText('继续学习')).toBeNull();
  expect(screen.queryByText('近7日学习表现')).toBeNull();
  expect(screen.queryByText(/undefined|NaN|null/)).toBeNull();
});

test('no figure stands there before the academy has told it, and none can be shown around', async () => {
  const refused = { code: 500 };
  // Answers are taken from the front, one for a request: the refusal comes first, the data after
  // the retry. A third request would find the list empty.
  const [overviews, studies] = [
    [refused, { code: 200, data: { nickname: '禾苗', totalStudyDay: 12 } }],
    [refused, { code: 200, data: {} }],
  ];
  const app = await openApp('LearningReport', undefined, {
    keys: signedIn,
    answers: {
      'api/studyreport/getOverview': () => overviews.shift()!,
      'api/studyreport/getStudyReport': () => studies.shift()!,
    },
  });
  await screen.findByText('点击重试');
  expect([screen.queryByText('同学'), screen.queryByText('晒学习成果')]).toEqual([null, null]);
  await press('点击重试');
  expect(await screen.findByText('禾苗')).toBeOnTheScreen();
  // Two requests for the study report, the first load and the retry, show that the overview's
  // button asked for the other half as well.
  expect([screen.queryByText('点击重试'), app.sent('api/studyreport/getStudyReport').length]).toEqual([null, 2]);
});

test('the report leads on: to the course, the stage, the poster', async () => {
  const overview = {
    studying: [
      { id: 3, course_name: '中医辨证', chapter_id: 305, chapterTotal: 0, examTotal: 5, examNums: 2, scenTotal: 0 },
    ],
  };
  const app = await openApp('LearningReport', undefined, {
    keys: signedIn,
    answers: { 'api/studyreport/getOverview': { code: 200, data: overview } },
  });
  await screen.findByText('上次学习：继续当前课程');
  await press('晒学习成果');
  await drawPictures();
  await press('保存海报');
  await waitFor(() => expect(app.toasts()).toEqual(['保存成功，请在相册中查看']));
  // More than one element may carry this label, so the last is taken.
  await act(async () => void fireEvent.press(screen.getAllByLabelText('关闭').at(-1)!));
  await press('上次学习：继续当前课程');
  await waitFor(() => expect(app.currentRoute()).toBe('CourseDetailAli'));
  // The chapter 305 comes from the entry in studying.
  expect(app.currentParams()).toEqual({ id: 3, tabs_id: 2, is_buy: 1, chapter_id: 305 });
});

test('a stage leads to its course, a course of the path there with its own flag', async () => {
  const course = { course_id: 7, title: '四诊实训', isbuy: '主修课', examTotal: 0, chapterNums: 9, learNums: 2 };
  const app = await openApp('LearningReport', undefined, {
    keys: signedIn,
    answers: {
      'api/studyreport/getOverview': { code: 200, data: {} },
      'api/studyreport/getStudyReport': { code: 200, data: { data2: [course] } },
    },
  });
  // Waits until the course's mark is on the screen, then yields the name to press.
  await press((await screen.findByText('主修课')) && '四诊实训');
  expect(app.currentParams()).toEqual({ id: 7, tabs_id: 2, is_buy: '主修课' });
  await act(async () => goBack());
  // It has no tests.
  expect([screen.queryAllByText(/^学 /), screen.queryAllByText(/^测 /)].map(all => all.length)).toEqual([1, 0]);
  // This course is opened from a stage's ring, so is_buy is the fixed 1 and not the path's '主修课'.
  await press('《配伍精析》');
  expect(app.currentParams()).toEqual({ id: 6, tabs_id: 2, is_buy: 1 });
});
