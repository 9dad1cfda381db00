/*
 * Runs `useRecord` against answers that the tests hold back, so that they decide when and in which
 * order replies arrive. A reply goes through `read`, which picks `info`, and the outcome is seen
 * in `record` and `view`. Covered are replies for a record no longer shown, replies that bring
 * none, and replies that cross a change made on screen.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';

import { answerRequests } from '@/testing/app';
import { settings } from '@/base/settings';
import { useRecord } from './useRecord';

type Info = { info?: { id: number; name?: string } };

const url = `${settings.server}api/Sample/info`;

const open = (id: number) =>
  renderHook(({ id }: { id: number }) => useRecord({ url, params: { id }, read: (data: Info) => data.info }), {
    initialProps: { id },
  });

test('a late answer never shows one record under the name of another', async () => {
  const answers: Record<string, (reply: object) => void> = {};
  // Keeps the resolver under the id asked for, so that record 2 can be answered before record 1.
  answerRequests({ 'api/Sample/info': ({ id }) => new Promise<object>(resolve => (answers[id] = resolve)) });
  const { result, rerender, unmount } = open(1);
  const first = result.current;
  await waitFor(() => expect(answers[1]).toBeDefined());
  rerender({ id: 2 });
  await waitFor(() => expect(answers[2]).toBeDefined());
  await act(async () => answers[2]({ code: 200, data: { info: { id: 2 } } }));
  await act(async () => answers[1]({ code: 200, data: { info: { id: 1 } } }));
  // What was begun with the first one ends under the second.
  await act(async () => {
    // `first` still holds the functions made for id 1. Their `of` no longer matches, so `change`
    // does nothing and `load` ends without a request.
    first.change({ name: '旧' });
    await first.load();
  });
  expect(result.current.record).toEqual({ id: 2 });
  rerender({ id: 3 });
  expect(result.current.record).toBeUndefined();
  unmount();
  expect(await result.current.load()).toBeUndefined();
});

test.each([
  ['refused', { code: 500, message: '没有找到' }],
  ['without the record', { code: 200, data: null }],
  ['a text', { code: 200, data: 'text' }],
  ['a page of a proxy', new Response('<html>')],
  ['of a busy server', new Response('', { status: 500 })],
  ['cut off', Response.error()],
])('an answer that is %s can be asked for again', async (_, answer) => {
  // `broken` is read when a request comes in, so flipping it later changes the next answer.
  const answers = { 'api/Sample/info': () => (broken ? answer : { code: 200, data: { info: { id: 1 } } }) };
  let broken = true;
  answerRequests(answers);
  const { result } = open(1);
  await waitFor(() => expect(result.current.view.hasFailed).toBe(true));
  broken = false;
  await act(async () => result.current.view.onRetry());
  await waitFor(() => expect(result.current.record).toEqual({ id: 1 }));
  // What is on screen stays when it can't be read again.
  broken = true;
  // A failed load sets `hasFailed` only where no value is left to show.
  await act(async () => void (await result.current.load()));
  expect(result.current).toMatchObject({ record: { id: 1 }, view: { hasFailed: false } });
});

test('an answer that left before a change does not undo it', async () => {
  const answers: ((reply: object) => void)[] = [];
  answerRequests({ 'api/Sample/info': () => new Promise<object>(resolve => answers.push(resolve)) });
  const { result } = open(1);
  const arrive = async (name: string) => {
    // `pop` empties the list again, so the next call waits for a request of its own.
    await waitFor(() => expect(answers).toHaveLength(1));
    await act(async () => answers.pop()!({ code: 200, data: { info: { id: 1, name } } }));
  };
  await arrive('旧');
  // Not awaited: the request stays open until `arrive` answers it, and waiting here would never
  // end.
  await act(async () => void result.current.load());
  await act(async () => result.current.change({ name: '新' }));
  await arrive('旧');
  expect(result.current.record).toEqual({ id: 1, name: '新' });
  // This request leaves after the change, so nothing differs between its start and its answer, and
  // the arrived name wins.
  await act(async () => void result.current.load());
  await arrive('更新');
  expect(result.current.record).toEqual({ id: 1, name: '更新' });
});
