/*
 * Tests rewarding an answer from the question's page: fixed and typed amounts, a refused order,
 * and a payment whose outcome never arrives. `open` starts the app and opens the sheet of amounts,
 * so each test begins there. Orders are counted by the requests sent, because the danger is paying
 * twice.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { openApp, signedIn } from '@/testing/app';
import { pause } from '@/testing/press';

const ORDER = 'api/Askbaike/addRewardOrder';
const info = { id: 9002, question: '春天犯困怎么办？', reward_switch: 1, reward_moneys: [1, '5', 10] };

async function open(order: unknown = { code: 200, data: { oid: 7 } }) {
  // Rises with every request for the question: the page first shows 3, so a 4 proves that it was
  // loaded again after the payment.
  let thanked = 3;
  const app = await openApp(
    'QDetail',
    { id: 9002 },
    {
      keys: signedIn,
      answers: {
        'api/Askbaike/info': () => ({ code: 200, data: { info: { ...info, reward_num: thanked++ } } }),
        [ORDER]: order as never,
      },
    },
  );
  await press('1元鼓励他');
  return app;
}
const press = (text: string, times = 1) =>
  act(async () => {
    const button = await screen.findByText(text);
    // The presses follow one another with nothing awaited between them, as in a quick double tap.
    for (let i = 0; i < times; i++) fireEvent.press(button);
  });

test('two presses on an amount make one order; who has paid sees the new figure', async () => {
  const app = await open();
  await press('5元', 2);
  expect(await screen.findByText('已收到4人的鼓励')).toBeOnTheScreen();
  expect(app.toasts()).toEqual(['支付成功']);
  expect(app.sent(ORDER).map(({ fields }) => fields)).toEqual([
    [
      ['askId', '9002'],
      ['money', '5'],
      ['sharecid', '0'],
    ],
  ]);
  expect(screen.queryByText('输入金额')).toBeNull();
});

test('a typed amount is at least one yuan; after a refusal the sheet is still there', async () => {
  const app = await open({ code: 500, message: '稍后再试' });
  await press('输入金额');
  await press('确定');
  expect(app.toasts()).toEqual(['请输入打赏金额！']);
  const field = screen.getByLabelText('请输入金额......');
  // A 0 is raised to 1 while typing, before anything is confirmed.
  fireEvent.changeText(field, '0');
  expect(field.props.value).toBe('1');
  fireEvent.changeText(field, '2.5');
  await press('确定');
  await waitFor(() => expect(app.toasts()).toEqual(['请输入打赏金额！', '稍后再试']));
  expect(app.sent(ORDER)[0].fields[1]).toEqual(['money', '2.5']);
  expect(field).toBeOnTheScreen();
});

test('who was not told of the last payment is asked before they give again; later gifts are not questioned', async () => {
  const app = await open();
  const given = (times: number) => waitFor(() => expect(app.sent(ORDER)).toHaveLength(times));
  // A promise that never settles stands for a payment of which the app hears nothing.
  globalThis.nativeAnswers['Wxpay.pay'] = new Promise(() => {});
  await press('5元');
  await given(1);
  await press('1元鼓励他');
  // Cancelling must not clear the doubt: the next press is questioned again, and confirming then
  // lets the order through.
  for (const choice of ['取消', '确定']) {
    await press('1元');
    await waitFor(() => expect(app.alert().title).toMatch('仍要再付一次吗？'));
    expect(app.sent(ORDER)).toHaveLength(1);
    // From here on payments succeed, which the confirmed one needs to settle the doubt.
    globalThis.nativeAnswers['Wxpay.pay'] = 0;
    await pause();
    await app.pressAlert(choice);
  }
  await given(2);
  await waitFor(() => expect(app.toasts()).toEqual(['支付成功']));
  // After a payment with a known outcome, the third order goes out without an alert to answer.
  await press('1元鼓励他');
  await press('10元');
  await given(3);
});
