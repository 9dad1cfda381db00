/*
 * Opens the result of an exam with canned replies and checks which texts and marks appear before
 * and after grading, and what remains possible when the reading fails.
 */
import { screen, waitFor } from '@testing-library/react-native';

import { openApp, signedIn } from '@/testing/app';
import { press } from '@/testing/press';

/**
 * One chosen and right, one chosen and wrong, one right but not chosen: the first two get a mark,
 * so one 正确 and one 错误 are expected.
 */
const options = [
  { content: '金', is_correct: 1, is_select: 1 },
  { content: '木', is_correct: 0, is_select: 1 },
  { content: '水', is_correct: 1, is_select: 0 },
];
/**
 * Type 5 is unknown, so 丙 gets no card, yet 丁 keeps the number 4. 丁 has no points and shows 0分.
 */
const list = [
  { question: '甲', question_type: 1, options, is_correct: 0, correct_option: '金、水', analysis: '解甲' },
  { question: '乙', question_type: 0, options: '', is_correct: 1, analysis: '' },
  { question: '丙', question_type: 5 },
  { question: '丁', question_type: 2, content: '我写的', is_read: 1, remark: '很好', analysis: '解丁' },
];

const open = (answer: object) =>
  openApp('CampViewExam', { id: 7 }, { keys: signedIn, answers: { 'api/Trainingmall/result': answer } });

// The paper's own `is_read` differs between the rows, that of 丁 does not: its points and its
// remark show in both.
test.each([
  [{ is_read: '0' }, ['您的答案已提交，请等待老师批阅'], ['得分详情', '答题解析:']],
  [{ is_read: 1, teacher: '叶知秋' }, ['得分详情', '解甲', '解丁', '叶知秋'], ['您的答案已提交，请等待老师批阅']],
])('a paper with %j', async (answer, shown, hidden) => {
  await open({ code: 200, data: { answer, list } });
  for (const text of [
    '1. 甲(多选)',
    '2. 乙(单选)',
    '正确答案:',
    '金、水',
    '回答正确',
    '4. 丁 (0分)',
    '助教批语：很好',
    ...shown,
  ])
    await screen.findByText(text);
  for (const text of [/丙/, ...hidden]) expect(screen.queryByText(text)).toBeNull();
  expect([screen.getAllByLabelText('正确'), screen.getAllByLabelText('错误')].map(({ length }) => length)).toEqual([
    1, 1,
  ]);
});

// The button back lies outside what is loaded, so it works without a result.
test.each([
  { code: 500, message: '忙' },
  { code: 200, data: null },
])('after %j the result can be asked for again, and left', async answer => {
  const app = await open(answer);
  await screen.findByText('点击重试');
  await press('返回');
  await waitFor(() => expect(app.currentRoute()).not.toBe('CampViewExam'));
});
