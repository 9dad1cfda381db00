import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { ossUpload } from '@/services/ossUpload';
import { openApp, signedIn } from '@/testing/app';
import { press, tap } from '@/testing/press';
import { countdownText } from './countdown';

jest.mock('@/services/ossUpload', () => ({ ossUpload: jest.fn() }));
const upload = jest.mocked(ossUpload);

const INFO = 'api/Askbaike/answer_info';
const ANSWER = 'api/Askbaike/answer';

const ask = {
  id: 5,
  question: '为什么要养阳？',
  courseid: 101,
  chapterid: 2,
  labels: ['#睡眠', '方剂'],
  answer_type: 0,
};
const row = { id: 5, question: ask.question };

const write = (text: string) => fireEvent.changeText(screen.getByLabelText('请描述你的回答...'), text);

/** From the list of what waits, as a professor or an assistant. */
async function open({ asked = {}, user_type = 4, answer = { code: 200 } as object } = {}) {
  upload.mockReset().mockImplementation(async ({ uri }) => ({ path: uri, url: `https://stored/${uri}` }));
  const waiting = [row];
  const app = await openApp(
    'wikipediatoanslist',
    { taid: 7 },
    {
      keys: signedIn,
      native: { 'Picker.pick': [{ uri: 'a' }, { uri: 'b' }] },
      answers: {
        // Waits once; whoever asks later finds it answered.
        'api/Askbaike/answerList': () => ({ code: 200, data: { list: waiting.splice(0), userInfo: { user_type } } }),
        [INFO]: { code: 200, data: { ask: { ...ask, ...asked } } },
        [ANSWER]: answer,
      },
    },
  );
  await press(ask.question);
  await screen.findByText('发表');
  return app;
}

test('pictures are stored before the text is checked, and never twice; the answer then leaves the list', async () => {
  const app = await open({ asked: { answer_photos: ['Uploads/old.jpg'] } });
  await screen.findByText(/^《.+》-/);
  await tap('添加图片');
  await press('发表');
  await waitFor(() => expect(app.toasts()).toEqual(['请描述你的回答！']));

  write(' 养的是生发之气。');
  await tap('删除标签#睡眠');
  for (const choice of ['取消', '确定']) {
    await press('发表');
    await press('发表');
    expect(app.alert()).toEqual({ title: '确认信息', message: '请确认发布吗？', buttons: ['取消', '确定'] });
    expect(app.sent(ANSWER)).toHaveLength(0);
    await app.pressAlert(choice);
  }
  await waitFor(() => expect(app.currentRoute()).toBe('wikipediahaveans'));
  expect(upload).toHaveBeenCalledTimes(2);
  expect(app.sent(ANSWER).map(({ fields }) => fields)).toEqual([
    [
      ['askId', '5'],
      ['courseid', '101'],
      ['chapterid', '2'],
      ['answer', ' 养的是生发之气。'],
      ['labels', '["方剂"]'],
      ['answer_photos', '["Uploads/old.jpg","https://stored/a","https://stored/b"]'],
      ['answer_type', '0'],
      ['type', '0'],
      ['answer_voices', ''],
      ['is_draft', '0'],
    ],
  ]);
  await tap('返回');
  expect(await screen.findByText('暂无信息')).toBeOnTheScreen();
  expect(app.currentRoute()).toBe('wikipediatoanslist');
});

test('a picture or an answer that is refused costs nothing of the form', async () => {
  const app = await open({ answer: { code: 500, message: '请稍后' } });
  await tap('添加图片');
  write('写了很久');
  upload.mockResolvedValueOnce(undefined);
  await press('发表');
  expect(app.alert().title).toBeUndefined();
  await press('发表');
  await app.pressAlert('确定');
  await waitFor(() => expect(app.toasts()).toContain('请稍后'));
  expect(screen.getByDisplayValue('写了很久')).toBeOnTheScreen();
  expect(screen.getByLabelText('图片2')).toBeOnTheScreen();
});

test.each([
  ['rests until it is sent', true],
  ['is dropped with the screen', false],
])('an answer whose pictures are going out %s', async (_, stays) => {
  const app = await open();
  await tap('添加图片');
  let stored: (() => void) | undefined;
  upload.mockImplementation(({ uri }) => new Promise(done => (stored = () => done({ path: uri, url: uri }))));
  write('写好了');
  await press('发表');
  await tap(stays ? '删除标签#睡眠' : '返回');
  if (!stays) await app.pressAlert('确定');
  for (const time of [1, 2]) {
    await waitFor(() => expect(upload).toHaveBeenCalledTimes(time));
    await act(async () => stored!());
  }
  if (!stays) return expect(app.alert().title).toBe('正在发送，确定离开吗？');
  await app.pressAlert('确定');
  await waitFor(() => expect(app.sent(ANSWER)[0].fields).toContainEqual(['labels', '["睡眠","方剂"]']));
});

test.each([
  ['without a recording', [], ['请添加音频文件！']],
  ['with one', [{ url: 'a.mp3', duration: 3 }], []],
])('a professor answers by voice %s', async (_, answer_voices, toasts) => {
  const app = await open({ asked: { answer_voices } });
  write('不发的文字');
  await press('语音回复');
  await press('发表');
  expect(app.toasts()).toEqual(toasts);
  if (toasts.length) return;
  await app.pressAlert('确定');
  const sent = Object.fromEntries(app.sent(ANSWER)[0].fields);
  expect(sent).toMatchObject({ answer: '', answer_type: '1', answer_voices: JSON.stringify(answer_voices) });
});

test('labels are chosen from those of the academy, four at most', async () => {
  const app = await open({ user_type: 1, asked: { labels: ['睡眠', '#方剂'] } });
  expect(screen.queryByText('回复方式：')).toBeNull();
  await press('选择标签');
  // A held name with a hash of its own is none of the academy's.
  for (const name of ['#舌诊', '#脉诊', '#方剂', '#体质', '#脉诊']) await press(name);
  expect(app.toasts()).toEqual(['最多只能选择4个标签']);
  await press('确定');
  expect(['睡眠', '舌诊', '方剂', '脉诊', '体质'].filter(name => screen.queryByText(name))).toEqual([
    '睡眠',
    '舌诊',
    '方剂',
  ]);
});

test.each([
  [3661, ' 剩余01时01分01秒将付款退还至学友账户'],
  [90061, ' 剩余01天01时01分01秒将付款退还至学友账户'],
  [100 * 86400, ' 剩余100天00时00分00秒将付款退还至学友账户'],
])('%d seconds', (seconds, text) => expect(countdownText(seconds)).toBe(text));

test('the band shows all zeros for a second, and goes', async () => {
  jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate'] });
  await open({ asked: { count_down: 1 } });
  const band = () => screen.queryByText(/将付款退还至学友账户$/)?.props.children;
  const shown = [band()];
  for (let second = 0; second < 2; second++) {
    await act(async () => void jest.advanceTimersByTime(1000));
    shown.push(band());
  }
  jest.useRealTimers();
  expect(shown).toEqual([countdownText(1), countdownText(0), undefined]);
});
