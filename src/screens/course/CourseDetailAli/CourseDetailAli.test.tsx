/*
 * Runs the course page in the whole app, with a fake player and canned server answers. The tests
 * play the part of the native player by telling its events, then check the commands it was sent,
 * the study records that reached the server, and what is on the screen. `openCourse` brings the
 * page to the point where its video has been asked to prepare; from there a test has to tell
 * `onPrepared` itself.
 */
import { Alert } from 'react-native';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { emit } from '@/services/events';
import { goBack, openRoute } from '@/services/navigation';
import { settings } from '@/base/settings';
import { openApp, signedIn } from '@/testing/app';
import { player } from '@/testing/player';

// Puts the fake where the app imports the native player, so that the page and the tests deal with
// the same `player`.
jest.mock('@/platform/aliPlayer', () => jest.requireActual('@/testing/player'));

const RECORD = 'api/index/studyRecord';

/**
 * The ids show up again in the leave, the file names and the records, so an expectation such as
 * `leave-2` tells which chapter was meant.
 */
const chapters = [1, 2, 3].map(id => ({
  id,
  name: `第${id}讲`,
  vid: `v${id}`,
  video_url: `https://vod.a.cn/${id}.mp4`,
  desc_list: [],
}));

/** Opens a course whose record differs from this one. */
async function openCourse(fields: object = {}, keys: Record<string, string> = signedIn, answers = {}) {
  // Unless a test says otherwise, the course is bought and was left in chapter 2 at 125 seconds.
  // `fields` comes last and so wins over these.
  const data = {
    id: 7,
    name: '岐黄入门',
    is_buy: 1,
    typeId: 3,
    repeat_method: 1,
    study_chapter_id: 2,
    study_learn_time: 125,
    chapter_list: chapters,
    ...fields,
  };
  // The list of commands is shared by all tests in this file. It is emptied before the app opens,
  // as the wait below expects exactly one command.
  player.sent.length = 0;
  const app = await openApp(
    'CourseDetailAli',
    { id: 7, tabs_id: 2 },
    {
      keys,
      answers: {
        'api/Index/courseDetail': { code: 200, data },
        'api/Index/getVideoPlayAuth': ({ chapterId }: Record<string, string>) => ({
          code: 200,
          data: { playAuth: `leave-${chapterId}` },
        }),
        [RECORD]: { code: 200 },
        ...answers,
      },
    },
  );
  // Both waits are needed: the chapters can be on the screen before the player has been told
  // anything.
  await screen.findByText('第1讲');
  // It waits for the leave to play its video.
  await waitFor(() => expect(player.sent).toEqual([['prepare']]));
  return {
    ...app,
    // Joins what was sent into one line: course, chapter, whether the chapter was finished,
    // seconds. '7 2 0 130' is course 7, chapter 2, not finished, at 130 seconds.
    records: () => app.sent(RECORD).map(({ fields: sent }) => sent.map(([, value]) => value).join(' ')),
  };
}

/**
 * Takes seconds, as the records do, while the player counts in milliseconds: `at(130)` tells a
 * position of 130000 in a video of 600000.
 */
const at = (seconds: number, duration = 600) =>
  player.tell('onProgress', { position: seconds * 1000, duration: duration * 1000 });

// Follows one chapter from the resumed place to its end.
test('a course goes on where the learner stopped, and tells how far they get', async () => {
  const { records } = await openCourse();
  await waitFor(() => expect(player.view.playAuth).toBe('leave-2'));
  // The file is the chapter's, but the host differs from the one in `chapter_list`.
  expect(player.view.sourceUrl).toBe('https://video.a.cn/2.mp4');
  await player.tell('onPrepared', { duration: 600000 });
  // The 125 seconds of the course record, in milliseconds, and sought just once.
  expect(player.commands('seekTo')).toEqual([['seekTo', 125000]]);
  // Six reports make two records. 129.6, 130.2 and 130.4 lie around the same mark and give one for
  // 130; 135 gives none; 139.5 and 140.4 give one for 140.
  for (const second of [129.6, 130.2, 130.4, 135, 139.5, 140.4]) await at(second);
  // Its last seconds count as its end.
  await at(600);
  // Compares the whole list, so a record too many fails as well as a missing one.
  await waitFor(() => expect(records()).toEqual(['7 2 0 130', '7 2 0 140', '7 2 1 600']));
});

test('the end of a chapter is told once and leads to the next, after the last to the first', async () => {
  // Starts in the last chapter, so that the next one has to be the first.
  const { records } = await openCourse({ study_chapter_id: 3 });
  await player.tell('onPrepared', { duration: 107000 });
  await player.tell('onCompletion');
  // No progress was told here: the 107 seconds come from the duration given with `onPrepared`.
  await waitFor(() => expect(records()).toEqual(['7 3 1 107']));
  await waitFor(() => expect(player.view.sourceUrl).toBe('https://video.a.cn/1.mp4'));
  expect(screen.getByText('正在学习：第1讲')).toBeTruthy();
});

// After the press on chapter 3, the progress and the completion still belong to chapter 2. Reports
// count again from the next `onPrepared` on, so 300 leaves no record and 10 does.
test('what the player still tells of the last video does not count for the next', async () => {
  const { records } = await openCourse();
  await player.tell('onPrepared', { duration: 600000 });
  fireEvent.press(screen.getByText('第3讲'));
  await at(300);
  await player.tell('onCompletion');
  await player.tell('onPrepared', { duration: 600000 });
  await at(10);
  await waitFor(() => expect(records()).toEqual(['7 3 0 10']));
});

// With the same video behind both chapters there is nothing to load, and no `onPrepared` is told
// after the press. Progress has to count for chapter 2 all the same, which the second record
// shows.
test('two chapters of one video: the player goes to the place of the next and plays on', async () => {
  const [first, second] = chapters;
  const { records } = await openCourse({
    chapter_list: [first, { ...second, vid: first.vid, video_url: first.video_url }],
    study_chapter_id: 1,
  });
  await player.tell('onPrepared', { duration: 600000 });
  await at(300);
  // Emptied so that the next check sees the commands of the press alone.
  player.sent.length = 0;
  fireEvent.press(screen.getByText('第2讲'));
  expect(player.sent).toEqual([['seekTo', 0], ['start']]);
  await at(10);
  await waitFor(() => expect(records()).toEqual(['7 1 0 300', '7 2 0 10']));
});

// Two ways to the same end: with a single chapter the one after the last is itself, and with
// `repeat_method` 2 a chapter begins again although others follow.
test.each([
  ['one chapter', { chapter_list: chapters.slice(0, 1) }],
  ['chapters that repeat', { repeat_method: 2 }],
])('a course of %s begins it again', async (_, fields) => {
  await openCourse({ study_chapter_id: 1, study_learn_time: 0, ...fields });
  await player.tell('onPrepared', { duration: 107000 });
  await player.tell('onCompletion');
  expect(player.sent.slice(-2)).toEqual([['seekTo', 0], ['start']]);
});

// Chapter 2 ends and 3 follows by itself, bringing its slides. Chapter 4 has slides too, but they
// don't show as it has no video, and the mark in the list stays on chapter 3.
test('slides come up with their chapter, also when it follows by itself; a chapter without a video has none', async () => {
  const slides = [{ img: 'a.png', width: 4, height: 3 }];
  const [first, second, third] = chapters;
  await openCourse({
    chapter_list: [
      first,
      second,
      { ...third, desc_list: slides },
      { id: 4, name: '第4讲', vid: '', desc_list: slides },
    ],
  });
  await player.tell('onPrepared', { duration: 107000 });
  await player.tell('onCompletion');
  expect(await screen.findByLabelText('课件第1页')).toBeTruthy();

  fireEvent.press(screen.getByText('目录'));
  fireEvent.press(screen.getByText('第4讲'));
  expect(screen.queryByText('课件')).toBeNull();
  expect(screen.queryByText(/正在学习/)).toBeNull();
  expect(screen.getByRole('button', { name: '第3讲' }).props['aria-current']).toBe(true);
});

// The second `onPrepared` stands for the reload. The player has to go to the 300 seconds last
// told, not to the 125 that the course record still holds.
test('a video that loads anew after the phone was turned goes on where it was', async () => {
  await openCourse();
  await player.tell('onPrepared', { duration: 600000 });
  await at(300);
  // A press on the video comes first; the full-screen button is looked for after it.
  fireEvent.press(screen.getByTestId('video'));
  fireEvent.press(screen.getByLabelText('全屏'));
  // Drops the first seek, to 125000, which would otherwise be in the list too.
  player.sent.length = 0;
  await player.tell('onPrepared', { duration: 600000 });
  await waitFor(() => expect(player.commands('seekTo')).toEqual([['seekTo', 300000]]));
});

test('who has not bought the course is stopped once, and begins again', async () => {
  const app = await openCourse({ is_buy: 0, try_play: 3 });
  await player.tell('onPrepared', { duration: 600000 });
  // Three minutes of trial are 180 seconds, so both reports lie past the end. The second one must
  // not bring another alert.
  await at(181);
  await at(181.3);
  await waitFor(() =>
    expect(app.alert()).toEqual({
      title: '提示',
      message: '仅可试看3分钟，请点击预约试学联系学习顾问',
      buttons: ['取消', '确定'],
    }),
  );
  await app.pressAlert('取消');
  expect(player.sent.slice(-2)).toEqual([['seekTo', 0], ['start']]);
  // Watching a trial leaves no study record.
  expect(app.records()).toEqual([]);
});

// The end is told without any progress before it. `repeat_method` 2 would normally start the
// chapter again, so a missing `start` shows that the trial's limit comes first.
test('a trial that is dragged to its end is no finished chapter, and nothing plays behind the alert', async () => {
  const app = await openCourse({ is_buy: 0, try_play: 3, repeat_method: 2 });
  await player.tell('onPrepared', { duration: 600000 });
  player.sent.length = 0;
  await player.tell('onCompletion');
  await waitFor(() => expect(app.alert()).toMatchObject({ title: '提示' }));
  expect([app.records(), player.commands('start')]).toEqual([[], []]);
  expect(screen.getByText('正在学习：第2讲')).toBeTruthy();
});

test.each([
  ['目录', 1],
  // There the learner is where the alert would send them.
  ['预约试学', 0],
])('where nothing may be watched, a video stops at its beginning; on %s with %i alerts', async (tab, alerts) => {
  const app = await openCourse({ is_buy: 0, try_play: 0 });
  // This is the mock's own list of calls. It grows as alerts come, so its length can be read again
  // at the end.
  const shown = jest.mocked(Alert.alert).mock.calls;
  fireEvent.press(screen.getByText(tab));
  await player.tell('onPrepared', { duration: 600000 });
  // Two reports past the beginning, to show that the second one adds no alert.
  await at(0.3);
  await at(0.5);
  if (alerts) {
    await waitFor(() => expect(shown).toHaveLength(1));
    await app.pressAlert('确定');
  }
  // A report from the beginning itself changes nothing: the last command is still the seek to 0,
  // with no start after it.
  await at(0);
  expect([player.sent.at(-1), shown.length]).toEqual([['seekTo', 0], alerts]);
});

test('a video of the cloud loads once, with the leave to play it', async () => {
  await openCourse();
  expect(player.view).toMatchObject({
    sourceUrl: 'https://video.a.cn/2.mp4',
    sourceVid: 'v2',
    playAuth: 'leave-2',
  });
});

// Progress told while the login page lies on top is not recorded. Coming back prepares the video
// without starting it; the learner's press does that, and records begin again with 140.
test('a covered video rests, and waits for a press when it is seen again', async () => {
  const { records } = await openCourse();
  await player.tell('onPrepared', { duration: 600000 });
  await act(async () => openRoute('Login'));
  expect(player.sent.at(-1)).toEqual(['pause']);
  await at(130);
  player.sent.length = 0;
  await act(async () => goBack());
  await player.tell('onPrepared', { duration: 600000 });
  expect([records(), player.commands('start')]).toEqual([[], []]);
  fireEvent.press(screen.getByLabelText('开始播放'));
  await at(140);
  await waitFor(() => expect(records()).toEqual(['7 2 0 140']));
});

// Chapter 2 is already the current one, so pressing it changes no chapter. It has to ask for the
// leave a second time nevertheless.
test('a refused video is asked for again when its chapter is chosen anew', async () => {
  const app = await openCourse({}, signedIn, { 'api/Index/getVideoPlayAuth': { code: 500, message: '稍后' } });
  await waitFor(() => expect(app.toasts()).toContain('获取阿里云视频播放凭证失败'));
  expect(app.sent('api/Index/getVideoPlayAuth')).toHaveLength(1);
  fireEvent.press(screen.getByText('第2讲'));
  await waitFor(() => expect(app.sent('api/Index/getVideoPlayAuth')).toHaveLength(2));
});

// The keys replace the signed-in ones with the guest's token. The press on the tab leads to the
// login page and pauses the video once.
test('a guest signs in before the tests; the video waits', async () => {
  const app = await openCourse({}, { userToken: settings.guestToken });
  fireEvent.press(screen.getByText('测试'));
  await waitFor(() => expect(app.currentRoute()).toBe('Login'));
  expect(player.commands('pause')).toHaveLength(1);
});

test('the first step plays on, and says when there are no slides', async () => {
  const app = await openCourse();
  await player.tell('onPrepared', { duration: 600000 });
  player.sent.length = 0;
  fireEvent.press(screen.getByText('看视频'));
  expect(player.sent).toEqual([['start']]);
  expect(app.toasts()).toContain('本讲暂无课件');
  expect(screen.getByRole('tab', { name: '目录' })).toBeSelected();
});

// The request for the code fails on purpose; the message has to come up without it.
test('a locked self-test leads to the consultant, with or without their QR code', async () => {
  await openCourse({ is_buy: 0 }, signedIn, {
    'api/Exam/chapters': { code: 200, data: { list: [{ id: 31, name: '阴阳 · 随堂测试', is_locked: 1 }] } },
    'api/User/getEwmInfo': { code: 500, message: '稍后' },
  });
  fireEvent.press(screen.getByText('测试'));
  fireEvent.press(await screen.findByText('阴阳 · 随堂测试'));
  expect(screen.getByText('您未购买课程，请先联系学习顾问')).toBeTruthy();
});

test.each([
  ['a chapter without a scene', () => ({ code: 200, data: null }), '暂无信息'],
  ['a broken server', () => new Response('', { status: 502 }), '点击重试'],
])('practice, %s: %s', async (_, answer, text) => {
  const app = await openCourse({ txtchuck: 1 }, signedIn, { 'api/Coursechuck/getCourseChuck': answer });
  fireEvent.press(screen.getByText('练习'));
  expect(await screen.findByText(text)).toBeTruthy();
  // The practice is asked for by the current chapter, 2, which goes out as text like the other
  // fields.
  expect(app.sent('api/Coursechuck/getCourseChuck')[0].fields).toEqual([['chapter_id', '2']]);
});

test('a finished self-test changes its row', async () => {
  const exam = {
    id: 31,
    name: '阴阳 · 随堂测试',
    has_question: 1,
    is_locked: 0,
    answerId: 0,
    join_num: 4,
    self_num: 0,
  };
  const app = await openCourse({}, signedIn, { 'api/Exam/chapters': { code: 200, data: { list: [exam] } } });
  fireEvent.press(screen.getByText('测试'));
  expect(await screen.findByText('未测试')).toBeTruthy();
  expect(app.sent('api/Exam/chapters')[0].fields.map(field => field.join('='))).toEqual([
    'typeId=3',
    'label_id=1',
    'pageNo=1',
    'pageSize=10',
    'chapter_id=2',
  ]);
  // The event names the exam by a text, '31', and the row has the number 31; they must still
  // match. The row then counts 5 instead of 4 without the list being answered differently. `act`
  // lets React finish the change that comes from outside it.
  await act(async () => emit('changeExamData', { typeId: '31', answerId: 88 }));
  expect(screen.getByText('已测试')).toBeTruthy();
  expect(screen.getByText(/参与次数/)).toHaveTextContent('参与次数 5');
  expect(screen.getByText('答案解析')).toBeTruthy();
});

// The canned answer says id 7 for both courses, so the 8 in the record can only come from the
// route that was opened.
test('another course is another page: nothing is recorded under the wrong one', async () => {
  const { records } = await openCourse();
  await player.tell('onPrepared', { duration: 600000 });
  await act(async () => openRoute('CourseDetailAli', { id: 8 }));
  await player.tell('onPrepared', { duration: 600000 });
  await at(20);
  await waitFor(() => expect(records()).toEqual(['8 2 0 20']));
});

test('a video that stalls is reported once, another one anew', async () => {
  const app = await openCourse();
  const stall = async () => {
    // Five stalls in a row for one video have to end in a single report.
    for (let i = 0; i < 5; i++) await player.tell('onLoadingBegin');
  };
  await stall();
  fireEvent.press(screen.getByText('第3讲'));
  await stall();
  // The fields are pairs of name and value, which a Map takes as they are.
  const chapterIds = () => app.sent('api/index/videoPlayLog').map(({ fields }) => new Map(fields).get('chapter_id'));
  await waitFor(() => expect(chapterIds()).toEqual(['2', '3']));
});

// Uses `openApp` directly, because `openCourse` waits for a chapter and a video that this course
// doesn't have.
test('a course that can’t be loaded is asked for again', async () => {
  // The answer below is a function and reads this at each request, so setting it to false lets the
  // retry succeed.
  let broken = true;
  await openApp(
    'CourseDetailAli',
    { id: 7, tabs_id: 2 },
    {
      keys: signedIn,
      answers: {
        'api/Index/courseDetail': () =>
          broken ? { code: 500, message: '课程维护中' } : { code: 200, data: { id: 7, name: '岐黄入门', is_buy: 1 } },
      },
    },
  );
  const retry = await screen.findByText('点击重试');
  broken = false;
  fireEvent.press(retry);
  // Checked right after the press, without waiting: the error has to give way to the loading text
  // at once.
  expect(screen.getByText('课程信息正在加载中...')).toBeTruthy();
  expect(await screen.findByText('岐黄入门')).toBeTruthy();
});
