import { createAcademy } from '../app';

const academy = createAcademy();
const request = async (address: string, init?: RequestInit) => (await academy.request(address, init)).json();
const ask = (path: string) => request(`http://phone.test/app/${path}&token=sample-user-token`);
const post = (path: string, fields: Record<string, string>) => {
  const body = new FormData();
  for (const [name, value] of Object.entries({ token: 'sample-user-token', ...fields })) body.append(name, value);
  return request(`http://phone.test/${path}`, { method: 'POST', body });
};

const isCharged = async () => (await ask('api/Askbaike/info?id=9006')).data.info.is_charge;
const newest = async () => (await ask('api/Asklist/myOrders?pageNo=1')).data.orderList[0];

test('an answer stays closed, and its order unpaid, until WeChat tells of the payment', async () => {
  const { oid } = (await post('app/api/Askbaike/addOrder', { askId: '9006', order_type: '2' })).data;
  const { payInfo } = (await post('web/oss/Wxapppay/getAskOrderInfo', { oid })).data;
  expect([await isCharged(), await newest()]).toMatchObject([1, { oid, orderstatus: 1 }]);
  await request(payInfo.prepayid);
  expect([await isCharged(), await newest()]).toMatchObject([0, { oid, orderstatus: 2 }]);
});
