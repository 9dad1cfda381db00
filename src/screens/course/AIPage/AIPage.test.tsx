/*
 * Plays whole practice talks through the opened app and checks both what the learner reads and
 * what the server is told. openScene opens the page with canned replies and then swaps in fake
 * timers; press and pass move that clock on, so the adviser's pauses take no real time. Requests
 * are compared through sent, which keeps field names, or told, which keeps only values. Since told
 * drops the names, the order in which fields are sent is part of what these tests fix.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { goBack } from '@/services/navigation';
import { openApp, signedIn } from '@/testing/app';

jest.mock('@/platform/aliPlayer', () => jest.requireActual('@/testing/player'));

const STEP = 'api/Coursechuck/getScenarioExerciseByUnitId';
const OPEN = 'api/Coursechuck/addSceneExerciseSession';
const DONE = 'api/Coursechuck/updateSceneExerciseSession';
const EVENT = 'api/Coursechuck/addSceneExerciseEvent';
const REMARK = 'api/Coursefeedback/add';

/**
 * Neither branch has a trigger_opt, so the keys come from their places: A for 81, B for 82. The
 * right answer "b。" is normalised to "B" before it is compared. The thoughts under 82 have no id
 * and get 1 and 2.
 */
const scene = {
  id: 501,
  chapter_id: 12,
  course_id: 3,
  scenario_title: '邻居总是口干。',
  l1_question: '您怎么想？',
  course_name: '岐黄入门',
  isstudy: 1,
  video_url: 'https://vod.a.cn/12.mp4',
  correct_opt_l1: 'b。',
  correct_reason: '秋天多燥。',
  branches: [
    {
      id: 81,
      opt_text: '受寒了',
      l2_question: '怕冷吗？',
      options: [{ id: 1, opt_text: '怕冷', feedback: '再想想。' }],
    },
    { id: 82, opt_text: '秋燥', options: [{ opt_text: '多吃梨' }, { opt_text: '少吃辣' }] },
  ],
};

/**
 * The async advance lets promises settle between timers, and act lets React render what they
 * changed.
 */
const pass = (time: number) => act(async () => void (await jest.advanceTimersByTimeAsync(time)));
/**
 * The default wait equals the adviser's 1500 ms pause, so the reply to a press is on screen when
 * this returns.
 */
const press = async (text: string, time = 1500) => {
  fireEvent.press(screen.getByText(text));
  await pass(time);
};

/**
 * The scene's fields, single replies and the route's parameters can each be replaced. Entries in
 * answers come last in the spread, so they win over the defaults.
 */
async function openScene(fields: object = {}, answers = {}, params: { unit_id?: number } = { unit_id: 9 }) {
  let sessions = 0;
  const app = await openApp('AIPage', params, {
    keys: signedIn,
    answers: {
      [STEP]: { code: 200, list: [{ ...scene, ...fields }] },
      // Each opening gets a new id, 701 first and then 702, which shows later to which practice a
      // record belongs.
      [OPEN]: () => ({ code: 200, data: { id: 700 + ++sessions } }),
      [DONE]: { code: 200 },
      [EVENT]: { code: 200 },
      ...answers,
    },
  });
  // The wait for the app's start needs the real clock, so the fake timers are installed only after
  // it.
  await waitFor(() => expect(app.sent('api/Shop/service')).toHaveLength(1));
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask', 'performance'] });
  return {
    ...app,
    // One string for each request, its values joined by spaces: session 701, right, branch 82
    // becomes "701 1 82".
    told: (path: string) => app.sent(path).map(({ fields: sent }) => sent.map(([, value]) => value).join(' ')),
  };
}

// Without this the fake clock would stay on when the next test opens the app on real time.
afterEach(() => jest.useRealTimers());

test('a scene from the greeting to its answer, once more, and on to the next', async () => {
  const { told, sent } = await openScene();
  expect(screen.getByText('谢谢您关注岐黄入门这节课。咱们趁热打铁一起做个小练习，巩固一下，您觉得如何？')).toBeTruthy();

  // 1400 of the 1500 ms have passed: the adviser still thinks and the scene is not shown. The 100
  // ms below complete the pause.
  await press('先练习下', 1400);
  expect([screen.queryByText('小岚正在思考中...') !== null, screen.queryByText('邻居总是口干。')]).toEqual([
    true,
    null,
  ]);
  await pass(100);
  expect(screen.queryByText('小岚正在思考中...')).toBeNull();
  // Numbers go out as strings. The branch is 0 because no answer has been chosen when the session
  // opens.
  expect(sent(OPEN)[0].fields).toEqual([
    ['scenario_id', '501'],
    ['branch_id', '0'],
    ['entry_source', '1'],
    ['chapter_id', '12'],
  ]);

  // Branch 82 has no l2_question, so the adviser asks the standard one.
  await press('B. 秋燥');
  expect(screen.getByText('您这样想很有道理，能说说您的考虑吗？')).toBeTruthy();
  await press('少吃辣');
  expect(screen.getByText('✅ 正确答案是：\nB. 秋燥')).toBeTruthy();
  expect(screen.getByText('【解析】：秋天多燥。')).toBeTruthy();

  // Another answer is talked about, and no longer counts.
  await press('A. 受寒了');
  // A new answer takes the talk back to the followup stage and drops the old thought, so the
  // result disappears until another thought is chosen.
  expect(screen.queryByText('这道题练完了')).toBeNull();
  await press('怕冷');
  expect(screen.getByText('再想想。')).toBeTruthy();
  expect(told(DONE)).toEqual(['701 1 82']);

  // A wait of 0 is enough, since the talk is reset by the press itself and not after a pause.
  await press('🔄 再练习一次', 0);
  expect(screen.queryByText('邻居总是口干。')).toBeNull();
  for (const answer of ['先练习下', 'A. 受寒了', '怕冷']) await press(answer);
  await press('➡️ 做下一题', 0);
  await press('先练习下');
  // The second practice has its own session, 702, and ends with the wrong branch 81, hence "702 0
  // 81".
  expect([told(DONE), told(EVENT), told(STEP)]).toEqual([
    ['701 1 82', '702 0 81'],
    ['701 1', '702 5'],
    // The first "next" asks for the first step of the chapter that is known by then.
    ['9 1 0', '9 1 12', '9 1 12'],
  ]);
  expect(sent(OPEN)).toHaveLength(3);
});

test('who rests first is waited for; two presses begin one practice', async () => {
  const { sent } = await openScene();
  await press('先休息会儿');
  await press('休息好了，开始练习', 0);
  // The second press starts the pause anew, so the full wait counts from here. The hook does not
  // stop it from opening a session again, yet only one request may go out.
  await press('休息好了，开始练习');
  expect([sent(OPEN).length, screen.getByText('邻居总是口干。') !== null]).toEqual([1, true]);
});

test('an answer that was not waited for is not recorded', async () => {
  const { sent } = await openScene();
  for (const answer of ['先练习下', 'B. 秋燥']) await press(answer);
  await press('多吃梨', 1000);
  // Leaving after 1000 of 1500 ms clears the pause, and with it the callback that would have
  // recorded the answer. The next 1000 ms go past the moment it was due.
  await act(async () => goBack());
  await pass(1000);
  expect(sent(DONE)).toEqual([]);
});

test.each(['➡️ 做下一题', '返回'])('an answer waits for its session’s id, also after %s', async way => {
  let answer = (_: object) => {};
  // The reply to the opening is held back, and answer becomes the function that releases it.
  const { told } = await openScene({}, { [OPEN]: () => new Promise(resolve => (answer = resolve)) });
  for (const text of ['先练习下', 'B. 秋燥', '多吃梨', '少吃辣']) await press(text);
  // The first way is a visible text, the second only the accessibility label of the back button,
  // so the lookup falls back to labels.
  fireEvent.press(screen.queryByText(way) ?? screen.getByLabelText(way));
  await pass(100);
  expect(told(DONE)).toEqual([]);
  // The id comes after the talk was reset or the page left, and the finished answer must still be
  // sent with it, once, although two thoughts were chosen.
  answer({ code: 200, data: { id: 700 } });
  await pass(100);
  expect(told(DONE)).toEqual(['700 1 82']);
});

test('the next scene explains itself, and does not show before it is there', async () => {
  let arrive: (reply: object) => void = () => {};
  let isFirst = true;
  const { told } = await openScene(
    {},
    {
      // The first request is answered at once. Later ones stay open until arrive is called.
      [STEP]: () => {
        if (!isFirst) return new Promise<object>(resolve => (arrive = resolve));
        isFirst = false;
        return { code: 200, list: [scene] };
      },
    },
  );
  for (const answer of ['先练习下', 'B. 秋燥', '多吃梨', '➡️ 做下一题', '先练习下']) await press(answer);
  expect([screen.queryByText('邻居总是口干。'), screen.queryByText('小岚正在思考中...') !== null]).toEqual([
    null,
    true,
  ]);
  const next = { ...scene, id: 502, scenario_title: '同事没有胃口。', correct_reason: '' };
  await act(async () => arrive({ code: 200, list: [next] }));
  await pass(0);
  // The second opening carries 502 although its press came before the scene did, so it waited for
  // the arrival.
  expect(told(OPEN)).toEqual(['501 0 1 12', '502 0 1 12']);
  for (const answer of ['B. 秋燥', '多吃梨']) await press(answer);
  expect(screen.getByText('【解析】：从整体视角看，症状需要结合全身信号综合判断。')).toBeTruthy();
});

test('a scene that did not come is asked for again by who wants to practise', async () => {
  let broken = true;
  const app = await openScene(
    {},
    { [STEP]: () => (broken ? { code: 500, data: { msg: '题目维护中' } } : { code: 200, list: [scene] }) },
    {},
  );
  expect(app.alert()).toMatchObject({ title: '提示', message: '题目维护中' });
  // Still no scene: this press asks again, and the greeting is left unticked so that the same
  // press works once more.
  await press('先练习下');
  expect(screen.getByRole('radio', { name: '先练习下' })).not.toBeChecked();
  broken = false;
  await press('先练习下');
  expect(screen.getByText('邻居总是口干。')).toBeTruthy();
  // One request on opening and one for each press. The failed tries open no session.
  expect([app.told(STEP), app.told(OPEN)]).toEqual([['74 1 0', '74 1 0', '74 1 0'], ['501 0 1 12']]);
});

test('the lesson’s video plays below the answer, where there is one', async () => {
  const { told } = await openScene();
  for (const answer of ['先练习下', 'B. 秋燥', '多吃梨']) await press(answer);
  // The second press finds the video already shown and is reported all the same.
  await press('🎬 重新看下视频课程', 0);
  await press('🎬 重新看下视频课程', 0);
  expect([screen.getByTestId('video') !== null, told(EVENT)]).toEqual([true, ['701 2', '701 2']]);
});

test('a remark is sent once, trimmed; a refused one stays', async () => {
  let reply: object = { code: 500, message: '请稍后再试' };
  // reply is read at each request, so the test can turn the refusal into a success later.
  const app = await openScene({ video_url: '' }, { [REMARK]: () => reply });
  for (const answer of ['先练习下', 'B. 秋燥', '多吃梨']) await press(answer);
  await press('🎬 重新看下视频课程', 0);
  expect([app.alert().message, app.sent(EVENT)]).toEqual(['暂无课程视频', []]);

  await press('这题我有看法', 0);
  const field = () => screen.getByPlaceholderText(/请写下您的想法/);
  fireEvent.changeText(field(), '  ');
  await press('提交反馈', 0);
  expect([app.alert().message, app.sent(REMARK)]).toEqual(['请写下您的想法', []]);

  fireEvent.changeText(field(), ' 也可以先问睡眠 ');
  await press('提交反馈', 0);
  await act(async () => goBack());
  // Going back closes only the dialog; the page stays.
  expect([app.currentRoute(), screen.queryByPlaceholderText(/请写下您的想法/)]).toEqual(['AIPage', null]);
  await press('这题我有看法', 0);
  // The refused text is kept with its spaces, as trimming touches only what is sent.
  expect([app.alert().message, field().props.value]).toEqual(['请稍后再试', ' 也可以先问睡眠 ']);
  reply = { code: 200 };
  // No wait follows this press, so the next one arrives while the remark is still being sent and
  // must not send another.
  fireEvent.press(screen.getByText('提交反馈'));
  await press('提交反馈', 0);
  expect(app.alert().message).toBe('已收到您的反馈，感谢您的认真思考');
  expect(screen.queryByPlaceholderText(/请写下您的想法/)).toBeNull();
  expect(
    app
      .sent(REMARK)
      .slice(1)
      .map(({ fields }) => fields),
  ).toEqual([
    [
      ['source_type', '1'],
      ['course_id', '3'],
      ['chapter_id', '12'],
      ['scenario_id', '501'],
      ['session_id', '701'],
      ['content', '也可以先问睡眠'],
    ],
  ]);
});

test('whoever’s session has ended signs in, and their remark is still there', async () => {
  const app = await openScene({}, { [REMARK]: { code: 4000, message: '登录已过期' } });
  for (const answer of ['先练习下', 'B. 秋燥', '多吃梨']) await press(answer);
  await press('这题我有看法', 0);
  fireEvent.changeText(screen.getByPlaceholderText(/请写下您的想法/), '也可以先问睡眠');
  await press('提交反馈', 0);
  // An ended session opens the sign-in page without an alert. It counts as not arrived, so the
  // dialog and its text are kept.
  expect([app.currentRoute(), app.alert()]).toEqual(['Login', {}]);
  await act(async () => goBack());
  expect(screen.getByPlaceholderText(/请写下您的想法/).props.value).toBe('也可以先问睡眠');
});
