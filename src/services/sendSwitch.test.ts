/*
 * Plays a press and its undoing against answers released by hand, with fake timers running out the
 * request's time limit.
 */
import { answerRequests } from '@/testing/app';
import { settings } from '@/base/settings';
import { sendSwitch } from './sendSwitch';

test('what may stand without an answer is taken back by a write of its own', async () => {
  jest.useFakeTimers();
  const waiting: ((answer: object) => void)[] = [];
  const requests = answerRequests({ 'api/Sample/pin': () => new Promise(resolve => waiting.push(resolve)) });
  const press = () => sendSwitch(`${settings.server}api/Sample/pin`, { id: 1 });
  const pinned = press();
  await jest.advanceTimersByTimeAsync(30000);
  expect(await pinned).toBe('unknown');
  // This yes comes too late: `sendSwitch` has already forgotten the write, so the identical second
  // press has to go out as request two.
  waiting[0]({ code: 200 });
  const unpinned = press();
  await jest.advanceTimersByTimeAsync(10);
  expect(requests).toHaveLength(2);
  waiting[1]({ code: 200 });
  expect(await unpinned).toBe('done');
  jest.useRealTimers();
});
