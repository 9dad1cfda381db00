import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { openApp, signedIn } from '@/testing/app';

const press = (text: string, place = 0) => act(async () => void fireEvent.press(screen.getAllByText(text)[place]));

test('a learner without data sees beginnings, never "undefined" or "NaN"', async () => {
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
  await press('保存海报');
  await waitFor(() => expect(app.toasts()).toEqual(['保存成功，请在相册中查看']));
  await act(async () => void fireEvent.press(screen.getAllByLabelText('关闭').at(-1)!));
  await press('上次学习：继续当前课程');
  await waitFor(() => expect(app.currentRoute()).toBe('CourseDetailAli'));
  expect(app.currentParams()).toEqual({ id: 3, tabs_id: 2, is_buy: 1, chapter_id: 305 });
});

test('my courses: the last one first, and a consultant for who has none', async () => {
  const list = [{ id: 3, cid: 8, name: '中医辨证', app_img: 'a.jpg' }];
  const study = { course_id: 3, course_name: '中医辨证', chapter_name: '藏象总论' };
  let data: object = { list, study };
  const options = { keys: signedIn, answers: { 'api/index/getMyCourseList': () => ({ code: 200, data }) } };
  const app = await openApp('MyCourseList', undefined, options);
  await press((await screen.findByText('藏象总论')) && '中医辨证', 1);
  expect(app.currentParams()).toEqual({ id: 3, tabs_id: 2, is_buy: 1, cid: 8 });
  app.view.unmount();

  data = { list: [] };
  const other = await openApp('MyCourseList', undefined, options);
  expect(await screen.findByText('您没有课程信息')).toBeOnTheScreen();
  expect(other.sent('api/User/getEwmInfo')[0].fields).toEqual([['type', 'course']]);
});
