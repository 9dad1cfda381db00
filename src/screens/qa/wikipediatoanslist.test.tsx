/*
 * Drives the question list of the staff through the whole app with scripted replies, for two
 * roles: an assistant who deletes and restores, and a professor who can do neither. Each test
 * starts at `open`, presses what a user would press, then checks toasts, alerts, the route or the
 * rows on the screen. The first test also checks the form fields that went out.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { openApp, signedIn } from '@/testing/app';
import { press } from '@/testing/press';

const LIST = 'api/Askbaike/answerList';
const SET = 'api/Askbaike/setAsk';

/**
 * `answers` is spread after the default list reply, so a test that brings its own `LIST` entry
 * replaces it. `row` adds fields to the single question, id 5.
 */
const open = (user_type: number, answers: object = {}, row: object = {}) =>
  openApp(
    'wikipediatoanslist',
    { taid: 7 },
    {
      keys: signedIn,
      answers: {
        [LIST]: { code: 200, data: { list: [{ id: 5, question: '为什么要养阳？', ...row }], userInfo: { user_type } } },
        ...answers,
      },
    },
  );

test('an assistant deletes with a reason, which stays for the next time, and restores', async () => {
  let refused = true;
  const app = await open(1, { [SET]: () => (refused ? { code: 500, message: '请稍后' } : { code: 200 }) });
  await press('删除');
  fireEvent.changeText(screen.getByLabelText('请描述删除原因...'), ' ');
  await press('提交');
  expect(app.toasts()).toEqual(['请描述删除原因！']);

  fireEvent.changeText(screen.getByLabelText('请描述删除原因...'), ' 重复 ');
  for (const toast of ['请稍后', '删除成功！']) {
    // Two presses in each round must still lead to one request: the check on `SET` below finds two
    // deletions for two rounds.
    await press('提交');
    await press('提交');
    expect(app.alert()).toEqual({
      title: '提示',
      message: '删除之后在待回答列表中将不在显示，是否继续？',
      buttons: ['取消', '确认'],
    });
    await app.pressAlert('确认');
    await waitFor(() => expect(app.toasts().at(-1)).toBe(toast));
    refused = false;
  }
  await waitFor(() => expect(screen.queryByText('提交')).toBeNull());
  await press('删除');
  expect(screen.getByDisplayValue(' 重复 ')).toBeOnTheScreen();
  await act(async () => fireEvent.press(screen.getByLabelText('关闭')));

  await press('已删除');
  await press('还原');
  await app.pressAlert('确认');
  await waitFor(() => expect(app.toasts().at(-1)).toBe('还原成功！'));
  const sent = (del_reason: string) => [
    ['askid', '5'],
    ['operate', '1'],
    ['del_reason', del_reason],
  ];
  expect(app.sent(SET).map(({ fields }) => fields)).toEqual([sent(' 重复 '), sent(' 重复 '), sent('')]);
  // First load, reload after the deletion that succeeded, opening of 已删除, reload after restoring.
  // The refused deletion adds no load.
  expect(app.sent(LIST).map(({ fields }) => Object.fromEntries(fields).is_del)).toEqual(['0', '0', '1', '1']);
});

test('a question that is restored while 待回答 opens is there', async () => {
  // Replaced once the `SET` request goes out; calling it then lets that request succeed at a
  // chosen moment.
  let restore = () => {};
  let question = '等着的';
  const app = await open(1, {
    [LIST]: () => ({ code: 200, data: { list: [{ id: 6, question }], userInfo: { user_type: 1 } } }),
    [SET]: () => new Promise(done => (restore = () => done({ code: 200 }))),
  });
  await press('已删除');
  await press('还原');
  await app.pressAlert('确认');
  await press('待回答');
  await screen.findByText('等着的');
  question = '还原的';
  await act(async () => restore());
  expect(await screen.findByText('还原的')).toBeOnTheScreen();
});

test('a professor only answers', async () => {
  const app = await open(4, {}, { labels: ['#睡眠'] });
  await press('#睡眠');
  expect([app.currentRoute(), app.currentParams()]).toEqual(['SearchList', { content: '#睡眠', type: 2 }]);
  await act(async () => fireEvent.press(screen.getByLabelText('返回')));
  // Keeps the texts that are found, so an empty array means that neither the tabs nor the delete
  // button is there.
  expect(['待回答', '删除'].filter(text => screen.queryByText(text))).toEqual([]);
  await press('为什么要养阳？');
  expect(app.currentParams()).toMatchObject({ askid: 5, is_professor: 1 });
});
