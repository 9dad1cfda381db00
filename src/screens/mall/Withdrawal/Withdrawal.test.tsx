/*
 * Drives the withdrawal screen through a whole app and checks three things together: what the user
 * reads, which toasts appear, and which requests went out with which fields. Each test opens a
 * signed-in app, scripts the answers of the two withdrawal endpoints as it needs, then types and
 * presses as a user would. Scripted answers often read a variable that the test changes midway, so
 * the next read of the balance sees the new sum. The central rule under test is that one payout is
 * never sent twice while its outcome is unknown.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { goBack, push } from '@/services/navigation';
import { openApp, signedIn } from '@/testing/app';
import { press, tap } from '@/testing/press';

const INFO = 'api/Withdraw/withdrawalInfo';
const PAYOUT = 'api/Withdraw/withdraw';

/**
 * Called without answers, the tests rely on the harness's own ones, where the wallet starts with
 * 128.50.
 */
const open = (answers: object = {}) => openApp('Withdrawal', undefined, { keys: signedIn, answers: answers as never });

/**
 * Waits for the field, since the form only appears once the balance has been loaded.
 */
const type = async (label: string, text: string) => {
  const field = await screen.findByLabelText(label);
  await act(async () => void fireEvent.changeText(field, text));
};

const amount = () => screen.getByLabelText('提现金额').props.value;

test('coins go out once, are locked, and have to arrive before the next ones', async () => {
  const app = await open();
  // 9.99 lies below the least payout of 10, so it gets the same toast as an empty field.
  await type('提现金额', '9.99');
  await press('去提现');
  await type('提现金额', '200');
  expect(screen.getByText('超出最大可提现金额')).toBeOnTheScreen();
  await press('去提现');
  // Read as 100, so the dialog promises 100 - 6.6 = 93.40, yet the request carries the text as
  // typed.
  await type('提现金额', '0100');
  await press('去提现');
  await screen.findByText('93.40');
  // Both presses need the same node, taken beforehand: the first one makes the dialog go away.
  const yes = screen.getByText('确定提现');
  await act(async () => {
    fireEvent.press(yes);
    fireEvent.press(yes);
  });
  await screen.findByText('锁定金额:100.00元');
  expect(screen.getByText('可提现金额:28.50元，')).toBeOnTheScreen();
  expect(amount()).toBe('');
  expect(app.sent(PAYOUT).map(({ fields }) => fields)).toEqual([
    [
      ['bankId', '1'],
      ['money', '0100'],
      ['account_type', '0'],
      ['source', '2'],
    ],
  ]);

  // Fills in the 28.50 that is left. The server refuses it because the first payout is still
  // pending, so the amount stays in the field.
  await press('全部提现');
  await press('去提现');
  await press('确定提现');
  await waitFor(() => expect(app.toasts()).toHaveLength(4));
  expect(app.toasts()).toEqual([
    '请输入提现金额！',
    '提现金额不满足条件！',
    '提交成功，待审核！',
    '您有一笔提现正在处理中，请稍后再申请',
  ]);
  expect(amount()).toBe('28.50');
});

test('without an answer nothing more goes out before the balance is known', async () => {
  // One entry for each read: on opening, after the payout without an answer, and for the two
  // presses that follow. An undefined entry makes that read fail.
  const balances = ['128.50', undefined, undefined, '78.50'];
  const app = await open({
    [PAYOUT]: Response.error(),
    [INFO]: () => {
      const withdraw_money = balances.shift();
      const data = { default_bank: { id: 5, bank_name: '银行' }, balance: { withdraw_money } };
      return withdraw_money ? { code: 200, data } : { code: 500, message: '请稍后' };
    },
  });
  // This card has no number, so nothing stands between the brackets.
  expect(await screen.findByText('()')).toBeOnTheScreen();
  await type('提现金额', '50');
  await press('去提现');
  await press('确定提现');
  await waitFor(() => expect(app.sent(INFO)).toHaveLength(2));
  // While the balance is outdated, a press only reads it again and opens no dialog.
  await press('去提现');
  expect(screen.queryByText('确定提现')).toBeNull();
  await press('去提现');
  await screen.findByText('可提现金额:78.50元，');
  // The fall from 128.50 to 78.50 proves that the payout went through, so what was typed for it is
  // cleared.
  expect(amount()).toBe('');
  await type('提现金额', '20');
  await press('去提现');
  expect(screen.getByText('确定提现')).toBeOnTheScreen();
  expect(app.sent(PAYOUT)).toHaveLength(1);
});

test('opened anew while a payout is on its way, it shows what is left afterwards, and keeps what is typed', async () => {
  let withdraw_money = '1,128.50';
  let answer = (_: object) => {};
  const app = await open({
    // Stays open until the test calls answer, which allows leaving the screen in between.
    [PAYOUT]: () => new Promise<object>(resolve => (answer = resolve)),
    [INFO]: () => ({ code: 200, data: { default_bank: { id: 5 }, balance: { withdraw_money } } }),
  });
  await press('全部提现');
  expect(amount()).toBe('1128.50');
  await press('去提现');
  await press('确定提现');
  // Leaving during a payout raises an alert that has to be confirmed first.
  await act(async () => goBack());
  await app.pressAlert('确定');
  await waitFor(() => expect(app.currentRoute()).toBe('Index'));
  await act(async () => push('Withdrawal'));
  await type('提现金额', '20');
  withdraw_money = '0';
  // The handler of the closed screen still finishes: it shows the toast and emits changeBalance,
  // which makes the new screen read the balance of 0.
  await act(async () => answer({ code: 200 }));
  // Nothing stands there any more for what is typed.
  await screen.findByText('超出最大可提现金额');
  // The 20 survives because isSent belongs to each screen, and this one has sent nothing.
  expect([app.toasts(), amount()]).toEqual([['提交成功，待审核！'], '20']);
});

test('a payout that is refused shows what there is now, and keeps what is typed', async () => {
  let withdraw_money = '128.50';
  const app = await open({
    [PAYOUT]: () => {
      // The balance falls here too, but the refusal has reset isSent before the new read, so the
      // field is not cleared.
      withdraw_money = '30.00';
      return { code: 400, message: '余额不足' };
    },
    [INFO]: () => ({ code: 200, data: { default_bank: { id: 5 }, balance: { withdraw_money } } }),
  });
  await type('提现金额', '50');
  await press('去提现');
  await press('确定提现');
  await screen.findByText('超出最大可提现金额');
  expect([app.toasts(), amount()]).toEqual([['余额不足'], '50']);
});

test('whoever was refused can press again at once, also where the balance could not be read since', async () => {
  let reads = 0;
  const info = { default_bank: { id: 5 }, balance: { withdraw_money: '128.50' } };
  const app = await open({
    [PAYOUT]: { code: 400, message: '请稍后' },
    // Only the first read succeeds. After a refusal a failed read does not mark the balance as
    // outdated, so the next press opens the dialog.
    [INFO]: () => (reads++ ? { code: 500, message: '' } : { code: 200, data: info }),
  });
  await type('提现金额', '50');
  await press('去提现');
  await press('确定提现');
  await waitFor(() => expect(app.sent(INFO)).toHaveLength(2));
  await press('去提现');
  expect(await screen.findByText('确定提现')).toBeOnTheScreen();
});

test('an amount of which nothing came stays where it was typed', async () => {
  const app = await open({ [PAYOUT]: Response.error() });
  await type('提现金额', '50');
  await press('去提现');
  await press('确定提现');
  // The second read still finds the old balance, which gives no sign that the coins have gone.
  await waitFor(() => expect(app.sent(INFO)).toHaveLength(2));
  expect(amount()).toBe('50');
});

test('the payout goes to the card that was taken, and not to one that was only marked', async () => {
  const app = await open();
  await press('更换银行卡');
  await press('(8123)');
  // Cancelling puts the mark back on the card that is shown.
  await press('取消');
  expect(screen.getByText('(6789)')).toBeOnTheScreen();
  await press('更换银行卡');
  await press('(8123)');
  await press('确定');
  expect(screen.queryByText('(6789)')).toBeNull();
  await type('提现金额', '10');
  await press('去提现');
  await press('确定提现');
  await screen.findByText('锁定金额:10.00元');
  expect(app.sent(PAYOUT)[0].fields[0]).toEqual(['bankId', '2']);
  // Marking cards causes no read of its own. The second read is the one after the payout, and it
  // names the chosen card.
  expect(app.sent(INFO).map(({ fields }) => fields)).toEqual([
    [['source', '2']],
    [
      ['source', '2'],
      ['bankId', '2'],
    ],
  ]);
  expect(screen.getByText('(8123)')).toBeOnTheScreen();
});

test('a new card is checked, saved, and shown in place of the one before', async () => {
  const app = await open();
  await press('更换银行卡');
  await press('使用新卡提现');
  await screen.findByText('请选择卡类型');
  // Every row fails exactly one check further on or in another way: a full-width blank counts as
  // empty, while inner blanks, full-width digits and nine digits are no card number.
  const complaints = [
    ['　 ', ' 6222020202020202 ', '请输入持卡人！'],
    ['禾苗', ' ', '请输入银行卡卡号！'],
    ['禾苗', '6222 0202 0202', '银行卡输入不正确！'],
    ['禾苗', '６２２２０２０２０２０２', '银行卡输入不正确！'],
    ['禾苗', '123456789', '银行卡输入不正确！'],
    ['禾苗', ' 6222020202020202 ', '请选择卡类型！'],
  ];
  for (const [name, number] of complaints) {
    await type('持卡人姓名', name);
    await type('银行卡卡号', number);
    await press('确定');
  }
  expect(app.toasts()).toEqual(complaints.map(([, , complaint]) => complaint));
  await press('请选择卡类型');
  await press('青禾村镇银行');
  // This confirms the sheet with the banks, and the next press submits the form.
  await press('确认');
  await press('确定');
  await screen.findByText('(0202)');
  expect(app.sent('api/Withdraw/addBankCard').map(({ fields }) => fields)).toEqual([
    [
      ['name', '禾苗'],
      ['bank_num', ' 6222020202020202 '],
      ['bank_name', '青禾村镇银行'],
      ['bank_logo', expect.stringMatching(/^http.*\.png$/)],
    ],
  ]);
  // Neither the form nor the screen with the old card lies below.
  await tap('返回');
  await waitFor(() => expect(app.currentRoute()).toBe('Index'));
});

test('a payout without an answer goes out once as long as the balance stands, and the next of the same sum after it', async () => {
  const waiting: ((answer: object) => void)[] = [];
  let withdraw_money = '128.50';
  const app = await open({
    [PAYOUT]: () => new Promise<object>(resolve => waiting.push(resolve)),
    [INFO]: () => ({ code: 200, data: { default_bank: { id: 5 }, balance: { withdraw_money } } }),
  });
  const payOut = async () => {
    await type('提现金额', '20');
    await press('去提现');
    await press('确定提现');
  };
  await screen.findByText('可提现金额:128.50元，');
  // Switched on only after the first load, and back in the finally block so that a failure here
  // cannot spoil other tests.
  jest.useFakeTimers();
  try {
    await payOut();
    // Long enough for the first attempt to be given up, so the form can be used again.
    await act(() => jest.advanceTimersByTimeAsync(35_000));
    await payOut();
    await act(() => jest.advanceTimersByTimeAsync(1000));
    // The second confirmation sent no request of its own, because the balance had not fallen.
    expect(app.sent(PAYOUT)).toHaveLength(1);
    withdraw_money = '108.50';
    await act(async () => waiting[0]({ code: 200 }));
    await screen.findByText('可提现金额:108.50元，');
    expect(app.toasts()).toContain('提交成功，待审核！');

    await act(() => jest.advanceTimersByTimeAsync(500));
    await payOut();
    // This time no answer comes at all, and the lower balance alone frees the way for a third
    // payout of 20.
    withdraw_money = '88.50';
    await act(() => jest.advanceTimersByTimeAsync(35_000));
    await screen.findByText('可提现金额:88.50元，');
    await payOut();
    await act(() => jest.advanceTimersByTimeAsync(1000));
    expect(app.sent(PAYOUT)).toHaveLength(3);
  } finally {
    jest.useRealTimers();
  }
});
