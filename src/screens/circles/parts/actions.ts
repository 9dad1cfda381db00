import { CONST } from '@/base/CONST';
import { isOne } from '@/base/text';
import { getItem } from '@/platform/storage';
import { circleApi } from '@/services/endpoints';
import { send } from '@/services/request';
import { isWebTarget, openTarget } from '@/services/targets';
import { isZero, type LinkOfPost, type TopicRecord } from './records';

// What people do to a post, wherever it is shown. The screen changes its own record.

type Liked = {
  liked: boolean;
  /** The viewer's picture, where the academy sends it along. */
  head?: string;
};

/** Likes a post, or takes that back. Yields nothing where the academy did not agree. */
export async function likePost({ id, is_like }: TopicRecord): Promise<Liked | undefined> {
  const liked = isZero(is_like);
  const agreed = await send<{ head?: string }>(circleApi.topiclike, { id, type: 0, operation: liked ? 1 : 2 });
  if (!agreed) return undefined;
  CONST.WToast(liked ? '赞同成功！' : '取消赞同！');
  return { liked, head: agreed.data?.head };
}

/** Collects a post, or takes that back. Yields whether it is collected now. */
export async function collectPost({ id, is_collect }: TopicRecord): Promise<boolean | undefined> {
  const collected = !isOne(is_collect);
  if (!(await send(circleApi.collect, { id, type: 1, operation: collected ? 1 : 2 }))) return undefined;
  CONST.WToast(collected ? '收藏成功！' : '取消收藏！');
  return collected;
}

/** Opens what a post's card leads to: a page in the browser, which is for people with a WeChat identity, or a screen. */
export async function openLink({ url = '' }: LinkOfPost): Promise<void> {
  if (isWebTarget(url) && !(await getItem('userOpenid'))) return;
  await openTarget(url);
}
