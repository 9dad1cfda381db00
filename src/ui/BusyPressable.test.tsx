import { Text } from 'react-native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { BusyPressable } from './BusyPressable';

test('what is slow fades until it is done, and drops presses meanwhile', async () => {
  jest.useFakeTimers();
  let end = () => {};
  const like = jest.fn(() => new Promise<void>(resolve => (end = resolve)));
  render(
    <BusyPressable onPress={like} accessibilityRole="button">
      <Text>赞</Text>
    </BusyPressable>,
  );
  const press = () => fireEvent.press(screen.getByText('赞'));
  const wait = (ms: number) => act(async () => void jest.advanceTimersByTime(ms));
  const button = () => screen.getByRole('button');

  press();
  await wait(299);
  expect(button()).not.toHaveStyle({ opacity: 0.4 });
  await wait(1);
  expect(button()).toHaveStyle({ opacity: 0.4 });
  press();
  expect(like).toHaveBeenCalledTimes(1);

  await act(async () => end());
  expect(button()).not.toHaveStyle({ opacity: 0.4 });
  press();
  expect(like).toHaveBeenCalledTimes(2);
  // One that is done at once never fades.
  await act(async () => end());
  await wait(300);
  expect(button()).not.toHaveStyle({ opacity: 0.4 });
  jest.useRealTimers();
});
