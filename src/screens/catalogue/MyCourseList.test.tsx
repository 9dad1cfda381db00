/*
 * Opens the course list in the whole app with canned answers and checks what stands there, where
 * presses lead and what was sent. The cases fall into two halves: a learner with courses, and one
 * without, for whom a consultant has to be asked for.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { goBack } from '@/services/navigation';
import { openApp, signedIn } from '@/testing/app';
import { press } from '@/testing/press';

const COURSES = 'api/index/getMyCourseList';
const CONSULTANT = 'api/User/getEwmInfo';

const open = (data: object, answers = {}) =>
  openApp('MyCourseList', undefined, { keys: signedIn, answers: { [COURSES]: { code: 200, data }, ...answers } });

test('the course studied last stands before all others, and both lead on', async () => {
  const list = [{ id: 3, cid: 8, name: '中医辨证', app_img: 'a.jpg' }];
  const app = await open({ list, study: { course_id: 1, course_name: '岐黄入门', chapter_name: '藏象总论' } });
  await screen.findByText('藏象总论');
  // The list has an entry, so no consultant is requested.
  expect(app.sent(CONSULTANT)).toEqual([]);
  await press('藏象总论');
  expect(app.currentParams()).toEqual({ id: 1, tabs_id: 2, is_buy: 1 });
  await act(async () => goBack());
  await press('中医辨证');
  // `cid` travels along only from the list; the course studied last has none to pass.
  expect(app.currentParams()).toEqual({ id: 3, tabs_id: 2, is_buy: 1, cid: 8 });
});

test('without a last course there are no headings', async () => {
  await open({ list: [{ id: 3, name: '中医辨证' }], study: [] });
  expect(await screen.findByText('中医辨证')).toBeOnTheScreen();
  // The one match is the title of the screen; with a last course the heading would be a second.
  expect([screen.queryByText('上次学习到'), screen.getAllByText('我的课程').length]).toEqual([null, 1]);
});

test('who has no course finds a consultant, whose code can be saved', async () => {
  const app = await open({ list: [] });
  expect(await screen.findByText('您没有课程信息')).toBeOnTheScreen();
  expect(app.sent(CONSULTANT)[0].fields).toEqual([['type', 'course']]);
  await act(async () => void fireEvent.press(screen.getByLabelText('保存二维码')));
  await press('保存图片');
  await waitFor(() => expect(app.toasts()).toEqual(['保存成功，请在相册中查看！']));
});

test('a consultant who could not be read is asked for again', async () => {
  // Each request takes the next reply, so the first fails and the retry succeeds.
  const replies = [{ code: 500 }, { code: 200, data: { service_wxewm: 'a.png' } }];
  await open({ list: [] }, { [CONSULTANT]: () => replies.shift()! });
  await press('点击重试');
  expect(await screen.findByText('您没有课程信息')).toBeOnTheScreen();
});

test('nothing stands there without a consultant', async () => {
  const app = await open({ list: [] }, { [CONSULTANT]: { code: 200, data: {} } });
  // Lets the pending answers arrive first; otherwise the missing text would prove nothing.
  await act(async () => {});
  expect([app.sent(CONSULTANT).length, screen.queryByText('您没有课程信息')]).toEqual([1, null]);
});
