/*
 * Runs the landing tab inside the whole app and checks what a learner would see and what the
 * server would be sent. Each case opens the app through `openHome` with its own stored keys and
 * answers, presses something by its text or label, and then looks at the current route, the
 * recorded requests or the native calls. Many checks wait, because routes and requests follow a
 * press only after some asynchronous work. Cases that replace `dispatch` or the clock put them
 * back at the end, since the next case uses the same objects.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { StackActions } from '@react-navigation/native';
import { Linking } from 'react-native';

import { goBack, navigationRef, push } from '@/services/navigation';
import { settings } from '@/base/settings';
import { openApp, signedIn } from '@/testing/app';
import { player } from '@/testing/player';

jest.mock('@/platform/aliPlayer', () => jest.requireActual('@/testing/player'));

/**
 * These paths serve twice: as keys of the prepared answers, and to look up the requests that were
 * sent.
 */
const BANNERS = 'api/Indexnotoken/indexBannerList';
const STUDY = 'api/Index/getStudyCourse';
const CONSULTANT = 'api/User/getEwmInfo';
const REVIEW = 'api/Indexnotoken/getVersion';
const VERSION = 'api/Indexnotoken/version';

const guest = { userToken: settings.guestToken };
const toMessages = JSON.stringify({ path: 'MsgList' });

/**
 * The asynchronous `act` lets the work started by the press settle before the test goes on.
 */
const touch = (element: ReturnType<typeof screen.getByText>) => act(async () => void fireEvent.press(element));
const press = async (text: string) => touch(await screen.findByText(text));
const pressLabel = async (label: string) => touch(await screen.findByLabelText(label));
// Also below a dialog.
const tabBar = () => screen.queryByText('我的', { includeHiddenElements: true });

type App = Awaited<ReturnType<typeof openApp>>;

/** The kinds of press that the academy was told about. */
const counted = ({ sent }: App) =>
  sent('api/Index/addUserOperate').flatMap(({ fields }) =>
    fields.filter(([name]) => name === 'type').map(([, type]) => type),
  );

/**
 * `options` is spread last, so keys given by a case replace the signed-in ones as a whole and are
 * not merged with them.
 */
const openHome = (options: Parameters<typeof openApp>[2] = {}) =>
  openApp(undefined, undefined, { keys: signedIn, ...options });

/** What a native module was asked to do. */
const asked = (method: string) =>
  globalThis.nativeCalls.filter(call => call.method === method).map(({ args }) => args[0]);

describe('icons', () => {
  // The columns are title, type, stored keys, expected route and expected counts. All rows have
  // the same target, so the differences come from the title, the type and the keys. A guest who
  // presses 领课 lands on `Login` and nothing is counted.
  test.each([
    ['领课', 0, guest, 'Login', []],
    ['早报', 0, guest, 'Login', []],
    ['课程', 0, guest, 'MsgList', ['3']],
    ['打卡', 0, signedIn, 'MsgList', ['6']],
    ['每日打卡', 0, guest, 'MsgList', []],
    ['免费领课', 1, signedIn, 'Index', ['7']],
  ])('%s of type %d', async (ad_title, ad_type, keys, route, types) => {
    const tab = { ad_title, ad_type, ad_target: toMessages };
    // Where it leads to may ask a guest to sign in.
    const messages = { 'api/Msg/notice': { code: 200, data: { list: [] } } };
    const app = await openHome({ keys, answers: { ...messages, [BANNERS]: { code: 200, top_banner: [tab] } } });
    await press(ad_title);
    await waitFor(() => expect(app.currentRoute()).toBe(route));
    // The whole list is compared, so a press that was counted twice would fail as well.
    await waitFor(() => expect(counted(app)).toEqual(types));
    expect(asked('launchMiniProgram')).toEqual([]);
  });

  test('领课 opens the mini program', async () => {
    await openHome();
    await press('领课');
    await waitFor(() =>
      expect(asked('launchMiniProgram')).toEqual([expect.objectContaining({ path: 'pages/course/claim' })]),
    );
  });

  test('领课 shows the consultant while an iPhone app is under review, and asks for them once', async () => {
    jest.spyOn(console, 'log').mockImplementation(() => {});
    // The `protocol` key makes this a learner who has already agreed; the case of an iPhone
    // without it, further down, is met by the privacy dialog first.
    const { sent } = await openHome({
      os: 'ios',
      keys: { ...signedIn, protocol: 'agreenment' },
      answers: { [REVIEW]: { code: 200, data: { is_examine: 1 } } },
    });
    await press('领课');
    await screen.findByText('扫码添加学习顾问');
    expect(tabBar()).toBeNull();
    await press('取消');
    expect(tabBar()).toBeOnTheScreen();
    await press('领课');
    await screen.findByText('扫码添加学习顾问');
    // The dialog was opened twice, but the consultant was asked for once, so the second opening
    // reuses the first answer.
    expect(sent(CONSULTANT)).toHaveLength(1);
    expect(sent(VERSION)).toEqual([]);
  });
});

// The type comes as a number or as text, and `'1'` has to open the target just as 1 does. Type 2
// stays on `Index` but still counts as '8', while the visitor sent to `Login` is not counted.
test.each([
  ['needs a WeChat identity', { userToken: 'somebody' }, 1, 'Login', []],
  ['opens its target', signedIn, '1', 'MsgList', ['8']],
  ['of another type is only counted', signedIn, 2, 'Index', ['8']],
])('a banner %s', async (_, keys, ad_type, route, types) => {
  const banner = { ad_title: '春季', ad_type, ad_target: toMessages };
  const app = await openHome({ keys, answers: { [BANNERS]: { code: 200, lb_banners: [banner] } } });
  await pressLabel('春季');
  await waitFor(() => expect(app.currentRoute()).toBe(route));
  await waitFor(() => expect(counted(app)).toEqual(types));
});

describe('advertisements', () => {
  // An advertisement's own fields come after the defaults, so a case can move it to the second
  // place with `sort: 2`.
  const withAds = (...adinfo: object[]) => ({
    answers: { [STUDY]: { code: 200, data: { adinfo: adinfo.map(ad => ({ img_path: 'a.jpg', sort: 1, ...ad })) } } },
  });

  test('a web address opens in the browser as it is, a target in the app', async () => {
    // Replaced so that no real browser is called and the exact address can be checked.
    const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
    const app = await openHome(
      withAds(
        { ad_title: '网页', ad_type: 1, ad_target: 'https://a.cn/?x=1' },
        { ad_title: '消息', ad_type: 1, ad_target: toMessages, sort: 2 },
      ),
    );
    await pressLabel('网页');
    expect(open).toHaveBeenCalledWith('https://a.cn/?x=1');
    expect(app.currentRoute()).toBe('Index');
    await pressLabel('消息');
    await waitFor(() => expect(app.currentRoute()).toBe('MsgList'));
  });

  test('a video plays over the page; in full screen the tab bar is gone until it closes', async () => {
    await openHome(withAds({ ad_title: '短片', ad_type: '2', ad_target: 'https://a.cn/a.mp4' }));
    await pressLabel('短片');
    expect(player.view).toMatchObject({ sourceUrl: 'https://a.cn/a.mp4', autoPlay: true });
    expect(tabBar()).toBeOnTheScreen();
    await pressLabel('全屏');
    expect(tabBar()).toBeNull();
    // Closed straight from full screen: the tab bar has to come back without a toggle to the small
    // size first.
    await pressLabel('关闭视频');
    expect(screen.queryByLabelText('关闭视频')).toBeNull();
    expect(tabBar()).toBeOnTheScreen();
  });
});

describe('the last course', () => {
  const course = { course_id: 3, course_name: '中医辨证', chapter_name: '', ischeck: 1 };
  const withStudy = (study: object) => ({ answers: { [STUDY]: { code: 200, data: { study } } } });

  // `chapter_id` goes first, an empty one gives way to `study_chapter_id`, and with neither the
  // chapter is 0.
  test.each([
    [{ chapter_id: 8, study_chapter_id: 12 }, 8],
    [{ chapter_id: '', study_chapter_id: 12 }, 12],
    [{}, 0],
  ])('goes on at the chapter of %o', async (chapter, chapter_id) => {
    const app = await openHome(withStudy({ ...course, ...chapter }));
    await press('继续当前章节');
    await waitFor(() => expect(app.currentParams()).toEqual({ id: 3, tabs_id: 2, is_buy: 1, chapter_id }));
  });

  test('opens once for two quick presses, and again a second later', async () => {
    await openHome(withStudy(course));
    const row = await screen.findByText('继续当前章节');
    // With `dispatch` doing nothing the page stays in front, so the same row can be pressed again.
    const dispatch = jest.spyOn(navigationRef, 'dispatch').mockImplementation(() => {});
    // Switched on only after the row was found, so that opening the app and the search still run
    // on real time. The second between the presses is then skipped, not waited for.
    jest.useFakeTimers();
    await touch(row);
    await touch(row);
    expect(dispatch).toHaveBeenCalledTimes(1);
    act(() => jest.advanceTimersByTime(1000));
    await touch(row);
    expect(dispatch).toHaveBeenCalledTimes(2);
    jest.useRealTimers();
    dispatch.mockRestore();
  });

  test('without one the flower leads to the catalogue', async () => {
    await openHome({ answers: { [STUDY]: { code: 200, data: { nickname: '禾苗', isflower: 0 } } } });
    const dispatch = jest.spyOn(navigationRef, 'dispatch').mockImplementation(() => {});
    await press('我要戴上小红花');
    await press('去选课学习');
    // The dialog has to be gone by the time the catalogue is pushed.
    expect(screen.queryByText('戴上今天的小红花')).toBeNull();
    expect(dispatch).toHaveBeenCalledWith(StackActions.push('Study', { type: 3 }));
    dispatch.mockRestore();
  });
});

test('without figures only the way through the courses is shown', async () => {
  // Zero hours and an object in place of the list of days count as no figures, even with 12 days
  // of study.
  const data = { totalStudyHours: 0, totalStudyDay: 12, studyDays: {}, course_list: [{ id: 7, name: '本草下' }] };
  const app = await openHome({ answers: { [STUDY]: { code: 200, data } } });
  await screen.findByText('本草下');
  for (const card of ['您上次学习到', '您的学习日历', '您的学习报告', '理法方药闭环'])
    expect(screen.queryByText(card)).toBeNull();
  await press('本草下');
  // A single course opens its own page, and as it has no `is_buy` the parameter becomes 0.
  await waitFor(() => expect(app.currentParams()).toEqual({ id: 7, tabs_id: 2, is_buy: 0 }));
});

describe('the page stands', () => {
  // The names run over several lines, so they are split at any run of white space.
  const promised =
    `ad_title ad_type ad_target img_path sort id name app_img course_id course_name chapter_name chapter_id
    course_img ischeck nickname isflower totalflower totalStudyDay totalStudyHours totalScene qrcode study_date`.split(
      /\s+/,
    );

  test.each([[null], ['坏'], [7], [{}], [['坏']]])('with %j in place of whatever was promised', async wrong => {
    const row = Object.fromEntries(promised.map(field => [field, wrong]));
    // The valid `sort` keeps this entry in the first place among the cards; with a wrong one it
    // would be filtered out and its other fields would not be drawn.
    const ad = { ...row, img_path: 'a.jpg', sort: 1 };
    const lists = { course_list: [row, { ...row, id: 2 }, wrong], adinfo: [ad, wrong], studyDays: [row, wrong] };
    // The damage grows from round to round: wrong fields inside proper lists, a wrong `study`
    // beside a good nickname, wrong values in place of the lists, and at last nothing usable at
    // all.
    for (const [banners, data] of [
      [[row, wrong], { ...row, ...lists, study: row }],
      [[row], { ...lists, study: wrong, nickname: '禾苗' }],
      [wrong, { ...row, study: wrong, course_list: wrong, adinfo: wrong, studyDays: wrong }],
      [wrong, wrong],
    ]) {
      const app = await openHome({
        answers: { [BANNERS]: { code: 200, top_banner: banners, lb_banners: banners }, [STUDY]: { code: 200, data } },
      });
      await waitFor(() => expect(app.sent(STUDY)).toHaveLength(1));
      // The request has been sent by now; this empty `act` lets its answer reach the page before
      // the page is checked.
      await act(async () => {});
      expect(screen.getByText('如何轻松系统学中医')).toBeOnTheScreen();
      expect(screen.queryByText(/undefined|null|NaN|\[object/)).toBeNull();
      // The next round opens the app anew, and two mounted at once would both be found by
      // `screen`.
      app.view.unmount();
    }
  });
});

test('the way through the courses comes once nothing more can come above it', async () => {
  let answer = () => {};
  // A promise runs its function at once, so `answer` already holds the real resolver when the app
  // opens. The answer is a failure on purpose: the courses have to appear after that too.
  const late = new Promise<object>(resolve => (answer = () => resolve({ code: 500, message: '请稍后' })));
  await openHome({ answers: { [STUDY]: () => late } });
  await screen.findByText('领课');
  expect(screen.queryByText('全部课程')).toBeNull();
  await act(async () => answer());
  expect(await screen.findByText('全部课程')).toBeOnTheScreen();
});

test('an iPhone without consent asks for it and for nothing else', async () => {
  const { requests, sent } = await openHome({ os: 'ios' });
  await screen.findByText('隐私指引概要');
  expect(tabBar()).toBeNull();
  // A set, because the review state may be asked for more than once; any other path would fail the
  // check.
  expect(new Set(requests.map(({ path }) => path))).toEqual(new Set([REVIEW]));
  await press('同意');
  await waitFor(() => expect(sent(STUDY)).toHaveLength(1));
  await waitFor(() => expect(sent(VERSION)).toHaveLength(1));
  expect(screen.queryByText('隐私指引概要')).toBeNull();
  expect(tabBar()).toBeOnTheScreen();
});

test('coming back loads the page again, and looks for a new version every ten minutes', async () => {
  const { sent } = await openHome();
  await waitFor(() => expect(sent(VERSION)).toHaveLength(1));
  const clock = jest.spyOn(Date, 'now');
  // `loads` is the total number of banner requests since the app was opened, not the number for
  // this return.
  const leaveAndReturn = async (loads: number) => {
    await act(async () => push('MsgList'));
    await act(async () => goBack());
    await waitFor(() => expect(sent(BANNERS)).toHaveLength(loads));
    await act(async () => {});
  };
  const start = Date.now();
  // Minutes since the start, then the totals of loads and of version checks. The first return
  // checks again at minute 0; minute 9 is within ten minutes of that and adds no check, minute 11
  // is past them and adds the third.
  for (const [minutes, loads, checks] of [
    [0, 2, 2],
    [9, 3, 2],
    [11, 4, 3],
  ]) {
    clock.mockReturnValue(start + minutes * 60_000);
    await leaveAndReturn(loads);
    await waitFor(() => expect(sent(VERSION)).toHaveLength(checks));
  }
  clock.mockRestore();
});
