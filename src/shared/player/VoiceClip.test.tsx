/*
 * Runs the voice clips on a mock of the phone's sounds and checks which commands they give, and in
 * what order. A press reaches the mock's `openSound`, which keeps the clip's events by url and
 * notes each command; a test then plays the phone's part by calling those events inside `act`.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { ToastAndroid } from 'react-native';

import { renderOnScreen } from '@/testing/host';
import { VoiceClip, VoiceClips } from './VoiceClip';

import type { SoundEvents } from '@/platform/sound';

// The phone's player of sounds: what it was told, and what it tells.
const mockSounds: Record<string, SoundEvents> = {};
/**
 * One list for all clips, in the order of the calls, with entries such as "a seek 0". That shows
 * the order between two clips as well.
 */
const mockTold: string[] = [];
// Jest lifts this call above the imports and lets its factory use outside variables only if their
// names begin with `mock`.
jest.mock('@/platform/sound', () => ({
  openSound: (url: string, events: SoundEvents) => {
    mockSounds[url] = events;
    const note = (text: string) => void mockTold.push(`${url} ${text}`);
    return {
      play: () => note('play'),
      pause: () => note('pause'),
      seek: (seconds: number) => note(`seek ${seconds}`),
      close: () => note('close'),
    };
  },
}));

/**
 * One length is a number and one a string, as `VoiceClip` takes both.
 */
const clips = [
  { url: 'a', duration: 12 },
  { url: 'b', duration: '40' },
];
/**
 * A playing clip has another label, so place 0 is the first clip that is not playing.
 */
const press = (label: string, place = 0) => fireEvent.press(screen.getAllByLabelText(label)[place]);

// Emptied in place, because the mock goes on writing to this same array.
beforeEach(() => void (mockTold.length = 0));

// At the second press b is playing, so the only play button left is a's: b is paused before a
// starts.
test('clips that belong together play one after the other, and never two at once', () => {
  renderOnScreen(<VoiceClips clips={clips} />);
  expect([screen.getByText('00:12'), screen.getByText('00:40'), mockTold]).toEqual([
    expect.anything(),
    expect.anything(),
    [],
  ]);
  press('播放语音');
  act(() => mockSounds.a.onEnd());
  expect(mockTold).toEqual(['a play', 'a pause', 'a seek 0', 'b play']);
  press('播放语音');
  expect(mockTold.slice(4)).toEqual(['b pause', 'a play']);
  screen.unmount();
  expect(mockTold.slice(6)).toEqual(['a close', 'b close']);
});

// The failed sound was closed, so the second press has to open a new one.
test('a clip that can’t be played says so, and is tried anew', () => {
  renderOnScreen(<VoiceClip url="a" />);
  press('播放语音');
  act(() => mockSounds.a.onError());
  expect(ToastAndroid.show).toHaveBeenCalledWith('播放失败', ToastAndroid.SHORT);
  press('播放语音');
  expect(mockTold).toEqual(['a play', 'a close', 'a play']);
});

// The seek comes only after the second `onLoad`, not with the press.
test('a clip that its list took away goes on where it was', () => {
  renderOnScreen(<VoiceClip url="long" />);
  press('播放语音');
  act(() => mockSounds.long.onLoad(90));
  act(() => mockSounds.long.onProgress(42));
  screen.unmount();
  renderOnScreen(<VoiceClip url="long" />);
  expect(screen.getByText('00:42')).toBeOnTheScreen();
  press('播放语音');
  act(() => mockSounds.long.onLoad(90));
  expect(mockTold).toEqual(['long play', 'long close', 'long play', 'long seek 42']);
});
