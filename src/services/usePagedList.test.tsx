/*
 * Drives `usePagedList` against staged replies and pins what a list must hold while pages,
 * refreshes, filter changes and row edits overlap. Rows get consecutive ids, so a lost or doubled
 * one shows in a plain comparison. `open` answers at once from a list of fixed length, while
 * `openSlowly` holds each request until the test hands a page to `arrive`, which lets a change
 * fall between a request and its reply. In these tests `showFoot` is 1 once a list with rows has
 * ended, and 0 otherwise.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';

import { answerRequests } from '@/testing/app';
import { usePagedList } from './usePagedList';

type Row = { id: number; text?: string };

const rows = (from: number, count: number): Row[] => Array.from({ length: count }, (_, i) => ({ id: from + i }));
const reply = (list: (Row | null)[]) => ({ code: 200, data: { list } });
const url = 'http://localhost:4100/app/api/Sample/list';

/** A list of so many rows behind the hook. */
async function open(total: number) {
  // Past the end the count drops to zero or below: with 3 rows page 2 would hold -7, which
  // `Array.from` also turns into an empty list.
  const requests = answerRequests({
    'api/Sample/list': ({ pageNo }) => reply(rows((+pageNo - 1) * 10, Math.min(10, total - (+pageNo - 1) * 10))),
  });
  const hook = renderHook(() => usePagedList<Row>({ url }));
  await waitFor(() => expect(hook.result.current.view.isLoading).toBe(false));
  const more = () => act(async () => hook.result.current.view.onEndReached());
  return { hook, requests, more, view: () => hook.result.current.view };
}

// A page of ten leaves open whether more follows, so exactly 10 rows need a second, empty page
// before the foot says the end. With 3 rows the short page settles it at once, and a list without
// rows keeps the foot at 0.
test.each([
  [0, [0], 1],
  [3, [1], 1],
  [10, [0, 1], 2],
  [25, [0, 0, 1], 3],
])('%i rows: the foot says %p, after %i requests', async (total, feet, asked) => {
  const { more, view, requests } = await open(total);
  const seen = [view().showFoot];
  for (let page = 1; page < 4; page++) {
    // The loop goes on past the end on purpose: the requests must stay at `asked` however often
    // the end is reached again.
    await more();
    if (page < feet.length) seen.push(view().showFoot);
  }
  expect(seen).toEqual(feet);
  expect(requests).toHaveLength(asked);
  expect(view().dataArray).toHaveLength(total);
});

test('the end reached twice at once asks for one page', async () => {
  const { hook, requests } = await open(30);
  // Both calls fall into one tick, before the list can be drawn again, so what is drawn can't be
  // what stops the second.
  await act(async () => {
    hook.result.current.view.onEndReached();
    hook.result.current.view.onEndReached();
  });
  expect(requests).toHaveLength(2);
  expect(hook.result.current.rows.map(row => row.id)).toEqual(rows(0, 20).map(row => row.id));
});

test('a late reply to the tab before is dropped', async () => {
  // Keeps the resolver of each tab's request under its `type`, so that the new tab can be answered
  // before the old one.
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

// With `user: null` the `rows` option below throws on `toFixed`, and a reply that can't be read is
// an error even where refusals are waited out. Only the refusal with code 500 leaves such a list
// loading; a broken connection does not. A list of '' or of nothing but null is empty, not broken.
test.each<[answer: object, says: 'error' | 'empty' | 'waiting', waitsWhenRefused: boolean]>([
  [{ code: 500, message: '坏了' }, 'error', false],
  [new Response('<html>'), 'error', false],
  [new Response('', { status: 500 }), 'error', false],
  [Response.error(), 'error', false],
  [{ code: 200, data: { list: [{ id: 1 }], user: null } }, 'error', false],
  [{ code: 200, data: { list: '', user: 1 } }, 'empty', false],
  [{ code: 200, data: { list: [null], user: 1 } }, 'empty', false],
  [{ code: 500, message: '坏了' }, 'waiting', true],
  [{ code: 200, data: { list: [{ id: 1 }], user: null } }, 'error', true],
  [Response.error(), 'error', true],
])('a first page answered by %j leaves the list with: %s', async (answer, says, waitsWhenRefused) => {
  let isBroken = true;
  const requests = answerRequests({
    'api/Sample/list': () => (isBroken ? answer : { code: 200, data: { list: rows(0, 2), user: 1 } }),
  });
  const options = {
    url,
    waitsWhenRefused,
    rows: ({ list, user }: { list: Row[]; user?: number }) => (user!.toFixed() ? list : []),
  };
  const { result } = renderHook(() => usePagedList(options));
  await waitFor(() => expect(requests).toHaveLength(1));
  await waitFor(() => {
    const { error, isLoading, dataArray } = result.current.view;
    expect([error, isLoading, dataArray]).toEqual([says === 'error', says === 'waiting', []]);
  });
  // Whatever the first answer left behind, one pull must bring the rows and clear the error.
  isBroken = false;
  await act(async () => result.current.view.onRefresh());
  expect(result.current.view).toMatchObject({ error: false, isRefreshing: false, dataArray: rows(0, 2) });
});

test('a full page of which some rows are null is not the last', async () => {
  // Ten entries came, though nine are shown, so page 2 is still asked for: fullness is judged with
  // the nulls counted in. They are taken out before the `rows` option runs, since `name` would
  // throw on one.
  answerRequests({ 'api/Sample/list': ({ pageNo }) => reply(pageNo === '1' ? [null, ...rows(0, 9)] : rows(9, 1)) });
  const name = ({ id }: Row) => ({ id, text: `第${id}` });
  const hook = renderHook(() => usePagedList({ url, rows: (data: { list: Row[] }) => data.list.map(name) }));
  await waitFor(() => expect(hook.result.current.rows).toHaveLength(9));
  await act(async () => hook.result.current.more());
  expect(hook.result.current.rows).toEqual(rows(0, 10).map(name));
});

test('old rows stay until the first page arrives, where the list keeps them', async () => {
  let answer: ((page: object) => void) | undefined;
  answerRequests({ 'api/Sample/list': () => new Promise(resolve => (answer = resolve)) });
  const hook = renderHook(({ of }: { of: string }) => usePagedList<Row>({ url, of, keepsRows: true }), {
    initialProps: { of: 'old' },
  });
  const list = () => hook.result.current;
  const shown = () => {
    const { isRefreshing, areOld, error } = list().view;
    return [list().rows.map(({ id }) => id), isRefreshing, areOld, error];
  };
  const asked = () => waitFor(() => expect(answer).toBeDefined());
  const arrive = async (page: object) => {
    await asked();
    // The resolver is put aside before it is called. A request that this page sets off then leaves
    // its own resolver in `answer`, and `asked` can't mistake the old one for it.
    const now = answer!;
    answer = undefined;
    await act(async () => now(page));
  };
  await arrive(reply(rows(1, 2)));

  hook.rerender({ of: 'new' });
  await asked();
  // `areOld` marks rows that belong to the filter before. During a refresh under the same filter,
  // as further down, it stays false although the rows shown are the earlier ones.
  expect(shown()).toEqual([[1, 2], true, true, false]);
  await arrive(reply(rows(5, 1)));
  expect(shown()).toEqual([[5], false, false, false]);

  // They also outlive a refresh that fails, but never stand for another tab's.
  await act(async () => list().view.onRefresh());
  expect(shown()).toEqual([[5], true, false, false]);
  await arrive({ code: 500, message: '坏了' });
  expect(shown()).toEqual([[5], false, false, false]);
  hook.rerender({ of: 'other' });
  await arrive({ code: 500, message: '坏了' });
  expect(shown()).toEqual([[], false, false, true]);
});

test('who stands far down stays there when the first page is read anew', async () => {
  // Newest first, three on a page.
  let all = rows(1, 8);
  const requests = answerRequests({
    'api/Sample/list': ({ pageNo }) => reply(all.slice(Number(pageNo) * 3 - 3, Number(pageNo) * 3)),
  });
  const hook = renderHook(() => usePagedList<Row>({ url, pageSize: 3 }));
  const list = () => hook.result.current;
  const shown = () => list().rows.map(({ id }) => id);
  await waitFor(() => expect(shown()).toHaveLength(3));
  await act(async () => list().more());
  expect(shown()).toEqual([1, 2, 3, 4, 5, 6]);

  // One is new, another one has left; the fifth is done with.
  all = [{ id: 50 }, ...all.filter(({ id }) => id !== 2 && id !== 5)];
  await act(async () => {
    list().remove(5);
    await list().update();
  });
  // Only page 1 is read anew, as [50, 1, 3]. Row 2 stood above 3 and is missing there, so it goes,
  // while 4 and 6 lay below and stay.
  expect(shown()).toEqual([50, 1, 3, 4, 6]);
  await act(async () => list().more());
  expect(shown()).toEqual([50, 1, 3, 4, 6, 7]);
  // Whoever reaches the end meanwhile gets the next page all the same.
  await act(async () => Promise.all([list().update(), list().more()]));
  expect(shown()).toEqual([50, 1, 3, 4, 6, 7, 8]);
  // After the first `update` the next page is 2 again, not 3: five rows are shown at three a page,
  // so page 2 is not complete yet. It comes as [4, 6, 7] and adds only 7.
  expect(requests.map(({ fields }) => Object.fromEntries(fields).pageNo)).toEqual(['1', '2', '1', '2', '1', '3']);

  // By pulling it down somebody begins anew.
  await act(async () => list().view.onRefresh());
  expect(shown()).toEqual([50, 1, 3]);
});

test('rows are changed by their id', async () => {
  const { hook } = await open(3);
  const list = () => hook.result.current;
  await act(async () => {
    // The id is given as text while the row holds a number, and it must find its row all the same.
    list().patch('1', { text: '赞' });
    list().remove(0);
  });
  expect(list().view.movedUp).toEqual({ from: 0 });
  expect(list().rows).toEqual([{ id: 1, text: '赞' }, { id: 2 }]);
});

const firstTen = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10];

// `pages` are the page numbers in the order of asking. In the first case 4 to 10 remain, so page 1
// is read again and now reaches 13; page 2 brings 14 to 23 and page 3 the last two. In the last
// case the server gives 20 rows a page. Reckoned at ten a page, the 18 rows left would lead to
// page 2, which by then begins at 23, and 21 and 22 would be missed.
test.each<[what: string, steps: (number | 'more')[], pages: number[], size?: number]>([
  ['three rows of the first page', [1, 2, 3, 'more', 'more', 'more'], [1, 1, 2, 3]],
  ['rows here and there', [4, 'more', 11, 1, 'more', 'more', 17, 'more', 'more'], [1, 1, 1, 2, 2, 3]],
  ['the whole first page', [...firstTen, 'more', 'more'], [1, 1, 2]],
  ['rows of a list that has ended', ['more', 'more', 5, 25, 'more'], [1, 2, 3]],
  ['rows of longer pages than were asked for', [1, 2, 'more', 'more'], [1, 1, 2], 20],
])('nothing is missed after %s have gone', async (_, steps, pages, size = 10) => {
  let queue = rows(1, 25);
  const requests = answerRequests({
    'api/Sample/list': ({ pageNo }) => reply(queue.slice((+pageNo - 1) * size, +pageNo * size)),
  });
  const { result } = renderHook(() => usePagedList<Row>({ url }));
  await waitFor(() => expect(result.current.rows.length).toBeGreaterThan(0));
  for (const step of steps) {
    await act(async () => {
      if (step === 'more') return result.current.view.onEndReached();
      // The server's list shrinks together with the shown one, so each later page has shifted up
      // by the rows that went.
      queue = queue.filter(({ id }) => id !== step);
      result.current.remove(step);
    });
  }
  expect(result.current.rows).toEqual(queue);
  expect(result.current.view.showFoot).toBe(1);
  // Reads the page number as the first field of a request, so it depends on `pageNo` being sent
  // first.
  expect(requests.map(({ fields }) => +fields[0][1])).toEqual(pages);
});

test('a list of several filters starts anew only when one of them changes', async () => {
  const requests = answerRequests({ 'api/Sample/list': ({ order }) => reply([{ id: order === 'new' ? 1 : 2 }]) });
  // `of` is a new array at each render. Drawing again with the same order must send nothing, so
  // its content has to be compared, not the array itself.
  const hook = renderHook(
    ({ order }: { order: string }) =>
      usePagedList<Row>({ url, params: page => ({ ...page, order }), of: ['posts', order] }),
    { initialProps: { order: 'new' } },
  );
  await waitFor(() => expect(hook.result.current.rows).toEqual([{ id: 1 }]));
  hook.rerender({ order: 'new' });
  const before = hook.result.current;
  hook.rerender({ order: 'hot' });
  // Without `keepsRows` the old filter's rows are gone before the new reply is in.
  expect(hook.result.current.rows).toEqual([]);
  await waitFor(() => expect(hook.result.current.rows).toEqual([{ id: 2 }]));

  // What was begun under the old filter ends under the new one, or after the screen has closed.
  await act(async () => {
    // `before` holds the functions of the old filter's last render. Its `patch` names id 2, which
    // the new list has as well, and still must not touch that row; its `refresh` must send no
    // request.
    before.patch(2, { text: '赞' });
    await before.refresh();
  });
  expect(hook.result.current.rows).toEqual([{ id: 2 }]);
  const { refresh } = hook.result.current;
  hook.unmount();
  await refresh();
  expect(requests).toHaveLength(2);
});

/** A list whose pages arrive when the test says so. */
async function openSlowly(options: Partial<Parameters<typeof usePagedList<Row>>[0]> = {}) {
  const pages: ((page: object) => void)[] = [];
  answerRequests({ 'api/Sample/list': () => new Promise(resolve => pages.push(resolve)) });
  const hook = renderHook(({ of }: { of: string }) => usePagedList<Row>({ url, of, ...options }), {
    initialProps: { of: 'first' },
  });
  const arrive = async (page: object) => {
    // Requests are answered in the order in which they were sent, and `waiting` counts those still
    // open. The wait is needed because a list may send its next request by itself, shortly after
    // the last reply.
    await waitFor(() => expect(pages.length).toBeGreaterThan(0));
    await act(async () => pages.shift()!(page));
  };
  return { hook, arrive, list: () => hook.result.current, waiting: () => pages.length };
}

const REFUSED = { code: 500, message: '坏了' };

test('a page that left before a change does not undo it', async () => {
  const { arrive, list } = await openSlowly();
  await arrive(reply(rows(1, 3)));
  await act(async () => list().view.onRefresh());
  expect(list().rows).toEqual([]);
  // The refresh has cleared the rows, so both changes meet an empty list. They have to be
  // remembered and applied to the page on its way, which still holds row 2 and the old row 1.
  await act(async () => {
    list().patch(1, { text: '赞' });
    list().remove(2);
  });
  await arrive(reply(rows(1, 3)));
  expect(list().rows).toEqual([{ id: 1, text: '赞' }, { id: 3 }]);
});

test('a page that was on its way when a row went is asked for again', async () => {
  const { arrive, list, waiting } = await openSlowly();
  await arrive(reply(rows(1, 10)));
  await act(async () => list().view.onEndReached());
  await act(async () => list().remove(1));
  // Counted without that row, it lacks the eleventh.
  await arrive(reply(rows(12, 5)));
  // The reply is dropped, for adding it would leave a gap at 11. What is answered next, without
  // the end being reached again, is page 1 of the shortened list; it runs from 2 to 11 and closes
  // the gap.
  expect(list().rows).toEqual(rows(2, 9));
  await arrive(reply(rows(2, 10)));
  await act(async () => list().view.onEndReached());
  await arrive(reply(rows(12, 5)));
  expect([list().rows, list().view.showFoot, waiting()]).toEqual([rows(2, 15), 1, 0]);
});

test('so is one that came before the answer to the press that took the row out', async () => {
  const { arrive, list } = await openSlowly();
  await arrive(reply(rows(1, 10)));
  // Taken before page 2 arrives, as a press holds it whose answer takes a while.
  const { remove } = list();
  await act(async () => list().view.onEndReached());
  await arrive(reply(rows(12, 5)));
  expect(list().view.showFoot).toBe(1);
  await act(async () => remove(1));
  // The short page had ended the list, but it was counted without row 1 and so began at 12. Taking
  // out the row must open the list again, or 11 would never be shown.
  await act(async () => list().view.onEndReached());
  await arrive(reply(rows(2, 10)));
  // Sorted, because 11 is fetched after 12 to 16 and may stand behind them; what counts is that no
  // row is missing or doubled.
  expect(
    list()
      .rows.map(({ id }) => id)
      .sort((a, b) => a - b),
  ).toEqual(rows(2, 15).map(({ id }) => id));
});

test('an emptied list asks before it says that nothing is there', async () => {
  const { arrive, list } = await openSlowly();
  await arrive(reply(rows(1, 1)));
  await act(async () => list().remove(1));
  // One short page had ended this list, yet with its only row gone it loads again by itself, as
  // rows may have come up on the server since.
  expect(list().view).toMatchObject({ dataArray: [], isLoading: true });
  await arrive(REFUSED);
  expect(list().view).toMatchObject({ error: true, refusal: '坏了' });
  await act(async () => list().view.onRefresh());
  await arrive(reply([]));
  expect(list().view).toMatchObject({ dataArray: [], error: false, isRefreshing: false, showFoot: 0 });
});

// Each row gives what the further page brings, the foot after the refusal, and how many requests
// reaching the end sends. Ten rows fill a page, so the list is still open and asks once; nine had
// ended it, and a failed refresh must not open it again.
test.each([
  [10, [rows(11, 1), 0, 1]],
  [9, [[], 1, 0]],
])('a list of %i rows that could not be read anew goes on where it was', async (count, [further, foot, asks]) => {
  const { arrive, list, waiting } = await openSlowly({ keepsRows: true });
  await arrive(reply(rows(1, count)));
  await act(async () => list().view.onRefresh());
  await arrive(REFUSED);
  expect(list().view).toMatchObject({ dataArray: rows(1, count), showFoot: foot });
  await act(async () => list().view.onEndReached());
  expect(waiting()).toBe(asks);
  if (asks) await arrive(reply(further as Row[]));
  expect(list().view).toMatchObject({ dataArray: [...rows(1, count), ...(further as Row[])], showFoot: 1 });
});

test('another tab that is read anew before its first page came leaves no old rows when that fails', async () => {
  const { hook, arrive, list } = await openSlowly({ keepsRows: true });
  await arrive(reply(rows(1, 3)));
  const before = list().view.of;
  hook.rerender({ of: 'second' });
  await act(async () => list().view.onRefresh());
  // `of` in the view belongs to the rows that are drawn, not to the filter asked for, so it stays
  // the same as long as the old rows do.
  expect([list().rows.length, list().view.of]).toEqual([3, before]);
  // Two requests are out, the new tab's first page and the refresh. Once both are refused, the old
  // tab's rows must not be left standing under the new one.
  await arrive(REFUSED);
  await arrive(REFUSED);
  expect(list().view).toMatchObject({ dataArray: [], error: true });
  expect(list().view.of).not.toBe(before);
});

test('rows that have moved down a page are not shown twice, and the next page follows by itself', async () => {
  const { arrive, list, waiting } = await openSlowly();
  await arrive(reply(rows(1, 10)));
  await act(async () => list().view.onEndReached());
  // Page 2 repeats the ten rows of page 1, as when ten new ones have been put above them. It adds
  // nothing, so the next page is asked for without the end being reached again; of its rows 8 to
  // 12 only 11 and 12 are new.
  await arrive(reply(rows(1, 10)));
  await arrive(reply(rows(8, 5)));
  expect(list().rows).toEqual(rows(1, 12));
  expect(list().view.showFoot).toBe(1);
  expect(waiting()).toBe(0);
});

test('the same page for ever ends the list', async () => {
  const requests = answerRequests({ 'api/Sample/list': reply(rows(1, 10)) });
  const { result } = renderHook(() => usePagedList<Row>({ url }));
  await waitFor(() => expect(result.current.rows).toHaveLength(10));
  await act(async () => result.current.more());
  await waitFor(() => expect(result.current.view.showFoot).toBe(1));
  // Each page is full, so none is short enough to end the list, and asking on while nothing new
  // comes would never stop. The bound of ten requests is loose; it matters only that the asking
  // ends.
  expect([result.current.rows.length, requests.length < 10]).toEqual([10, true]);
});

test('a further page that did not come is asked for again when the end is reached anew, not by itself', async () => {
  const { arrive, list, waiting } = await openSlowly();
  await arrive(reply(rows(1, 10)));
  await act(async () => list().view.onEndReached());
  await arrive(REFUSED);
  // No request is open and the list has not ended. If a refused page were sent again by itself, a
  // server that keeps refusing would be asked without pause.
  expect([waiting(), list().view.showFoot]).toEqual([0, 0]);
  await act(async () => list().view.onEndReached());
  await arrive(reply(rows(11, 1)));
  expect(list().rows).toEqual(rows(1, 11));
});

test('a row that cannot be read is left out alone', async () => {
  const { arrive, list } = await openSlowly({ toRow: ({ id, text }) => ({ id, text: text!.trim() }) });
  // Ten entries arrive, but only the first has a text that `toRow` can trim. The other nine are
  // left out without an error, and still count towards a full page, so the end asks for the next
  // one.
  await arrive(reply([{ id: 1, text: ' 一 ' }, { id: 2 }, '' as never, ...rows(3, 7)]));
  expect(list().rows).toEqual([{ id: 1, text: '一' }]);
  await act(async () => list().view.onEndReached());
  await arrive(reply([{ id: 11, text: '十一' }]));
  expect(list().rows).toHaveLength(2);
});
