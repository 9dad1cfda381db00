/*
 * Runs the Me tab inside the whole app with canned replies, and checks it by what is on the
 * screen, where presses lead and which requests were sent. Tests that need a loaded record start
 * with openMe, which returns only when the nickname from the reply is shown. The two about a
 * failed or late record call openApp themselves, because that name would not come in time.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { emit } from '@/services/events';
import { goBack, navigationRef } from '@/services/navigation';
import { settings } from '@/base/settings';
import { RefreshControl } from '@/platform/refreshControl';
import { openApp, signedIn } from '@/testing/app';

const CENTER = 'api/User/userCenter';
const VERSION = 'api/Indexnotoken/getVersion';
const USAGE = 'api/Index/addUserOperate';

const tool = (ad_title: string, ad_target = '') => ({ ad_title, img_path: 'Uploads/tool.png', ad_target });

/**
 * The third tool has a web address and the fourth no target, so both are counted when pressed but
 * must open nothing. The last one opens a screen without being counted.
 */
const tools = [
  tool('学习课程', '{"path":"MyCourseList"}'),
  tool('早晚打卡', '{"path":"Clock"}'),
  tool('邀请好友', 'https://example.com/'),
  tool('个人信息'),
  tool('我的证书', '{"path":"CredentialDetail","arg":{"user_id":8}}'),
];

/**
 * Numbers and digit strings are mixed on purpose of the checks below: is_admin '1' has to bring
 * the audit row, and coin 0 has to read 0.00. The spread replaces whole keys of data, it does not
 * merge into them.
 */
const center = (more: object = {}) => ({
  code: 200,
  data: {
    user: { id: 8, nickname: '禾苗', is_admin: '1', isflower: 0, is_flower: '1', my_medal_count: 6 },
    column: { coin: 0, integral: '0', card_num: 3 },
    my_banner: { app_my_banner: tools, app_my_ad: tool('春季研习营', '{"path":"CList"}') },
    ...more,
  },
});

/**
 * The answers are merged after the other options, as otherwise a test's own answers would replace
 * the record's reply instead of joining it. A test can still override that reply by giving the
 * same address.
 */
async function openMe(options: Parameters<typeof openApp>[2] = {}) {
  const app = await openApp('Me', undefined, {
    keys: signedIn,
    ...options,
    answers: { [CENTER]: center(), ...options.answers },
  });
  await screen.findByText('禾苗');
  return app;
}

test('every entry leads where it says, and is counted where the academy counts it', async () => {
  const app = await openMe();
  const opened: unknown[] = [];
  // Navigation is recorded and not carried out, so the Me tab stays in front and all entries can
  // be pressed in one go.
  const dispatch = jest.spyOn(navigationRef, 'dispatch').mockImplementation(action => {
    const { type, payload } = action as unknown as { type: string; payload: { name: string; params?: object } };
    opened.push([type, payload.name, payload.params ?? {}]);
  });
  // Each row is the label, then the expected action, screen and params. A row with a label alone
  // must open nothing, and the comparison below leaves it out.
  const entries = [
    ['消息', 'NAVIGATE', 'MsgList', {}],
    ['设置', 'NAVIGATE', 'settings', {}],
    ['成就勋章', 'PUSH', 'MedalsDetail', { user_id: 8 }],
    ['青禾币', 'NAVIGATE', 'Assetsdetail', { tabs_id: 1, coin: '0.00' }],
    ['小禾穗', 'NAVIGATE', 'Assetsdetail', { tabs_id: 2 }],
    ['卡包', 'NAVIGATE', 'CardPack', {}],
    ['代金券', 'NAVIGATE', 'Coupon', {}],
    ['学习课程', 'NAVIGATE', 'MyCourseList', {}],
    ['早晚打卡', 'NAVIGATE', 'Clock', {}],
    ['邀请好友'],
    ['个人信息'],
    ['我的证书', 'NAVIGATE', 'CredentialDetail', { user_id: 8 }],
    ['春季研习营', 'NAVIGATE', 'CList', {}],
    ['消息中心', 'NAVIGATE', 'MsgList', {}],
    ['学习班', 'NAVIGATE', 'CampList', { type: 0 }],
    ['课程评论审核', 'NAVIGATE', 'CourseCommentAudit', {}],
    ['我的收藏', 'NAVIGATE', 'Mycollection', {}],
  ] as const;
  await screen.findByLabelText('春季研习营');
  for (const [label] of entries) {
    // Icons and the advertisement have only an accessibility label, the others are found by their
    // text. Both look for the whole string, so 消息 does not find 消息中心.
    const shown = screen.queryByLabelText(label) ?? screen.getByText(label);
    await act(async () => void fireEvent.press(shown));
  }
  // For somebody signed in the picture leads nowhere, so this press must add nothing to the opened
  // screens.
  await act(async () => void fireEvent.press(screen.getByLabelText('头像')));
  dispatch.mockRestore();
  expect(opened).toEqual(entries.filter(entry => entry.length > 1).map(([, ...target]) => target));
  // The codes follow the order of the presses: 15 to 18 for the first four tools, 20 for 消息中心. The
  // header's 消息 opens the same list but adds no code.
  await waitFor(() =>
    expect(app.sent(USAGE).map(({ fields }) => Object.fromEntries(fields).type)).toEqual([
      '15',
      '16',
      '17',
      '18',
      '20',
    ]),
  );
  expect(screen.getByLabelText('小红花')).toBeOnTheScreen();
});

test('a guest sees no assets, and is asked to sign in by every entry', async () => {
  // A guest has a token too, so this covers the comparison with the guest token and not just a
  // missing one.
  const app = await openMe({ keys: { userToken: settings.guestToken } });
  expect(screen.queryByText('青禾币')).toBeNull();
  const press = async (label: string) => {
    await act(async () => void fireEvent.press(screen.queryByLabelText(label) ?? screen.getByText(label)));
    // The label is part of the comparison so that a failure tells which entry it was.
    await waitFor(() => expect([label, app.currentRoute()]).toEqual([label, 'Login']));
    await act(async () => goBack());
  };
  const menu = ['联系学习顾问', '消息中心', '学习班', '课程评论审核', '我的收藏'];
  for (const label of ['消息', '设置', '头像', '禾苗', '成就勋章', '学习课程', '春季研习营', ...menu])
    await press(label);
  // 学习课程 and 消息中心 would have been counted if their handlers had run, so this shows that the login
  // comes before the handler.
  expect(app.sent(USAGE)).toEqual([]);
});

test('a payment reads the record again, a changed profile only shows', async () => {
  const app = await openMe();
  // Without oper only the name and picture change. The audit row must survive, which shows that
  // the rest of the user, such as is_admin, is kept, and no second request goes out.
  await act(async () => emit('changeUserData', { user: { nickname: '青禾', head: 'Uploads/new.png' } }));
  expect(screen.getByText('青禾')).toBeOnTheScreen();
  expect(screen.getByText('课程评论审核')).toBeOnTheScreen();
  expect(app.sent(CENTER)).toHaveLength(1);
  await act(async () => emit('changeUserData', { user: { oper: 1 } }));
  expect(await screen.findByText('禾苗')).toBeOnTheScreen();
  expect(app.sent(CENTER)).toHaveLength(2);
});

test('a record that did not come can be asked for again', async () => {
  const replies = [{ code: 500 }, center()];
  await openApp('Me', undefined, { keys: signedIn, answers: { [CENTER]: () => replies.shift() ?? center() } });
  await act(async () => void fireEvent.press(await screen.findByText('点击重试')));
  expect(await screen.findByText('禾苗')).toBeOnTheScreen();
  expect(screen.queryByText('点击重试')).toBeNull();
});

test('pulling down asks again after two seconds', async () => {
  const app = await openMe();
  const asked = () => [app.sent(CENTER).length, app.sent(VERSION).length];
  const [center1, version1] = asked();
  const control = () => screen.UNSAFE_getByType(RefreshControl).props;
  // Fake time starts only when the page is loaded, and is given back in finally, so that a failed
  // check does not leave later tests with a stopped clock.
  jest.useFakeTimers();
  try {
    await act(async () => control().onRefresh());
    // 1990 ms is just short of the wait of 2000: the spinner still turns and nothing has been
    // asked. The next 10 ms complete it.
    await act(async () => jest.advanceTimersByTimeAsync(1990));
    expect(control().refreshing).toBe(true);
    expect(asked()).toEqual([center1, version1]);
    await act(async () => jest.advanceTimersByTimeAsync(10));
    expect(control().refreshing).toBe(false);
    expect(asked()).toEqual([center1 + 1, version1 + 1]);
  } finally {
    jest.useRealTimers();
  }
});

test('while the app is reviewed there is no camp, and the consultant is reached by a sheet', async () => {
  const app = await openMe({
    os: 'ios',
    answers: {
      [VERSION]: { code: 200, data: { is_examine: '1' } },
      'api/User/getEwmInfo': { code: 200, data: { service_wxewm: 'https://wx.example/code?a=1&b=2' } },
      'api/Sysinfo/toRedirect': () => new Response('png', { headers: { 'Content-Type': 'application/octet-stream' } }),
    },
  });
  // The row is there until the reply about the review arrives, so its going shows that the flag
  // has been taken over.
  await waitFor(() => expect(screen.queryByText('学习班')).toBeNull());
  // Two quick presses are one.
  await act(async () => ['', ''].forEach(() => fireEvent.press(screen.getByText('联系学习顾问'))));
  expect(await screen.findByText('扫码添加学习顾问')).toBeOnTheScreen();
  expect(app.currentParams()).toMatchObject({ tabBarVisible: false });
  await waitFor(() => expect(app.sent('api/Sysinfo/toRedirect')).toHaveLength(1));
  // The address has its own ? and &, and must still arrive as one single field.
  expect(app.sent('api/Sysinfo/toRedirect')[0].fields).toEqual([['path', 'https://wx.example/code?a=1&b=2']]);

  await act(async () => void fireEvent.press(screen.getByText('保存图片')));
  await waitFor(() => expect(app.toasts()).toEqual(['保存成功，请在图库中查看！']));
  // The permission has to be asked for before the picture goes to the album, so the order counts
  // here.
  expect(globalThis.nativeCalls.map(call => call.module).filter(name => /CameraAllow|Album/.test(name))).toEqual([
    'CameraAllow',
    'Album',
  ]);

  fireEvent.press(screen.getByText('取消'));
  expect(screen.queryByText('扫码添加学习顾问')).toBeNull();
  expect(app.currentParams()).toMatchObject({ tabBarVisible: true, handleInit: undefined });
  await act(async () => void fireEvent.press(screen.getByText('联系学习顾问')));
  expect(await screen.findByText('扫码添加学习顾问')).toBeOnTheScreen();
  // Calls the closing function that the open sheet left in the route's params, as a caller outside
  // the screen would.
  await act(async () => (app.currentParams()!.handleInit as () => void)());
  expect(screen.queryByText('扫码添加学习顾问')).toBeNull();
  expect(app.sent('api/User/getEwmInfo')).toHaveLength(1);
});

test('the menu comes when nothing more can push it away, also where the rest fails', async () => {
  let answer = () => {};
  // The promise runs its function at once, so answer is already the real one here, and the test
  // decides when the reply comes.
  const late = new Promise<object>(resolve => (answer = () => resolve({ code: 500, message: '请稍后' })));
  await openApp('Me', undefined, { keys: signedIn, answers: { [CENTER]: () => late } });
  await screen.findByLabelText('设置');
  expect(screen.queryByText('联系学习顾问')).toBeNull();
  await act(async () => answer());
  expect([screen.getByText('联系学习顾问'), screen.getByText('点击重试')]).toHaveLength(2);
});
