/*
 * Plays the talk about a chapter inside the course page, as a learner, a guest and an auditor.
 * `openTalk` opens the course at chapter 101 and presses the card that leads to the comments; the
 * tests then write, send, close and reopen, and compare the screen with the fields sent. Replies
 * that a test holds back show what happens while a request is on its way.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { settings } from '@/base/settings';
import { goBack } from '@/services/navigation';
import { openApp, signedIn } from '@/testing/app';
import { player } from '@/testing/player';

// The app gets the very module from which `player` is imported above, so events told to `player`
// reach the page.
jest.mock('@/platform/aliPlayer', () => jest.requireActual('@/testing/player'));

const LIST = 'api/Coursecomment/list';
const ADMIN_LIST = 'api/Coursecomment/adminList';
const auditor = { userToken: 'sample-staff-2', userOpenid: 'x' };

/** Opens the comments on the chapter that the learner studied last. */
async function openTalk(keys: Record<string, string> = signedIn, answers = {}) {
  // Answers passed in here replace the usual ones by path; a function is called for each request,
  // which allows late or changing replies.
  const app = await openApp('CourseDetailAli', { id: 1, chapter_id: 101, tabs_id: 2 }, { keys, answers });
  fireEvent.press(await screen.findByText('去交流'));
  return { ...app, fields: (path: string) => app.sent(path).map(({ fields }) => fields.map(field => field.join('='))) };
}

/**
 * Finds the field by its label, which also tells the field for comments from the one for replies.
 */
const type = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);

// Covers the whole way of a comment: an empty one is refused with a toast, the text outlives the
// closed panel, and the count goes from 7 to 8 although the comment still awaits its audit.
test('a comment that was begun waits while the panel is closed, and is shown under audit once sent', async () => {
  const app = await openTalk();
  expect(await screen.findByText('共 7 条交流')).toBeOnTheScreen();
  fireEvent.press(screen.getByText('我要交流'));
  fireEvent.press(screen.getByText('发布'));
  await waitFor(() => expect(app.toasts()).toContain('请输入交流内容'));
  // The spaces around the text must not be sent: the request below has it trimmed.
  type('来说说您的学习收获', ' 原来如此 ');
  fireEvent.press(screen.getByLabelText('关闭'));
  fireEvent.press(await screen.findByText('去交流'));
  fireEvent.press(screen.getByText('我要交流'));
  fireEvent.press(screen.getByText('发布'));
  // Pressed twice on purpose; the list of requests below has one entry only.
  fireEvent.press(screen.getByText('发布'));

  expect(await screen.findByText('审核中，审核通过后将展示')).toBeOnTheScreen();
  expect(screen.getByText('共 8 条交流')).toBeOnTheScreen();
  expect(screen.getByText('我要交流')).toBeOnTheScreen();
  expect(app.toasts()).toContain('已提交，审核通过后展示');
  expect(app.fields('api/Coursecomment/add')).toEqual([['course_id=1', 'chapter_id=101', 'content=原来如此']]);
  expect(app.fields(LIST)[0]).toEqual(['course_id=1', 'chapter_id=101', 'page=1', 'page_size=50']);
});

test('how many comments there are is told once the academy has', async () => {
  // Filled when the list is asked for. Until the test calls it the count is unknown, and the card
  // must not claim 0.
  let arrive: (reply: object) => void = () => {};
  const answers = { [LIST]: () => new Promise(resolve => (arrive = resolve)) };
  await openApp('CourseDetailAli', { id: 1, chapter_id: 101, tabs_id: 2 }, { keys: signedIn, answers });
  expect(await screen.findByText('去交流')).toBeOnTheScreen();
  expect(screen.queryByText('0条')).toBeNull();
  await act(async () => arrive({ code: 200, data: { list: [], count: 0 } }));
  expect(await screen.findByText('0条')).toBeOnTheScreen();
});

// The failed request leaves text and field as they were. Going back then closes the panel first,
// and the route is still the course.
test('a refused comment stays in its field, which the way back closes before the course', async () => {
  const app = await openTalk(signedIn, { 'api/Coursecomment/add': { code: 400, message: '含有不当用语' } });
  fireEvent.press(screen.getByText('我要交流'));
  type('来说说您的学习收获', '好');
  fireEvent.press(screen.getByText('发布'));
  await waitFor(() => expect(app.toasts()).toContain('含有不当用语'));
  expect(screen.getByLabelText('来说说您的学习收获').props.value).toBe('好');
  await act(async () => goBack());
  expect([app.currentRoute(), screen.queryByLabelText('来说说您的学习收获')]).toEqual(['CourseDetailAli', null]);
});

// The text sent is fixed while the request is pending. After the refusal the field is open again
// as soon as the panel is, without another press on 回复.
test('what is on its way can’t be changed, and is still there when it comes back', async () => {
  let answer = (_: object) => {};
  const app = await openTalk(signedIn, { 'api/Coursecomment/reply': () => new Promise(resolve => (answer = resolve)) });
  fireEvent.press((await screen.findAllByText('回复'))[0]);
  type('请输入您的想法', '说得好');
  // The last 回复 on screen is the button that sends; those before it open a field.
  fireEvent.press(screen.getAllByText('回复').at(-1)!);
  await waitFor(() => expect(app.sent('api/Coursecomment/reply')).toHaveLength(1));
  // Has no effect, as the value at the end shows: the words added here are missing.
  type('请输入您的想法', '说得好，还有');
  fireEvent.press(screen.getByLabelText('关闭'));
  await act(async () => answer({ code: 400, message: '稍后' }));
  fireEvent.press(await screen.findByText('去交流'));
  expect(screen.getByLabelText('请输入您的想法').props.value).toBe('说得好');
});

test('a reply goes to the comment pressed last, with a text of its own', async () => {
  const app = await openTalk();
  const [first] = await screen.findAllByText('回复');
  fireEvent.press(first);
  type('请输入您的想法', '给第一条');
  fireEvent.press(screen.getAllByText('回复')[0]);
  // The text begun for the earlier comment is not carried over.
  expect(screen.getByLabelText('请输入您的想法').props.value).toBe('');
  type('请输入您的想法', '给第二条');
  fireEvent.press(screen.getAllByText('回复').at(-1)!);
  expect(await screen.findByText('给第二条')).toBeOnTheScreen();
  // The first request already has the second text, so the abandoned one was never sent.
  const [[to, content]] = app.fields('api/Coursecomment/reply');
  expect([to, content]).toEqual([expect.stringMatching(/^comment_id=\d+$/), 'content=给第二条']);
  expect(screen.queryByText('收起')).toBeNull();
});

// The end of the video moves the course on to chapter 102 while a comment on 101 is being written.
// The comment must still go to 101, and only closing the panel lets the list follow to 102.
test('whoever writes about a chapter goes on with it when the video does not', async () => {
  const app = await openTalk();
  fireEvent.press(screen.getByText('我要交流'));
  type('来说说您的学习收获', '关于第一讲');
  // The player has to be prepared before it can tell that the video is over.
  await player.tell('onPrepared', { duration: 107000 });
  await player.tell('onCompletion');
  fireEvent.press(screen.getByText('发布'));
  expect(await screen.findByText('关于第一讲')).toBeOnTheScreen();
  expect(app.fields('api/Coursecomment/add')[0]).toContain('chapter_id=101');
  fireEvent.press(screen.getByLabelText('关闭'));
  await waitFor(() => expect(app.fields(LIST).at(-1)).toContain('chapter_id=102'));
});

// The guest's token stands for somebody without the course. The pattern matches whole texts, so
// the notice about buying doesn't trip it.
test('who has not bought the course reads only', async () => {
  await openTalk({ userToken: settings.guestToken });
  expect(await screen.findByText('共 7 条交流')).toBeOnTheScreen();
  expect(screen.getByText('购课后可发布交流')).toBeOnTheScreen();
  expect(screen.queryByText(/^(回复|我要交流|通过)$/)).toBeNull();
});

// A comment and a reply share the id 2, so only the path tells them apart. The reply goes to
// `auditReply` with 20 for passed, the comment to `audit` with 30 for refused.
test('an auditor decides in place, comments and replies apart', async () => {
  const row = { nickname: '王同学', content: '好', add_time: '2026-03-07 09:30:15' };
  // The verdicts come in mixed forms: 0 counts as waiting, and "20" as text is read like the
  // number.
  const list = [
    { ...row, id: 1, is_audit: 0 },
    { ...row, id: 2, is_audit: '20', replies: [{ id: 2, is_audit: 30, reply_name: '李' }] },
  ];
  const app = await openTalk(auditor, {
    [ADMIN_LIST]: { code: 200, data: { list } },
    'api/Coursecomment/audit': { code: 200 },
    'api/Coursecomment/auditReply': { code: 200 },
  });
  expect(await screen.findByText('待审核')).toBeOnTheScreen();
  expect(screen.getAllByText('王')).toHaveLength(2);
  // The seconds are cut off. The reply has no time, so the two comments make up both matches.
  expect(screen.getAllByText('2026-03-07 09:30')).toHaveLength(2);
  // The new comment has both, a judged one the other way.
  expect(screen.getAllByText(/^(不通过|通过|已通过|未通过)$/).map(text => text.props.children)).toEqual([
    '通过',
    '不通过',
    '已通过',
    '未通过',
    '通过',
    '不通过',
  ]);
  fireEvent.press(screen.getAllByText('通过')[1]);
  await waitFor(() => expect(app.toasts()).toContain('回复已通过'));
  fireEvent.press(screen.getAllByText('不通过')[1]);
  await waitFor(() => expect(app.toasts()).toContain('已设为不通过'));
  expect([app.fields('api/Coursecomment/auditReply'), app.fields('api/Coursecomment/audit')]).toEqual([
    [['id=2', 'is_audit=20']],
    [['id=2', 'is_audit=30']],
  ]);
  // An auditor reads the list for staff instead of the learners' one, not in addition to it.
  expect(app.sent(LIST)).toEqual([]);
});

// The reply is chosen anew at each request, so flipping `broken` before the press makes the retry
// succeed. An empty list then has words of its own rather than the failure notice.
test('comments that can’t be loaded are asked for again; none at all say so', async () => {
  let broken = true;
  await openTalk(signedIn, {
    [LIST]: () => (broken ? { code: 500, message: '稍后' } : { code: 200, data: { list: [], count: 0 } }),
  });
  const retry = await screen.findByText('点击重试');
  broken = false;
  fireEvent.press(retry);
  expect(await screen.findByText('还没有交流内容')).toBeOnTheScreen();
});

// With `is_comment` at 0 the card is left out and its list isn't requested either.
test('a course without comments has no card and asks for none', async () => {
  const app = await openApp(
    'CourseDetailAli',
    { id: 1, chapter_id: 101 },
    {
      keys: signedIn,
      answers: {
        'api/Index/courseDetail': {
          code: 200,
          data: { id: 1, name: '课', is_comment: 0, chapter_list: [{ id: 101, name: '第一讲', video_url: 'a.mp4' }] },
        },
      },
    },
  );
  // Waits until the course is on screen; before that, the absence of the card would prove nothing.
  expect(await screen.findByText('正在学习：第一讲')).toBeOnTheScreen();
  expect([screen.queryByText('学友交流'), app.sent(LIST)]).toEqual([null, []]);
});
