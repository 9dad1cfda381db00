import { Alert } from 'react-native';
import { act, renderHook, waitFor } from '@testing-library/react-native';

import { answerRequests } from '@/testing/app';
import { useTalk, type TalkOptions } from './useTalk';

import type { TalkSource } from './talk';

const at = (call: string) => `http://localhost:4100/app/${call}`;

const source: TalkSource = {
  comments: (tab, page) => [at('comments'), { ...page, tab }],
  replies: (_, __, page) => [at('replies'), { ...page }],
  write: content => [at('write'), { content }],
  answer: content => [at('answer'), { content }],
  like: (_, operation) => [at('like'), { operation }],
  pin: () => [at('pin'), {}],
  remove: () => [at('remove'), {}],
};

/** An answer that comes when the test says so. */
function late() {
  let arrive = (_: object) => {};
  const answer = new Promise<object>(resolve => (arrive = resolve));
  return { answer: () => answer, arrive: (data: object) => act(async () => arrive({ code: 200, data })) };
}

async function open(answers: Record<string, () => object>, options: Partial<TalkOptions> = {}) {
  let comments: object[] = [{ id: 1, likenums: 3, replies: '' }];
  const list = () => ({ code: 200, data: { comments } });
  const requests = answerRequests({ comments: list, ...answers });
  const { result } = await renderHook(() => useTalk({ source, of: 1, gated: false, ...options }));
  await waitFor(() => expect(result.current.comments.rows).toHaveLength(1));
  return {
    talk: result,
    has: (next: object[]) => (comments = next),
    ids: () => result.current.comments.rows.map(({ id }) => id),
    sent: (path: string) => requests.filter(request => request.path === path).length,
  };
}

test('a comment is found under the tab that was opened meanwhile, and rests while it is sent', async () => {
  const writing = late();
  const { talk, has, ids } = await open({ write: writing.answer });
  await act(async () => talk.current.write());
  await act(async () => talk.current.setText('受教了'));
  await act(async () => talk.current.submit());
  expect(talk.current.isSending).toBe(true);
  await act(async () => talk.current.setTab(2));
  await waitFor(() => expect(ids()).toEqual([1]));
  has([{ id: 2 }, { id: 1 }]);
  await writing.arrive({ comment: { id: 2 } });
  await waitFor(() => expect(ids()).toEqual([2, 1]));
  expect(talk.current.box).toBeUndefined();
});

test('what was pinned rests until the list shows it', async () => {
  const reading = late();
  let isAgain = false;
  const first = { code: 200, data: { comments: [{ id: 1 }] } };
  const { talk, sent } = await open({
    comments: () => (isAgain ? reading.answer() : first),
    pin: () => ({ code: 200 }),
  });
  isAgain = true;
  const pin = () => act(async () => talk.current.pin({ comment: { id: 1 } }));
  await pin();
  await pin();
  expect(sent('pin')).toBe(1);
  await reading.arrive({ comments: [{ id: 1, is_top: 1 }] });
  await pin();
  expect(sent('pin')).toBe(2);
});

test('two quick presses on 删除 ask once', async () => {
  const alerts = jest.spyOn(Alert, 'alert').mockImplementation(() => {});
  const { talk, sent } = await open({ remove: () => ({ code: 200 }) });
  const remove = () => act(async () => talk.current.remove({ comment: { id: 1 } }));
  await remove();
  await remove();
  expect(alerts.mock.calls.map(([title, text]) => [title, text])).toEqual([['提示', '是否删除吗？']]);
  await act(async () => alerts.mock.calls[0][2]?.[1].onPress?.());
  await waitFor(() => expect(sent('remove')).toBe(1));
});
