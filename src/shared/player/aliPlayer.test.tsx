/*
 * Checks how the player's commands and events pass between the component and the native side on
 * both systems. Android's commands are caught by the spy `toView`, iOS's by a function put into
 * `NativeModules`. `phone.os` is shared, so it is set back after each test.
 */
import { createRef } from 'react';
import { act } from '@testing-library/react-native';
import { NativeModules, UIManager } from 'react-native';

import { phone } from '@/platform/os';
import { renderOnScreen as render } from '@/testing/host';

import type { PlayerHandle, VodPlayer as Player } from './VodPlayer';

// A build that has the cloud player's view.
jest.mock('react-native/Libraries/ReactNative/RendererProxy', () => ({
  ...jest.requireActual('react-native/Libraries/ReactNative/RendererProxy'),
  // The 7 is made up; it comes back as the first argument of each expected command.
  findNodeHandle: (view: unknown) => (view ? 7 : null),
}));
jest.spyOn(UIManager, 'hasViewManagerConfig').mockReturnValue(true);
const toView = jest.spyOn(UIManager, 'dispatchViewManagerCommand').mockImplementation(() => {});
/**
 * Loaded here because an `import` would run before the spies above are in place.
 */
const { VodPlayer } = jest.requireActual<{ VodPlayer: typeof Player }>('./VodPlayer');

afterEach(() => {
  phone.os = 'android';
});

test('on Android the view hears commands by name, the last one as it goes away', () => {
  const { unmount } = render(<VodPlayer video={{ uri: 'https://a.cn/1.mp4' }} />);
  unmount();
  expect(toView.mock.calls).toEqual([[7, 'pause', []]]);
});

// The handle counts in seconds and the native side in milliseconds: 3 goes out as 3000, and 60000
// comes in as 60.
test('on iOS a module of the same name does, if it knows the command; events arrive unwrapped', () => {
  phone.os = 'ios';
  const seekTo = jest.fn();
  NativeModules.RNAliPlayerView = { seekTo };
  const onLoad = jest.fn();
  const player = createRef<PlayerHandle>();
  const { UNSAFE_getAllByProps } = render(
    <VodPlayer video={{ uri: 'https://a.cn/1.mp4' }} ref={player} onLoad={onLoad} />,
  );
  act(() => player.current!.seek(3));
  expect(seekTo.mock.calls).toEqual([[7, 3000]]);
  // Matches are listed from the outside in, so the last is the innermost, which gets its events
  // still wrapped in `nativeEvent`.
  const view = UNSAFE_getAllByProps({ sourceUrl: 'https://a.cn/1.mp4' }).pop()!;
  act(() => view.props.onPrepared({ nativeEvent: { duration: 60000 } }));
  expect(onLoad).toHaveBeenCalledWith({ duration: 60 });
});
