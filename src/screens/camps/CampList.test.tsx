/*
 * Opens the list with canned classes and checks the rows, the request and where a press leads.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';

import { openApp, signedIn } from '@/testing/app';

const LIST = 'api/Training/getTraincampList';
/**
 * It has no number of learners, which the row shows as 报名人数：0.
 */
const row = { id: 7, name: '甲班', time: '3月', active_state: 1 };
const listOf = (...list: object[]) => ({ [LIST]: { code: 200, data: { list } } });

test('a class opens, or for its assistant the menu of it', async () => {
  const app = await openApp('CampList', { type: 0 }, { keys: signedIn, answers: listOf(row, { ...row, id: 8 }) });
  const [first] = await screen.findAllByText('甲班');
  expect([screen.getAllByText('学习中').length, screen.getAllByText('报名人数：0').length]).toEqual([2, 2]);
  // The `type` given to the screen is not sent.
  expect(app.sent(LIST)[0].fields).toEqual([
    ['pageNo', '1'],
    ['pageSize', '10'],
  ]);
  await act(async () => fireEvent.press(first));
  expect([app.currentRoute(), app.currentParams()]).toEqual(['CampIndex', { traincampid: 7 }]);
});

// The kind may come as text, '0' like 0, and without params the other wording is used.
test.each([
  [{ type: '0' }, '暂无精修班'],
  [undefined, '暂无强化班'],
])('without a class the list of %j says %s', async (params, text) => {
  await openApp('CampList', params, { keys: signedIn, answers: listOf() });
  await screen.findByText(text);
});
