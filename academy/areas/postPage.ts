/*
 * Answers the page of one post and counts its shares. Both routes go through `found`, which ends
 * in a 404 for an id that `posts` doesn't know. View counts live in a map made when the area is
 * set up, while shares are counted on the post itself.
 */
import { art } from '../art';
import { circles, FIRST_WRITTEN } from '../posts';
import { fail } from '../router';
import { target } from '../targets';
import { CASES } from '../teachers';
import type { Area } from '.';
import { rightsOf } from './circles';

/** A case has an article, to which its post leads. */
const articleOf = (id: number) => {
  const gzh_url = `web://case/${id}`;
  const link = { url: target('ConsiliaWeb', { id, url: gzh_url }), title: '阅读本期医案全文', desc: '', img: '' };
  return { gzh_url, link };
};

/** A single post, with the circle to which it belongs. */
export const postPage: Area = (router, { learner, posts }) => {
  const views = new Map<number, number>();
  const found = (id: unknown) => posts.find(id) ?? fail(404, '这条动态已被删除');

  router.get('api/Topic/topicInfo', call => {
    const post = found(call.fields.topicid);
    const { id, tid, title } = post;
    const { teacherHead, ...info } = posts.show(post, call.signedIn);
    // The first view starts from 0 for posts above `FIRST_WRITTEN` and from a number derived from
    // the id for the others: id 10, if not above it, starts at 370 and shows 371.
    views.set(id, (views.get(id) ?? (id > FIRST_WRITTEN ? 0 : (id * 37) % 900)) + 1);
    const picture = circles.find(circle => circle.tid === tid)?.picture ?? 'lotus';
    return {
      info: {
        ...info,
        like_heads: teacherHead,
        viewnums: `${views.get(id)}浏览`,
        ...(tid === CASES && articleOf(id)),
        ewn: `oss://Uploads/files/qr/post-${id}.png`,
      },
      user_type: rightsOf(call),
      is_partner: Number(call.signedIn),
      head: learner.head,
      circle: {
        tid,
        title,
        img: art(picture, { width: 240, height: 240 }),
        topic_num: posts.list.filter(other => other.tid === tid).length,
        view_num: 3200 + tid * 417,
      },
    };
  });

  router.post('api/Topic/share', ({ fields }) => {
    found(fields.id).sharenums++;
    return null;
  });
};
