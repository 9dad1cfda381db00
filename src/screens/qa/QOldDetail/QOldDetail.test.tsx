/*
 * Runs the screen of an older question inside the app, with prepared answers for the requests, and
 * checks what is on screen, which toasts came and which fields were sent. `info` builds the answer
 * with the question, and `open` starts the app on it as a signed-in user.
 */
import { act, screen, waitFor } from '@testing-library/react-native';

import { navigate } from '@/services/navigation';
import { openApp, signedIn } from '@/testing/app';
import { press } from '@/testing/press';

const INFO = 'api/Asklist/askInfo';
/**
 * The text has 13 characters, so its teaser is floor(39 / 10) = 3 of them and three dots.
 */
const zj_reply = { reply_name: '叶知秋', content: '早睡早起，饭后慢走十分钟。' };
/**
 * `more` is spread last, so a case can replace a default. Without it the question has a free
 * assistant's answer.
 */
const info = (more: object = {}) => ({
  code: 200,
  data: {
    askInfo: {
      id: 8001,
      content: '春天犯困怎么办？',
      time: '2021.3.5',
      is_zj: 1,
      is_charge: 0,
      likenums: 4,
      zj_reply,
      ...more,
    },
    userInfo: { user_type: 0 },
  },
});
/**
 * `answer` may also be a function, which lets a test change the outcome between two requests.
 */
const open = (answer: unknown = info()) =>
  openApp('QOldDetail', { id: 8001 }, { keys: signedIn, answers: { [INFO]: answer as never } });

// The last column is the text expected on screen, undefined where no answer may be seen. One
// charge flag is a text, '1', since flags may come as text or as number.
test.each([
  ['free, also beside a professor’s', { is_professor: 1 }, '早睡早起，饭后慢走十分钟。'],
  ['to be paid for', { is_charge: '1', is_professor: 0 }, '早睡早...'],
  ['to be paid for, beside a professor’s', { is_charge: 1, is_professor: 1 }, undefined],
  ['not there', { is_zj: 0 }, undefined],
])('an answer that is %s', async (_, fields, text) => {
  // Waiting for the day proves that the question has arrived; the checks for absent text below
  // would also pass on an empty screen.
  await open(info(fields));
  expect(await screen.findByText('2021-03-05')).toBeOnTheScreen();
  expect(screen.queryByText(/^早睡/)?.props.children).toBe(text);
  expect(screen.queryAllByText('付费0.00元，即可查看完整答案>>')).toHaveLength(text?.endsWith('...') ? 1 : 0);
});

// Both services may use the number 8001. If a purchase were remembered by number alone, the second
// press would send no order and the count would stay at 1.
test('who has paid for an answer is not asked about that of a newer question with the same number', async () => {
  const newer = { id: 8001, question: '怎么取穴？', is_charge: 1, price: 5, answer: { answer: '先看图。' } };
  const answers = {
    [INFO]: info({ is_charge: 1, is_professor: 0, price: 9.9 }),
    'api/Askbaike/info': { code: 200, data: { info: newer } },
  };
  const app = await openApp('QOldDetail', { id: 8001 }, { keys: signedIn, answers });
  await press('付费9.9元，即可查看完整答案>>');
  await waitFor(() => expect(app.toasts()).toContain('支付完成'));
  await act(async () => navigate('QDetail', { id: 8001 }));
  await press('付费5元，即可查看完整答案>>');
  await waitFor(() => expect(app.sent('api/Askbaike/addOrder')).toHaveLength(2));
});

test('agreeing and keeping go to the calls of the older service, and change what is on screen', async () => {
  const app = await open();
  await press('点赞4');
  await waitFor(() => expect(app.toasts()).toEqual(['赞同成功！']));
  expect(screen.getByText('点赞5')).toBeOnTheScreen();
  await press('收藏');
  expect([app.sent('api/Ask/like')[0].fields, app.sent('api/Ask/collect')[0].fields]).toEqual([
    [
      ['id', '8001'],
      ['type', '1'],
      ['operation', '1'],
    ],
    [
      ['askId', '8001'],
      ['operation', '1'],
    ],
  ]);
});

test('a question that does not come can be asked for again', async () => {
  // The flag is read at the time of the request, so the first load fails and the retry succeeds.
  let there = false;
  await open(() => (there ? info() : new Response('', { status: 502 })));
  there = true;
  await press('点击重试');
  expect(await screen.findByText('2021-03-05')).toBeOnTheScreen();
});
