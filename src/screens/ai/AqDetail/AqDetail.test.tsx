/*
 * Opens the answer screen with a stored question and a stubbed stream, then checks what is drawn,
 * what is saved and what becomes of the question. A stream may finish, break off, be refused,
 * demand a new sign-in or outlive the screen. The order of the awaits matters, as the tests step
 * in while an answer is still under way.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { getItem } from '@/platform/storage';
import { goBack } from '@/services/navigation';
import { openApp, signedIn } from '@/testing/app';
import { press } from '@/testing/press';

const STREAM = 'api/ai/getStreamResult';
const SAVE = 'api/ai/addAiResult';
const RELATED = { 'api/ai/getQuestionOther': { code: 200, data: { result: ['脉诊是什么？'] } } };

/** An answer that arrives byte by byte; without "[DONE]" at its end the connection breaks. */
const answer = (text: string) => () => {
  const bytes = new TextEncoder().encode(text);
  let at = 0;
  return new Response(
    new ReadableStream({
      pull(controller) {
        // Each pull hands over a single byte: `at` is read before `++at` raises it, so the first
        // slice is 0 to 1. A Chinese character takes three bytes in UTF-8 and thus arrives in
        // pieces, which the reader has to join.
        if (at < bytes.length) controller.enqueue(bytes.slice(at, ++at));
        else if (text.endsWith('[DONE]')) controller.close();
        else controller.error(new TypeError('Network request failed'));
      },
    }),
  );
};

/**
 * The question reaches the screen through the stored `aqcontent`, not through the route's
 * parameters.
 */
const ask = (answers: object, refresh = jest.fn()) =>
  openApp(
    'AqDetail',
    { aq: 1, refresh },
    { keys: { ...signedIn, aqcontent: '舌诊？' }, answers: { ...RELATED, ...answers } },
  );

test('an answer is drawn, saved, and followed by further questions', async () => {
  // The empty `data:` event parts two blocks, as the two paragraphs in the saved HTML show.
  const app = await ask({ [STREAM]: answer('data: 看**舌质**\n\ndata: \n\ndata: 看舌苔\n\ndata: [DONE]') });
  expect(await screen.findByText('舌质')).toBeOnTheScreen();
  expect(await screen.findByText('看舌苔')).toBeOnTheScreen();
  expect(await screen.findByText('内容由AI生成仅供参考学习')).toBeOnTheScreen();
  expect(app.sent(STREAM)[0].fields).toEqual([['prompt', '舌诊？']]);
  expect(app.sent(SAVE)[0].fields).toEqual([
    ['title', '舌诊？'],
    ['content', '<p>看<strong>舌质</strong></p>\n<p>看舌苔</p>\n'],
  ]);
  // The stored question goes once its answer is complete; a broken answer must leave it in place,
  // as the next test checks.
  await waitFor(async () => expect(await getItem('aqcontent')).toBeFalsy());

  await press('脉诊是什么？');
  await waitFor(() => expect(app.sent(SAVE)).toHaveLength(2));
  // Blank input is no question, so the list of requests below must still end with the suggested
  // one.
  fireEvent.changeText(screen.getByLabelText('请输入您的问题'), '  ');
  fireEvent(screen.getByLabelText('请输入您的问题'), 'focus');
  await press('发送');
  expect(app.sent(STREAM).map(({ fields }) => fields[0][1])).toEqual(['舌诊？', '脉诊是什么？']);
});

test('a broken connection says so, keeps what came, and gives the question back', async () => {
  // The stream breaks in the middle of the second block, after the first one is complete.
  const app = await ask({ [STREAM]: answer('data: 看舌质\n\ndata: \n\ndata: 看舌') });
  expect(await screen.findByText('请求失败，请重试')).toBeOnTheScreen();
  expect(screen.getByText('看舌质')).toBeOnTheScreen();
  expect(app.toasts()).toContain('请求失败，请重试');
  // A partial answer is neither saved nor followed by the offer to learn more, and its question
  // stays in storage.
  expect([app.sent(SAVE).length, screen.queryByText('系统学习'), await getItem('aqcontent')]).toEqual([
    0,
    null,
    '舌诊？',
  ]);
  // Nothing has been typed since, so the second identical request proves that the question was put
  // back into the field.
  await press('发送');
  await waitFor(() => expect(app.sent(STREAM).map(({ fields }) => fields[0][1])).toEqual(['舌诊？', '舌诊？']));
});

// The first row has a readable body under status 500, and that text must not be drawn. The second
// is an ordinary reply that carries a refusal.
test.each([
  ['an error', () => new Response('data: 坏\n\ndata: \n\n', { status: 500 })],
  ['a refusal', { code: 500, message: '忙' }],
])('%s in place of an answer is none', async (_, reply) => {
  const app = await ask({ [STREAM]: reply });
  expect(await screen.findByText('请求失败，请重试')).toBeOnTheScreen();
  expect([app.sent(SAVE).length, screen.queryByText('坏')]).toEqual([0, null]);
});

test('whoever has to sign in again is led there, and finds the question in the field', async () => {
  const app = await ask({ [STREAM]: { code: 4000, message: '请登录' } });
  await waitFor(() => expect(app.currentRoute()).toBe('Login'));
  await act(async () => goBack());
  expect(screen.getByDisplayValue('舌诊？')).toBeOnTheScreen();
  // Being sent to sign in does not count as a failed answer: neither the message nor a toast may
  // appear.
  expect([screen.queryByText('请求失败，请重试'), app.toasts()]).toEqual([null, []]);
});

test('whoever goes back too early hears when the answer is saved', async () => {
  // Replaced once the request has been made. Waiting for the thinking note before leaving makes
  // sure that the later call releases the real answer.
  let goOn = () => {};
  const whole = answer('data: 看舌质\n\ndata: [DONE]');
  const refresh = jest.fn();
  const app = await ask({ [STREAM]: () => new Promise(resolve => (goOn = () => resolve(whole()))) }, refresh);
  await screen.findByText('正在思考中...');
  await act(async () => fireEvent.press(screen.getByLabelText('返回')));
  // Leaving calls `refresh` once, before there is an answer; the second call follows when the
  // answer arrives and is saved without the screen.
  expect([app.currentRoute(), refresh.mock.calls.length]).toEqual(['Index', 1]);
  await act(async () => goOn());
  await waitFor(() => expect(refresh).toHaveBeenCalledTimes(2));
  expect(app.sent(SAVE)).toHaveLength(1);
});

// The script goes together with its content, while the unknown tag `x` loses only its form and
// keeps its text. The link's text stays too, but pressing it must lead nowhere.
test('of the HTML in an answer only text and its form is drawn', async () => {
  const html = '甲<script>alert(1)</script><x onclick="alert(2)">乙</x><a href="javascript:alert(3)">丙</a>';
  const app = await ask({ [STREAM]: answer(`data: ${html}\n\ndata: [DONE]`) });
  const shown = await screen.findByText('甲乙丙');
  fireEvent.press(screen.getByText('丙'));
  expect(shown).toBeOnTheScreen();
  expect([screen.queryByText(/alert/), app.currentRoute()]).toEqual([null, 'AqDetail']);
});
