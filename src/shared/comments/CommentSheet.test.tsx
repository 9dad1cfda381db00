/*
 * Runs the comment sheet with a real talk against answered requests, checking both what the user
 * sees and what is sent. `Host` joins `useTalk`, the sheet and the overlays as a page would;
 * `open` renders it and waits until rows are there. The tests then press through ordering,
 * writing, liking and cancelling.
 */
import { Alert } from 'react-native';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { setItem } from '@/platform/storage';
import { answerRequests, signedIn } from '@/testing/app';
import { press } from '@/testing/press';
import { renderOnScreen } from '@/testing/host';
import { CommentSheet } from './CommentSheet';
import { postTalk } from './postTalk';
import { TalkOverlays } from './TalkOverlays';
import { useTalk, type TalkOptions } from './useTalk';

import type { TalkChange } from './talk';

/** The first of its comments has more replies than a page holds. */
const POST = 5002;

/**
 * Shared by the tests of this file and not emptied between them, so read the newest entry and
 * don't count.
 */
const changes: TalkChange[] = [];

/** A page that opens all comments on one of its posts, as the circles do. */
function Host({ look }: Pick<TalkOptions, 'look'>) {
  const talk = useTalk({
    source: { ...postTalk(POST), reportType: 3, reportsInSheet: true },
    of: POST,
    rights: () => ({ pin: true }),
    look,
    onChange: change => changes.push(change),
  });
  return (
    <>
      <CommentSheet talk={talk} isShow hide={() => {}} />
      <TalkOverlays talk={talk} />
    </>
  );
}

/**
 * Token and answers have to be in place before rendering, since the first list is requested then.
 * Waiting for 回复 makes sure that rows have arrived and not just the title. `sent` filters at each
 * call, so it also sees requests made after `open`.
 */
async function open(look?: TalkOptions['look'], answers?: Record<string, () => unknown>) {
  await setItem('userToken', signedIn.userToken);
  const requests = answerRequests(answers);
  renderOnScreen(<Host look={look} />);
  await screen.findByText('全部评论');
  await screen.findAllByText('回复');
  const sent = (path: string) => requests.filter(request => request.path === path).map(({ fields }) => fields);
  return { sent };
}

test('comments are read by order, and a new one stands on top at once', async () => {
  const { sent } = await open();
  expect(screen.getByText(/^评论\(\d+\)$/)).toBeOnTheScreen();
  // The first press changes the order, the second reads the order already shown anew. With the
  // load on opening that makes three requests, and index 2 is the last.
  await press('最新');
  await press('最新');
  await waitFor(() => expect(sent('api/Topic/commentList')).toHaveLength(3));
  expect(sent('api/Topic/commentList')[2]).toEqual([
    ['pageNo', '1'],
    ['pageSize', '10'],
    ['topicid', String(POST)],
    ['comment_type', '1'],
    ['order', '2'],
  ]);
  await press('点赞是喜欢，评论是真爱');
  fireEvent.changeText(await screen.findByLabelText('点赞是喜欢，评论是真爱'), ' 今天也来学习 ');
  await press('发布');
  expect(await screen.findByText(' 今天也来学习 ')).toBeOnTheScreen();
  expect(sent('api/Topic/comment')).toEqual([
    [
      ['topicid', String(POST)],
      ['content', ' 今天也来学习 '],
      ['type', '1'],
    ],
  ]);
  // Still three: the new comment was put into the list without reading it again.
  expect(sent('api/Topic/commentList')).toHaveLength(3);
});

test('a like above all replies shows in the list below and in the host', async () => {
  const { sent } = await open();
  const [all] = await screen.findAllByText(/^查看全部\d+条回复/);
  // The children may be nested arrays, so they are flattened and joined before the number is
  // taken: 查看全部12条回复 gives 12, which the sheet's title must repeat.
  const [count] = [all.props.children].flat(9).join('').match(/\d+/)!;
  await act(async () => void fireEvent.press(all));
  await screen.findByText(`回复(${count})`);
  const [like] = screen.getAllByLabelText(/^赞同 \d+$/);
  // The name ends in the count, so "赞同 4" has to turn into "取消赞同 5".
  const liked = `取消赞同 ${Number(like.props.accessibilityLabel.split(' ')[1]) + 1}`;
  await act(async () => void fireEvent.press(like));
  // One is in the sheet of replies, the other in the list that it covers; the covered one is found
  // only when hidden elements count too.
  await waitFor(() => expect(screen.getAllByLabelText(liked, { includeHiddenElements: true })).toHaveLength(2));
  expect(changes.at(-1)).toMatchObject({ kind: 'like', liked: true });
  expect(sent('api/Topic/like')[0].slice(1)).toEqual([
    ['type', '1'],
    ['operation', '1'],
  ]);
});

test('取消 asks as long as the comment is on its way', async () => {
  const alerts = jest.spyOn(Alert, 'alert').mockImplementation(() => {});
  // A promise that never settles keeps the comment on its way for the whole test.
  await open({ overVideo: true }, { 'api/Topic/comment': () => new Promise(() => {}) });
  await press('点赞是喜欢，评论是真爱');
  fireEvent.changeText(await screen.findByLabelText('点赞是喜欢，评论是真爱'), '受教了');
  await press('发布');
  await press('取消');
  expect(alerts.mock.lastCall?.[0]).toBe('正在发送，确定离开吗？');
  // The alert is mocked, so its second button is pressed by hand: argument 2 of the call holds the
  // buttons.
  await act(async () => alerts.mock.lastCall?.[2]?.[1].onPress?.());
  expect(screen.queryByText('取消')).toBeNull();
});
