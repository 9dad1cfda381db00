/*
 * Runs the course screen inside the whole app against canned answers, and checks its summary,
 * questions and posts. Each test opens the course on a tab by number, acts as a user would, and
 * then looks at the page, the route or the requests sent. Where an answer is a function, it is
 * worked out at each request, so a test can change what the server says halfway through.
 */
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react-native';

import { goBack } from '@/services/navigation';
import { settings } from '@/base/settings';
import { getItem } from '@/platform/storage';
import { openApp, signedIn } from '@/testing/app';

jest.mock('@/platform/aliPlayer', () => jest.requireActual('@/testing/player'));

const SUMMARY = 'api/Studyreport/getCourseReprot';
const QUESTIONS = 'api/Index/courseAskList';
const TOPICS = 'api/Topic/topicList';
const FOLLOW = 'api/User/subscribe';

const slide = { img: 'a.png', width: 4, height: 3 };
/**
 * Bought, and last studied at a chapter that has a video, so the course has a current chapter from
 * the start. There is no `txtchuck`, hence no practice tab.
 */
const course = {
  id: 7,
  name: '岐黄入门',
  is_buy: 1,
  typeId: 3,
  study_chapter_id: 1,
  chapter_list: [{ id: 1, name: '第1讲', vid: 'v1', desc_list: [slide] }],
};

/**
 * `answers` is spread last, so a test can also replace the course itself.
 */
const openTab = (tabs_id: number, answers: object) =>
  openApp(
    'CourseDetailAli',
    { id: 7, tabs_id },
    { keys: signedIn, answers: { 'api/Index/courseDetail': { code: 200, data: course }, ...answers } },
  );
const fieldsOf = (request: { fields: string[][] }) => request.fields.map(field => field.join('='));
/**
 * Climbs from the 总结 label to the nearest ancestor that listens to scrolling. An offset of 1500
 * plus a height of 700 makes 2200, exactly the end of the content.
 */
const scrollToEnd = () => {
  const page = screen.getByText('总结').parent;
  let view = page;
  while (view && !view.props.onScroll) view = view.parent;
  fireEvent.scroll(view!, {
    nativeEvent: { contentOffset: { y: 1500 }, layoutMeasurement: { height: 700 }, contentSize: { height: 2200 } },
  });
};

test('the summary tells how far the learner is, and leads on', async () => {
  // No rate is given, so 60% is computed from 6 of 10 chapters.
  const data = {
    zjChapter: 10,
    zjLearNums: 6,
    examTotalNums: 0,
    course_list: [
      { id: 3, name: '中医辨证' },
      { id: '7', name: '本草精析' },
    ],
  };
  // Read anew at each request, so assigning to it changes the next answer.
  let reply: object = { code: 200, data };
  const app = await openTab(1, { [SUMMARY]: () => reply });
  fireEvent.press(await screen.findByRole('tab', { name: '总结' }));
  expect(await screen.findByText('60%')).toBeTruthy();
  expect(fieldsOf(app.sent(SUMMARY)[0])).toEqual(['course_id=7', 'course_name=岐黄入门']);
  expect([screen.queryByText('完成测试'), screen.getByText('暂无') !== null]).toEqual([null, true]);

  // The academy's refusal leaves what was known.
  reply = { code: 500, message: '稍后' };
  // Leaves the summary, so that coming back is a new visit and asks the server again.
  fireEvent.press(screen.getByText('继续学习'));
  fireEvent.press(await screen.findByRole('tab', { name: '总结' }));
  await waitFor(() => expect(app.toasts()).toContain('稍后'));
  expect(screen.getByText('60%')).toBeTruthy();

  fireEvent.press(screen.getByText('中医辨证'));
  // Another course opens as a screen of its own, on its chapters (tab 2).
  expect(app.currentParams()).toEqual({ id: 3, tabs_id: 2, is_buy: 0 });
  await act(async () => goBack());
  expect(app.currentParams()).toMatchObject({ id: 7 });

  // The course that is open already shows its chapters.
  fireEvent.press(screen.getByText('本草精析'));
  await waitFor(() => expect(screen.getByRole('tab', { name: '目录' })).toBeSelected());
  expect(app.currentParams()).toMatchObject({ id: 7 });
});

/**
 * Odd ids have an `is_charge` of 1, even ones 0. `stid` differs from `id`, so a request shows
 * which of the two was used.
 */
const questions = [1, 2, 3, 4].map(id => ({ id, stid: 900 + id, question: `问题${id}`, is_charge: id % 2 }));
const askList = (is_buy_course: number) => ({ code: 200, data: { list: [{ list: questions }], is_buy_course } });

test.each([
  ['has not bought the course reads the first three answers', 0, '问题1 问题2 问题3'],
  ['has bought it reads those that come with it', 1, '问题1 问题3'],
])('who %s', async (_, bought, open) => {
  const app = await openTab(4, { [QUESTIONS]: askList(bought) });
  await screen.findByText('问题4');
  expect(fieldsOf(app.sent(QUESTIONS)[0])).toEqual(['courseId=7', 'stid=0', 'pageNo=1', 'pageSize=10']);
  // A question counts as readable when its own card offers 查看答案; the others are on the page too,
  // but without it.
  const readable = questions.filter(({ question }) => {
    const card = screen.queryByRole('button', { name: new RegExp(question) });
    return card && within(card).queryByText('查看答案');
  });
  expect(readable.map(({ question }) => question).join(' ')).toBe(open);
});

test('an answer opens over the course', async () => {
  const info = {
    question: '问题1',
    add_time: '2026-03-02 10:00',
    answer: { name: '沈若兰', user_type: 2, answer: '早睡早起。', answer_type: 1, answer_voices: [{ url: 'a.mp3' }] },
  };
  const app = await openTab(4, {
    [QUESTIONS]: askList(0),
    'api/Askbaike/info': { code: 200, data: { info } },
  });
  fireEvent.press((await screen.findAllByText('查看答案'))[0]);
  expect(await screen.findByText('早睡早起。')).toBeTruthy();
  // The answer is asked for by `stid` 901, not by the question's `id` 1.
  expect(fieldsOf(app.sent('api/Askbaike/info')[0])).toEqual(['id=901']);
  expect([screen.getByText('教授'), screen.getByLabelText('播放语音')]).toHaveLength(2);
  // The page may hold more than one 关闭; the last one closes the answer.
  fireEvent.press(screen.getAllByLabelText('关闭').at(-1)!);
  expect(screen.queryByText('早睡早起。')).toBeNull();
});

/**
 * All posts share the author 40, so following from one of them has to show on every other.
 */
const post = (id: number, fields: object = {}) => ({
  id,
  cid: 40,
  nickname: '青黛',
  content: `第${id}条`,
  is_self: 0,
  subscribe: 0,
  ...fields,
});

test('posts follow each other as the page is read; one press follows, a question comes before unfollowing', async () => {
  // Stands for the server's memory: a follow request sets it, and later loads of the first page
  // return it.
  let subscribe = 0;
  const app = await openTab(5, {
    [TOPICS]: ({ pageNo }: Record<string, string>) => ({
      code: 200,
      data: { list: pageNo === '1' ? Array.from({ length: 10 }, (_, i) => post(i + 1, { subscribe })) : [post(11)] },
    }),
    [FOLLOW]: (fields: Record<string, string>) => {
      subscribe = Number(fields.subscribe);
      return { code: 200, data: {} };
    },
  });
  await screen.findByText('第10条');
  // Reaching the end twice in a row must ask for page 2 only once, as the list of requests below
  // shows.
  scrollToEnd();
  scrollToEnd();
  await screen.findByText('第11条');
  expect(app.sent(TOPICS).map(request => fieldsOf(request).join(' '))).toEqual([
    'courseId=7 tid=5 pageNo=1 pageSize=10',
    'courseId=7 tid=5 pageNo=2 pageSize=10',
  ]);

  // The second press comes while the first is still under way and must not send another request.
  fireEvent.press(screen.getAllByText('关注')[0]);
  fireEvent.press(screen.getAllByText('关注')[0]);
  // Eleven includes the post of page 2, which the server sends with a `subscribe` of 0: it changes
  // because the rows are updated by author.
  await waitFor(() => expect(screen.getAllByText('已关注')).toHaveLength(11));
  expect(app.toasts()).toContain('关注成功！');
  fireEvent.press(screen.getAllByText('已关注')[0]);
  // Cancelling sends nothing, so the requests at the end are one follow and one unfollow.
  await app.pressAlert('取消');
  fireEvent.press(screen.getAllByText('已关注')[0]);
  await app.pressAlert('确定');
  await waitFor(() => expect(screen.queryByText('已关注')).toBeNull());
  expect(app.sent(FOLLOW).map(request => fieldsOf(request).join(' '))).toEqual([
    'friend_id=40 subscribe=1',
    'friend_id=40 subscribe=0',
  ]);
});

test('a long post is folded, and its document opens in the app', async () => {
  // The space and the Chinese characters show that the address is encoded before it goes into the
  // reader's query.
  const url = 'https://a.cn/课 件.docx';
  const app = await openTab(5, {
    [TOPICS]: {
      code: 200,
      data: {
        list: [
          // It may come inside a row of the academy's.
          { topic: post(1, { content: '长'.repeat(81), file: { url: 'https://a.cn/a.docx.PDF', name: '讲义' } }) },
          post(2, { file: { url, name: '笔记' } }),
        ],
      },
    },
  });
  // 81 characters are one more than the folded text shows: it is cut to 80 and ends in three dots.
  fireEvent.press(await screen.findByText('展开'));
  expect(screen.getByText('长'.repeat(81))).toBeTruthy();
  fireEvent.press(screen.getByText('收起'));
  expect(screen.getByText(`${'长'.repeat(80)}...`)).toBeTruthy();

  fireEvent.press(screen.getByText('讲义'));
  // The last extension decides, whatever its case: `a.docx.PDF` opens as a PDF.
  await waitFor(() => expect(app.currentRoute()).toBe('Pdf'));
  expect(await getItem('file_address')).toBe('https://a.cn/a.docx.PDF');
  await act(async () => goBack());
  fireEvent.press(screen.getByText('笔记'));
  // A .docx goes to the web screen instead, through the document reader from the settings.
  await waitFor(() => expect(app.currentRoute()).toBe('ws'));
  expect(app.currentParams()).toEqual({
    name: '笔记',
    url: `${settings.documentReader}xdoc?_func=to&_format=html&_cache=true&_xdoc=${encodeURIComponent(url)}`,
  });
});
