/*
 * Runs the audit page inside the whole app against a small imitation of the server, whose list of
 * questions shrinks as they are judged. The tests check the calls that are sent and the rows that
 * remain. Several hold an answer back, to see what happens when someone presses, closes or opens
 * something in the meantime.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

// Tests press faster than anybody.
jest.mock('@/ui/useRest', () => ({ useRest: () => false }));

import { openApp, signedIn } from '@/testing/app';
import { press } from '@/testing/press';

const COMMENTS = 'api/Asklist/pendingComments';
const LIST = 'api/Askbaike/list';
const AUDIT = 'api/Ask/auditAsk';

/**
 * The imitation receives its fields as text, hence the unary plus wherever one is used as a
 * number.
 */
type Fields = Record<string, string>;

/** An academy where so many questions wait; they go when they are judged. */
function questions(count: number) {
  // Ids and numbers in the texts both count from 1, so question 3 has id 3.
  let rows = Array.from({ length: count }, (_, place) => ({
    id: place + 1,
    question: `问题${place + 1}`,
    add_time: '2024-6-1 9:05:00',
  }));
  return {
    // Pages count from 1 and hold ten rows: page 2 is the slice from 10 to 20. It is cut from what
    // is left at that moment, so each judged question moves the later ones forward.
    [LIST]: ({ pageNo }: Fields) => ({ code: 200, data: { list: rows.slice(+pageNo * 10 - 10, +pageNo * 10) } }),
    [AUDIT]: ({ askId }: Fields) => {
      rows = rows.filter(({ id }) => id !== +askId);
      return { code: 200 };
    },
  };
}

/**
 * The comments have types 1, 2, 1 and ids 8, 8, 9. The first two share an id on purpose, so only
 * type and id together tell them apart.
 */
const answers = {
  'api/Askbaike/quiz_info': { code: 200, data: { info: { question: '问题3' } } },
  [COMMENTS]: {
    code: 200,
    data: { commentList: [1, 2, 1].map((type, i) => ({ id: i < 2 ? 8 : 9, type, askid: 9002, content: `评论${i}` })) },
  },
  'api/Askbaike/setAskComment': { code: 200 },
  'api/Ask/auditComment': { code: 200 },
  'api/Askbaike/teacher': { code: 200, data: { list: [{ id: 71, name: '叶知秋', num: 3 }] } },
};
/**
 * `more` is spread last and so replaces the usual answer for the same path.
 */
const open = (more: object = {}) =>
  openApp('checkcomment', undefined, { keys: signedIn, answers: { ...questions(3), ...answers, ...more } });

test('questions pass or go to an assistant, here or on a page of their own, and leave the list', async () => {
  const app = await open();
  await screen.findAllByText('2024-06-01 09:05');
  const button = screen.getAllByText('符合')[0];
  // Both presses come before React renders again, so a disabled button alone couldn't stop the
  // second. The calls checked at the end hold just one for question 1.
  await act(async () => {
    fireEvent.press(button);
    fireEvent.press(button);
  });
  await waitFor(() => expect(screen.queryByText('问题1')).toBeNull());

  // Question 1 is gone by now, so this button belongs to question 2. Confirming without an
  // assistant gives a message and sends nothing.
  await press('不符合');
  await press('确定');
  expect(app.toasts()).toEqual(['审核成功！', '请选择您要转的助教！']);
  await press('叶知秋（剩余3个提问名额）');
  await press('确定');
  await waitFor(() => expect(screen.queryByText('问题2')).toBeNull());

  // Judged on its own page this time; success leads back to the list, where the row must be gone
  // as well.
  await press('问题3');
  await press('符合');
  expect(await screen.findByText('暂无信息')).toBeOnTheScreen();
  expect(app.currentRoute()).toBe('checkcomment');
  expect(app.toasts().slice(2)).toEqual(['转助教操作成功！', '审核成功！']);
  // The values are the question's id, then 1 for passing or 2 for handing over, and in the latter
  // case the assistant's id.
  expect(app.sent(AUDIT).map(({ fields }) => fields.map(([, value]) => value))).toEqual([
    ['1', '1'],
    ['2', '2', '71'],
    ['3', '1'],
  ]);
});

// After questions 1 to 3 are judged, the server's second page starts at 14, while the list has
// rows up to 10. Merely reading on would lose 11, 12 and 13.
test('three of 25 questions are judged, and none is missed further down', async () => {
  const app = await open(questions(25));
  const pass = () => press('符合');
  for (let judged = 0; judged < 3; judged++) await pass();
  // Reaches the end more often than there are pages, so that everything is loaded before the rest
  // is judged.
  for (let page = 0; page < 4; page++) {
    await act(async () => void fireEvent(screen.getByText('问题4'), 'endReached'));
  }
  while (!screen.queryByText('暂无信息')) await pass();
  // Every id must occur once and in order, which rules out gaps as well as repeated decisions.
  const judged = app.sent(AUDIT).map(({ fields }) => Number(fields[0][1]));
  expect(judged).toEqual(Array.from({ length: 25 }, (_, place) => place + 1));
});

test('each kind of comment has its own call; a reason stays with the comment that it was written for', async () => {
  // Once this is set, the server's answer has no `commentList` at all, which the page has to take
  // for an empty list.
  let hasLeft = false;
  const comments = answers[COMMENTS];
  const app = await open({ [COMMENTS]: () => (hasLeft ? { code: 200, data: {} } : comments) });
  await press('评论');
  await press('不通过');
  fireEvent.changeText(screen.getByLabelText('请描述审核未通过原因，非必填'), '广告');
  const button = screen.getByText('提交');
  // Submitting twice at once must send the refusal once.
  await act(async () => {
    fireEvent.press(button);
    fireEvent.press(button);
  });
  // The other comment of the same number is of another kind.
  await waitFor(() => expect(screen.queryByText('评论0')).toBeNull());
  expect(screen.getByText('评论1')).toBeOnTheScreen();
  await press('通过');
  await waitFor(() => expect(screen.queryByText('评论1')).toBeNull());
  hasLeft = true;
  await press('通过');
  await screen.findByText('暂无信息');
  const sent = app.requests.filter(({ path }) => /setAskComment|auditComment/.test(path));
  // Type 1 goes to `setAskComment`, with 2 for refusing and 1 for passing; type 2 goes to
  // `auditComment`. The reason is empty for the later two, so the one typed for the first comment
  // hasn't stuck.
  expect(sent.map(({ path, fields }) => [path, ...fields.map(([, value]) => value)])).toEqual([
    ['api/Askbaike/setAskComment', '8', '4', '2', '广告'],
    ['api/Ask/auditComment', '8', '1', ''],
    ['api/Askbaike/setAskComment', '9', '4', '1', ''],
  ]);
});

test('a question gets one decision, also by whoever takes the first one back too late', async () => {
  // Replaced by the `resolve` of the audit call as soon as that is sent; until then, calling it
  // does nothing.
  let answer = (_: object) => {};
  const app = await open({ [AUDIT]: () => new Promise<object>(resolve => (answer = resolve)) });
  await press('不符合');
  await press('叶知秋（剩余3个提问名额）');
  await press('确定');
  // Closing the sheet doesn't withdraw the decision, which is already on its way. Passing the same
  // question now must not send another.
  await press('取消');
  await press('符合');
  expect(app.sent(AUDIT)).toHaveLength(1);
  await act(async () => answer({ code: 200 }));
  await waitFor(() => expect(app.toasts()).toEqual(['转助教操作成功！']));
});

// Covers both places of decision: after a refusal the transfer sheet stays open, and so does the
// question's own page.
test('a refused decision changes nothing', async () => {
  const app = await open({ [AUDIT]: { code: 500, message: '请稍后' } });
  await press('不符合');
  await press('叶知秋（剩余3个提问名额）');
  await press('确定');
  await waitFor(() => expect(app.toasts()).toEqual(['请稍后']));
  expect(screen.getByText('装给助教')).toBeOnTheScreen();
  await press('取消');
  await press('问题2');
  await press('符合');
  await waitFor(() => expect(app.toasts()).toHaveLength(2));
  expect(app.currentRoute()).toBe('temaskd');
});

// The sheet for the first comment is closed while its refusal is still unanswered, and then opened
// for the second.
test('the answer to one comment leaves the reason for the next one open', async () => {
  let answer: (reply: object) => void = () => {};
  const app = await open({ 'api/Askbaike/setAskComment': () => new Promise(resolve => (answer = resolve)) });
  await press('评论');
  await press('不通过');
  await press('提交');
  await act(async () => void fireEvent.press(screen.getAllByLabelText('关闭')[0]));
  await app.pressAlert('确定');
  // The 1 picks the second of the matching buttons, since the first comment is still in the list.
  await press('不通过', 1);
  fireEvent.changeText(screen.getByLabelText('请描述审核未通过原因，非必填'), '与问题无关');
  await act(async () => answer({ code: 200 }));
  await waitFor(() => expect(screen.queryByText('评论0')).toBeNull());
  // The late answer takes away its own row only; the sheet and the reason typed for the other
  // comment stay.
  expect(screen.getByDisplayValue('与问题无关')).toBeOnTheScreen();
});
