/*
 * Checks the page of a case article in the running app, with the web view's callbacks called by
 * hand. The first tests follow the wait for the article's height, which holds back the comments
 * and shows a loading note; the later ones cover pages without an article, leaving early, and
 * sharing. The loading note is read from the notes store, which lies outside the screen.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { WebView } from 'react-native-webview';

import { notes } from '@/base/notes';
import { goBack } from '@/services/navigation';
import { openApp, signedIn } from '@/testing/app';
import { press } from '@/testing/press';

import type { RouteParams } from '@/services/routeTypes';

const POST = 'api/Topic/topicInfo';
const COMMENTS = 'api/Topic/commentListNew2';
const SHARE = 'api/Topic/share';
const URL = 'https://a.example/case';

/**
 * note_type 4 makes this a case; the sharing tests put another type in its place.
 */
const info = { id: 31, note_type: 4, nickname: '顾怀仁', content: '入睡困难三年', is_like: 0, likenums: 1 };
const comments = [{ id: 70, nickname: '林晚', content: '学到了', likenums: 0 }];

/**
 * Waits only for the footer, which is there before the article has its height, so a test can still
 * look at the time of waiting. Answers given by a test replace the default ones for the same path.
 */
async function open(
  params: RouteParams['ConsiliaWeb'] | undefined,
  answers: Record<string, object> = {},
  keys = signedIn,
) {
  const app = await openApp('ConsiliaWeb', params, {
    keys,
    answers: { [POST]: { code: 200, data: { info } }, [COMMENTS]: { code: 200, data: { comments } }, ...answers },
  });
  await screen.findByText('我要评论');
  return app;
}

/** Below the article and what is said about it. */
const share = () => act(async () => void fireEvent.press(screen.getAllByText('分享').at(-1)!));
/**
 * Looks the web view up anew at each call, since its props change between renders. It throws when
 * there is no web view.
 */
const page = () => screen.UNSAFE_getByType(WebView).props;
const report = (height: number) =>
  act(async () => page().onMessage({ nativeEvent: { data: String(height), url: URL } }));

test('the comments follow once the article has its height', async () => {
  // The spaces around the address are trimmed before the page is loaded.
  await open({ id: 31, url: `  ${URL} ` });
  await waitFor(() => expect(page().source.uri).toBe(URL));
  // A height of 1 does not count as laid out: the loading note stays and the comments are still
  // held back. The 300 below ends both.
  await report(1);
  expect([notes.get().busy?.data, screen.queryByText('学到了')]).toEqual(['加载中', null]);
  await report(300);
  expect(await screen.findByText('学到了')).toBeOnTheScreen();
  expect(notes.get().busy).toBeUndefined();
  // Nothing can be reported here.
  expect(screen.queryByLabelText('更多')).toBeNull();
});

test('an article that tells no height scrolls by itself, and nobody waits for it any longer', async () => {
  await open({ id: 31, url: URL });
  await waitFor(() => expect(page().scrollEnabled).toBe(false));
  // Fake timers start only once the page stands, so that the timer begun by onLoadEnd is the one
  // moved on. 2100 ms are enough for the page to give up on a height.
  jest.useFakeTimers();
  await act(async () => page().onLoadEnd());
  await act(() => jest.advanceTimersByTimeAsync(2100));
  jest.useRealTimers();
  expect([page().scrollEnabled, notes.get().busy]).toEqual([true, undefined]);
  expect(await screen.findByText('学到了')).toBeOnTheScreen();
});

test.each<[string, RouteParams['ConsiliaWeb'] | undefined, object, string]>([
  ['an address of another kind', { id: 31, url: 'HTTPS://a.example' }, {}, '学到了'],
  ['no answer about the post', { id: 31, url: URL }, { [POST]: { code: 500, message: '稍后再试' } }, '稍后再试'],
  ['no post', undefined, {}, '内容不存在'],
])('with %s there is no article, and no waiting', async (_, params, answers, text) => {
  const app = await open(params, answers as Record<string, object>);
  expect(await screen.findByText(text)).toBeOnTheScreen();
  expect([screen.UNSAFE_queryByType(WebView), notes.get().busy]).toEqual([null, undefined]);
  // A post that is named shows its comments even if the post itself could not be read.
  if (params) return expect(screen.getByText('学到了')).toBeOnTheScreen();
  // Nor can anything be written there.
  await press('我要评论');
  // Without an id neither the post nor the comments are asked for, and the press opens no field to
  // write in.
  expect([...app.sent(POST), ...app.sent(COMMENTS), ...screen.queryAllByText('发布')]).toEqual([]);
});

// The note must go with the screen, or it would stay over the one that follows.
test('whoever leaves early takes the waiting along', async () => {
  await open({ id: 31, url: URL });
  expect(notes.get().busy).toBeTruthy();
  await act(async () => goBack());
  await waitFor(() => expect(notes.get().busy).toBeUndefined());
});

// The last column counts the share requests: a case is sent to be counted and refused with a 500,
// while any other type is turned away before a request is made.
test.each([
  ['a case, which the academy does not count', 4, '稍后再试', 1],
  ['any other article', 1, '这篇文章暂不支持分享', 0],
])('%s is not shared', async (_, note_type, toast, requests) => {
  const post = { code: 200, data: { info: { ...info, note_type } } };
  const app = await open({ id: 31 }, { [POST]: post, [SHARE]: { code: 500, message: '稍后再试' } });
  await screen.findByText('学到了');
  await share();
  await waitFor(() => expect(app.toasts()).toEqual([toast]));
  expect([screen.queryByText('保存图片'), app.sent(SHARE).length]).toEqual([null, requests]);
});

test('a case is shared once the academy has counted it', async () => {
  await open({ id: 31 }, { [SHARE]: { code: 200 } });
  await screen.findByText('学到了');
  await share();
  expect(await screen.findByText('保存图片')).toBeOnTheScreen();
});
