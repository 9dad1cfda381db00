/*
 * Runs the post screen inside the whole app against prepared answers, and checks what is shown,
 * which requests go out and which changes other screens are told of. `open` takes the answers by
 * path, brings up post 31 and waits until the footer and the count of featured comments stand
 * there. It hands back the app with `told`, the changes heard so far, and `fields`, what was sent
 * to a path. The tests then act through `press` and compare these records, so the order of the
 * presses matters for what they expect.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { listen, type PostChange } from '@/services/events';
import { goBack } from '@/services/navigation';
import { openApp, signedIn } from '@/testing/app';
import { drawPictures } from '@/testing/pictures';

const POST = 'api/Topic/topicInfo';
const FEATURED = 'api/Topic/commentListNew2';
const COMMENTS = 'api/Topic/commentList';

/**
 * The empty `act` first lets pending updates land, so the search sees the current screen. Matches
 * by text come before matches by label, and `place` counts through both: with one text and one
 * label found, place 1 is the label.
 */
const press = async (name: string | RegExp, place = 0) => {
  await act(async () => {});
  const found = [...screen.queryAllByText(name), ...screen.queryAllByLabelText(name)];
  await act(async () => void fireEvent.press(found[place]));
};

const post = {
  ...{ id: 31, tid: 5, title: '课程讨论', content: '今天学了四气五味', customerid: 2001, nickname: '半夏' },
  ...{ is_self: 0, subscribe: 1, is_like: 0, likenums: '2', viewnums: '1.2万浏览', is_collect: 0 },
  like_heads: [{ customerid: 1, head: 'a.png' }],
};
/**
 * `beside` is spread last, so it can add to what stands next to the post, such as `user_type`, or
 * replace the viewer's picture.
 */
const reply = (info: object, beside: object = {}) => ({ code: 200, data: { info, head: 'me.png', ...beside } });
const comment = { id: 70, customerid: 2002, nickname: '林晚', content: '学到了', likenums: 0 };
const talk = (comments: object[] = [], count = {}) => ({ code: 200, data: { comments, count } });

/**
 * An answer passed in for the featured comments replaces the empty talk, because `answers` is
 * spread after it. Passing `{}` as `keys` makes the viewer a guest.
 */
async function open(answers: Record<string, object> = {}, keys: Record<string, string> = signedIn) {
  const told: PostChange[] = [];
  // Listening starts before the app does, since the `view` change is told while the screen opens.
  const stop = listen('changeCkSocial', change => told.push(change));
  const app = await openApp('SocialDetail', { id: '31' }, { keys, answers: { [FEATURED]: talk(), ...answers } });
  await screen.findByText('我要评论');
  await waitFor(() => expect(screen.queryByText(/条精选评论/)).toBeOnTheScreen());
  // Yields one string for each request, with its fields in the order they were sent, so a changed
  // order fails a test too.
  const fields = (path: string) =>
    app.sent(path).map(request => request.fields.map(([name, value]) => `${name}=${value}`).join('&'));
  return { ...app, told, stop, fields };
}

test('a post is liked, collected and unfollowed, none waits for another, and the lists behind hear of it', async () => {
  // Each like request puts its own resolver here and stays pending until `answer` is called. That
  // lets the test act while a like is under way.
  let answer = () => {};
  const app = await open({
    [POST]: reply(post),
    'api/Topic/like': () => new Promise(done => (answer = () => done({ code: 200 }))),
    'api/Topic/collect': { code: 200 },
  });
  expect(screen.getByText('阅读 1.2万')).toBeOnTheScreen();
  await press('赞同');
  // The first like is still unanswered, so this press sends nothing: the requests below hold a
  // single `operation=1`.
  await press('赞同');
  // Collecting gets through although the like is still pending.
  await press('收藏');
  expect(await screen.findByLabelText('取消收藏')).toBeOnTheScreen();
  await act(async () => answer());
  await screen.findByText('3个点赞');
  expect(screen.getByLabelText('取消收藏')).toBeOnTheScreen();
  // The count came as the string '2' and went up to 3 with the like. Pressing now takes the like
  // back, which sends `operation=2` and returns the count to 2.
  await press('赞 3');
  await act(async () => answer());
  await screen.findByText('2个点赞');
  expect([app.fields('api/Topic/like'), app.fields('api/Topic/collect')]).toEqual([
    ['id=31&type=0&operation=1', 'id=31&type=0&operation=2'],
    ['id=31&type=1&operation=1'],
  ]);

  await press('已关注');
  expect(app.alert()).toMatchObject({ title: '取消关注', buttons: ['取消', '确定'] });
  // Cancelling sends nothing: after both dialogs there is one subscribe request.
  await app.pressAlert('取消');
  await press('已关注');
  await app.pressAlert('确定');
  await screen.findByText('关注');
  expect(app.fields('api/User/subscribe')).toEqual(['friend_id=2001&subscribe=0']);
  // Collecting is told before the like because the like's answer was held back. The topic ids are
  // strings, as the route gave them, while the post's own id is a number.
  expect(app.told).toEqual([
    { topicid: '31', type: 'view' },
    { topicid: '31', is_collect: 1 },
    { topicid: '31', type: 'link', is_like: 1, likenums: 3, head: 'me.png' },
    { topicid: '31', type: 'unlink', is_like: 0, likenums: 2, head: 'me.png' },
    { cid: 2001, type: 'unsubscribe', subscribe: 0 },
  ]);
  app.stop();
});

test('who has to follow the official account first sees its code, and follows nobody yet', async () => {
  const app = await open({
    [POST]: reply({ ...post, subscribe: 0 }),
    'api/User/subscribe': { code: 200, data: { wx_official_ewm: 'qr.png' } },
  });
  // The request succeeds with code 200, yet the answer carries a picture of a code, and that keeps
  // it from counting as following.
  await press('关注');
  await waitFor(() => expect(app.sent('api/User/subscribe')).toHaveLength(1));
  // Behind the code.
  expect(screen.queryByText('关注')).toBeNull();
  // The button is covered and so hidden from ordinary queries, but it still offers to follow.
  expect(screen.getByText('关注', { includeHiddenElements: true })).toBeTruthy();
  expect(app.toasts()).toEqual([]);
  // The one change is the `view` from opening; no subscription was told.
  expect(app.told).toHaveLength(1);
  app.stop();
});

test('guests read a post with its photos; whatever else they press leads to the login', async () => {
  const app = await open({ [POST]: reply({ ...post, note_type: 1, photos: ['a.png', 'b.png'] }) }, {});
  // Switching between lists of comments is open to guests, so the route stays the same.
  await press('0条我的评论');
  expect(app.currentRoute()).toBe('SocialDetail');
  await press('更多');
  await waitFor(() => expect(app.currentRoute()).toBe('Login'));
  await act(async () => goBack());
  // Back from the login, the second photo opens the viewer at its own place, 2 of 2.
  await press('图片2');
  expect(await screen.findByLabelText('图片 2/2')).toBeOnTheScreen();
});

test("a teacher's link stands above the comments that everybody sees, and there are no labels", async () => {
  const teachers = {
    user_role: 2,
    link: { url: 'x', title: '方歌三十首' },
    label_list: [{ lable_id: 1, lable_name: '药膳' }],
  };
  // `user_type` belongs beside the post, not in it, since it tells about the viewer.
  const app = await open({
    [POST]: reply({ ...post, ...teachers }, { user_type: 1 }),
    [COMMENTS]: talk([comment], { yc_num: 3 }),
    'api/Topic/setTopicComment': { code: 200 },
  });
  expect(await screen.findByText('方歌三十首')).toBeOnTheScreen();
  expect([screen.queryByText('#药膳'), screen.queryByText('修改话题')]).toEqual([null, null]);

  // In the list of comments awaiting approval the teacher's link is gone.
  await press('0条待审核评论');
  await screen.findByText('学到了');
  expect(screen.queryByText('方歌三十首')).toBeNull();
  // Refusing asks for a reason and sends it with `auditStatus=2`; approving sends `auditStatus=1`
  // at once, without one.
  await press('不通过');
  fireEvent.changeText(await screen.findByLabelText('审核原因...'), '广告');
  await press('提交');
  await press('通过');
  // Opening the list asks for it once, and the two decisions bring the requests to three.
  await waitFor(() => expect(app.sent(COMMENTS)).toHaveLength(3));
  expect([app.fields(FEATURED), app.fields(COMMENTS)[0]]).toEqual([
    ['pageNo=1&pageSize=10&topicid=31&comment_type=1&order=1'],
    'pageNo=1&pageSize=10&topicid=31&comment_type=3',
  ]);
  expect(app.fields('api/Topic/setTopicComment')).toEqual([
    'commentid=70&operate=1&auditStatus=2&reason=广告',
    'commentid=70&operate=1&auditStatus=1',
  ]);
});

test('post and comments are reported as what they are', async () => {
  // With `tid` 18 the post is reported as type 8 and its comment as type 6, the pair `reportTypes`
  // gives for cases.
  const app = await open({
    [POST]: reply({ ...post, tid: 18 }),
    [FEATURED]: talk([comment]),
    'api/blocked/addReporter': { code: 200 },
  });
  await screen.findByText('学到了');
  // Place 0 is the post's own menu, place 1 that of the comment below it.
  for (const [place, reason] of [
    [0, '色情低俗'],
    [1, '其他'],
  ] as const) {
    await press('更多', place);
    await press('举报');
    await press(reason);
    await press('提交');
  }
  // The reason 其他 needs words: the last submit of the loop brought a toast and no request, and the
  // form stayed open for this text.
  fireEvent.changeText(screen.getByLabelText('举报原因'), '抄来的');
  await press('提交');
  await waitFor(() => expect(app.sent('api/blocked/addReporter')).toHaveLength(2));
  expect(app.fields('api/blocked/addReporter')).toEqual([
    'target_type=8&target_id=31&reason_code=2&reason_text=色情低俗',
    'target_type=6&target_id=70&reason_code=8&reason_text=抄来的',
  ]);
  expect(app.toasts()).toEqual(['举报提交成功！', '请输入举报内容', '举报提交成功！']);
});

test.each([
  [18, '半夏邀您参与医案讨论'],
  [5, '发布了一条动态'],
])('in circle %s friends get a card of its own kind, and who has it before them is counted', async (tid, words) => {
  // `tid` 18 leads to the card for cases and 5 to the ordinary one; the words looked for differ
  // accordingly.
  const app = await open({ [POST]: reply({ ...post, tid, note_type: 4 }), 'api/Topic/share': { code: 200 } });
  await press('分享');
  expect(screen.getByText(words, { includeHiddenElements: true })).toBeTruthy();
  expect(screen.getByText('正在生成海报...')).toBeOnTheScreen();
  // The card is still being drawn, so a second press is ignored: one use is recorded, and the
  // share is not counted yet.
  await press('分享');
  expect([app.sent('api/Index/addUserOperate').length, app.sent('api/Topic/share').length]).toEqual([1, 0]);
  // Once the pictures are drawn the card can be saved, and then the share is sent and told.
  await drawPictures();
  await screen.findByText('保存图片');
  await waitFor(() => expect(app.told.at(-1)).toEqual({ topicid: '31', type: 'share' }));
  expect(app.fields('api/Topic/share')).toEqual(['id=31']);
  app.stop();
});

test('a post that does not come says why, and nothing is made of it', async () => {
  // The comments still answer here, which is why `open` gets as far as their count.
  const app = await open({ [POST]: { code: 404, message: '这条动态已被删除' } });
  expect(await screen.findByText('点击重试')).toBeOnTheScreen();
  await press('分享');
  // Without the post a like is not sent, and it adds no toast to the two expected below.
  await press('赞同');
  expect(app.toasts()).toEqual(['这条动态已被删除', '海报还未准备好，请稍后重试']);
  expect(app.sent('api/Topic/like')).toEqual([]);
});
