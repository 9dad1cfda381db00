/*
 * Opens the Clock route with canned answers, goes to the ranking by pressing 排名, and checks what
 * is shown and sent. The tests differ in what the two ranking addresses answer: a list with a
 * place, a refusal, an empty page, or a place that changes once a punch is made.
 */
import { screen, waitFor } from '@testing-library/react-native';

import { openApp, signedIn } from '@/testing/app';
import { press, tap } from '@/testing/press';

const LIST = 'api/Punch/todayRankings';
const MINE = 'api/Punch/myRankings';

/**
 * people(101, 4) gives the ids 101 to 104. None of them has is_like or like_num, so each row
 * starts out not liked.
 */
const people = (from: number, count: number) =>
  Array.from({ length: count }, (_, place) => ({ customerid: from + place, nickname: `学员${from + place}` }));
const page = (list: object[], rest = {}) => ({ code: 200, data: { list, ...rest } });

async function open(answers: NonNullable<Parameters<typeof openApp>[2]>['answers']) {
  const app = await openApp('Clock', undefined, { keys: signedIn, answers });
  await press('排名');
  return app;
}

const refused = { code: 500, message: '服务器开小差了' };
const NO_PLACE = '今日暂未进入排名，完成打卡后就能看到名次';

test('everybody has a place, and a like is counted and taken back', async () => {
  const app = await open({
    [LIST]: page(people(101, 4)),
    [MINE]: { code: 200, data: { my_rank: { total_rank: { rank: 27, name: '禾苗', time: '06:10' } } } },
  });
  expect(await screen.findByText('学员101')).toBeOnTheScreen();
  expect(screen.getByLabelText('第3名')).toBeOnTheScreen();
  expect(await screen.findByText('27')).toBeOnTheScreen();
  // The first three places are trophies that carry only a label, so the fourth row is the first to
  // show its number as text.
  expect(screen.getByText('4')).toBeOnTheScreen();

  // The anchor keeps this pattern from matching 取消点赞, which ends in the same word.
  await tap(/^点赞/);
  await tap(/^取消点赞/);
  await waitFor(() => expect(app.toasts()).toEqual(['点赞成功！', '取消点赞！']));
  // Type 0 gives the like and type 1 takes it back, both for the same person.
  expect(app.sent('api/Punch/like').map(({ fields }) => fields)).toEqual([
    [
      ['customerid', '101'],
      ['type', '0'],
    ],
    [
      ['customerid', '101'],
      ['type', '1'],
    ],
  ]);
  expect(screen.queryByLabelText(/^取消点赞/)).toBeNull();
});

test('a punch brings a place, and the way back leads out of the tabs', async () => {
  // The own place turns from 0 to 27 only after the punch was answered, so the 27 below proves
  // that it was read again.
  let isMade = false;
  const app = await open({
    [MINE]: () => ({ code: 200, data: { my_rank: { total_rank: { rank: isMade ? 27 : 0 } } } }),
    [LIST]: { code: 500, message: '服务器开小差了' },
    'api/Punch/punch': () => {
      isMade = true;
      return { code: 200, data: {} };
    },
  });
  expect(await screen.findByText(NO_PLACE)).toBeOnTheScreen();
  await press('打卡');
  await press('立即早起打卡');
  await press('排名');
  expect(await screen.findByText('27')).toBeOnTheScreen();
  await tap('返回');
  await waitFor(() => expect(app.currentRoute()).not.toMatch(/^Clock/));
});

// The second case has the place told by the first page of the list alone; in the third neither
// answer has it, which must end in a retry and not in a spinner.
test.each([
  ['says so to whoever has no place', { code: 200, data: { my_rank: { total_rank: { rank: 0 } } } }, {}, NO_PLACE],
  ['may tell the place that the other answer owes', refused, { myRank: { total_rank: { rank: 5 } } }, '5'],
  ['offers to ask again for a place that nobody has told', refused, {}, '点击重试'],
])('an empty ranking %s', async (_, mine, rest, text) => {
  await open({ [LIST]: page([], rest), [MINE]: mine });
  expect(await screen.findByText('今日还没有人打卡哦')).toBeOnTheScreen();
  expect(screen.getByText(text)).toBeOnTheScreen();
});
