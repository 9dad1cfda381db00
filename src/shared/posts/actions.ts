import { CONST } from '@/base/CONST';
import { isOne, wholeNumber } from '@/base/text';
import { circleApi } from '@/services/endpoints';
import { send } from '@/services/request';
import { followText, subscribe } from '@/shared/people/follow';
import { isZero, type TopicRecord } from './post';

import type { PostChange } from '@/services/events';

// What people do to a post, wherever it is shown. Each yields what has changed, and nothing where the academy
// did not agree. `emit('changeCkSocial', change)` tells it to every feed and post page, the own one included.
// Only of who is followed have they heard by then.

/** Likes a post, or takes that back. `head` is the viewer's picture, where the academy does not send it along. */
export async function likePost(post: TopicRecord, head?: string): Promise<PostChange | undefined> {
  const { id } = post;
  const liked = isZero(post.is_like);
  const agreed = await send<{ head?: string }>(circleApi.topiclike, { id, type: 0, operation: liked ? 1 : 2 });
  if (!agreed) return undefined;
  CONST.WToast(liked ? '赞同成功！' : '取消赞同！');
  return {
    topicid: id,
    type: liked ? 'link' : 'unlink',
    is_like: liked ? 1 : 0,
    likenums: Math.max(wholeNumber(post.likenums) + (liked ? 1 : -1), 0),
    head: head ?? agreed.data?.head,
  };
}

/** Collects a post, or takes that back. */
export async function collectPost({ id, is_collect }: TopicRecord): Promise<PostChange | undefined> {
  const collected = !isOne(is_collect);
  if (!(await send(circleApi.collect, { id, type: 1, operation: collected ? 1 : 2 }))) return undefined;
  CONST.WToast(collected ? '收藏成功！' : '取消收藏！');
  return { topicid: id, is_collect: collected ? 1 : 0 };
}

/**
 * Follows a post's author, or unfollows after a question. Whoever has to follow the official account first
 * follows nobody yet, and gets its `code` instead. `onAsk` hears when the question comes, and when it goes.
 */
export async function followAuthor(
  { cid, ...post }: TopicRecord,
  onAsk?: (isAsked: boolean) => void,
): Promise<{ subscribe?: 0 | 1; code?: string }> {
  if (!cid) return {};
  const follows = isZero(post.subscribe);
  const answer = await subscribe(cid, follows, undefined, onAsk);
  if (!answer) return {};
  if (follows && answer.wx_official_ewm) return { code: answer.wx_official_ewm };
  CONST.WToast(followText(follows));
  return { subscribe: follows ? 1 : 0 };
}
