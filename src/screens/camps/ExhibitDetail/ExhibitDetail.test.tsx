/*
 * Drives the exhibit screen through the test app with scripted server answers and checks both what
 * is seen and what was sent. The tests cover liking and commenting, two comments under way at
 * once, a deleted exhibit, and moderation with refused and lost answers. Several of them count the
 * requests for the comment list, since each success has to load it again.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { listen } from '@/services/events';
import { openApp, signedIn } from '@/testing/app';
import { press, tap } from '@/testing/press';

const COMMENTS = 'api/Trainingnews/commentList';
const MODERATE = 'api/Trainingnews/setComment';
const FIELD = '点赞是喜欢，评论是真爱';

const ok = (data: object = {}) => ({ code: 200, data });
/**
 * The count of readings arrives with a word attached, and the screen is expected to show just the
 * number.
 */
const info = { id: 9, title: '题', viewnums: '12浏览', likenums: 1, is_like: 0 };

test('what is liked and said is told to the class below, and stands among the own comments', async () => {
  const changes: unknown[] = [];
  const stop = listen('changeDom', change => changes.push(change));
  // The second one has no nickname and answers somebody whose name is absent too, so it needs 匿名
  // twice. It is already liked, so pressing its button takes the like back.
  const comments = [
    { id: 3, nickname: '甲', content: '一', replied_cid: 0, user_type: 1 },
    { id: 4, content: '二', replied_cid: 7, is_like: 1, likenums: 1 },
  ];
  const answers = {
    'api/Trainingnews/displayInfo': ok({ info }),
    [COMMENTS]: ok({ comments, count: { jx_num: 2 } }),
    'api/Trainingnews/like': ok(),
    'api/Trainingnews/comment': ok(),
  };
  const app = await openApp('ExhibitDetail', { id: 9 }, { keys: signedIn, answers });
  for (const text of ['阅读 12', '2条精选评论']) await screen.findByText(text);
  expect(['助教', '匿名'].map(text => screen.getAllByText(text).length)).toEqual([2, 2]);
  // The answer for the exhibit has no `is_admin`, so there must be nothing to moderate with.
  expect(screen.queryByLabelText('更多')).toBeNull();

  await press('赞 1');
  await screen.findByText('赞 2');
  await tap('取消赞同 1');
  await press('回复', 2);
  screen.getByText('给"匿名"回复');
  // Pressed with an empty field: this leads to a toast and no request, which is why only two
  // comments are found as sent below.
  await press('发布');
  await act(async () => fireEvent.changeText(screen.getByLabelText(FIELD), '好'));
  await press('发布');
  await waitFor(() => expect(app.sent(COMMENTS)).toHaveLength(2));
  await press('我要评论');
  // The words of the reply just sent are still in the field. Publishing them again from 我要评论 sends
  // a plain comment without `commentid`.
  expect(screen.getByLabelText(FIELD).props.value).toBe('好');
  await press('发布');
  await waitFor(() => expect(app.sent(COMMENTS)).toHaveLength(3));
  stop();

  expect(app.toasts()).toEqual(['赞同成功！', '取消赞同！', '请输入评论内容！', '评论成功！', '评论成功！']);
  expect(changes).toEqual(Array(5).fill('111'));
  // `type` is 0 for the exhibit and 1 for a comment; `operation` is 1 to like and 2 to take the
  // like back.
  expect(app.sent('api/Trainingnews/like').map(({ fields }) => fields)).toEqual([
    [['id', '9'], ['type', '0'], ['operation', '1']],
    [['id', '4'], ['type', '1'], ['operation', '2']],
  ]); // prettier-ignore
  const plain = [['newsid', '9'], ['content', '好'], ['type', '1']]; // prettier-ignore
  const sent = app.sent('api/Trainingnews/comment').map(({ fields }) => fields);
  expect(sent).toEqual([[...plain, ['commentid', '4']], plain]);
  // The first load asks for comment type 1. After something was published the list is loaded with
  // type 2, where one's own comment can be seen.
  expect(app.sent(COMMENTS).map(({ fields }) => fields.at(-1))).toEqual([
    ['comment_type', '1'],
    ['comment_type', '2'],
    ['comment_type', '2'],
  ]);
});

test('who writes again before the first comment has arrived finds both', async () => {
  // Holds one resolver for each comment under way, oldest first, so the test decides when each of
  // them arrives.
  const arrive: (() => void)[] = [];
  const comments: object[] = [];
  const answers = {
    'api/Trainingnews/displayInfo': ok({ info }),
    // A function, so each load sees the comments that have arrived by then and not the list as it
    // was at the start.
    [COMMENTS]: () => ok({ comments }),
    'api/Trainingnews/comment': async ({ content }: Record<string, string>) => {
      await new Promise<void>(resolve => arrive.push(resolve));
      comments.push({ id: content, content });
      return ok();
    },
  };
  const app = await openApp('ExhibitDetail', { id: 9 }, { keys: signedIn, answers });
  for (const text of ['第一', '第二']) {
    await press('我要评论');
    await act(async () => fireEvent.changeText(screen.getByLabelText(FIELD), text));
    await press('发布');
    // The comment is still on its way at this point, so closing the form brings up a question that
    // has to be confirmed.
    await tap('关闭');
    await app.pressAlert('确定');
  }
  // Both comments are under way before the first one lands. Its arrival must show it without
  // losing the second, which follows on its own.
  await act(async () => arrive[0]());
  await screen.findByText('第一');
  await act(async () => arrive[1]());
  await screen.findByText('第二');
});

test('nothing can be said about an exhibit that is gone', async () => {
  // The comments answer normally although the exhibit does not, so it is the failed exhibit alone
  // that must hide the button and the empty list's message.
  const answers = { 'api/Trainingnews/displayInfo': { code: 404, message: '已删除' }, [COMMENTS]: ok() };
  await openApp('ExhibitDetail', { id: 9 }, { keys: signedIn, answers });
  await screen.findByText('点击重试');
  expect([screen.queryByText('我要评论'), screen.queryByText('暂无评论')]).toEqual([null, null]);
});

test('an assistant pins and hides; a refusal leaves the choice open', async () => {
  // Pinned and hidden, so the menu has to offer the opposite of both: 取消置顶 and 显示评论.
  const comment = { id: 3, nickname: '甲', content: '一', is_top: 1, ispublish: 0 };
  // Used up in order, one for each moderation request: refused, then accepted twice.
  const replies = [{ code: 500, message: '忙' }, ok(), ok()];
  const answers = {
    'api/Trainingnews/displayInfo': ok({ info, is_admin: '1' }),
    [COMMENTS]: ok({ comments: [comment], count: { yc_num: 4 } }),
    [MODERATE]: () => replies.shift()!,
  };
  const app = await openApp('ExhibitDetail', { id: 9 }, { keys: signedIn, answers });
  await screen.findByText('4条待审核评论');
  await tap('更多');
  await press('取消置顶');
  await waitFor(() => expect(app.toasts()).toEqual(['忙']));
  // Pressed without opening 更多 again, which shows that the refusal left the menu standing. The
  // list is loaded a second time only after the request that succeeds.
  await press('取消置顶');
  await waitFor(() => expect(screen.queryByText('取消置顶')).toBeNull());
  await waitFor(() => expect(app.sent(COMMENTS)).toHaveLength(2));
  await tap('更多');
  await press('显示评论');
  await waitFor(() => expect(app.sent(COMMENTS)).toHaveLength(3));
  // Unpinning sends `operate` 2, once refused and once accepted. Showing a hidden comment sends
  // `operate` 1 together with `auditStatus` 2.
  expect(app.sent(MODERATE).map(({ fields }) => fields)).toEqual([
    [['commentid', '3'], ['operate', '2']],
    [['commentid', '3'], ['operate', '2']],
    [['commentid', '3'], ['operate', '1'], ['auditStatus', '2']],
  ]); // prettier-ignore
});

test('a pin whose answer is lost is not taken back by whoever presses again', async () => {
  // Plays the server's own record of the pin, which the list answer reads on each load.
  let is_top = 0;
  const app = await openApp(
    'ExhibitDetail',
    { id: 9 },
    {
      keys: signedIn,
      answers: {
        'api/Trainingnews/displayInfo': ok({ info, is_admin: 1 }),
        [COMMENTS]: () => ok({ comments: [{ id: 3, content: '一', is_top, ispublish: 1 }] }),
        // The pin is stored first and the connection fails afterwards, so the app sees an error
        // for something that did happen.
        [MODERATE]: () => {
          is_top = 1;
          return Response.error();
        },
      },
    },
  );
  await tap('更多');
  await press('设置置顶');
  // Even after the error the list is loaded again and the menu closes. A second press therefore
  // works on the true state, 取消置顶, and is a choice instead of an accident.
  await waitFor(() => expect(app.sent(COMMENTS)).toHaveLength(2));
  expect(screen.queryByText('设置置顶')).toBeNull();
  await tap('更多');
  expect(await screen.findByText('取消置顶')).toBeOnTheScreen();
  // Without an answer the app does not know that it worked, so it must not say so.
  expect(app.toasts()).not.toContain('操作成功！');
});
