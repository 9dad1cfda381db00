/*
 * Opens the order page in the whole app with prepared answers and reads what stands on it. The
 * table goes through the kinds of orders and lists the telling texts of each; the two tests below
 * it follow a change of address, once with a failing server and once to its end.
 */
import { act, screen, waitFor } from '@testing-library/react-native';

import { goBack, navigate } from '@/services/navigation';
import { openApp, signedIn } from '@/testing/app';
import { press } from '@/testing/press';

const ORDER = 'api/Ordermanage/getOrderById';

const address = { province_name: '浙江省', city_name: '杭州市', area_name: '西湖区', address: '文三路' };
/**
 * Not yet reviewed and sent by parcel, as `ship_method` is 2.
 */
const line = { name: '茶', nums: 2, price: '9.9', iscomment: 0, ship_method: 2 };
/**
 * The second line has another `ship_method`, yet the order counts as a parcel: only the first line
 * is asked.
 */
const parcel = { itemlist: [line, { ...line, ship_method: 1 }], gettername: '禾苗', address, isedit: 1 };

/**
 * The name with its label appears only on the short card without an address, so it tells the two
 * forms of the receiver's card apart.
 */
const STATES = ['姓名：禾苗', '修改', '暂未发货', '[顺丰]SF1', '复制物流单号', '去评论', '领取青禾课程卡'];

test.each([
  ['a parcel', parcel, ['修改', '暂未发货', '去评论', '去评论']],
  ['one that stays as it is', { ...parcel, isedit: 0 }, ['暂未发货', '去评论', '去评论']],
  [
    'one that has left',
    { ...parcel, transname: '顺丰', transno: 'SF1' },
    ['[顺丰]SF1', '复制物流单号', '去评论', '去评论'],
  ],
  ['one to nowhere', { ...parcel, address: { ...address, address: '' } }, ['姓名：禾苗', '去评论', '去评论']],
  ['a course', { ...parcel, itemlist: [{ ...line, ship_method: 1 }], is_ele_card: 1 }, ['姓名：禾苗']],
  [
    'cards',
    { ...parcel, itemlist: [{ ...line, iscomment: 1 }], is_ele_card: '2' },
    ['修改', '暂未发货', '领取青禾课程卡'],
  ],
  ['nothing at all', { ...parcel, itemlist: '' }, ['姓名：禾苗']],
])('%s', async (_, data, expected) => {
  await openApp('Exchangedetail', { id: 1 }, { keys: signedIn, answers: { [ORDER]: { code: 200, data } } });
  await screen.findByText('商品总价');
  // In the order of `STATES`, not of the page, and once for each time a text is found: two lines
  // to review give '去评论' twice.
  const found = STATES.flatMap(text => screen.queryAllByText(text).map(() => text));
  expect(found).toEqual(expected);
});

test('after a change whose answer got lost the old address is not shown for the new one', async () => {
  // Read anew at each request, so that setting it changes what the next loading gets.
  let answer: object = { code: 200, data: parcel };
  await openApp(
    'Exchangedetail',
    { id: 1 },
    { keys: signedIn, answers: { [ORDER]: () => answer, 'api/Ordermanage/updateOrderAddress': Response.error() } },
  );
  await press('修改');
  // Set only now, as the page had to load before '修改' could be pressed.
  answer = { code: 500, message: '请稍后' };
  await press('禾苗妈妈');
  await act(async () => goBack());
  await screen.findByText('点击重试');
  expect(screen.queryByText(/文三路/)).toBeNull();
  // The server had taken the new address after all; trying again shows it.
  answer = { code: 200, data: { ...parcel, address: { ...address, address: '复兴路' } } };
  await press('点击重试');
  expect(await screen.findByText(/复兴路/)).toBeOnTheScreen();
});

test('a parcel that has not left goes to another address, which the page shows', async () => {
  const app = await openApp('ForRecord', undefined, { keys: signedIn });
  await press('桂花陈皮茶礼盒');
  await screen.findByText('浙江省 杭州市 西湖区文三路 478 号青禾大厦 6 楼');
  await press('修改');
  await press('禾苗妈妈');
  await waitFor(() => expect(app.currentRoute()).toBe('Exchangedetail'));
  expect(await screen.findByText('云南省 大理白族自治州 大理市古城复兴路 23 号')).toBeOnTheScreen();
  // Another order, opened by its number, to see the page without the button.
  await act(async () => navigate('Exchangedetail', { id: 60011 }));
  await screen.findByText('经络穴位桌垫');
  expect(screen.queryByText('修改')).toBeNull();
});
