import { rowTime, time } from '../dates';
import { like } from '../discussion';
import { author, someone } from '../people';
import type { Post } from '../posts';
import { AUDITOR, fail } from '../router';
import { talkAbout } from '../talk';
import type { Area } from '.';

type Judged = { audit_status: number; reason: string; audit_time: string };

const waits = (): Judged => ({ audit_status: 0, reason: '', audit_time: '' });
const judge = (entry: Judged, { auditStatus, reason = '' }: Record<string, any>) =>
  Object.assign(entry, { audit_status: Number(auditStatus), reason, audit_time: time() });

/** How people talk about posts, and how posts and comments are judged. */
export const circleTalk: Area = (router, { learner, posts }) => {
  const { discussion } = posts;
  talkAbout(router, learner, discussion, 'topicid', {
    list: 'api/Topic/commentList',
    featured: 'api/Topic/commentListNew2',
    replies: 'api/Topic/repliesList',
    comment: 'api/Topic/comment',
  });

  // Likes a post, a comment or a reply (`operation` 1), or takes that back (2).
  router.post('api/Topic/like', ({ fields, number }) => {
    like(posts.find(fields.id) ?? discussion.find(fields.id), number('operation') === 1);
    return { head: learner.head };
  });

  router.get('api/Topic/getEwnByTopicId', ({ number }) => ({
    info: { ewn: `oss://Uploads/files/qr/post-${number('topicid')}.png` },
  }));

  // What has been sent in, and is not in the circles yet.
  const newPosts = posts.list.splice(101, 11).map((post, index): Post & Judged => ({
    ...post,
    ...waits(),
    id: 9001 + index,
    add_time: rowTime(index),
    likenums: 0,
  }));
  posts.waiting.push(...newPosts);
  for (const { id } of newPosts) discussion.open(id);
  const newComments = posts.list.slice(0, 11).map((post, index) => ({
    ...waits(),
    id: 90_001 + index,
    post,
    writer: someone(index),
    content: ['请问这个方子孕妇能用吗？', '加我微信，低价代购名贵药材！', '跟着做了一周，真的有用。'][index % 3],
    add_time: rowTime(index),
  }));
  for (const entry of [newPosts[3], newPosts[8], newComments[1], newComments[4]]) {
    judge(entry, { auditStatus: 2, reason: '内容含有广告，请修改后再发布。' });
  }

  // `type` 1 and 2 are the posts that wait and those that were refused, 3 and 4 the same for comments.
  router.get('api/Topic/auditList', ({ number, page, role, signedIn }) => {
    const of = <Entry extends Judged>(entries: Entry[], status: number) =>
      entries.filter(({ audit_status }) => audit_status === status);
    const queues = [of(newPosts, 0), of(newPosts, 2), of(newComments, 0), of(newComments, 2)] as const;
    const [adopt_cn, refuse_cn, comment_adopt_cn, comment_refuse_cn] = queues.map(({ length }) => length);
    return {
      list:
        number('type') > 2
          ? page(queues[number('type') === 4 ? 3 : 2]).map(({ post, writer, ...comment }) => ({
              ...comment,
              ...author(writer),
              topic: posts.show(post, signedIn),
            }))
          : page(queues[number('type') === 2 ? 1 : 0]).map(post => ({
              ...posts.show(post, signedIn),
              topicid: post.id,
            })),
      counts: { adopt_cn, refuse_cn, comment_adopt_cn, comment_refuse_cn },
      user: { type: role === AUDITOR ? 1 : 0, is_partner: 1, is_white: 0, head: learner.head },
    };
  });

  router.post('api/Topic/auditTopic', ({ fields, number }) => {
    const post = newPosts.find(({ id }) => id === number('topicid')) ?? fail(404, '这条动态已被删除');
    judge(post, fields);
    if (post.audit_status === 1) posts.list.unshift(post);
    return null;
  });

  // Shows a comment or hides it (`operate` 1 with `auditStatus` 1 or 2), pins it or takes that back (2).
  router.post('api/Topic/setTopicComment', ({ fields, number }) => {
    const waiting = newComments.find(({ id }) => id === number('commentid'));
    const entry = discussion.find(fields.commentid);
    if (waiting) judge(waiting, fields);
    else if (!entry) fail(404, '这条评论已被删除');
    else if (number('operate') === 2) entry.is_top = entry.is_top ? 0 : 1;
    else Object.assign(entry, { waits: false, ispublish: number('auditStatus') === 1 ? 1 : 0 });
    return null;
  });

  // Shows or hides a post (`operate` 1), pins it or takes that back (2), or deletes it (4).
  router.post('api/Topic/setTopic', ({ fields, number }) => {
    const post = posts.find(fields.topicid) ?? fail(404, '这条动态已被删除');
    if (number('operate') === 1) post.ispublish = post.ispublish ? 0 : 1;
    if (number('operate') === 2) post.is_top = post.is_top ? 0 : 1;
    if (number('operate') === 4) posts.list.splice(posts.list.indexOf(post), 1);
    return null;
  });
};
