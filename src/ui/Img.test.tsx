/*
 * Renders `Img` with a mocked `pictureSize` and checks the address and the size that reach
 * `expo-image`, for good, empty, missing and breaking pictures.
 */
import { act, render, screen } from '@testing-library/react-native';
import { Image } from 'expo-image';
import { StyleSheet } from 'react-native';

import { settings } from '@/base/settings';
import { CONST } from '@/base/CONST';
import { Img } from './Img';

// Each picture that is there measures 1200 by 800, a ratio of 1.5: a width of 300 gives a height
// of 200.
jest.mock('@/platform/pictureSize', () => ({
  pictureSize: async (uri: string) => {
    if (uri.includes('missing')) throw new Error('missing');
    return { width: 1200, height: 800 };
  },
}));

const { imageHost, defaultAvatar, defaultCover } = settings;
const shown = () => {
  const { source, style } = screen.UNSAFE_getByType(Image).props;
  const { width, height } = StyleSheet.flatten(style);
  return [source, width, height];
};

test.each([
  [{ imgUrl: 'Uploads/a.png', width: 300 }, [`${imageHost}Uploads/a.png`, 300, 200]],
  [{ imgUrl: 'https://a.cn/Uploads/a.png', width: -1 }, ['https://a.cn/Uploads/a.png', CONST.width, CONST.width / 1.5]],
  [{ imgUrl: '', width: 30, height: 30, ishead: 1 as const }, [imageHost + defaultAvatar, 30, 30]],
  [{ imgUrl: 'https://a.cn/missing.png', width: 30 }, [imageHost + defaultCover, 30, 20]],
])('%p', async (props, expected) => {
  render(<Img {...props} />);
  // Lets the measuring finish, and that of the fallback where the first fails; before that `Img`
  // draws nothing here.
  await act(async () => {});
  expect(shown()).toEqual(expected);
});

test('a picture that breaks while it is shown gives way to the stock picture, which is tried once', async () => {
  render(<Img imgUrl="https://a.cn/a.png" width={30} />);
  await act(async () => {});
  // The picture is looked up anew each round, because the second `onError` must be the one that
  // already knows the stock picture is shown.
  for (let i = 0; i < 2; i++) await act(async () => screen.UNSAFE_getByType(Image).props.onError());
  expect(shown()).toEqual([imageHost + defaultCover, 30, 20]);
});
