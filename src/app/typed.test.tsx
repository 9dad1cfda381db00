import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { openApp, signedIn } from '@/testing/app';
import { press } from '@/testing/press';
import { goBack, navigationRef, push } from '@/services/navigation';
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
  await app.pressAlert('确定');
  return app;
}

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
  await waitFor(() => expect(names()).toEqual(['Home', 'AddLiuyanban', 'Login']));
  const [tabs, form] = stack();
  if (signsOut) await forgetSession();
  await act(async () => enter(await makeRoomFor(openid)));
  expect(names()).toEqual(open);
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
  answer = { code: 200, data: {} };
  await act(async () => enter(await makeRoomFor(signedIn.userOpenid)));
  expect([names(), app.currentRoute()]).toEqual([open, front]);
});

test('whoever goes back while something is sent is asked, and the screen closes by itself without a question', async () => {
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
  expect(names()).toEqual(['Home', 'settings']);
});

test('whoever was asked, and whose words then failed to arrive, keeps them', async () => {
  let answer = (_: object) => {};
  const app = await writeMessage(() => new Promise<object>(resolve => (answer = resolve)));
  await waitFor(() => expect(app.sent(ADD)).toHaveLength(1));
  await act(async () => goBack());
  await act(async () => answer({ code: 500, message: '请稍后' }));
  await waitFor(() => expect(app.toasts()).toEqual(['请稍后']));
  await app.pressAlert('确定');
  expect(app.currentRoute()).toBe('AddLiuyanban');
});
