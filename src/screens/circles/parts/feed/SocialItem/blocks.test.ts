/*
 * Checks which parts of a feed row `visibleBlocks` turns on for a post and a place. Each case lays
 * a few fields over one base post and compares the names of the blocks that came out true as a
 * single string, so a block too many fails just as a missing one does. The names follow the key
 * order of the returned object, beginning with what `contentOf` gives.
 */
import { ALL, AUDIT, COMMENTS_WAITING, FOLLOWING, MINE, POSTS_WAITING } from '../lists';
import { visibleBlocks, type PostPlace } from './blocks';

import type { TopicRecord } from '@/shared/posts/post';

/**
 * Passed, somebody else's and not yet followed: `follow` and `menu` show unless a case changes
 * that.
 */
const post: TopicRecord = {
  id: 1,
  tid: 5,
  subtitle: '学习交流',
  title: '学友圈',
  is_self: 0,
  subscribe: '0',
  audit_status: 1,
  coment_count: 5,
  teacherHead: [{ head: 'a.png' }],
};
/**
 * With a count of 0, `comments` can only come from the second half of its condition, a teacher's
 * post with a link.
 */
const teachers = { user_role: 2, link: { url: 'https://a.example' }, coment_count: 0 };
const own = { is_self: 1 };

// Without a `vtype`, as in the first case, `level` shows because undefined isn't ALL, but even an
// administrator gets no `operations`, since `works` is false.
test.each<[string, Partial<TopicRecord>, PostPlace, string]>([
  ['with one label', {}, { user_type: 1 }, 'labels level follow foot menu likeHeads comments'],
  ['first tab, for an administrator', {}, { vtype: ALL, user_type: 1 }, 'labels follow foot menu likeHeads comments'],
  [
    'of whom one follows',
    {},
    { vtype: FOLLOWING, user_type: 1 },
    'labels level follow operations circle changeLabels foot menu actions',
  ],
  [
    "an administrator's own list holds somebody else's post",
    {},
    { vtype: MINE, user_type: 1, mytypetab: 2 },
    'labels level operations circle changeLabels foot menu actions',
  ],
  [
    'own, and still waiting',
    { ...own, audit_status: 0 },
    { vtype: MINE, mytypetab: 1 },
    'labels level operations circle waits foot remove actions',
  ],
  [
    'own, and refused without a word',
    { ...own, audit_status: '2', reason: '' },
    { vtype: MINE, mytypetab: 1 },
    'labels level operations circle foot remove actions',
  ],
  ["a teacher's", teachers, { vtype: 2 }, 'level follow foot menu likeHeads comments'],
  [
    'a case, with the banner',
    { tid: 18 },
    { vtype: ALL, pisshow: '1' },
    'labels follow banner foot menu likeHeads comments',
  ],
  [
    'waiting for the auditors',
    { audit_status: 0 },
    { vtype: AUDIT, atypetab: POSTS_WAITING, user_type: 1 },
    'labels level timeBelowName circle changeLabels audit',
  ],
  [
    'a waiting comment',
    { audit_status: 0, topic: post },
    { vtype: AUDIT, atypetab: COMMENTS_WAITING, user_type: 1 },
    'level timeBelowName circle wholePost auditComment',
  ],
])('what a row shows: %s', (_, fields, place, shown) => {
  const blocks = Object.entries(visibleBlocks({ ...post, ...fields }, place));
  expect(blocks.flatMap(([name, isShown]) => (isShown ? [name] : [])).join(' ')).toBe(shown);
});
