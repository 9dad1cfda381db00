/*
 * Tests the message centre and the notice page in the running app, against prepared answers, and
 * checks both what is shown and what was sent. openList opens the centre with figures of two
 * unread notices and five unread reminders. A test changes the behaviour of the academy by passing
 * its own answers, which replace the defaults of the same path. The last two tests open the notice
 * page directly.
 */
import { FlatList, Linking } from 'react-native';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { goBack } from '@/services/navigation';
import { settings } from '@/base/settings';
import { openApp, signedIn } from '@/testing/app';
import { press } from '@/testing/press';

const READ = 'api/Msg/read';

/**
 * A row counts as read unless a test says otherwise. Its notice_id differs from its id, so message
 * 1 must lead to notice 101 and a mix-up of the two would be noticed.
 */
const row = (id: number, more: object = {}) => ({
  id,
  title: `消息${id}`,
  head_img: '',
  is_read: 1,
  url: '',
  notice_id: 100 + id,
  ...more,
});
const reply = (list: object[]) => ({ code: 200, data: { list } });
/** One page; everything after it is empty. */
const page =
  (...rows: object[]) =>
  ({ pageNo }: Record<string, string>) =>
    reply(pageNo === '1' ? rows : []);

/**
 * Spread last, the entries of more win over the defaults, which is how a test makes marking fail
 * or holds the figures back.
 */
async function openList(notices: object, reminders: object = page(row(51, { is_read: 0 })), more: object = {}) {
  const app = await openApp('MsgList', undefined, {
    keys: signedIn,
    answers: {
      'api/Msg/msg_num': { code: 200, data: { notice_num: '2', msg_num: 5 } },
      'api/Msg/notice': notices,
      'api/Msg/msg': reminders,
      [READ]: { code: 200 },
      'api/Msg/notice_info': { code: 200, data: {} },
      ...more,
    },
  });
  // This waits for the request only, not for the rows, so tests look for the text of a row
  // themselves before they press it.
  await waitFor(() => expect(app.sent('api/Msg/notice')).toHaveLength(1));
  return { ...app, read: () => app.sent(READ).map(({ fields }) => fields.map(field => field.join('=')).join('&')) };
}

test('each kind has its own list, and only another one is asked for', async () => {
  const { sent, read, toasts } = await openList(page(row(1, { is_read: '0' })));
  await screen.findByText('消息1');
  await press('系统通知');
  // The kind pressed is the one already shown, so the state stays the same and no second request
  // goes out.
  expect(sent('api/Msg/notice')).toHaveLength(1);
  await press('活动提醒');
  await screen.findByText('消息51');
  expect(screen.queryByText('消息1')).toBeNull();

  await press('全部已读');
  await waitFor(() => expect(read()).toEqual(['type=1']));
  expect(toasts()).toEqual(['全部已阅读！']);
  expect(screen.queryByLabelText('未读')).toBeNull();
  // The 5 was the badge of the reminders and goes with the count at 0, while the 2 of the notices
  // is untouched.
  expect(screen.queryByText('5')).toBeNull();
  expect(screen.getByText('2')).toBeOnTheScreen();
});

test('an unread message is marked once, however often it is pressed', async () => {
  const { read, currentParams, currentRoute } = await openList(page(row(1, { is_read: '0' })));
  const message = await screen.findByText('消息1');
  // Both presses happen within one act, before the mark has been answered.
  await act(async () => [message, message].forEach(each => fireEvent.press(each)));
  expect(currentParams()).toEqual({ id: 101 });
  // Two presses can leave more than one page on the stack, so this goes back until the list is on
  // top again.
  while (currentRoute() !== 'MsgList') await act(async () => goBack());
  await waitFor(() => expect(screen.queryByLabelText('未读')).toBeNull());
  expect(screen.getByText('1')).toBeOnTheScreen();
  await press('消息1');
  // The row was patched to read, so the later press opened it without another mark.
  expect(read()).toEqual(['type=0&id=1']);
});

test('a message that could not be marked opens all the same, and stays unread', async () => {
  const { currentRoute, toasts } = await openList(page(row(1, { is_read: 0 })), undefined, {
    [READ]: { code: 500, message: '稍后再试' },
  });
  await screen.findByText('消息1');
  await press('消息1');
  expect(currentRoute()).toBe('MsgDetail');
  await waitFor(() => expect(toasts()).toEqual(['稍后再试']));
  await act(async () => goBack());
  expect(screen.getByLabelText('未读')).toBeOnTheScreen();
  // A refused mark changes neither the row nor the figure, so the 2 stays a 2.
  expect(screen.getByText('2')).toBeOnTheScreen();
});

// An address under wapserver gets pt and token appended, and one of another host goes out as it
// is. JSON names a screen and its arg; without a path nothing opens and the list stays on top.
test.each([
  [`${settings.wapserver}news?id=1`, `${settings.wapserver}news?id=1&pt=app&token=${signedIn.userOpenid}`],
  ['https://other.example/', 'https://other.example/'],
  ['{"path":"MsgDetail","arg":{"id":5}}', { id: 5 }],
  ['{"arg":{}}', undefined],
])('a link %s opens', async (url, target) => {
  // Spying again on the same method gives back the existing mock, so the reset clears the calls of
  // the case before.
  const browser = jest.spyOn(Linking, 'openURL').mockReset().mockResolvedValue(true);
  const { currentRoute, currentParams } = await openList(page(row(1, { url })));
  await screen.findByText('消息1');
  await press('消息1');
  if (typeof target === 'string') await waitFor(() => expect(browser).toHaveBeenCalledWith(target));
  else expect(currentParams()).toEqual(target);
  expect(currentRoute()).toBe(typeof target === 'object' ? 'MsgDetail' : 'MsgList');
});

test('who pulls the list down sees how many are unread now', async () => {
  let notice_num = 2;
  await openList(page(row(1)), undefined, { 'api/Msg/msg_num': () => ({ code: 200, data: { notice_num } }) });
  expect(await screen.findByLabelText('2条未读')).toBeOnTheScreen();
  notice_num = 3;
  // Calls the handler of the refresh control directly, in place of a pull. The refresh has to
  // fetch the figures along with the rows.
  await act(async () => screen.UNSAFE_getByType(FlatList).props.refreshControl.props.onRefresh());
  expect(await screen.findByLabelText('3条未读')).toBeOnTheScreen();
});

test('what is marked before the first figures have come is not counted as unread', async () => {
  let notice_num = 2;
  const arrive: (() => void)[] = [];
  await openList(page(row(1, { is_read: 0 })), undefined, {
    [READ]: () => {
      notice_num = 0;
      return { code: 200 };
    },
    'api/Msg/msg_num': () => {
      // The figures are fixed when the request comes in, not when it is answered, so the first
      // reply says 2 even if it is released after the mark.
      const counted = { code: 200, data: { notice_num, msg_num: 5 } };
      return new Promise(resolve => arrive.push(() => resolve(counted)));
    },
  });
  await screen.findByText('消息1');
  await press('全部已读');
  // Releases the replies in the order of their requests: first 2 and 5, then, from the reading
  // that followed the mark, 0 and 5. The later one must stand.
  await act(async () => arrive.forEach(answer => answer()));
  expect(await screen.findByLabelText('5条未读')).toBeOnTheScreen();
  expect(screen.queryByLabelText('2条未读')).toBeNull();
});

test('a short first page is not the end', async () => {
  const { sent } = await openList(page(row(1), row(2)));
  // Two rows are fewer than the page size of 10, yet the first end still asks for page 2. That
  // page is empty, so the second end asks for nothing.
  const end = async () => act(async () => void fireEvent(await screen.findByText('消息2'), 'endReached'));
  await end();
  await end();
  expect(sent('api/Msg/notice').map(({ fields }) => fields)).toEqual([
    [
      ['pageNo', '1'],
      ['pageSize', '10'],
    ],
    [
      ['pageNo', '2'],
      ['pageSize', '10'],
    ],
  ]);
});

test('nothing there, and a list that could not be had', async () => {
  let broken = true;
  await openList(() => (broken ? { code: 500, message: '' } : reply([])));
  await screen.findByText('哎呀，网络好像出了点问题');
  broken = false;
  await press('点击重试');
  expect(await screen.findByText('暂无信息')).toBeOnTheScreen();
  expect(screen.getByText('系统通知')).toBeOnTheScreen();
});

test('a notice shows its title and time, and no page where it has none', async () => {
  const info = { title: '停课通知', time: '2026-05-01', content: '' };
  const { sent } = await openApp(
    'MsgDetail',
    { id: 37 },
    {
      keys: signedIn,
      answers: { 'api/Msg/notice_info': { code: 200, data: { info } } },
    },
  );
  // Once in the title bar and once on the page.
  expect(await screen.findAllByText('停课通知')).toHaveLength(2);
  expect(screen.getByText('2026-05-01')).toBeOnTheScreen();
  expect(sent('api/Msg/notice_info')[0].fields).toEqual([['id', '37']]);
});

test('a notice is asked for again after a broken connection', async () => {
  let broken = true;
  // Response.error() is a failed connection, not a refusal with a code. It brings up the NoNet
  // screen, and the retry is found after going back from there.
  const answer = () => (broken ? Response.error() : { code: 200, data: { info: { title: '停课通知' } } });
  const { currentRoute } = await openApp(
    'MsgDetail',
    { id: 37 },
    {
      keys: signedIn,
      answers: { 'api/Msg/notice_info': answer },
    },
  );
  await waitFor(() => expect(currentRoute()).toBe('NoNet'));
  broken = false;
  await act(async () => goBack());
  await press('点击重试');
  expect(await screen.findAllByText('停课通知')).toHaveLength(2);
});
