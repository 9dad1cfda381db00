/*
 * Opens the progress page with different report answers and checks which groups and courses stay
 * visible, how the filter tells courses apart and where a press leads.
 */
import { screen } from '@testing-library/react-native';

import { openApp, signedIn } from '@/testing/app';
import { press } from '@/testing/press';

const REPORT = 'api/studyreport/getStudyReport';

/**
 * Gives back those texts that are on the screen, in the order asked, so one comparison covers both
 * present and absent ones.
 */
const shown = (...texts: string[]) => texts.filter(text => screen.queryByText(text));

test('courses under way and others are told apart; one without an id leads nowhere', async () => {
  const data1 = [
    { course_id: 3, title: '中医辨证', isbuy: '已购买', learNums: 2, chapterNums: 9, examTotal: 4 },
    { title: '没有编号', isbuy: 1 },
  ];
  const data = { data1, data5: [{ id: 8, name: '经络', learNums: 3 }] };
  const app = await openApp('AllCourseProgress', undefined, {
    keys: signedIn,
    answers: { [REPORT]: { code: 200, data } },
  });
  await screen.findByText('没有编号');
  expect(shown('系统主线', '专题应用', '外治应用')).toEqual(['系统主线', '外治应用']);
  // All three courses have a 学 meter, but only 中医辨证 has an examTotal, hence one 测.
  expect([screen.getAllByText(/^学 /), screen.getAllByText(/^测 /)].map(all => all.length)).toEqual([3, 1]);
  await press('没有编号');
  expect(app.currentRoute()).toBe('AllCourseProgress');
  await press('学习中');
  expect(shown('中医辨证', '没有编号', '外治应用')).toEqual(['中医辨证']);
  await press('继续学');
  expect(app.currentParams()).toEqual({ id: 3, tabs_id: 2, is_buy: '已购买' });
});

test('samples stand there as long as the academy tells of no course', async () => {
  await openApp('AllCourseProgress', undefined, { answers: { [REPORT]: { code: 500 } } });
  await screen.findByText('经典基础');
  await press('未购买');
  // 中医辨证 is marked as bought but has nothing done, so it counts as 未购买 together with 配伍精析; 岐黄入门
  // has progress and drops out.
  expect(screen.getAllByRole('button', { name: /^中医|^配伍|^岐黄/ })).toHaveLength(2);
});

test('until it has answered the samples lead nowhere, but can be filtered', async () => {
  // This promise never settles, which holds the page in its waiting state.
  const app = await openApp('AllCourseProgress', undefined, { answers: { [REPORT]: () => new Promise(() => {}) } });
  await screen.findByText('经典基础');
  await press('学习中');
  expect(shown('配伍精析', '四季药膳')).toEqual(['四季药膳']);
  await press('四季药膳');
  expect(app.currentRoute()).toBe('AllCourseProgress');
});
