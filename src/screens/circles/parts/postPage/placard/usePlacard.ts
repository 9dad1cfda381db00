import { useState } from 'react';

import { CONST } from '@/base/CONST';
import { circleApi } from '@/services/endpoints';
import { getFetch, isOk } from '@/services/request';
import { useBusy } from '@/services/useBusy';

import type { Id } from '@/services/routeTypes';
import type { ReplyRecord } from '@/shared/comments/records';

type Said = Pick<ReplyRecord, 'head' | 'nickname' | 'level_img' | 'content'>;

/** What a placard shows: somebody's words, and the QR code `ewn` of the post that they are about. */
export type PlacardInfo = Said & { ewn?: string };

/**
 * Makes a card of what somebody said about a post, to keep or to send. `Placard` draws it:
 *
 *     const placard = usePlacard();
 *     const talk = useTalk({ …, onShare: to => placard.open(recordOf(to), post.id, post.ewn) });
 *     <Placard placard={placard} />
 */
export function usePlacard() {
  const [placardinfo, setPlacardinfo] = useState<PlacardInfo>();
  const once = useBusy();

  const askForCode = async (topicid: Id) => {
    CONST.WModal(null);
    const reply = await getFetch<{ info?: { ewn?: string } }>(circleApi.getEwnByTopicId, { topicid }, () => {});
    CONST.WModal();
    return isOk(reply) ? { ewn: reply.data?.info?.ewn } : undefined;
  };

  return {
    /** Nothing while there is no card. */
    placardinfo,
    /** Without the post's QR code it is asked for first. */
    open: ({ head, nickname, level_img, content }: Said, topicid: Id, ewn?: string) =>
      once(async () => {
        const code = ewn ? { ewn } : await askForCode(topicid);
        if (code) setPlacardinfo({ head, nickname, level_img, content, ...code });
      }),
    close: () => setPlacardinfo(undefined),
  };
}
