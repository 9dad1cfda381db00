/*
 * Drives the case screens through the whole app: openApp starts on a route with canned answers by
 * endpoint, the test presses what is on the screen, then checks texts, toasts or the fields sent.
 * An answer may be a function, which lets a test change what the academy says between two reads.
 * caseReply builds the reply for a single case, with a user_type that the tests vary to change the
 * reader's role.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Image } from 'react-native';

import { appStores } from '@/services/stores';
import { openApp, signedIn } from '@/testing/app';
import { press } from '@/testing/press';
import { drawPictures } from '@/testing/pictures';

const LIST = 'api/Asklist/topicList';
const INFO = 'api/Asklist/topicInfo';

/**
 * `more` is spread last into askInfo, so a test can override likenums or add share_ewm.
 */
const caseReply = (user_type: number | string, more: object = {}) => ({
  code: 200,
  data: {
    askInfo: { id: 6001, title: '#咳嗽三周', content: '夜间尤甚', is_answer: 1, likenums: 4, viewnums: 9, ...more },
    answer: { title: '解析', content: '清燥润肺' },
    userInfo: { user_type },
  },
});

test('the answer unfolds and stays so when a thumb reads the case anew', async () => {
  // likenums++ hands out the old value, so the first read says 4 and the next 5, as if the thumb
  // had been counted in between.
  let likenums = 4;
  const app = await openApp(
    'YaDetail',
    { id: 6001 },
    {
      keys: signedIn,
      answers: { [INFO]: () => caseReply(0, { likenums: likenums++ }) },
    },
  );
  await press('查看本期答案');
  expect(screen.getByText('清燥润肺')).toBeOnTheScreen();
  await press('赞4');
  expect(await screen.findByText('赞5')).toBeOnTheScreen();
  expect(app.toasts()).toEqual(['点赞成功！']);
  expect(screen.getByText('清燥润肺')).toBeOnTheScreen();
});

test('who shares a case at once waits for its poster; one that can’t be made is told', async () => {
  const answers = { [INFO]: caseReply(0, { share_ewm: 'https://a.cn/code.png' }) };
  const app = await openApp('YaDetail', { id: 6001 }, { keys: signedIn, answers });
  await press('分享给好友');
  expect(screen.getByText('正在生成海报...')).toBeOnTheScreen();
  // No picture loads by itself in the test, so each Image is told its outcome: the one whose
  // address holds `code` fails, the rest load. One failed picture is enough to give up the poster.
  for (const { props } of screen.UNSAFE_getAllByType(Image))
    await act(async () => (/code/.test(props.source?.uri) ? props.onError() : props.onLoad?.()));
  await waitFor(() => expect(app.toasts()).toEqual(['海报生成失败，请稍后重试']));
  expect(screen.queryByText('正在生成海报...')).toBeNull();
  await press('分享给好友');
  await drawPictures();
  expect(await screen.findByText('保存图片')).toBeOnTheScreen();
});

// user_type arrives once as a string and twice as a number; 1 and 2 both bring 置顶, 0 does not.
test.each([
  ['a learner', 0, false],
  ['an assistant', '1', true],
  ['an auditor', 2, true],
] as const)('%s (%j) may put a comment on a case on top: %j', async (_, user_type, pins) => {
  const comments = [{ id: 31, nickname: '半夏', content: '请教', replies: [] }];
  const answers = { [INFO]: caseReply(user_type), 'api/Asklist/commentList': { code: 200, data: { comments } } };
  await openApp('YaDetail', { id: 6001 }, { keys: signedIn, answers });
  await screen.findByText('请教');
  expect(!!screen.queryByText('置顶')).toBe(pins);
});

test('an auditor judges what waits, at once and without a reason', async () => {
  const waiting = [{ id: 31, type: 7, nickname: '半夏', content: '请教', replies: [] }];
  const app = await openApp(
    'YaDetail',
    { id: 6001 },
    {
      keys: { ...signedIn, userToken: 'sample-staff-2' },
      answers: {
        [INFO]: caseReply(2),
        'api/Asklist/autidList': () => ({ code: 200, data: { comments: waiting, count: { yc_num: waiting.length } } }),
        'api/Ask/setComment': () => {
          // The list handler answers with this same array, so removing the entry makes the next
          // read empty and its count 0.
          waiting.pop();
          return { code: 200 };
        },
      },
    },
  );
  await act(async () => fireEvent.press(await screen.findByText(/条隐藏评论/)));
  await press('不通过');
  expect(await screen.findByText('暂无评论')).toBeOnTheScreen();
  expect(app.sent('api/Ask/setComment')[0].fields).toEqual([
    ['operate', '1'],
    ['type', '7'],
    ['commentid', '31'],
    ['auditStatus', '2'],
    ['reason', ''],
  ]);
  expect(app.toasts()).toEqual(['审核完成！']);
});

// Each row holds a route, its params and the fields expected after the paging ones. Spaces around
// a keyword are cut, so two blanks send no keywords at all; YASearchList sends the label with its
// #, YianLabelList without.
test.each([
  ['YASearchList', { content: ' 咳嗽 ', type: 1 }, [['keywords', '咳嗽']]],
  ['YASearchList', { content: '  ' }, []],
  [
    'YASearchList',
    { content: '#咳嗽', type: 2 },
    [
      ['label', '#咳嗽'],
      ['type', '0'],
      ['order', '1'],
    ],
  ],
  [
    'YianLabelList',
    { content: '#咳嗽', type: 2 },
    [
      ['label', '咳嗽'],
      ['type', '2'],
      ['order', '1'],
    ],
  ],
  [
    'mytopiclist',
    { taid: 2006 },
    [
      ['teacherId', '2006'],
      ['type', '1'],
    ],
  ],
] as const)('%s with %j asks for its cases', async (route, params, fields) => {
  const app = await openApp(route, params as never, { keys: signedIn });
  await waitFor(() => expect(app.sent(LIST)).toHaveLength(1));
  expect(app.sent(LIST)[0].fields).toEqual([['pageNo', '1'], ['pageSize', '10'], ...fields]);
});

test('searches are remembered from both pages; a label in a row shows its own cases in place', async () => {
  // The store is shared by the tests here, so it is emptied first; otherwise older searches could
  // stand beside 失眠.
  appStores.storeYaSearch.deleteVal();
  const askList = [{ id: 1, title: '失眠', is_answer: 0, labels: ['#肝胆'] }];
  const app = await openApp('YQSearch', undefined, {
    keys: signedIn,
    answers: { [LIST]: { code: 200, data: { askList } } },
  });
  fireEvent.changeText(await screen.findByLabelText('看看有没有你感兴趣的医案'), '失眠');
  await press('搜索');
  await press('#肝胆');
  expect([app.currentRoute(), appStores.storeYaSearch.searchYaVal]).toEqual(['YianLabelList', ['失眠']]);
  // The heading now shows #肝胆 as well, so index 1 picks the second match, the label in the row.
  await press('#肝胆', 1);
  expect(app.currentRoute()).toBe('YianLabelList');
});

test('an answer to a case stays when it is refused, goes out once, and its list is read anew', async () => {
  const refresh = jest.fn();
  const keys = { ...signedIn, userToken: 'sample-staff-1' };
  let reply: object = { code: 500, message: '请稍后再发' };
  const answers = { 'api/Ask/addTopic': () => reply };
  const app = await openApp('Publishtopic', { askId: 6001, title: '外感发热', refresh }, { keys, answers });
  await press('发表');
  expect(app.toasts()).toEqual(['写下您需要展示发布的内容！']);
  fireEvent.changeText(screen.getByLabelText('请描述您的话题内容'), ' 先解表 ');
  await press('发表');
  await app.pressAlert('确定');
  await waitFor(() => expect(app.toasts().at(-1)).toBe('请稍后再发'));
  expect(screen.getByDisplayValue(' 先解表 ')).toBeOnTheScreen();

  reply = { code: 200 };
  const button = screen.getByText('发表');
  // Both presses fall into one act, before the screen is drawn again, so a button disabled by a
  // new render could not stop the second.
  await act(async () => {
    fireEvent.press(button);
    fireEvent.press(button);
  });
  await app.pressAlert('确定');
  await waitFor(() => expect(refresh).toHaveBeenCalledTimes(1));
  const sent = app.sent('api/Ask/addTopic').map(({ fields }) => fields);
  // The first entry is the refused attempt; a single entry after it means the double press was
  // sent once.
  expect(sent.slice(1)).toEqual([
    [
      ['askId', '6001'],
      ['title', '外感发热 答案公布'],
      ['content', ' 先解表 '],
      ['img_paths', '[]'],
      ['labels', '[]'],
    ],
  ]);
  expect(screen.queryByText('选择你的标签，最多四个')).toBeNull();
});
