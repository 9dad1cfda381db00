/*
 * Lets requests of two screens fail and follows where the app stands and how often each path was
 * sent. A failure first leads to `NoNet`; the tests then leave it by the retry button or by
 * `goBack`. Readings go out again after the button alone, a write after neither.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { goBack } from './navigation';
import { openApp, signedIn } from '@/testing/app';

const COUNTS = 'api/Msg/msg_num';
const LIST = 'api/Msg/notice';
const BLOCK = 'api/blocked/outBlocked';

let now = Date.now();
beforeEach(() => {
  // Right after that page was left it doesn't open again.
  now += 10_000;
  // Within a test the clock stands still, so a failure after the page was left is 0 ms from `left`
  // and counts as known. The next test is 10,000 ms on, past the 2000 of `RETRY_TIME`.
  jest.spyOn(Date, 'now').mockReturnValue(now);
});

const press = async (text: string) => act(async () => void fireEvent.press(await screen.findByText(text)));

test.each([
  ['one press reads again all that has failed', () => press('点击重试'), 2],
  ['going back reads nothing', () => act(async () => goBack()), 1],
])('%s', async (_, leave, times) => {
  let broken = true;
  const answer = (data: object) => () => (broken ? Response.error() : { code: 200, data });
  const app = await openApp('MsgList', undefined, {
    keys: signedIn,
    answers: {
      [COUNTS]: answer({ notice_num: 7, msg_num: 0 }),
      [LIST]: answer({ list: [{ id: 1, title: '停课通知', is_read: 0 }] }),
    },
  });
  const sent = () => [COUNTS, LIST].map(path => app.sent(path).length);
  await waitFor(() => expect([app.currentRoute(), ...sent()]).toEqual(['NoNet', 1, 1]));
  broken = false;
  await leave();
  await screen.findByText(times === 2 ? '停课通知' : '点击重试');
  // With the button, 2 is the failed request plus one repeat. If the screen reads by itself on
  // coming back, `readAgain` takes that answer instead of sending a third.
  expect([app.currentRoute(), ...sent()]).toEqual(['MsgList', times, times]);
});

test('what fails after somebody has gone back opens the page no more', async () => {
  let fail = () => {};
  const app = await openApp('MsgList', undefined, {
    keys: signedIn,
    answers: {
      [COUNTS]: () => Response.error(),
      [LIST]: () => new Promise(resolve => (fail = () => resolve(Response.error()))),
    },
  });
  await waitFor(() => expect(app.currentRoute()).toBe('NoNet'));
  await act(async () => goBack());
  await act(async () => fail());
  await screen.findByText('点击重试');
  expect(app.currentRoute()).toBe('MsgList');
});

test('what writes is not repeated', async () => {
  const app = await openApp('BlackList', undefined, {
    keys: signedIn,
    answers: {
      'api/blocked/getBlockedList': { code: 200, data: [{ id: 5, nickname: '学友' }] },
      [BLOCK]: () => Response.error(),
    },
  });
  await press('移除黑名单');
  await app.pressAlert('确定');
  await waitFor(() => expect(app.currentRoute()).toBe('NoNet'));
  await press('点击重试');
  // Outlasts the 100 ms that `readAgain` waits, so a repeated write would have been sent by now.
  await act(() => new Promise(resolve => setTimeout(resolve, 300)));
  expect([app.currentRoute(), app.sent(BLOCK).length]).toEqual(['BlackList', 1]);
});
