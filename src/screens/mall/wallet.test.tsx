/*
 * Runs the wallet screens through the whole app: the ledgers of coins and points, paying out, and
 * the records of payouts. The ledger tests vary the route parameters and the rows and compare the
 * texts on the screen and the requests sent. The payout test walks through several screens
 * instead, since it is about what the earlier ones show after a return.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { goBack } from '@/services/navigation';
import { openApp, signedIn } from '@/testing/app';
import { press } from '@/testing/press';

import type { RouteParams } from '@/services/routeTypes';

const [COINS, POINTS] = ['api/Integral/profitList', 'api/Integral/integralList'];
const page = (list: object[]) => ({ code: 200, data: { list } });

// The last column is the balance, or null where none may be shown. In the second row `tabs_id` 3
// wins over `type` 2, so coins are listed; in the fourth, `tabs_id` 0 counts as not given and
// `type` 2 leads to points.
test.each<[RouteParams['Assetsdetail'], string, string, string | null]>([
  [undefined, '青禾币明细', COINS, '0.00'],
  [{ tabs_id: 3, type: 2, coin: 0, profit: '7.5' }, '青禾币明细', COINS, '7.5'],
  [{ tabs_id: '2', coin: 5 }, '小禾穗明细', POINTS, null],
  [{ tabs_id: 0, type: 2 }, '小禾穗明细', POINTS, null],
])('the ledger for %j', async (params, title, path, balance) => {
  const answers = { [COINS]: page([]), [POINTS]: page([]) };
  const app = await openApp('Assetsdetail', params, { keys: signedIn, answers });
  await screen.findByText('暂无信息');
  expect(screen.getByText(title)).toBeOnTheScreen();
  expect(screen.queryByText('可提现青禾币') === null).toBe(balance === null);
  if (balance) expect(screen.getByText(balance)).toBeOnTheScreen();
  // The array has one entry, so this also proves that the ledger was requested once.
  expect(app.sent(path).map(({ fields }) => fields.map(([name]) => name).join())).toEqual([
    path === COINS ? 'isanswer,isdel,pageNo,pageSize' : 'type,pageNo,pageSize',
  ]);
});

// Coins carry their sign in the amount, and a row without `money` reads as 0. Points are stored
// without a sign: type 1 adds, type 2 takes away, and type 3 shows the bare number.
test.each([
  [1, COINS, [{ money: '5' }, { money: -5 }, { money: 0 }, {}], ['+5青禾币', '-5青禾币', '0青禾币', '0青禾币']],
  [
    2,
    POINTS,
    [
      { num: 20, type: 1 },
      { num: 20, type: '2' },
      { num: 20, type: 3 },
    ],
    ['+20小禾穗', '-20小禾穗', '20小禾穗'],
  ],
])('amounts of ledger %s have one sign', async (tabs_id, path, rows, amounts) => {
  await openApp('Assetsdetail', { tabs_id }, { keys: signedIn, answers: { [path]: page(rows) } });
  await screen.findByText(amounts[0]);
  // The digit in the pattern keeps out titles that merely end in the unit. Comparing the whole
  // list also checks the order and that no amount is missing.
  expect(screen.getAllByText(/\d(青禾币|小禾穗)$/).map(({ props: { children } }) => children)).toEqual(amounts);
});

test('what was paid out is gone from every balance on the way back', async () => {
  // Starts at `Home` so that the profile and the ledger lie beneath the payout form, and both have
  // a balance that the payout makes stale.
  const app = await openApp('Home', undefined, { keys: signedIn });
  await press('我的');
  await press('青禾币');
  await press('去提现');
  fireEvent.changeText(await screen.findByPlaceholderText('0.00'), '28.5');
  // The same words label the way to the form and the button within it; this press submits the
  // amount.
  await press('去提现');
  await press('确定提现');
  await screen.findByText('锁定金额:28.50元', { exact: false });
  await act(async () => goBack());
  // The ledger must have loaded again: it has a new row for the payout besides the reduced
  // balance.
  expect(await screen.findByText('-28.50青禾币')).toBeOnTheScreen();
  expect(screen.getByText('100.00')).toBeOnTheScreen();
  await act(async () => goBack());
  await waitFor(() => expect(app.currentRoute()).toBe('Me'));
  expect(await screen.findByText('100.00')).toBeOnTheScreen();
});

test('payouts say where they went, and why they did not', async () => {
  // One row for each state: 2 failed, 1 succeeded, none is waiting. The second has a reason that
  // must stay hidden, as it did not fail, and a numeric card number with fewer than four digits,
  // which is shown whole. The third has no card number, so its brackets are left out.
  const rows = [
    { audit_status: '2', money: 12, bank_name: '甲', bank_num: '6222021202033456789', refuse_reason: '姓名不符' },
    { audit_status: 1, bank_name: '乙', bank_num: 123, refuse_reason: '不读' },
    { money: '0', bank_name: '丙' },
  ];
  const app = await openApp('Assetsdetail', undefined, {
    keys: signedIn,
    answers: { 'api/Withdraw/withdrawRecords': page(rows) },
  });
  await press('提现记录');
  await waitFor(() => expect(app.currentRoute()).toBe('WithdrawalRecords'));
  await screen.findByText('失败原因：姓名不符');
  expect(screen.queryByText(/不读/)).toBeNull();
  for (const text of ['申请金额：￥12', '到账银行卡：甲(6789)', '到账银行卡：乙(123)', '到账银行卡：丙']) {
    expect(screen.getByText(text)).toBeOnTheScreen();
  }
  // Both the missing amount and the amount '0' read as 0.00.
  expect(screen.getAllByText('申请金额：￥0.00')).toHaveLength(2);
  for (const state of ['失败', '成功', '等待审核']) expect(screen.getByText(state)).toBeOnTheScreen();
});
