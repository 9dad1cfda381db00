/*
 * Checks the full player with its own controls against a test double of the native player. `tell`
 * sends an event as the phone would, `player.sent` holds the commands that the player gave in
 * answer, and `mockLocks` the ways the screen was turned. Timers are faked, since retries, reloads
 * and the hiding of the controls all wait. Events carry milliseconds, while the host gives and
 * gets seconds.
 */
import { createRef } from 'react';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { ToastAndroid } from 'react-native';

import { renderOnScreen as render } from '@/testing/host';
import { player } from '@/testing/player';
import { VodPlayer, type PlayerHandle } from './VodPlayer';

jest.mock('@/platform/aliPlayer', () => jest.requireActual('@/testing/player'));
// The name begins with `mock` so that Jest lets the factory use it. The list is read only when the
// screen is turned, long after the line below has run.
jest.mock('@/platform/orientation', () => ({ lockOrientation: (way: string) => void mockLocks.push(way) }));
const mockLocks: string[] = [];

const { tell, commands: sent } = player;
/**
 * Moves the faked clock on and lets React draw what the timers changed.
 */
const pass = (time: number) => act(async () => void (await jest.advanceTimersByTimeAsync(time)));

beforeEach(() => {
  jest.useFakeTimers();
  player.sent.length = 0;
  mockLocks.length = 0;
});
afterEach(() => jest.useRealTimers());

const source = { video: { uri: 'https://a.cn/1.mp4' } };

test('a video plays once it is prepared', async () => {
  const told: unknown[] = [];
  render(
    <VodPlayer
      {...source}
      autoplay
      onLoadStart={() => told.push('start')}
      onLoad={event => told.push(event)}
      onProgress={event => told.push(event)}
    />,
  );
  await pass(50);
  // `autoplay` alone starts nothing: until the video is prepared, preparing is the only command.
  expect(player.sent).toEqual([['prepare']]);
  await tell('onPrepared', { duration: 60000 });
  await tell('onProgress', { position: 1500 });
  expect(sent('start')).toHaveLength(1);
  // The progress event had no length, so the 60 s are those remembered from `onPrepared`.
  expect(told).toEqual(['start', { duration: 60 }, { currentTime: 1.5, duration: 60, seekableDuration: 60 }]);
});

// The first error leads to a reload after 1500 ms, the second to another, and only the third is
// told to the host and the viewer.
test('a broken video is tried twice, and goes on where it broke off', async () => {
  const handle = createRef<PlayerHandle>();
  const onError = jest.fn();
  const onProgress = jest.fn();
  render(
    <VodPlayer
      ref={handle}
      {...source}
      autoplay
      // A host that brings the learner back to where they were the last time
      onLoad={() => handle.current?.seek(10)}
      onProgress={onProgress}
      onError={onError}
    />,
  );
  await tell('onPrepared', { duration: 600000 });
  await tell('onFirstFrame');
  await tell('onProgress', { position: 300000 });
  await tell('onError', { code: 4 });
  await pass(1499);
  expect(sent('reload')).toHaveLength(0);
  await pass(1);
  expect(sent('reload')).toHaveLength(1);
  onProgress.mockClear();
  // While it loads again the player reports 0. The host must not hear of it, or it could take 0
  // for the learner's place.
  await tell('onProgress', { position: 0 });
  await tell('onPrepared', { duration: 600000 });
  expect(onProgress).not.toHaveBeenCalled();
  // The host's `onLoad` asks for 10 s on a fresh start, but after a break the last seek has to be
  // the 300 s where it broke off.
  expect(sent('seekTo').pop()).toEqual(['seekTo', 300000]);

  // No picture came, so only one attempt is left.
  await tell('onError', { code: 4 });
  await pass(3000);
  expect(sent('reload')).toHaveLength(2);
  await tell('onError', { code: 4, message: 'gone' });
  expect(onError).toHaveBeenCalledWith({ code: 4, message: 'gone' });
  expect(ToastAndroid.show).toHaveBeenLastCalledWith('播放失败 4 gone', ToastAndroid.LONG);

  // Another press tries once more, from where the learner has put it meanwhile.
  act(() => handle.current!.seek(200));
  // All attempts are used up by now, so this press is what sets it going again.
  fireEvent.press(screen.getByLabelText('开始播放'));
  expect(player.sent.pop()).toEqual(['start']);
  await tell('onPrepared', { duration: 600000 });
  // The 200 s asked for after the failure win over the 300 s remembered from before it.
  expect(sent('seekTo').pop()).toEqual(['seekTo', 200000]);
  expect(screen.queryByLabelText('开始播放')).toBeNull();
  // With neither code nor message the toast has the bare words. It comes at once, without another
  // wait.
  await tell('onError', {});
  expect(ToastAndroid.show).toHaveBeenLastCalledWith('播放失败', ToastAndroid.LONG);
});

test('a video that the system does not start by itself waits for a press', async () => {
  render(<VodPlayer {...source} autoplay hideControlsOnStart />);
  await tell('onPrepared', { duration: 60000 });
  // `hideControlsOnStart` also keeps the start button away, until the system refuses to start.
  expect(screen.queryByLabelText('开始播放')).toBeNull();
  await tell('onStartRefused');
  player.sent.length = 0;
  fireEvent.press(screen.getByLabelText('开始播放'));
  // The video is already prepared, so a start is enough: no reload and no seek.
  expect(player.sent).toEqual([['start']]);
});

test('who pauses a video before it is there finds it paused', async () => {
  render(<VodPlayer {...source} autoplay />);
  fireEvent.press(screen.getByLabelText('暂停'));
  player.sent.length = 0;
  await tell('onPrepared', { duration: 60000 });
  // The press came before there was anything to pause. It is remembered, and preparing leads to a
  // pause instead of the start that `autoplay` would bring.
  expect(player.sent).toEqual([['pause']]);
});

// Text that holds a number is read as one; other text and negative values become 0. The host is
// told the value used, in seconds, while the player gets it times 1000: 90.5 becomes 90500.
test.each([
  ['90.5', 90.5],
  ['later', 0],
  [-5, 0],
])('a host that seeks %p gets %p', (asked, currentTime) => {
  const handle = createRef<PlayerHandle>();
  const onSeek = jest.fn();
  render(<VodPlayer ref={handle} {...source} onSeek={onSeek} />);
  act(() => handle.current!.seek(asked));
  expect(sent('seekTo')).toEqual([['seekTo', currentTime * 1000]]);
  expect(onSeek.mock.calls).toEqual([[{ currentTime }]]);
});

// What says which video to play, credentials included, calls for a reload; the poster is only
// drawn.
test('another credential for the same video loads it anew, another poster does not', async () => {
  const { rerender } = render(<VodPlayer {...source} vid="v" thumbnail="a.png" />);
  await tell('onPrepared', { duration: 1000 });
  rerender(<VodPlayer {...source} vid="v" thumbnail="b.png" />);
  await pass(100);
  expect(sent('reload')).toHaveLength(0);
  rerender(<VodPlayer {...source} vid="v" playAuth="p" thumbnail="b.png" />);
  await pass(100);
  expect(sent('reload')).toHaveLength(1);
});

test('the controls go while a video plays, unless a menu is open', async () => {
  const onPlaybackRateChange = jest.fn();
  render(<VodPlayer {...source} autoplay onPlaybackRateChange={onPlaybackRateChange} />);
  await tell('onPrepared', { duration: 60000 });
  fireEvent.press(screen.getByLabelText(/^播放速度/));
  // Far longer than the controls stay otherwise: the open menu holds them. The choice closes it,
  // and 3 s later they are gone.
  await pass(10000);
  fireEvent.press(screen.getByText('1.5x'));
  expect([sent('setSpeed'), onPlaybackRateChange.mock.calls]).toEqual([[['setSpeed', 1.5]], [[1.5]]]);
  await pass(3000);
  expect(screen.queryByLabelText(/^播放速度/)).toBeNull();
});

test('a host that holds the full-screen flag decides on it', async () => {
  const onToggleFullScreen = jest.fn();
  const { rerender } = render(<VodPlayer {...source} isFullScreen={false} onToggleFullScreen={onToggleFullScreen} />);
  fireEvent.press(screen.getByLabelText('全屏'));
  expect(onToggleFullScreen).toHaveBeenCalledWith(true);
  // The press only asked. The button turns into the one for leaving when the host passes the flag
  // back.
  rerender(<VodPlayer {...source} isFullScreen onToggleFullScreen={onToggleFullScreen} />);
  fireEvent.press(screen.getByLabelText('退出全屏'));
  expect(onToggleFullScreen).toHaveBeenLastCalledWith(false);
});

test('a video that repeats tells its end once', async () => {
  const onEnd = jest.fn();
  render(<VodPlayer {...source} autoplay repeat onEnd={onEnd} />);
  await tell('onPrepared', { duration: 24000 });
  await tell('onCompletion');
  // The end is told with the position at the full length, 24 s, before the video goes back to 0
  // and starts over.
  expect(onEnd.mock.calls).toEqual([[{ currentTime: 24, duration: 24, seekableDuration: 24 }]]);
  expect(player.sent.slice(-2)).toEqual([['seekTo', 0], ['start']]);
});

test('one menu is open at a time, and the panel of figures keeps the controls', async () => {
  render(<VodPlayer {...source} autoplay />);
  await tell('onPrepared', { duration: 60000 });
  fireEvent.press(screen.getByLabelText(/^播放速度/));
  fireEvent.press(screen.getByLabelText('播放工具'));
  // Opening the tools has closed the menu of speeds.
  expect(screen.queryByText('1.5x')).toBeNull();
  for (const degrees of [0, 90, 180, 270]) fireEvent.press(screen.getByText(`${degrees}°`));
  // A press on the angle shown asks for the next one, so the commands run one step ahead of the
  // labels and end at 0.
  expect(sent('setRotateMode').map(([, degrees]) => degrees)).toEqual([90, 180, 270, 0]);
  fireEvent.press(screen.getByText('播放质量'));
  expect(screen.queryByText('截图')).toBeNull();
  // The panel of figures has taken the place of the tools, and like an open menu it keeps the
  // controls from going.
  await pass(10000);
  expect(screen.getByText('网速 0 KB/s')).toBeTruthy();
  expect(screen.getByLabelText('播放工具')).toBeTruthy();
});

test('a video of the cloud has its qualities; a choice counts once the player has followed it', async () => {
  // `index` is the player's own number for a track and not its place in the list. The case of
  // `definition` does not matter: 'SD' and 'hd' both find their label.
  const tracks = [
    { index: 3, definition: 'SD' },
    { index: 5, definition: 'hd' },
  ];
  const { rerender } = render(<VodPlayer {...source} />);
  await tell('onTrackReady', { tracks });
  // No menu without a `vid`, and further down none for a single track either, as there is nothing
  // to choose.
  expect(screen.queryByLabelText(/^清晰度/)).toBeNull();
  rerender(<VodPlayer {...source} vid="v" />);
  await tell('onTrackReady', { tracks: tracks.slice(1) });
  expect(screen.queryByLabelText(/^清晰度/)).toBeNull();

  await tell('onTrackReady', { tracks });
  fireEvent.press(screen.getByLabelText(/^清晰度/));
  fireEvent.press(screen.getByText('超清'));
  expect(sent('selectTrack')).toEqual([['selectTrack', 5]]);
  await tell('onTrackChanged', { success: false, index: 5, message: '切换失败' });
  expect(ToastAndroid.show).toHaveBeenLastCalledWith('切换失败', ToastAndroid.SHORT);
  // The button still names the old quality after the failed change. It follows the player's
  // answer, not the press.
  expect(screen.getByText('高清')).toBeTruthy();
  await tell('onTrackChanged', { success: true, index: 5 });
  expect(screen.getByText('超清')).toBeTruthy();
});

// No `isFullScreen` is passed here, so the player keeps the flag and turns the screen itself. It
// must then also turn it back when unmounted, or the page behind would stay in landscape.
test('a player that goes away in full screen is silent and turns the phone back', async () => {
  const { unmount } = render(<VodPlayer {...source} autoplay />);
  fireEvent.press(screen.getByLabelText('全屏'));
  unmount();
  expect([player.sent.pop(), mockLocks]).toEqual([['pause'], ['landscape', 'portrait']]);
});

test('from its end a video starts again at the beginning', async () => {
  render(<VodPlayer {...source} />);
  fireEvent.press(screen.getByLabelText('开始播放'));
  await tell('onPrepared', { duration: 60000 });
  await tell('onCompletion');
  player.sent.length = 0;
  fireEvent.press(screen.getByLabelText('开始播放'));
  // The seek has to come before the start, or the video would be started at its end.
  expect(player.sent).toEqual([['seekTo', 0], ['start']]);
});
