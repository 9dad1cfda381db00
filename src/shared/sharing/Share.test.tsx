/*
 * Checks the `Share` sheet from the press of a button down to the calls that reach the native
 * modules. `open` first starts the whole app, so that sign-in and the WeChat state are in place,
 * then puts the sheet alone on the screen. The tests read `globalThis.nativeCalls` through
 * `calls`, and the toasts and alerts through the app that `open` returns.
 */
import type { ComponentProps } from 'react';
import { PermissionsAndroid } from 'react-native';
import { act, screen, waitFor } from '@testing-library/react-native';

import { folders, readBase64, writeBase64 } from '@/platform/files';
import { openApp, signedIn } from '@/testing/app';
import { press } from '@/testing/press';
import { renderOnScreen } from '@/testing/host';
import { CONST } from '@/base/CONST';
import { Share } from './Share';

/**
 * One mock serves all tests. Only the last one presses 取消, so its count of 1 holds.
 */
const hide = jest.fn();
const POSTER = `${folders.cache}/poster.png`;
const COVER = 'https://a.cn/cover.png';

/** The sheet on a phone that the app has been started on. */
async function open(props: Partial<ComponentProps<typeof Share>>, options: Parameters<typeof openApp>[2] = {}) {
  // `options` comes last, so a test can replace the signed-in keys, as `{ keys: {} }` does for
  // nobody being signed in.
  const app = await openApp(undefined, undefined, { keys: signedIn, ...options });
  await waitFor(() => expect(CONST.isWx).toBeTruthy());
  app.view.unmount();
  // Emptied after the app has started and gone, so that only calls made from the sheet are
  // counted.
  globalThis.nativeCalls = [];
  renderOnScreen(<Share isShow hide={hide} {...props} />);
  await screen.findByText('取消');
  return app;
}

/**
 * The first argument of each call to one native method, in the order of the calls.
 */
const calls = (name: string) =>
  globalThis.nativeCalls.filter(({ module, method }) => `${module}.${method}` === name).map(({ args }) => args[0]);

// The title "null" counts as none, so the second row still expects 分享. In the last row WeChat is
// not allowed: both ways into it go, and the heading turns to 保存.
test.each([
  ['a page', {}, 0, ['分享', '微信好友', '朋友圈', '取消']],
  ['a poster', { title: 'null', isSavePic: true, showwx: 0 }, 0, ['分享', '朋友圈', '保存图片', '取消']],
  ['a QR code', { title: '二维码', isSavePic: true, showwx: 0, showfriend: 0 }, 0, ['二维码', '保存图片', '取消']],
  ['a poster without WeChat', { isSavePic: true }, 1, ['保存', '保存图片', '取消']],
])('%s offers what may be done with it', async (_, props, is_examine, texts) => {
  const getVersion = { code: 200, data: { is_examine } };
  await open(props, { os: 'ios', answers: { 'api/Indexnotoken/getVersion': getVersion } });
  // Matches every text that isn't empty, so an additional button or a changed order fails as well.
  expect(screen.getAllByText(/./).map(({ props: { children } }) => children)).toEqual(texts);
});

test('a page is shared with its cover, once for each press, and its address is never logged', async () => {
  const logs = (['log', 'info', 'warn', 'error', 'debug'] as const).map(level => jest.spyOn(console, level));
  // Each request for the cover puts its own `resolve` here. The download thus hangs until the test
  // answers it, which keeps the first press busy while the next two are made.
  let arrive = (_: Response) => {};
  const answers = { 'cover.png': () => new Promise<Response>(resolve => (arrive = resolve)) };
  await open({ shareLink: 'expcourse?id=3&pt=app', shareTitle: '茶', shareDesc: '一杯', sharePic: COVER }, { answers });
  await press('微信好友');
  await press('微信好友');
  await press('朋友圈');
  await act(async () => arrive(new Response('png')));
  const [request, ...more] = await waitFor(() => {
    expect(calls('jShare.shareTo')).not.toEqual([]);
    return calls('jShare.shareTo') as { url: string }[];
  });
  // Three presses, one request: those made while the first was busy are dropped, not queued.
  expect(more).toEqual([]);
  expect(request).toEqual({
    type: 'link',
    platform: 'wechat_session',
    imagePath: expect.stringMatching(/\/community_cover\.png$/),
    url: expect.stringContaining('&token=sample-openid&sharetoken=sample-openid&sign=test&url='),
    title: '茶',
    text: '一杯',
  });
  // The address above does contain the openid, so this would fail if any of the five levels
  // printed it.
  expect(logs.flatMap(log => log.mock.calls).join()).not.toContain('sample-openid');
  expect(screen.getByText('取消')).toBeTruthy();
  // The next press is free again, and finds no cover.
  await press('朋友圈');
  // By now `arrive` belongs to the second download. With a 404 nothing is handed to WeChat, and
  // the count stays at 1.
  await act(async () => arrive(new Response('', { status: 404 })));
  expect(calls('jShare.shareTo')).toHaveLength(1);
});

test.each([
  ['android', folders.app],
  // Its owner can look into the app's own folder there.
  ['ios', folders.cache],
] as const)('%s: a poster is copied for WeChat, each time over the last one', async (os, folder) => {
  const app = await open({ shareType: 'image', sharePic: POSTER.replace('file://', '') }, { os });
  const copy = `${folder}/cv.jpg`;
  // WeChat gets the bare path, while reading the copy back below uses the one with its scheme.
  const request = { type: 'image', platform: 'wechat_timeLine', imagePath: copy.replace('file://', '') };
  for (const [picture, requests] of [
    ['Zmlyc3Q=', [request]],
    ['c2Vjb25k', [request, request]],
  ] as const) {
    // The second round writes other content to the same poster. The copy must then hold that, not
    // what the first round left there.
    await writeBase64(POSTER, picture);
    await press('朋友圈');
    await waitFor(() => expect(calls('jShare.shareTo')).toEqual(requests));
    expect(await readBase64(copy)).toBe(picture);
  }
  // Set only after both rounds, which need WeChat to be there. The press then ends in a toast, and
  // the count stays at 2.
  globalThis.nativeAnswers['WxModule.isWXAppInstalled'] = false;
  await press('微信好友');
  await waitFor(() => expect(app.toasts()).toEqual(['请安装微信']));
  expect(calls('jShare.shareTo')).toHaveLength(2);
});

test.each([
  ['nobody is signed in', { sharePic: POSTER }, { keys: {} }],
  ['the picture is no file', { sharePic: 'data:image/png;base64,cG5n' }, {}],
])('nothing is shared or said when %s', async (_, props, options) => {
  // The file exists in both cases, so a missing picture can't be why the signed-out press does
  // nothing.
  await writeBase64(POSTER, 'cG5n');
  const app = await open({ shareType: 'image', ...props }, options);
  await press('微信好友');
  expect([calls('WxModule.isWXAppInstalled'), app.toasts()]).toEqual([[], []]);
});

test('a picture is saved once it may be, by the way that fits it', async () => {
  const ask = jest.spyOn(PermissionsAndroid, 'request').mockResolvedValue('denied');
  // The permission is not held yet, so saving has to ask, and the mocked answer decides what
  // follows.
  jest.spyOn(PermissionsAndroid, 'check').mockResolvedValue(false);
  await writeBase64(POSTER, 'cG5n');
  const native = { 'Device.info': { apiLevel: 28 } };
  const app = await open({ isSavePic: true, sharePic: POSTER }, { native });
  await press('保存图片');
  // Refused: an alert with two buttons appears, and nothing has reached the album.
  expect([app.alert().buttons, calls('Album.save')]).toEqual([['取消', '确定'], []]);
  ask.mockResolvedValue('granted');
  await press('保存图片');
  expect(app.toasts()).toEqual(['保存成功，请在图库中查看！']);
  // The first sheet has to go, or the next press would find two buttons of the same name.
  screen.unmount();
  const other = await open({ isSavePic: true, sharePic: 'data:image/png;base64,cG5n' }, { native });
  await press('保存图片');
  // Data takes another way than a file, which shows in its different toast.
  expect(other.toasts()).toEqual(['保存成功，请在相册中查看！']);
  // Neither saving nor a refusal closes the sheet.
  expect(hide).not.toHaveBeenCalled();
  await press('取消');
  expect(hide).toHaveBeenCalledTimes(1);
});
