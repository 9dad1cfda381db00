/*
 * Plays the way through the mall in a rendered app, from the list and its categories over the
 * product and its buy sheet to the paid order. `openApp` takes the answers a test wants to replace
 * by path, and `app.sent` gives back what was asked for on a path. Where order in time matters, an
 * answer is a promise that the test settles itself, so it can act while the request is still on
 * its way.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { getItem } from '@/platform/storage';
import { goBack } from '@/services/navigation';
import { openApp, signedIn } from '@/testing/app';
import { press, tap } from '@/testing/press';

const LIST = 'api/Integral/itemList';
const CHECK = 'api/Order/checkOrder';

/** The buttons of the buy sheet rest for a moment when it opens. */
async function pay(title: string) {
  // A resting button counts as busy and a press on it is lost, so the press has to wait until the
  // rest is over.
  await waitFor(() => expect(screen.getByRole('button', { name: title })).not.toBeBusy());
  await press(title);
}

/**
 * Turns each request into one string such as `type=6&pageNo=1&pageSize=10`. The order of the
 * fields therefore counts in the comparison too.
 */
const fieldsOf = (app: Awaited<ReturnType<typeof openApp>>) =>
  app.sent(LIST).map(({ fields }) => fields.map(([field, value]) => `${field}=${value}`).join('&'));

test('a category opens with its first chip, the very first one without', async () => {
  const app = await openApp('Iindex', undefined, { keys: signedIn });
  await screen.findByText('桂花陈皮茶礼盒');
  await press('展开');
  await press('视频课程');
  await screen.findByText('四季药膳课');
  expect(screen.queryByText('收起')).toBeNull();
  await press('名师小课');
  await press('视频课程');
  await press('配套教材');
  await press('电子书');
  await screen.findByText('家庭刮痧手册');
  const page = 'pageNo=1&pageSize=10';
  // The whole log is compared, in order: six presses went before, yet just four requests may have
  // gone out, the first of them on opening.
  expect(fieldsOf(app)).toEqual([
    `type=6&${page}`,
    `type=1&${page}&styleId=11`,
    `type=6&${page}&styleId=12`,
    `type=2&${page}`,
  ]);
  // 展开 is not pressed again here, so finding 收起 shows that the earlier choice has been kept.
  await press('好物优选');
  expect(await screen.findByText('收起')).toBeOnTheScreen();
});

test('without categories the header stands alone, and nothing is asked for', async () => {
  const answers = { 'api/Goods/itemClassifyNew': { code: 200, data: { list: [] } } };
  const app = await openApp('Iindex', undefined, { keys: signedIn, answers });
  // Waiting for this text first lets the shelves answer before the requests are counted; a count
  // taken at once would prove nothing.
  expect(await screen.findByText('暂无信息')).toBeOnTheScreen();
  expect(screen.getByText('我的资产')).toBeOnTheScreen();
  expect(app.sent(LIST)).toHaveLength(0);
});

test('assets and shelves are asked for together, and one press asks for what did not come', async () => {
  const MALL = 'api/Integral/integralMall';
  const SHELVES = 'api/Goods/itemClassifyNew';
  let answer = () => {};
  // The executor of a promise runs at once, so `answer` already holds the real resolver when the
  // app opens.
  const late = new Promise<object>(resolve => (answer = () => resolve({ code: 500, message: '请稍后' })));
  // The first call sees 0 and fails with 500, the second sees 1 and gets 200.
  let times = 0;
  const app = await openApp('Iindex', undefined, {
    keys: signedIn,
    answers: { [MALL]: () => late, [SHELVES]: () => ({ code: times++ ? 200 : 500, data: { list: [] } }) },
  });
  // The shelves are asked for while the assets are still unanswered, which shows that neither
  // waits for the other.
  await waitFor(() => expect(app.sent(SHELVES)).toHaveLength(1));
  await act(async () => answer());
  await press('点击重试');
  // Both had failed, so a single press takes each path from one request to two.
  await waitFor(() => expect([MALL, SHELVES].map(path => app.sent(path).length)).toEqual([2, 2]));
});

test('what was checked is what is ordered, and points pay for it', async () => {
  // Each check puts its own resolver here, so `answer` settles the latest one.
  let answer = (_: object) => {};
  const app = await openApp('Iindex', undefined, {
    keys: signedIn,
    answers: { [CHECK]: () => new Promise<object>(resolve => (answer = resolve)) },
  });
  await screen.findByText('2360');
  await press('桂花陈皮茶礼盒');
  // Both at once: the buttons of the sheet rest for half a second only.
  fireEvent.press(await screen.findByText('立即兑换'));
  await act(async () => void fireEvent.press(screen.getByText('800片小禾穗兑换')));
  // The press during the rest must not have reached the academy.
  expect(app.sent(CHECK)).toHaveLength(0);
  await tap('增加');
  await pay('800片小禾穗兑换');
  await tap('增加');
  await act(async () => answer({ code: 500, message: '库存不足' }));
  // A refused check leaves a toast, the same screen and nothing stored for an order.
  expect([app.toasts(), app.currentRoute(), await getItem('shopConfirmResult')]).toEqual([
    ['库存不足'],
    'Proddetai',
    null,
  ]);
  await act(async () => void fireEvent.changeText(screen.getAllByLabelText('购买数量')[0], '2'));
  await pay('800片小禾穗兑换');
  // Tapped while the check for 2 is on its way. The order must still hold the checked 2, hence 2 ×
  // 800 = 1600 below.
  await tap('增加');
  await act(async () => answer({ code: 200 }));
  expect(await screen.findByText('1600小禾穗')).toBeOnTheScreen();
  // The refused check stands in the log as well, so the last entry is the one that counts.
  expect(app.sent(CHECK).at(-1)?.fields).toEqual([
    ['skuids', '3011'],
    ['itemnums', '2'],
    ['paytype', '1'],
  ]);
  await press('提交订单');
  await press('完成');
  expect(await screen.findByText('立即兑换')).toBeOnTheScreen();
  await act(async () => goBack());
  // The balance after paying: 2360 − 1600 = 760.
  expect(await screen.findByText('760')).toBeOnTheScreen();
});

test('whoever has closed the sheet meanwhile orders nothing', async () => {
  let answer = (_: object) => {};
  const app = await openApp(
    'Proddetai',
    { id: 301 },
    {
      keys: signedIn,
      answers: { [CHECK]: () => new Promise<object>(resolve => (answer = resolve)) },
    },
  );
  await press('立即兑换');
  await pay('￥39.9购买');
  // Closed before the answer is there, so even the 200 that follows may neither leave `Proddetai`
  // nor store an order.
  await tap('关闭');
  await act(async () => answer({ code: 200 }));
  expect([app.currentRoute(), await getItem('shopConfirmResult')]).toEqual(['Proddetai', null]);
});

test('a product that is gone leads to the landing tab', async () => {
  const app = await openApp('Proddetai', { id: 299 }, { keys: signedIn });
  await waitFor(() =>
    expect(app.alert()).toMatchObject({ title: '商品过期不存在，请您去首页转转', buttons: ['去首页'] }),
  );
  expect(screen.getByText('售罄')).toBeOnTheScreen();
  // For a product that is gone, no recommendations are asked for either.
  expect(app.sent('api/Goods/getRecommendItems')).toHaveLength(0);
  await app.pressAlert('去首页');
  await waitFor(() => expect(app.currentRoute()).toBe('Index'));
});
