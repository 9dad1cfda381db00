/*
 * Runs the purchase, trial and profile screens of the question service against scripted answers.
 * Each test opens a route with `openApp`, presses buttons by their text, and then checks what was
 * sent, which toasts came and which texts are on the screen. Answers given as functions read local
 * variables at each request, so a test can change what the academy says halfway through.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { listen } from '@/services/events';
import { openApp, signedIn } from '@/testing/app';
import { pause } from '@/testing/press';

const SERVICE = 'api/Askequity/askEquity';
const ORDER = 'api/Askequity/buyEquity';
const PAY_INFO = 'oss/Wxapppay/getAskEquityOrderInfo';
const SAVE = 'api/User/editUserInfo';
const TRIAL = 'api/Askbaike/equity';

/**
 * With `times` above 1 the presses fall into one `act`, so the later ones hit the same button
 * before the screen has settled. That is how a hurried double press is imitated.
 */
async function press(text: string, times = 1) {
  const button = await screen.findByText(text);
  await act(async () => {
    for (let i = 0; i < times; i++) fireEvent.press(button);
  });
}

// Each row holds the record, the word on the button that differs, and the price as shown. Prices
// come as numbers or texts: '1,200.00' has to lose its comma and become ￥1200.00, and 0 is a price
// like the others.
test.each([
  [{ price: 365, is_renewal: 0 }, '立即开通', '￥365.00/年'],
  [{ price: '0.1', is_renewal: '0' }, '立即开通', '￥0.10/年'],
  [{ price: '1,200.00' }, undefined, '￥1200.00/年'],
  [{ price: 0 }, undefined, '￥0.00/年'],
])('the service for %j', async (info, word, price) => {
  await openApp('buy', undefined, {
    keys: signedIn,
    answers: { [SERVICE]: { code: 200, data: { info } } },
  });
  // Above and below.
  expect(await screen.findAllByText(price)).toHaveLength(2);
  // There are two buttons. With `is_renewal` at 0 one of them reads 立即开通 and leaves a single 立即续费;
  // without the field both read 立即续费.
  expect(screen.getAllByText('立即续费')).toHaveLength(word ? 1 : 2);
  if (word) expect(screen.getByText(word)).toBeOnTheScreen();
});

test("nobody buys the service before its price is there, or can't be had", async () => {
  // Replaced by the promise's `resolve` once the service is asked for, so the test decides when
  // the price arrives.
  let answer = (_: object) => {};
  const app = await openApp('buy', undefined, {
    keys: signedIn,
    answers: { [SERVICE]: () => new Promise<object>(resolve => (answer = resolve)) },
  });
  const pressBoth = () => act(async () => screen.getAllByText('立即续费').forEach(button => fireEvent.press(button)));
  await pressBoth();
  expect(app.sent(ORDER)).toHaveLength(0);
  // From here the read has failed instead of being under way, and ordering is possible without a
  // price. Both buttons are pressed together again, yet a single order may result.
  await act(async () => answer({ code: 500, message: '请稍后' }));
  await pressBoth();
  await waitFor(() => expect(app.sent(ORDER)).toHaveLength(1));
});

test('buying the service makes one order, and shows what the academy says then', async () => {
  const heard = jest.fn();
  const silent = listen('changeUserData', heard);
  const app = await openApp('buy', undefined, { keys: signedIn });
  await press('立即开通', 2);
  await waitFor(() => expect(screen.getAllByText('立即续费')).toHaveLength(2));
  expect([app.toasts(), heard.mock.calls]).toEqual([['提交成功', '支付完成'], [[{ user: { oper: 1 } }]]]);
  // One order in spite of two presses, and it carries no fields: the trial is what sends an
  // `ask_equity_id`.
  expect(app.sent(ORDER).map(({ fields }) => fields)).toEqual([[]]);
  expect(app.sent(PAY_INFO)[0].fields[0]).toEqual(['payclient', '3']);
  silent();
});

test('a payment that may have been made is made again only by who says so, and asks nothing next year', async () => {
  // The answer below reads this anew at each request, so setting it to 1 later makes the next read
  // say that the service is there.
  let is_renewal = 0;
  const app = await openApp('buy', undefined, {
    keys: signedIn,
    native: { 'Wxpay.pay': -5 },
    answers: { [SERVICE]: () => ({ code: 200, data: { info: { price: 365, is_renewal } } }) },
  });
  const paid = (times: number) => waitFor(() => expect(app.sent(PAY_INFO)).toHaveLength(times));
  const asked = () => waitFor(() => expect(app.alert().title).toMatch('仍要再付一次吗？'));
  await press('立即开通');
  await paid(1);
  await press('立即开通');
  await asked();
  await app.pressAlert('取消');
  await press('立即开通');
  await asked();
  await pause();
  await app.pressAlert('确定');
  await paid(2);
  await waitFor(() => expect(app.sent(SERVICE)).toHaveLength(5));

  // The academy has heard of it meanwhile, which nobody has told the learner yet.
  is_renewal = 1;
  await press('立即开通');
  await waitFor(() => expect(screen.getAllByText('立即续费')).toHaveLength(2));
  await waitFor(() => expect(app.toasts().at(-1)).toBe('支付完成'));
  // Four presses made two orders. The prompt that was cancelled added none, and neither did the
  // press that found `is_renewal` at 1.
  expect(app.sent(ORDER)).toHaveLength(2);
  // Completion toasts run one behind the payment requests, because the first two requests led to a
  // single one: after request 3 there are 2 toasts, after request 4 there are 3. No prompt is
  // answered in these rounds, so one that appeared would stop the count.
  for (const times of [3, 4]) {
    globalThis.nativeAnswers = {};
    await pause();
    await act(async () => void fireEvent.press(screen.getAllByText('立即续费')[1]));
    await paid(times);
    await waitFor(() => expect(app.toasts().filter(text => text === '支付完成')).toHaveLength(times - 1));
  }
});

test('the trial is ordered by its own id, and leads to the questions', async () => {
  const app = await openApp('wikipediawelfare', undefined, { keys: signedIn });
  await press('领取7天问答权益', 2);
  await waitFor(() => expect(app.currentRoute()).toBe('Queans'), { timeout: 3000 });
  expect(app.toasts()).toEqual(['提交成功', '支付完成']);
  expect(app.sent(ORDER).map(({ fields }) => fields)).toEqual([[['ask_equity_id', '7']]]);
});

// The last column counts the steps marked 您已完成: `subscribe` alone gives 1, together with
// `is_add_work` and `is_complete` it gives 3. Flags may be numbers or texts.
test.each([
  [{ try_state: '0', subscribe: 1 }, '领取7天问答权益', 1],
  [{ try_state: 2, subscribe: '1', is_add_work: 1, is_complete: 1 }, '使用权已到期', 3],
])('a trial with %j', async (user, word, done) => {
  const app = await openApp('wikipediawelfare', undefined, {
    keys: signedIn,
    answers: { [TRIAL]: { code: 200, data: { user } }, [ORDER]: { code: 400, message: '请先完成以上步骤' } },
  });
  await press(word);
  expect(screen.getAllByText('您已完成')).toHaveLength(done);
  // The order endpoint would refuse with a toast, so an empty list shows that pressing the expired
  // trial did not get that far.
  expect(app.toasts()).toEqual(done === 3 ? [] : ['请先完成以上步骤']);
});

test('what the academy does not know of a learner is saved as empty texts', async () => {
  let refuses = true;
  const app = await openApp('wikipediawelfare', undefined, {
    keys: signedIn,
    answers: {
      'api/User/userInfo': { code: 200, data: { user: { name: null, birth: null, sex: 0, phone: 138 } } },
      [SAVE]: () => (refuses ? { code: 400, message: '请稍后再试' } : { code: 200 }),
    },
  });
  await press('立即前往');
  fireEvent.changeText(screen.getByLabelText('真实姓名'), '林禾');
  await press('性别');
  await press('男');
  await press('确定');
  await press('保存');
  await waitFor(() => expect(app.toasts()).toEqual(['请稍后再试']));
  // Closed without a save, it still holds what was typed.
  await press('取消');
  await press('立即前往');
  refuses = false;
  await press('保存', 2);
  await waitFor(() => expect(screen.queryByText('完善个人资料')).toBeNull());
  expect(app.toasts()).toContain('保存成功！');
  // The refused save and one more: the double press at the end counts once.
  expect(app.sent(SAVE)).toHaveLength(2);
  // The record's null `birth` and the fields it lacks go out as '', and the number 138 as the text
  // '138'. The name and sex are those entered before the sheet was closed.
  expect(app.sent(SAVE)[1].fields).toEqual([
    ['name', '林禾'],
    ['birthday', ''],
    ['sex', '1'],
    ['phone', '138'],
    ['province', ''],
    ['city', ''],
    ['area', ''],
    ['partitionid', ''],
  ]);
});

test('a profile that has not come can be asked for again, but not saved', async () => {
  let isBroken = true;
  await openApp('wikipediawelfare', undefined, {
    keys: signedIn,
    answers: {
      'api/User/userInfo': () =>
        isBroken ? { code: 500, message: '请稍后' } : { code: 200, data: { user: { phone: 138 } } },
    },
  });
  await press('立即前往');
  expect(await screen.findByText('点击重试')).toBeOnTheScreen();
  // Without a loaded profile there is no save button, so blanks can't overwrite what the academy
  // holds.
  expect(screen.queryByText('保存')).toBeNull();
  isBroken = false;
  await press('点击重试');
  expect(await screen.findByDisplayValue('138')).toBeOnTheScreen();
});
