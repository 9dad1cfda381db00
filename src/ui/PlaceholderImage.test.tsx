/*
 * Calls the handlers on the inner expo-image by hand, since no picture is really loaded in a test.
 */
import { Text } from 'react-native';
import { act, render, screen } from '@testing-library/react-native';
import { Image } from 'expo-image';

import { PlaceholderImage } from './PlaceholderImage';

test('the placeholder goes when loading has ended, however it ended', async () => {
  const heard = jest.fn();
  render(<PlaceholderImage source="https://a.cn/a.png" customPlaceholder={<Text>稍等</Text>} onError={heard} />);
  expect(screen.getByText('稍等')).toBeOnTheScreen();
  const { props } = screen.UNSAFE_getByType(Image);
  await act(async () => {
    // An error alone leaves the placeholder up; the end of loading removes it, and `onError`
    // reaches the caller through the spread props.
    props.onError({ error: 'missing' });
    props.onLoadEnd();
  });
  expect(screen.queryByText('稍等')).toBeNull();
  expect(heard).toHaveBeenCalledTimes(1);
});
