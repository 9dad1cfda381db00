/*
 * Runs the news article screen inside the whole app against canned answers, and checks what is
 * shown, what is sent and which notes appear. No real page is laid out here, so `tellHeight` plays
 * the web view's part: until it is called, the screen still counts as waiting and the related
 * articles stay hidden. The tests cover a text, a page, three ways of getting no article, and an
 * answer that never comes.
 */
import { act, screen, waitFor } from '@testing-library/react-native';
import { WebView } from 'react-native-webview';

import { notes } from '@/base/notes';
import { openApp, signedIn } from '@/testing/app';
import { press, tap } from '@/testing/press';

const ARTICLE = 'api/News/getNewsById';
const RELATED = 'api/News/getNewsListRecommand';
const LIKE = 'api/News/like';
const COLLECT = 'api/News/collect';

const news = { id: 5, title: '霜降', content: '<p>一碗热汤</p>', auther: '沈若兰', time: '10-23', is_like: 1 };
/**
 * With 0 the rows have no button for managing them; with 1 they do.
 */
const related = (is_operate = 0) => ({ code: 200, data: { list: [{ id: 6, title: '立冬' }], is_operate } });

/**
 * Hands the first web view a height of 600 as if its page had sent it. A test with a page passes
 * that page's address, since the message carries the address it came from.
 */
const tellHeight = async (url = 'about:blank') => {
  const { onMessage } = (await waitFor(() => screen.UNSAFE_getAllByType(WebView)))[0].props;
  await act(async () => onMessage({ nativeEvent: { data: '600', url } }));
};

test('an article is read, liked and collected; others follow once its height is known', async () => {
  const answers = {
    [ARTICLE]: { code: 200, news },
    [RELATED]: related(1),
    [LIKE]: { code: 200 },
    [COLLECT]: { code: 200 },
    'api/News/setNews': { code: 200 },
  };
  const app = await openApp('NewsDetail', { id: 5 }, { keys: signedIn, answers });
  await screen.findByText('10-23发表');
  // Before the height is known the waiting note is up and the heading of the related articles is
  // missing.
  expect([notes.get().busy?.data, screen.queryByText('相关内容')]).toEqual(['加载中', null]);
  await tellHeight();
  expect(notes.get().busy).toBeUndefined();
  screen.getByText('相关内容');

  // The article arrives as liked (`is_like: 1`), so the first press takes the like off and sends
  // operation 2; the second sends 1.
  await tap('取消赞同');
  await tap('赞同');
  await tap('收藏');
  await screen.findByLabelText('取消收藏');
  expect(app.toasts()).toEqual(['取消点赞！', '点赞成功！', '收藏成功！']);
  expect([...app.sent(LIKE), ...app.sent(COLLECT)].map(({ fields }) => fields)).toEqual([
    [['id', '5'], ['operation', '2'], ['type', '1']],
    [['id', '5'], ['operation', '1'], ['type', '1']],
    [['newsIds', '5'], ['operation', '1']],
  ]); // prettier-ignore

  await tap('管理');
  await press('置顶');
  // The first request came with the screen, the second from the reload after pinning.
  await waitFor(() => expect(app.sent(RELATED)).toHaveLength(2));

  await press('立冬');
  await waitFor(() => expect(app.currentParams()).toEqual({ id: 6 }));
});

test('a page is shown without a heading of the app', async () => {
  const gourl = 'https://example.cn/a';
  // The related list fails here, yet its heading must still appear once the height is told.
  const answers = { [ARTICLE]: { code: 200, news: { ...news, content: '', gourl } }, [RELATED]: { code: 500 } };
  await openApp('NewsDetail', { id: 5 }, { answers });
  await tellHeight(gourl);
  expect(screen.UNSAFE_getByType(WebView).props.source.uri).toBe(gourl);
  // Only the title bar names it, and nothing follows it.
  expect([screen.getAllByText('霜降').length, screen.queryByText(/发表/)]).toEqual([1, null]);
  screen.getByText('相关内容');
});

test.each([
  ['nothing to read', { code: 200, news: { ...news, content: ' ', gourl: 'javascript:1' } }, '内容不存在'],
  ['no article', { code: 200, news: null }, '内容不存在'],
  ['a refusal', { code: 404, message: '这篇早报已下架' }, '点击重试'],
])('%s ends the waiting', async (_, answer, text) => {
  const app = await openApp('NewsDetail', { id: 5 }, { keys: signedIn, answers: { [ARTICLE]: answer } });
  await screen.findByText(text);
  expect(notes.get().busy).toBeUndefined();
  // With no article to act on, the press must not send anything.
  await tap('赞同');
  expect(app.sent(LIKE)).toEqual([]);
});

test('who waits for long is told so no more', async () => {
  const timers = jest.spyOn(globalThis, 'setTimeout');
  // This promise never settles, so only the timer can end the note.
  await openApp('NewsDetail', { id: 5 }, { answers: { [ARTICLE]: () => new Promise<object>(() => {}) } });
  await waitFor(() => expect(notes.get().busy?.data).toBe('加载中'));
  // Picks the timer out by its 10,000 ms and calls it by hand instead of waiting. The callback is
  // taken before `mockRestore`, which clears the recorded calls.
  const [endNote] = timers.mock.calls.find(([, time]) => time === 10_000)!;
  timers.mockRestore();
  await act(async () => endNote());
  expect(notes.get().busy).toBeUndefined();
  // Only the note ends; the screen itself still shows that it is loading.
  screen.getByLabelText('加载中');
});
