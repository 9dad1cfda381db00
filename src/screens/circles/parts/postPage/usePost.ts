import { circleApi } from '@/services/endpoints';
import { emit, useAppEvent, type PostChange } from '@/services/events';
import { send } from '@/services/request';
import { useBusy } from '@/services/useBusy';
import { useRecord } from '@/services/useRecord';
import { collectPost, followAuthor, likePost } from '@/shared/posts/actions';
import { afterChange } from '@/shared/posts/changes';
import { readPost, type LikeHead, type TopicRecord } from '@/shared/posts/post';

import type { Id } from '@/services/routeTypes';

/** A post on its own page. */
export type WholePost = TopicRecord & {
  /** A figure, with or without its unit behind it. */
  viewnums?: Id;
  /** The picture of a QR code that leads to the post. */
  ewn?: string;
};

/** The circle in which a post stands. */
export type CircleOfPost = { tid?: Id; img?: string; title?: string; topic_num?: Id; view_num?: Id };

type PostReply = {
  /** Its author and who likes it have other names here than in the lists. */
  info?: WholePost & { customerid?: Id; like_heads?: LikeHead[] };
  /** The viewer's role in the circle, and picture. */
  user_type?: Id;
  head?: string;
  circle?: CircleOfPost;
};

const readReply = (reply: PostReply): PostReply | undefined => {
  const { info } = reply;
  return info && { ...reply, info: readPost({ ...info, cid: info.customerid, teacherHead: info.like_heads }) };
};

/** One post and what its reader does with it. Every list that shows it hears of everything. */
export function usePost(id: Id, { paused = false } = {}) {
  const once = useBusy();
  const { record, change, view } = useRecord<PostReply>({
    url: circleApi.topicInfo,
    params: { topicid: id },
    paused,
    read: readReply,
    onLoad: () => emit('changeCkSocial', { topicid: id, type: 'view' }),
  });
  const info = record?.info;

  // The page changes by what it tells itself, and by what is done to the post on other screens.
  useAppEvent('changeCkSocial', told => change(now => ({ info: now.info && afterChange(now.info, told, id) })));
  const tell = (told?: PostChange) => told && emit('changeCkSocial', { ...told, topicid: id });

  return {
    ...record,
    id,
    info,
    view,
    tell,
    like: () => once(async () => info && tell(await likePost(info, record?.head)), { of: 'like' }),
    collect: () => once(async () => info && tell(await collectPost(info)), { of: 'collect' }),
    /** Yields the code of the official account, where that has to be followed first. */
    follow: async (): Promise<string | undefined> => {
      let code: string | undefined;
      await once(
        async () => {
          if (info) ({ code } = await followAuthor(info));
        },
        { of: 'follow' },
      );
      return code;
    },
    // Both go to `useTalk`.
    onCommented: () => tell({ type: 'comment' }),
    onCounted: (comments: number) => tell({ comments }),
    /** Yields whether the academy has counted it. */
    countShare: async (): Promise<boolean> => {
      if (!info || !(await send(circleApi.share, { id: info.id }))) return false;
      tell({ type: 'share' });
      return true;
    },
  };
}
