/*
 * Opens the poster screen in the app with a canned reply and checks which poster a score earns,
 * which steps stand in the bar and in the menu, and when a picture can be shared. Pictures do not
 * load by themselves here: a test ends them, all at once or one kind at a time, and so decides
 * when the capture can go on.
 */
import { Image } from 'react-native';
import { act, screen, waitFor } from '@testing-library/react-native';

import { openApp, signedIn } from '@/testing/app';
import { press } from '@/testing/press';
import { drawPictures } from '@/testing/pictures';

const INFO = 'api/Exam/savePoster';
const info = (fields: object) => ({
  code: 200,
  data: { name: '禾苗', course_name: '岐黄入门', chapter_name: '阴阳', percent: '74%', courseId: 1, ...fields },
});

const open = (fields: object, options: Parameters<typeof openApp>[2] = {}) =>
  openApp(
    'TestPoster',
    { typeId: 102, answerId: 60003, name: '中医学习成绩单' },
    {
      keys: signedIn,
      answers: { [INFO]: info(fields) },
      ...options,
    },
  );
/** What can be pressed: first the menu, when it is open, then the bar below. */
const buttons = () =>
  screen
    .queryAllByText(/^(分享|重新测试|他题测试|进阶测试|历史答题记录|更多操作)$/)
    .map(({ props: { children } }) => children);

// Each row gives the reply, the system, a text from the poster, the bar and the menu. 80 is the
// lowest score with a certificate; 79.9 is cut to 79 and gets the card.
test.each([
  [
    'an excellent score',
    { score: '80', hasAdvanced: 1 },
    'android',
    '成绩优异，特授此证书',
    ['分享', '重新测试', '更多操作'],
    ['他题测试', '进阶测试', '历史答题记录'],
  ],
  [
    'any other score',
    { score: 79.9 },
    'android',
    '的学员',
    ['重新测试', '他题测试', '更多操作'],
    ['分享', '历史答题记录'],
  ],
  [
    'a score where nothing can be shared',
    { score: 100 },
    'ios',
    '成绩优异，特授此证书',
    ['重新测试', '更多操作'],
    ['他题测试', '历史答题记录'],
  ],
] as const)('%s', async (_, fields, os, text, steps, more) => {
  // Every row gets this reply, but only on iOS does 分享 disappear.
  const getVersion = { code: 200, data: { is_examine: 1 } };
  await open(fields, {
    os,
    keys: signedIn,
    answers: { [INFO]: info(fields), 'api/Indexnotoken/getVersion': getVersion },
  });
  expect(await screen.findByText(text, { exact: false })).toBeOnTheScreen();
  expect(buttons()).toEqual(steps);
  await press('更多操作');
  // The menu is drawn before the bar, so its titles come first.
  expect(buttons()).toEqual([...more, ...steps]);
});

test('the poster is captured once its pictures have ended, then shared', async () => {
  await open({ score: 90 });
  await screen.findByText('成绩优异，特授此证书');
  // Asked for before there is a picture, the sheet comes with it.
  await press('分享');
  // The press is remembered, and the sheet opens by itself once the pictures have ended.
  expect(screen.queryByText('朋友圈')).toBeNull();
  await drawPictures();
  await press((await screen.findByText('朋友圈')).props.children);
  await waitFor(() =>
    expect(globalThis.nativeCalls.filter(({ module }) => module === 'jShare').map(({ args }) => args[0])).toEqual([
      expect.objectContaining({ type: 'image', platform: 'wechat_timeLine' }),
    ]),
  );
});

test('there is no poster without its QR code, which whoever wants to share hears', async () => {
  const app = await open({ score: 90 });
  await screen.findByText('成绩优异，特授此证书');
  await press('分享');
  // Ends either the QR code or all other pictures by calling their handlers; a picture without
  // that handler is passed over.
  const end = async (event: 'onLoad' | 'onError', isCode: boolean) => {
    for (const picture of screen.UNSAFE_getAllByType(Image)) {
      if (/Qrcode/.test(picture.props.source?.uri) === isCode) await act(async () => picture.props[event]?.());
    }
  };
  await end('onLoad', false);
  await end('onError', true);
  // One needed picture that fails is enough to end the attempt, although the others have loaded.
  await waitFor(() => expect(app.toasts()).toEqual(['海报生成失败，请稍后重试']));
  // The next press tries it anew.
  await press('分享');
  // Only the code has to load again.
  await end('onLoad', true);
  await screen.findByText('保存图片');
});

// With just a user token stored there is no open id, hence no QR code and no poster. The reply is
// still read, so the score goes on deciding the steps.
test('who has no WeChat identity gets no poster, but every way on', async () => {
  const app = await open(
    { score: 90 },
    { keys: { userToken: 'sample-user-token' }, answers: { [INFO]: info({ score: 90 }) } },
  );
  await waitFor(() => expect(buttons()).toContain('分享'));
  expect(screen.queryByText('成绩优异，特授此证书')).toBeNull();
  await press('重新测试');
  // The test is named after the chapter in the reply, not after the name this screen was opened
  // with.
  await waitFor(() => expect(app.currentParams()).toEqual({ typeId: 102, pattern: 0, name: '阴阳' }));
});
