/*
 * Tests the collected posts and news: taking an entry out after a question, the delayed request
 * for more, and the cutting of long texts. openCollection starts with ten posts and one news item
 * and returns when the loading sign is gone. Its fields helper turns each request into one line of
 * text, in sending order.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { openApp, signedIn } from '@/testing/app';
import { press } from '@/testing/press';

const POSTS = 'api/Topic/collectList';
const NEWS = 'api/News/collectList';

const page =
  (rows: object[]) =>
  ({ pageNo }: Record<string, string>) => ({ code: 200, data: { list: pageNo === '1' ? rows : [] } });
/**
 * Ten rows fill a page of 10 exactly, so the list has reason to ask for a second.
 */
const posts = Array.from({ length: 10 }, (_, i) => ({ id: i + 1, content: `动态${i + 1}`, add_time: '昨天' }));

async function openCollection(answers: object = {}) {
  const app = await openApp('Mycollection', undefined, {
    keys: signedIn,
    answers: {
      [POSTS]: page(posts),
      [NEWS]: page([{ newsid: 31, content: '早报' }]),
      'api/Topic/collect': { code: 200 },
      'api/News/collect': { code: 200 },
      ...answers,
    },
  });
  await waitFor(() => expect(screen.queryByLabelText('加载中')).toBeNull());
  const fields = (path: string) =>
    app.sent(path).map(request => request.fields.map(field => field.join('=')).join('&'));
  return { ...app, fields };
}

test.each([
  ['话题动态', '动态1', 'api/Topic/collect', 'id=1&type=1&operation=2'],
  ['青禾早报', '早报', 'api/News/collect', 'newsIds=31&operation=2'],
])('%s: what is taken out, after a question, leaves the list', async (tab, row, path, sent) => {
  // The academy has it no longer.
  let news = [{ newsid: 31, content: '早报' }];
  const { fields, toasts, alert, pressAlert } = await openCollection({
    // Built anew for each request, so any reading after the removal comes back without the news
    // item.
    [NEWS]: () => page(news)({ pageNo: '1' }),
    'api/News/collect': () => {
      news = [];
      return { code: 200 };
    },
  });
  await press(tab);
  await waitFor(() => expect(screen.getAllByText('取消收藏')).not.toHaveLength(0));
  await press('取消收藏');
  expect(alert()).toEqual({ title: '您确定要取消该条收藏的内容吗？', message: undefined, buttons: ['取消', '删除'] });
  // Declining must send nothing; the single request checked below is the one from the second
  // question.
  await pressAlert('取消');
  await press('取消收藏');
  await pressAlert('删除');
  await waitFor(() => expect(toasts()).toEqual(['取消成功！']));
  expect(fields(path)).toEqual([sent]);
  await waitFor(() => expect(screen.queryByText(row)).toBeNull());
});

test('more is asked for two seconds after the end, unless another tab was chosen', async () => {
  const { fields } = await openCollection();
  const first = 'type=1&pageNo=1&pageSize=10';
  const end = () => act(async () => void fireEvent(screen.getByText('动态1'), 'endReached'));
  // Fake timers begin only now, because opening the app and loading the first page ran on real
  // ones.
  jest.useFakeTimers();
  const pass = (time: number) => act(async () => jest.advanceTimersByTimeAsync(time));
  try {
    await end();
    await pass(1000);
    await press('青禾早报');
    await pass(1500);
    await press('话题动态');
    await pass(0);
    // The end was reached at 0 ms, the tab left at 1000 ms, and 2500 ms had passed in all, so the
    // request due at 2000 ms was dropped. The second entry is page 1, read afresh on return.
    expect(fields(POSTS)).toEqual([first, first]);
    await end();
    await pass(2000);
    expect(fields(POSTS)).toEqual([first, first, 'type=1&pageNo=2&pageSize=10']);
    expect(fields(NEWS)).toEqual(['pageNo=1&pageSize=10']);
  } finally {
    // In finally, so that a failed check does not leave fake timers to the tests that follow.
    jest.useRealTimers();
  }
});

test('long texts are cut after eighty characters', async () => {
  // The two lengths sit on either side of the limit: 80 stays whole and 81 is cut.
  const [whole, long] = ['整'.repeat(80), '长'.repeat(81)];
  await openCollection({
    [POSTS]: page([
      { id: 1, content: whole },
      { id: 2, content: long },
    ]),
  });
  expect(await screen.findByText(whole)).toBeOnTheScreen();
  // All characters are the same, so dropping the first of 81 gives the same text as keeping the
  // first 80.
  expect(screen.getByText(`${long.slice(1)}...`)).toBeOnTheScreen();
});
