/*
 * Tests the sheet of replies to one comment inside a small host page, with the server's answers
 * set up beforehand, and then the numbers that `reportTypes` gives for a circle. The first test is
 * one long walk: open, answer, pin, close. Each step needs the state that the step before it left
 * behind.
 */
import { useState } from 'react';
import { Text } from 'react-native';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { setItem } from '@/platform/storage';
import { answerRequests, signedIn } from '@/testing/app';
import { renderOnScreen } from '@/testing/host';
import { reportTypes } from '../SocialDetail/reportTypes';
import { PostComments } from './PostComments';

import type { TalkChange } from '@/shared/comments/talk';

/**
 * Gathers what the sheet reports to its page, in order, so that one comparison shows both the
 * content and the number of reports.
 */
const changes: TalkChange[] = [];
const onModerated = jest.fn();
/**
 * `reply_num` is 2 although only one reply is served below: the heading counts from this number
 * and not from the rows.
 */
const comment = { id: 70, nickname: '林晚', content: '请教老师', reply_num: 2 };
const replies = [{ id: 71, nickname: '青黛', replied_name: '林晚', content: '同问' }];

/** A page whose rows open a sheet, as the message board's do. */
function Host() {
  // Closing takes the sheet out of the tree, as on the real page.
  const [open, setOpen] = useState(false);
  return (
    <>
      <Text onPress={() => setOpen(true)}>打开</Text>
      {open && (
        <PostComments
          topicid={5}
          user_type="2"
          comment={comment}
          gated={false}
          hide={() => setOpen(false)}
          onChange={change => changes.push(change)}
          onModerated={onModerated}
        />
      )}
    </>
  );
}

/**
 * Looks for an accessibility label first and for visible text second, so icons and words are
 * pressed alike. The async `act` lets promises started by the press settle before the test goes
 * on.
 */
const press = (name: string) =>
  act(async () => void fireEvent.press(screen.queryByLabelText(name) ?? screen.getByText(name)));

test('all replies to one comment open by themselves, and the page hears what becomes of them', async () => {
  // The token has to be stored before anything is drawn, so that the viewer counts as signed in
  // from the start.
  await setItem('userToken', signedIn.userToken);
  const requests = answerRequests({
    'api/Topic/repliesList': { code: 200, data: { replies } },
    'api/Topic/comment': { code: 200, data: { comment: { id: 72, content: '谢谢' } } },
    'api/Topic/setTopicComment': { code: 200 },
  });
  renderOnScreen(<Host />);
  await press('打开');
  await screen.findByText('同问');
  // Nothing can be reported here, and the comment itself can't be pinned.
  expect([screen.queryAllByLabelText('更多').length, screen.getAllByText('置顶').length]).toEqual([0, 1]);

  await press('回复  林晚：');
  fireEvent.changeText(await screen.findByLabelText('回复 林晚:'), '谢谢');
  await press('发布');
  await waitFor(() => expect(screen.getByText('回复(3)')).toBeOnTheScreen());
  // The reply is reported as the server returned it, with its id 72, together with the comment it
  // belongs to.
  expect(changes).toEqual([
    { kind: 'reply', to: { comment: expect.objectContaining({ id: 70 }) }, reply: { id: 72, content: '谢谢' } },
  ]);

  // Before the answer was sent 置顶 stood there once, so index 1 exists only now that the new reply
  // has joined.
  await act(async () => void fireEvent.press(screen.getAllByText('置顶')[1]));
  await waitFor(() => expect(onModerated).toHaveBeenCalledTimes(1));
  // With a `comment` given, the list of all comments is paused and must not be asked for.
  expect(requests.map(({ path }) => path)).not.toContain('api/Topic/commentList');

  await press('关闭');
  await waitFor(() => expect(screen.queryByText('评论回复')).toBeNull());
});

// Each row holds the circle, the number for a post and the number for a comment. The id may come
// as a string, and a missing one gives the same as circle 3.
test.each([
  [10, 7, 2],
  ['18', 8, 6],
  [3, 9, 3],
  [undefined, 9, 3],
])('what is reported in circle %s', (tid, post, said) => {
  expect(reportTypes(tid)).toEqual({ post, comment: said });
});
