/*
 * Runs useTalk against answers that the tests hold back, change or refuse, to pin down what
 * happens between a press and its answer. `open` stores a token, registers the answers by path,
 * renders the hook and waits for its first row; a test then acts on `talk.current` and counts
 * requests with `sent`. Where an answer has to stay away for a while, `late` supplies it. Such
 * calls are made with `void` inside `act`, because awaiting them would wait for the very answer
 * that the test still holds back.
 */
import { Alert } from 'react-native';
import { act, renderHook, waitFor } from '@testing-library/react-native';

import { CONST } from '@/base/CONST';
import { setItem } from '@/platform/storage';
import { personLeft } from '@/services/person';
import { answerRequests, signedIn } from '@/testing/app';
import { pause } from '@/testing/press';
import { nameOf, type TalkSource, type Target } from './talk';
import { useTalk, type TalkOptions } from './useTalk';

const at = (call: string) => `http://localhost:4100/app/${call}`;

const source: TalkSource = {
  comments: (tab, page) => [at('comments'), { ...page, tab }],
  replies: (_, __, page) => [at('replies'), { ...page }],
  write: content => [at('write'), { content }],
  answer: content => [at('answer'), { content }],
  like: (_, operation) => [at('like'), { operation }],
  pin: () => [at('pin'), {}],
  hide: () => [at('hide'), {}],
  remove: () => [at('remove'), {}],
  audit: () => [at('audit'), {}],
};

/** An answer that comes when the test says so. */
function late() {
  // The promise runs its executor at once, so `arrive` is already the real resolver when `late`
  // returns. All requests given this `answer` share one promise: a single `arrive` answers them
  // together, and later ones are answered straight away.
  let arrive = (_: object) => {};
  const answer = new Promise<object>(resolve => (arrive = resolve));
  return { answer: () => answer, arrive: (data: object) => act(async () => arrive({ code: 200, data })) };
}

/**
 * `gated: false` lets likes and moderation run directly, but `write` and `report` still pass
 * through `gate`, which is why a token is stored before the hook renders. A test that brings its
 * own `comments` answer must begin with exactly one row, or the wait below fails.
 */
async function open(answers: Record<string, () => object>, options: Partial<TalkOptions> = {}) {
  await personLeft();
  await setItem('userToken', signedIn.userToken);
  let comments: object[] = [{ id: 1, likenums: 3, replies: '' }];
  const list = () => ({ code: 200, data: { comments } });
  const requests = answerRequests({ comments: list, ...answers });
  const { result } = await renderHook(() => useTalk({ source, of: 1, gated: false, ...options }));
  await waitFor(() => expect(result.current.comments.rows).toHaveLength(1));
  return {
    talk: result,
    // Seen by the next request only, as `list` reads the variable when it is asked; rows already
    // shown stay until a refresh.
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
  // Changed only after tab 2 has shown its [1], so [2, 1] can come only from the refresh that
  // follows the sent comment.
  has([{ id: 2 }, { id: 1 }]);
  await writing.arrive({ comment: { id: 2 } });
  await waitFor(() => expect(ids()).toEqual([2, 1]));
  expect(talk.current.box).toBeUndefined();
});

// Busy keys are made from the action and the name of its target, so the second like of the first
// comment is dropped and three requests remain of four. Each opened box is a new object and its
// own key, so the second text goes out while the first is still under way.
test('each comment is liked by itself, and one that is being sent holds up no other', async () => {
  const [liking, writing] = [late(), late()];
  const comments = [1, 2].map(id => ({ id, likenums: 3, replies: [{ id: 1, likenums: 0 }] }));
  const { talk, sent } = await open(
    { like: liking.answer, write: writing.answer },
    {
      source: { ...source, like: (to, operation) => [at('like'), { id: nameOf(to), operation }] },
    },
  );
  // Put in by hand because `open` waits for a single row. Both comments carry a reply with id 1,
  // so a like that looked at the reply's id alone would show up in the wrong comment.
  await act(async () => talk.current.comments.change(() => comments));
  const [first, second] = comments;
  const like = (to: Target) => act(async () => void talk.current.like(to));
  await like({ comment: first });
  await like({ comment: first });
  await like({ comment: second });
  await like({ comment: first, reply: first.replies[0] });
  expect(sent('like')).toBe(3);
  for (const text of ['受教了', '谢谢']) {
    await act(async () => talk.current.write());
    await act(async () => talk.current.setText(text));
    await act(async () => talk.current.submit());
    expect(talk.current.isSending).toBe(true);
  }
  expect(sent('write')).toBe(2);
  await liking.arrive({});
  // The first reply goes from 0 to 1 and both comments from 3 to 4, while the second comment's
  // reply stays at 0 despite its equal id.
  expect(talk.current.comments.rows.map(({ likenums, replies }) => [likenums, replies])).toEqual([
    [4, [{ id: 1, likenums: 1, is_like: 1 }]],
    [4, [{ id: 1, likenums: 0 }]],
  ]);
});

// `moderate` awaits `reload` inside `once`, so the key stays taken after the pin itself was
// accepted. The second press falls into that reload and is dropped; the third comes after it and
// is sent.
test('what was pinned rests until the list shows it', async () => {
  const reading = late();
  let isAgain = false;
  const first = { code: 200, data: { comments: [{ id: 1 }] } };
  const { talk, sent } = await open({
    comments: () => (isAgain ? reading.answer() : first),
    pin: () => ({ code: 200 }),
  });
  isAgain = true;
  const pin = () => act(async () => void talk.current.pin({ comment: { id: 1 } }));
  await pin();
  await pin();
  expect(sent('pin')).toBe(1);
  await reading.arrive({ comments: [{ id: 1, is_top: 1 }] });
  await pause();
  await pin();
  expect(sent('pin')).toBe(2);
});

// Only the outcome 'refused' makes `audit` return before its reload. A lost answer must not count
// as one, since the list may have changed all the same, as it does here before the error is
// returned.
test('a comment that was judged, but with an answer that got lost, leaves the list', async () => {
  let comments = [{ id: 1 }];
  const { talk, ids } = await open({
    comments: () => ({ code: 200, data: { comments } }),
    audit: () => {
      comments = [{ id: 2 }];
      return Response.error();
    },
  });
  await act(async () => void talk.current.pass({ comment: { id: 1 } }));
  await waitFor(() => expect(ids()).toEqual([2]));
});

// The question is asked inside `once`. The mocked alert never answers, so the first press is still
// busy when the second comes, and nothing is sent until the test presses the second button itself.
test('two quick presses on 删除 ask once', async () => {
  const alerts = jest.spyOn(Alert, 'alert').mockImplementation(() => {});
  const { talk, sent } = await open({ remove: () => ({ code: 200 }) });
  const remove = () => act(async () => void talk.current.remove({ comment: { id: 1 } }));
  await remove();
  await remove();
  expect(alerts.mock.calls.map(([title, text]) => [title, text])).toEqual([['提示', '是否删除吗？']]);
  await act(async () => alerts.mock.calls[0][2]?.[1].onPress?.());
  await waitFor(() => expect(sent('remove')).toBe(1));
});

test('a refused 置顶, 隐藏 or 删除 is not told as a success', async () => {
  const toasts = jest.spyOn(CONST, 'WToast');
  // Once is enough: of the three actions only `remove` asks before it sends.
  jest.spyOn(Alert, 'alert').mockImplementationOnce((_, __, buttons) => buttons?.[1].onPress?.());
  const refusal = () => ({ code: 403, message: '您没有权限进行此操作' });
  const { talk } = await open({ pin: refusal, hide: refusal, remove: refusal });
  for (const moderate of ['pin', 'hide', 'remove'] as const)
    await act(async () => void talk.current[moderate]({ comment: { id: 1 } }));
  await waitFor(() => expect(toasts.mock.calls.flat()).toEqual(Array(3).fill('您没有权限进行此操作')));
});

// The first load reports nothing, because `onCounted` is called from `reload` alone. After the pin
// the counts '2' and 2 are added as numbers, which gives 4 and not '22'.
test('what is left after something was hidden is told once it has been counted', async () => {
  const onCounted = jest.fn();
  let count: object = { comments_cn: '3', replies_count: 2 };
  const list = () => ({ code: 200, data: { comments: [{ id: 1 }], count } });
  const { talk } = await open({ comments: list, pin: () => ({ code: 200 }) }, { onCounted });
  expect(onCounted).not.toHaveBeenCalled();
  count = { comments_cn: '2', replies_count: 2 };
  await act(async () => void talk.current.pin({ comment: { id: 1 } }));
  await waitFor(() => expect(onCounted.mock.calls).toEqual([[4]]));
});

test('the late answer to one report says nothing to whoever makes the next one', async () => {
  const first = late();
  // Taken in order: the first report waits, the second is answered at once.
  const answers = [first.answer, () => ({ code: 200 })];
  const { talk, sent } = await open(
    { 'api/blocked/addReporter': () => answers.shift()!() },
    { source: { ...source, reportType: 3 } },
  );
  const report = async (id: number, reason: number) => {
    await act(async () => talk.current.report!({ comment: { id } }));
    // Choosing and submitting need separate `act` calls, since `submit` reads the target and
    // reason of the render it came from. Reasons 2 and 3 bring their own words; 8 would need typed
    // text.
    await act(async () => {
      talk.current.reporting.goOn();
      talk.current.reporting.setReason(reason);
    });
    await act(async () => void talk.current.reporting.submit());
  };
  await report(1, 2);
  expect(talk.current.reporting.isSending).toBe(true);
  await act(async () => talk.current.report!({ comment: { id: 2 } }));
  await first.arrive({});
  // The target is now comment 2, so the answer for comment 1 neither closes the sheet nor marks
  // the new report as being sent.
  expect(talk.current.reporting).toMatchObject({ step: 'more', isSending: false });
  await report(2, 3);
  await waitFor(() => expect(talk.current.reporting.step).toBeUndefined());
  expect(sent('api/blocked/addReporter')).toBe(2);
});
