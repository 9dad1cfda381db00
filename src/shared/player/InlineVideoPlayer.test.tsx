/*
 * Drives the inline player against a test double of the native player: `tell` plays the phone's
 * part by sending an event, and `player.sent` logs the commands that come back, in order. Timers
 * are faked, because loading and starting wait a little, so a test has to `pass` time before it
 * looks at the log. A test empties the log midway when only the later commands count. The double
 * speaks milliseconds, while the host's callbacks get seconds.
 */
import { createRef } from 'react';
import { act, screen } from '@testing-library/react-native';

import { renderOnScreen as render } from '@/testing/host';
import { player } from '@/testing/player';
import { press, tap } from '@/testing/press';
import { InlineVideoPlayer, type InlinePlayer } from './InlineVideoPlayer';

// The double is the same module that `player` is imported from, so what the component sends lands
// in the log read here.
jest.mock('@/platform/aliPlayer', () => jest.requireActual('@/testing/player'));
jest.mock('@/platform/orientation', () => ({ lockOrientation: async () => {} }));

const { tell, commands: sent } = player;
/**
 * Inside `act`, so that state set by a timer is drawn before the next line looks at it.
 */
const pass = (time: number) => act(async () => void (await jest.advanceTimersByTimeAsync(time)));

beforeEach(() => {
  jest.useFakeTimers();
  // Emptied in place, because the one log is shared by all tests of the file.
  player.sent.length = 0;
});
afterEach(() => jest.useRealTimers());

const source = { uri: 'https://a.cn/1.mp4' };

test('it starts when its host says so and the video is there, whichever comes last', async () => {
  const view = render(<InlineVideoPlayer source={source} paused />);
  await pass(50);
  expect(player.sent).toEqual([['prepare']]);
  view.rerender(<InlineVideoPlayer source={source} />);
  await pass(500);
  // The host wants it to play by now, but nothing is prepared yet, so no start may go out.
  expect(sent('start')).toEqual([]);
  await tell('onPrepared', { duration: 60000, width: 400, height: 600 });
  await pass(500);
  expect(sent('start').length).toBeGreaterThan(0);

  player.sent.length = 0;
  view.rerender(<InlineVideoPlayer source={source} paused />);
  // Back and forth: the start that was still to come is off.
  view.rerender(<InlineVideoPlayer source={source} />);
  // No time passes between these three renders, so the start asked for by the second is still
  // waiting when the third calls it off.
  view.rerender(<InlineVideoPlayer source={source} paused />);
  await pass(500);
  expect(sent('start')).toEqual([]);
  expect(player.sent.at(-1)).toEqual(['pause']);
});

// Only a video higher than it is wide is portrait. A square one, and one whose size is given as 0
// × 0, count as landscape.
test.each([
  [400, 600, 'portrait'],
  [600, 600, 'landscape'],
  [0, 0, 'landscape'],
])('a video of %i × %i is %s', async (width, height, orientation) => {
  const onLoad = jest.fn();
  render(<InlineVideoPlayer source={source} onLoad={onLoad} />);
  await tell('onPrepared', { duration: 61500, width, height });
  expect(onLoad.mock.calls).toEqual([[{ duration: 61.5, naturalSize: { width, height, orientation } }]]);
});

test('another video is loaded once, the same one not again', async () => {
  const onLoadStart = jest.fn();
  const view = render(<InlineVideoPlayer source={source} onLoadStart={onLoadStart} />);
  await tell('onPrepared', { duration: 1000 });
  // A new object with the same address, as a host makes on each render. Sources are compared by
  // content, or this would load again.
  view.rerender(<InlineVideoPlayer source={{ ...source }} onLoadStart={onLoadStart} />);
  await pass(500);
  expect(sent('reload')).toEqual([]);
  view.rerender(<InlineVideoPlayer source={{ uri: 'https://a.cn/2.mp4' }} onLoadStart={onLoadStart} />);
  // The old video is paused at once and the new one is loaded 100 ms later: at 99 ms the pause is
  // still the last command.
  await pass(99);
  expect(player.sent.at(-1)).toEqual(['pause']);
  await pass(1);
  expect(sent('reload')).toHaveLength(1);
  expect(onLoadStart).toHaveBeenCalledTimes(2);
});

test('the tools change the picture, and the sheet stays for the next press', async () => {
  const handle = createRef<InlinePlayer>();
  render(<InlineVideoPlayer ref={handle} source={source} paused />);
  await pass(50);
  await act(async () => handle.current!.openTools());
  // Each button carries the present state as its label, so pressing '90°' is what turns to 180.
  // Four presses go round to 0 again. Every press after the first also needs the sheet to be still
  // open.
  for (const tool of ['0°', '90°', '180°', '270°', '适应', '无镜像', '后台音频关', '1.5x']) await press(tool);
  expect(screen.getByText('0°')).toBeOnTheScreen();
  // The first command is the `prepare` from mounting. The video is paused, so no start gets in
  // between.
  expect(player.sent.slice(1)).toEqual([
    ['setRotateMode', 90],
    ['setRotateMode', 180],
    ['setRotateMode', 270],
    ['setRotateMode', 0],
    ['setScaleMode', 'fill'],
    ['setMirrorMode', 'horizontal'],
    ['setPlayInBackground', true],
    ['setSpeed', 1.5],
  ]);
  expect(player.view.playInBackground).toBe(true);
});

test('full screen goes on where the video is and as fast, and gives both back', async () => {
  const handle = createRef<InlinePlayer>();
  const onProgress = jest.fn();
  render(<InlineVideoPlayer ref={handle} source={source} onProgress={onProgress} />);
  await tell('onPrepared', { duration: 60000 });
  await tell('onProgress', { position: 12000, duration: 60000, buffered: 30000 });
  expect(onProgress).toHaveBeenLastCalledWith({ currentTime: 12, duration: 60, playableDuration: 30 });
  await act(async () => handle.current!.openTools());
  await press('1.5x');
  await act(async () => handle.current!.enterFullScreen());
  await pass(50);
  player.sent.length = 0;
  // The newest view is that of the full screen.
  await tell('onPrepared', { duration: 60000 });
  // The full-screen player is a second one that begins at 0 and at normal speed, so it has to be
  // given 12 s and 1.5 once it is prepared.
  expect([sent('seekTo'), sent('setSpeed')]).toEqual([[['seekTo', 12000]], [['setSpeed', 1.5]]]);
  await tap('播放速度 1.5x');
  await press('2x');
  // Progress of the full-screen player reaches the host through the same callback: 42500 ms arrive
  // as 42.5 s.
  await tell('onProgress', { position: 42500, duration: 60000 });
  expect(onProgress).toHaveBeenLastCalledWith(expect.objectContaining({ currentTime: 42.5 }));
  player.sent.length = 0;
  await tap('退出全屏');
  await pass(500);
  // On the way back the inline player takes over both the place and the speed chosen in full
  // screen, and then plays on.
  expect([sent('seekTo'), sent('setSpeed')]).toEqual([[['seekTo', 42500]], [['setSpeed', 2]]]);
  expect(player.sent.at(-1)).toEqual(['start']);
});
