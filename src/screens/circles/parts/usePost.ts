import { CONST } from '@/base/CONST';
import { wholeNumber } from '@/base/text';
import { circleApi } from '@/services/endpoints';
import { emit, type PostChange } from '@/services/events';
import { send } from '@/services/request';
import { useBusy } from '@/services/useBusy';
import { useRecord } from '@/services/useRecord';
import { followText, subscribe } from '@/shared/people/follow';
import { collectPost, likePost } from './actions';
import { withLike } from './changes';
import { isZero, type LikeHead, type TopicRecord } from './records';

import type { Id } from '@/services/routeTypes';

/** A post on its own page. */
export type WholePost = TopicRecord & {
  customerid?: Id;
  /** A figure, with or without its unit behind it. */
  viewnums?: Id;
  /** The picture of a QR code that leads to the post. */
  ewn?: string;
};

/** The circle in which a post stands. */
export type CircleOfPost = { tid?: Id; img?: string; title?: string; topic_num?: Id; view_num?: Id };

type PostReply = {
  /** Who likes the post has another name here than in the lists. */
  info?: WholePost & { like_heads?: LikeHead[] };
  /** The viewer's role in the circle, and picture. */
  user_type?: Id;
  head?: string;
  circle?: CircleOfPost;
};

/** One post and what its reader does with it: one thing at a time. The lists behind hear of everything. */
export function usePost(id: Id, { paused = false } = {}) {
  const once = useBusy();
  const tell = (change: PostChange) => emit('changeCkSocial', { topicid: id, ...change });
  const { record, change, view } = useRecord<PostReply>({
    url: circleApi.topicInfo,
    params: { topicid: id },
    paused,
    read: reply => reply.info && { ...reply, info: { ...reply.info, teacherHead: reply.info.like_heads } },
    onLoad: () => tell({ type: 'view' }),
  });
  const info = record?.info;
  const patch = (fields: Partial<WholePost>) => change(now => ({ info: now.info && { ...now.info, ...fields } }));

  const like = () =>
    once(async () => {
      const answer = info && (await likePost(info));
      if (!answer) return;
      const { liked } = answer;
      const head = record?.head ?? answer.head;
      const changes = withLike(info, liked, head);
      patch(changes);
      const { is_like, likenums } = changes;
      tell({ type: liked ? 'link' : 'unlink', is_like, likenums, head });
    });

  const collect = () =>
    once(async () => {
      const collected = info && (await collectPost(info));
      if (collected !== undefined) patch({ is_collect: collected ? 1 : 0 });
    });

  /** Yields the code of the official account, where that has to be followed first. */
  const follow = async (): Promise<string | undefined> => {
    let code: string | undefined;
    await once(async () => {
      if (!info?.customerid) return;
      const follows = isZero(info.subscribe);
      const answer = await subscribe(info.customerid, follows);
      if (!answer) return;
      code = follows ? answer.wx_official_ewm : undefined;
      if (code) return;
      CONST.WToast(followText(follows));
      const subscribed = follows ? 1 : 0;
      patch({ subscribe: subscribed });
      tell({ type: follows ? 'subscribe' : 'unsubscribe', subscribe: subscribed });
    });
    return code;
  };

  /** Yields whether the academy has counted it. */
  const countShare = async (): Promise<boolean> => {
    if (!info || !(await send(circleApi.share, { id: info.id }))) return false;
    patch({ sharenums: wholeNumber(info.sharenums) + 1 });
    tell({ type: 'share' });
    return true;
  };

  return { ...record, id, info, view, once, patch, like, collect, follow, countShare };
}
