/*
 * Feeds web addresses, JSON texts and notification payloads to `openTarget` and
 * `openNotification`, and looks at which mocked exit they reach: the browser, `openRoute` or
 * `openAbove`. The mocks are made once; before each test only their calls are cleared, so the
 * implementations given here stay in force. Each test starts with a ready navigator and the stored
 * open id `o/1`, whose slash turns into `%2F` where it is added to an address.
 */
import { Linking } from 'react-native';

import { settings } from '@/base/settings';
import { setItem } from '@/platform/storage';
import * as navigation from './navigation';
import { openNotification, openTarget } from './targets';

const open = jest.spyOn(navigation, 'openRoute').mockImplementation(() => {});
const openAbove = jest.spyOn(navigation, 'openAbove').mockImplementation(() => {});
const browser = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
const log = jest.spyOn(console, 'log').mockImplementation(() => {});

beforeEach(async () => {
  jest.clearAllMocks();
  jest.spyOn(navigation.navigationRef, 'isReady').mockReturnValue(true);
  await setItem('userOpenid', 'o/1');
});

const web = settings.wapserver;

// The login goes before the fragment: in `a#b?c` the question mark belongs to the fragment, so the
// page itself has no query yet and the login begins with `?`. The last row has the academy's
// address only in its own query, and stays as it is.
test.each([
  [`${web}a`, `${web}a?pt=app&token=o%2F1`],
  [`${web}a?b=1`, `${web}a?b=1&pt=app&token=o%2F1`],
  [`${web}a#b?c`, `${web}a?pt=app&token=o%2F1#b?c`],
  // What members have uploaded lies beside the pages.
  ...['../oss/x.html', '%2e%2E/oss/x.html', '..\\oss\\x.html', '..%2Foss/x.html', '..%5coss/x.html'].map(path => [
    web + path,
    web + path,
  ]),
  [`${web}a?from=b%2Fc`, `${web}a?from=b%2Fc&pt=app&token=o%2F1`],
  // It passes its address on to who keeps the document.
  [`${settings.officeViewer}https://a.cn/b.docx`, `${settings.officeViewer}https://a.cn/b.docx`],
  [`${web.slice(0, -1)}-elsewhere/a`, `${web.slice(0, -1)}-elsewhere/a`],
  [`HTTPS://example.com/?from=${web}`, `HTTPS://example.com/?from=${web}`],
])('%s opens in the browser as %s', async (target, opened) => {
  await openTarget(target);
  expect(browser.mock.calls).toEqual([[opened]]);
});

// An `arg` that is no record becomes `{}`. The last text holds a web address, but does not begin
// with one, so it is tried as JSON and opens nothing.
test.each([
  ['{"path":"CampIndex","arg":{"traincampid":12}}', ['CampIndex', { traincampid: 12 }]],
  ['{"path":"InvitePost"}', ['InvitePost', {}]],
  ['{"path":"Me","arg":"x"}', ['Me', {}]],
  ['{"path":""}', undefined],
  ['null', undefined],
  ['see http://example.com', undefined],
])('%s opens %j', async (target, opened) => {
  await openTarget(target);
  expect([open.mock.calls[0], browser.mock.calls.length]).toEqual([opened, 0]);
});

// Fields under `extras` win over the payload's own, and a type may be a number or text. Type 0
// needs a `notice_id`; type 2 opens nothing even with a readable `url`.
test.each([
  [{ type: '0', notice_id: 37 }, ['MsgDetail', { id: 37 }]],
  [{ extras: { type: 1, url: '{"path":"Coupon"}' } }, ['Coupon', {}]],
  [{ type: '0' }, undefined],
  [{ type: '2', url: '{"path":"Coupon"}' }, undefined],
  [undefined, undefined],
])('the notification %j opens %j', async (payload, opened) => {
  await openNotification(payload);
  expect(openAbove.mock.calls[0]).toEqual(opened);
});

test('a notification that can’t be read opens nothing and leaves a line', async () => {
  await openNotification({ type: 1, url: 'neither' });
  expect([openAbove.mock.calls, log.mock.calls]).toEqual([[], [['Umeng notification route parse failed']]]);
});

test('a browser that fails is nobody’s concern', async () => {
  // Rejects a single call, so that the resolved default holds again for later tests.
  browser.mockRejectedValueOnce(new Error('no browser'));
  await expect(openTarget('https://example.com/')).resolves.toBeUndefined();
});

test('a notification waits five seconds for the app to stand', async () => {
  jest.useFakeTimers();
  const ready = jest.spyOn(navigation.navigationRef, 'isReady').mockReturnValue(false);
  await openNotification({ type: 0, notice_id: 1 });
  // The first check runs at once and up to 20 more follow, 250 ms apart. By 4900 ms 19 of those
  // have failed; the last, at 5000 ms, finds the navigator ready.
  await jest.advanceTimersByTimeAsync(4900);
  ready.mockReturnValue(true);
  await jest.advanceTimersByTimeAsync(250);
  expect(openAbove).toHaveBeenCalledTimes(1);

  ready.mockReturnValue(false);
  await openNotification({ type: 0, notice_id: 2 });
  // This time the check at 5000 ms fails too and sets no further timer, so being ready after 6000
  // ms is too late and the count stays at 1.
  await jest.advanceTimersByTimeAsync(6000);
  ready.mockReturnValue(true);
  await jest.advanceTimersByTimeAsync(1000);
  expect(openAbove).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
});
