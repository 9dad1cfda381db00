/*
 * Runs the punch screen inside the whole app and checks what is requested, shown and stored. The
 * constants describe one poster and the page before and after its punch; open starts the app with
 * the answers a test gives. Where an answer is a function, the test changes the server's side
 * midway through a variable, and promises held open place an event between a request and its
 * answer. Tests that fake timers restore them in a finally, so a failure does not spill into the
 * next test.
 */
import { Image } from 'react-native';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { getItem } from '@/platform/storage';
import { emit } from '@/services/events';
import { goBack, openRoute } from '@/services/navigation';
import { openApp, signedIn } from '@/testing/app';
import { press, tap } from '@/testing/press';

const HOME = 'api/Punch/punchIndex';
const CALENDAR = 'api/Punch/calendar';
const PUNCH = 'api/Punch/punch';

/**
 * Before the punch the info holds the person alone; made adds the poster that comes with it.
 */
const person = { head: '', nickname: '禾苗' };
const made = {
  ...person,
  background: 'a.jpg',
  content: '早安',
  content_color: '#000',
  time: '2026-12-07 06:05',
  subtitle: '早起打卡',
  push_hour: '06:05',
  continues_num: 3,
  punch_id: 7,
};
/**
 * The starting point: the morning's rule, within its hours and not yet punched. Tests override
 * single fields of it.
 */
const punchInfo = { punch_rule_id: 1, name: '早起', punch_status: 1, is_punched: 0, info: person };
/**
 * The fields go into punchInfo over the defaults. usenum equals the id, so the label '4人使用' finds
 * the picture with material_id 4.
 */
const home = (fields: object, rest: object = {}) => ({
  code: 200,
  data: {
    punchInfo: { ...punchInfo, ...fields },
    background: { material_id: 4, img_path: 'b.jpg' },
    punchTips: ['早睡时间为20点', '早起时间为5点'],
    recommendList: [1, 2, 3, 4, 5].map(id => ({ material_id: id, img_path: `${id}.jpg`, usenum: id })),
    ...rest,
  },
});
const punched = home({ is_punched: 1, info: made });
/**
 * The argument is the morning's is_punch, 1 or 0, which the reward of the evening depends on.
 */
const calendar = (morning: number) => ({
  code: 200,
  data: { rule: [{ title: '早起打卡', start: '05:00', end: '10:00', is_punch: morning }] },
});
const ok = { code: 200, data: made };

/** All but the date: the app goes on by itself. */
const TIMERS = [
  ...(['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval', 'setImmediate', 'clearImmediate'] as const),
  ...(['requestAnimationFrame', 'cancelAnimationFrame', 'performance', 'nextTick', 'queueMicrotask'] as const),
];

const open = (
  answers: NonNullable<Parameters<typeof openApp>[2]>['answers'],
  keys: Record<string, string> = signedIn,
) => openApp('Clock', undefined, { keys, answers });

test('a punch counts once, and its poster is offered to friends', async () => {
  const app = await open({ [HOME]: home({}), [PUNCH]: ok });
  expect(await screen.findByText('早起时间为5点')).toBeOnTheScreen();
  expect(screen.queryByText('早睡时间为20点')).toBeNull();
  const button = screen.getByText('立即早起');
  // Both presses fall within one act, so the second comes before the screen has settled after the
  // first.
  await act(async () => [button, button].forEach(each => fireEvent.press(each)));
  expect(await screen.findByText('连续早起')).toBeOnTheScreen();
  expect(app.sent(PUNCH).map(({ fields }) => fields)).toEqual([
    [
      ['punch_rule_id', '1'],
      ['material_id', '4'],
      ['background', 'b.jpg'],
    ],
  ]);
  // White, whatever the answer says.
  expect(screen.getByText('早安')).toHaveStyle({ color: '#fff' });
  // Once when the page opens and once more after the punch.
  expect(app.sent(CALENDAR)).toHaveLength(2);
  // The sheet waits a second after the punch, so the search is given two.
  expect(await screen.findByText('保存图片', undefined, { timeout: 2000 })).toBeOnTheScreen();
  expect(screen.queryByText('今日打卡成功')).toBeNull();
});

test.each([
  ['brings the reward where the morning’s is made', 0, calendar(1), true],
  ['brings none where that was missed', 1, calendar(0), false],
  ['offers its poster alone where the calendar can’t be read', 1, { code: 500, message: '服务器开小差了' }, false],
])('the evening punch %s', async (_, morningBefore, after, isRewarded) => {
  let isMade = false;
  await open({
    [HOME]: home({ punch_rule_id: 2, name: '早睡' }),
    // The calendar changes its answer with the punch. In the first row the morning goes from 0 to
    // 1 and there is a reward; in the second from 1 to 0 and there is none. What counts is
    // therefore the calendar read afterwards.
    [CALENDAR]: () => (isMade ? after : calendar(morningBefore)),
    [PUNCH]: () => {
      isMade = true;
      return { code: 200, data: { ...made, subtitle: '早睡打卡' } };
    },
  });
  await press('立即早睡');
  expect(await screen.findByText('保存图片', undefined, { timeout: 3000 })).toBeOnTheScreen();
  // The sheet that has opened by now may hide the reward beneath it, so hidden elements are
  // counted too.
  expect(screen.queryAllByText('今日打卡成功', { includeHiddenElements: true })).toHaveLength(isRewarded ? 1 : 0);
});

test('whoever comes back in another month finds another punch, and this month’s days', async () => {
  // Only the date is faked, as timers must go on for the app to answer. Months count from 0: 11 is
  // December.
  jest.useFakeTimers({ now: new Date(2026, 11, 31, 21), doNotFake: TIMERS });
  try {
    let answer = punched;
    const app = await open({ [HOME]: () => answer });
    expect(await screen.findByText('连续早起')).toBeOnTheScreen();
    await press('排名');
    await press('打卡');
    // Coming back on the same evening asks for nothing again.
    expect(app.sent(HOME)).toHaveLength(1);
    await press('排名');
    // Nine hours later it is another day and another month, which calls for both a new punch and a
    // new calendar.
    jest.setSystemTime(new Date(2027, 0, 1, 6));
    answer = home({});
    await press('打卡');
    expect(await screen.findByText('立即早起')).toBeOnTheScreen();
    expect(app.sent(CALENDAR).map(({ fields }) => fields)).toEqual([[['month', '2026-12']], [['month', '2027-01']]]);
  } finally {
    jest.useRealTimers();
  }
});

test.each([
  ['waits for its answer', {}, '立即早起', 1],
  ['makes the next one by itself', { punch_rule_id: 2, name: '早睡' }, '立即早睡', 2],
])('whoever leaves during a slow punch and comes back %s', async (_, later, button, times) => {
  // Holds the resolver of each punch request, so the test decides when they are answered and can
  // count them.
  const held: ((reply: object) => void)[] = [];
  let fields = {};
  const app = await open({
    [HOME]: () => home(fields),
    [PUNCH]: () => new Promise<object>(resolve => held.push(resolve)),
  });
  await press('立即早起');
  await waitFor(() => expect(app.sent(PUNCH)).toHaveLength(1));
  await act(async () => goBack());
  // What the home page says on return: the same punch in the first row, the evening's in the
  // second.
  fields = later;
  await act(async () => openRoute('Clock'));
  await press(button);
  // Pressing again for the same punch adds no request; for the next punch it makes a second one.
  await waitFor(() => expect(held).toHaveLength(times));
  await act(async () => held.forEach(answer => answer(ok)));
  expect(await screen.findByText('连续早起')).toBeOnTheScreen();
});

test.each([
  ['is lost', () => Response.error()],
  ['is a refusal', { code: 400, message: '您已经打过卡了' }],
])('a punch whose answer %s is seen all the same', async (_, answer) => {
  // The punch is made before its answer goes wrong, so the home page reports it from then on. The
  // screen has to find it there, without sending the punch again.
  let isMade = false;
  const app = await open({
    [HOME]: () => (isMade ? punched : home({})),
    [PUNCH]: () => {
      isMade = true;
      return typeof answer === 'function' ? answer() : answer;
    },
  });
  await press('立即早起');
  expect(await screen.findByText('连续早起')).toBeOnTheScreen();
  expect(app.sent(PUNCH)).toHaveLength(1);
});

test('outside the hours there are all of them to read, and no background to choose', async () => {
  const app = await open({ [HOME]: home({ punch_status: 0 }) });
  expect(await screen.findByText('未到打卡时间')).toBeOnTheScreen();
  expect(screen.getByText('早睡时间为20点')).toBeOnTheScreen();
  await tap('用这张底图，3人使用');
  expect(await screen.findByText('请您先打卡，才可以进行底图替换~')).toBeOnTheScreen();
  // Nothing was stored for the editor, and the learner is still on this page.
  expect([await getItem('clockinfo'), app.currentRoute()]).toEqual([null, 'ClockIndex']);
});

test('the editor gets a copy of the poster, which changes here when the academy has the new one', async () => {
  const app = await open({ [HOME]: punched });
  await tap('用这张底图，4人使用');
  await waitFor(() => expect(app.currentRoute()).toBe('EditClockIn'));
  // The route carries the picture's id alone; the poster itself travels through storage.
  expect(app.currentParams()).toEqual({ img_id: 4 });
  // The background is the chosen 4.jpg, no longer the a.jpg of the poster, while text and ids
  // stay.
  expect(JSON.parse((await getItem('clockinfo'))!)).toMatchObject({
    clockinfo: { punch_id: 7, punch_rule_id: 1, material_id: 4, background: '4.jpg', hcon: '早安' },
    punch_rule_id: 1,
  });
  // Plays the editor's part: the event alone must change the poster here.
  await act(async () =>
    emit('changeClockIn', { content: '晚安', content_color: '#000', imgurl: 'new.png', imgwidth: 1, imgheight: 1 }),
  );
  await act(async () => goBack());
  expect(await screen.findByText('晚安')).toHaveStyle({ color: '#000' });
  await press('分享到朋友圈');
  expect((await screen.findByLabelText('分享图片')).props.source).toEqual([{ uri: 'file://new.png' }]);
});

test('a poster that the academy stores after the editor was left is seen here, with the code of its text', async () => {
  let agree = (_: object) => {};
  const app = await open({
    [HOME]: punched,
    'api/Punch/punchMaterial': { code: 200, data: { contents: [{ content: '日出而作', daily_question_id: 31 }] } },
    // Held open so that the editor can be left between the request and its answer.
    [PUNCH]: () => new Promise<object>(resolve => (agree = resolve)),
  });
  await press('更多美图');
  await press('换文案');
  await press('日出而作');
  await press('生成图片');
  await waitFor(() => expect(app.sent(PUNCH)).toHaveLength(1));
  await act(async () => goBack());
  await app.pressAlert('确定');
  // The old text stays for as long as the academy has not agreed.
  expect(await screen.findByText('早安')).toBeOnTheScreen();
  await act(async () => agree({ code: 200 }));
  expect(await screen.findByText('日出而作')).toBeOnTheScreen();
  const pictures = screen.UNSAFE_getAllByType(Image).map(({ props }) => String(props.source?.uri));
  // 31 is the daily_question_id of the chosen text, and it has to turn up in the address of a
  // picture.
  expect(pictures).toContainEqual(expect.stringContaining('daliyquesid=31&'));
});

test('a punch that does not count is made again at once, although nothing was heard of the first', async () => {
  // The first request gets a promise that does not settle, the second an answer at once; shift
  // hands them out in that order.
  const answers = [new Promise<object>(() => {}), Promise.resolve(ok)];
  const app = await open({ [HOME]: home({}), [PUNCH]: () => answers.shift()! });
  await screen.findByText('立即早起');
  jest.useFakeTimers();
  try {
    await press('立即早起');
    // Long enough for the screen to give up on the first punch, so the button can be pressed
    // again.
    await act(() => jest.advanceTimersByTimeAsync(35_000));
    await press('立即早起');
    expect(await screen.findByText('连续早起')).toBeOnTheScreen();
  } finally {
    jest.useRealTimers();
  }
  expect(app.sent(PUNCH)).toHaveLength(2);
});
