/*
 * Checks the list of hot questions through the app: how word and chapter add up in the requests,
 * and how the list recovers from a refusal.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { openApp, signedIn } from '@/testing/app';
import { press } from '@/testing/press';

const LIST = 'api/Askbaike/list';

test('hot questions by word and chapter', async () => {
  const found = { code: 200, data: { list: [{ id: 5, question: '脉诊先练哪几种？' }] } };
  const app = await openApp('RecommandList', undefined, { keys: signedIn, answers: { [LIST]: found } });
  await screen.findByText('没有我类似的问题，去提问');
  fireEvent.changeText(screen.getByLabelText('先搜搜看有没有想问的问题'), '  脉 ');
  await press('搜索');
  await waitFor(() => expect(app.sent(LIST)).toHaveLength(2));
  await press('章节筛选');
  // A cancelled choice must not send anything; the sheet is then opened again for the real one.
  await press('取消');
  await press('章节筛选');
  await press('配伍精析');
  await press('方与法');
  await press('确定');
  await waitFor(() => expect(app.sent(LIST)).toHaveLength(3));
  const page = [
    ['pageNo', '1'],
    ['pageSize', '10'],
    ['type', '2'],
  ];
  // Each step keeps what came before: the chapter is added to the word, which has lost its blanks,
  // and the page is 1 each time.
  expect(app.sent(LIST).map(({ fields }) => fields)).toEqual([
    page,
    [...page, ['keywords', '脉']],
    [...page, ['keywords', '脉'], ['stid', '1'], ['ptid', '103']],
  ]);
  await act(async () => void fireEvent.press(screen.getByText('查看答案')));
  expect(app.currentRoute()).toBe('QDetail');
});

test('a list that is refused is asked for again', async () => {
  // Refuses the first request and answers later ones with no rows, so the retry ends in the text
  // for an empty list.
  const answer = jest
    .fn()
    .mockReturnValueOnce({ code: 500, message: '请稍后再试' })
    .mockReturnValue({ code: 200, data: {} });
  await openApp('RecommandList', undefined, { keys: signedIn, answers: { [LIST]: answer } });
  await press('点击重试');
  expect(await screen.findByText('暂无信息')).toBeOnTheScreen();
  expect(screen.getByText('没有我类似的问题，去提问')).toBeOnTheScreen();
});
