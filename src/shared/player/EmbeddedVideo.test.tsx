/*
 * Drives videos in a page by presses and by events told to a test player, then checks the commands
 * that player was sent and whether poster or player is on show. The commands of all players land
 * in one list, `player.sent`, which is emptied before each test, and again within a test where
 * only later commands matter.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { View } from 'react-native';

import { settings } from '@/base/settings';
import { renderOnScreen } from '@/testing/host';
import { player } from '@/testing/player';
import { EmbeddedVideo } from './EmbeddedVideo';

// Jest moves this call above the imports, so the factory loads the module itself instead of using
// the imported `player`. Both are the same module, and so share one list.
jest.mock('@/platform/aliPlayer', () => jest.requireActual('@/testing/player'));

const { tell, commands: sent } = player;
const source = { video: { uri: 'https://a.cn/1.mp4' }, thumbnail: 'Uploads/poster.png' };
/**
 * Counts matches, because one image can match on several nested components; only 0 says that the
 * cover is gone.
 */
const posters = () => screen.UNSAFE_queryAllByProps({ source: `${settings.imageHost}Uploads/poster.png` }).length;
/**
 * The async variant also lets promises settle between timers, and `act` applies the state changes
 * they cause.
 */
const pass = (time: number) => act(async () => void (await jest.advanceTimersByTimeAsync(time)));

beforeEach(() => {
  jest.useFakeTimers();
  player.sent.length = 0;
});
afterEach(() => jest.useRealTimers());

test('a video inside a page is its poster until it is played', async () => {
  renderOnScreen(<EmbeddedVideo {...source} />);
  expect([posters() > 0, screen.queryByTestId('video')]).toEqual([true, null]);
  fireEvent.press(screen.getByLabelText('开始播放'));
  expect([posters(), screen.queryByLabelText('全屏')]).toEqual([0, null]);
  await tell('onPrepared', { duration: 60000 });
  expect(sent('start')).toHaveLength(1);
});

test('a video without an address is its cover, and nothing to press', () => {
  renderOnScreen(<EmbeddedVideo {...source} video={{ uri: '' }} autoplay />);
  expect([posters() > 0, screen.queryByTestId('video'), screen.queryByLabelText('开始播放')]).toEqual([
    true,
    null,
    null,
  ]);
});

test('full screen goes on where the page was and as it was, and back', async () => {
  renderOnScreen(<EmbeddedVideo {...source} fullScreen="button" />);
  fireEvent.press(screen.getByLabelText('开始播放'));
  await tell('onPrepared', { duration: 60000 });
  await tell('onProgress', { position: 20000 });
  fireEvent.press(screen.getByLabelText('播放速度 1x'));
  fireEvent.press(screen.getByText('1.5x'));
  fireEvent.press(screen.getByLabelText('全屏'));
  // Full screen opens another player, which has to be prepared anew. Emptying the list here leaves
  // only what that one is sent.
  player.sent.length = 0;
  await tell('onPrepared', { duration: 60000 });
  expect(player.sent).toEqual([['setSpeed', 1.5], ['seekTo', 20000], ['start']]);
  fireEvent.press(screen.getByLabelText('播放工具'));
  // Each label names the present setting, and the press moves on to the next: fill, 90 degrees,
  // background sound on.
  for (const tool of ['适应', '0°', '后台音频关']) fireEvent.press(screen.getByText(tool));
  fireEvent.press(screen.getByLabelText('暂停'));
  fireEvent.press(screen.getByLabelText('退出全屏'));
  player.sent.length = 0;
  await tell('onPrepared', { duration: 60000 });
  // There is no `start` at the end, because the video was paused before full screen was left.
  expect(player.sent).toEqual([
    ['setSpeed', 1.5],
    ['setScaleMode', 'fill'],
    ['setRotateMode', 90],
    ['seekTo', 20000],
  ]);
  // Playing in the background is a prop of the view and not a command, so it is read from there.
  expect([player.view.playInBackground, !!screen.getByLabelText('播放速度 1.5x')]).toEqual([true, true]);
});

test('only one video plays at a time', async () => {
  renderOnScreen(
    <>
      <EmbeddedVideo {...source} />
      <EmbeddedVideo {...source} />
    </>,
  );
  fireEvent.press(screen.getAllByLabelText('开始播放')[0]);
  await tell('onPrepared', { duration: 60000 });
  // The first video has lost its start button by now, so this finds the second; the query would
  // throw on two matches.
  fireEvent.press(screen.getByLabelText('开始播放'));
  await tell('onPrepared', { duration: 60000 });
  expect(player.sent.slice(-2)).toEqual([['pause'], ['start']]);
  expect(screen.getAllByLabelText('开始播放')).toHaveLength(1);
});

test('a video that was scrolled away is a picture again, and goes on where it was', async () => {
  let top = 300;
  // Reports x, y, width and height, so changing `top` scrolls the video. At -400 with a height of
  // 170 its lower edge lies at -230, outside the window.
  jest.spyOn(View.prototype, 'measureInWindow').mockImplementation(told => void told(0, top, 300, 170));
  renderOnScreen(<EmbeddedVideo {...source} />);
  fireEvent.press(screen.getByLabelText('开始播放'));
  await tell('onPrepared', { duration: 60000 });
  await tell('onProgress', { position: 20000 });
  // While the video is in the window, passing time must not turn it back into its poster.
  await pass(1000);
  expect(posters()).toBe(0);
  top = -400;
  await pass(1000);
  expect([posters() > 0, player.sent.pop()]).toEqual([true, ['pause']]);
  top = 300;
  fireEvent.press(screen.getByLabelText('开始播放'));
  await tell('onPrepared', { duration: 60000 });
  // One seek in the whole test: the first start was at 0, which needs none.
  expect(sent('seekTo')).toEqual([['seekTo', 20000]]);
});
