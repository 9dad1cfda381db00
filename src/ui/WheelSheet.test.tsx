/*
 * Drives the date and region pickers through their rendered wheels: rows are pressed or scrolled,
 * then the sheet's action, and what `onChoose` received is compared as plain numbers or names.
 */
import { ScrollView } from 'react-native';
import { act, fireEvent, screen } from '@testing-library/react-native';

import { renderOnScreen } from '@/testing/host';
import { scaleSize } from '@/base/scale';
import { DatePicker, RegionPicker, type Region } from './WheelSheet';

const ROW = scaleSize(84);
const press = (text: string) => fireEvent.press(screen.getByText(text));
const column = (index: number) => screen.UNSAFE_getAllByType(ScrollView)[index];
/**
 * Three units past the row, so the wheel has to round to the nearest one.
 */
const scroll = (index: number, row: number) =>
  fireEvent.scroll(column(index), { nativeEvent: { contentOffset: { y: row * ROW + 3 } } });
/**
 * Months count from 1 here, as in the tables below, not from 0 as in `Date`.
 */
const day = (date: Date) => [date.getFullYear(), date.getMonth() + 1, date.getDate()];

/** Opens the date wheels from 1 February 1900 to 10 March 2026. */
function openDates(value: Date) {
  const chosen: number[][] = [];
  renderOnScreen(
    <DatePicker
      title="日期选择"
      isShow
      onClose={() => {}}
      min={new Date(1900, 1, 1)}
      max={new Date(2026, 2, 10)}
      value={value}
      onChoose={date => chosen.push(day(date))}
    />,
  );
  return chosen;
}

// In 2026 the months end at 3, so December becomes March, whose days end at 10, so the 25th
// becomes the 10th. In 1900 they start at 2, so January, being too low, takes the first. 2030
// becomes 2026, May becomes March, and the 5th stays.
test.each([
  [[2024, 1, 31], '2月', [2024, 2, 29]],
  [[2025, 12, 25], '2026年', [2026, 3, 10]],
  [[1901, 1, 1], '1900年', [1900, 2, 1]],
  [[2030, 5, 5], undefined, [2026, 3, 5]],
])('from %j to %s is %j', (from, label, result) => {
  const chosen = openDates(new Date(from[0], from[1] - 1, from[2]));
  if (label) press(label);
  press('确定');
  expect(chosen).toEqual([result]);
});

// At 0 ms no rest timer has fired, so the action reads the rows passing the middle; 200 ms is
// beyond `REST_TIME`, so both wheels have reported by `onChange`.
test.each([
  ['still turn', 0],
  ['have come to rest together', 200],
])('what stands in the middle is taken from wheels that %s', (_, time) => {
  jest.useFakeTimers();
  try {
    const chosen = openDates(new Date(2000, 4, 5));
    // Row 101 counted from 1900 is 2001; row 7 of the months is August.
    scroll(0, 101);
    scroll(1, 7);
    act(() => jest.advanceTimersByTime(time));
    press('确定');
    expect(chosen).toEqual([[2001, 8, 5]]);
  } finally {
    // Also after a failed expectation, or later tests would run on fake timers.
    jest.useRealTimers();
  }
});

// The ids are strings here but numbers in the tree, and still have to match. With no value each
// column takes its first option; 杭州市 has no districts, so two names come back.
test.each([
  ['the last choice', ['33', '2', '9'], ['浙江省', '宁波市', '海曙区']],
  ['nothing', [], ['浙江省', '杭州市']],
])('after %s, another province starts with its first city, and one without any is alone', (_, value, first) => {
  const tree: Region[] = [
    {
      id: 33,
      name: '浙江省',
      child: [
        { id: 1, name: '杭州市' },
        { id: 2, name: '宁波市', child: [{ id: 9, name: '海曙区' }] },
      ],
    },
    { id: 34, name: '安徽省', child: [{ id: 5, name: '合肥市', child: [{ id: 6, name: '庐阳区' }] }] },
    { id: 81, name: '香港特别行政区' },
  ];
  const chosen: string[][] = [];
  renderOnScreen(
    <RegionPicker
      title="地区选择"
      isShow
      onClose={() => {}}
      tree={tree}
      value={value}
      onChoose={regions => chosen.push(regions.map(({ name }) => name))}
    />,
  );
  // `onClose` does nothing here, so the sheet stays open for three confirmations.
  press('确定');
  press('安徽省');
  press('确定');
  press('香港特别行政区');
  press('确定');
  expect(chosen).toEqual([first, ['安徽省', '合肥市', '庐阳区'], ['香港特别行政区']]);
});
