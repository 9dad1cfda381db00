/*
 * Opens the app at a chosen screen with canned answers and checks how a named route turns into a
 * screen: when one opens above, when the open one is kept or replaced, and when unsaved answers
 * call for a question first. A table tests isSameScreen by itself, since the router's choice
 * between keeping and replacing rests on it. Further tests show what a person sees when a screen
 * fails, loads late or changes the status bar. The stack helpers read navigationRef, so they need
 * an app that openApp has already mounted.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { CommonActions } from '@react-navigation/native';
import { Alert, DeviceEventEmitter, StatusBar, Text } from 'react-native';

import { openApp, signedIn } from '@/testing/app';
import { press } from '@/testing/press';
import { dispatch, goBack, navigationRef, openRoute, push } from '@/services/navigation';
import { openNotification } from '@/services/targets';
import { isSameScreen } from './sameScreen';
import { SafeScreen } from './SafeScreen';
import { screenOf, WhileLoading } from './WhileLoading';

// The guide never arrives.
jest.mock('@/screens/start/Welcom', () => ({
  __esModule: true,
  default: () => {
    // A promise thrown while rendering makes React suspend the component. As this one is never
    // settled, the nearest Suspense boundary goes on showing its fallback.
    throw new Promise(() => {});
  },
}));

const HOME_PAGE = 'api/User/homePage';
const CENTER = 'api/User/userCenter';
const PAPER = 'api/Trainingmall/questionList';
const ANSWER = 'api/Trainingmall/answer';
const FAILED = '哎呀，这个页面没能打开';

const stack = () => navigationRef.getRootState()!.routes;
/**
 * The root stack runs from bottom to top, so the last route is the one in front. Tabs are nested
 * inside Home or Clock and do not appear in it.
 */
const front = () => stack().at(-1)!;

/**
 * The id is part of the nickname, so the text on the screen tells whose answer was drawn: '7'
 * gives 学友7.
 */
const person = (id: string) => ({
  code: 200,
  data: { info: { id, nickname: `学友${id}`, is_self: 0, is_subscribe: 0 } },
});

/**
 * The url of a notification is itself JSON text. Without an arg, stringify leaves that key out
 * altogether.
 */
const notify = (path: string, arg?: object) =>
  act(() => openNotification({ type: 1, url: JSON.stringify({ path, arg }) }));

test('a notification opens its page above what is open, and reads anew what is in front', async () => {
  const app = await openApp(
    'MainCenter',
    { customerId: 7 },
    { keys: signedIn, answers: { [HOME_PAGE]: ({ customerId }) => person(customerId) } },
  );
  await screen.findByText('学友7');
  await notify('MainCenter', { customerId: '8' });
  await screen.findByText('学友8');
  const names = () => stack().map(({ name }) => name);
  expect(names()).toEqual(['Home', 'MainCenter', 'MainCenter']);
  // Fields are pairs of name and value, so this lists the value of the first field, the person's
  // id, for each request.
  const asked = () => app.sent(HOME_PAGE).map(({ fields }) => fields[0][1]);
  // Counted rather than assumed, because the test is about exactly one more request for 8.
  const before = asked().filter(id => id === '8').length;
  await notify('MainCenter', { customerId: '8' });
  await waitFor(() => expect(asked().filter(id => id === '8')).toHaveLength(before + 1));
  // Still three screens, and 7 was asked for once: the page underneath is not read again.
  expect([names().length, asked().filter(id => id === '7').length]).toEqual([3, 1]);
  // The request must carry 8, the person in front, and not 7 from the page below.
  fireEvent.press(screen.getAllByRole('button', { name: '关注' })[0]);
  await waitFor(() => expect(app.sent('api/User/subscribe')[0]?.fields[0]).toEqual(['friend_id', '8']));
});

test('a notification leads past an exam with unsaved answers only who agrees to it', async () => {
  const list = [{ id: 1, title: '气', question_type: 0, options: [{ optionId: 5, content: '选项甲' }] }];
  const app = await openApp(
    'CampExam',
    { id: 9 },
    { keys: signedIn, answers: { [PAPER]: { code: 200, data: { list } } } },
  );
  const alerts = jest.mocked(Alert.alert);
  // The calls are counted at the end, so whatever was shown while the app opened must not be among
  // them.
  alerts.mockClear();
  await press('选项甲');
  await notify('MsgDetail', { id: 37 });
  // A page above the exam leaves the answers where they are, so nothing is asked.
  expect(stack().map(({ name }) => name)).toEqual(['Home', 'CampExam', 'MsgDetail']);
  await act(async () => goBack());
  // Me is a tab inside Home, below the exam. Going there would remove the exam, hence the
  // question.
  await notify('Me');
  await app.pressAlert('取消');
  expect(app.currentRoute()).toBe('CampExam');
  await notify('Me');
  await app.pressAlert('确定');
  expect([app.currentRoute(), stack().length]).toEqual(['Me', 1]);
  await notify('Me');
  // Two calls, one cancelled and one agreed to. The third notification finds no exam any more and
  // asks nothing.
  expect([app.currentRoute(), alerts.mock.calls.length]).toEqual(['Me', 2]);
});

test('an essay counts as unsaved until it is saved', async () => {
  const list = [{ id: 1, title: '气', question_type: 2, options: [] }];
  const app = await openApp(
    'CampExam',
    { id: 9 },
    { keys: signedIn, answers: { [PAPER]: { code: 200, data: { list } }, [ANSWER]: { code: 200 } } },
  );
  fireEvent.changeText(await screen.findByPlaceholderText('请填写...'), '气为血之帅。');
  await notify('Me');
  await app.pressAlert('取消');
  await press('保存草稿');
  // Saving is answered later. Without this wait the next notification could still find the essay
  // unsaved.
  await waitFor(() => expect(app.toasts()).toEqual(['保存成功！']));
  await notify('Me');
  // No alert is pressed this time: the saved essay lets the notification straight through.
  expect(app.currentRoute()).toBe('Me');
});

test('the same screen named again stays, and so does one that changes its own parameters', async () => {
  await openApp('MsgDetail', { id: 37 }, { keys: signedIn });
  const { key } = front();
  // The number 37 and the text '37' compare as equal, so the key stays while the parameters become
  // the newly given ones. The next call gives none and leaves the screen as it is.
  await act(async () => openRoute('MsgDetail', { id: '37' }));
  await act(async () => openRoute('MsgDetail'));
  expect(front()).toMatchObject({ key, params: { id: '37' } });
  // With the key as source, the action reaches this very screen, as when a screen changes its own
  // parameters.
  await act(async () => dispatch({ ...CommonActions.setParams({ id: 38 }), source: key }));
  expect(front()).toMatchObject({ key, params: { id: 38 } });
  // The screen now shows 38, so asking for 37 means something else and must yield a new key,
  // although it was first opened with 37.
  await act(async () => openRoute('MsgDetail', { id: 37 }));
  expect([front().key === key, front().params]).toEqual([false, { id: 37 }]);
});

test('a text where a function belongs stays outside', async () => {
  const app = await openApp();
  // In the table below refresh is a function. The text 'x' is dropped on the way, while name
  // passes.
  await act(async () => openRoute('AqDetail', { refresh: 'x', name: '茶' }));
  expect(app.currentParams()).toEqual({ name: '茶' });
});

// Functions, null and missing values all compare as empty text, so refresh does not count and an
// empty chapter_id equals none. A route's own list decides which keys matter: name makes no
// difference for ws but does for PUpdate. Home has an empty list, so whatever tab is asked for, it
// is the same screen.
test.each([
  ['MainCenter', { customerId: 7, refresh: () => {} }, { customerId: '7' }, true],
  ['Pdf', { fileAddress: 'a.pdf', name: '甲' }, { fileAddress: 'b.pdf', name: '甲' }, false],
  ['Pdf', { fileAddress: 'a.pdf' }, undefined, false],
  ['ws', { url: 'https://example.com/', name: '甲' }, { url: 'https://example.com/', name: '乙' }, true],
  ['PUpdate', { name: '昵称' }, { name: '签名' }, false],
  ['CourseDetailAli', { id: 5, tabs_id: 2, is_buy: 1 }, { id: 5, tabs_id: 2, chapter_id: '' }, true],
  ['CourseDetailAli', { id: 5, tabs_id: 2 }, { id: 5, tabs_id: 6 }, false],
  ['topicitem2', { tabBarVisible: false }, {}, true],
  ['Home', undefined, { screen: 'Me' }, true],
])('%s with %j, asked for with %j: the same is %p', (name, open, asked, same) => {
  expect(isSameScreen(name, open, asked)).toBe(same);
});

describe('a broken answer', () => {
  // React tells of every error that it has caught.
  beforeEach(() => void jest.spyOn(console, 'error').mockImplementation(() => {}));
  afterEach(() => jest.mocked(console.error).mockRestore());

  test('takes down one screen, which can be built anew or left', async () => {
    // React cannot draw a plain object as text, so this nickname makes the screen throw while
    // rendering.
    const broken = { code: 200, data: { info: { nickname: { text: '学友' } } } };
    // The answer is looked up anew at every request, so assigning to this variable changes what
    // the next one receives.
    let answer: object = broken;
    await openApp('MainCenter', { customerId: 7 }, { keys: signedIn, answers: { [HOME_PAGE]: () => answer } });
    await screen.findByText(FAILED);
    answer = person('7');
    await press('点击重试');
    await screen.findByText('学友7');
    answer = broken;
    await act(async () => push('MainCenter', { customerId: 8 }));
    await screen.findByText(FAILED);
    // The screen underneath may have an arrow of its own; the last one belongs to the screen in
    // front.
    await act(async () => void fireEvent.press(screen.getAllByLabelText('返回').at(-1)!));
    expect([stack().length, screen.queryByText(FAILED)]).toEqual([2, null]);
  });

  test('on a tab leaves the other tabs usable, and brings back the bar that it had hidden', async () => {
    const my_banner = { app_my_banner: [], app_my_ad: {} };
    let center: object = { code: 200, data: { my_banner, user: { my_medal_count: {} } } };
    const answers = { [CENTER]: () => center };
    const app = await openApp('Me', { tabBarVisible: false }, { keys: signedIn, answers });
    await screen.findByText(FAILED);
    // The tab was opened with its bar hidden. This press can only work because the failure cleared
    // tabBarVisible through onFail in the tabs' layout.
    await press('首页');
    expect(app.currentRoute()).toBe('Index');
    await press('我的');
    // Replaced before the retry, which would otherwise fail on the same medal count again.
    center = { code: 200, data: {} };
    await press('点击重试');
    expect(screen.queryByText(FAILED)).toBeNull();
  });

  test('a screen whose code did not load is asked for again', async () => {
    const load = jest
      .fn(async () => ({ default: () => <Text>到了</Text> }))
      .mockRejectedValueOnce(new Error('offline'));
    const Screen = screenOf(load);
    render(
      <SafeScreen isTab>
        <WhileLoading>
          <Screen />
        </WhileLoading>
      </SafeScreen>,
    );
    await screen.findByText(FAILED);
    // One call so far: a failed load is not repeated until somebody asks. The retry then has to
    // reach load again, where a plain React.lazy would keep its rejection.
    expect(load).toHaveBeenCalledTimes(1);
    await press('点击重试');
    await screen.findByText('到了');
  });
});

test('a screen whose code is late says that it is coming, and can be left', async () => {
  jest.useFakeTimers();
  const Late = screenOf(() => new Promise(() => {}));
  render(
    <WhileLoading>
      <Late />
    </WhileLoading>,
  );
  const signs = () => ['加载中', '返回'].filter(label => screen.queryByLabelText(label));
  // Nothing is shown at first, so that a quick load does not flicker; after 500 ms both signs are
  // there.
  expect(signs()).toEqual([]);
  await act(async () => void jest.advanceTimersByTime(500));
  expect(signs()).toEqual(['加载中', '返回']);
  jest.useRealTimers();
});

test('nothing leads past the guide while its code is late', async () => {
  await openApp(undefined, undefined, { keys: { isFirst: 'yes' } });
  expect(await screen.findByLabelText('加载中')).toBeOnTheScreen();
  // The arrow that the test above finds must be missing here, as it would lead past the guide.
  expect(screen.queryByLabelText('返回')).toBeNull();
});

/** The colour that the phone is left with: the bars add up, and the newest decides. */
const clock = () =>
  screen
    .UNSAFE_getAllByType(StatusBar)
    .map(({ props }) => props.barStyle)
    .findLast(Boolean);

test('the clock suits the screen in front', async () => {
  await openApp('Login');
  await screen.findByText('微信登录');
  expect(clock()).toBe('light-content');
  await press('《用户协议》');
  expect(clock()).toBe('dark-content');
  await act(async () => goBack());
  expect(clock()).toBe('light-content');
  // BackHandler listens to this event, so emitting it acts as the phone's own back key.
  await act(async () => void DeviceEventEmitter.emit('hardwareBackPress'));
  expect(clock()).toBe('dark-content');
});
