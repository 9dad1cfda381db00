/*
 * Drives the Q&A tab, the search screens beside it and the case group through the whole app, with
 * answers set per test. Tests of the tab enter through `open`; those of the search screens call
 * `openApp` themselves. They check what stands on the screen and, through `app.sent`, which
 * requests went out with which fields. Where an address has to answer differently later on, its
 * answer is a function that reads a variable of the test at the time of the request.
 */
import { FlatList, ScrollView } from 'react-native';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { goBack, navigate, push } from '@/services/navigation';
import { appStores } from '@/services/stores';
import { openApp, signedIn } from '@/testing/app';
import { press } from '@/testing/press';

/**
 * Several lists are read from this address: the questions of a subject, the key points and the
 * search results. The fields sent tell them apart, which is why the tests compare fields and not
 * just the number of requests.
 */
const LIST = 'api/Askbaike/list';

/**
 * Signs in, waits for the start of the app and then goes to the tab, with `params` as if another
 * screen had sent the learner there. `answers` replaces the answers to single addresses.
 */
async function open(answers: object = {}, params?: { tname: string; flag: number }) {
  const app = await openApp(undefined, undefined, { keys: signedIn, answers: answers as never });
  await screen.findByText('岚舟问答');
  await act(async () => navigate('Queans', params));
  // The names of the sub-tabs come from the academy, so this one on the screen means that their
  // list has arrived. What stands below them may still be loading.
  await screen.findByText('中医科普');
  return app;
}

test('the academy names the sub-tabs, and a name decides what stands below it', async () => {
  const app = await open();
  expect(await screen.findByText('大家都在搜')).toBeOnTheScreen();
  await press('中医科普');
  // The page of this subject is mounted by the press and reads its first page then; nothing had
  // asked for this list before.
  await waitFor(() => expect(app.sent(LIST)).toHaveLength(1));
  expect(Object.fromEntries(app.sent(LIST)[0].fields)).toEqual({ pageNo: '1', pageSize: '10', type: '2', ptid: '2' });
  await press('最新');
  // The second press chooses the order that is already set, so it must not send a request: the
  // types below are 2 and 0, not 2, 0, 0.
  await press('最新');
  expect(app.sent(LIST).map(({ fields }) => fields[2])).toEqual([
    ['type', '2'],
    ['type', '0'],
  ]);
  await press('没有我类似的问题，去提问');
  expect(app.currentRoute()).toBe('AqHistory');
  await act(async () => goBack());
  // Back to what was loaded before: nothing is asked for again.
  const asked = app.sent('api/Askbaike/index').length;
  // The labels of the featured page are still held, so `show` neither reads it again nor hides the
  // button for asking.
  await press('精选');
  expect(app.sent('api/Askbaike/index')).toHaveLength(asked);
});

test('somebody opens the tab for one of its subjects, once', async () => {
  const app = await open({}, { tname: '重点', flag: 1 });
  expect(await screen.findByText('章节查询')).toBeOnTheScreen();
  // The flag goes from 1 to 2 once the subject has been shown. Left at 1, it would go on asking
  // for that subject.
  expect(app.currentParams()).toMatchObject({ flag: 2 });
});

test('the mark for new messages goes when they have been read', async () => {
  await open();
  expect(await screen.findByLabelText('有新消息')).toBeOnTheScreen();
  await act(async () => fireEvent.press(screen.getByLabelText('消息')));
  // The mark stands for the sum of two counts, so both kinds have to be read before it goes.
  for (const kind of ['系统通知', '活动提醒']) {
    await press(kind);
    await press('全部已读');
  }
  await act(async () => goBack());
  await waitFor(() => expect(screen.queryByLabelText('有新消息')).toBeNull());
});

test('without banners, labels and questions the page keeps its ways on', async () => {
  // The labels stand in `list` beside `code`, not under `data`, unlike the rest of the featured
  // page.
  const beside = { 'api/Asklist/getLabelList': { code: 200, list: null } };
  await open({
    ...beside,
    'api/Askbaike/index': { code: 200, data: { news_banner: [{}], my_ask: null, hot_asks: null } },
  });
  expect(await screen.findByText('热门')).toBeOnTheScreen();
  // This comes after the wait for 热门: on a page that is not drawn yet, the absence of these texts
  // would prove nothing.
  expect([screen.queryByText(/人围观/), screen.queryByText('我的提问')]).toEqual([null, null]);
});

test('the featured page comes as a whole; its labels do not wait for the rest', async () => {
  // A promise runs its function at once, so `answer` already resolves `late` when the app is
  // opened. The empty function just satisfies the type until then.
  let answer = () => {};
  const late = new Promise<object>(resolve => (answer = () => resolve({ code: 200, data: {} })));
  const app = await open({ 'api/Askbaike/index': () => late });
  await waitFor(() => expect(app.sent('api/Asklist/getLabelList')).toHaveLength(1));
  // Lets the answer with the labels be worked through. The page must still be empty afterwards, as
  // it waits for both answers.
  await act(async () => {});
  expect(screen.queryByText('大家都在搜')).toBeNull();
  await act(async () => answer());
  expect(await screen.findByText('大家都在搜')).toBeOnTheScreen();
});

test('featured questions that did not come can be asked for again', async () => {
  let isBroken = true;
  await open({ 'api/Askbaike/index': () => ({ code: isBroken ? 500 : 200, message: '请稍后', data: {} }) });
  const retry = await screen.findByText('点击重试');
  // Has to change before the press, since the answer looks at it when the request comes in.
  isBroken = false;
  await act(async () => void fireEvent.press(retry));
  expect(await screen.findByText('热门')).toBeOnTheScreen();
});

test('whoever has gone on to another subject stays there when the list of subjects comes anew', async () => {
  // Stays undefined until the late request has come in, which the test uses below to know that the
  // list is really under way.
  let answer: (() => void) | undefined;
  const list = {
    code: 200,
    data: {
      list: [
        { id: 10, name: '精选' },
        { id: 2, name: '中医科普' },
      ],
    },
  };
  let isLate = false;
  await open({
    'api/Index/studyTitleList': ({ type }: { type: string }) =>
      isLate && type === '2' ? new Promise(done => (answer = () => done(list))) : list,
  });
  await screen.findByText('热门');
  isLate = true;
  // The row of sub-tabs is a `ScrollView` too, but has no `refreshControl`; the last one that has
  // it is taken as the page.
  const page = screen.UNSAFE_getAllByType(ScrollView).findLast(({ props }) => props.refreshControl)!;
  await act(async () => page.props.refreshControl.props.onRefresh());
  await press('中医科普');
  await waitFor(() => expect(answer).toBeDefined());
  await act(async () => answer!());
  // This order belongs to the page of 中医科普. Had the new list selected its first entry again, the
  // featured page would stand here.
  expect(screen.getByText('最热')).toBeOnTheScreen();
});

test('key points follow category and chapter, and what is typed', async () => {
  const app = await open({}, { tname: '重点', flag: 1 });
  await screen.findByText('章节查询');
  fireEvent.changeText(screen.getByLabelText('先搜搜看有没有想问的问题'), ' 脾胃 ');
  await press('中医辨证');
  await waitFor(() => expect(app.sent(LIST)).toHaveLength(2));
  // Typing and choosing a category meet in one request: the word goes along without its blanks,
  // and the page starts at 1 again.
  expect(app.sent(LIST)[1].fields).toEqual([
    ['pageNo', '1'],
    ['pageSize', '10'],
    ['ptid', '102'],
    ['type', '0'],
    ['keywords', '脾胃'],
  ]);
});

test('a word that is still being typed does not filter the further pages, but what is read anew', async () => {
  const app = await openApp('SearchList', { content: '', type: 1 }, { keys: signedIn });
  const field = await screen.findByLabelText('先搜搜看有没有想问的问题');
  await screen.findByText('没有我类似的问题，去提问');
  fireEvent.changeText(field, '脉');
  // A function, because the handlers are renewed as the screen is drawn; props kept from before
  // the typing would still carry the old word.
  const list = () => screen.UNSAFE_getByType(FlatList).props;
  await act(async () => list().onEndReached());
  await act(async () => list().refreshControl.props.onRefresh());
  await waitFor(() => expect(app.sent(LIST)).toHaveLength(3));
  // Page 2 continues the list that was read without a word, so 脉 must not go with it. Pulling down
  // starts a new list at page 1 and takes the word up.
  expect(app.sent(LIST).map(({ fields }) => Object.fromEntries(fields))).toEqual([
    { pageNo: '1', pageSize: '10' },
    { pageNo: '2', pageSize: '10' },
    { pageNo: '1', pageSize: '10', keywords: '脉' },
  ]);
});

test('searches are remembered, newest first, until they are cleared', async () => {
  // The store outlives a single test, so searches left by another one would show up here.
  appStores.storeSearch.deleteVal();
  const app = await openApp('QSearch', undefined, { keys: signedIn });
  const field = await screen.findByLabelText('先搜搜看有没有想问的问题');
  fireEvent.changeText(field, '春天总是犯困怎么办');
  await press('搜索');
  expect(app.currentParams()).toEqual({ content: '春天总是犯困怎么办', type: 1 });
  await waitFor(() => expect(app.sent(LIST)[0].fields.at(-1)).toEqual(['keywords', '春天总是犯困怎么办']));
  await act(async () => push('QSearch', { titId: 1 }));
  // The word has nine characters; the history shows the first eight and three dots.
  expect(await screen.findByText('春天总是犯困怎么...')).toBeOnTheScreen();
  await act(async () => void fireEvent.press(screen.getByLabelText('清空历史搜索')));
  expect([screen.queryByText('历史搜索'), appStores.storeSearch.searchVal]).toEqual([null, []]);
});

describe('the case group', () => {
  // The fields of the group stand beside `code`, as `TopicList` takes the whole reply. `fields`
  // comes last and so wins over the defaults, as with `is_join` in the first test.
  const group = (fields: object) => ({
    code: 200,
    list: [],
    count: 12,
    is_join: 0,
    managerInfo: { gzh_Img: 'a' },
    ...fields,
  });
  // One answered case and one open one. The id of the answer, 71, differs from that of the case,
  // 1, so that a mix-up of the two would be seen.
  const askList = [
    { id: 1, title: '咳嗽三周', content: '夜间尤甚', is_answer: 1, ask_answer_id: 71 },
    { id: 2, title: '失眠', is_answer: 0, ask_answer_id: 0 },
  ];
  const cases = (user_type: number) => ({ code: 200, data: { askList, userInfo: { user_type } } });

  test('joining reads group and list anew; the answer to a case opens above it', async () => {
    let is_join = 0;
    const app = await open(
      {
        'api/Asklist/getTopicMedicine': () => group({ is_join, is_power: 1 }),
        'api/Asklist/topicList': cases(0),
        'api/Asklist/addTopicMedicine': () => {
          // From here on the group answers as joined, which the reload after the toast picks up.
          is_join = 1;
          return { code: 200 };
        },
        'api/Asklist/topicAnswerInfo': { code: 200, data: { askInfo: { title: '#解析', content: '清燥润肺' } } },
      },
      { tname: '医案', flag: 1 },
    );
    await press('申请加入');
    expect(await screen.findByText('展开')).toBeOnTheScreen();
    expect(app.toasts()).toEqual(['加入成功！']);
    // Once on opening and once after joining.
    expect(app.sent('api/Asklist/topicList')).toHaveLength(2);
    expect(screen.queryByText('添加答案')).toBeNull();
    await press('查看答案');
    expect(await screen.findByText('清燥润肺')).toBeOnTheScreen();
    expect(app.sent('api/Asklist/topicAnswerInfo')[0].fields).toEqual([['askId', '71']]);
  });

  test('who may not join is led to WeChat; an assistant answers what is open', async () => {
    const app = await open(
      { 'api/Asklist/getTopicMedicine': group({ is_power: '0' }), 'api/Asklist/topicList': cases(1) },
      { tname: '医案', flag: 1 },
    );
    // Of the two cases, just the open one offers this. The list is waited for here, as the rights
    // come with its answer.
    expect(await screen.findAllByText('添加答案')).toHaveLength(1);
    await press('申请加入');
    expect(screen.getByText('第1步：关注青禾岚舟学社公众号')).toBeOnTheScreen();
    // `is_power` is the text '0' here and has to count like the number: the panel opens and no
    // request to join goes out.
    expect(app.sent('api/Asklist/addTopicMedicine')).toHaveLength(0);
  });
});
