/*
 * Plays the app against one academy that all tests here share, so orders and opened answers carry
 * over from test to test. A payment takes three steps: make an order, fetch its payInfo, then
 * request the address in prepayid, which stands for the notice from WeChat.
 */
import { paidQuestion } from '../../src/screens/qa/parts/orders';
import { createAcademy } from '../app';

const academy = createAcademy();
const request = async (address: string, init?: RequestInit) => (await academy.request(address, init)).json();
/**
 * The token is added with an ampersand, so the path must already have a query.
 */
const ask = (path: string) => request(`http://phone.test/app/${path}&token=sample-user-token`);
const post = (path: string, fields: Record<string, string>) => {
  const body = new FormData();
  for (const [name, value] of Object.entries({ token: 'sample-user-token', ...fields })) body.append(name, value);
  return request(`http://phone.test/${path}`, { method: 'POST', body });
};

/**
 * 9006 is index 5 of the library, which leaves 5 by 7 and is charged for. The orders paid at the
 * start leave 3, so none of them has opened it.
 */
const isCharged = async () => (await ask('api/Askbaike/info?id=9006')).data.info.is_charge;
const newest = async () => (await ask('api/Asklist/myOrders?pageNo=1')).data.orderList[0];

test('a professor whose places of today are taken is refused before anything is paid, the others are not', async () => {
  // The clock is held on a Wednesday, because on a Sunday the usual quota is 0 and isFull refuses
  // nobody. The timers listed stay real so that requests can still finish.
  jest.useFakeTimers({ now: new Date('2026-03-04T04:00Z'), doNotFake: ['setTimeout', 'setImmediate', 'nextTick'] });
  const order = async (teacherId: string) => post('app/api/Askbaike/addOrder', { teacherId, order_type: '3' });
  const places = async () => {
    const { daily_limit } = (await ask('api/Askbaike/dailyNum?askuserid=2002&month=2026-03')).data;
    return daily_limit.find(({ date }: { date: string }) => date === '2026-03-04')?.num ?? 0;
  };
  // Asking takes a place, an order alone does not; without the quiz request this loop would not
  // end.
  while (await places()) {
    expect((await order('2002')).code).toBe(200);
    await post('app/api/Askbaike/quiz', { question: '为什么？', askuserid: '2002', price: '30' });
  }
  expect(await order('2002')).toMatchObject({ code: 400, message: '今日提问次数已用完！' });
  expect((await order('2001')).code).toBe(200);
  jest.useRealTimers();
});

test('an answer stays closed, and its order unpaid, until WeChat tells of the payment', async () => {
  const { oid } = (await post('app/api/Askbaike/addOrder', { askId: '9006', order_type: '2' })).data;
  const { payInfo } = (await post('web/oss/Wxapppay/getAskOrderInfo', { oid })).data;
  expect([await isCharged(), await newest()]).toMatchObject([1, { oid, orderstatus: 1 }]);
  // Only this request pays. Fetching payInfo left the order at 1, as just checked.
  await request(payInfo.prepayid);
  expect([await isCharged(), await newest()]).toMatchObject([0, { oid, orderstatus: 2 }]);
});

test('the answer to an older question opens when it is paid for, and its order leads back there', async () => {
  const older = async () => (await ask('api/Asklist/askInfo?askId=8003')).data.askInfo;
  const { content, price } = await older();
  // Sent as type 2, but Questions.order gives an id outside the library order_type 4 and askType
  // 1, by which the order can lead to the older page.
  const { oid } = (await post('app/api/Askbaike/addOrder', { askId: '8003', order_type: '2' })).data;
  const { payInfo } = (await post('web/oss/Wxapppay/getAskOrderInfo', { oid })).data;
  expect(await older()).toMatchObject({ is_charge: 1 });
  await request(payInfo.prepayid);
  expect(await older()).toMatchObject({ is_charge: 0 });
  const order = await newest();
  expect([order, paidQuestion(order)]).toMatchObject([{ content, paymoney: price, askId: 8003 }, 'QOldDetail']);
});
