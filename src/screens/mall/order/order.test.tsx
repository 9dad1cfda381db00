/*
 * Runs the order screen inside the whole app, with answers set for the server and the native side,
 * and checks what is sent, shown and asked. The basic case is a draft of two pieces of tea at
 * 50.00 with 30 coins, which leaves 70.00 to pay; each test changes some of it through open. They
 * cover the sums, the consent to freight, the checks on the receiver, and above all when a further
 * press must ask first because an earlier order may already exist.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { goBack, push } from '@/services/navigation';
import { openApp, signedIn } from '@/testing/app';
import { pause, press, tap } from '@/testing/press';

const CONFIRM = 'api/Order/orderConfirm';
const ADD = 'api/Order/addOrder';
const PAY = 'oss/Wxapppay/getOrderInfo';
const DEFAULT_ADDRESS = 'api/Address/getDefaultAddress';
const ADDRESS = 'api/Address/getAddressById';
/**
 * The question that has to come before a further order while the fate of the last one is unknown.
 */
const UNKNOWN = '上一笔订单可能已经提交，请先在兑换记录中查看。仍要再下一单吗？';

/**
 * The two origins differ, so a mix-up would show: the confirmation sends from, 2, while the order
 * sends orderfrom, 1, and both requests call the field from.
 */
const draft = { skuidArr: [3011], paytype: 0, from: 2, orderfrom: 1, itemNum: ['2'] };
const tea = { skuid: 3011, num: '2', price: '50.00', ship_method: 2, name: '陈皮茶' };
/**
 * Takes over the price of the tea, yet the total stays at 100: the gift adds to the pieces and not
 * to the money.
 */
const gift = { ...tea, skuid: 3031, num: 1, isgift: 1, name: '书签', gift_act_name: '（满赠）' };
const home = { addressid: 1, name: '禾苗', mobile: '13800138000', address: '文三路', isdefault: '1', trans_money: 0 };
const confirmed = { itemlist: [tea, gift], totalMoney: '100', borvel_coin: 30, totalIntegral: 0 };

type Options = { order?: object; address?: object; paytype?: number } & Parameters<typeof openApp>[2];

/**
 * order and address are laid over the basic data field by field, while an entry in answers
 * replaces a whole reply. Options come last, so keys given by a test replace the stored draft as
 * well.
 */
const open = ({ order, address, paytype = 0, answers, ...options }: Options = {}) =>
  openApp('order', undefined, {
    keys: { ...signedIn, shopConfirmResult: JSON.stringify({ ...draft, paytype }) },
    answers: {
      [CONFIRM]: { code: 200, data: { ...confirmed, ...order } },
      [DEFAULT_ADDRESS]: { code: 200, data: { ...home, ...address } },
      [ADD]: { code: 200, data: { orderid: 9 } },
      [PAY]: { code: 200, data: { payInfo: { timestamp: 1 } } },
      ...answers,
    },
    ...options,
  });
const submit = () => press('提交订单');
const due = (amount: string) => screen.findByText(`￥${amount}`);
const refused = { code: 500, message: '请稍后' };

test('goods less coins are paid in WeChat, once, and the result takes the place of the order', async () => {
  const app = await open();
  expect(await due('70.00')).toBeOnTheScreen();
  expect(screen.getByText(/共3件/)).toHaveTextContent('共3件　合计：¥100.00');
  expect(app.sent(CONFIRM)[0].fields).toEqual([
    ['skuids', '3011'],
    ['from', '2'],
    ['itemnums', '2'],
    ['paytype', '0'],
  ]);
  // Both presses fall into one act, before a render in between could disable the button; still
  // only one order may be sent.
  const button = screen.getByText('提交订单');
  await act(async () => {
    fireEvent.press(button);
    fireEvent.press(button);
  });
  await waitFor(() => expect(app.currentRoute()).toBe('payResult'));
  expect(app.currentParams()).toEqual({ id: 9, money: 70, payresult: 'success', type: 'g' });
  // The gift is missing from skuids and itemnums, though it counted among the three pieces above.
  expect(app.sent(ADD).map(({ fields }) => fields)).toEqual([
    [
      ['skuids', '3011'],
      ['itemnums', '2'],
      ['borvel_coin', '30.00'],
      ['from', '1'],
      ['paytype', '0'],
      ['transmoney', '0'],
      ['addressid', '1'],
    ],
  ]);
  expect(app.sent(PAY)[0].fields).toEqual([
    ['payclient', '3'],
    ['oid', '9'],
  ]);
  expect(app.toasts()).toEqual(['提交成功']);
});

test('the freight is asked about, and what is due adds up from its parts', async () => {
  const app = await open({ address: { trans_money: '12.50' }, order: { totalMoney: '100.10' } });
  // 100.10 less 30 coins is 70.10. Without the coins it is 100.10 again, and the freight of 12.50
  // makes it 112.60.
  await due('70.10');
  await tap('使用青禾币-￥30.00');
  expect(await due('100.10')).toBeOnTheScreen();
  await submit();
  expect(app.alert().title).toBe('偏远地区不包邮,需要支付12.50元运费,共需支付112.60元，是否选择支付？');
  // A refusal is not remembered as consent, so the next press puts the question again.
  await app.pressAlert('取消');
  expect(app.sent(ADD)).toHaveLength(0);
  await submit();
  await app.pressAlert('确定');
  await waitFor(() => expect(app.currentRoute()).toBe('payResult'));
  expect(Object.fromEntries(app.sent(ADD)[0].fields)).toMatchObject({ borvel_coin: '0', transmoney: '12.5' });
  expect(app.currentParams()).toMatchObject({ money: 112.6 });
});

// Two pieces at 300 points make 600, and no money is due. The order then carries a name and a
// number in place of an address id.
test('what is received online needs a name and a number; where nothing is due nothing is paid', async () => {
  const app = await open({
    paytype: 1,
    order: { itemlist: [{ ...tea, ship_method: '1', integral: 300 }], totalMoney: 0, totalIntegral: 600 },
    answers: { 'api/Address/getReceiptOnlineInfo': { code: 200, data: { name: '', wx: 'he' } } },
  });
  const fill = async (label: string, text: string) =>
    act(async () => void fireEvent.changeText(screen.getByPlaceholderText(label), text));
  expect(await screen.findByText('300小禾穗')).toBeOnTheScreen();
  await submit();
  await fill('请输入姓名', '禾苗');
  await submit();
  await fill('请输入联系方式', '12800138000');
  await submit();
  await fill('请输入联系方式', '13800138000');
  // One complaint for each press, in the order of the fields; the last number is refused for its
  // form, not for being empty.
  expect(app.toasts()).toEqual(['请输入您的真实姓名', '请输入您的联系方式', '手机号码有误，请重填']);
  await submit();
  await waitFor(() => expect(app.currentRoute()).toBe('payResult'));
  expect(app.sent(ADD)[0].fields.slice(-2)).toEqual([
    ['virtual_address[name]', '禾苗'],
    ['virtual_address[mobile]', '13800138000'],
  ]);
  // Without a payment there is no word of success either: the three toasts are the complaints from
  // before.
  expect([app.sent(PAY).length, app.toasts().length]).toEqual([0, 3]);
});

// The last column says whether the outcome is in doubt. A refusal, a cancelled payment or a
// missing WeChat is certain, and the next press orders at once; a lost reply or a payment without
// a clear result must lead to the question.
test.each([
  ['refused', { answers: { [ADD]: { code: 500, message: '库存不足' } } }, ['库存不足'], false],
  ['lost', { answers: { [ADD]: () => Response.error() } }, ['当前网络不可用，请检查网络设置！'], true],
  ['lost in a busy server', { answers: { [ADD]: () => new Response('', { status: 502 }) } }, [expect.anything()], true],
  ['cancelled', { native: { 'Wxpay.pay': -2 } }, ['提交成功', '取消支付'], false],
  ['paid without a word', { native: { 'Wxpay.pay': -5 } }, ['提交成功'], true],
  ['without WeChat', { native: { 'Wxpay.isSupported': { isSupported: false } } }, ['提交成功', '请安装微信'], false],
])('after an order that was %s the next press asks first: %#', async (_, options, told, asks) => {
  const app = await open(options as Options);
  await due('70.00');
  await submit();
  await waitFor(() => expect(app.toasts()).toEqual(told));
  expect(app.currentRoute()).toBe('order');
  await pause();
  await submit();
  if (asks) await waitFor(() => expect(app.alert().title).toBe(UNKNOWN));
  else await waitFor(() => expect(app.sent(ADD)).toHaveLength(2));
  if (!asks) return expect(app.alert().title).toBeUndefined();
  // Declining sends nothing and settles nothing: the press after it asks again, and only 确定 lets
  // the second order out.
  await app.pressAlert('取消');
  expect(app.sent(ADD)).toHaveLength(1);
  await submit();
  await app.pressAlert('确定');
  await waitFor(() => expect(app.sent(ADD)).toHaveLength(2));
});

test.each([
  ['paid', 100],
  ['had for nothing', 0],
])('an order that was %s after somebody had left is asked about before the next one', async (_, totalMoney) => {
  // For the payment later() runs right here and its promise is the native answer. For the free
  // order the function itself is handed over and runs when the request arrives, so answer can be
  // used only once the order is under way.
  let answer = (_value: any) => {};
  const later = () => new Promise<object>(resolve => (answer = resolve));
  const app = await open({
    order: { totalMoney, borvel_coin: 0 },
    ...(totalMoney ? { native: { 'Wxpay.pay': later() } } : { answers: { [ADD]: later } }),
  });
  await screen.findByText('陈皮茶');
  await submit();
  const underWay = () =>
    totalMoney ? globalThis.nativeCalls.some(({ method }) => method === 'pay') : !!app.sent(ADD)[0];
  await waitFor(() => expect(underWay()).toBe(true));
  await act(async () => goBack());
  // Leaving has to be confirmed while the order is being sent, but not while the payment is open.
  if (!totalMoney) await app.pressAlert('确定');
  await waitFor(() => expect(app.currentRoute()).not.toBe('order'));
  // The result arrives when the screen is gone, so it must be remembered outside of it for the
  // next order screen to ask.
  await act(async () => answer((totalMoney ? 0 : { code: 200, data: { orderid: 9 } }) as object));
  await act(async () => push('order'));
  await screen.findByText('陈皮茶');
  await submit();
  await waitFor(() => expect(app.alert().title).toBe(UNKNOWN));
});

test('whoever goes on after that question is not asked about the same order again', async () => {
  // A success without an orderid leaves the outcome open and causes the question. The two refusals
  // after it are clear, so the third request goes out without a further question.
  const answers: object[] = [{ code: 200, data: {} }, refused, refused];
  const app = await open({ answers: { [ADD]: () => answers.shift()! } });
  await due('70.00');
  await submit();
  await waitFor(() => expect(app.toasts()).toEqual(['提交失败']));
  await submit();
  await waitFor(() => expect(app.alert().title).toBe(UNKNOWN));
  await pause();
  await app.pressAlert('确定');
  await waitFor(() => expect(app.sent(ADD)).toHaveLength(2));
  await submit();
  await waitFor(() => expect(app.sent(ADD)).toHaveLength(3));
  expect(app.currentRoute()).toBe('order');
});

// 1,200.00 less 30 coins is 1170.00, so the comma must not cut the number short. A missing total
// is an error where money is paid, but with paytype 1 it counts as zero.
test.each([
  ['1,200.00', 0, '￥1170.00'],
  ['', 0, '点击重试'],
  [undefined, 2, '点击重试'],
  [undefined, 1, '￥0.00'],
])('a total of %j, paid in the way %s', async (totalMoney, paytype, expected) => {
  await open({ order: { totalMoney, totalIntegral: 600 }, paytype });
  expect(await screen.findByText(expected)).toBeOnTheScreen();
  expect(!!screen.queryByText('陈皮茶')).toBe(expected !== '点击重试');
});

// The order itself is sent and reported, but no payment is asked for and the screen stays.
test('on an iPhone the order is made, and nothing follows', async () => {
  const app = await open({ os: 'ios' });
  await due('70.00');
  await submit();
  await waitFor(() => expect(app.toasts()).toEqual(['提交成功']));
  expect([app.sent(PAY).length, app.currentRoute()]).toEqual([0, 'order']);
});

test('another address brings its own freight, also one that was only changed in the list', async () => {
  // Read anew at each request, so changing it later stands for an edit made on the server.
  let freight = 12;
  const app = await open({
    address: { trans_money: 5 },
    answers: {
      [ADDRESS]: ({ addressId }: Record<string, string>) => ({
        code: 200,
        data: { ...home, addressid: Number(addressId), address: `${addressId}号院`, trans_money: freight },
      }),
    },
  });
  await tap('运费￥5');
  expect(await due('75.00')).toBeOnTheScreen();
  await press(/文三路/);
  await press('禾苗妈妈');
  expect(await screen.findByText(/2号院/)).toBeOnTheScreen();
  // The consent to a freight of 5 does not carry over to the new address with 12, so the sum falls
  // from 75.00 back to 70.00.
  expect(await due('70.00')).toBeOnTheScreen();
  freight = 8;
  await press(/2号院/);
  await screen.findByText('禾苗妈妈');
  await act(async () => goBack());
  expect(await screen.findByText('￥8')).toBeOnTheScreen();
  // Coming back from the list reads the address again although its id is still 2; this is how the
  // freight of 8 gets in.
  expect(app.sent(ADDRESS).map(({ fields }) => fields[0][1])).toEqual(['2', '2']);
});

test('nothing is ordered before the address that was chosen has been read', async () => {
  let answer: object = refused;
  const app = await open({ answers: { [ADDRESS]: () => answer } });
  await press(/文三路/);
  await press('禾苗妈妈');
  await screen.findByText('点击重试');
  // The former address has to vanish, or the order would seem to go there while the chosen one is
  // unread.
  expect(screen.queryByText(/文三路/)).toBeNull();
  await submit();
  expect(app.sent(ADD)).toHaveLength(0);
  answer = { code: 200, data: { ...home, addressid: 2, address: '复兴路' } };
  await press('点击重试');
  await screen.findByText(/复兴路/);
  await submit();
  await waitFor(() => expect(app.sent(ADD)).toHaveLength(1));
  expect(app.sent(ADD)[0].fields.at(-1)).toEqual(['addressid', '2']);
});

test('a new address that can’t be read is not asked for a second time', async () => {
  const app = await open({ answers: { [DEFAULT_ADDRESS]: { code: 200, data: null }, [ADDRESS]: refused } });
  await press('新增地址');
  await waitFor(() => expect(app.currentRoute()).toBe('editadd'));
  // The form gets refresh through its params; calling it here stands in for a saved address
  // without filling in the form.
  const { refresh } = app.currentParams() as { refresh: (saved: object) => void };
  await act(async () => {
    refresh({ addressid: 7 });
    goBack();
  });
  await screen.findByText('点击重试');
  expect([screen.queryByText('新增地址'), app.sent(ADDRESS)[0].fields[0]]).toEqual([null, ['addressId', '7']]);
});

test('no sum stands there before the academy has worked it out', async () => {
  // Replaced as soon as the confirmation is requested; until it is called, the screen stays
  // without a sum.
  let answer = (_: object) => {};
  await open({ answers: { [CONFIRM]: () => new Promise<object>(resolve => (answer = resolve)) } });
  await screen.findByText('需付款');
  expect(screen.queryByText(/￥/)).toBeNull();
  expect(screen.getByRole('button', { name: '提交订单' })).toBeDisabled();
  await act(async () => answer({ code: 200, data: confirmed }));
  expect(await due('70.00')).toBeOnTheScreen();
  expect(screen.getByRole('button', { name: '提交订单' })).toBeEnabled();
});

test('without a draft there is nothing to order', async () => {
  // These keys hold no draft, so not even the confirmation is requested.
  const app = await open({ keys: signedIn });
  expect(await screen.findByText('暂无信息')).toBeOnTheScreen();
  await submit();
  expect([app.sent(CONFIRM).length, app.sent(ADD).length]).toEqual([0, 0]);
});
