/*
 * Runs somebody's home page inside the whole app, with canned replies for the server, and checks
 * both what stands on the screen and what was sent. openHome opens the page with default replies,
 * which a test overrides by path, and hands back the helpers of the app. A test then presses by
 * text or label, waits for the toast or request that follows, and compares requests as strings.
 * The waits matter, because replies come after the press has returned. The last test opens the app
 * by itself, since its page fails at first and openHome would wait in vain for the name.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { emit } from '@/services/events';
import { openApp, signedIn } from '@/testing/app';
import { press } from '@/testing/press';

/**
 * These paths serve twice, as keys of the canned replies and as arguments of fields, so a reply
 * and its expectation cannot drift apart.
 */
const SUBSCRIBE = 'api/User/subscribe';
const SAVE = 'api/User/editUserInfo';
const BLOCK = 'api/blocked/addBlocked';
const POSTS = 'api/Topic/topicList';
const QUESTIONS = 'api/Asklist/askList';
const ANSWERS = 'api/Askbaike/answerList';

const ok = (data: object = {}) => ({ code: 200, data });
/**
 * Ids run on from the first argument: posts(1, 10) ends with 10 and posts(11, 1) is the one after
 * it, so two pages do not overlap.
 */
const posts = (from: number, count: number) =>
  Array.from({ length: count }, (_, i) => ({ id: from + i, title: `题${from + i}`, content: `动态${from + i}` }));

/** Somebody's page, which differs from this one. */
async function openHome(info: object = {}, answers: object = {}, more: object = {}) {
  const refresh = jest.fn();
  // The route says customerId 7 while the loaded person has id 70, so a request or link that takes
  // the wrong one shows in the expected fields. A test's answers are spread last and win over the
  // defaults, whereas info goes inside the home page reply, so one changed field does not need the
  // whole reply.
  const app = await openApp(
    'MainCenter',
    { customerId: 7, refresh },
    {
      keys: signedIn,
      answers: {
        'api/User/homePage': ok({ info: { id: 70, is_self: 0, nickname: '青黛', is_subscribe: 0, ...info } }),
        'api/User/getUserNum': ok({ info: { topic_num: 1, likenums: 2, subscribed_num: 3, subscribe_num: 4 } }),
        [POSTS]: ok({ list: posts(1, 2) }),
        [SUBSCRIBE]: ok(),
        [SAVE]: ok(),
        [BLOCK]: ok(),
        ...answers,
      },
      ...more,
    },
  );
  // The name comes with the header, which the page holds back until the person and, where there is
  // a list, its first rows are loaded.
  await screen.findByText('青黛');
  // Joins the fields in the order they were sent, so the expectations pin that order as well as
  // the values.
  const fields = (path: string) =>
    app.sent(path).map(request => request.fields.map(field => field.join('=')).join('&'));
  return { ...app, fields, refresh };
}
/** The first: the number of people followed has the same word. */
const button = (name: string) => screen.getAllByRole('button', { name })[0];
const pressButton = (name: string) => act(async () => void fireEvent.press(button(name)));

test('following is done at once, unfollowing after a question, and both read the list again', async () => {
  const { fields, toasts, alert, pressAlert } = await openHome();
  // The second press falls into the running first one and has to be dropped, so a single request
  // and a single toast follow.
  await act(async () => [button('关注'), button('关注')].forEach(each => fireEvent.press(each)));
  await waitFor(() => expect(toasts()).toEqual(['关注成功！']));
  expect(fields(SUBSCRIBE)).toEqual(['friend_id=7&subscribe=1']);
  // One load from opening the page and one from the refresh after following.
  await waitFor(() => expect(fields(POSTS)).toHaveLength(2));

  await pressButton('已关注');
  expect(alert()).toEqual({
    title: '取消关注',
    message: '取消关注后，您将无法第一时间收到用户发布的内容通知，您是否还要取消关注？',
    buttons: ['取消', '确定'],
  });
  await pressAlert('取消');
  await pressButton('已关注');
  await pressAlert('确定');
  await waitFor(() => expect(toasts()).toEqual(['关注成功！', '取消关注！']));
  // The first entry is the follow. A request sent in spite of 取消 would appear here as an extra
  // one.
  expect(fields(SUBSCRIBE).slice(1)).toEqual(['friend_id=7&subscribe=0']);
  expect(screen.queryByText('已关注')).toBeNull();
});

test('whoever has to follow the official account first follows nobody yet', async () => {
  const { fields, toasts } = await openHome({}, { [SUBSCRIBE]: ok({ wx_official_ewm: 'https://a.cn/code.png' }) });
  await pressButton('关注');
  // The list is read again even though nobody was followed. Waiting for it also makes sure that
  // the reply has been dealt with before the absences are checked.
  await waitFor(() => expect(fields(POSTS)).toHaveLength(2));
  expect(screen.queryByText('已关注')).toBeNull();
  expect(toasts()).toEqual([]);
});

test('blocking asks, goes back and tells the screen before', async () => {
  const { fields, toasts, alert, pressAlert, currentRoute, refresh } = await openHome();
  await pressButton('更多');
  await press('加入黑名单');
  expect(alert()).toEqual({
    title: '确定将对方加入黑名单?',
    message: '黑名单在“我的-设置”中',
    buttons: ['取消', '确定'],
  });
  await pressAlert('取消');
  expect(fields(BLOCK)).toEqual([]);
  // The sheet stays open beneath the question, so its entry can be pressed again without 更多.
  await press('加入黑名单');
  await pressAlert('确定');
  await waitFor(() => expect(currentRoute()).toBe('Index'));
  expect(fields(BLOCK)).toEqual(['cid=7']);
  expect(toasts()).toEqual(['黑名单加入成功！']);
  expect(refresh).toHaveBeenCalledTimes(1);
});

const native = { 'Picker.pick': [{ uri: 'data:image/png;base64,cG5n' }] };

// The columns are the name, the extra replies, the toasts and the saved fields. When the storage
// answers 403 there is nothing to point the profile to, so no save may be sent.
test.each([
  ['stored', {}, ['提交成功！'], [expect.stringMatching(/^background=Uploads\/files\/app\/\d+head/)]],
  ['refused by the storage', { 'oss/': () => new Response(null, { status: 403 }) }, ['上传失败，请重试'], []],
])('a new background that is %s', async (_, answers, told, saved) => {
  const { fields, toasts } = await openHome({ is_self: 1 }, answers, { native });
  await press('更换背景');
  await waitFor(() => expect(toasts()).toEqual(told));
  expect(fields(SAVE)).toEqual(saved);
});

test('a new background that comes during another save is stored after it', async () => {
  // A save stays open until the test calls answer, which belongs to the newest request. The second
  // save is left pending, because its request is all that is checked.
  let answer = (_: object) => {};
  const answers = { [SAVE]: () => new Promise<object>(resolve => (answer = resolve)) };
  const { fields, sent, pressAlert } = await openHome({ is_self: 1, content: '茶' }, answers, { native });
  await pressButton('编辑自我介绍');
  await press('提交');
  await act(async () => void fireEvent.press(screen.getByLabelText('关闭')));
  await pressAlert('确定');
  await press('更换背景');
  // The picture is uploaded while the introduction is still being saved. Its own save has to wait
  // for that instead of getting lost.
  await waitFor(() => expect(sent('oss/')).toHaveLength(1));
  await act(async () => answer({ code: 200, data: {} }));
  await waitFor(() => expect(fields(SAVE)).toEqual(['introduction=茶', expect.stringMatching(/^background=/)]));
});

test('the introduction is written on the own page, stays when it is refused, and is folded when it is long', async () => {
  const long = '长'.repeat(71);
  // The first save is refused. After that the array is empty, shift gives undefined and the reply
  // is ok().
  const replies = [{ code: 500, message: '请稍后再试' }];
  const { fields, toasts } = await openHome({ is_self: 1 }, { [SAVE]: () => replies.shift() ?? ok() });
  expect(screen.getByText('听说一个有趣的个人介绍能带来更多关注，点击添加')).toBeOnTheScreen();
  await pressButton('编辑自我介绍');
  const write = async (text: string) => {
    const field = screen.getByPlaceholderText('建议从性别、年龄、职业、教育背景、学习目的几个方面介绍');
    await act(async () => fireEvent.changeText(field, text));
    await press('提交');
  };
  await write('  ');
  expect(toasts()).toEqual(['请输入您的自我介绍！']);
  await write(` ${long}`);
  await waitFor(() => expect(toasts().at(-1)).toBe('请稍后再试'));
  // A refusal must leave the sheet open with the text in it, or the writer would lose it.
  expect(screen.getByDisplayValue(` ${long}`)).toBeOnTheScreen();
  await press('提交');
  await waitFor(() => expect(screen.queryByText('提交')).toBeNull());
  // Skips the refused save. The blank text was stopped before sending, so one entry is left, with
  // its leading blank kept.
  expect(fields(SAVE).slice(1)).toEqual([`introduction= ${long}`]);
  // With the leading blank there are 72 characters. Folded, 70 are shown: the blank and 69 of the
  // 71.
  expect(screen.getByText(` ${long.slice(2)}`)).toBeOnTheScreen();
  await press('...查看全部');
  expect(screen.getByText(` ${long}`)).toBeOnTheScreen();

  // Seventy characters are shown whole, and there is nothing left to fold.
  await pressButton('编辑自我介绍');
  await write(long.slice(1));
  await waitFor(() => expect(screen.getByText(long.slice(1))).toBeOnTheScreen());
  expect(screen.queryByText('收起')).toBeNull();
});

// The columns are the case, the person's info, the extra fields of the event and the name expected
// afterwards.
test.each([
  ['a new profile', { is_self: 1 }, {}, '新名'],
  ['a payment', { is_self: 1 }, { oper: 1 }, '青黛'],
  ['a new profile, while looking at somebody else,', {}, {}, '青黛'],
])('%s: the page says the right name', async (_, info, user, name) => {
  await openHome(info);
  await act(async () => emit('changeUserData', { user: { head: 'a.png', nickname: '新名', ...user } }));
  expect(screen.getByText(name)).toBeOnTheScreen();
});

test('posts go on two seconds after the end, and questions have a list of their own', async () => {
  const { fields, currentParams } = await openHome(
    {},
    {
      // The first page holds ten rows, as many as pageSize, so the list goes on. The second holds
      // one.
      [POSTS]: ({ pageNo }: Record<string, string>) => ok({ list: pageNo === '1' ? posts(1, 10) : posts(11, 1) }),
      [QUESTIONS]: ok({ askList: [] }),
    },
  );
  const end = () => fireEvent(screen.getByText('动态1'), 'endReached');
  jest.useFakeTimers();
  try {
    // Reaching the end twice must start one wait. At 1990 ms nothing has been sent, and 10 ms more
    // complete the 2000.
    await act(async () => [end(), end()]);
    await act(async () => jest.advanceTimersByTimeAsync(1990));
    expect(fields(POSTS)).toHaveLength(1);
    await act(async () => jest.advanceTimersByTimeAsync(10));
  } finally {
    // Stands in finally so that a failed expectation does not leave later tests with fake timers.
    jest.useRealTimers();
  }
  await waitFor(() =>
    expect(fields(POSTS)).toEqual(['pageNo=1&pageSize=10&customerId=7', 'pageNo=2&pageSize=10&customerId=7']),
  );

  await press('他(她)的提问');
  await screen.findByText('还未提问');
  expect(fields(QUESTIONS)).toEqual(['pageNo=1&pageSize=10&customerId=7']);
  expect(screen.queryByText('动态1')).toBeNull();
  await press('他(她)的提问');
  // Pressing the tab that is already open asks for nothing.
  expect(fields(QUESTIONS)).toHaveLength(1);
  await press('粉丝');
  expect(currentParams()).toEqual({ cid: 70, type: 0 });
});

test("a teacher's page lists answers, and leads to the teachers' circle", async () => {
  const row = { id: 5, question: '怎么背方歌？', answer_type: 0, answer: '先懂再背' };
  const { fields, currentRoute } = await openHome(
    {
      user_type: 3,
      askuserid: 44,
      medal_list: [{ img_path: 'a.png' }],
      me_medal_count: 1,
      credentials: ['b.png'],
      courses: [{ name: '岐黄' }],
    },
    { [ANSWERS]: ok({ list: [row], teacher: { name: '周明远', usertype: 1 } }) },
  );
  expect(await screen.findByText('先懂再背')).toBeOnTheScreen();
  expect(screen.getByText('助教')).toBeOnTheScreen();
  // teacherId is the askuserid 44, neither the 7 of the route nor the 70 of the person.
  expect(fields(ANSWERS)).toEqual(['pageNo=1&pageSize=10&teacherId=44&is_del=0&is_answer=1']);
  expect(fields(POSTS)).toEqual([]);
  expect(screen.getByText('共获得1枚勋章')).toBeOnTheScreen();
  // Certificates and courses are in the reply but are left out for a teacher, while the medals
  // stay.
  expect(screen.queryByText('获得证书')).toBeNull();
  expect(screen.queryByText('正在学习')).toBeNull();
  await press('岚舟圈');
  expect(currentRoute()).toBe('Teacher');
});

test('a few words on many lines can be unfolded', async () => {
  // Nine characters with the line breaks, far below the folding length, so only the height can
  // bring the link.
  await openHome({ content: '一\n二\n三\n四\n五' });
  const words = await screen.findByText(/^一/);
  expect(screen.queryByText('...查看全部')).toBeNull();
  // Nothing is laid out in a test, so the height has to be reported by hand.
  await act(async () => fireEvent(words, 'layout', { nativeEvent: { layout: { height: 500 } } }));
  expect(screen.getByText('...查看全部')).toBeOnTheScreen();
});

test('without WeChat a teacher has no list, and the page is there all the same', async () => {
  const { sent, currentRoute } = await openHome(
    { user_type: 3 },
    { 'api/Indexnotoken/getVersion': ok({ is_examine: 1 }) },
    { os: 'ios' },
  );
  expect(screen.queryByText('问答')).toBeNull();
  // Neither posts nor answers may be asked for, yet the header has to appear without any rows to
  // wait for.
  expect([POSTS, ANSWERS].flatMap(sent)).toEqual([]);
  await press('岚舟圈');
  expect(currentRoute()).toBe('Teacher');
});

test('a page that could not be had can be asked for again, or left', async () => {
  let broken = true;
  const info = ok({ info: { id: 7, nickname: '青黛' } });
  const { currentRoute } = await openApp(
    'MainCenter',
    { customerId: 7 },
    {
      keys: signedIn,
      answers: { 'api/User/homePage': () => (broken ? { code: 500, message: '' } : info), [POSTS]: ok({ list: [] }) },
    },
  );
  await screen.findByText('点击重试');
  expect(screen.getByLabelText('返回')).toBeOnTheScreen();
  // Changes the reply for the retry; the canned answer reads this variable at each request.
  broken = false;
  await press('点击重试');
  expect(await screen.findByText('还没有动态信息')).toBeOnTheScreen();
  await act(async () => void fireEvent.press(screen.getByLabelText('返回')));
  expect(currentRoute()).toBe('Index');
});
