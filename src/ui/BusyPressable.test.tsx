/*
 * Runs `BusyPressable` on fake timers, with actions whose promises the tests settle by hand
 * through `end`. One test follows a lone button through slow and quick work, the other shows that
 * buttons in a `BusyGroup` share one busy state.
 */
import { Text } from 'react-native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { BusyGroup, BusyPressable } from './BusyPressable';

test('what is slow fades until it is done, and drops presses meanwhile', async () => {
  jest.useFakeTimers();
  // Each run of `like` puts its own resolver here, so `end()` finishes the latest run only.
  let end = () => {};
  const like = jest.fn(() => new Promise<void>(resolve => (end = resolve)));
  render(
    <BusyPressable onPress={like} accessibilityRole="button">
      <Text>赞</Text>
    </BusyPressable>,
  );
  const press = () => fireEvent.press(screen.getByText('赞'));
  // The async `act` also lets pending promises and the state updates after them finish before the
  // next check.
  const wait = (ms: number) => act(async () => void jest.advanceTimersByTime(ms));
  const button = () => screen.getByRole('button');

  press();
  // The fade is due at 300 ms: 299 shows nothing yet, and one more brings it.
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
  // The timer of the second run was cleared when it ended, so even a full 300 ms brings no fade.
  await wait(300);
  expect(button()).not.toHaveStyle({ opacity: 0.4 });
  jest.useRealTimers();
});

test('what must not be done at the same time fades together', async () => {
  jest.useFakeTimers();
  let end = () => {};
  const pay = jest.fn(() => new Promise<void>(resolve => (end = resolve)));
  const cancel = jest.fn();
  render(
    <BusyGroup>
      <BusyPressable onPress={pay} accessibilityRole="button" accessibilityLabel="支付" />
      <BusyPressable onPress={cancel} accessibilityRole="button" accessibilityLabel="取消" />
    </BusyGroup>,
  );
  fireEvent.press(screen.getByLabelText('支付'));
  await act(async () => void jest.advanceTimersByTime(300));
  expect(screen.getByLabelText('取消')).toHaveStyle({ opacity: 0.4 });
  fireEvent.press(screen.getByLabelText('取消'));
  expect(cancel).not.toHaveBeenCalled();
  await act(async () => end());
  fireEvent.press(screen.getByLabelText('取消'));
  expect(cancel).toHaveBeenCalledTimes(1);
  // `cancel` ends at once, but its busy state is reset in a later microtask, which has to run
  // inside `act`.
  await act(async () => {});
  jest.useRealTimers();
});
