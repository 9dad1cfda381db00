/*
 * Runs the list of orders in the app with rows made up for each case. It covers what a row says
 * for each kind, what goes into a chat for a course, how a book without a file opens, and what
 * happens when copying fails. Calls to the native side are read from `globalThis.nativeCalls`.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { settings } from '@/base/settings';
import { copyText } from '@/platform/clipboard';
import { setItem } from '@/platform/storage';
import { openApp, signedIn } from '@/testing/app';
import { press } from '@/testing/press';

// The clipboard is replaced so that a test can decide whether copying works.
jest.mock('@/platform/clipboard', () => ({ copyText: jest.fn() }));

const open = (list: object[], os: 'android' | 'ios' = 'android') =>
  openApp('ForRecord', undefined, {
    os,
    keys: signedIn,
    answers: { 'api/Integral/orderList': { code: 200, data: { list } } },
  });

// Kinds come as text and as number ('6' and 6), since both have to be understood. A price of
// "0.00" and empty points leave no trace in the row, and a kind that is not known shows neither
// parcel nor button, even with a `transno`.
test('each kind says what it cost and what can be done with it', async () => {
  await open([
    { id: 1, no: '甲', item_type: '6', name: '书签', orderpaymoney: '0.00', integernumber: 30, transno: '' },
    {
      id: 2,
      no: '乙',
      item_type: 6,
      name: '茶',
      orderpaymoney: '12.50',
      integernumber: '',
      transname: '顺丰',
      transno: 7,
    },
    { id: 3, no: '丙', item_type: 2, name: '《内经》', paytime: '今天' },
    { id: 4, no: '丁', item_type: 2, name: '图鉴' },
    { id: 5, no: '戊', item_type: 9, name: '别的', transno: '8' },
  ]);
  await screen.findByText('甲');
  // Icons are letters of a font.
  const texts = screen
    .getAllByText(/./)
    .flatMap(({ props: { children } }) => (Array.isArray(children) ? [] : children));
  // Cut at the first product, so that the heading of the page is left out.
  expect(texts.slice(texts.indexOf('书签'))).toEqual(
    [
      ['书签', '+30', '甲', '暂未发货'],
      ['茶', '12.50元', '乙', '[顺丰]7', '复制物流单号'],
      ['\u2003\u2003\u2003《内经》', '电子书', '丙', '今天', '去学习'],
      ['\u2003\u2003\u2003\u2002图鉴', '电子书', '丁', '去学习'],
      ['别的', '戊'],
    ].flat(),
  );
});

// A path is put behind the web host and gets the token; an address on another host gets only
// `pt=app`; a course without a page is not shared.
test.each([
  ['course?id=3', `${settings.wapserver}course?id=3&pt=app&token=sample-openid`],
  ['https://a.cn/c?id=3', 'https://a.cn/c?id=3&pt=app'],
  [undefined, undefined],
])('the course at %s goes into a chat', async (exchange_url, page) => {
  await open([{ id: 1, item_type: 1, name: '舌诊', exchange_url }], 'ios');
  await press('去看视频');
  const shared = () => globalThis.nativeCalls.filter(({ method }) => method === 'shareTo').map(({ args }) => args[0]);
  // Nothing to wait for in this case, so it ends here.
  if (!page) return expect(shared()).toEqual([]);
  await waitFor(() => expect(shared()).toHaveLength(1));
  const [{ url, ...link }] = shared() as { url: string }[];
  expect(link).toEqual({
    type: 'link',
    platform: 'wechat_session',
    imageUrl: settings.imageHost + settings.boughtCourseCover,
    title: '舌诊',
    text: '高品质中医在线教育服务',
  });
  // The page travels inside the shared address in base64, behind `&url=`, and is unpacked before
  // it is compared.
  expect(atob(url.split('&url=')[1])).toBe(page);
});

test('a book without a file does not open the one that was read last', async () => {
  const app = await open([{ id: 1, item_type: 2, name: '图鉴' }]);
  // Stands for a book read earlier. If an empty address did not replace it, the page would open
  // this one.
  await setItem('file_address', 'https://a.cn/old.pdf');
  await press('去学习');
  await waitFor(() => expect(app.currentRoute()).toBe('Pdf'));
  expect(await screen.findAllByText('未获取到PDF地址')).not.toHaveLength(0);
});

test('a screen reader, too, gets from a row with a button to its order', async () => {
  const app = await open([{ id: 1, item_type: 6, name: '茶', transno: 800 }]);
  // Found by role and name: this is the pressable round the product's name, not the card about it.
  fireEvent.press(await screen.findByRole('button', { name: '茶' }));
  await waitFor(() => expect(app.currentRoute()).toBe('Exchangedetail'));
});

test('a number is copied when the clipboard has it', async () => {
  // Fails first, then works, so the two presses give the two messages in this order.
  const copy = jest.mocked(copyText).mockResolvedValueOnce(false).mockResolvedValueOnce(true);
  const app = await open([{ id: 1, item_type: 6, transno: 800 }]);
  await press('复制物流单号');
  await press('复制物流单号');
  // The number 800 reaches the clipboard as text.
  expect(copy.mock.calls).toEqual([['800'], ['800']]);
  expect(app.toasts()).toEqual(['复制失败，请重试', '复制成功！']);
});
