/*
 * Runs the post form inside the whole app, with the picker, the uploads and the server's answers
 * replaced, and checks what is sent, what is told and what stays on the screen. `open` prepares
 * each test and returns ways to look at the result. The mock `upload` is shared and reset in
 * `open`, so replies for a single upload must be queued after that call.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { ossUpload, type Stored } from '@/services/ossUpload';
import { openApp, signedIn } from '@/testing/app';
import { press, tap } from '@/testing/press';

import type { Picked } from '@/platform/picker';

// Jest lifts this above the imports, so the form gets the mock too. Only `ossUpload` is replaced;
// the rest of the module stays real.
jest.mock('@/services/ossUpload', () => ({ ...jest.requireActual('@/services/ossUpload'), ossUpload: jest.fn() }));
const upload = jest.mocked(ossUpload);

const ADD = 'api/Topic/addTopic';
const INFO = 'api/Topic/topicInfo';
const LABELS = 'api/Asklist/labelList';

const write = (text: string) => fireEvent.changeText(screen.getByLabelText('写下您的内容...'), text);
const files = (count: number) => Array.from({ length: count }, (_, place) => ({ uri: `${place + 1}.jpg` }));
/**
 * The pattern takes one digit, enough for the nine pictures allowed. A tenth would not be counted,
 * which is why the first test also checks that the tile for adding is gone.
 */
const thumbnails = () => screen.queryAllByLabelText(/^图片\d$/).length;

type Opening = { picked?: Picked[] | Promise<Picked[]>; post?: object; answers?: Record<string, object> };

/**
 * `post` also chooses the mode: with it the form gets `topicid` 41 and an answer for `INFO`,
 * without it the form is for a new post.
 */
async function open({ picked = [], post, answers }: Opening = {}) {
  upload.mockReset().mockImplementation(async ({ uri }) => ({ path: uri, url: `https://stored/${uri}` }));
  const refresh = jest.fn();
  const app = await openApp(
    'topicnotes',
    { id: 7, is_note: 0, topicid: post && 41, refresh },
    {
      keys: signedIn,
      native: { 'Picker.pick': picked },
      answers: { [ADD]: { code: 200 }, ...(post && { [INFO]: { code: 200, data: { info: post } } }), ...answers },
    },
  );
  await screen.findByText('发表');
  // `published` is a function so that it counts what has been sent by the time of the call.
  return { ...app, refresh, published: () => app.sent(ADD).map(({ fields }) => Object.fromEntries(fields)) };
}

test('a post goes out once, with nine pictures and four labels at most, after a yes', async () => {
  const app = await open({ picked: files(12) });
  await tap('添加图片');
  expect([thumbnails(), screen.queryByLabelText('添加图片')]).toEqual([9, null]);
  // The fifth label is refused with a toast. The second press on 舌诊 takes it off again, so of four
  // labels three remain, sent below as '6,3,5'.
  for (const label of ['#打卡', '#药膳', '#舌诊', '#方歌', '#识草药', '#舌诊']) await press(label);
  write('  ');
  // A blank text stops the post before anything is uploaded.
  await press('发表');
  expect([app.toasts(), upload.mock.calls]).toEqual([['最多只能选择4个标签', '写下您需要展示发布的内容！'], []]);

  write(' 好茶 ');
  // Each round presses twice before it answers: after 取消 nothing may have gone out, and after 确定
  // the post goes out just once.
  for (const answer of ['取消', '确定']) {
    await press('发表');
    await press('发表');
    await waitFor(() => expect(app.alert().title).toBe('确认信息'));
    expect(app.alert()).toEqual({
      title: '确认信息',
      message: '请确认发布内容是否有误，发布后所有同学都可以看到哦！',
      buttons: ['取消', '确定'],
    });
    expect(app.published()).toEqual([]);
    await app.pressAlert(answer);
  }
  await waitFor(() => expect(app.currentRoute()).not.toBe('topicnotes'));
  // The text keeps its outer spaces: they are ignored only when testing whether something is
  // written.
  expect(app.sent(ADD).map(({ fields }) => fields)).toEqual([
    [
      ['tid', '7'],
      ['type', '0'],
      ['course_id', '0'],
      ['course', ''],
      ['content', ' 好茶 '],
      ['topicid', '0'],
      ['labels', '6,3,5'],
      ['note_type', '1'],
      ['photos', JSON.stringify(files(9).map(({ uri }) => `https://stored/${uri}`))],
    ],
  ]);
  // Nine uploads over both rounds, so no picture is stored twice because of the 取消.
  expect([upload.mock.calls.length, app.toasts().at(-1), app.refresh.mock.calls]).toEqual([
    9,
    '发表成功！',
    [[{ oper: 'add' }]],
  ]);
});

test('what could not be stored or published stays, and goes out with the next press', async () => {
  const refusal = { code: 500, message: '请稍后再发' };
  // The first publishing is refused and the second accepted.
  const replies = [refusal, { code: 200 }];
  // Keeps the promise's `resolve`, so the test decides when the album answers.
  let arrive = (_: Picked[]) => {};
  const picked = new Promise<Picked[]>(resolve => (arrive = resolve));
  const app = await open({ picked, answers: { [ADD]: () => replies.shift()! } });
  write('好茶');
  await tap('添加图片');
  // The first picture is stored and the second fails, as undefined stands for an upload that did
  // not succeed.
  upload.mockResolvedValueOnce({ path: '1.jpg', url: 'https://stored/1.jpg' }).mockResolvedValueOnce(undefined);
  await press('发表');
  // The photos are still on their way from the album at the press, and belong to the post all the same.
  await act(async () => arrive(files(3)));
  await waitFor(() => expect(app.toasts()).toEqual(['上传失败，请重试']));
  expect([app.alert().title, thumbnails(), screen.queryByDisplayValue('好茶')]).toEqual([
    undefined,
    3,
    expect.anything(),
  ]);

  for (const tries of [1, 2]) {
    await press('发表');
    await app.pressAlert('确定');
    await waitFor(() => expect(app.published()).toHaveLength(tries));
  }
  await waitFor(() => expect(app.currentRoute()).not.toBe('topicnotes'));
  // Picture 2 is tried again after its failure, and picture 3 not before that has succeeded. What
  // is stored is not uploaded again, not even after the refused publishing.
  expect(upload.mock.calls.map(([{ uri }]) => uri)).toEqual(['1.jpg', '2.jpg', '2.jpg', '3.jpg']);
  expect(app.refresh).toHaveBeenCalledTimes(1);
});

test('a post waits for its video, and does not go out without it', async () => {
  const app = await open({ picked: [{ uri: 'tea.mov', name: '泡茶.mov' }] });
  let arrive: (stored?: Stored) => void = () => {};
  // The promise's function runs at once, so `arrive` belongs to the newest upload. It has to be
  // called before the press that starts that upload.
  const onItsWay = () => upload.mockReturnValueOnce(new Promise(resolve => (arrive = resolve)));
  write('好茶');
  await press('视频');
  onItsWay();
  await tap('添加视频');
  await press('发表');
  await app.pressAlert('确定');
  await act(async () => arrive(undefined));
  await waitFor(() => expect(app.toasts()).toEqual(['上传失败，请重试']));
  expect([app.published(), screen.queryByText('泡茶.mov')]).toEqual([[], expect.anything()]);

  // The next press tries the failed video again, with no need to choose it anew.
  onItsWay();
  await press('发表');
  await app.pressAlert('确定');
  // The question has been answered, but nothing goes out until the video is stored.
  expect(app.published()).toEqual([]);
  await act(async () => arrive({ path: 'tea.mp4', url: 'https://stored/tea.mp4' }));
  await waitFor(() => expect(app.published()).toHaveLength(1));
  const [{ photos, ...sent }] = app.published();
  expect([photos, sent]).toEqual([
    undefined,
    expect.objectContaining({
      note_type: '3',
      videoId: '',
      videourl: 'https://stored/tea.mp4',
      video_img: expect.stringMatching(/^https?:.*\.jpg$/),
    }),
  ]);
});

const PHOTOS = ['Uploads/a.jpg', 'Uploads/b.jpg', 'Uploads/c.jpg'];

test('a changed post keeps its pictures but the one that was taken off', async () => {
  const label = { lable_id: 3, lable_name: '药膳' };
  const app = await open({ post: { id: 41, content: '好茶', photos: PHOTOS, note_type: '', label_list: [label] } });
  await tap('删除图片2');
  await press('#打卡');
  await press('发表');
  await app.pressAlert('确定');
  await waitFor(() => expect(app.currentRoute()).not.toBe('topicnotes'));
  // Pictures that were stored before go out with their paths unchanged, as JSON text, and without
  // an upload.
  const photos = JSON.stringify([PHOTOS[0], PHOTOS[2]]);
  expect(app.published()).toMatchObject([{ topicid: '41', labels: '3,6', note_type: '1', photos }]);
  expect(upload).not.toHaveBeenCalled();
  expect(app.refresh.mock.lastCall).toEqual([
    {
      ...{ oper: 'edit', topicid: 41, content: '好茶', photos, choosed: 1, videoId: 0, videourl: '', coverurl: '' },
      labels: [label, { lable_id: 6, lable_name: '打卡' }],
    },
  ]);
});

// A post of type 0 with a video goes out as '3'. A voice stays '2', and its photos and `videoId`
// are not sent.
test.each([
  [
    'a video',
    { note_type: 0, videoId: 'v1', video_url: 'a.mp4' },
    { note_type: '3', videoId: 'v1', videourl: 'a.mp4' },
  ],
  ['a voice', { note_type: 2, photos: PHOTOS, videoId: 'v1' }, { note_type: '2' }],
])('a changed post goes on being %s, also where there are no labels to choose from', async (_, post, kept) => {
  // The labels fail to load here, and the post can be published all the same.
  const app = await open({ post: { id: 41, content: '好茶', ...post }, answers: { [LABELS]: { code: 500 } } });
  await press('发表');
  await app.pressAlert('确定');
  await waitFor(() => expect(app.published()).toHaveLength(1));
  const [{ note_type, photos, videoId, videourl }] = app.published();
  expect({ note_type, photos, videoId, videourl }).toEqual({ photos: undefined, ...kept });
});
