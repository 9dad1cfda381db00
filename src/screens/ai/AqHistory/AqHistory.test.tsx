/*
 * Runs the history screen within the whole app, with prepared replies in place of the server. The
 * tests press, scroll and go back as a user would, then look at the requests sent, the current
 * route and the rows or web page shown. Where replies are taken from a list, their order is the
 * order of the requests, so one request more or less shifts everything after it.
 */
import { FlatList } from 'react-native';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { WebView } from 'react-native-webview';

import { getItem } from '@/platform/storage';
import { emit } from '@/services/events';
import { goBack } from '@/services/navigation';
import { openApp, signedIn } from '@/testing/app';

const LIST = 'api/ai/getAiList';
const press = (name: string) => act(async () => fireEvent.press(await screen.findByRole('button', { name })));

/**
 * Answers with consecutive ids: from 5 with a count of 5 gives 5 to 9.
 */
const answers = (from: number, count: number) => ({
  code: 200,
  data: {
    list: Array.from({ length: count }, (_, index) => ({
      id: from + index,
      question: `问${from + index}`,
      airesult: '<p>答</p>',
    })),
  },
});
const open = (list: object) => openApp('AqHistory', undefined, { keys: signedIn, answers: { [LIST]: list } });
/**
 * Calls the list's handler directly, as nothing is really scrolled in a test.
 */
const reachEnd = () => act(async () => screen.UNSAFE_getByType(FlatList).props.onEndReached());

test('a question is handed over, and the history is read anew after it', async () => {
  const app = await open(answers(1, 1));
  await screen.findByText('问1');
  const field = screen.getByLabelText('请输入您的问题');
  fireEvent.changeText(field, '  ');
  await press('发送');
  // Spaces alone bring up the button, but are refused and don't leave the screen.
  expect([app.alert().message, app.currentRoute()]).toEqual(['请输入您的问题后再点发送', 'AqHistory']);
  fireEvent.changeText(field, ' 舌诊？\n');
  await press('发送');
  expect([await getItem('aqcontent'), app.currentRoute()]).toEqual(['舌诊？', 'AqDetail']);

  await act(async () => goBack());
  // Going back this way passes by the answer screen's own handler, so no refresh is asked for. The
  // button used below does call it, which makes the second request.
  expect(app.sent(LIST)).toHaveLength(1);
  fireEvent.changeText(field, '脉诊？');
  await press('发送');
  await press('返回');
  await waitFor(() => expect(app.sent(LIST)).toHaveLength(2));
});

test('pages follow until a short one, without what a new question pushed down; one that fails is told, and asked for again', async () => {
  // In order: page 1, a broken connection, a refusal, page 2 and an empty page 3. Page 2 begins
  // with id 5 again, as if a new question had moved the rows down by one.
  const replies = [answers(1, 5), Response.error(), { code: 500, message: '忙' }, answers(5, 5), answers(10, 0)];
  const app = await open(() => replies.shift()!);
  await screen.findByText('问1');
  await reachEnd();
  await waitFor(() => expect(app.currentRoute()).toBe('NoNet'));
  await act(async () => goBack());
  await waitFor(() => expect(app.alert()).toMatchObject({ title: '错误', message: '获取数据失败' }));
  // These four meet the refusal, page 2, the empty page and then nothing: after an empty page no
  // further request may go out.
  for (let times = 0; times < 4; times++) await reachEnd();
  // The first field sent is the page number. It stays at 2 until that page has been read.
  expect(app.sent(LIST).map(({ fields }) => fields[0][1])).toEqual(['1', '2', '2', '2', '3']);
  // Id 5 came twice and stands here once.
  expect(screen.UNSAFE_getByType(FlatList).props.data.map(({ id }: { id: number }) => id)).toEqual([
    1, 2, 3, 4, 5, 6, 7, 8, 9,
  ]);
  expect(app.toasts()).not.toContain('忙');
});

test('a history that nobody has read is not called empty, and is read after signing in again', async () => {
  const replies = [{ code: 4000 }, answers(1, 1)];
  const app = await open(() => replies.shift()!);
  await waitFor(() => expect(app.currentRoute()).toBe('Login'));
  await act(async () => goBack());
  // The failed first reading offers another try; the words for an empty history would be untrue.
  expect([screen.getByText('点击重试'), screen.queryByText('暂无信息')]).toEqual([expect.anything(), null]);
  await act(async () => emit('signedInAgain', undefined));
  expect(await screen.findByText('问1')).toBeOnTheScreen();
});

test('a saved answer runs no script and leads nowhere by itself', async () => {
  const airesult = '<meta http-equiv="refresh" content="0;url=https://a.cn"><script>location = "tel:1"</script>';
  await open({ code: 200, data: { list: [{ id: 1, question: '问1', airesult }] } });
  await screen.findByText('问1');
  const page: string = screen.UNSAFE_getByType(WebView).props.source.html;
  // The policy must be the first thing in the head, since one given in a meta tag doesn't govern
  // what stands before it.
  expect(page).toMatch(/^[^]*<head><meta http-equiv="Content-Security-Policy" content="script-src 'nonce-\w+';/);
  expect(page.split('<body>')[1]).not.toContain('<meta');
});

test('an answer is as high as its page, and is measured anew after a refresh', async () => {
  await open(answers(1, 1));
  await screen.findByText('问1');
  // Plays a message that the page inside the web view would post.
  const tell = (data: string) =>
    act(async () => screen.UNSAFE_getByType(WebView).props.onMessage({ nativeEvent: { data, url: 'about:blank' } }));
  const height = () => screen.UNSAFE_getByType(WebView).parent!.parent!.props.style.height;
  expect(screen.UNSAFE_getByType(WebView).props.source.html).toContain('<body><p>答</p></body>');
  await tell('{"type":"height","height":240.2}');
  await tell('{"type":"height","height":0}');
  await tell('{"type":"width","height":900}');
  // 240.2 is rounded up to 241, so that nothing is cut off. The height of 0 and the message of
  // another type have changed nothing.
  expect(height()).toBe(241);
  await act(async () => screen.UNSAFE_getByType(FlatList).props.refreshControl.props.onRefresh());
  // Back at the starting height: the 241 belonged to the list before the refresh.
  await waitFor(() => expect(height()).toBe(1));
});
