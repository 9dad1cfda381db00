/*
 * Opens the class screen inside the whole app and checks its tabs by the texts they show and the
 * requests they send. open supplies a class with three weeks, and a test replaces single endpoints
 * by their path. Where timing matters, later holds a reply back until the test releases it; where
 * a sequence matters, replies are shifted off an array, one per request.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { WebView } from 'react-native-webview';

import { emit } from '@/services/events';
import { getItem } from '@/platform/storage';
import { goBack } from '@/services/navigation';
import * as storage from '@/platform/storage';
import { openApp, signedIn } from '@/testing/app';

const INFO = 'api/Trainingmall/info';
const WEEK = 'api/Trainingmall/curriculum';
const EXAMS = 'api/Trainingmall/examList';
const CERTIFICATE = 'api/Trainingmall/certificate';

const ok = (data: object) => ({ code: 200, data });
const info = { id: 1, name: '甲班', type: 0, start_time: '2026-03-02 08:00', user_num: 5, content: '<p>介绍</p>' };
/**
 * The second week is both selected and locked. The study tab still starts with week 11, and
 * pressing the locked one sends no request.
 */
const plans = [
  { id: 11, name: '一~甲~丙' },
  { id: 12, name: '二', is_select: 1, is_lock: '1', start_time: '2026-03-09' },
  { id: 13, name: '三' },
];
/**
 * The title carries the id of the week, so the text on the screen tells whose lesson it is.
 */
const lessonOf = (id: string) => ok({ curriculum: { courses: [{ title: `课${id}`, extra: { id } }] } });

/**
 * The caller's answers are spread last and so win over the defaults for the same path.
 */
const open = (answers: Parameters<typeof openApp>[2] & object = {}) =>
  openApp(
    'CampIndex',
    { traincampid: 1 },
    {
      keys: signedIn,
      answers: {
        [INFO]: ok({ info, plans }),
        [WEEK]: ({ plan_id }: Record<string, string>) => lessonOf(plan_id),
        ...answers.answers,
      },
    },
  );
/**
 * Waits for the text to appear first, so a test can press something that a pending reply has yet
 * to bring.
 */
const press = async (text: string) => act(async () => fireEvent.press(await screen.findByText(text)));

/** An answer that comes when the test says so. */
function later() {
  // A promise runs its function at once, so answer already holds the real resolve when later
  // returns. The wrapper looks it up only when called, inside act, so that the screen has settled
  // before the next check.
  let answer = (_: object) => {};
  const reply = new Promise<object>(resolve => (answer = resolve));
  return { reply, answer: (value: object) => act(async () => answer(value)) };
}

test('the class introduces itself, and a week hands its lesson over whole', async () => {
  const app = await open();
  await screen.findByText('学习时间：3月2日~');
  screen.getByText('精修班');
  expect(screen.UNSAFE_getByType(WebView).props.source.html).toContain('<p>介绍</p>');

  await press('学习');
  await screen.findByText('课11');
  expect(screen.queryByText('丙')).toBeNull();
  await press('二');
  // Only week 11 was read; the press on the locked week changed nothing.
  expect(app.sent(WEEK)).toHaveLength(1);
  await press('去学习');
  expect(app.currentRoute()).toBe('CampVideo');
  // The lesson travels to CampVideo through storage, with all its fields, rather than in the
  // route's parameters.
  expect(JSON.parse((await getItem('CampVideo'))!)).toEqual({ title: '课11', extra: { id: '11' } });
  await act(async () => goBack());
  screen.getByText('课11');
});

test('a lesson that the device has no room for opens all the same', async () => {
  const app = await open();
  await press('学习');
  await screen.findByText('课11');
  // Fails for one write only. The way to the video must not depend on it, and no toast may tell of
  // it.
  jest.spyOn(storage, 'setItem').mockRejectedValueOnce(new Error('存储空间不足'));
  await press('去学习');
  expect([app.currentRoute(), app.toasts()]).toEqual(['CampVideo', []]);
});

test('nothing of one week stands under another, however late it comes', async () => {
  const [first, third] = [later(), later()];
  // Two replies under the test's control: week 11 is still awaited when week 13 is chosen, and its
  // late answer must be dropped.
  const app = await open({
    answers: { [WEEK]: ({ plan_id }: Record<string, string>) => (plan_id === '11' ? first : third).reply },
  });
  await press('学习');
  await press('三');
  await first.answer(lessonOf('11'));
  expect(screen.queryByText('课11')).toBeNull();
  screen.getByText('结业心得');
  await third.answer({ code: 500, message: '忙' });
  await screen.findByText('点击重试');
  // Choosing another week sends one request for it and does not repeat the first.
  expect(app.sent(WEEK).map(({ fields }) => fields)).toEqual([[['plan_id', '11']], [['plan_id', '13']]]);
});

test('panels are known by their place, and a second tap at once is none', async () => {
  // A text of blanks only, like problem here, gives no panel. Markup is shown as plain text, tags
  // included.
  const texts: Record<string, object> = {
    11: { problem: ' ', study_style: '<b>听</b>', gain: '会' },
    13: { time_claim: '十分钟' },
  };
  await open({ answers: { [WEEK]: ({ plan_id }: Record<string, string>) => ok({ curriculum: texts[plan_id] }) } });
  await press('学习');
  const panels = [await screen.findByText('学习方式'), screen.getByText('学习收获')];
  // Both presses fall into one act, before the screen is drawn again; only the first may open its
  // panel.
  await act(async () => panels.forEach(panel => fireEvent.press(panel)));
  screen.getByText('<b>听</b>');
  expect([screen.queryByText('会'), screen.queryByText('带着问题来学习')]).toEqual([null, null]);
  await press('三');
  // No panel of this week was pressed: the place opened in week 11 is open here too.
  await screen.findByText('十分钟');
});

test('exams say how far the learner is with them', async () => {
  const list = [
    { id: 1, name: '甲', is_lock: 1, exam_start: '2026-03-09 08:00' },
    { id: 2, name: '乙', is_lock: 1, is_answer: 1 },
    { id: 3, name: '丙', is_answer: 1, is_read: 1 },
    { id: 4, name: '丁' },
  ];
  // In order: a failed read, an empty list for the retry, the full list for the first event, and
  // an error for the second.
  const replies = [Response.error(), ok({ list: [] }), ok({ list, rank: 2 }), { code: 500, message: '忙' }];
  const app = await open({ answers: { [EXAMS]: () => replies.shift()! } });
  await press('学习');
  await press('章节考试');
  await act(async () => goBack());
  // A failed read must not pass for a week without exams.
  expect(screen.queryByText('本周没有考试，请静心复习。')).toBeNull();
  await press('点击重试');
  await screen.findByText('本周没有考试，请静心复习。');
  screen.getByText('您还没有参与考试');

  await act(async () => emit('changeDom', '111'));
  for (const text of ['解锁日期 03-09', '已作答等待老师批改', '已作答0分', '查看']) await screen.findByText(text);
  expect(screen.getAllByText('锁定')).toHaveLength(2);
  // What was there stays when the next answer does not come.
  await act(async () => emit('changeDom', '111'));
  // Waits until the failing fourth request has gone out, as otherwise the row below would prove
  // nothing.
  await waitFor(() => expect(app.sent(EXAMS)).toHaveLength(4));
  screen.getByText('丁');
});

test('a tab that is opened before the class is there reads once', async () => {
  const camp = later();
  const app = await open({ answers: { [INFO]: () => camp.reply } });
  await press('结业证书');
  await camp.answer(ok({ info, plans }));
  await screen.findByText('您暂未获得结业证书');
  // The tab's body is mounted only once the class is loaded, so the early press leads to a single
  // request.
  expect(app.sent(CERTIFICATE)).toHaveLength(1);
});

// Only kind 1 has no space before 合格. Kinds 0 and 1 share a rule, while kind 2 has its own.
test.each([
  [0, '于2026年03月07日，完成甲班课程学习，经考试 合格。', /^学习班按照/],
  [1, '于2026年03月07日，完成甲班课程学习，经考试合格。', /^学习班按照/],
  [2, '于2026年03月07日，完成甲班课程学习，经考试 合格。', /^本研修课遵循/],
])('the certificate of kind %d', async (type, text, rule) => {
  // Awkward values on purpose: the date lacks its zeros and must print as 03月07日, the score of -1
  // must show as 0, and examList is a text instead of a list.
  const certificate = { is_finish: 1, finish_time: '2026-3-7', training_name: '甲班', score: -1, examList: '' };
  await open({ answers: { [INFO]: ok({ info: { ...info, type }, plans }), [CERTIFICATE]: ok(certificate) } });
  await press('结业证书');
  await screen.findByText(text);
  for (const shown of ['恭喜您顺利结业', rule, '0', '暂无考试信息']) screen.getByText(shown);
});
