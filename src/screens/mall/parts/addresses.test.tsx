/*
 * Runs the address screens inside the whole app with prepared answers, and checks toasts, sent
 * requests and the current route. It covers deleting and changing the default, choosing an address
 * with or without an order, adding one, and failing to load one. Indexes given to `tap` and
 * `press` pick among buttons with the same label, so they depend on the order of the listed
 * addresses.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { openApp, signedIn } from '@/testing/app';
import { press, tap } from '@/testing/press';

const LIST = 'api/Address/getAddressList';
const UPDATE = 'api/Ordermanage/updateOrderAddress';

test('the default address stays; another one can take its place, and 500 also means deleted', async () => {
  const app = await openApp('addressment', undefined, {
    keys: signedIn,
    answers: { 'api/Address/deleteAddress': { code: 500, message: '地址已删除' } },
  });
  await screen.findByText('禾苗');
  // The first address is the default one, so this tap only brings the refusal. Once the second has
  // become the default, the same tap asks for confirmation.
  await tap('删除', 0);
  await press('设为默认', 1);
  await tap('删除', 0);
  expect(app.toasts()).toEqual(['默认地址不能删除', '信息已成功修改']);
  expect(app.alert().title).toBe('确认删除该地址？');
  await app.pressAlert('确定');
  await waitFor(() => expect(screen.queryByText('禾苗')).toBeNull());
  expect(app.toasts().slice(2)).toEqual(['地址已删除', '删除成功']);
  // One request for the whole test: the new default and the removed row show without the list
  // being read again.
  expect(app.sent(LIST)).toHaveLength(1);
});

// With an empty message there is nothing from the answer to show, so the app's own toast stands
// alone.
test('an address that is gone without a reason is called deleted, once', async () => {
  const app = await openApp('addressment', undefined, {
    keys: signedIn,
    answers: { 'api/Address/deleteAddress': { code: 500, message: '' } },
  });
  await screen.findByText('禾苗妈妈');
  await tap('删除', 1);
  await app.pressAlert('确定');
  await waitFor(() => expect(screen.queryByText('禾苗妈妈')).toBeNull());
  expect(app.toasts()).toEqual(['删除成功']);
});

// The columns are the order's id, the answer to the update, how many updates are sent, and whether
// the address is taken. Without an order nothing is sent and the choice goes straight to
// `refresh`; with code 500 the update is sent, but `refresh` isn't called and the list stays open.
test.each([
  [undefined, undefined, 0, true],
  [60012, { code: 200 }, 1, true],
  [60012, { code: 500, message: '已发货' }, 1, false],
])('for the order %s, answered %j', async (orderid, answer, written, isTaken) => {
  const refresh = jest.fn();
  const answers = answer && { [UPDATE]: answer };
  const app = await openApp('AddressList', { orderid, refresh }, { keys: signedIn, answers });
  await press('禾苗妈妈');
  await waitFor(() => expect(app.sent(UPDATE)).toHaveLength(written));
  expect(refresh.mock.calls).toEqual(isTaken ? [[{ addressid: 2 }]] : []);
  expect(app.currentRoute() === 'AddressList').toBe(!isTaken);
  // Where no update was sent, the optional chain yields undefined, which is what the first row
  // expects.
  expect(
    app
      .sent(UPDATE)[0]
      ?.fields.map(([field]) => field)
      .join(),
  ).toBe(
    written
      ? 'orderid,addressid,gettername,gettermobile,province_code,province,city_code,city,area_code,area,address'
      : undefined,
  );
});

test('a new address is in the list it was added from, and is not chosen', async () => {
  const refresh = jest.fn();
  const app = await openApp('AddressList', { refresh }, { keys: signedIn });
  await press('添加收货地址');
  await screen.findByText('添加地址');
  const fill = async (label: string, text: string) =>
    act(async () => void fireEvent.changeText(screen.getByPlaceholderText(label), text));
  await fill('请输入收货人', '小满');
  await fill('请输入手机号码', '13900139000');
  await fill('请输入详细地址', '长安街 1 号');
  // The picker is confirmed without being moved, so the region in the request below is the one it
  // opens with.
  await press('请选择');
  await press('确定');
  await press('保存');
  expect(await screen.findByText('小满')).toBeOnTheScreen();
  expect(app.sent('api/Address/addAddress')[0].fields).toEqual([
    ['addressId', ''],
    ['provincecode', '110000'],
    ['province', '北京市'],
    ['city', '北京市'],
    ['citycode', '110100'],
    ['areacode', '110102'],
    ['area', '东城区'],
    ['address', '长安街 1 号'],
    ['name', '小满'],
    ['mobile', '13900139000'],
    ['addressid', ''],
    ['isdefault', '0'],
  ]);
  // The `refresh` given to the list stays uncalled, which shows that saving an address doesn't
  // choose it.
  expect([app.toasts(), refresh.mock.calls, app.currentRoute()]).toEqual([['保存成功！'], [], 'AddressList']);
});

test('a stored address that can’t be read gives no form to save from', async () => {
  const answers = { 'api/Address/getAddressById': { code: 500, message: '请稍后' } };
  await openApp('editadd', { addressid: 2 }, { keys: signedIn, answers });
  expect(await screen.findByText('点击重试')).toBeOnTheScreen();
  expect(screen.queryByText('保存')).toBeNull();
});
