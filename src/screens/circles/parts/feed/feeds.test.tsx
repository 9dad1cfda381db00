/*
 * Drives whole feed screens in the running app against canned replies, and checks what is drawn,
 * which requests go out and where a press leads. `open` starts the app and goes to a feed; a test
 * then presses by text or label and reads what was sent. Replies are keyed by path, and one given
 * as a function can change between requests or be held back. Changes to posts travel through the
 * `changeCkSocial` event, so several tests also count the requests for posts, to tell a row
 * changed in place from a list read again.
 */
import { FlatList } from 'react-native';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { notes } from '@/base/notes';
import { emit } from '@/services/events';
import { goBack, navigate } from '@/services/navigation';
import { openApp, signedIn } from '@/testing/app';
import { press } from '@/testing/press';

import type { RouteName, RouteParams } from '@/services/routeTypes';

const NEWS = 'api/Topic/teacherCircleNew';
const POSTS = 'api/Topic/topicList';
const post = { id: 31, tid: 10, cid: 2001, content: '甲', audit_status: 1, is_self: 0, subscribe: 0, is_like: 0 };

/**
 * Fits feeds with a single row: the query fails when several buttons carry the label, so tests
 * with more rows pick theirs by index.
 */
async function openMenu() {
  const button = await screen.findByLabelText('点赞评论');
  await act(async () => void fireEvent.press(button));
}

const page = (list: object[], user = {}) => ({ code: 200, data: { list, user: { head: 'me.png', ...user } } });

/**
 * Signed in unless other `keys` are given; an empty object makes the viewer a guest.
 */
async function open<N extends RouteName>(route: N, params?: RouteParams[N], answers = {}, keys: object = signedIn) {
  const app = await openApp(undefined, undefined, { keys: { ...keys }, answers });
  await screen.findByText('岚舟问答');
  await act(async () => navigate(route, ...([params] as never)));
  // Fields are joined in the order they were sent and without encoding, so the expectations also
  // fix their order and any spaces.
  const fields = (path: string) =>
    app.sent(path).map(request => request.fields.map(([name, value]) => `${name}=${value}`).join('&'));
  return { ...app, fields };
}

test('each tab of the teachers asks for its own posts, and members only get what is for members', async () => {
  const app = await open('Teacher', { type: 5 }, { [NEWS]: page([post]) });
  await press('我的');
  await press('我的收藏');
  await press('岚舟动态');
  await press('岚舟动态');
  await press('我的');
  await waitFor(() => expect(app.sent(NEWS)).toHaveLength(5));
  // Five requests for the opening and five presses: pressing 岚舟动态 a second time changes neither
  // address nor fields and asks for nothing. The last press on 我的 sends `mind=2` at once, because
  // the choice below a tab stays while other tabs are open.
  const own = 'pageNo=1&pageSize=10&type=3&mind=';
  expect(app.fields(NEWS)).toEqual([
    'pageNo=1&pageSize=10&type=5&tid=18',
    `${own}1`,
    `${own}2`,
    'pageNo=1&pageSize=10&type=0',
    `${own}2`,
  ]);
  expect(screen.queryByText('待审核')).toBeNull();

  // FOLLOWING is one of the tabs for members, so `openTab` goes through `gate`, and a guest lands
  // on the login.
  const guest = await open('Teacher', undefined, {}, {});
  await press('关注', 0);
  await waitFor(() => expect(guest.currentRoute()).toBe('Login'));
});

test.each([
  ['Teacher', 'api/Topic/teacherCircleBackground', { topic: { teacherNum: 12 } }, '12位学友关注'],
  ['topicitem2', 'api/Topic/topicTypeList', { list: [{ id: 3, topic_num: 7 }] }, '7个讨论'],
] as const)('the head of %s shows no figure that nobody has told, and is asked for again', async (...row) => {
  const [route, path, data, figure] = row;
  // Used up one by one: the head fails first and comes on the retry. The posts arrive normally, so
  // the failure on screen is the head's.
  const replies = [{ code: 500 }, { code: 200, data }];
  await open(route, undefined, { [path]: () => replies.shift()!, [NEWS]: page([post]), [POSTS]: page([post]) });
  await screen.findByText('点击重试');
  // A figure that defaulted to zero would read like 0位学友关注 and be caught here.
  expect(screen.queryByText(/^0/)).toBeNull();
  await press('点击重试');
  expect(await screen.findByText(figure)).toBeOnTheScreen();
});

test('a preview has two posts, and no more are asked for', async () => {
  const posts = Array.from({ length: 10 }, (_, id) => ({ ...post, id, content: `第${id}条` }));
  // Counts the rows handed to the list, whether or not they have been drawn yet.
  const countRows = () => screen.UNSAFE_getByType(FlatList).props.data.length;
  // With `user_identity` 0 the ten posts that arrive are cut to two.
  const app = await open('Teacher', undefined, { [NEWS]: page(posts, { user_identity: 0 }) });
  await screen.findByText(/加入中医课程学习/);
  expect(countRows()).toBe(2);
  await press('岚舟讲医案');
  await waitFor(() => expect(countRows()).toBe(10));
  // One request for each tab. Ten posts fill a page, yet the shortened list must not ask for page
  // 2.
  expect(app.sent(NEWS)).toHaveLength(2);
});

test('a like counts once, however often it is pressed, in the post and above the posts', async () => {
  const app = await open(
    'qlabelitem',
    { id: 3 },
    {
      'api/Topic/teacherCircle': page([{ ...post, likenums: '4' }]),
      'api/Topic/teacherCircleBackground': { code: 200, data: { topic: { likenums: 5121 } } },
    },
  );
  await screen.findByText('5121次赞同');
  await openMenu();
  // Both presses fall into one `act`, before the menu can close, so only the busy key `like 31`
  // keeps the second from being sent. The figure '4' comes as text and must turn into 5, not 41,
  // and the header goes from 5121 to 5122 once.
  await act(async () => {
    fireEvent.press(screen.getByText('点赞'));
    fireEvent.press(screen.getByText('点赞'));
  });
  await screen.findByText('5人已点赞');
  await screen.findByText('5122次赞同');
  expect([app.fields('api/Topic/like'), app.toasts()]).toEqual([['id=31&type=0&operation=1'], ['赞同成功！']]);
  expect(screen.queryByText('点赞')).toBeNull();
});

test('posts are liked and collected side by side, and answers that cross undo nothing', async () => {
  const answers: (() => void)[] = [];
  // Holds each answer until the test calls it, so several requests are under way together.
  const late = () => new Promise(done => answers.push(() => done({ code: 200 })));
  const app = await open('topicitem2', undefined, {
    [POSTS]: page([post, { ...post, id: 32 }].map(each => ({ ...each, likenums: 4 }))),
    'api/Topic/like': late,
    'api/Topic/collect': late,
  });
  const menu = async (place: number) => {
    const buttons = await screen.findAllByLabelText('点赞评论');
    await act(async () => void fireEvent.press(buttons[place]));
  };
  await menu(0);
  await press('点赞');
  await press('点赞');
  // Goes out although the like of the same post is still unanswered: liking and collecting have
  // busy keys of their own.
  await press('收藏');
  // Closes the first menu, which stays open until an answer comes, so that the next 点赞 belongs to
  // post 32.
  await menu(0);
  await menu(1);
  await press('点赞');
  expect([app.fields('api/Topic/like'), app.fields('api/Topic/collect')]).toEqual([
    ['id=31&type=0&operation=1', 'id=32&type=0&operation=1'],
    ['id=31&type=1&operation=1'],
  ]);
  // The answers arrive as like 32, collect 31, like 31. Each may change only its own fields of the
  // row as it is by then; writing back a copy taken at the press would lose what came in between.
  for (const answer of answers.reverse()) await act(async () => answer());
  expect(screen.getAllByText('5人已点赞')).toHaveLength(2);
  await menu(0);
  expect([screen.getByText('取消点赞'), screen.getByText('取消收藏')]).toHaveLength(2);
});

test('a further page that is slow holds up nothing that is done to the posts', async () => {
  const posts = Array.from({ length: 10 }, (_, id) => ({ ...post, id: id + 1 }));
  const app = await open('Teacher', undefined, {
    // Page 2 never answers, so the list is still loading when the post is collected.
    [NEWS]: ({ pageNo }: { pageNo: string }) => (pageNo === '1' ? page(posts) : new Promise(() => {})),
    'api/Topic/collect': { code: 200 },
  });
  await screen.findAllByText('甲');
  await act(async () => screen.UNSAFE_getByType(FlatList).props.onEndReached());
  expect(app.sent(NEWS)).toHaveLength(2);
  await act(async () => void fireEvent.press(screen.getAllByLabelText('点赞评论')[0]));
  await press('收藏');
  await waitFor(() => expect(app.toasts()).toEqual(['收藏成功！']));
});

test('feeds and post pages agree on what is liked, collected and followed, wherever it was pressed', async () => {
  // The rows come without `likenums`; the 5 expected in the feed is the post page's 4 plus the
  // like, carried over by the event. The post page names the author `customerid`, the rows `cid`,
  // and following has to reach both rows through either.
  const app = await open('topicitem2', undefined, {
    [POSTS]: page([post, { ...post, id: 32 }]),
    'api/Topic/topicInfo': { code: 200, data: { info: { ...post, customerid: post.cid, likenums: 4 } } },
    ...Object.fromEntries(
      ['Topic/like', 'Topic/collect', 'User/subscribe'].map(path => [`api/${path}`, { code: 200 }]),
    ),
  });
  await act(async () => void fireEvent.press((await screen.findAllByText('甲'))[0]));
  await press('赞 4');
  await press('收藏');
  await press('关注');
  await act(async () => goBack());
  await waitFor(() => expect(screen.getAllByText('已关注')).toHaveLength(2));
  await act(async () => void fireEvent.press(screen.getAllByLabelText('点赞评论')[0]));
  expect([screen.getByText('取消点赞'), screen.getByText('取消收藏'), screen.getByText('5人已点赞')]).toHaveLength(3);
  // The rows were changed in place; coming back reads nothing again.
  expect(app.sent(POSTS)).toHaveLength(1);
});

test('a row with odd fields keeps its screen and the other rows', async () => {
  // Empty strings stand where lists and objects are expected, and a number where text is.
  const odd = { ...post, id: 32, note_type: 1, photos: '', label_list: '', teacherHead: '', link: '', content: 7 };
  await open('topicitem', { id: 1 }, { [POSTS]: page([odd, { ...post, content: '乙' }]) });
  // `getByText` throws when nothing matches, so the queries are the real check and the length is a
  // formality.
  expect([await screen.findByText('乙'), screen.getByText('7')]).toHaveLength(2);
});

test('what auditors read of a comment leads to the post below which it stands', async () => {
  // Comment and post have different ids; the press has to lead to 31, not 70.
  const comment = { id: 70, content: '同问', topic: { ...post, id: 31 } };
  const app = await open('Teacher', { type: 4 }, { 'api/Topic/auditList': page([comment], { type: 1 }) });
  await press('同问');
  expect([app.currentRoute(), app.currentParams()]).toEqual(['SocialDetail', { id: 31 }]);
});

test('whoever is followed is followed in all their posts; unfollowing needs a yes', async () => {
  // Plays the academy's memory: posts that are read after a change carry the new state.
  let subscribe = '0';
  let answer = (_: object) => {};
  const app = await open('topicitem2', undefined, {
    [POSTS]: () => page([31, 32].map(id => ({ ...post, id, subscribe }))),
    'api/User/subscribe': (fields: { subscribe: string }) => {
      ({ subscribe } = fields);
      // Following is answered at once; unfollowing hangs until the test calls `answer`.
      return subscribe === '1' ? { code: 200 } : new Promise(resolve => (answer = resolve));
    },
  });
  await press('关注', 1);
  await waitFor(() => expect(screen.getAllByText('已关注')).toHaveLength(2));
  await press('已关注');
  expect(app.alert().title).toBe('取消关注');
  expect(app.currentParams()).toMatchObject({ tabBarVisible: false });
  await app.pressAlert('取消');
  expect(app.currentParams()).toMatchObject({ tabBarVisible: true });
  // Saying no to the question has sent nothing: the only request is still the one that followed.
  expect(app.fields('api/User/subscribe')).toEqual(['friend_id=2001&subscribe=1']);
  // The tab bar doesn't wait for the academy.
  await press('已关注');
  await app.pressAlert('确定');
  expect(app.currentParams()).toMatchObject({ tabBarVisible: true });
  expect(app.fields('api/User/subscribe').at(-1)).toBe('friend_id=2001&subscribe=0');
  answer({ code: 200 });
  await waitFor(() => expect(screen.queryByText('已关注')).toBeNull());
});

test('posts of whom one no longer follows, and those no longer collected, leave their lists', async () => {
  const collected = [{ ...post, subscribe: 1, is_collect: 1 }];
  let list = collected;
  // The post is gone from the academy once either request arrives, but the event only alters rows.
  // It leaves the screen because `applyChange` reads these two lists again.
  const empty = () => {
    list = [];
    return { code: 200 };
  };
  const app = await open('Teacher', undefined, {
    [NEWS]: () => page(list),
    'api/User/subscribe': empty,
    'api/Topic/collect': empty,
  });
  await press('关注');
  await press('已关注');
  await app.pressAlert('确定');
  await waitFor(() => expect(screen.queryByText('甲')).toBeNull());
  // Puts the post back, for the list of what was collected.
  list = collected;
  await press('我的');
  await press('我的收藏');
  await openMenu();
  await press('取消收藏');
  await waitFor(() => expect(screen.queryByText('甲')).toBeNull());
});

test('a comment is sent as it was typed, and counts; the tab bar comes back', async () => {
  const app = await open('topicitem2', undefined, {
    [POSTS]: page([{ ...post, coment_count: '4' }]),
    'api/Topic/comment': { code: 200 },
  });
  await openMenu();
  await press('评论');
  expect(app.currentParams()).toMatchObject({ tabBarVisible: false });
  // Nothing is typed yet, so this press brings only the first of the two toasts and no request.
  await press('发布');
  fireEvent.changeText(screen.getByLabelText('点赞是喜欢，评论是真爱'), ' 好 ');
  await press('发布');
  // The row has a count of its own, '4', so one is added to it without asking for the comments
  // again.
  await screen.findByText('评论(5)');
  expect(app.fields('api/Topic/comment')).toEqual(['topicid=31&content= 好 &type=1']);
  expect(app.toasts()).toEqual(['请输入评论内容！', '评论成功！']);
  expect(app.currentParams()).toMatchObject({ tabBarVisible: true });
});

test('what other screens tell of a post changes its row; a new post is read', async () => {
  const app = await open(
    'topicitem',
    { id: 1 },
    {
      [POSTS]: page([post, { ...post, id: 32, content: '乙' }]),
      'api/Topic/topicType': { code: 200, data: { title: '学友圈', view_num: 3617 } },
    },
  );
  await screen.findByText('3617次浏览');
  // The id '32' is text and still finds the row with the number 32. No row has the id 99, yet the
  // view counts in the header, from 3617 to 3618. The event with `t` touches no post.
  await act(async () => {
    emit('changeCkSocial', { topicid: '32', content: '丙', photos: '["Uploads/a.png"]', choosed: 1 });
    emit('changeCkSocial', { topicid: 99, type: 'view' });
    emit('changeCkSocial', { t: 5 });
  });
  expect([screen.queryByText('甲'), screen.queryByText('乙'), screen.queryByText('丙')]).toEqual([
    expect.anything(),
    null,
    expect.anything(),
  ]);
  expect(screen.getByText('3618次浏览')).toBeOnTheScreen();
  expect(screen.getByLabelText('图片1')).toBeOnTheScreen();
  // Names an author and no post, so both rows by 2001 change.
  await act(async () => emit('changeCkSocial', { cid: 2001, type: 'subscribe', subscribe: 1 }));
  expect(screen.getAllByText('已关注')).toHaveLength(2);
  expect(app.sent(POSTS)).toHaveLength(1);
  // A new post can't be patched into the rows, so this is the one event here that reads the list
  // again.
  await act(async () => emit('changeCkSocial', { oper: 'add' }));
  await waitFor(() => expect(app.sent(POSTS)).toHaveLength(2));
});

test('a comment that is written while the comments are counted is counted with them', async () => {
  const counts: (() => void)[] = [];
  let comments_cn = 5;
  await open('topicitem2', undefined, {
    [POSTS]: page([post]),
    'api/Topic/commentList': () => {
      // Built when the request arrives, so the first answer keeps its 5 even after the variable
      // becomes 6.
      const reply = { code: 200, data: { count: { comments_cn } } };
      return new Promise(done => counts.push(() => done(reply)));
    },
  });
  await screen.findByText('甲');
  comments_cn = 6;
  await act(async () => emit('changeCkSocial', { topicid: 31, type: 'comment' }));
  await waitFor(() => expect(counts).toHaveLength(2));
  // The newer count answers first with 6. The older one then brings 5 and must be dropped, or the
  // new comment would vanish from the figure.
  await act(async () => counts[1]());
  await act(async () => counts[0]());
  expect(await screen.findByText('评论(6)')).toBeOnTheScreen();
});

test('a refused post that its author has mended waits again', async () => {
  let verdict: object = { audit_status: 2, reason: '图片里有二维码' };
  await open('Teacher', { type: 3 }, { [NEWS]: () => page([{ ...post, ...verdict }]) });
  await screen.findByText('图片里有二维码');
  verdict = { audit_status: 0, content: '改好了' };
  // The event says nothing of `audit_status`. New content for a post that hasn't passed makes the
  // feed read again, and only that reply can bring 审核中.
  await act(async () => emit('changeCkSocial', { topicid: 31, content: '改好了' }));
  expect(await screen.findByText('审核中')).toBeOnTheScreen();
  expect(screen.queryByText('图片里有二维码')).toBeNull();
});

test('a page that does not come leaves no busy note', async () => {
  await open('topicitem', { id: 1 }, { [POSTS]: () => Response.error() });
  await screen.findByText('点击重试');
  // A busy note that outlived the failed request would stay over the offer to try again.
  expect(notes.get().busy).toBeUndefined();
});

test('documents and links open where they belong', async () => {
  const posts = [
    { ...post, file: { url: 'https://a.example/a.pdf.DOCX', name: '讲义' } },
    { ...post, id: 32, link: { url: JSON.stringify({ path: 'MsgDetail', arg: { id: 5 } }), title: '通知' } },
  ];
  const app = await open('topicitem', { id: 1 }, { [POSTS]: page(posts) });
  await press('讲义');
  expect([app.currentRoute(), app.currentParams()?.url]).toEqual([
    'ws',
    expect.stringMatching(/_xdoc=https%3A%2F%2Fa\.example%2Fa\.pdf\.DOCX$/),
  ]);
  // The document's screen is on top now; the second post can only be pressed once the feed is
  // back.
  await act(async () => navigate('topicitem', { id: 1 }));
  await press('通知');
  expect([app.currentRoute(), app.currentParams()]).toEqual(['MsgDetail', { id: 5 }]);
});
