/*
 * Runs one purchase through the academy's own request handler, from order to payment notice. All
 * helpers share a single academy, so orders and points carry over from call to call.
 */
import { createAcademy } from '../app';

const academy = createAcademy();
const request = async (address: string, init?: RequestInit) => (await academy.request(address, init)).json();
const ask = (path: string) => request(`http://phone.test/${path}?token=sample-user-token`);
const post = (path: string, fields: Record<string, string>) => {
  const body = new FormData();
  for (const [name, value] of Object.entries({ token: 'sample-user-token', ...fields })) body.append(name, value);
  return request(`http://phone.test/${path}`, { method: 'POST', body });
};

const bought = async () => (await ask('app/api/Integral/orderList')).data.list.map(({ id }: { id: number }) => id);
const points = async () => (await ask('app/api/Integral/integralMall')).data.integral;

// Sku 3021 is product 302, which sells only for money and points together, hence paytype 2 and 300
// points. The notice is requested twice to show that a repeated one takes the points once. The new
// order is expected at index 0 because orders are listed newest first.
test('an order costs nothing, and counts for nothing, until WeChat tells of its payment', async () => {
  const before = await points();
  const order = { skuids: '3021', itemnums: '1', paytype: '2', addressid: '1' };
  const { orderid } = (await post('app/api/Order/addOrder', order)).data;
  const pay = () => post('web/oss/Wxapppay/getOrderInfo', { oid: orderid });
  const { payInfo } = (await pay()).data;
  expect([(await bought()).includes(orderid), await points()]).toEqual([false, before]);
  await request(payInfo.prepayid);
  await request(payInfo.prepayid);
  expect([(await bought())[0], await points()]).toEqual([orderid, before - 300]);
  expect((await pay()).code).toBe(400);
});
