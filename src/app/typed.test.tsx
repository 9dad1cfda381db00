/*
 * Follows typed words through what could lose them: a session that ends, going back while sending,
 * a jump to another tab, a broken connection. Two helpers bring the app to the point where a
 * message is sent or a comment is written; the tests then navigate and read the root stack and the
 * field. Names alone do not prove that a screen survived, since a rebuilt one has the same name,
 * so keys or the typed value are compared as well.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { settings } from '@/base/settings';
import { openApp, signedIn } from '@/testing/app';
import { press } from '@/testing/press';
import { goBack, navigate, navigationRef, openAbove, push } from '@/services/navigation';
import { getFetch } from '@/services/request';
import { enter, forgetSession, makeRoomFor } from '@/services/session';

const ADD = 'api/Topic/addTopic';
const LOGIN_AGAIN = { code: 4000, message: '请重新登录' };

const stack = () => navigationRef.getRootState()!.routes;
const names = () => stack().map(({ name }) => name);
const field = () => screen.findByLabelText('写下您的内容...');

/** Somebody writes to the professors and sends it. */
async function writeMessage(answer: object) {
  const app = await openApp(undefined, undefined, { keys: signedIn, answers: { [ADD]: answer } });
  await act(async () => push('AddLiuyanban', { id: 16 }));
  fireEvent.changeText(await field(), '老师好');
  await press('提交');
  // Sending has its own question; the request leaves after it is confirmed.
  await app.pressAlert('确定');
  return app;
}

// The form outlasts the sign-in in the first row only: the openid must match and nobody may have
// signed out in between.
test.each<[who: string, openid: string | undefined, signsOut: boolean, open: string[]]>([
  ['the same person', signedIn.userOpenid, false, ['Home', 'AddLiuyanban']],
  ['somebody else', 'another-openid', false, ['Home']],
  ['somebody unknown', undefined, false, ['Home']],
  ['after signing out the same person', signedIn.userOpenid, true, ['Home']],
])('a session ends while something is written, and %s signs in', async (_, openid, signsOut, open) => {
  const app = await writeMessage(LOGIN_AGAIN);
  await waitFor(() => expect(names()).toEqual(['Home', 'AddLiuyanban', 'Login']));
  // Whoever goes back and sends it once more hears the same again.
  await act(async () => goBack());
  await press('提交');
  await app.pressAlert('确定');
  // Hearing 4000 a second time gives one Login above the form again, not two.
  await waitFor(() => expect(names()).toEqual(['Home', 'AddLiuyanban', 'Login']));
  // Taken before signing in, to compare their keys with the stack afterwards.
  const [tabs, form] = stack();
  if (signsOut) await forgetSession();
  await act(async () => enter(await makeRoomFor(openid)));
  expect(names()).toEqual(open);
  // The tabs are new in every row, even for the same person. The form, where it stays, keeps its
  // key and with it the text.
  expect(stack()[0].key).not.toBe(tabs.key);
  if (open.length === 1) return;
  expect(stack()[1].key).toBe(form.key);
  expect((await field()).props.value).toBe('老师好');
});

test.each([
  ['Me', 'api/User/userCenter', ['Home'], 'Me'],
  ['Clock', 'api/Punch/punchIndex', ['Home', 'Clock'], 'ClockIndex'],
] as const)('a session that ends on the tab %s leads back to it', async (tab, path, open, front) => {
  let answer: object = LOGIN_AGAIN;
  const app = await openApp(tab, undefined, { keys: signedIn, answers: { [path]: () => answer } });
  await waitFor(() => expect(app.currentRoute()).toBe('Login'));
  // Changed before signing in, or the tab would hear 4000 again and lead back to Login.
  answer = { code: 200, data: {} };
  await act(async () => enter(await makeRoomFor(signedIn.userOpenid)));
  expect([names(), app.currentRoute()]).toEqual([open, front]);
});

test('whoever goes back while something is sent is asked, and the screen closes by itself without a question', async () => {
  // A placeholder until the request is made, when the promise puts its resolve here. That is why
  // the tests wait for the request before they call it.
  let answer = (_: object) => {};
  const app = await writeMessage(() => new Promise<object>(resolve => (answer = resolve)));
  await waitFor(() => expect(app.sent(ADD)).toHaveLength(1));
  await act(async () => goBack());
  expect(app.alert()).toMatchObject({ title: '正在发送，确定离开吗？', buttons: ['取消', '确定'] });
  await app.pressAlert('取消');
  expect(app.currentRoute()).toBe('AddLiuyanban');

  await act(async () => goBack());
  await act(async () => answer({ code: 200 }));
  await waitFor(() => expect(names()).toEqual(['Home']));
  // The question was still open: it was about a screen that has closed.
  await act(async () => push('settings'));
  await app.pressAlert('确定');
  // Agreeing to the outdated question must not close settings, which has nothing to do with it.
  expect(names()).toEqual(['Home', 'settings']);
});

test('whoever was asked, and whose words then failed to arrive, keeps them', async () => {
  let answer = (_: object) => {};
  const app = await writeMessage(() => new Promise<object>(resolve => (answer = resolve)));
  await waitFor(() => expect(app.sent(ADD)).toHaveLength(1));
  await act(async () => goBack());
  // The sending fails while the question is open. Agreeing to leave afterwards must not throw away
  // words that did not arrive.
  await act(async () => answer({ code: 500, message: '请稍后' }));
  await waitFor(() => expect(app.toasts()).toEqual(['请稍后']));
  await app.pressAlert('确定');
  expect(app.currentRoute()).toBe('AddLiuyanban');
});

/** Somebody writes a comment where one of these is pressed for it. */
async function writeComment(menu: string[], route: 'QDetail' | 'topicitem2', answers = {}) {
  const app = await openApp(undefined, undefined, { keys: signedIn, answers });
  await screen.findByText('岚舟问答');
  await act(async () => navigate(route, { id: 9002 } as never));
  for (const text of menu) {
    // Several posts can carry the same button; the first one is taken.
    const [button] = await screen.findAllByLabelText(text);
    await act(async () => void fireEvent.press(button));
  }
  await press('评论');
  fireEvent.changeText(comment(), '受教了');
  return app;
}
/**
 * Throws when the sheet is closed, so the test that expects it closed uses queryByLabelText
 * instead.
 */
const comment = () => screen.getByLabelText('点赞是喜欢，评论是真爱');

test('the way back closes the sheet that is written in, and then the screen', async () => {
  const app = await writeComment([], 'QDetail');
  await act(async () => goBack());
  // The first way back is used up by the sheet: the route is unchanged and the field is gone.
  expect([app.currentRoute(), screen.queryByLabelText('点赞是喜欢，评论是真爱')]).toEqual(['QDetail', null]);
  await act(async () => goBack());
  expect(app.currentRoute()).toBe('Index');
});

test('whoever is led to a tab is asked before their words are lost with what lies above it', async () => {
  const app = await writeComment([], 'QDetail');
  await act(async () => push('settings'));
  // Teacher lies in Home at the bottom, so going there would drop settings and, below it, QDetail
  // with the comment.
  await act(async () => navigate('Teacher'));
  expect(app.alert().message).toBe('未保存的内容会丢失，确定离开吗？');
  await app.pressAlert('取消');
  expect(names()).toEqual(['Home', 'QDetail', 'settings']);
  await act(async () => goBack());
  expect(comment().props.value).toBe('受教了');
  await act(async () => navigate('Teacher'));
  await app.pressAlert('确定');
  expect([names(), app.currentRoute()]).toEqual([['Home'], 'Teacher']);
});

test('a comment on a tab is not lost unasked either; its own tab asks nothing, nor does what was left', async () => {
  const app = await writeComment(['点赞评论'], 'topicitem2');
  await act(async () => navigate('topicitem2'));
  // No title means no alert: asking for the tab that is already in front loses nothing.
  expect(app.alert().title).toBeUndefined();
  await act(async () => navigate('Teacher'));
  await app.pressAlert('取消');
  expect([app.currentRoute(), comment().props.value]).toEqual(['topicitem2', '受教了']);
  await act(async () => navigate('Teacher'));
  await app.pressAlert('确定');
  // The comment was given up with the last answer, so moving on from Teacher must not ask about it
  // again.
  await act(async () => navigate('Me'));
  expect(app.currentRoute()).toBe('Me');
});

test('a comment on a tab is still there when its person signs in again', async () => {
  const app = await writeComment(['点赞评论'], 'topicitem2', { 'api/Topic/comment': LOGIN_AGAIN });
  await press('发布');
  await waitFor(() => expect(app.currentRoute()).toBe('Login'));
  await act(async () => enter(await makeRoomFor(signedIn.userOpenid)));
  // The words are inside the tabs here, not in a screen above them, and must come through the same
  // sign-in.
  expect([app.currentRoute(), comment().props.value]).toEqual(['topicitem2', '受教了']);
});

test('a connection that breaks once more leaves what has been opened since, and is written in', async () => {
  const app = await openApp('MsgList', undefined, {
    keys: signedIn,
    answers: { 'api/Msg/msg_num': () => Response.error(), 'api/Sample/one': () => Response.error() },
  });
  await waitFor(() => expect(app.currentRoute()).toBe('NoNet'));
  await act(async () => openAbove('AddLiuyanban', { id: 16 }));
  fireEvent.changeText(await field(), '老师好');
  act(() => void getFetch(`${settings.server}api/Sample/one`));
  // The second NoNet goes on top. Returning to the first one would have removed the form between
  // them.
  await waitFor(() => expect(names()).toEqual(['Home', 'MsgList', 'NoNet', 'AddLiuyanban', 'NoNet']));
  await press('点击重试');
  // Retrying takes away the upper NoNet alone.
  expect(names()).toEqual(['Home', 'MsgList', 'NoNet', 'AddLiuyanban']);
  expect((await field()).props.value).toBe('老师好');
});
