/*
 * Checks how lists of comments and replies follow a like, an answer or a new comment. The
 * functions return new lists, so the cases share the fixtures below without resetting them.
 */
import { changeComments, changeReplies, type TalkChange } from './talk';

const reply = (id: number | string) => ({ id, likenums: 1, is_like: 1 });
/**
 * Ids and counts are numbers in one comment and strings in the other, and the second has no
 * `replies`.
 */
const comments = [
  { id: 1, likenums: 0, reply_num: 3, replies: [reply(11), reply(12)] },
  { id: '2', likenums: '4', is_like: 0 },
];
const to = (comment: number | string, answered?: number | string) => ({
  comment: { id: comment },
  reply: answered === undefined ? undefined : { id: answered },
});
const answer = (comment: number, answered?: number): TalkChange => ({
  kind: 'reply',
  to: to(comment, answered),
  reply: reply(99),
});

// Each row gives the change, the ids expected in order and the expected `reply_num`. Reply 15
// isn't found, so the answer goes on top, but still counts: 3 becomes 4. Comment 7 isn't in the
// list, so nothing changes.
test.each([
  ['the comment', answer(1), [99, 11, 12], 4],
  ['the first reply', answer(1, 11), [11, 99, 12], 4],
  ['the last reply', answer(1, 12), [11, 12, 99], 4],
  ['a reply that is not loaded', answer(1, 15), [99, 11, 12], 4],
  ['somebody else', answer(7), [11, 12], 3],
])('an answer to %s', (_, change, ids, count) => {
  const [first] = changeComments(comments, change);
  expect([first.replies?.map(({ id }) => id), first.reply_num]).toEqual([ids, count]);
});

test.each([undefined, ''])('a comment with %j for its replies gets its first one', replies => {
  const [comment] = changeComments([{ id: 2, replies: replies as undefined }], answer(2));
  expect(comment).toMatchObject({ reply_num: 1, replies: [{ id: 99 }] });
});

// Reply 99, the like and comment '1' are all there already, so applying them again must neither
// add a row nor raise a count.
test('what a list that was read meanwhile knows already counts once', () => {
  const known = [{ id: 1, likenums: 5, is_like: '1', reply_num: 1, replies: [reply(99)] }];
  expect(changeComments(known, { kind: 'like', to: to(1), liked: true })).toEqual(known);
  expect(changeComments(known, answer(1))).toEqual(known);
  expect(changeComments(known, { kind: 'comment', comment: { id: '1' } })).toEqual(known);
});

test('a like counts for the very row, however its id is written', () => {
  const liked = changeComments(comments, { kind: 'like', to: to(2), liked: true });
  expect(liked[1]).toMatchObject({ is_like: 1, likenums: 5 });
  // `toBe` asks for the same object: rows that a change doesn't concern are passed on, not copied.
  expect(liked[0]).toBe(comments[0]);
  const unliked = changeComments(comments, { kind: 'like', to: to('1', '12'), liked: false });
  expect(unliked[0].replies?.map(({ likenums }) => likenums)).toEqual([1, 0]);
  // Below zero nobody counts.
  expect(changeComments(comments, { kind: 'like', to: to(1), liked: false })[0].likenums).toBe(0);
  // A like for the comment itself has no reply as its target, so the replies stay as they are.
  expect(changeReplies([reply(11)], { kind: 'like', to: to(1), liked: true })).toEqual([reply(11)]);
});
