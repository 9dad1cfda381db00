/*
 * Checks how the comment figure is chosen, how a raw record is made uniform and how a notice is
 * merged into a post. The last check is a table: each row holds a notice and just the fields it
 * should alter, and the rest is expected to stay as in the one shared `post`.
 */
import { afterChange } from './changes';
import { commentFigure, readPost } from './post';

test('a post tells its comments itself, or they are counted', () => {
  // Without `coment_count` the figure is the sum 1 + 2 = 3; with '5' that field wins and the sum
  // is not used.
  const counted = { comment_num: '2', replies_count: 1 };
  expect([commentFigure({ id: 1, ...counted }), commentFigure({ id: 1, coment_count: '5', ...counted })]).toEqual([
    3, 5,
  ]);
});

test('what the academy writes for an empty list is one', () => {
  const empty = { photos: '', label_list: '', teacherHead: '', topic: '' } as never;
  expect(readPost({ id: 1, ...(empty as object) })).toEqual({
    ...{ id: 1, content: '', photos: [], label_list: [], teacherHead: [], topic: undefined },
  });
});

const heads = [{ head: 'a' }, { head: 'b' }];
/**
 * `commentnums` is left out on purpose of the comment row: it then starts from the comment figure
 * 4, so both counts become 5.
 */
const post = {
  id: 1,
  cid: 7,
  content: '旧',
  is_like: 1,
  likenums: 3,
  coment_count: '4',
  teacherHead: heads,
};

test.each<[string, object, object]>([
  ['a visit', { topicid: 1, type: 'view' }, {}],
  [
    'a like taken back',
    { topicid: 1, type: 'unlink', is_like: 0, likenums: 2, head: 'b' },
    { is_like: 0, likenums: 2, teacherHead: [{ head: 'a' }] },
  ],
  ['a like that the list knows of', { topicid: 1, type: 'link', is_like: 1, likenums: 3, head: 'a' }, {}],
  ['a comment', { topicid: 1, type: 'comment' }, { coment_count: 5, commentnums: 5 }],
  ['comments and replies together', { topicid: 1, comments: 9 }, { comment_num: 9, replies_count: 0 }],
  ['a collection', { topicid: '1', is_collect: 1 }, { is_collect: 1 }],
  ['another post of an author who is followed now', { topicid: 2, cid: '7', subscribe: 1 }, { subscribe: 1 }],
  ['another post that was liked', { topicid: 2, cid: 7, is_like: 0, likenums: 0 }, {}],
  [
    // What was taken off the post leaves the row as well.
    'an edited post',
    { topicid: 1, content: '新', photos: '["x.png"]', labels: [], choosed: 3, file: {}, coverurl: '' },
    { content: '新', photos: ['x.png'], note_type: 3, show_type: 1, label_list: [], file: {} },
  ],
  ['pictures that are no list', { topicid: 1, photos: 'no list' }, {}],
])('a notice changes what it tells, and nothing else: %s', (_, change, fields) => {
  // `fields` lies over the whole `post`, so a row also fails when a notice alters something it did
  // not tell.
  expect(afterChange(post, change)).toEqual({ ...post, ...fields });
});
