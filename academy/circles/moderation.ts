import { type Area, type Call, fail } from '../shared/academy';
import { time } from '../shared/dates';
import { showComment } from '../shared/discussion';
import { like } from '../shared/marks';
import { AUDITOR, PROFESSOR } from '../shared/people';
import { talkAbout } from '../shared/talk';
import { Posts } from './posts';

const WAITING = 0;
const REFUSED = 2;

/** How people talk about posts, and how posts and comments are judged. */
export const moderation: Area = academy => {
  const posts = academy.record(Posts);
  const { discussion } = posts;
  const found = (id: number) => posts.find(id) ?? fail(404, '这条动态已被删除');

  talkAbout(academy, discussion, 'topicid', {
    list: 'api/Topic/commentList',
    featured: 'api/Topic/commentListNew2',
    replies: 'api/Topic/repliesList',
    comment: 'api/Topic/comment',
    guard: (id, call) => discussion.known(id) && posts.read(id, call),
  });

  // Likes a post, a comment or a reply (`operation` 1), or takes that back (2).
  academy.post('api/Topic/like', call => {
    const id = call.number('id');
    like(posts.find(id) ?? discussion.find(id), call);
    return { head: call.viewer.head };
  });

  academy.get('api/Topic/getEwnByTopicId', ({ number }) => ({
    info: { ewn: `oss://Uploads/files/qr/post-${number('topicid')}.png` },
  }));

  const auditors = academy.only(AUDITOR);

  // Of the circle `tid`, or of all. `type` 1 and 2 are the posts that wait and those that were refused, 3 and 4 the same for comments.
  auditors.get('api/Topic/auditList', call => {
    const { number, page, viewer } = call;
    const here = number('tid') ? posts.in(number('tid')) : posts.list;
    const postsOf = (status: number) => here.filter(({ audit_status }) => audit_status === status);
    const said = here.flatMap(post => discussion.of(post.id).map(comment => ({ post, comment })));
    const waiting = said.filter(({ comment }) => comment.waits);
    const refused = said.filter(({ comment }) => comment.isRefused);

    const showPosts = (rows: typeof here) => page(rows).map(post => ({ ...posts.show(post, call), topicid: post.id }));
    const showComments = (rows: typeof said, audit_status: number) =>
      page(rows).map(({ post, comment }) => ({
        ...showComment(call, comment),
        audit_status,
        topic: posts.show(post, call),
      }));
    const lists = [
      () => showPosts(postsOf(WAITING)),
      () => showPosts(postsOf(REFUSED)),
      () => showComments(waiting, WAITING),
      () => showComments(refused, REFUSED),
    ];
    return {
      list: (lists[number('type') - 1] ?? lists[0])(),
      counts: {
        adopt_cn: postsOf(WAITING).length,
        refuse_cn: postsOf(REFUSED).length,
        comment_adopt_cn: waiting.length,
        comment_refuse_cn: refused.length,
      },
      user: { type: 1, is_partner: 1, is_white: 0, head: viewer.head },
    };
  });

  auditors.post('api/Topic/auditTopic', ({ number, text }) => {
    Object.assign(found(number('topicid')), {
      audit_status: number('auditStatus'),
      reason: text('reason'),
      audit_time: time(),
    });
    return null;
  });

  // Shows a comment or hides it (`operate` 1 with `auditStatus` 1 or 2), pins it or takes that back (2).
  academy.only(AUDITOR, PROFESSOR).post('api/Topic/setTopicComment', ({ number, text }) => {
    const said = discussion.find(number('commentid')) ?? fail(404, '这条评论已被删除');
    if (number('operate') === 2) said.is_top = said.is_top ? 0 : 1;
    else discussion.judge(said, number('auditStatus') === 1, text('reason'));
    return null;
  });

  // Shows or hides a post (`operate` 1), pins it or takes that back (2), or deletes it (4), which its author may, too.
  const mayDo = ({ number, role, viewer }: Call, writer: number) =>
    role === AUDITOR || (number('operate') === 4 && writer === viewer.id);
  academy.post('api/Topic/setTopic', call => {
    const post = found(call.number('topicid'));
    if (!mayDo(call, post.writer.id)) fail(403, '您没有权限进行此操作');
    const operate = call.number('operate');
    if (operate === 1) post.ispublish = post.ispublish ? 0 : 1;
    if (operate === 2) post.is_top = post.is_top ? 0 : 1;
    if (operate === 4) posts.list.splice(posts.list.indexOf(post), 1);
    return null;
  });
};
