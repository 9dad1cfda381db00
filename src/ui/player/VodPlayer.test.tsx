/*
 * Runs the player component against the module in `@/testing/player`. `tell` delivers native
 * events to the component, and `player.sent` collects the commands it gives in return, each an
 * array of name and arguments. Time is faked, so a test has to move it on with `pass` before
 * anything delayed can happen.
 */
import { createRef } from 'react';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { ToastAndroid } from 'react-native';

import { player } from '@/testing/player';
import { VodPlayer, type PlayerHandle } from './VodPlayer';

// The same module that is imported above, so the component and the tests share one list of
// commands.
jest.mock('@/platform/aliPlayer', () => jest.requireActual('@/testing/player'));

const { tell, commands: sent } = player;
/**
 * The async form also lets promises settle between timers, and `act` applies the state changes
 * before the next expectation.
 */
const pass = (time: number) => act(async () => void (await jest.advanceTimersByTimeAsync(time)));

beforeEach(() => {
  jest.useFakeTimers();
  // The list outlives a test, so it is emptied in place; otherwise the counts below would include
  // earlier commands.
  player.sent.length = 0;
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
  // Even with `autoplay`, nothing but `prepare` is sent until the native side says it is prepared.
  expect(player.sent).toEqual([['prepare']]);
  await tell('onPrepared', { duration: 60000 });
  await tell('onProgress', { position: 1500 });
  expect(sent('start')).toHaveLength(1);
  // Native times are milliseconds, those told to the host are seconds: 1500 becomes 1.5 and 60000
  // becomes 60.
  expect(told).toEqual(['start', { duration: 60 }, { currentTime: 1.5, duration: 60, seekableDuration: 60 }]);
});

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
  // The first new attempt waits 1500 ms: none at 1499, one a millisecond later.
  await pass(1499);
  expect(sent('reload')).toHaveLength(0);
  await pass(1);
  expect(sent('reload')).toHaveLength(1);
  onProgress.mockClear();
  // A reloaded video reports position 0 before it is prepared. The host must not hear of it, or it
  // would take the learner to be back at the start.
  await tell('onProgress', { position: 0 });
  await tell('onPrepared', { duration: 600000 });
  expect(onProgress).not.toHaveBeenCalled();
  // The last seek has to be the 300 s where it broke off, not the 10 s the host asks for in
  // `onLoad`.
  expect(sent('seekTo').pop()).toEqual(['seekTo', 300000]);

  // No picture came, so only one attempt is left.
  await tell('onError', { code: 4 });
  await pass(3000);
  expect(sent('reload')).toHaveLength(2);
  // Both attempts are used up, so this error reaches the host and is shown as a toast.
  await tell('onError', { code: 4, message: 'gone' });
  expect(onError).toHaveBeenCalledWith({ code: 4, message: 'gone' });
  expect(ToastAndroid.show).toHaveBeenLastCalledWith('播放失败 4 gone', expect.anything());
});

// `vid` stays the same throughout; `playAuth` alone makes the difference. Each 100 ms wait gives a
// reload time to appear, so that its absence means something.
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
  fireEvent.press(screen.getByLabelText('播放速度'));
  // Long enough for the controls to go if the open menu did not hold them; the press on 1.5x would
  // then find nothing.
  await pass(10000);
  fireEvent.press(screen.getByText('1.5x'));
  expect([sent('setSpeed'), onPlaybackRateChange.mock.calls]).toEqual([[['setSpeed', 1.5]], [[1.5]]]);
  // With a speed chosen, 3 s are enough for the controls to disappear.
  await pass(3000);
  expect(screen.queryByLabelText('播放速度')).toBeNull();
});

test('a host that holds the full-screen flag decides on it', async () => {
  const onToggleFullScreen = jest.fn();
  const { rerender } = render(<VodPlayer {...source} isFullScreen={false} onToggleFullScreen={onToggleFullScreen} />);
  fireEvent.press(screen.getByLabelText('全屏'));
  expect(onToggleFullScreen).toHaveBeenCalledWith(true);
  // The press only reports the wish; the button offers the way out once the host has passed the
  // flag back.
  rerender(<VodPlayer {...source} isFullScreen onToggleFullScreen={onToggleFullScreen} />);
  fireEvent.press(screen.getByLabelText('退出全屏'));
  expect(onToggleFullScreen).toHaveBeenLastCalledWith(false);
});

test('a video that repeats tells its end once', async () => {
  const onEnd = jest.fn();
  render(<VodPlayer {...source} autoplay repeat onEnd={onEnd} />);
  await tell('onPrepared', { duration: 24000 });
  await tell('onCompletion');
  // The end is told as 24 s, the full duration, although no progress was reported before it.
  expect(onEnd.mock.calls).toEqual([[{ currentTime: 24, duration: 24, seekableDuration: 24 }]]);
  // The order counts: back to 0 first, then start again.
  expect(player.sent.slice(-2)).toEqual([['seekTo', 0], ['start']]);
});
