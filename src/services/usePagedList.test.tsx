import { act, renderHook, waitFor } from '@testing-library/react-native';

import { answerRequests } from '@/testing/app';
import { usePagedList } from './usePagedList';

type Row = { id: number; text?: string };

const rows = (from: number, count: number): Row[] => Array.from({ length: count }, (_, i) => ({ id: from + i }));
const reply = (list: Row[]) => ({ code: 200, data: { list } });
const url = 'http://localhost:4100/app/api/Sample/list';

/** A list of so many rows behind the hook. */
async function open(total: number) {
  const requests = answerRequests({
    'api/Sample/list': ({ pageNo }) => reply(rows((+pageNo - 1) * 10, Math.min(10, total - (+pageNo - 1) * 10))),
  });
  const hook = renderHook(() => usePagedList<Row>({ url }));
  await waitFor(() => expect(hook.result.current.view.isLoading).toBe(false));
  const more = () => act(async () => hook.result.current.view.onEndReached());
  return { hook, requests, more, view: () => hook.result.current.view };
}

test.each([
  [0, [0], 1],
  [3, [1], 1],
  [10, [0, 1], 2],
  [25, [0, 0, 1], 3],
])('%i rows: the foot says %p, after %i requests', async (total, feet, asked) => {
  const { more, view, requests } = await open(total);
  const seen = [view().showFoot];
  for (let page = 1; page < 4; page++) {
    await more();
    if (page < feet.length) seen.push(view().showFoot);
  }
  expect(seen).toEqual(feet);
  expect(requests).toHaveLength(asked);
  expect(view().dataArray).toHaveLength(total);
});

test('the end reached twice at once asks for one page', async () => {
  const { hook, requests } = await open(30);
  await act(async () => {
    hook.result.current.view.onEndReached();
    hook.result.current.view.onEndReached();
  });
  expect(requests).toHaveLength(2);
  expect(hook.result.current.rows.map(row => row.id)).toEqual(rows(0, 20).map(row => row.id));
});

test('a late reply to the tab before is dropped', async () => {
  const waiting: Record<string, (answer: object) => void> = {};
  answerRequests({ 'api/Sample/list': ({ type }) => new Promise(resolve => (waiting[type] = resolve)) });
  const hook = renderHook(
    ({ type }: { type: string }) => usePagedList<Row>({ url, params: page => ({ ...page, type }), of: type }),
    { initialProps: { type: 'old' } },
  );
  await waitFor(() => expect(waiting.old).toBeDefined());
  hook.rerender({ type: 'new' });
  await waitFor(() => expect(waiting.new).toBeDefined());
  await act(async () => waiting.new(reply(rows(50, 1))));
  await act(async () => waiting.old(reply(rows(1, 9))));
  expect(hook.result.current.rows).toEqual([{ id: 50 }]);
});

test('a first page that fails shows the error, and a refresh tries again', async () => {
  let broken = true;
  answerRequests({ 'api/Sample/list': () => (broken ? { code: 500, message: '坏了' } : reply(rows(0, 2))) });
  const hook = renderHook(() => usePagedList<Row>({ url }));
  await waitFor(() => expect(hook.result.current.view.error).toBe(true));
  broken = false;
  await act(async () => hook.result.current.view.onRefresh());
  expect(hook.result.current.view).toMatchObject({ error: false, isRefreshing: false, dataArray: rows(0, 2) });
});

test('rows are changed by their id', async () => {
  const { hook } = await open(3);
  const list = () => hook.result.current;
  await act(async () => {
    list().patch('1', { text: '赞' });
    list().remove(0);
    list().insertAfter(1, { id: 9 });
  });
  expect(list().rows).toEqual([{ id: 1, text: '赞' }, { id: 9 }, { id: 2 }]);
  await act(async () => [1, 9, 2].forEach(id => list().remove(id)));
  expect(list().view.showFoot).toBe(0);
});

test('a list of several filters starts anew only when one of them changes', async () => {
  const requests = answerRequests({ 'api/Sample/list': ({ order }) => reply([{ id: order === 'new' ? 1 : 2 }]) });
  const hook = renderHook(
    ({ order }: { order: string }) =>
      usePagedList<Row>({ url, params: page => ({ ...page, order }), of: ['posts', order] }),
    { initialProps: { order: 'new' } },
  );
  await waitFor(() => expect(hook.result.current.rows).toEqual([{ id: 1 }]));
  hook.rerender({ order: 'new' });
  const before = hook.result.current;
  hook.rerender({ order: 'hot' });
  expect(hook.result.current.rows).toEqual([]);
  await waitFor(() => expect(hook.result.current.rows).toEqual([{ id: 2 }]));

  // What was begun under the old filter ends under the new one, or after the screen has closed.
  await act(async () => {
    before.patch(2, { text: '赞' });
    await before.refresh();
  });
  expect(hook.result.current.rows).toEqual([{ id: 2 }]);
  const { refresh } = hook.result.current;
  hook.unmount();
  await refresh();
  expect(requests).toHaveLength(2);
});
