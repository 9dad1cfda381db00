/*
 * Counts the calls of `scrollTo` to see when `Carousel` turns its pages by itself. As that method
 * is mocked, nothing really scrolls, and `onPage` can only come from the scroll event sent by
 * hand.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { ScrollView, Text } from 'react-native';

import { CONST } from '@/base/CONST';
import { Carousel } from './Carousel';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('pages turn by themselves, but not under a finger that drags them', () => {
  const turned = jest.spyOn(ScrollView.prototype as any, 'scrollTo').mockImplementation(() => {});
  const onPage = jest.fn();
  render(
    <Carousel pages={['甲', '乙', '丙']} height={100} onPage={onPage}>
      {page => <Text>{page}</Text>}
    </Carousel>,
  );
  const strip = screen.UNSAFE_getByType(ScrollView);
  const turns = () => {
    turned.mockClear();
    // With a turn every 4000 ms, 9000 ms hold two, at 4000 and 8000.
    act(() => jest.advanceTimersByTime(9000));
    return turned.mock.calls.length;
  };
  expect(turns()).toBe(2);
  // Android takes the touch away as soon as the pages follow it.
  for (const event of ['touchStart', 'touchCancel', 'scrollBeginDrag']) fireEvent(strip, event);
  expect(turns()).toBe(0);
  // 1.6 widths round to place 2 in the strip, which is page 1 because a copy of the last page
  // stands at place 0.
  fireEvent.scroll(strip, { nativeEvent: { contentOffset: { x: 1.6 * CONST.width } } });
  fireEvent(strip, 'scrollEndDrag');
  expect(turns()).toBe(2);
  expect(onPage.mock.calls).toEqual([[1]]);
});
