import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

// Tests press faster than anybody.
jest.mock('@/ui/useRest', () => ({ useRest: () => false }));

import { getItem } from '@/platform/storage';
import { openApp, signedIn } from '@/testing/app';
import { press } from '@/testing/press';

import type { RouteParams } from '@/services/routeTypes';

const MINE = 'api/Askbaike/myQuestion';
const COLLECTED = 'api/Asklist/collectList';
const list = (...rows: object[]) => ({ code: 200, data: { list: rows } });
const open = (params: RouteParams['wikipediamylist'], answers: object) =>
  openApp('wikipediamylist', params, { keys: signedIn, answers: answers as never });

const LONG = '问'.repeat(91);
const CUT = `${'问'.repeat(90)}...`;

/** Old rows are seen, but nobody gets into them. */
const seen = { includeHiddenElements: true };

test.each([
  ['of 90 signs, waiting', { type: 1, stype: 1 }, { question: '问'.repeat(90), isanswer: 0 }, '问'.repeat(90), false],
  ['longer, waiting', { type: 1, stype: 1 }, { question: LONG, isanswer: '0', isshow: 1 }, `${CUT}展开`, true],
  ['longer, answered', { type: 1, stype: 2 }, { question: LONG, isanswer: 1 }, CUT, false],
  ['longer, a draft', { type: 3 }, { question: LONG, isanswer: 0 }, CUT, false],
  ['longer, collected', { type: 2 }, { content: LONG, question: '' }, LONG, false],
] as const)('a question %s', async (_, params, row, text, unfolds) => {
  const reply = list({ askid: 5, ...row });
  await open(params, { [MINE]: reply, [COLLECTED]: reply });
  expect(await screen.findByText(text)).toBeOnTheScreen();
  if (!unfolds) return;
  await press('...展开');
  await press('收起');
  expect(screen.getByText(text)).toBeOnTheScreen();
});

test('every list has its own request, and the old rows stay as they were until the new ones are there', async () => {
  let answer: ((reply: object) => void) | undefined;
  const app = await open(undefined, {
    [MINE]: list({ askid: 5, question: '还没有回答', add_time: '昨天' }),
    [COLLECTED]: () => new Promise(resolve => (answer = resolve)),
  });
  await screen.findByText('提问时间 昨天');
  await press('未通过');
  await press('待回答');
  await press('待回答');
  await press('我的收藏');
  await waitFor(() => expect(answer).toBeDefined());
  expect(screen.getByText('提问时间 昨天', seen)).toBeOnTheScreen();
  expect(screen.queryByText('取消收藏', seen)).toBeNull();
  await act(async () => answer!(list({ askid: 6, content: '收藏的', time: '今天' })));
  expect(await screen.findByText('收藏时间 今天')).toBeOnTheScreen();
  expect(screen.queryByText('还没有回答')).toBeNull();
  expect([...app.sent(MINE), ...app.sent(COLLECTED)].map(({ fields }) => fields.map(([, value]) => value))).toEqual([
    ['1', '10', '1'],
    ['1', '10', '3'],
    ['1', '10', '1'],
    ['1', '10', '1'],
    ['1', '10', '2'],
  ]);
});

test('a draft is handed on whole; two presses delete it once', async () => {
  const draft = { askid: 7, type: 1, question: '写了一半', price: '30', img_path: ['a.png'], is_public: 0 };
  let rows = [draft];
  const app = await open(
    { type: 3 },
    {
      [MINE]: () => list(...rows),
      'api/Ask/delAsk': () => {
        rows = [];
        return { code: 200 };
      },
    },
  );
  await press('查看详情');
  expect(JSON.parse((await getItem('askinfo'))!)).toEqual({ ...draft, isshow: 0 });
  expect(app.currentRoute()).toBe('AqHistory');
  await act(async () => fireEvent.press(screen.getByLabelText('返回')));

  const link = await screen.findByText('删除');
  await act(async () => {
    fireEvent.press(link);
    fireEvent.press(link);
  });
  expect(await screen.findByText('暂无信息')).toBeOnTheScreen();
  expect(app.toasts()).toEqual(['操作成功！']);
  expect(app.sent('api/Ask/delAsk').map(({ fields }) => fields)).toEqual([
    [
      ['askId', '7'],
      ['type', '1'],
    ],
  ]);
});

test('nothing is taken out of the collection while the drafts are on their way', async () => {
  const app = await open(
    { type: 2 },
    {
      [COLLECTED]: list({ askid: 6, type: 2, content: '收藏的' }),
      [MINE]: () => new Promise(() => {}),
      'api/Ask/collect': { code: 200 },
    },
  );
  await screen.findByText('取消收藏');
  await press('草稿箱');
  await act(async () => void fireEvent.press(screen.getByText('取消收藏', seen)));
  expect([...app.sent('api/Ask/collect'), ...app.sent('api/Ask/delAsk')]).toEqual([]);
});

test('what could not be taken out stays, and can be tried again', async () => {
  let refuses = true;
  const app = await open(
    { type: 2 },
    {
      [COLLECTED]: list({ askid: 6, type: 2, content: '收藏的' }),
      'api/Ask/collect': () => (refuses ? { code: 500, message: '请稍后' } : { code: 200 }),
    },
  );
  await press('取消收藏');
  expect(screen.getByText('收藏的')).toBeOnTheScreen();
  refuses = false;
  await press('取消收藏');
  await waitFor(() => expect(app.toasts()).toEqual(['请稍后', '取消收藏！']));
  await press('查看详情');
  expect(app.currentRoute()).toBe('QOldDetail');
});

test('an older question leaves the collection without another one of the same number', async () => {
  await open(
    { type: 2 },
    {
      [COLLECTED]: list({ askid: 6, type: 2, content: '从前的' }, { askid: 6, type: 1, content: '现在的' }),
      'api/Ask/collect': { code: 200 },
    },
  );
  await press('取消收藏');
  await waitFor(() => expect(screen.queryByText('从前的')).toBeNull());
  expect(screen.getByText('现在的')).toBeOnTheScreen();
});

test('a refused first page leaves the way back, and can be asked for again', async () => {
  let refuses = true;
  await open(undefined, { [MINE]: () => (refuses ? { code: 500, message: '请稍后' } : list()) });
  const retry = await screen.findByText('点击重试');
  expect(screen.getByLabelText('返回')).toBeOnTheScreen();
  refuses = false;
  await act(async () => fireEvent.press(retry));
  expect(await screen.findByText('暂无信息')).toBeOnTheScreen();
});
