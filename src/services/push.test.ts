/*
 * Drives the push service through start, bind, active report and unbind, with a native module that
 * records its calls in `nativeCalls` and takes its replies from `nativeAnswers`. The service keeps
 * its state in module variables and its aliases and tokens in storage, so both are reset before
 * each test. Time is faked because the service works with delays: 800 ms before the first bind,
 * 1800 ms at most for an unbind.
 */
import { AppState, DeviceEventEmitter } from 'react-native';

import { answerRequests, signedIn } from '@/testing/app';
import { settings } from '@/base/settings';
import { getAllKeys, getItem, removeItems, setItem } from '@/platform/storage';
import * as navigation from './navigation';
import {
  disposeUmeng,
  initializeUmeng,
  syncPushDevice,
  syncPushDeviceAfterLogin,
  trackPage,
  unbindCurrentPushDevice,
  updatePushDeviceActive,
} from './push';

const native = (method: string) => globalThis.nativeCalls.filter(call => call.method === method).map(call => call.args);
const paths = (requests: { path: string }[]) => requests.map(request => request.path);

beforeEach(async () => {
  jest.useFakeTimers();
  jest.spyOn(console, 'log').mockImplementation(() => {});
  // Without this the subscriptions of the previous test would still be set, and `initializeUmeng`
  // would return at once without starting anything. It also cancels a first bind that is still
  // waiting.
  disposeUmeng();
  globalThis.nativeCalls = [];
  globalThis.nativeAnswers = {};
  await removeItems(await getAllKeys());
  await setItem('isFirst', 'false');
});
afterEach(() => jest.useRealTimers());

test('a guest’s device gets its token and tells the academy nothing', async () => {
  await setItem('userToken', settings.guestToken);
  const requests = answerRequests();
  await initializeUmeng();
  // One second is longer than the 800 ms before the first bind, so that bind has had its turn and
  // stopped at the guest token.
  await jest.advanceTimersByTimeAsync(1000);
  expect(await updatePushDeviceActive()).toBeUndefined();
  await unbindCurrentPushDevice();
  expect(paths(requests)).toEqual([]);
  expect([native('initialize').length, native('signOff').length]).toEqual([1, 1]);
});

test('binding twice at once binds once and keeps the alias', async () => {
  const requests = answerRequests({ 'api/Push/bind': { code: 200, data: { alias: 77 } } });
  // The two calls share one start through `starting` and then one request through `binding`; the
  // second is handed the promise of the first.
  await Promise.all([syncPushDeviceAfterLogin(signedIn.userToken), syncPushDeviceAfterLogin(signedIn.userToken)]);
  expect(paths(requests)).toEqual(['api/Push/bind']);
  expect(requests[0].fields.map(([name]) => name)).toEqual([
    'registration_id',
    'push_provider',
    'device_brand',
    'device_model',
    'os_version',
    'app_version',
    'hot_update_version',
  ]);
  // The academy sends the number 77, but the native module and the storage get the text "77".
  expect([native('setAlias'), native('signIn')]).toEqual([[['77']], [['77']]]);
  expect(await getItem('umengPushAlias')).toBe('77');
});

test('whoever signs in after somebody’s session has ended gets no notices of theirs', async () => {
  await setItem('umengPushAlias', 'user 0');
  answerRequests({ 'api/Push/bind': { code: 200, data: { alias: 'user 1' } } });
  await syncPushDeviceAfterLogin(signedIn.userToken);
  await syncPushDevice();
  // The stored "user 0" differs from the new alias and is deleted before "user 1" is set. The
  // second sync finds "user 1" stored already, so it deletes nothing and just sets the alias
  // again.
  const aliases = globalThis.nativeCalls.filter(({ method }) => method.endsWith('Alias'));
  expect(aliases.map(({ method, args }) => [method, ...args])).toEqual([
    ['deleteAlias', 'user 0'],
    ['setAlias', 'user 1'],
    ['setAlias', 'user 1'],
  ]);
});

test('a device that the academy has forgotten is bound anew', async () => {
  await setItem('userToken', signedIn.userToken);
  const requests = answerRequests({
    'api/Push/active': { code: 404, message: '设备不存在' },
    'api/Push/bind': { code: 200, data: {} },
  });
  // This bind is answered without an alias, so none is set. The active report that follows gets
  // 404, which sends it back into `syncPushDevice` for the second bind.
  await syncPushDevice();
  await updatePushDeviceActive();
  expect(paths(requests)).toEqual(['api/Push/bind', 'api/Push/active', 'api/Push/bind']);
});

test('coming back to the foreground tells the academy once', async () => {
  await setItem('userToken', signedIn.userToken);
  const requests = answerRequests();
  const watch = jest.spyOn(AppState, 'addEventListener');
  await initializeUmeng();
  // The handler that the start handed to `AppState` is taken from the spy, so that the test can
  // play the changes of state itself.
  const change = watch.mock.lastCall![1];
  // Only "active" after "background" is a return; the second "active" follows another "active" and
  // reports nothing. The three steps take 300 ms, which is less than the 800 ms before the first
  // bind, so no bind appears among the requests.
  for (const state of ['background', 'active', 'active'] as const) {
    change(state);
    await jest.advanceTimersByTimeAsync(100);
  }
  expect(paths(requests)).toEqual(['api/Push/active']);
});

test('opened notifications lead somewhere, the one that started the app too', async () => {
  jest.spyOn(navigation.navigationRef, 'isReady').mockReturnValue(true);
  const open = jest.spyOn(navigation, 'openAbove').mockImplementation(() => {});
  // Notice 37 is the one that started the app and is asked for during the start; 38 comes as an
  // event afterwards. Both have to end in the same call.
  globalThis.nativeAnswers = { 'UmengModule.getInitialNotification': { type: '0', notice_id: 37 } };
  await initializeUmeng();
  DeviceEventEmitter.emit('UmengNotificationOpened', { type: '0', notice_id: 38 });
  expect(open.mock.calls).toEqual([37, 38].map(id => ['MsgDetail', { id }]));
});

test('a bind that is answered after signing out leaves nothing of the user, and the next one gets their own', async () => {
  await setItem('userToken', signedIn.userToken);
  // Each bind leaves its resolver here, so the test decides when, and in which order, the binds
  // are answered.
  const answers: ((reply: object) => void)[] = [];
  const requests = answerRequests({ 'api/Push/bind': () => new Promise(resolve => answers.push(resolve)) });
  const first = syncPushDevice();
  await jest.advanceTimersByTimeAsync(100);
  // Signing out raises `signOuts` and clears `binding`. The first bind then no longer sets an
  // alias, and the second starts a request of its own instead of joining the first.
  await unbindCurrentPushDevice();
  const second = syncPushDeviceAfterLogin('another user');
  await jest.advanceTimersByTimeAsync(100);
  answers[0]({ code: 200, data: { alias: 'user 0' } });
  await first;
  // The first bind has just ended, and must not have cleared `binding`, which by now holds the
  // second one. The third call therefore joins the second, which is why two binds are sent and not
  // three.
  const third = syncPushDevice();
  await jest.advanceTimersByTimeAsync(100);
  answers[1]({ code: 200, data: { alias: 'user 1' } });
  await Promise.all([second, third]);
  expect(paths(requests)).toEqual(['api/Push/bind', 'api/Push/unbind', 'api/Push/bind']);
  expect([native('setAlias'), await getItem('umengPushAlias')]).toEqual([[['user 1']], 'user 1']);
});

test('whoever signs out after their session has ended is not asked to sign in', async () => {
  await setItem('userToken', signedIn.userToken);
  await setItem('umengDeviceToken', 'a token');
  // The unbind is posted without a callback, so code 4000 must not be treated as an expired login.
  // The token that is still stored afterwards shows it.
  const requests = answerRequests({ 'api/Push/unbind': { code: 4000, message: '请重新登录' } });
  await unbindCurrentPushDevice();
  expect([paths(requests), await getItem('userToken')]).toEqual([['api/Push/unbind'], signedIn.userToken]);
});

test('signing out waits 1.8 seconds at most, and cleans up without the native module too', async () => {
  await setItem('userToken', signedIn.userToken);
  await setItem('umengDeviceToken', 'a token');
  await setItem('umengPushAlias', '77');
  // This answer never comes, so only the limit of 1800 ms can end the wait: after 1700 ms signing
  // out is still pending, after 1900 ms it is done.
  answerRequests({ 'api/Push/unbind': () => new Promise(() => {}) });
  globalThis.nativeAnswers = { UmengModule: null };
  const done = jest.fn();
  unbindCurrentPushDevice().then(done);
  await jest.advanceTimersByTimeAsync(1700);
  expect(done).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(200);
  expect(done).toHaveBeenCalled();
  expect([await getItem('umengDeviceToken'), await getItem('umengPushAlias')]).toEqual([null, null]);
});

test('pages are reported once the service runs, and once each', async () => {
  // Before the start a page is neither reported nor remembered, so "Home" gets no end when "Me"
  // begins.
  trackPage('Home');
  await initializeUmeng();
  // The second "Me" is no change and the empty name is skipped. "ws" ends "Me" before it starts,
  // and has no end itself as nothing follows it.
  ['Me', 'Me', '', 'ws'].forEach(trackPage);
  expect([native('onPageStart'), native('onPageEnd')]).toEqual([[['Me'], ['ws']], [['Me']]]);
});

test('without the native module the start fails', async () => {
  globalThis.nativeAnswers = { UmengModule: null };
  await expect(initializeUmeng()).rejects.toThrow('Umeng native module is unavailable');
});
