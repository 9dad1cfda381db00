/*
 * Checks that 确定, pressed before the labels arrive, neither calls `refresh` nor leaves the page,
 * and that a later press passes on the held label with its id.
 */
import { act } from '@testing-library/react-native';

import { openApp, signedIn } from '@/testing/app';
import { press } from '@/testing/press';

test('a question keeps its labels as long as there are none to choose from', async () => {
  // Replaced by the promise's `resolve` once the labels are requested, so the test decides when
  // the reply comes.
  let arrive: (reply: object) => void = () => {};
  const refresh = jest.fn();
  const app = await openApp(
    'addqueslabel',
    { askid: 7, label_list: ['茶饮'], refresh },
    { keys: signedIn, answers: { 'api/Asklist/labelList': () => new Promise(resolve => (arrive = resolve)) } },
  );
  await press('确定');
  expect([refresh.mock.calls, app.currentRoute()]).toEqual([[], 'addqueslabel']);
  await act(async () => arrive({ code: 200, data: { list: [{ labels: [{ id: 1, name: '#茶饮' }] }] } }));
  await press('确定');
  expect(refresh.mock.calls).toEqual([[{ askid: 7, labels: [{ lable_id: 1, lable_name: '茶饮' }] }]]);
});
