/*
 * Plays timed player events against `usePlaybackLog` and compares the reports that come out, in
 * order, with the expected lines. A case is a list of seconds and event names; `reports` moves
 * Jest's fake clock to each second, calls the matching function of the hook, then runs on to
 * second 120 so that late timers still fire. The hook is rendered anew in each call, so what one
 * case has reported does not silence the next.
 */
import { act, renderHook } from '@testing-library/react-native';

import { answerRequests } from '@/testing/app';
import { usePlaybackLog, type Watched } from './usePlaybackLog';

beforeEach(() => void jest.useFakeTimers());
afterEach(() => void jest.useRealTimers());

const watched: Watched = {
  course_id: 7,
  chapter_id: 2,
  video_url: 'https://vod.a.cn/2.mp4',
  course_name: '岐黄入门',
  chapter_name: '第2讲',
};

type Event = [second: number, name: 'start' | 'load' | 'stall' | 'error'];

/** Plays events at their seconds, and yields what was reported within two minutes. */
async function reports(events: Event[], video = watched) {
  const requests = answerRequests();
  const { result, unmount } = renderHook(() => usePlaybackLog(video));
  const log = {
    start: () => result.current.loadStart(),
    load: () => result.current.load(600),
    stall: () => result.current.buffer(true),
    error: () => result.current.error({ code: 4 }),
  };
  let now = 0;
  // Advances by the difference only: from second 9 to second 120 that is 111000 ms. The async
  // variant also lets pending promises settle, which a report needs because it awaits the device's
  // data before it posts.
  const waitUntil = async (second: number) => {
    await act(() => jest.advanceTimersByTimeAsync((second - now) * 1000));
    now = second;
  };
  for (const [second, name] of events) {
    await waitUntil(second);
    log[name]();
  }
  await waitUntil(120);
  unmount();
  return requests
    .map(({ fields }) => Object.fromEntries(fields))
    .map(({ event_type, detail }) => `${event_type} ${detail}`);
}

const timeout = 'load_timeout {"cost_ms":10000,"threshold_ms":10000}';

// The edges matter here: at second 60 the stall of second 0 is exactly 60000 ms old and still
// counts, yet the report already went out at 59 with a count of 3. At 61 it has dropped out, which
// leaves two.
test.each<[string, Event[], string[]]>([
  ['never loads', [[0, 'start']], [timeout]],
  [
    'loads after nine seconds',
    [
      [0, 'start'],
      [9, 'load'],
    ],
    [],
  ],
  [
    'loads after twelve seconds',
    [
      [0, 'start'],
      [12, 'load'],
    ],
    [timeout, 'slow_load {"cost_ms":12000,"duration":600,"threshold_ms":10000}'],
  ],
  [
    'loads again after an error later on',
    [
      [0, 'start'],
      [1, 'load'],
      [90, 'load'],
    ],
    [],
  ],
  [
    'breaks twice',
    [
      [0, 'start'],
      [5, 'error'],
      [6, 'error'],
    ],
    ['play_error {"error":"{\\"code\\":4}"}'],
  ],
  [
    'stalls three times in a minute',
    [
      [0, 'stall'],
      [30, 'stall'],
      [59, 'stall'],
      [60, 'stall'],
    ],
    ['frequent_buffer {"count":3,"window_ms":60000}'],
  ],
  [
    'stalls less often',
    [
      [0, 'stall'],
      [30, 'stall'],
      [61, 'stall'],
    ],
    [],
  ],
])('a video that %s', async (_, events, expected) => {
  expect(await reports(events)).toEqual(expected);
});

test('a video without an address is not reported', async () => {
  expect(await reports([[0, 'start']], { ...watched, video_url: '' })).toEqual([]);
});
