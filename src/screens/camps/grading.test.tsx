/*
 * Drives the grading screens through the whole app and checks toasts, routes, fields and the
 * requests sent. The first test takes a paper from the queue, grades it and corrects one question;
 * the second lets the reading after a correction fail; the third breaks the connection while a
 * score is sent. Steps within a test build on each other, so their order matters.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { openApp } from '@/testing/app';
import { press } from '@/testing/press';

const GRADE = 'api/Trainingmall/readExam';
const QUEUE = 'api/Trainingmall/waitReadList';
const keys = { userToken: 'sample-staff-1', userOpenid: 'sample-openid' };

/**
 * Fills any labelled field, the remark as well as the score.
 */
const score = (label: string | RegExp, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);
/**
 * The grades travel as JSON text inside one form field, so they are parsed before they are
 * compared.
 */
const results = (fields: [string, string][]) => JSON.parse(Object.fromEntries(fields).results);

test('an assistant grades a paper and corrects it, and the queue follows', async () => {
  const app = await openApp('TaCamp', { traincampid: 1 }, { keys });
  await press('批改试卷');
  await screen.findByText('15条待批改');
  fireEvent.changeText(screen.getByLabelText('输入你想要查询的学友真实姓名'), '孙志强');
  await press('搜索');
  await screen.findByText('1条待批改');
  await press('孙志强');

  await screen.findByText('评分（此题30分）');
  // No score has been given yet, so going on is refused with a toast.
  await press('下一题');
  expect(app.toasts()).toEqual(['请正确完成评分！']);
  score(/^评分/, '21.5');
  score('批语', '不错');
  await press('下一题');
  await screen.findByText('完成');
  // Each question has a score of its own: the second starts empty, and going back brings 21.5 to
  // the first again.
  expect(screen.getByLabelText(/^评分/).props.value).toBe('');
  await press('上一题');
  expect(screen.getByLabelText(/^评分/).props.value).toBe('21.5');
  await act(() => new Promise(resolve => setTimeout(resolve, 550)));
  await press('下一题');
  score(/^评分/, '0');
  await act(() => new Promise(resolve => setTimeout(resolve, 550)));
  await press('完成');
  await press('完成');
  await waitFor(() => expect(app.toasts().at(-1)).toBe('考试批阅完成！'));
  await press('完成');
  await screen.findByText('0条待批改');
  await waitFor(() => expect(app.currentRoute()).toBe('CheckExam'));
  // A single request, though the last button was pressed more than once. It holds both questions,
  // with the score 0 kept as '0' and the missing remark as an empty text.
  expect(app.sent(GRADE).map(({ fields }) => results(fields))).toEqual([
    [
      { resultId: 100004, points: '21.5', remark: '不错' },
      { resultId: 100005, points: '0', remark: '' },
    ],
  ]);

  await press(/条已批改/);
  await press('孙志强');
  await screen.findByText('助教批语：不错');
  const [other, chosen] = screen.getAllByText('订正');
  // The second press comes one timer turn after the first, while the form is still on its way. The
  // form must be that of the chosen question, which the score 0 proves, since the other has 21.5.
  await act(async () => {
    fireEvent.press(chosen);
    await new Promise(resolve => setTimeout(resolve));
    // The form is opening.
    fireEvent.press(other);
  });
  // A score of 0 is one.
  await waitFor(() => expect(screen.getByLabelText(/^评分/).props.value).toBe('0'));
  score('批语', '请补充');
  // Counted before the correction, so that the last check can ask for exactly one more reading of
  // the queue.
  const asked = app.sent(QUEUE).length;
  // The cards of the screen below carry the same word; the last match is the button of the form.
  await press('订正', screen.getAllByText('订正').length - 1);
  await waitFor(() => expect(app.toasts().at(-1)).toBe('订正成功！'));
  await waitFor(() => expect(app.currentRoute()).toBe('ViewExamines'));
  await screen.findByText('助教批语：请补充');
  // Index 1, because the first request was the grading of the whole paper. Only the corrected
  // question is sent, with its unchanged score.
  expect(results(app.sent(GRADE)[1].fields)).toEqual([{ resultId: 100005, points: '0', remark: '请补充' }]);
  await waitFor(() => expect(app.sent(QUEUE)).toHaveLength(asked + 1));
});

test('a correction stands, though the paper can not be read anew', async () => {
  const essay = { id: 8, question: '甲', question_score: 5, points: 2, remark: '旧' };
  // Given out once: the first reading takes the paper, and each later one finds the list empty and
  // gets code 500.
  const papers = [{ code: 200, data: { answer: { score: 2 }, list: [essay] } }];
  const answers = {
    'api/Trainingmall/result': () => papers.shift() ?? { code: 500, message: '忙' },
    [GRADE]: { code: 200 },
  };
  const app = await openApp('ViewExamines', { id: 5, traincampid: 1 }, { keys, answers });
  await press('订正');
  await waitFor(() => expect(screen.getByLabelText(/^评分/).props.value).toBe('2'));
  score(/^评分/, '4.5');
  await press('订正', screen.getAllByText('订正').length - 1);
  await waitFor(() => expect(app.toasts()).toContain('忙'));
  await waitFor(() => expect(app.currentRoute()).toBe('ViewExamines'));
  // This can only come from the grade the form passed back, as the second reading failed.
  screen.getByText(/4\.5分/);
  await press('订正');
  // The form opens with the corrected score and not with the 2 that was first read.
  await waitFor(() => expect(screen.getByLabelText(/^评分/).props.value).toBe('4.5'));
});

test('a score that gets lost on its way stays in its field', async () => {
  let isCut = true;
  const app = await openApp(
    'Examines',
    { id: 5, traincampid: 1 },
    {
      keys,
      answers: {
        'api/Trainingmall/result': { code: 200, data: { list: [{ id: 8, question: '甲', question_score: '5' }] } },
        // The flag is looked at for each request, so the same button fails first and succeeds
        // after isCut is cleared.
        [GRADE]: () => (isCut ? Response.error() : { code: 200 }),
      },
    },
  );
  await screen.findByText('完成');
  score(/^评分/, '5');
  await press('完成');
  await waitFor(() => expect(app.toasts()).toEqual(['当前网络不可用，请检查网络设置！']));
  isCut = false;
  // Nothing was typed again: the score has outlived the failed request and can be sent as it is.
  expect(screen.getByLabelText(/^评分/).props.value).toBe('5');
  await press('完成');
  await waitFor(() => expect(app.currentRoute()).not.toBe('Examines'));
});
