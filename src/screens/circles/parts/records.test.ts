/*
 * Pins down how a post's comment figure is found and which fields of a row a notice may change.
 */
import { changesTo } from './changes';
import { commentFigure } from './records';

test('a post tells its comments itself, or they are counted', () => {
  const counted = { comment_num: '2', replies_count: 1 };
  // The first post has no figure of its own, so '2' + 1 gives 3; the second one's '5' wins over
  // the same counts.
  expect([commentFigure({ id: 1, ...counted }), commentFigure({ id: 1, coment_count: '5', ...counted })]).toEqual([
    3, 5,
  ]);
});

test('a notice changes what it tells, and nothing else', () => {
  const post = { id: 1, content: '旧', is_like: 0, likenums: 3, teacherHead: [{ head: 'a' }, { head: 'b' }] };
  expect(changesTo(post, { topicid: 1, type: 'view' })).toEqual({});
  expect(changesTo(post, { topicid: 1, type: 'unlink', is_like: 0, likenums: 0, head: 'b' })).toEqual({
    is_like: 0,
    likenums: 0,
    teacherHead: [{ head: 'a' }],
  });
  const edited = { topicid: 1, content: '新', photos: '["x.png"]', labels: [], choosed: 3, file: {}, coverurl: '' };
  // What was taken off the post leaves the row as well.
  const taken = { label_list: [], file: {} };
  // `photos` is parsed from JSON text, and `choosed` arrives as `note_type`.
  expect(changesTo(post, edited)).toEqual({ content: '新', photos: ['x.png'], note_type: 3, ...taken });
  // Text that can't be parsed leaves the row's photos alone.
  expect(changesTo(post, { topicid: 1, photos: 'no list' })).toEqual({});
});
