/*
 * Checks where orders lead, and how the order list pays, cancels and recovers. The list tests open
 * `queorderlist` with scripted answers and a scripted result of the native payment. They then
 * count requests: reads of `ORDERS` show whether the list was refreshed, and reads of `INFO` how
 * often a payment was begun.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { navigationRef, replaceScreen } from '@/services/navigation';
import { openApp, signedIn } from '@/testing/app';
import { pause, press } from '@/testing/press';
import { paidQuestion, rewardedQuestion } from './orders';

// The columns are the order, the screen for a reward, and the screen for a paid question.
// Undefined means that the order leads nowhere. The same order can lead to different screens: type
// 2 with `askType` 1 gives QOldDetail for the one and QDetail for the other.
test.each([
  [{ order_type: 1 }, 'QDetail', undefined],
  [{ order_type: 1, askType: '1' }, 'QDetail', 'QOldDetail'],
  [{ order_type: '2', askType: 1 }, 'QOldDetail', 'QDetail'],
  [{ order_type: 3, isanswer: '1' }, undefined, 'QDetail'],
  [{ order_type: 3, isanswer: 0, askType: 1 }, 'QOldDetail', undefined],
  [{ order_type: 3, isanswer: 0 }, undefined, undefined],
])('%j leads a reward to %s, and a paid question to %s', (order, reward, paid) => {
  expect([rewardedQuestion({ oid: 1, ...order }), paidQuestion({ oid: 1, ...order })]).toEqual([reward, paid]);
});

const ORDERS = 'api/Asklist/myOrders';
const INFO = 'oss/Wxapppay/getAskOrderInfo';
const MAY_BE_PAID = '上一笔付款可能已经成功，请先核对支付记录。仍要再付一次吗？';
const unpaid = { oid: 71, content: '怎么取穴？', paymoney: '9.9', orderstatus: '1', order_type: 2, askId: 9002 };

test('an unpaid order is paid once, and leads to its question', async () => {
  let paid = 0;
  const app = await openApp('queorderlist', undefined, {
    keys: signedIn,
    answers: {
      // The status follows the counter below, so the list says paid as soon as the payment details
      // were asked for.
      [ORDERS]: () => ({ code: 200, data: { orderList: [{ ...unpaid, orderstatus: paid ? 2 : 1 }] } }),
      [INFO]: () => {
        paid += 1;
        return { code: 200, data: { payInfo: { timestamp: 1 } } };
      },
    },
  });
  expect(await screen.findByText('￥9.90')).toBeOnTheScreen();
  const button = screen.getByText('重新支付');
  await act(async () => {
    fireEvent.press(button);
    fireEvent.press(button);
  });
  await press('查看详情');
  expect([paid, app.toasts(), app.currentRoute()]).toEqual([1, ['支付完成'], 'QDetail']);
  // One read on opening and one after the payment.
  expect(app.sent(ORDERS)).toHaveLength(2);
});

test('a cancelled order keeps its place; one that is refused, or whose payment is broken off, stays unpaid', async () => {
  let refuses = true;
  const app = await openApp('queorderlist', undefined, {
    keys: signedIn,
    native: { 'Wxpay.pay': -2 },
    answers: {
      [ORDERS]: { code: 200, data: { orderList: [unpaid, { oid: 70, paymoney: '1,200.00' }] } },
      'api/Ask/cancelOrder': () => (refuses ? { code: 500, message: '请稍后' } : { code: 200 }),
    },
  });
  await press('重新支付');
  expect(screen.getByText('￥1200.00')).toBeOnTheScreen();
  await waitFor(() => expect(app.toasts()).toEqual(['取消支付']));
  await press('取消订单');
  await press('取消订单');
  expect(app.toasts()).toEqual(['取消支付', '请稍后', '请稍后']);
  refuses = false;
  await press('取消订单');
  // Two, because order 70 has no `orderstatus` and led to its details from the start.
  expect(await screen.findAllByText('查看详情')).toHaveLength(2);
  expect(screen.getByText('怎么取穴？')).toBeOnTheScreen();
  // The cancelled row was patched in place. Neither the broken-off payment nor the cancelling read
  // the list again.
  expect(app.sent(ORDERS)).toHaveLength(1);
});

test('while the academy has not heard of a payment its order is not offered again, and another for the same answer asks first', async () => {
  // Both orders carry `askId` 9002, and the answer goes on calling them unpaid after the payment.
  const answers = { [ORDERS]: { code: 200, data: { orderList: [unpaid, { ...unpaid, oid: 72 }] } } };
  const app = await openApp('queorderlist', undefined, { keys: signedIn, answers });
  await press('重新支付');
  await waitFor(() => expect(app.sent(ORDERS)).toHaveLength(2));
  expect(await screen.findByText('查看详情')).toBeOnTheScreen();
  // A fresh screen keeps no rows of the old one, so the paid mark has to come from what was
  // remembered of the payment.
  await act(async () => replaceScreen(navigationRef.getCurrentRoute()!.key, 'queorderlist'));
  await waitFor(() => expect(app.sent(ORDERS)).toHaveLength(3));
  expect(await screen.findByText('查看详情')).toBeOnTheScreen();
  expect(screen.getAllByText('重新支付')).toHaveLength(1);
  await press('重新支付');
  await waitFor(() => expect(app.alert().title).toBe(MAY_BE_PAID));
  // The question comes before the payment details are asked for, so order 72 has begun nothing
  // yet.
  expect(app.sent(INFO)).toHaveLength(1);
});

// The last column counts list reads before the second press. A payment that ends refreshes the
// list, which makes 2; one that never ends leaves the first read alone.
test.each([
  ['ended without a word', -5, 2],
  ['never ended', new Promise(() => {}), 1],
])('an order whose payment %s is paid again only by who says so', async (_, errCode, reads) => {
  const app = await openApp('queorderlist', undefined, {
    keys: signedIn,
    native: { 'Wxpay.pay': errCode },
    answers: { [ORDERS]: { code: 200, data: { orderList: [unpaid] } } },
  });
  await press('重新支付');
  // Waits until the native payment was called, so that the second press meets a payment already
  // begun.
  await waitFor(() => expect(globalThis.nativeCalls.at(-1)?.method).toBe('pay'));
  await waitFor(() => expect(app.sent(ORDERS)).toHaveLength(reads));
  await press('重新支付');
  await waitFor(() => expect(app.alert().title).toBe(MAY_BE_PAID));
  expect(app.sent(INFO)).toHaveLength(1);
  await pause();
  await app.pressAlert('确定');
  await waitFor(() => expect(app.sent(INFO)).toHaveLength(2));
});
