import { CommentSheet } from '@/shared/comments/CommentSheet';
import { postTalk } from '@/shared/comments/postTalk';
import { TalkOverlays } from '@/shared/comments/TalkOverlays';
import { useTalk, type TalkOptions } from '@/shared/comments/useTalk';
import { circleStaff } from '@/shared/people/roles';

import type { Id } from '@/services/routeTypes';
import type { CommentRecord } from '@/shared/comments/records';

type Host = Pick<TalkOptions, 'gated' | 'onShare' | 'onChange' | 'onModerated' | 'onUser'>;

type Props = Host & {
  topicid: Id;
  /** The viewer's role in the circle. */
  user_type?: Id;
  /** Shows all replies to this comment, in place of all comments. */
  comment?: CommentRecord;
  /** See `reportTypes`; without it nothing can be reported. */
  reportType?: number;
  hide: () => void;
};

/**
 * All comments on a post, or all replies to one of them, over the page that shows it. It is there as long
 * as it is open, so it always opens with what is new:
 *
 *     {open && <PostComments topicid={open.id} user_type={user_type} hide={() => setOpen(undefined)} />}
 */
export function PostComments({ topicid, user_type, comment, reportType, hide, ...host }: Props) {
  const talk = useTalk({
    ...host,
    source: postTalk(topicid, reportType),
    of: topicid,
    paused: !!comment,
    opened: comment,
    rights: () => ({ pin: circleStaff(user_type).pins }),
    look: { selectable: !!host.onShare },
  });
  return (
    <>
      <CommentSheet talk={talk} isShow={!comment} hide={hide} />
      <TalkOverlays talk={comment ? { ...talk, closeReplies: hide } : talk} />
    </>
  );
}
