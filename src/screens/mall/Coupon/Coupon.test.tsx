/*
 * Opens the voucher page in the test app with canned answers, and checks what is on the screen,
 * what was requested and which mini program was launched. The first test walks through the tabs,
 * the second turns a refused list into a loaded one by a retry, and the table covers where 去使用
 * leads. Answers are keyed by request path.
 */
import { screen, waitFor } from '@testing-library/react-native';

import { openApp, signedIn } from '@/testing/app';
import { press, tap } from '@/testing/press';
import { CONST } from '@/base/CONST';

const LIST = 'api/Coupon/getCouponList';
const CODE = 'api/User/getEwmInfo';
const INFO = 'static/wx.json';

/**
 * The first row has empty amounts and is marked as received, the second has a folded note, and the
 * third starts with its note unfolded.
 */
const vouchers = [
  { discount_money: '', money: '', title: '甲', start_time: '2024-01-05 10:20:30', end_time: '', is_receive: '1' },
  { discount_money: '80', money: 100, title: '乙', content: '<p>限一次</p>' },
  { discount_money: '90', money: 100, title: '丙', content: '<p>限两次</p>', showcontent: true },
];

test('each tab lists its own vouchers, and only what is unused can be used', async () => {
  const answers = {
    // Type 4 answers with an empty text in place of a list, which the page has to take as no rows.
    [LIST]: ({ type }: Record<string, string>) => ({ code: 200, data: { list: type === '4' ? '' : vouchers } }),
  };
  const app = await openApp('Coupon', undefined, { keys: signedIn, answers });
  await screen.findByText('甲');
  for (const text of ['满0.00可用', '0.00', '领取时间 2024-01-05', '赠', '限两次', '没有更多了']) {
    expect(screen.getByText(text)).toBeOnTheScreen();
  }
  expect([screen.getAllByText('去使用').length, screen.queryByText('限一次')]).toEqual([3, null]);
  // Place 1 is the second voucher, 乙. The note of 丙 has to stay open, as each voucher folds on its
  // own.
  await press('使用说明', 1);
  expect([!!screen.queryByText('限一次'), !!screen.queryByText('限两次')]).toEqual([true, true]);

  await press('未使用');
  await press('已过期');
  // Four matches are the tab's own label and one stamp on each of the three vouchers.
  await waitFor(() => expect(screen.getAllByText('已过期')).toHaveLength(4));
  expect([screen.queryByText('去使用'), !!screen.queryByText('赠')]).toEqual([null, true]);
  await press('已赠送');
  await screen.findByText('暂无优惠券信息');
  const asked = (type: string) => [
    ['pageNo', '1'],
    ['pageSize', '10'],
    ['type', type],
  ];
  // Exactly three requests, one for each tab shown; unfolding a note must not send another.
  expect(app.sent(LIST).map(({ fields }) => fields)).toEqual(['1', '3', '4'].map(asked));
});

test('a refused list is not called empty', async () => {
  // Read anew at each request, so changing it below lets the retry succeed.
  let answer: object = { code: 500, message: '稍后再试' };
  await openApp('Coupon', undefined, { keys: signedIn, answers: { [LIST]: () => answer } });
  await screen.findByText('点击重试');
  expect(screen.queryByText('暂无优惠券信息')).toBeNull();
  answer = { code: 200, data: { list: vouchers } };
  await press('点击重试');
  await screen.findByText('甲');
});

const launched = () =>
  globalThis.nativeCalls
    .filter(({ method }) => method === 'LaunchWxMiniProgram')
    .map(({ args }) => JSON.parse(String(args[0])));

const program = { code: 200, userName: 'gh_1', miniProgramType: 0, path: 'home' };
const consultant = { code: 200, data: { service_wxewm: 'Uploads/code.png' } };

// The first and third cases differ only in `is_examine`: 0 launches the program and 1 shows the
// consultant.
test.each([
  [
    'the first page that there is',
    0,
    program,
    consultant,
    [{ userName: 'gh_1', miniProgramType: 0, path: 'home' }],
    [],
  ],
  ['no program', 0, { code: 200 }, consultant, [], ['小程序配置获取失败']],
  ['the consultant', 1, program, consultant, [], []],
  ['nobody', 1, program, { code: 200, data: {} }, [], ['请联系您的学习顾问购买课程时使用']],
] as const)('去使用 leads to %s', async (_, is_examine, info, code, opened, toasts) => {
  const answers = {
    [INFO]: info,
    [CODE]: code,
    'api/Indexnotoken/getVersion': { code: 200, data: { is_examine } },
  };
  const app = await openApp('Coupon', undefined, { os: 'ios', keys: signedIn, answers });
  await waitFor(() => expect(CONST.isWx).toBeTruthy());
  await press('去使用');
  await waitFor(() => expect([launched(), app.toasts()]).toEqual([opened, toasts]));
  // With 1 and no toast the dialog is expected; 'nobody' also has 1, but its toast takes the
  // dialog's place.
  const hasDialog = is_examine === 1 && toasts.length === 0;
  expect(!!screen.queryByText('长按二维码咨询')).toBe(hasDialog);
  if (!hasDialog) return;
  await tap('学习顾问的二维码');
  await waitFor(() => expect(screen.queryByText('长按二维码咨询')).toBeNull());
});
