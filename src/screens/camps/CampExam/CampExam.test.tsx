/*
 * Drives the exam screen inside the whole app, with a canned paper and a scripted answer endpoint,
 * and checks both what is shown and what is sent. The first test takes one paper from an empty
 * draft through a refused and a failed attempt to a successful one, so its steps build on each
 * other. The second leaves the screen between the success and the move to the next one.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { goBack } from '@/services/navigation';
import { openApp, signedIn } from '@/testing/app';
import { press, tap } from '@/testing/press';

const ANSWER = 'api/Trainingmall/answer';

/**
 * options(10) gives the ids 10 and 11 with the texts 选项10 and 选项11, so each option can be found by
 * a text of its own.
 */
const options = (first: number) => [first, first + 1].map(optionId => ({ optionId, content: `选项${optionId}` }));
// Numbers and texts, as servers like to write them.
const paper = [
  { id: 1, title: '甲', question_type: '0', options: options(10) },
  { id: 2, title: '乙', question_type: 7, options: options(20) },
  { id: 3, title: '丙', question_type: '1', options: options(30) },
  { id: 4, title: '丁', question_type: '2' },
];

const open = (answer: () => object | Promise<object>) =>
  openApp(
    'CampExam',
    { id: 9, planid: 3 },
    {
      keys: signedIn,
      answers: { 'api/Trainingmall/questionList': { code: 200, data: { list: paper } }, [ANSWER]: answer },
    },
  );

test('a paper is kept as a draft, refused while a question is open, and handed in once', async () => {
  // Used up one per request: the draft succeeds, the first hand-in fails on the network, the
  // second succeeds.
  const replies: object[] = [{ code: 200 }, Response.error(), { code: 200, data: { answerId: 77 } }];
  const app = await open(() => replies.shift()!);
  const sent = () =>
    app.sent(ANSWER).map(({ fields }) => {
      // The time spent differs from run to run, so it is taken out and only checked not to be
      // negative.
      const { answers, costTime, ...rest } = Object.fromEntries(fields);
      expect(Number(costTime)).toBeGreaterThanOrEqual(0);
      return [rest, JSON.parse(answers)];
    });
  await screen.findByText('1. 甲 （单选）');
  // Type 7 is unknown, so readPaper drops the question. The others keep their numbers 1, 3 and 4.
  expect(screen.queryByText(/乙/)).toBeNull();

  await press('保存草稿');
  await waitFor(() => expect(app.toasts()).toEqual(['保存成功！']));
  expect(sent()).toEqual([
    [
      { typeId: '9', is_draft: '1' },
      [
        { questionId: 1, optionId: [] },
        { questionId: 3, optionId: '' },
        { questionId: 4, optionId: 0, content: '' },
      ],
    ],
  ]);

  await press('提交');
  expect(app.toasts().at(-1)).toBe('请完成答题后再提交答案！');
  // Three questions are open but only the two with options carry the mark; the essay's card has
  // none.
  expect(screen.getAllByText('请作答')).toHaveLength(2);
  await press('选项11');
  // A second touch on a single choice must not take it back.
  await tap('选项11');
  await tap('选项31');
  await tap('选项30');
  fireEvent.changeText(screen.getByLabelText('请填写...'), ' 气虚 ');
  // The marks stay until the next attempt.
  expect(screen.getAllByText('请作答')).toHaveLength(2);

  await press('提交');
  expect(app.alert()).toEqual({ title: '提示', message: '是否确认提交考卷吗？', buttons: ['取消', '确定'] });
  expect(screen.queryByText('请作答')).toBeNull();
  // The first press still waits for the alert, so a draft pressed now must send nothing.
  await press('保存草稿');
  expect(app.sent(ANSWER)).toHaveLength(1);
  await app.pressAlert('确定');
  await waitFor(() => expect(app.toasts().at(-1)).toBe('当前网络不可用，请检查网络设置！'));

  await press('提交');
  await app.pressAlert('确定');
  await waitFor(() => expect(app.toasts().at(-1)).toBe('提交成功！'));
  // The screen is about to move on; neither of these presses may send again.
  await press('提交');
  await press('保存草稿');
  await waitFor(() => expect([app.currentRoute(), app.currentParams()]).toEqual(['CampViewExam', { id: 77 }]));
  const handedIn = [
    { typeId: '9', is_draft: '0' },
    [
      { questionId: 1, optionId: 11 },
      { questionId: 3, optionId: '31,30' },
      { questionId: 4, optionId: 0, content: ' 气虚 ' },
    ],
  ];
  // The failed attempt and its repeat carry the same answers, so nothing was lost in between. 31
  // stands before 30 because it was ticked first.
  expect(sent().slice(1)).toEqual([handedIn, handedIn]);
});

test('whoever leaves after handing in stays where they are', async () => {
  const app = await open(() => ({ code: 200, data: { answerId: 77 } }));
  await tap('选项10');
  await tap('选项30');
  fireEvent.changeText(screen.getByLabelText('请填写...'), '气虚');
  await press('提交');
  await app.pressAlert('确定');
  await waitFor(() => expect(app.toasts()).toEqual(['提交成功！']));
  await act(async () => goBack());
  // The move comes only after toastTime, so real time has to pass before its absence means
  // anything.
  await act(() => new Promise(resolve => setTimeout(resolve, 600)));
  expect(app.currentRoute()).not.toMatch(/^Camp/);
});
