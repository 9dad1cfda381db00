import { useState } from 'react';

import { wholeNumber } from '@/base/text';
import { useScreenSize } from '@/platform/screen';
import { push } from '@/services/navigation';
import { CommentSheet } from '@/shared/comments/CommentSheet';
import { TalkOverlays } from '@/shared/comments/TalkOverlays';
import { useTalk } from '@/shared/comments/useTalk';
import { videoStaff } from '@/shared/people/roles';
import { videoTalk } from './videoTalk';

import type { Change } from '@/services/records';
import type { Id } from '@/services/routeTypes';
import type { ShortVideo } from './records';

type Props = {
  videoId: Id;
  /** Where the strip of video ends above them, in points from the top of the screen. */
  top: number;
  hide: () => void;
  /** Halts the video, or lets it go on. */
  onToggle: () => void;
  /** Gives the video its number of comments: with every page, and as soon as a new one has arrived. */
  change: (fields: Change<ShortVideo>) => void;
};

type Page = { count?: { all_num?: Id }; data?: { user_type?: Id } };

/** What people say about a short video, below the video that plays on. */
export function VComment({ videoId, top, hide, onToggle, change }: Props) {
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
      change({ commentnums: wholeNumber(count?.all_num) });
    },
    onCommented: () => change(({ commentnums }) => ({ commentnums: wholeNumber(commentnums) + 1 })),
    onUser: customerId => {
      if (talk.open) talk.closeReplies();
      else hide();
      push('MainCenter', { customerId });
    },
  });
  const title = talk.comments.view.hasStarted ? `评论 (${comments})` : '评论';
  return (
    <>
      <CommentSheet
        talk={talk}
        isShow
        hide={hide}
        title={title}
        height={height - top}
        outside={{ label: '播放或暂停', onPress: onToggle }}
      />
      <TalkOverlays talk={talk} />
    </>
  );
}
