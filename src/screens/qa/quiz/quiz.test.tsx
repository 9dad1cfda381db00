/*
 * Runs the quiz screen inside the app, from a stored draft to the question that goes out, with the
 * service and WeChat replaced by prepared answers. `open` comes first in each test; then buttons
 * are pressed, and the requests, toasts, alerts and route tell what happened. The main rule under
 * test is that one payment buys one question, however late, doubled or broken off its steps are.
 * Tests that need WeChat to answer late hold its promise open and resolve it by hand.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { getItem } from '@/platform/storage';
import { goBack, navigate } from '@/services/navigation';
import { paymentFor } from '@/services/payments';
import { openApp, signedIn } from '@/testing/app';
import { pause, press } from '@/testing/press';

/**
 * These paths serve twice: as keys of the prepared answers, and to look up what was sent.
 */
const QUIZ = 'api/Askbaike/quiz';
const ORDER = 'api/Askbaike/addOrder';
const QUOTA = '今日提问次数已用完！';

/**
 * Ids are numbers in one course and text in the other on purpose. The draft names chapter '12'
 * while the list has 12, and the title must still be found.
 */
const courses = [
  { id: 5, name: '《伤寒论》', children: [{ id: 12, name: '太阳病' }] },
  { id: '6', name: '中药学', children: [{ id: '21', name: '四气五味' }] },
];
/**
 * The values probe the edges of `takeUp`: the number 0 in `is_public` counts as missing and goes
 * out as '1', the text '1' of `is_anonymous` stays, and the null `head` isn't sent at all. The
 * spaces around the question must survive.
 */
const draft = {
  askid: 88,
  question: ' 桂枝汤怎么理解？ ',
  head: null,
  usertype: 4,
  price: '30.00',
  courseid: 5,
  chapterid: '12',
  is_public: 0,
  is_anonymous: '1',
  img_path: ['https://a.cn/1.png'],
};

/**
 * A string is stored as it is, so that broken JSON can be tried; an object is stored as JSON, and
 * without an argument the key is left out. The caller's answers come after the course list and can
 * replace it.
 */
async function open(askinfo?: object | string, { answers = {}, ...options }: Parameters<typeof openApp>[2] = {}) {
  const stored = typeof askinfo === 'string' ? askinfo : JSON.stringify(askinfo);
  const app = await openApp(
    'quiz',
    { taid: 2005, taname: '何承志', asklimit: 3 },
    {
      keys: { ...signedIn, ...(stored && { askinfo: stored }) },
      answers: { 'api/Askbaike/courseList': { code: 200, data: { courses } }, ...answers },
      ...options,
    },
  );
  // A notice covers the form when the draft is an object, and has to be pressed away. The other
  // cases begin without one.
  if (typeof askinfo === 'object') await press('我知道了');
  await screen.findByText('提问规范');
  return app;
}

/**
 * Looks the field up on each call, so that a check sees its present value.
 */
const field = () => screen.getByLabelText('请描述你的问题......');

test('a question to a professor is checked, paid once and asked, also when the first try gets lost', async () => {
  // The answer below is a function, so it reads this flag at each request; `Response.error()`
  // stands for a broken network.
  let isLost = true;
  const app = await open(draft, { answers: { [QUIZ]: () => (isLost ? Response.error() : { code: 200 }) } });
  expect(screen.getByText('《伤寒论》-太阳病')).toBeOnTheScreen();
  expect(screen.getByText(/^今日剩余/)).toHaveTextContent('今日剩余3个提问名额，请在下方描述问题。');

  const button = screen.getByText('提问');
  // Both presses fall into one `act`, so the second arrives before the screen can render the
  // outcome of the first.
  await act(async () => {
    fireEvent.press(button);
    fireEvent.press(button);
  });
  expect(app.alert()).toMatchObject({ title: '确认信息', buttons: ['取消', '确定'] });
  await app.pressAlert('取消');
  expect(app.sent(ORDER)).toHaveLength(0);

  await press('提问');
  await app.pressAlert('确定');
  // The order of the toasts shows the order of the steps: the payment is complete before the
  // question is sent and gets lost.
  await waitFor(() => expect(app.toasts()).toEqual(['支付完成', '当前网络不可用，请检查网络设置！']));
  // One order in spite of the double press and the cancelled alert. Type 3 is an order for asking.
  expect(app.sent(ORDER).map(({ fields }) => fields)).toEqual([
    [
      ['teacherId', '2005'],
      ['order_type', '3'],
    ],
  ]);
  expect(field()).toHaveProp('value', draft.question);

  isLost = false;
  await press('提问');
  await app.pressAlert('确定');
  await waitFor(() => expect(app.currentRoute()).toBe('wikipediamylist'));
  expect(app.currentParams()).toEqual({ type: 1 });
  expect(app.toasts()).toContain('已成功提问！');
  // The count hasn't moved: the second try used the payment of the first.
  expect(app.sent(ORDER)).toHaveLength(1);
  // The next question begins without this one, but with what it costs and whom it is for.
  const { askid, question, img_path, ...rest } = draft;
  expect(JSON.parse((await getItem('askinfo'))!)).toEqual(rest);
  // Index 1 is the second try, as the lost request was recorded too. The comparison covers the
  // order of the fields as well as their values.
  expect(app.sent(QUIZ)[1].fields).toEqual([
    ['askuserid', '2005'],
    ['askUserName', '何承志'],
    ['is_public', '1'],
    ['is_anonymous', '1'],
    ['usertype', '4'],
    ['askId', '88'],
    ['courseid', '5'],
    ['chapterid', '12'],
    ['price', '30.00'],
    ['coursename', '《伤寒论》-太阳病'],
    ['question', draft.question],
    ['is_draft', '0'],
    ['photos', '["https://a.cn/1.png"]'],
  ]);
});

/**
 * `asks` is whether an alert has to be confirmed first, `orders` how many order requests the first
 * press makes, `published` whether the question goes out, and `says` the only toast expected,
 * where that is checked.
 */
type Outcome = { asks: boolean; orders: number; published: number; says?: string };

// Only the professor row, usertype 4, expects the alert. A price of 0 and a missing one both
// become '0' in `takeUp` and lead to no order, whereas '1,200.00' must count as a price although
// `Number` makes NaN of it. On the iPhone an order is made, but nothing is published.
test.each([
  ['a professor who asks for nothing', { usertype: '4', price: 0 }, {}, { asks: true, orders: 0, published: 1 }],
  ['an assistant who charges', { usertype: 1, price: 30 }, {}, { asks: false, orders: 1, published: 1 }],
  ['one who charges a lot', { usertype: 1, price: '1,200.00' }, {}, { asks: false, orders: 1, published: 1 }],
  ['an assistant without a price', { usertype: 1 }, {}, { asks: false, orders: 0, published: 1 }],
  [
    'a payment that is cancelled',
    { usertype: 1, price: 30 },
    { native: { 'Wxpay.pay': -2 } },
    { asks: false, orders: 1, published: 0 },
  ],
  ['an iPhone', { usertype: 1, price: 30 }, { os: 'ios' as const }, { asks: false, orders: 1, published: 0 }],
  [
    'a day on which no more can be asked',
    { usertype: 1, price: 30 },
    { answers: { [ORDER]: { code: 400, message: QUOTA } } },
    { asks: false, orders: 1, published: 0, says: QUOTA },
  ],
  [
    'an order that is refused',
    { usertype: 1, price: 30 },
    { answers: { [ORDER]: { code: 400, message: '名额已满' } } },
    { asks: false, orders: 1, published: 0 },
  ],
])('%s', async (_, fields, options, { asks, orders, published, says }: Outcome) => {
  const app = await open({ question: '舌诊怎么练？', ...fields }, options);
  await press('提问');
  if (asks) await app.pressAlert('确定');
  await waitFor(() => expect(app.sent(ORDER)).toHaveLength(orders));
  // Here the number only means yes: reaching the list is the proof that the question was taken.
  if (published) return waitFor(() => expect(app.currentRoute()).toBe('wikipediamylist'));
  if (says) await waitFor(() => expect(app.toasts()).toEqual([says]));
  // Nothing is lost, and the button works again.
  const button = screen.getByText('提问');
  // The button may still be busy with the first try, so each round presses again until a second
  // order has gone out.
  await waitFor(() => {
    fireEvent.press(button);
    expect(app.sent(ORDER).length).toBeGreaterThan(1);
  });
  expect(app.sent(QUIZ)).toHaveLength(0);
  expect(field()).toHaveProp('value', '舌诊怎么练？');
});

// The second text is JSON cut off in the middle. `parse` catches the error, so it ends like no
// draft at all.
test.each([
  ['nothing', undefined],
  ['something unreadable', '{"question"'],
])('with %s to begin with the form is empty, and sends what is written', async (_, stored) => {
  const app = await open(stored);
  expect(screen.queryByText('选择所属课程章节')).toBeNull();
  // Blank space and line breaks count as nothing written, for asking as well as for saving: two
  // toasts and no request.
  fireEvent.changeText(field(), ' \n ');
  await press('提问');
  await press('存草稿箱');
  expect([app.toasts(), app.sent(QUIZ)]).toEqual([['请描述你的问题', '请描述你的问题'], []]);
  fireEvent.changeText(field(), '什么是太阳病？');
  await press('存草稿箱');
  // A saved draft leads to the list with type 3, a question that was asked to type 1.
  await waitFor(() => expect(app.currentParams()).toEqual({ type: 3 }));
  expect(app.toasts()).toContain('已存草稿箱！');
  expect(app.sent('api/Askbaike/courseList')).toHaveLength(0);
  // Without a draft there is no `info` to send, so the request holds just the text, the draft mark
  // and the photos.
  expect(app.sent(QUIZ)[0].fields).toEqual([
    ['question', '什么是太阳病？'],
    ['is_draft', '1'],
    ['photos', '[]'],
  ]);
});

test('a chapter belongs to the course under which it was pressed', async () => {
  // The text '0' is truthy, so `takeUp` keeps it, unlike the number 0 in the shared draft.
  const app = await open({ usertype: 1, is_public: '0' });
  // Seen by name, but not by everybody.
  expect(screen.getAllByRole('radio', { checked: true })).toEqual([0, 3].map(i => screen.getAllByRole('radio')[i]));
  await press('选择所属课程章节');
  await press('确定');
  expect(app.toasts()).toEqual(['请选择所属课程章节']);
  // The marks around a title have no room in the column.
  await press('伤寒论');
  // The chapter is pressed under the first course, and the second is only looked at afterwards.
  // The choice must keep the first course's title, not pair the chapter with the course pressed
  // last.
  await press('太阳病');
  await press('中药学');
  await press('确定');
  await press('《伤寒论》-太阳病');
  // As it was left.
  expect(screen.getByText('四气五味')).toBeOnTheScreen();
});

test('a question that was paid and refused pays for the next one to the same person, also from another visit', async () => {
  let refuses = true;
  const asked = { question: '舌诊怎么练？', usertype: 1, price: 30 };
  // The message is the same both times; the code alone decides whether the question is refused.
  const app = await open(asked, { answers: { [QUIZ]: () => ({ code: refuses ? 500 : 200, message: '含有敏感词' }) } });
  await press('提问');
  await waitFor(() => expect(app.toasts()).toEqual(['支付完成', '含有敏感词']));
  refuses = false;
  await press('存草稿箱');
  await waitFor(() => expect(app.currentRoute()).toBe('wikipediamylist'));
  // In the first round the refused question is still there and goes out on the old payment, so the
  // count stays at 1. That uses the payment up: the second question, typed anew, needs order
  // number 2.
  for (const orders of [1, 2]) {
    await act(async () => navigate('quiz', { taid: 2005, taname: '何承志', asklimit: 3 }));
    await press('我知道了');
    if (orders === 2) fireEvent.changeText(field(), '脉诊怎么练？');
    await pause();
    await press('提问');
    await waitFor(() => expect(app.currentParams()).toEqual({ type: 1 }));
    expect(app.sent(ORDER)).toHaveLength(orders);
  }
});

test('while WeChat is open the draft can be kept; a payment after that publishes nothing by itself', async () => {
  // The promise hands its `resolve` to `pay`, so the test decides when WeChat answers. The empty
  // function only fills the variable until then.
  let pay: (code: number) => void = () => {};
  const native = { 'Wxpay.pay': new Promise(resolve => (pay = resolve)) };
  const app = await open({ question: '舌诊怎么练？', usertype: 1, price: 30 }, { native });
  await press('提问');
  // Once `pay` is the last native call, the order has been made and the app is waiting for WeChat.
  await waitFor(() => expect(globalThis.nativeCalls.at(-1)?.method).toBe('pay'));
  await press('存草稿箱');
  await waitFor(() => expect(app.currentParams()).toEqual({ type: 3 }));
  await act(async () => pay(0));
  await waitFor(() => expect(app.toasts()).toContain('支付完成'));
  // A single request, the draft: the learner had left the form by saving, so the late payment must
  // not send the question as well.
  expect(app.sent(QUIZ).map(({ fields }) => Object.fromEntries(fields).is_draft)).toEqual(['1']);
});

// The empty string runs the plain case; the other text is truthy and adds the visit to the order
// list.
test.each(['', ', also after a look at the orders'])(
  'what the academy knows to be paid is asked without a second order, and once%s',
  async looks => {
    let pay: (code: number) => void = () => {};
    // Read by the answer below at each request: 1 is unpaid, 2 paid.
    let orderstatus = 1;
    const app = await open(
      { question: '舌诊怎么练？', usertype: 1, price: 30 },
      {
        native: { 'Wxpay.pay': new Promise(resolve => (pay = resolve)) },
        answers: {
          [ORDER]: { code: 200, data: { oid: 71 } },
          'api/Asklist/myOrders': () => ({ code: 200, data: { orderList: [{ oid: 71, order_type: 3, orderstatus }] } }),
        },
      },
    );
    await press('提问');
    await waitFor(() => expect(globalThis.nativeCalls.at(-1)?.method).toBe('pay'));
    // The academy still lists the order as unpaid and WeChat is silent, so the learner is asked
    // before paying twice.
    await press('提问');
    await waitFor(() => expect(app.alert().title).toMatch('仍要再付一次吗？'));
    await app.pressAlert('取消');
    orderstatus = 2;
    if (looks) {
      await act(async () => navigate('queorderlist'));
      await screen.findByText('查看详情');
      await act(async () => goBack());
    }
    // The order is now listed as paid, which is enough to publish while WeChat's promise is still
    // open.
    await press('提问');
    await waitFor(() => expect(app.currentRoute()).toBe('wikipediamylist'));
    // WeChat says so at last.
    await act(async () => pay(0));
    await waitFor(() => expect(app.toasts()).toEqual(['已成功提问！', '支付完成']));
    expect([app.sent(ORDER).length, app.sent(QUIZ).length]).toEqual([1, 1]);
    // WeChat's word came after the question had used the payment, and must not leave a note that a
    // later question could draw on.
    expect(await paymentFor('question to 2005')).toBeUndefined();
  },
);

// Status 0 keeps `isPaid` false, so the order list can't settle this payment; only WeChat's answer
// does.
test('what was paid in WeChat after its order had been cancelled pays for a question all the same', async () => {
  let pay: (code: number) => void = () => {};
  const orderList = [{ oid: 71, order_type: 3, orderstatus: 0 }];
  const app = await open(
    { question: '舌诊怎么练？', usertype: 1, price: 30 },
    {
      native: { 'Wxpay.pay': new Promise(resolve => (pay = resolve)) },
      answers: {
        [ORDER]: { code: 200, data: { oid: 71 } },
        'api/Asklist/myOrders': { code: 200, data: { orderList } },
      },
    },
  );
  await press('提问');
  await waitFor(() => expect(globalThis.nativeCalls.at(-1)?.method).toBe('pay'));
  // Another question stands there by then: it waits for a press.
  await act(async () => void fireEvent.changeText(field(), '脉诊怎么练？'));
  await act(async () => navigate('queorderlist'));
  await screen.findByText('查看详情');
  await act(async () => goBack());
  await act(async () => pay(0));
  // Just the payment toast: the text has changed since the press, so the new question isn't sent
  // unasked.
  await waitFor(() => expect(app.toasts()).toEqual(['支付完成']));
  await press('提问');
  await waitFor(() => expect(app.toasts()).toEqual(['支付完成', '已成功提问！']));
  expect(app.sent(ORDER)).toHaveLength(1);
});

// Both buttons must end alike. `askToPayAgain` compares the payments before and after the alert,
// so a confirmation given after the payment came through counts as no, and no second order is
// made.
test.each(['取消', '确定'])(
  'a payment that ends while it is asked whether to pay again publishes the question, after %s, too',
  async choice => {
    let pay: (code: number) => void = () => {};
    const app = await open(
      { question: '舌诊怎么练？', usertype: 1, price: 30 },
      { native: { 'Wxpay.pay': new Promise(resolve => (pay = resolve)) } },
    );
    await press('提问');
    await waitFor(() => expect(globalThis.nativeCalls.at(-1)?.method).toBe('pay'));
    await press('提问');
    await waitFor(() => expect(app.alert().title).toMatch('仍要再付一次吗？'));
    await act(async () => pay(0));
    // With the alert still open only the payment is announced; the question is seen to go out
    // after the choice.
    await waitFor(() => expect(app.toasts()).toEqual(['支付完成']));
    await app.pressAlert(choice);
    await waitFor(() => expect(app.toasts()).toEqual(['支付完成', '已成功提问！']));
    expect([app.sent(ORDER).length, app.sent(QUIZ).length]).toEqual([1, 1]);
  },
);
