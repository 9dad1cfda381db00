/*
 * Runs the settings screen inside the whole app, with a stubbed version reply, stubbed native
 * modules and chosen storage keys. The tests follow three paths from there: comparing and fetching
 * versions, opening web pages that need a stored `userOpenid`, and logging out. The installed
 * version is 1.0.9 unless a test replaces `native`, so the version numbers in the cases are to be
 * read against that.
 */
import { Linking } from 'react-native';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { settings } from '@/base/settings';
import { getAllKeys, getItem } from '@/platform/storage';
import { openApp, signedIn } from '@/testing/app';

/**
 * Beyond the sign-in these are leftovers of one account. The logout test uses the names again as
 * its list of what has to be gone.
 */
const keys = { ...signedIn, searchHistory: '["茶"]', umengPushAlias: '7', file_address: 'a.pdf' };

const press = (text: string) => fireEvent.press(screen.getByText(text));

/** The settings, where the academy offers a version. */
const openSettings = (version: object, more: Parameters<typeof openApp>[2] = {}) =>
  openApp('settings', undefined, {
    keys,
    native: { 'Device.info': { version: '1.0.9' } },
    ...more,
    answers: { 'api/Index/version': { code: 200, data: version }, ...more.answers },
  });

// Equal, lower and shorter versions all count as not newer: 1.0 has no third part and still loses
// to 1.0.9.
test.each(['1.0.9', '1.0.8', '1.0'])('%s is nothing new', async version => {
  const app = await openSettings({ version });
  fireEvent.press(await screen.findByText(`V${version} 最新版本`));
  expect(app.toasts()).toEqual(['已经是最新版本']);
  expect(screen.queryByText('立即更新')).toBeNull();
});

// 1.0.10 is newer than 1.0.9 only when the parts are compared as numbers; as plain text it would
// sort before it. Only a zero, here as a string, gives the dialog its close button; 1 and a
// missing field do not.
test.each([
  ['0', true],
  [1, false],
  [undefined, false],
])('a new version with is_force_update %p can be put off: %p', async (is_force_update, optional) => {
  await openSettings({ version: '1.0.10', update_desc: '更快', is_force_update });
  fireEvent.press(await screen.findByText('检查到有新版本，点击更新'));
  expect([screen.getByText('V1.0.10'), screen.getByText('更快')]).toHaveLength(2);
  expect(!!screen.queryByLabelText('关闭')).toBe(optional);
});

// The columns are the download's status, the native stubs, the expected toasts and the number of
// installer calls. A refused installation still counts as one call, while a 404 must not reach the
// installer.
test.each([
  [200, {}, [], 1],
  [200, { 'CustomAutoInstallModule.startAutoInstall': { error: '安装被拒绝' } }, ['安装被拒绝'], 1],
  [404, {}, ['安装包下载失败'], 0],
])('a package that arrives with status %i and %j', async (status, native, toasts, installs) => {
  const app = await openSettings(
    { version: '2.0.0', url: 'https://a.cn/new.apk' },
    { native, answers: { 'new.apk': () => new Response('package', { status }) } },
  );
  fireEvent.press(await screen.findByText('检查到有新版本，点击更新'));
  press('立即更新');
  expect(screen.getByText('下载中…已完成0%')).toBeTruthy();
  // The button's label comes back once the download is over, whichever way it ended.
  await screen.findByText('立即更新');
  await waitFor(() => expect(app.toasts()).toEqual(toasts));
  const calls = globalThis.nativeCalls.filter(({ module }) => module === 'CustomAutoInstallModule');
  // For the 404 row `Array(0)` makes the expected list empty, so one line covers all three rows.
  expect(calls.map(({ args }) => args)).toEqual(Array(installs).fill(['{"path":"/app/qinghelanzhou_release.apk"}']));
});

test('an iPhone gets new versions from the store', async () => {
  jest.spyOn(Linking, 'canOpenURL').mockResolvedValue(true);
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  await openSettings({ version: '2.0.0', url: 'https://a.cn/new.apk' }, { os: 'ios' });
  fireEvent.press(await screen.findByText('检查到有新版本，点击更新'));
  press('立即更新');
  // The package address in the reply has to be ignored here: the one address opened is the store
  // page.
  await waitFor(() => expect(open.mock.calls).toEqual([[settings.appStorePage]]));
});

// The last row is signed in by token but lacks `userOpenid`, so the press must leave the route as
// it is.
test.each([
  ['意见反馈', signedIn, 'ws', 'feedback?pt=app&isapp=1'],
  ['关于我们', signedIn, 'ws', 'contactus?pt=app&isapp=1'],
  ['意见反馈', { userToken: signedIn.userToken }, 'settings', undefined],
])('%s with the keys %j opens %s', async (name, known, route, page) => {
  const app = await openSettings({}, { keys: known });
  fireEvent.press(await screen.findByText(name));
  // Lets the storage read behind the press finish. Without it the last row could pass merely
  // because nothing had happened yet.
  await act(async () => {});
  expect(app.currentRoute()).toBe(route);
  expect(app.currentParams()).toEqual(page && { url: settings.wapserver + page, name });
});

test('logging out leaves nothing of the account on the device', async () => {
  const app = await openSettings({});
  fireEvent.press(await screen.findByText('退出登录'));
  expect(app.alert()).toEqual({ title: '提示', message: '是否确定退出登录？', buttons: ['取消', '确定'] });
  await app.pressAlert('取消');
  expect([app.currentRoute(), await getItem('userToken')]).toEqual(['settings', signedIn.userToken]);

  press('退出登录');
  await app.pressAlert('确定');
  await waitFor(() => expect(app.currentRoute()).toBe('Index'));
  expect(app.sent('api/Push/unbind')).toHaveLength(1);
  // The home tabs ask as a guest.
  await waitFor(async () => expect(await getItem('userToken')).toBe(settings.guestToken));
  // `userToken` survives as a name only, since the guest token has been stored under it by now.
  expect((await getAllKeys()).filter(key => key in keys)).toEqual(['userToken']);
  expect([await getItem('protocol'), await getItem('isFirst')]).toEqual(['agreenment', 'false']);
});
