/*
 * Checks the card pack and the course list behind each card. The pack is put together from two
 * endpoints, one for the book card and one for the other cards, and either may fail alone. The
 * course list may first offer a service that comes with the card, and then treats each course by
 * its course_id.
 */
import { screen, waitFor } from '@testing-library/react-native';

import { openApp, signedIn } from '@/testing/app';
import { press, tap } from '@/testing/press';

const BOOK = 'api/Books/myCards';
const CARDS = 'api/Card/myCards';
const COURSES = 'api/Card/receivedCourses';
const SERVICE = 'api/Askequity/askEquity';
const CODE = 'api/Userdata/getEwmInfo';
const COURSE_CODE = 'api/User/getEwmInfo';

const ok = (data: object) => ({ code: 200, data });
const refused = { code: 500, message: '稍后再试' };
const card = { id: 5, img: '//a.cn/card.png' };
const EMPTY = '您的卡包暂时没有卡';

// One half is enough to show a card. The source passed on tells the next screen which endpoint to
// ask for courses.
test.each([
  ['a book card alone', ok({ card }), ok({ list: [] }), '图书课程卡', { id: 5, source: 'book' }],
  ['cards without the refused book', refused, ok({ list: [card] }), 'NO.', { id: 5, source: 'card' }],
])('%s opens its courses', async (_, book, cards, text, params) => {
  const app = await openApp('CardPack', undefined, { keys: signedIn, answers: { [BOOK]: book, [CARDS]: cards } });
  await (text === 'NO.' ? press(text) : tap(text));
  await waitFor(() => expect([app.currentRoute(), app.currentParams()]).toEqual(['CardCourseList', params]));
});

test('a pack is empty when both halves say so', async () => {
  // Read anew at each request, so the retry gets the later answer.
  let book: object = refused;
  // An empty text in place of a list has to count as no cards.
  const answers = { [BOOK]: () => book, [CARDS]: ok({ list: '' }) };
  const app = await openApp('CardPack', undefined, { keys: signedIn, answers });
  await screen.findByText('点击重试');
  expect(screen.queryByText(EMPTY)).toBeNull();
  book = ok({ card: {} });
  await press('点击重试');
  await screen.findByText(EMPTY);
  // The retry asks only for the half that was refused.
  expect([app.sent(BOOK).length, app.sent(CARDS).length]).toEqual([2, 1]);
  await press('返回首页');
  await waitFor(() => expect(app.currentRoute()).toBe('Index'));
});

/**
 * One course for each outcome: 0 needs the consultant to confirm it, an empty id has no address to
 * learn at, and 9 opens.
 */
const list = [
  { name: '待定', course_id: 0 },
  { name: '无处', course_id: '' },
  { name: '药膳', course_id: 9 },
];

test('a service that comes with the card is told first, and asked for until it has come', async () => {
  let code: object = refused;
  const app = await openApp(
    'CardCourseList',
    { id: 5, source: 'card' },
    {
      keys: signedIn,
      answers: {
        [COURSES]: ok({ list, is_service: 0 }),
        [SERVICE]: ok({ info: { name: '问答', price: '365.00' } }),
        [CODE]: () => code,
      },
    },
  );
  await press('开始学习', 0);
  await screen.findByText('恭喜您获得价值￥365.00的【问答】一年，赶紧添加学习顾问领取吧。');
  await screen.findByText('点击重试');
  // From now on the retry brings the consultant's code.
  code = ok({ service_wxewm: 'Uploads/code.png' });
  // The consultant who confirms the course lies over it.
  await press('先去学习');
  await screen.findByText('您的课程需要联系学习顾问帮您确认');
  await tap('关闭');
  await waitFor(() => expect(screen.queryByText('用微信扫描添加')).toBeNull());
  await tap('关闭');
  await waitFor(() => expect(screen.queryByText('先去学习')).toBeNull());

  await press('开始学习', 1);
  await screen.findByLabelText('学习顾问的二维码');
  await press('先去学习');
  // The toast appears and the offer stays open, since there is nowhere to go.
  expect([app.toasts().at(-1), !!screen.queryByText('先去学习')]).toEqual(['暂无学习地址', true]);
  await tap('关闭');
  await waitFor(() => expect(screen.queryByText('先去学习')).toBeNull());
  // The offer was opened three times, yet the service was asked for once. Its code took two
  // requests only because the first was refused.
  expect([SERVICE, CODE, COURSE_CODE].map(path => app.sent(path).length)).toEqual([1, 2, 1]);

  await press('开始学习', 2);
  await press('先去学习');
  await waitFor(() => expect(app.currentParams()).toEqual({ id: 9, tabs_id: 2, is_buy: 1 }));
  expect([app.sent(COURSES)[0].fields, app.sent(COURSE_CODE)[0].fields]).toEqual([
    [['card_id', '5']],
    [['type', 'course']],
  ]);
});

// An is_service of 0 announces a service for a card but not for a book, and a card without the
// field has none either.
test.each([
  ['book', 'api/Books/myCardsVideoList', { list, is_service: 0 }],
  ['card', COURSES, { list }],
] as const)('a %s without such a service starts at once', async (source, path, data) => {
  const app = await openApp('CardCourseList', { id: 5, source }, { keys: signedIn, answers: { [path]: ok(data) } });
  await press('开始学习', 2);
  await waitFor(() => expect(app.currentRoute()).toBe('CourseDetailAli'));
  expect(app.sent(SERVICE)).toEqual([]);
});
