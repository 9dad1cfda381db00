import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { ToastAndroid } from 'react-native';

import { VPlayer } from './VPlayer';

import type { PlainVideoProps } from '@/platform/plainVideo';

// The phone's plain player: what it was given, and where it was sent.
let mockVideo: PlainVideoProps;
/**
 * Jest moves `jest.mock` above the imports and lets its factory use outer names only if they begin
 * with `mock`. Both are touched only on rendering, when they exist.
 */
const mockSought: number[] = [];
jest.mock('@/platform/plainVideo', () => ({
  // Overwritten on each render, so read `mockVideo` afresh after a press: callbacks kept from
  // before would still see the old state.
  PlainVideo: (props: PlainVideoProps) => {
    mockVideo = props;
    jest.requireActual('react').useImperativeHandle(props.ref, () => ({
      seek: (seconds: number) => void mockSought.push(seconds),
    }));
    return null;
  },
}));

const pass = (time: number) => act(async () => void (await jest.advanceTimersByTimeAsync(time)));

beforeEach(async () => {
  jest.useFakeTimers();
  mockSought.length = 0;
  render(<VPlayer videoUrl="https://a.cn/1.mp4" videoCover="cover.png" videoWidth={320} videoHeight={180} />);
  act(() => mockVideo.onLoad(60));
  await pass(0);
});
afterEach(() => jest.useRealTimers());

const press = (label: string) => fireEvent.press(screen.getByLabelText(label));
/**
 * One image can match as several elements, so the tests only ask whether there are none or some.
 */
const covers = () => screen.UNSAFE_queryAllByProps({ source: 'cover.png' }).length;

/**
 * Puts the slider's left edge at 100 and its width at 200. For a part of 0.5 the finger is at 200
 * on the page and 100 within the slider: 200 - 100 = 100, half the width.
 */
function drag(part: number) {
  const slider = screen.getByLabelText('播放进度');
  fireEvent(slider, 'layout', { nativeEvent: { layout: { width: 200 } } });
  fireEvent(slider, 'responderGrant', { nativeEvent: { pageX: 100 + part * 200, locationX: part * 200 } });
  fireEvent(slider, 'responderRelease', { nativeEvent: { pageX: 100 + part * 200 } });
}

test('the strip of time comes with a tap and goes with the next, or by itself', async () => {
  press('显示进度');
  expect(screen.getByText('00:00/01:00')).toBeTruthy();
  press('隐藏进度');
  expect(screen.queryByText('00:00/01:00')).toBeNull();
  press('显示进度');
  // The strip stays 5000 ms by default, counted from the last tap and not from the first.
  await pass(4999);
  expect(screen.getByText('00:00/01:00')).toBeTruthy();
  await pass(1);
  expect(screen.queryByText('00:00/01:00')).toBeNull();
});

test('after its end a video starts again from the beginning, without its cover', () => {
  expect(covers()).toBeGreaterThan(0);
  press('播放');
  act(() => mockVideo.onProgress(59));
  act(() => mockVideo.onEnd());
  // The end alone moves nothing; the seek to 0 waits for the next press.
  expect([mockVideo.playing, mockSought]).toEqual([false, []]);
  press('播放');
  expect([mockVideo.playing, mockSought, covers()]).toEqual([true, [0], 0]);
});

test('the slider starts a video that waits; pausing it later leaves it there', () => {
  press('播放');
  act(() => mockVideo.onEnd());
  press('显示进度');
  drag(0.5);
  expect([mockVideo.playing, mockSought]).toEqual([true, [30]]);
  press('暂停');
  // A position reported while paused is not taken over, so the time shown stays as it was.
  act(() => mockVideo.onProgress(12));
  expect([mockVideo.playing, mockSought]).toEqual([false, [30]]);
  expect(screen.getByText('00:30/01:00')).toBeTruthy();
});

// The first error comes before any press and stays quiet. The second comes while playing: it is
// told, and the button offers to play again.
test('a video that cannot be played says so once somebody wants to see it', () => {
  act(() => mockVideo.onError());
  expect(ToastAndroid.show).not.toHaveBeenCalled();
  press('播放');
  act(() => mockVideo.onError());
  expect(ToastAndroid.show).toHaveBeenCalledWith('播放失败', ToastAndroid.SHORT);
  expect(screen.getByLabelText('播放')).toBeTruthy();
});
