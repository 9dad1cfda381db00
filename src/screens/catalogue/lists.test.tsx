/*
 * Checks the course list and the lists of tests by opening them in the app with canned replies,
 * along with the text for a number of plays. What matters most is where a row leads and which
 * requests are sent, so the tests read the route, its parameters and the recorded fields as well
 * as the screen.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { openApp, signedIn } from '@/testing/app';
import { press } from '@/testing/press';
import { playCount } from './parts/courses';

const LABELS = 'api/Exam/label';
const TESTS = 'api/Exam/chapters';

const ok = (data: object) => ({ code: 200, data });

// A negative or missing number reads 0, without the 万+ of the others.
test.each([
  [3, '3万+'],
  ['2.5', '2.5万+'],
  [0, '0'],
  [-1, '0'],
  [undefined, '0'],
])('%p plays', (plays, text) => expect(playCount(plays)).toBe(`播放量${text}次`));

test('the courses with what they are about lead to their introduction', async () => {
  // The second group has no `courses` at all and still has to show its name.
  const list = [{ name: '系统课', courses: [{ id: 3, name: '中医辨证', mem: '循序渐进' }] }, { name: '将来的课' }];
  const app = await openApp('Courselist', undefined, { answers: { 'api/Index/getCourseList': ok({ list }) } });
  expect(await screen.findByText('将来的课')).toBeOnTheScreen();
  await press('循序渐进');
  expect([app.currentRoute(), app.currentParams()]).toEqual(['CourseDetailAli', { id: 3 }]);
});

/**
 * An open test that nobody has answered yet; `fields` replaces what differs.
 */
const exam = (id: number, fields: object = {}) => ({ id, name: `第${id}讲`, is_locked: 0, answerId: 0, ...fields });

test('the tests of a bank stand under its labels; entering one leaves the list', async () => {
  const app = await openApp(
    'TestList',
    { typeId: 4, name: '题库' },
    {
      keys: signedIn,
      answers: {
        [LABELS]: ok({
          labels: [
            { id: 1, name: '章节', num: 3 },
            { id: 2, name: '综合' },
          ],
        }),
        // The answer depends on the label asked for, which arrives as a string.
        [TESTS]: ({ label_id }: Record<string, string>) =>
          label_id === '1'
            ? ok({
                title: '岐黄入门',
                list: [exam(1, { answerId: 9, num: 2, avg_score: 86.5 }), exam(2, { is_locked: 1 })],
              })
            : ok({ title: '岐黄入门', list: [exam(3)] }),
      },
    },
  );
  expect(await screen.findByText('章节(3）')).toBeOnTheScreen();
  expect(await screen.findByText('平均 86.5 分')).toBeOnTheScreen();
  // The title from the reply has taken the place of the name the screen was opened with.
  expect([screen.queryByText('题库'), screen.getByText('岐黄入门') !== null]).toEqual([null, true]);
  // The locked one leads nowhere.
  expect([screen.getAllByText('点击进入测试'), screen.getAllByText('答案解析')].map(all => all.length)).toEqual([1, 1]);
  await press('第2讲');
  expect(app.currentRoute()).toBe('TestList');

  await press('综合');
  // A second press on the chosen label must not ask again: the requests below hold one for each
  // label.
  await press('综合');
  expect([await screen.findByText('第3讲'), screen.queryByText('第1讲')]).toEqual([expect.anything(), null]);
  expect(app.sent(TESTS).map(({ fields }) => fields.map(field => field.join('=')).join(' '))).toEqual([
    'typeId=4 label_id=1 pageNo=1 pageSize=10',
    'typeId=4 label_id=2 pageNo=1 pageSize=10',
  ]);
  await press('点击进入测试');
  await waitFor(() => expect(app.currentRoute()).toBe('TestIndex'));
  expect(app.currentParams()).toEqual({ typeId: 3, pattern: 0, name: '第3讲' });
  await act(async () => void fireEvent.press(screen.getByLabelText('返回')));
  // One step back from the test leads past the list, because entering the test took the list's
  // place.
  expect(app.currentRoute()).toBe('Index');
});

// Tests are requested by label, so without one nothing is sent. The loading sign has to go all the
// same, or the screen would wait for a request that never starts.
test('a bank without labels has no tests either', async () => {
  const app = await openApp('TestList', { typeId: 4 }, { answers: { [LABELS]: ok({ labels: [] }) } });
  expect(await screen.findByText('暂无信息')).toBeOnTheScreen();
  expect([screen.queryByLabelText('加载中'), app.sent(TESTS)]).toEqual([null, []]);
});
