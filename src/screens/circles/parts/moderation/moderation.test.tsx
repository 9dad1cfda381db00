/*
 * Tests moderation from two sides: the action sheet alone, for the entries it offers, and the
 * whole circle screen, for what is sent, told and shown afterwards. The screen tests press visible
 * texts and compare the recorded requests. Several change the server's answers midway, because the
 * order of press, answer and new list is what they check.
 */
import { Alert } from 'react-native';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { emit } from '@/services/events';
import { openApp } from '@/testing/app';
import { renderOnScreen } from '@/testing/host';
import { press, tap } from '@/testing/press';
import { OperModalSocial } from './OperModalSocial';

const post = { id: 5, is_self: 0, audit_status: 1, is_top: 0, ispublish: 1 };

// Each row holds a name, the role, the fields that differ from `post` and the expected texts. In
// the last one the viewer is author and administrator at once, so both groups of entries appear,
// with role and flags given as text.
test.each([
  ['their own post to a member', 0, { is_self: 1 }, ['编辑', '删除', '取消']],
  ['a post to an administrator', 1, {}, ['设置置顶', '内容隐藏', '取消']],
  ['a waiting post to an administrator', 1, { audit_status: 0 }, ['内容隐藏', '取消']],
  [
    'what is pinned and hidden',
    '1',
    { is_self: '1', is_top: '1', ispublish: 0 },
    ['编辑', '删除', '取消置顶', '内容显示', '取消'],
  ],
])('the sheet offers %s', async (_, user_type, fields, texts) => {
  renderOnScreen(
    <OperModalSocial
      currentItem={{ ...post, ...fields }}
      user_type={user_type}
      hide={() => {}}
      handleTopicSetX={() => {}}
    />,
  );
  await screen.findByText('取消');
  // Compares all Chinese texts in the order of the tree, so a surplus or misplaced entry fails
  // too.
  expect(screen.getAllByText(/\p{Script=Han}/u).map(({ props }) => props.children)).toEqual(texts);
});

/** A circle, as its administrator sees it. */
async function openCircle(tab: string, answers = {}) {
  const keys = { userToken: 'sample-staff-2', userOpenid: 'x' };
  const app = await openApp('topicitem', { id: 1 }, { keys, answers });
  await screen.findByText('待审核');
  await press(tab);
  return { ...app, fields: (path: string) => app.sent(path).map(({ fields }) => Object.fromEntries(fields)) };
}

test('what is done to a post is done to the one that was pressed, wherever it stands by then', async () => {
  let list = [
    { ...post, id: 11, content: '甲' },
    { ...post, id: 12, content: '乙' },
  ];
  const app = await openCircle('精选', {
    'api/Topic/topicList': () => ({ code: 200, data: { list } }),
    'api/Topic/setTopic': { code: 200 },
  });
  await screen.findByText('乙');
  // Index 1 is the second row, 乙 with the id 12.
  await act(async () => void fireEvent.press(screen.getAllByLabelText('更多操作')[1]));
  // The new post moves 乙 from the second place to the third. Had the sheet kept the place instead
  // of the post, the pin would now go to 甲, id 11.
  list = [{ ...post, id: 13, content: '丙' }, ...list];
  await act(async () => emit('changeCkSocial', { oper: 'add' }));
  await screen.findByText('丙', { includeHiddenElements: true });
  await press('设置置顶');
  await waitFor(() => expect(screen.queryByText('设置置顶')).toBeNull());
  expect(app.fields('api/Topic/setTopic')).toEqual([{ topicid: '12', operate: '2' }]);
  expect(app.toasts()).toEqual(['操作成功！']);
});

test('a post is deleted only after a yes; a refusal of the academy leaves all as it was', async () => {
  const setTopic = jest.fn(() => ({ code: 500, message: '请稍后再试' }));
  const own = [{ ...post, is_self: 1, content: '我写的' }];
  const app = await openCircle('我的', {
    'api/Topic/topicList': { code: 200, data: { list: own } },
    'api/Topic/setTopic': setTopic,
  });
  await screen.findByText('我写的');
  // Compared again at the end: a refused deletion must not read the list anew.
  const read = app.sent('api/Topic/topicList').length;
  await press('删除');
  // Comes while the question is still open. The post is guarded until that is answered, so no
  // second question appears.
  await press('删除');
  expect(Alert.alert).toHaveBeenCalledTimes(1);
  expect(app.alert()).toEqual({
    title: '您删除的内容将无法恢复，您确认要删除吗？',
    message: '',
    buttons: ['取消', '删除'],
  });
  await app.pressAlert('取消');
  expect(setTopic).not.toHaveBeenCalled();
  await press('删除');
  await app.pressAlert('删除');
  await waitFor(() => expect(app.toasts()).toEqual(['请稍后再试']));
  expect(app.fields('api/Topic/setTopic')).toEqual([{ topicid: '5', operate: '4' }]);
  expect(app.sent('api/Topic/topicList')).toHaveLength(read);
});

test('a post is refused for a reason, which stays until the academy has taken it; a comment also without one', async () => {
  const answers: Record<string, object> = { 'api/Topic/auditTopic': { code: 500, message: '请稍后再试' } };
  const app = await openCircle('待审核', answers);
  await screen.findAllByText('审核不通过');
  // Takes the count out of a tab's label: 内容待审核(7) gives 7.
  const waiting = (queue: string) =>
    Number(/\d+/.exec(String(screen.getByText(new RegExp(`^${queue}\\(`)).props.children))?.[0]);
  const [posts, comments] = [waiting('内容待审核'), waiting('评论待审核')];
  await press('审核不通过');
  const reason = await screen.findByLabelText('审核原因...');
  // Spaces alone count as no reason for a post: a toast appears and nothing is sent.
  fireEvent.changeText(reason, '  ');
  await press('提交');
  expect([app.toasts(), app.sent('api/Topic/auditTopic')]).toEqual([['请输入审核原因'], []]);
  fireEvent.changeText(reason, ' 广告 ');
  await press('提交');
  await waitFor(() => expect(app.toasts().at(-1)).toBe('请稍后再试'));
  expect(screen.getByDisplayValue(' 广告 ')).toBeOnTheScreen();
  delete answers['api/Topic/auditTopic'];
  // Both presses come before the first can be answered; only one further request may result. The
  // failed try before them is what `slice(1)` skips below.
  await act(async () => {
    fireEvent.press(screen.getByText('提交'));
    fireEvent.press(screen.getByText('提交'));
  });
  await screen.findByText(`内容待审核(${posts - 1})`);
  // The reason goes out with its spaces, since trimming only serves the check for an empty one.
  expect(app.fields('api/Topic/auditTopic').slice(1)).toEqual([
    { topicid: expect.any(String), auditStatus: '2', reason: ' 广告 ' },
  ]);

  await press(`评论待审核(${comments})`);
  await screen.findAllByText('查看话题详情');
  await press('审核不通过');
  // The field was emptied when this refusal was opened, so the comment is sent with an empty
  // reason and not with 广告.
  await press('提交');
  await screen.findByText(`评论待审核(${comments - 1})`);
  expect(app.fields('api/Topic/setTopicComment')).toEqual([
    { commentid: expect.any(String), operate: '1', auditStatus: '2', reason: '' },
  ]);
  // The first two toasts were the missing reason and the failed try.
  expect(app.toasts().slice(2)).toEqual(['审核成功！', '审核完成！']);
});

test('what was pinned can be changed again once the list shows its pin', async () => {
  let is_top = 0;
  let bringList = () => {};
  const list = () => ({ code: 200, data: { list: [{ ...post, is_top }] } });
  // Once the pin is set, the list stays unanswered until `bringList` is called, which holds the
  // screen between the two answers.
  const app = await openCircle('精选', {
    'api/Topic/topicList': () => (is_top ? new Promise(done => (bringList = () => done(list()))) : list()),
    'api/Topic/setTopic': () => {
      is_top = 1;
      return { code: 200 };
    },
  });
  await tap('更多操作');
  await press('设置置顶');
  await waitFor(() => expect(app.toasts()).toEqual(['操作成功！']));
  // The post is still guarded while the list is on its way, so this press opens no sheet.
  await tap('更多操作');
  expect(screen.queryByText('设置置顶')).toBeNull();
  await act(async () => bringList());
  await tap('更多操作');
  expect(await screen.findByText('取消置顶')).toBeOnTheScreen();
  expect(app.sent('api/Topic/setTopic')).toHaveLength(1);
});

test('a pin without an answer may stand: the list tells, before the same once more takes it back', async () => {
  let is_top = 0;
  const app = await openCircle('精选', {
    'api/Topic/topicList': () => ({ code: 200, data: { list: [{ ...post, is_top }] } }),
    'api/Topic/setTopic': () => {
      // The pin takes effect although its answer is lost. Such an outcome is neither done nor
      // refused: there is no success toast, but the sheet closes and the list is read, which then
      // shows the pin.
      is_top = 1;
      return Response.error();
    },
  });
  await tap('更多操作');
  await press('设置置顶');
  await waitFor(() => expect(screen.queryByText('设置置顶')).toBeNull());
  await tap('更多操作');
  expect(await screen.findByText('取消置顶')).toBeOnTheScreen();
  expect(app.toasts()).not.toContain('操作成功！');
});
