/*
 * Checks the month's count and the strip's first position under a faked clock.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { ScrollView } from 'react-native';

import { studiedThisMonth, StudyMonth } from './StudyMonth';

// Later tests would otherwise keep the faked clock.
afterEach(() => jest.useRealTimers());

test.each([
  [3, 0],
  [20, 15],
])('on day %d the strip begins after %d days, and stays where it is moved to', (today, days) => {
  jest.useFakeTimers().setSystemTime(new Date(2026, 1, today));
  // Month 1 is February, with 28 days in 2026, so 0 and 29 match no day and two remain.
  const studied = new Set([0, 7, 28, 29]);
  expect(studiedThisMonth(studied)).toBe('本月已学 2 天');
  render(<StudyMonth studied={studied} />);
  expect(screen.getAllByLabelText('已学习')).toHaveLength(2);
  expect(screen.queryByText(String(today))).toBeNull();
  const strip = screen.UNSAFE_getByType(ScrollView);
  const { scrollTo } = strip.instance;
  scrollTo.mockClear();
  fireEvent(strip, 'contentSizeChange');
  fireEvent(strip, 'contentSizeChange');
  // Day 20 gives 20 - 5 = 15 cells, day 3 is held at 0; the second event adds no call.
  expect(scrollTo.mock.calls).toEqual([[{ x: days * strip.props.snapToInterval, animated: false }]]);
});
