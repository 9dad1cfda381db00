/*
 * Runs `payOrder` against a faked academy and a faked native WeChat module. The helper `pay`
 * gathers what one payment leaves behind: the result, the request to WeChat, the toasts and the
 * events. What stays noted is then read with `paymentFor`, under the order's name and under the
 * name of what it buys. Notes outlive a single `pay`, and some tests build on that.
 */
import { ToastAndroid } from 'react-native';
import { waitFor } from '@testing-library/react-native';

import { phone } from '@/platform/os';
import { getAllKeys, removeItems, setItem } from '@/platform/storage';
import { answerRequests } from '@/testing/app';
import { listen } from './events';
import { askApi } from './endpoints';
import { forgetPayments, paymentFor } from './payments';
import { orderName, payOrder } from './payOrder';
import { personLeft } from './person';

const payInfo = {
  partnerid: 'p',
  prepayid: 'q',
  noncestr: 'n',
  timestamp: 1700000000,
  package: 'Sign=WXPay',
  sign: 's',
};
const path = 'oss/Wxapppay/getAskOrderInfo';
const oid = 7;
const order = orderName(askApi.getAskOrderInfo, oid);
/**
 * Stands in for `useBusy` and runs the action at once, without holding back a second press.
 */
const once = (action: () => Promise<unknown>) => action() as Promise<void>;

async function pay(native: Record<string, unknown> = {}, { answer = { code: 200, data: { payInfo } }, ...more } = {}) {
  // Else the same order could not be paid again for a moment.
  await personLeft();
  globalThis.nativeCalls = [];
  globalThis.nativeAnswers = native;
  const toast = jest.spyOn(ToastAndroid, 'show').mockClear();
  const heard = jest.fn();
  const silent = listen('changeUserData', heard);
  const requests = answerRequests({ [path]: answer });
  // `more` comes last so that a test can replace any of these, also with `undefined`, as for
  // `buys` below.
  const ordered = { once, order: async () => oid, endpoint: askApi.getAskOrderInfo, buys: 'answer 3', ...more };
  const paid = await payOrder(ordered);
  silent();
  const asked = globalThis.nativeCalls.find(call => call.method === 'pay')?.args[0];
  return { paid, asked, requests, told: toast.mock.calls.map(([text]) => text), heard: heard.mock.calls };
}

beforeEach(async () => removeItems(await getAllKeys()));
// `phone` is shared by the whole file, and the last test turns it into an iPhone.
afterEach(() => {
  phone.os = 'android';
});

test('a paid order is told to the user and to the Me tab', async () => {
  const { paid, asked, requests, told, heard } = await pay();
  expect(requests[0].fields).toEqual([
    ['payclient', '3'],
    ['oid', '7'],
  ]);
  expect(asked).toEqual({
    partnerId: 'p',
    prepayId: 'q',
    nonceStr: 'n',
    timeStamp: '1700000000',
    package: 'Sign=WXPay',
    sign: 's',
  });
  expect([paid, told, heard]).toEqual([true, ['支付完成'], [[{ user: { oper: 1 } }]]]);
  // A quiet payment returns true before the toast and the event.
  const quiet = await pay({}, { isQuiet: true } as object);
  expect([quiet.paid, quiet.told, quiet.heard]).toEqual([true, [], []]);
});

// What counts is whether `pay` had been called. An error from `isSupported` comes earlier, so the
// order is surely unpaid: false, and no note. An error from `pay`, or a code such as -5, leaves it
// open: `undefined`, noted as 'unknown'.
test.each([
  [{ 'Wxpay.pay': 0 }, true, ['支付完成'], 'paid'],
  [{ 'Wxpay.pay': -1 }, false, ['支付失败'], undefined],
  [{ 'Wxpay.pay': -2 }, false, ['取消支付'], undefined],
  [{ 'Wxpay.pay': -5 }, undefined, [], 'unknown'],
  [{ 'Wxpay.pay': { error: 'broken' } }, undefined, [], 'unknown'],
  [{ 'Wxpay.isSupported': { error: 'broken' } }, false, [], undefined],
  [{ 'Wxpay.isSupported': { isSupported: false } }, false, ['请安装微信'], undefined],
  [{ Wxpay: null }, false, ['请安装微信'], undefined],
])('%j: paid is %s', async (native, is, words, payment) => {
  const { paid, told } = await pay(native);
  expect([paid, told]).toEqual([is, words]);
  expect([await paymentFor(order), await paymentFor('answer 3')]).toEqual([payment, payment]);
});

test('a payment may have been made as long as WeChat says nothing; the buttons are free by then', async () => {
  const free = jest.fn();
  const busy = async (action: () => Promise<unknown>) => void (await action().then(free));
  // Not awaited, because WeChat's answer never comes.
  void pay({ 'Wxpay.pay': new Promise(() => {}) }, { once: busy } as object);
  await waitFor(() => expect(globalThis.nativeCalls).toHaveLength(2));
  // `once` ends before WeChat is asked, so `free` has run; `beginPayment` came earlier still,
  // hence the 'unknown'.
  expect([free.mock.calls.length, await paymentFor(order)]).toEqual([1, 'unknown']);
});

test('a second payment that is broken off leaves what is known of the first; each person has their own', async () => {
  await setItem('userOpenid', 'a');
  await pay();
  await pay({ 'Wxpay.pay': -2 });
  // The cancelled second attempt yields false, which must not wipe out the 'paid' of the first.
  expect(await paymentFor(order)).toBe('paid');
  await setItem('userOpenid', 'b');
  expect(await paymentFor(order)).toBeUndefined();
  await setItem('userOpenid', 'a');
  await forgetPayments(order);
  expect([await paymentFor(order), await paymentFor('answer 3')]).toEqual([undefined, 'paid']);
});

test('an order that was broken off still buys the same when it is paid from elsewhere', async () => {
  await pay({ 'Wxpay.pay': -2 });
  expect(await paymentFor('answer 3')).toBeUndefined();
  // Nothing is said here of what the order buys; `boughtBy` has to know it from the attempt that
  // was broken off.
  await pay({}, { buys: undefined } as object);
  expect(await paymentFor('answer 3')).toBe('paid');
});

test('a refused order and an iPhone never get as far as WeChat', async () => {
  // Without `payInfo` the action returns early, and `payOrder` yields false with nothing begun.
  expect((await pay({}, { answer: { code: 500, message: '订单不存在' } } as object)).asked).toBeUndefined();
  phone.os = 'ios';
  const { paid, asked } = await pay();
  // On an iPhone the payment is begun, but `findWxpay` yields nothing; the false that follows
  // leaves no note.
  expect([paid, asked, await paymentFor(order)]).toEqual([false, undefined, undefined]);
});
