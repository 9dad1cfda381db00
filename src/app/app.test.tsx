/*
 * Runs the app as a whole: every test starts it through `openApp`, many with their own stored
 * keys, server answers or platform. The tests then act by presses, navigation calls or the
 * hardware back event, and read the outcome from the current route, the stack, storage, toasts or
 * the recorded native calls. Storage, requests and lazily loaded screens settle later, so actions
 * are wrapped in `act` and results are awaited with `waitFor`.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import AsyncStorage from '@react-native-async-storage/async-storage';
import { BackHandler, DeviceEventEmitter } from 'react-native';

import { getAllKeys, getItem, removeItems, setItem } from '@/platform/storage';
import { openApp, signedIn } from '@/testing/app';
import { CONST } from '@/base/CONST';
import { AppEntry } from './AppEntry';
import { localWipe } from '@/services/localWipe';
import { navigate, navigationRef, openRoute, push } from '@/services/navigation';

/**
 * Only the number of entries matters to the tests, not the labels.
 */
const tabs = () => screen.getAllByRole('tab').map(tab => tab.props.accessibilityLabel ?? '');
const hardwareBack = () => act(async () => void DeviceEventEmitter.emit('hardwareBackPress'));
/**
 * Names of the root stack alone; an open tab appears here as Home.
 */
const openScreens = () => navigationRef.getRootState()?.routes.map(route => route.name);
const calls = (method: string) => globalThis.nativeCalls.filter(call => call.method === method).length;

test('the first launch shows the guide, which leads to the home tabs for good', async () => {
  const app = await openApp(undefined, undefined, { keys: { isFirst: 'yes' } });
  // Any value but "false" counts as a first launch; only a missing one is written.
  expect([app.currentRoute(), await getItem('isFirst')]).toEqual(['Welcom', 'yes']);
  fireEvent.press(await screen.findByText('立即体验'));
  await waitFor(() => expect(app.currentRoute()).toBe('Index'));
});

// A missing `is_examine` counts as released like 0, while a reply with code 500 counts as under
// review even though it carries a 0. With the tab missing, opening Queans stays on Index.
test.each([
  [{ code: 200, data: { is_examine: 0 } }, 5, 'Queans'],
  [{ code: 200, data: {} }, 5, 'Queans'],
  [{ code: 200, data: { is_examine: 1 } }, 4, 'Index'],
  [{ code: 200, data: { is_examine: '1' } }, 4, 'Index'],
  [{ code: 500, data: { is_examine: 0 } }, 4, 'Index'],
])('after %j there are %i home tabs, and the way to the Q&A ends on %s', async (reply, count, shown) => {
  const app = await openApp(undefined, undefined, { answers: { 'api/Indexnotoken/getVersion': reply } });
  // Four tabs are there before any answer, too, because the place kept for Queans has no tab role.
  // Waiting for the requests first keeps the count from being taken too early.
  await waitFor(() => expect(app.sent('api/Indexnotoken/getVersion').length).toBeGreaterThan(1));
  await waitFor(() => expect(tabs()).toHaveLength(count));
  await act(async () => openRoute('Queans'));
  expect(app.currentRoute()).toBe(shown);
});

test('a tab hides the bar, and closes its overlays before it is shown again', async () => {
  const app = await openApp('Me', { tabBarVisible: false });
  expect(screen.queryAllByRole('tab')).toEqual([]);
  const handleInit = jest.fn();
  await act(async () => openRoute('Me', { tabBarVisible: true, handleInit }));
  fireEvent.press(screen.getByText('首页'));
  await waitFor(() => expect(app.currentRoute()).toBe('Index'));
  // The first press calls `handleInit` and changes to Me. The second finds Me current and returns
  // early, so one call is expected. The parameters survive because the tab bar navigates with
  // `merge`.
  for (const press of [1, 2]) await act(async () => void fireEvent.press(screen.getByText('我的'), press));
  expect([app.currentRoute(), app.currentParams(), handleInit.mock.calls.length]).toEqual([
    'Me',
    { tabBarVisible: true, handleInit },
    1,
  ]);
});

// On Android only `isAndroidVersionWx` follows `is_examine`; on iOS both flags do. The Android
// rows send numbers and the iOS rows strings, so both forms are covered.
test.each([
  ['android', 0, '1', '1'],
  ['android', 1, '1', '2'],
  ['ios', '0', '1', '1'],
  ['ios', '1', '2', '2'],
] as const)('%s with is_examine %p: WeChat flags %s and %s', async (os, is_examine, isWx, version) => {
  await openApp(undefined, undefined, {
    os,
    answers: { 'api/Indexnotoken/getVersion': { code: 200, data: { is_examine } } },
  });
  await waitFor(() => expect([CONST.isWx, CONST.isAndroidVersionWx]).toEqual([isWx, version]));
});

test('iOS shows nothing of WeChat as long as the academy has not answered', async () => {
  // A promise that never settles keeps the academy silent for the whole test.
  const answers = { 'api/Indexnotoken/getVersion': () => new Promise<object>(() => {}) };
  const app = await openApp(undefined, undefined, { os: 'ios', answers });
  await waitFor(() => expect(app.sent('api/Indexnotoken/getVersion').length).toBeGreaterThan(2));
  await act(async () => {});
  expect(CONST.isWx).toBeUndefined();
});

test('iOS asks for consent before the guide can be used, until it is stored', async () => {
  await openApp('Welcom', undefined, { os: 'ios' });
  expect(await screen.findByText('隐私指引概要')).toBeTruthy();
  const full = new Error('存储已满');
  jest.mocked(AsyncStorage.setItem).mockRejectedValueOnce(full).mockRejectedValueOnce(full);
  await act(async () => void fireEvent.press(screen.getByText('同意')));
  expect(screen.getByText('隐私指引概要')).toBeTruthy();
  // A failed write must leave the note open and the consented services unstarted. Only the press
  // whose write succeeds brings `initialize` to one call.
  expect([await getItem('protocol'), calls('initialize')]).toEqual([null, 0]);
  fireEvent.press(screen.getByText('同意'));
  await waitFor(() => expect(screen.queryByText('隐私指引概要')).toBeNull());
  await waitFor(() => expect(calls('initialize')).toBe(1));
  expect(await getItem('protocol')).toBe('agreenment');
});

test('whoever refuses leaves the app, which stores no consent', async () => {
  await openApp('Welcom', undefined, { os: 'ios' });
  fireEvent.press(await screen.findByText('不同意退出'));
  const ended = globalThis.nativeCalls.filter(({ module }) => module === 'AppExit');
  expect([ended, await getItem('protocol')]).toEqual([[{ module: 'AppExit', method: 'exit', args: [] }], null]);
});

test('the rankings belong to a signed-in learner', async () => {
  const app = await openApp('Clock');
  fireEvent.press(await screen.findByText('排名'));
  await waitFor(() => expect(app.currentRoute()).toBe('Login'));
  await act(async () => navigate('Clock'));
  expect(app.currentRoute()).toBe('ClockIndex');
  // Storing the key is enough, without a restart, since `mayOpen` reads storage again at each
  // press.
  await setItem('userOpenid', signedIn.userOpenid);
  fireEvent.press(screen.getByText('排名'));
  await waitFor(() => expect(app.currentRoute()).toBe('ClockRanking'));
});

test('without a connection the learner still gets back to the tabs', async () => {
  let asked = 0;
  const answers = { 'api/Index/getStudyCourse': () => (asked++, Response.error()) };
  const app = await openApp(undefined, undefined, { keys: signedIn, answers });
  await waitFor(() => expect(app.currentRoute()).toBe('NoNet'));
  fireEvent.press(await screen.findByText('点击重试'));
  await waitFor(() => expect(asked).toBeGreaterThan(1));
  // Each failed request gives one toast, so the two numbers must meet. The retry fails as well,
  // yet it ends on Index and not on NoNet again.
  await waitFor(() => expect(app.toasts()).toHaveLength(asked));
  expect(app.currentRoute()).toBe('Index');
});

test('navigating goes back to an open screen, and to an open tab; unknown names change nothing', async () => {
  const app = await openApp('ws', { url: 'https://example.com/a', name: '甲' });
  await act(async () => push('NoNet'));
  await act(async () => openRoute('ws', { url: 'https://example.com/b', name: '乙' }));
  expect(app.currentParams()).toEqual({ url: 'https://example.com/b', name: '乙' });
  await act(async () => openRoute('Nowhere'));
  // Route names are case-sensitive: NoNet exists, noNet doesn't, so ws stays.
  await act(async () => openRoute('noNet'));
  expect(app.currentRoute()).toBe('ws');
  await act(async () => openRoute('Me'));
  expect(app.currentRoute()).toBe('Me');
  await hardwareBack();
  expect(app.currentRoute()).toBe('Index');
});

test('a double tap opens one screen; another one of the same name opens', async () => {
  await openApp();
  // The second 1005 repeats the screen on top and is dropped; 1006 differs in its parameters and
  // gets a screen of its own. That leaves two above Home.
  for (const customerId of [1005, 1005, 1006]) await act(async () => push('MainCenter', { customerId }));
  expect(openScreens()).toEqual(['Home', 'MainCenter', 'MainCenter']);
});

test('the start page makes room for the tabs, also under the page that its picture opens', async () => {
  const app = await openApp('Load', undefined, { keys: signedIn });
  fireEvent.press(await screen.findByLabelText('查看详情'));
  await waitFor(() => expect(app.currentRoute()).toBe('ws'));
  // Load must be gone, with a Home directly below ws, so going back from the picture's page
  // reaches the tabs.
  await waitFor(() => expect(openScreens()).toEqual(['Home', 'Home', 'ws']));
});

test('signing out leaves nothing of the account and starts anew', async () => {
  const app = await openApp('settings', undefined, { keys: { userOpenid: signedIn.userOpenid, askinfo: '{}' } });
  await act(() => localWipe());
  expect([app.currentRoute(), openScreens()]).toEqual(['Index', ['Home']]);
  // Consent and the first-launch mark outlive the wipe. Without 'false' in `isFirst` the next
  // start would show the guide again.
  expect(await Promise.all(['protocol', 'isFirst', 'userOpenid', 'askinfo'].map(getItem))).toEqual([
    'agreenment',
    'false',
    null,
    null,
  ]);
});

test('the last press of the back button leaves the app', async () => {
  const exit = jest
    .spyOn(BackHandler, 'exitApp')
    .mockClear()
    .mockImplementation(() => {});
  // The clock is set by hand because the exit depends on `EXIT_TIME`, 2000 ms. The first press
  // counts at 100000, so its time ends at 102000 and the press at 102001 is a first one again. The
  // press at 104001 is exactly 2000 later, which still counts, and the app exits.
  const now = jest.spyOn(Date, 'now').mockReturnValue(100_000);
  const app = await openApp();
  await hardwareBack();
  now.mockReturnValue(102_001);
  await hardwareBack();
  expect([app.toasts(), exit.mock.calls.length]).toEqual([['再按一次退出应用', '再按一次退出应用'], 0]);
  now.mockReturnValue(104_001);
  await hardwareBack();
  expect(exit).toHaveBeenCalledTimes(1);
  now.mockRestore();
});

test('Android renders only when its consent is on record; the very first screen is the guide', async () => {
  await openApp().then(app => app.view.unmount());
  // The first app has to be unmounted before storage is emptied, so that the next render starts
  // like a new installation.
  await removeItems(await getAllKeys());
  render(<AppEntry />);
  // Checked before anything is awaited: at this point the consent can't have been stored yet.
  expect(screen.toJSON()).toBeNull();
  await screen.findByText('立即体验');
  expect(await Promise.all(['protocol', 'isFirst'].map(getItem))).toEqual(['agreenment', 'false']);
});

test('an error that nobody catches is reported, and the app goes on', async () => {
  const report = jest.fn();
  // Has to be set before the app opens, because `surviveErrors` runs when `AppRoot` mounts and
  // hands errors on to the handler it finds.
  ErrorUtils.setGlobalHandler(report);
  await openApp();
  const error = new Error('in a press');
  ErrorUtils.getGlobalHandler()(error, true);
  // The error went in as fatal and must come out with false, so the reporting handler doesn't end
  // the app.
  expect(report.mock.calls).toEqual([[error, false]]);
});
