import { ToastAndroid } from 'react-native';

import { phone } from '@/platform/os';
import { answerRequests } from '@/testing/app';
import { listen } from './events';
import { askApi } from './endpoints';
import { payOrder } from './payOrder';

const payInfo = {
  partnerid: 'p',
  prepayid: 'q',
  noncestr: 'n',
  timestamp: 1700000000,
  package: 'Sign=WXPay',
  sign: 's',
};
const path = 'oss/Wxapppay/getAskOrderInfo';

async function pay(native: Record<string, unknown> = {}, answer: object = { code: 200, data: { payInfo } }) {
  globalThis.nativeCalls = [];
  globalThis.nativeAnswers = native;
  const toast = jest.spyOn(ToastAndroid, 'show').mockClear();
  const heard = jest.fn();
  const silent = listen('changeUserData', heard);
  const requests = answerRequests({ [path]: answer });
  const paid = await payOrder(askApi.getAskOrderInfo, 7);
  silent();
  const asked = globalThis.nativeCalls.find(call => call.method === 'pay')?.args[0];
  return { paid, asked, requests, told: toast.mock.calls.map(([text]) => text), heard: heard.mock.calls };
}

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
});

test.each([
  [{ 'Wxpay.pay': -1 }, ['支付失败']],
  [{ 'Wxpay.pay': -2 }, ['取消支付']],
  [{ 'Wxpay.pay': -5 }, []],
  [{ 'Wxpay.pay': { error: 'broken' } }, []],
  [{ 'Wxpay.isSupported': { isSupported: false } }, ['请安装微信']],
  [{ Wxpay: null }, ['请安装微信']],
])('%j leaves the order unpaid', async (native, words) => {
  const { paid, told, heard } = await pay(native);
  expect([paid, told, heard]).toEqual([false, words, []]);
});

test('a refused order and an iPhone never get as far as WeChat', async () => {
  expect((await pay({}, { code: 500, message: '订单不存在' })).asked).toBeUndefined();
  phone.os = 'ios';
  const { paid, asked } = await pay();
  expect([paid, asked]).toEqual([false, undefined]);
});
