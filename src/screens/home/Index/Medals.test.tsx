/*
 * Tests the medals and their poster through the whole app, opened with a canned course answer. The
 * helpers build on each other: openMedals starts the app and opens the modal, openPoster goes on
 * from there and lets the pictures be drawn, and asked then shows what reached the native side.
 * The cases cover turning pages, saving to the album with its failures, and sharing to WeChat.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { PermissionsAndroid, ScrollView } from 'react-native';

import { CONST } from '@/base/CONST';
import { scaleSize } from '@/base/scale';
import { openApp, signedIn } from '@/testing/app';
import { press } from '@/testing/press';
import { drawPictures } from '@/testing/pictures';

/**
 * Gives the argument list of each native call with this method name, in call order. An empty
 * result therefore proves that the method was not called.
 */
const asked = (method: string) => globalThis.nativeCalls.filter(call => call.method === method).map(({ args }) => args);

/** The medals of a learner who wears today's flower. */
async function openMedals({ days = 32, ...options }: Parameters<typeof openApp>[2] & { days?: number } = {}) {
  // days becomes totalStudyDay, the figure that decides which medals are lit.
  const data = { nickname: '禾苗', isflower: 1, totalflower: 100, totalStudyDay: days };
  const app = await openApp(undefined, undefined, {
    keys: { ...signedIn, protocol: 'agreenment' },
    answers: { 'api/Index/getStudyCourse': { code: 200, data } },
    ...options,
  });
  // The line about today's flower is the button that opens the medals.
  await press('今日已戴上小红花');
  return app;
}

/**
 * Expects the medals to be open already. The pictures must be drawn before a test presses an
 * action of the poster.
 */
async function openPoster() {
  await press('分享一下');
  await drawPictures();
}

// Six days don't reach the third medal, so a single lock label on the poster shows that it draws
// the page turned to.
test('the poster shows the medal that the learner turned to, and closing it leads back there', async () => {
  await openMedals({ days: 6 });
  // The home page has scroll views of its own; paging together with onContentSizeChange singles
  // out the pager.
  const pager = screen
    .UNSAFE_getAllByType(ScrollView)
    .find(({ props }) => props.pagingEnabled && props.onContentSizeChange)!;
  // Must equal PAGE in Medals.tsx, or the offset below would not land on a page boundary.
  const page = CONST.width - scaleSize(128);
  // No real layout happens in the test, so the size event is sent by hand before the scroll.
  await act(async () => pager.props.onContentSizeChange());
  // An offset of two page widths means index 2, the third medal.
  await act(async () => pager.props.onScroll({ nativeEvent: { contentOffset: { x: 2 * page } } }));
  await press('分享一下');
  expect(screen.getAllByLabelText('未点亮')).toHaveLength(1);
  expect(screen.getByText('6')).toBeOnTheScreen();
  await act(async () => void fireEvent.press(screen.getByLabelText('关闭')));
  // Closing the poster leads to the medals, not all the way home.
  expect(screen.getByText('成就及荣誉')).toBeOnTheScreen();
  // Opening it again without turning a page must show the same locked medal, so the index outlived
  // the poster.
  await press('分享一下');
  expect(screen.getAllByLabelText('未点亮')).toHaveLength(1);
});

describe('the poster', () => {
  test('goes into the album', async () => {
    const { toasts } = await openMedals();
    await openPoster();
    await press('保存到相册');
    await waitFor(() => expect(toasts()).toEqual(['保存成功，请在相册中查看']));
    // The native save gets a PNG path and the album's name.
    expect(asked('save')).toEqual([[expect.stringMatching(/\.png$/), '青禾岚舟学社']]);
  });

  test('says on an iPhone what became of it', async () => {
    // Here the native save answers false instead of throwing, and the message is expected as an
    // alert, not a toast.
    const { alert } = await openMedals({ os: 'ios', native: { 'Album.save': false } });
    await openPoster();
    await press('保存到相册');
    await waitFor(() => expect(alert()).toMatchObject({ title: '保存失败', message: '保存失败，请稍后再试。' }));
  });

  test('needs the leave of an older Android', async () => {
    // Both steps have to be mocked: the check finds no permission, and the request that follows is
    // denied.
    jest.spyOn(PermissionsAndroid, 'check').mockResolvedValue(false);
    const request = jest.spyOn(PermissionsAndroid, 'request').mockResolvedValue('denied');
    const { toasts } = await openMedals({ native: { 'Device.info': { apiLevel: 28 } } });
    await openPoster();
    await press('保存到相册');
    await waitFor(() => expect(toasts()).toEqual(['没有相册权限，请在系统设置中开启']));
    expect(request).toHaveBeenCalledWith('android.permission.WRITE_EXTERNAL_STORAGE');
    // Without permission the native save must not be reached at all.
    expect(asked('save')).toEqual([]);
  });

  // The two buttons differ only in the platform they pass on.
  test.each([
    ['分享好友', 'wechat_session'],
    ['分享朋友圈', 'wechat_timeLine'],
  ])('%s hands WeChat a file', async (button, platform) => {
    await openMedals();
    await openPoster();
    await press(button);
    const request = { type: 'image', platform, imagePath: '/app/flower_medal_poster.png' };
    await waitFor(() => expect(asked('shareTo')).toEqual([[request]]));
  });

  // The first case finds WeChat not installed; in the second the share call itself fails.
  test.each([
    ['请安装微信', { 'WxModule.isWXAppInstalled': false }],
    ['分享到朋友圈失败，请稍后再试', { 'jShare.shareTo': { error: 'busy' } }],
  ])('tells "%s"', async (text, native) => {
    const { toasts } = await openMedals({ native });
    await openPoster();
    await press('分享朋友圈');
    await waitFor(() => expect(toasts()).toEqual([text]));
    // The notice about the poster being made must not stay on the screen after a failure.
    expect(screen.queryByText('正在生成海报')).toBeNull();
  });
});
