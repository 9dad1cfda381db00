import { useState } from 'react';

import { wholeNumber } from '@/base/text';
import { useScreenSize } from '@/platform/screen';
import { push } from '@/services/navigation';
import { CommentSheet } from '@/shared/comments/CommentSheet';
import { TalkOverlays } from '@/shared/comments/TalkOverlays';
import { useTalk } from '@/shared/comments/useTalk';
import { videoStaff } from '@/shared/people/roles';
import { videoTalk } from './videoTalk';

import type { Id } from '@/services/routeTypes';

type Props = {
  videoId: Id;
  /** Where the strip of video ends above them, in points from the top of the screen. */
  top: number;
  hide: () => void;
  /** Hears with every page how many comments there are. */
  onCount: (comments: number) => void;
};

type Page = { count?: { all_num?: Id }; data?: { user_type?: Id } };

/** What people say about a short video, below the video that plays on. */
export function VComment({ videoId, top, hide, onCount }: Props) {
  const { height } = useScreenSize();
  const [comments, setComments] = useState(0);
  const [role, setRole] = useState<Id>();
  const staff = videoStaff(role);
  const talk = useTalk({
    source: videoTalk(videoId),
    of: videoId,
    gated: false,
    look: { overVideo: true, repliedFirst: true },
    rights: () => ({ pin: staff.pins, remove: staff.removes, aboveReplies: true }),
    onPage: ({ count, data }: Page) => {
      setComments(wholeNumber(count?.all_num));
      setRole(data?.user_type);
      onCount(wholeNumber(count?.all_num));
    },
    onUser: customerId => {
      if (talk.open) talk.closeReplies();
      else hide();
      push('MainCenter', { customerId });
    },
  });
  return (
    <>
      <CommentSheet talk={talk} isShow hide={hide} title={`评论 (${comments})`} height={height - top} />
      <TalkOverlays talk={talk} />
    </>
  );
}
