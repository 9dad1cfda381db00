/*
 * Plays following and unfollowing through on a list whose canned server remembers what it was
 * told. The subscribe answer writes into a shared record and the list answer reads from it, so a
 * fresh read shows the change.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { openApp, signedIn } from '@/testing/app';
import { press } from '@/testing/press';

const LIST = 'api/User/friendList';
const SUBSCRIBE = 'api/User/subscribe';

const friend = (customerid: number, my_subscribe: unknown) => ({
  customerid,
  nickname: `友${customerid}`,
  my_subscribe,
});

test('following needs no question, unfollowing does, and both read the list again', async () => {
  // The server's memory, by customer id. Only '0' means not followed; '2' has to show as followed
  // as well.
  const followed: Record<string, string> = { 1: '0', 2: '2' };
  const { sent, toasts, alert, pressAlert } = await openApp(
    'FriendList',
    { cid: 7, type: 1 },
    {
      keys: signedIn,
      answers: {
        // A function, not a fixed answer, so that every read builds the rows from the present
        // record.
        [LIST]: () => ({
          code: 200,
          data: { user: { title: '青黛的关注' }, list: [friend(1, followed[1]), friend(2, followed[2])] },
        }),
        [SUBSCRIBE]: ({ friend_id, subscribe }: Record<string, string>) => {
          followed[friend_id] = subscribe;
          return { code: 200, data: null };
        },
      },
    },
  );
  await screen.findByText('青黛的关注');
  expect(sent(LIST)[0].fields).toEqual([
    ['pageNo', '1'],
    ['pageSize', '10'],
    ['cid', '7'],
    ['type', '1'],
  ]);

  // Only friend 2 is followed at this point, so the words match one button.
  await press('已关注');
  expect(alert()).toEqual({
    title: '取消关注',
    message: '取消关注后，您无法在查看该用户信息，您是否还要取消关注？',
    buttons: ['取消', '确定'],
  });
  await pressAlert('取消');
  expect(sent(SUBSCRIBE)).toEqual([]);

  await press('关注');
  await waitFor(() => expect(screen.getAllByText('已关注')).toHaveLength(2));
  // Both are followed now; the second button is friend 2's.
  await act(async () => void fireEvent.press(screen.getAllByText('已关注')[1]));
  await pressAlert('确定');
  await screen.findByText('关注');
  expect(toasts()).toEqual(['关注成功！', '取消关注！']);
  expect(sent(SUBSCRIBE).map(({ fields }) => fields)).toEqual([
    [
      ['friend_id', '1'],
      ['subscribe', '1'],
    ],
    [
      ['friend_id', '2'],
      ['subscribe', '0'],
    ],
  ]);
  // One read on opening and one after each change; the cancelled question caused none.
  expect(sent(LIST)).toHaveLength(3);
});
