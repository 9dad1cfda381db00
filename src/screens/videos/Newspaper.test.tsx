/*
 * Drives the news list through the whole app and reads its behaviour from the requests it sends.
 * The first test follows how search word and label combine, the second that the labels do not wait
 * for the list, the third what an operator may do. Requests are compared in order, so each step
 * must have finished before the next one starts.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { openApp, signedIn } from '@/testing/app';
import { press, tap } from '@/testing/press';

const LIST = 'api/News/getNewsList';
const LABELS = 'api/Asklist/getLabelList';
const OPERATE = 'api/News/setNews';

const row = { id: 1, title: '霜降', img: 'a.png', time: '10-23', viewed: 100, commentnums: 99 };
const labels = (count: number) => ({
  code: 200,
  list: Array.from({ length: count }, (_, index) => ({ name: `签${index + 1}` })),
});
/**
 * Two rows, the second with hardly any fields; `is_operate` decides whether the rows can be
 * managed.
 */
const page = (is_operate = 0) => ({ code: 200, data: { list: [row, { id: 2, title: '立冬' }], is_operate } });

test('word and label stay until their own control changes them', async () => {
  const answers = { [LIST]: page(), [LABELS]: labels(9) };
  const app = await openApp('Newspaper', undefined, { keys: signedIn, answers });
  await screen.findByText('霜降');
  for (const told of ['100阅读', '10-23']) screen.getByText(told);
  // The comment count is not shown although the row has one, the ninth label is folded away, and
  // without the operator flag there is no button for managing.
  expect([screen.queryByText('99评论'), screen.queryByText('签9'), screen.queryByLabelText('管理')]).toEqual([
    null,
    null,
    null,
  ]);

  const search = async (word: string) => {
    await act(async () => fireEvent.changeText(screen.getByLabelText('看看有没有你感兴趣的内容'), word));
    await press('搜索');
  };
  await press('展开');
  await press('签9');
  await press('收起');
  expect(screen.queryByText('签9')).toBeNull();
  // The spaces are trimmed off, so this and the next search are for the same word. The second must
  // still send a request.
  await search(' 茶 ');
  await search('茶');
  await press('展开');
  // Pressing the chosen label again takes it off, while the word stays.
  await press('签9');
  await search('  ');
  await waitFor(() => expect(app.sent(LIST)).toHaveLength(6));
  // The two paging fields are cut off. What is left shows one request for each step: opening,
  // label, word, the same word again, label off, word off. An empty word is left out of the
  // request, an empty label is sent as an empty text.
  expect(app.sent(LIST).map(({ fields }) => fields.slice(2))).toEqual([
    [['label_name', '']],
    [['label_name', '签9']],
    [['keyword', '茶'], ['label_name', '签9']],
    [['keyword', '茶'], ['label_name', '签9']],
    [['keyword', '茶'], ['label_name', '']],
    [['label_name', '']],
  ]); // prettier-ignore
  expect(app.sent(LABELS).map(({ fields }) => fields)).toEqual([[['type', '3']]]);

  await press('霜降');
  expect([app.currentRoute(), app.currentParams()]).toEqual(['NewsDetail', { id: 1 }]);
});

test('labels are read beside the list, and eight need no button for more', async () => {
  // Keeps the list's answer back until the test calls `isThere`. The promise runs its function at
  // once, so the real resolver is in place before the app asks.
  let isThere = (_: object) => {};
  const list = new Promise<object>(resolve => (isThere = resolve));
  const app = await openApp('Newspaper', undefined, { answers: { [LIST]: () => list, [LABELS]: labels(8) } });
  // The labels have been asked for while the list is still unanswered.
  await waitFor(() => expect(app.sent(LABELS)).toHaveLength(1));
  await act(async () => isThere(page()));
  await screen.findByText('签8');
  expect(screen.queryByText('展开')).toBeNull();
});

test('an editor pins at once, and is asked before an article is deleted', async () => {
  let refuses = true;
  const answers = { [LIST]: page(1), [OPERATE]: () => ({ code: refuses ? 500 : 200, message: '稍后再试' }) };
  const app = await openApp('Newspaper', undefined, { keys: signedIn, answers });
  // Opens the sheet of the second row, whose id is 2.
  await tap('管理', 1);
  await press('置顶');
  // A refusal shows the server's message and reloads nothing. The sheet stays open, so the next
  // press needs no second opening.
  expect([app.currentRoute(), app.sent(LIST).length, app.toasts()]).toEqual(['Newspaper', 1, ['稍后再试']]);
  refuses = false;
  await press('置顶');
  await waitFor(() => expect(app.sent(LIST)).toHaveLength(2));

  await tap('管理');
  await press('删除');
  expect(app.alert()).toEqual({
    title: '删除',
    message: '删除该条早报内容后，将不在显示该条内容，您是否还要继续删除吗？',
    buttons: ['取消', '确定'],
  });
  await app.pressAlert('取消');
  await press('删除');
  await app.pressAlert('确定');
  await waitFor(() => expect(app.sent(LIST)).toHaveLength(3));
  // Both pins send 2 for article 2, and the deletion sends 1 for article 1. The cancelled deletion
  // left no request.
  expect(app.sent(OPERATE).map(({ fields }) => fields.map(([, value]) => value))).toEqual([
    ['2', '2'],
    ['2', '2'],
    ['1', '1'],
  ]);
  expect(app.toasts()).toEqual(['稍后再试', '置顶成功！', '删除成功！']);
});
