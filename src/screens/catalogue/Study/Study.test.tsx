/*
 * Runs the study screen inside the whole app, first with the catalogue of courses and then, opened
 * with `type: 2`, with the question banks. The server is a table of canned answers, some of them
 * functions, so a case can watch a request, hold its reply back or let it fail. Checks cover what
 * is shown, where presses lead, which requests went out and whether the loading note is gone
 * again.
 */
import { act, screen, waitFor } from '@testing-library/react-native';

import { notes } from '@/base/notes';
import { settings } from '@/base/settings';
import { emit } from '@/services/events';
import { goBack, navigate } from '@/services/navigation';
import { openApp, signedIn } from '@/testing/app';
import { press } from '@/testing/press';

const CATALOGUE = 'api/Index/getCourseList';
const LABELS = 'api/Exam/label';
const BANKS = 'api/Exam/examTypes';
const TESTS = 'api/Exam/chapters';
const CONSULTANT = 'api/User/getEwmInfo';
const VERSION = 'api/Indexnotoken/getVersion';

const ok = (data: object) => ({ code: 200, data });
/**
 * Flattens a request to "name=value" pairs in the order sent, so one string checks names, values
 * and order.
 */
const fieldsOf = (request: { fields: string[][] }) => request.fields.map(field => field.join('=')).join(' ');

const course = { id: 3, name: '中医辨证', img: 'a.jpg', app_img: 'b.jpg', mem: '循序渐进', view_num: '2.5', is_buy: 0 };
const study = { course_id: 1, course_name: '岐黄入门', chapter_name: '肝与胆', course_img: 'c.jpg' };

test('the courses lead on, and so does the one studied last', async () => {
  // The second group has no `courses` at all, which must not break the list.
  const list = [
    { name: '系统课', courses: [course, { ...course, id: 4, name: '四诊实训', is_buy: 1 }] },
    { name: '空' },
  ];
  const app = await openApp('Study', undefined, { answers: { [CATALOGUE]: ok({ list, study }) } });
  // It only says whether the course is theirs.
  await press('未订阅');
  expect([app.currentRoute(), screen.getByText('已订阅') !== null]).toEqual(['Study', true]);
  await press('中医辨证');
  expect([app.currentRoute(), app.currentParams()]).toEqual(['CourseDetailAli', { id: 3, tabs_id: 2, is_buy: 0 }]);
  await act(async () => goBack());
  await press('肝与胆');
  expect(app.currentParams()).toEqual({ id: 1, tabs_id: 2, is_buy: 1 });
  // Coming back from a course does not load the catalogue again.
  expect(app.sent(CATALOGUE)).toHaveLength(1);
});

// The third row keeps its `course_id` but has an empty picture, and that alone hides the last
// course.
test.each([
  ['android', 2.5, study, ['未订阅', '上次学习到']],
  ['android', 0, [], []],
  ['android', 0, { ...study, course_img: '' }, []],
  ['ios', 2.5, '', ['循序渐进']],
] as const)('on %s, with %p plays and %j studied last: %j', async (os, view_num, studied, shown) => {
  const list = [{ name: '系统课', courses: [{ ...course, view_num }] }];
  await openApp('Study', undefined, { os, answers: { [CATALOGUE]: ok({ list, study: studied }) } });
  await screen.findByText('中医辨证');
  // The filter keeps its own order, so the expected texts in the table have to follow it.
  expect(['未订阅', '上次学习到', '循序渐进'].filter(text => screen.queryByText(text))).toEqual(shown);
});

const bank = (id: number) => ({ id, name: `《卷《${id}》》`, app_img_path: 'a.jpg' });
const exam = (id: number, fields: object = {}) => ({ id, name: `第${id}讲`, is_locked: 0, has_question: 1, ...fields });
/**
 * There are two labels, but the requests below carry only the first, 7.
 */
const banks = { [LABELS]: ok({ labels: [{ id: 7 }, { id: 8 }] }), [BANKS]: ok({ list: [bank(1), bank(2)] }) };
/**
 * `answers` is spread last, so a case can replace the labels, the banks or even the tests.
 */
const openBank = (tests: object, answers: object = {}, keys: object = signedIn) =>
  openApp('Study', { type: 2 }, { keys: { ...keys }, answers: { ...banks, [TESTS]: tests, ...answers } });

test('a bank shows its tests; one that is finished shows so at once', async () => {
  // Collects the note showing at the moment of each request for tests, since it is gone by the
  // time the rows can be seen.
  const said: unknown[] = [];
  const app = await openBank(({ typeId }: { typeId: string }) => {
    said.push(notes.get().busy?.data);
    return ok({ list: typeId === '1' ? [exam(11), exam(12, { answerId: 5, join_num: 9, self_num: 2 })] : [exam(21)] });
  });
  await screen.findByText('第11讲');
  expect([app.sent(LABELS)[0], app.sent(BANKS)[0], app.sent(TESTS)[0]].map(fieldsOf)).toEqual([
    '',
    'label_id=7',
    'pageNo=1 pageSize=10 typeId=1 label_id=7 type=0',
  ]);
  expect(screen.getAllByText('答案解析')).toHaveLength(1);

  await press('进入测试');
  expect([app.currentRoute(), app.currentParams()]).toEqual(['TestIndex', { typeId: 11, pattern: 0, name: '第11讲' }]);
  // The result names its test as the string "11" while the row's id is a number, and must still
  // find it. No row has id 99, so that result changes nothing.
  await act(async () => {
    emit('changeExamData', { typeId: '11', answerId: 77 });
    emit('changeExamData', { typeId: 99, answerId: 78 });
    goBack();
  });
  // Test 11 came without counts, so one result brings both to 1.
  expect([screen.getByText('参与次数 1'), screen.getByText('自测 1 次')]).toHaveLength(2);
  await press('分享成绩');
  expect(app.currentParams()).toEqual({ typeId: 11, answerId: 77, name: '中医学习成绩单' });
  await act(async () => goBack());
  // Still a single request: the new figures came from the event.
  expect(app.sent(TESTS)).toHaveLength(1);

  // Named again without more, the page comes back as it was left.
  await press('卷《2》');
  await screen.findByText('第21讲');
  // Two entries in `said` mean that each bank raised the note once.
  expect([screen.queryByText('第11讲'), said, notes.get().busy]).toEqual([null, ['加载中', '加载中'], undefined]);
  await press('进入测试');
  // Without parameters the screen keeps its state, so bank 2 stays chosen.
  await act(async () => navigate('Study'));
  expect(screen.getByText('第21讲')).toBeOnTheScreen();
});

test('a locked test leads to the consultant, who is asked for once', async () => {
  // Two ways to be held back: the first test is locked, with the flag as a string, and the second
  // has no questions. Both open the sheet, but only the locked one says that the course was not
  // bought.
  const app = await openBank(ok({ list: [exam(1, { is_locked: '1' }), exam(2, { has_question: 0 })] }));
  const notice = () => screen.queryByText('您未购买课程，请先联系学习顾问') !== null;
  await press('第1讲');
  expect([await screen.findByText('保存图片'), notice()]).toEqual([expect.anything(), true]);
  await press('取消');
  await press('第2讲');
  expect([await screen.findByText('保存图片'), notice()]).toEqual([expect.anything(), false]);
  expect(app.sent(CONSULTANT)).toHaveLength(1);
});

test('whoever has gone on before the consultant is known finds no sheet', async () => {
  let answer = (_: object) => {};
  await openBank(ok({ list: [exam(1, { is_locked: '1' })] }), {
    [CONSULTANT]: () => new Promise<object>(resolve => (answer = resolve)),
  });
  await press('第1讲');
  expect(screen.getByText('加载中')).toBeOnTheScreen();
  await act(async () => navigate('settings'));
  expect(screen.queryByText('加载中')).toBeNull();
  // The answer comes while another screen is in front, so no sheet may be waiting on return.
  await act(async () => answer(ok({ service_wxewm: 'a.png' })));
  await act(async () => goBack());
  expect([screen.queryByText('第1讲') !== null, screen.queryByText('保存图片')]).toEqual([true, null]);
});

// With `is_examine` at 0 a guest is sent to log in and sees the share button; at "1" the test
// opens directly and sharing is gone.
test.each([
  [0, 'Login', true],
  ['1', 'TestIndex', false],
])('a guest presses a test while is_examine is %p: %s', async (is_examine, route, shares) => {
  const app = await openBank(
    ok({ list: [exam(1, { answerId: 5 })] }),
    { [VERSION]: ok({ is_examine }) },
    { userToken: settings.guestToken },
  );
  await screen.findByText('第1讲');
  // The version reply may arrive after the tests, so the button is waited for rather than checked
  // at once.
  await waitFor(() => expect(screen.queryByText('分享成绩') !== null).toBe(shares));
  await press('进入测试');
  await waitFor(() => expect(app.currentRoute()).toBe(route));
});

// Each row ends the loading in a different way. The last two both offer a retry, one for the banks
// and one for the list of tests.
test.each([
  ['no labels', { [LABELS]: ok({ labels: [] }) }, '暂无信息'],
  ['no banks', { [BANKS]: ok({ list: [] }) }, '暂无信息'],
  ['no tests', {}, '暂无信息'],
  ['banks that are refused', { [BANKS]: { code: 500, message: '稍后再来' } }, '点击重试'],
  ['tests that do not arrive', { [TESTS]: () => new Response('', { status: 500 }) }, '点击重试'],
])('%s: the note that it loads goes away', async (_, answers, shown) => {
  await openBank(ok({ list: [] }), answers);
  expect(await screen.findByText(shown)).toBeOnTheScreen();
  expect(notes.get().busy).toBeUndefined();
});
