/*
 * Checks which button a camp in the list offers and where it leads, for pairs of the camp's status
 * and the learner's state. Each row opens the list with a single camp, looks for the button and
 * presses it.
 */
import { screen, waitFor } from '@testing-library/react-native';

import { openApp, signedIn } from '@/testing/app';
import { press } from '@/testing/press';

const listOf = (train_status: string, study_status: number | string) => ({
  'api/Training/getTraincampList': { code: 200, data: { list: [{ id: 7, name: '甲班', train_status, study_status }] } },
});

// An empty title means that no button is offered; the row then presses 查看详情 and expects the
// details. One state is given as the text '2', so both forms must work.
test.each([
  ['报名中', 0, '咨询报名', 'CDetail'],
  ['报名中', 1, '', ''],
  ['开班中', '2', '开始学习', 'CampIndex'],
  ['开班中', 1, '', ''],
  ['已结束', 3, '学习历史', 'CampIndex'],
  ['已结束', 0, '', ''],
  ['已取消', 2, '', ''],
])('a camp that is %s, for the learner in state %s, offers %s', async (train, study, title, route) => {
  const app = await openApp('CList', undefined, { keys: signedIn, answers: listOf(train, study) });
  await screen.findByText('查看详情');
  // The pattern matches whole texts only, and comparing the full list also rules out a second
  // button.
  expect(screen.queryAllByText(/^(咨询报名|开始学习|学习历史)$/).map(({ props }) => props.children)).toEqual(
    title ? [title] : [],
  );
  await press(title || '查看详情');
  await waitFor(() => expect(app.currentRoute()).toBe(route || 'CDetail'));
  // The same camp number travels under a different name: `traincampid` for `CampIndex`, `id` for
  // `CDetail`.
  expect(app.currentParams()).toEqual(route === 'CampIndex' ? { traincampid: 7 } : { id: 7 });
});
