/*
 * Opens two screens of the app with prepared answers and checks what the viewer reads and what is
 * sent. The table varies the winner, the viewer and the platform; the other tests take a poster
 * that can't be made and a wall whose first request fails. `info` builds the answer for one medal,
 * and `open` registers it under the address that the medal screen asks.
 */
import { screen, waitFor } from '@testing-library/react-native';

import { openApp, signedIn } from '@/testing/app';
import { press } from '@/testing/press';
import { drawPictures } from '@/testing/pictures';

const WALL = 'api/Member/myMedals';
const INFO = 'api/Member/myMedalsInfo';

const info = (is_select: number, is_self: number, share_ewm = 'https://a.cn/qr.png') => ({
  code: 200,
  data: {
    user: { is_self, head: 'a.png', nickname: '禾苗', share_ewm },
    medalInfo: { name: '初心勋章', desc: '第一次打卡', img_path: 'https://a.cn/medal.png', is_select },
  },
});

/**
 * `answers` comes after `...options` and is merged by hand; otherwise the answers of a single test
 * would replace the medal's own.
 */
const open = (answer: object, options: Parameters<typeof openApp>[2] = {}) =>
  openApp(
    'MedalsInfo',
    { medalId: 3, user_id: 8 },
    { keys: signedIn, ...options, answers: { [INFO]: answer, ...options.answers } },
  );

test.each([
  ['won by the viewer', 1, 1, 'android', ['领取成功', '欢迎选择【青禾岚舟】，一起学习中医', '分享给好友']],
  ['won by the viewer, without WeChat', 1, 1, 'ios', ['领取成功', '欢迎选择【青禾岚舟】，一起学习中医', '保存图片']],
  ['won by somebody else', 1, 0, 'android', ['领取成功', '欢迎选择【青禾岚舟】，一起学习中医']],
  ['not won yet', 0, 1, 'android', ['暂未获得']],
] as const)('a medal %s', async (_, is_select, is_self, os, texts) => {
  const getVersion = { code: 200, data: { is_examine: 1 } };
  await open(info(is_select, is_self), { os, answers: { 'api/Indexnotoken/getVersion': getVersion } });
  await screen.findByText(texts[0]);
  // The pattern names every text that may appear, so a superfluous line or a wrong order fails as
  // well as a missing one.
  const shown = screen.queryAllByText(/^(领取成功|欢迎选择.*|分享给好友|保存图片|暂未获得)$/);
  expect(shown.map(({ props }) => props.children)).toEqual(texts);
});

test('a medal without its code leaves no picture, and that is told', async () => {
  const app = await open(info(1, 1, ''));
  await screen.findByText('领取成功');
  await drawPictures();
  await press('分享给好友');
  await waitFor(() => expect(app.toasts()).toContain('海报生成失败，请稍后重试'), { timeout: 4000 });
  expect(screen.queryByText('朋友圈')).toBeNull();
});

test('a wall that did not arrive never says that nothing was won; the next try shows it', async () => {
  const wall = {
    user: { nickname: '青黛', sumMedalNum: 1 },
    medals: [{ name: '坚持打卡', get_num: 1, list: [{ id: 3, name: '初心勋章', desc: '第一次打卡' }] }],
  };
  // The answer is a function that reads this at each request, so setting it to true turns the next
  // try into a success.
  let isThere = false;
  const app = await openApp(
    'MedalsDetail',
    { user_id: 8 },
    {
      keys: signedIn,
      answers: { [WALL]: () => (isThere ? { code: 200, data: wall } : { code: 500, message: '稍后再来' }) },
    },
  );
  await screen.findByText('点击重试');
  expect(screen.queryByText(/枚勋章/)).toBeNull();
  isThere = true;
  await press('点击重试');
  expect(await screen.findByText('获得1枚勋章')).toBeOnTheScreen();
  expect(screen.getByText('坚持打卡（已获取1枚）')).toBeOnTheScreen();
  await press('初心勋章');
  // The numbers 8 and 3 from the wall arrive as texts, in this order.
  await waitFor(() =>
    expect(app.sent(INFO)[0].fields).toEqual([
      ['user_id', '8'],
      ['medalId', '3'],
    ]),
  );
});
