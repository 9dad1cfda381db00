/*
 * Drives the question page through the whole app with stubbed replies, and checks both what is on
 * the screen and what was sent. The fixtures build one free question with an answer, and entry
 * lets a test override single fields of it. Where a reply has to change during a test, it is given
 * as a function that reads a local variable, so flipping the variable alters the next request and
 * not what has already been loaded. Payments are steered by the stubbed result of the native pay
 * call.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { settings } from '@/base/settings';
import { goBack, navigate } from '@/services/navigation';
import { openApp, signedIn } from '@/testing/app';
import { pause, press } from '@/testing/press';

const guest = { userToken: settings.guestToken };
/**
 * The token alone does not make the page show the auditor's controls; the test also sets user_type
 * in the reply.
 */
const AUDITOR = { ...signedIn, userToken: 'sample-staff-2' };
/**
 * Serves both as the key of the stubbed reply and for counting how often the question was loaded.
 */
const INFO = 'api/Askbaike/info';

const info = { id: 9002, question: '春天犯困怎么办？', is_charge: 0, price: 0, likenums: 4, is_like: 0 };
const answer = { askuserid: 3, cid: 9, name: '沈若兰', user_type: 2, answer: '早睡早起，饭后慢走十分钟。' };
/**
 * The three arguments override at three depths: fields of the question, fields of its answer, and
 * what stands beside the question. The last replaces whole keys, so passing userInfo drops the
 * default one.
 */
const entry = (more: object = {}, answered: object = {}, beside: object = {}) => ({
  code: 200,
  data: { info: { ...info, answer: { ...answer, ...answered }, ...more }, userInfo: { user_type: 0 }, ...beside },
});

/**
 * The options are spread last and replace whole keys: a test that passes its own answers has to
 * repeat the reply for INFO, or the question is no longer stubbed.
 */
async function open(reply: object | (() => object) = entry(), options: object = {}) {
  const app = await openApp('QDetail', { id: 9002 }, { keys: signedIn, answers: { [INFO]: reply }, ...options });
  // Waits until the loaded page is there. The tests in which no question arrives call openApp
  // themselves, since this text would not come.
  await screen.findByText('您可能还想搜');
  return app;
}

// Either no charge or no price makes an answer free. The text has 13 characters, and three tenths
// of that, rounded down, leaves the 3 that the charged rows expect. The last row has a comma in
// its price, which must still count as a sum above zero.
test.each([
  ['free', { is_charge: 0, price: 9.9 }, '早睡早起，饭后慢走十分钟。'],
  ['without a price', { is_charge: 1, price: 0 }, '早睡早起，饭后慢走十分钟。'],
  ['charged', { is_charge: '1', price: '9.9' }, '早睡早......'],
  ['charged a lot', { is_charge: 1, price: '1,200.00' }, '早睡早......'],
])('an answer that is %s', async (_, fields, text) => {
  await open(entry(fields));
  expect(screen.getByText(text)).toBeOnTheScreen();
  // The offer to pay is expected exactly where the text is a teaser, with the price written as it
  // came.
  expect(screen.queryByText(`付费${fields.price}元，即可查看完整答案>>`) !== null).toBe(text.endsWith('......'));
});

// Each of these fields is a list or an object of lists when filled; an empty text in its place
// must not break the page.
test('lists that come as empty texts are empty', async () => {
  const answered = { answer_type: 1, answer_voices: '', answer_photos: '' };
  await open(entry({ photos: '' }, answered, { banner: '', relate_asks: { labels: '', questions: '' } }));
  expect(screen.getByText('早睡早起，饭后慢走十分钟。')).toBeOnTheScreen();
});

test.each([
  ['paid', 0, ['下单成功！', '支付完成']],
  ['paid, though WeChat can’t say so', -5, ['下单成功！']],
])('an answer opens by itself, and an order for it that was broken off asks first: %s', async (_, errCode, toasts) => {
  // Set by the order request, so the question is charged on the first load and free on the next
  // one, just as if the payment had been booked.
  let paid = false;
  const app = await openApp(
    'QDetail',
    { id: 9002 },
    {
      keys: signedIn,
      native: { 'Wxpay.pay': errCode },
      answers: {
        [INFO]: () => entry({ is_charge: paid ? 0 : 1, price: 9.9 }),
        'api/Askbaike/addOrder': () => {
          paid = true;
          return { code: 200, data: { oid: 55 } };
        },
        'api/Asklist/myOrders': {
          code: 200,
          data: { orderList: [{ oid: 54, orderstatus: 1, order_type: 2, askId: 9002 }] },
        },
      },
    },
  );
  const link = await screen.findByText('付费9.9元，即可查看完整答案>>');
  // Both presses fall into one act, before the page can render again, so it is not a disabled link
  // that keeps the second from making an order.
  await act(async () => {
    fireEvent.press(link);
    fireEvent.press(link);
  });
  // Nothing is pressed in between: the page loads the question anew after the payment and finds it
  // free.
  await screen.findByText('早睡早起，饭后慢走十分钟。');
  expect(app.toasts()).toEqual(toasts);
  const orders = app.sent('api/Askbaike/addOrder');
  // Compares names, values and their sequence. The teacherId is the askuserid of the answer, 3.
  expect(orders.map(({ fields }) => fields)).toEqual([
    [
      ['askId', '9002'],
      ['teacherId', '3'],
      ['order_type', '2'],
      ['sharecid', '0'],
    ],
  ]);
  // Order 54 in the list is for the same question 9002 that order 55 has just paid for, so taking
  // it up again must ask first.
  await act(async () => navigate('queorderlist'));
  await press('重新支付');
  await waitFor(() => expect(app.alert().title).toMatch('仍要再付一次吗？'));
});

test('who has paid is asked before paying again, as long as the academy has not heard of it', async () => {
  // Stays true after the payment, which stands for a reply that does not yet reflect it.
  let isCharged = true;
  const app = await open(() => entry({ is_charge: isCharged ? 1 : 0, price: 9.9 }));
  const link = '付费9.9元，即可查看完整答案>>';
  const orders = () => app.sent('api/Askbaike/addOrder').length;
  await press(link);
  // One load for opening the page and one after the payment; only then is it settled that the
  // question still counts as charged.
  await waitFor(() => expect(app.sent(INFO)).toHaveLength(2));
  // In both rounds the count is still 1 while the alert is up. Cancelling leaves it there, and
  // confirming makes the second order.
  for (const choice of ['取消', '确定']) {
    await press(link);
    await waitFor(() => expect(app.alert().title).toBe('上一笔付款可能已经成功，请先核对支付记录。仍要再付一次吗？'));
    expect(orders()).toBe(1);
    // Set while the alert is open, so the payment that follows the confirmation is the one that
    // ends as cancelled.
    globalThis.nativeAnswers['Wxpay.pay'] = -2;
    await pause();
    await app.pressAlert(choice);
  }
  await waitFor(() => expect(app.toasts().at(-1)).toBe('取消支付'));
  expect(orders()).toBe(2);
  // From here on a reload gives the full answer. The press must find that out before ordering, so
  // the count stays at 2.
  isCharged = false;
  await press(link);
  await screen.findByText('早睡早起，饭后慢走十分钟。');
  expect(orders()).toBe(2);
});

test('a payment that is confirmed while it is asked whether to pay again leaves nothing to pay', async () => {
  // Replaced by the resolver of the promise below, which keeps the native payment pending until
  // the test ends it with pay(0).
  let pay: (code: number) => void = () => {};
  const native = { 'Wxpay.pay': new Promise(resolve => (pay = resolve)) };
  const app = await open(entry({ is_charge: 1, price: 9.9 }), { native });
  const link = '付费9.9元，即可查看完整答案>>';
  await press(link);
  // The second press has to come while the first payment is under way, so the test waits for the
  // native call and not merely for the order.
  await waitFor(() => expect(globalThis.nativeCalls.at(-1)?.method).toBe('pay'));
  await press(link);
  await waitFor(() => expect(app.alert().title).toMatch('仍要再付一次吗？'));
  await act(async () => pay(0));
  await waitFor(() => expect(app.toasts()).toContain('支付完成'));
  await pause();
  // Agrees to pay again, but the first payment has been confirmed since the question was put, so
  // no second order may follow.
  await app.pressAlert('确定');
  await pause();
  expect(app.sent('api/Askbaike/addOrder')).toHaveLength(1);
});

// A refusal shows the message that came with it. A deleted question comes with success and an
// empty list as its info, which must count as no question and gives the general text.
test.each([
  ['refused', { code: 500, message: '问题已下架' }, '问题已下架'],
  ['deleted', { code: 200, data: { info: [] } }, '哎呀，网络好像出了点问题'],
])('a question that is %s leaves nothing of its page but a way to try again', async (_, reply, text) => {
  await openApp('QDetail', { id: 9002 }, { keys: signedIn, answers: { [INFO]: reply } });
  expect(await screen.findByText(text)).toBeOnTheScreen();
  expect([screen.queryByText('赞同'), screen.queryByText(/条精选评论/)]).toEqual([null, null]);
});

test('a guest reads, and is led to the login by what needs somebody', async () => {
  const app = await open(entry(), { keys: guest });
  // Each control is tried from the question page, so the loop goes back from the login before the
  // next one.
  for (const control of ['评论', '赞同', '收藏', '点赞4']) {
    await press(control);
    expect(app.currentRoute()).toBe('Login');
    await act(async () => fireEvent.press(screen.getByLabelText('返回')));
  }
  // Looking at one's own comments needs no login: the page stays and the list is requested with
  // comment_type 2.
  await press('0条我的评论');
  expect(app.currentRoute()).toBe('QDetail');
  expect(app.sent('api/Askbaike/commentList').at(-1)?.fields.at(-1)).toEqual(['comment_type', '2']);
});

test('two presses like once, and every figure follows', async () => {
  const app = await open();
  // Keeps the element found before the presses, as its text changes to 5 once the like has gone
  // through.
  const like = screen.getByText('点赞4');
  await act(async () => {
    fireEvent.press(like);
    fireEvent.press(like);
  });
  await screen.findByText('点赞5');
  expect(app.sent('api/Askbaike/like').map(({ fields }) => Object.fromEntries(fields))).toEqual([
    { id: '9002', type: '0', operation: '1' },
  ]);
  expect(app.toasts()).toEqual(['赞同成功！']);
});

test('an answer in the sheet of all replies stands in both lists, with the same counts', async () => {
  const app = await open();
  const all = (await screen.findAllByText(/^查看全部\d+条回复$/))[0];
  // The number of replies comes from the sample comments, so it is read off the button and later
  // expectations are reckoned from it.
  const count = Number(/\d+/.exec(String(all.props.children))?.[0]);
  await act(async () => void fireEvent.press(all));
  await screen.findByText('评论回复');
  expect(screen.getByText(`回复(${count})`)).toBeOnTheScreen();
  // Of the sheet's second reply: the first button is the comment's own.
  await press('回复', 2);
  const box = await screen.findByLabelText(/^回复 .+:$/);
  // Blanks alone are refused with a toast, and the box stays open for the real text.
  fireEvent.changeText(box, '   ');
  await press('发布');
  expect(app.toasts()).toEqual(['请输入回复内容！']);
  fireEvent.changeText(box, '照着做，真的有用');
  await press('发布');
  await screen.findByText(`回复(${count + 1})`);
  // Below the sheet, too.
  expect(screen.getByText(`查看全部${count + 1}条回复 `, { includeHiddenElements: true })).toBeOnTheScreen();
  expect(screen.getAllByText('照着做，真的有用').length).toBeGreaterThan(0);
  expect(app.toasts()).toEqual(['请输入回复内容！', '回复成功！']);
});

// The second press at the end must send again, which shows that a failure also frees the button.
test('what could not be sent is still there', async () => {
  const app = await open(entry(), {
    answers: { [INFO]: entry(), 'api/Askbaike/comment': () => new Response('', { status: 500 }) },
  });
  await press('评论');
  const box = await screen.findByLabelText('点赞是喜欢，评论是真爱');
  fireEvent.changeText(box, '写了很久的一段话');
  await press('发布');
  await waitFor(() => expect(app.toasts()).toEqual(['服务器繁忙，请稍后再试！']));
  expect(screen.getByDisplayValue('写了很久的一段话')).toBeOnTheScreen();
  await press('发布');
  expect(app.sent('api/Askbaike/comment')).toHaveLength(2);
});

test('an auditor pins and hides; everybody reports, with a reason', async () => {
  const app = await open(entry({}, {}, { userInfo: { user_type: '2' } }), { keys: AUDITOR });
  expect(screen.getByText('0条隐藏评论')).toBeOnTheScreen();
  await press('隐藏评论');
  await waitFor(() => expect(app.toasts()).toEqual(['操作成功！']));
  await press('置顶');
  // The first field, the id of the comment, is cut off. What remains shows hiding as operate 1
  // with auditStatus 2 and pinning as operate 2, in the order of the presses.
  expect(app.sent('api/Askbaike/setAskComment').map(({ fields }) => fields.slice(1))).toEqual([
    [
      ['operate', '1'],
      ['auditStatus', '2'],
    ],
    [['operate', '2']],
  ]);

  await act(async () => fireEvent.press((await screen.findAllByLabelText('更多'))[0]));
  await press('举报');
  // Submitting without a reason and choosing the free reason without a text are turned down with
  // different toasts; neither sends anything, as the single report taken apart below confirms.
  await press('提交');
  expect(app.toasts().at(-1)).toBe('操作异常');
  await press('其他');
  await press('提交');
  expect(app.toasts().at(-1)).toBe('请输入举报内容');
  await press('人身攻击/骚扰');
  await press('提交');
  await waitFor(() => expect(app.toasts().at(-1)).toBe('举报提交成功！'));
  const [{ fields }] = app.sent('api/blocked/addReporter');
  // The target_id depends on the sample comments and is left out. The target_type 4 is the
  // reportType of entryTalk.
  expect(fields.filter(([name]) => name !== 'target_id')).toEqual([
    ['target_type', '4'],
    ['reason_code', '6'],
    ['reason_text', '人身攻击/骚扰'],
  ]);

  await act(async () => fireEvent.press(screen.getAllByLabelText('更多')[0]));
  await press('举报');
  // Going back with the report sheet open closes only the sheet, not the page under it.
  await act(async () => goBack());
  expect([app.currentRoute(), screen.queryByText('举报评论')]).toEqual(['QDetail', null]);
});

test('comments that do not come can be asked for again', async () => {
  // Read at each request for comments, so the retry gets an empty but successful list.
  let broken = true;
  await openApp(
    'QDetail',
    { id: 9002 },
    {
      keys: signedIn,
      answers: {
        [INFO]: entry(),
        'api/Askbaike/commentList': () => ({ code: broken ? 500 : 200, message: '出错了', data: { comments: [] } }),
      },
    },
  );
  const retry = await screen.findByText('点击重试');
  broken = false;
  await act(async () => fireEvent.press(retry));
  expect(await screen.findByText('暂无评论')).toBeOnTheScreen();
  expect(screen.getByText('0条精选评论')).toBeOnTheScreen();
});
