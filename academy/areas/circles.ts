import { Discussion, like } from '../discussion';
import { showPost } from '../posts';
import { fail } from '../router';
import { talkAbout } from '../talk';
import type { Area } from '.';

/** Posts of the circles. */
export const circles: Area = (router, { learner, posts }) => {
  const discussion = new Discussion(100_000);
  talkAbout(router, learner, discussion, 'topicid', {
    list: 'api/Topic/commentList',
    replies: 'api/Topic/repliesList',
    comment: 'api/Topic/comment',
  });

  // Likes a post, a comment or a reply (`operation` 1), or takes that back (2).
  router.post('api/Topic/like', ({ fields, number }) => {
    like(posts.find(fields.id) ?? discussion.find(fields.id), number('operation') === 1);
    return null;
  });

  router.get('api/Topic/topicList', ({ fields, page }) => {
    const rows = fields.customerId ? posts.of(fields.customerId) : posts.list;
    return { list: page(rows).map(post => showPost(post, learner)), is_partner: 1, is_buy_course: 1 };
  });

  router.get('api/Topic/collectList', ({ page }) => ({
    list: page(posts.list.filter(post => post.is_collect)).map(post => showPost(post, learner)),
  }));

  router.post('api/Topic/collect', ({ fields, number }) => {
    const post = posts.find(fields.id) ?? fail(404, '这条动态已被删除');
    post.is_collect = number('operation') === 1 ? 1 : 0;
    return null;
  });
};
