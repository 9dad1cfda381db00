import { useEffect, useEffectEvent, useState } from 'react';

import { CONST } from '@/base/CONST';
import { mallApi } from '@/services/endpoints';
import { getFetch, isOk } from '@/services/request';
import { useLatest } from '@/services/useLatest';
import { useIsCovered } from '@/ui/Overlay';

import type { Id } from '@/services/routeTypes';
import type { ShortVideo } from './records';

/** What the academy puts on the card of a video. */
export type ShareData = { title?: string; sub_title?: string; qrcode?: string; head?: string; nickname?: string };

export type SharedVideo = { video: ShortVideo; told: ShareData; isShow: boolean };

/**
 * Handing a short video to friends; `VideoCard` draws it. `current` is the place of the one that fills the screen,
 * `type` the label by which it was found.
 */
export function useVideoShare(current: number, type?: Id) {
  const isCovered = useIsCovered();
  const [shared, setShared] = useState<SharedVideo>();
  const [asked, setAsked, askedNow] = useLatest<ShortVideo | undefined>(undefined);
  // Whoever turns to another video has given the card up.
  const giveUp = useEffectEvent(() => askedNow() && setAsked(undefined));
  useEffect(() => void giveUp(), [current]);

  const share = async (video: ShortVideo, page: number) => {
    if (askedNow()) return;
    setAsked(video);
    const fields = { id: video.id, page, pagesize: CONST.global.pagesize, label_id: type ?? '' };
    // Its callback tells why the academy refuses.
    const reply = await getFetch<unknown, { video?: ShareData }>(mallApi.getVideoDetail, fields, () => {});
    if (askedNow() !== video) return;
    setAsked(undefined);
    // Nor does it open over what somebody has opened meanwhile.
    if (isOk(reply) && !isCovered()) setShared({ video, told: reply.video ?? {}, isShow: true });
  };
  return {
    shared,
    /** The card of the current video is on its way. */
    isAsked: !!asked,
    /** `page` is where the academy's list has it. */
    share: (video: ShortVideo, page: number) => void share(video, page),
    close: () => setShared(last => last && { ...last, isShow: false }),
  };
}

export type VideoShare = ReturnType<typeof useVideoShare>;
