import { useState } from 'react';

import { CONST } from '@/base/CONST';
import { mallApi } from '@/services/endpoints';
import { getFetch, isOk } from '@/services/request';
import { useBusy } from '@/services/useBusy';

import type { Id } from '@/services/routeTypes';
import type { ShortVideo } from './records';

/** What the academy puts on the card of a video. */
export type ShareData = { title?: string; sub_title?: string; qrcode?: string; head?: string; nickname?: string };

export type SharedVideo = { video: ShortVideo; told: ShareData; isShow: boolean };

/** Handing a short video to friends; `VideoCard` draws it. `type` is the label by which it was found. */
export function useVideoShare(type?: Id) {
  const once = useBusy();
  const [shared, setShared] = useState<SharedVideo>();
  return {
    shared,
    /** `page` is where the academy's list has it. */
    share: (video: ShortVideo, page: number) =>
      void once(async () => {
        const fields = { id: video.id, page, pagesize: CONST.global.pagesize, label_id: type ?? '' };
        await getFetch<unknown, { video?: ShareData }>(mallApi.getVideoDetail, fields, reply => {
          if (isOk(reply)) setShared({ video, told: reply.video ?? {}, isShow: true });
        });
      }),
    close: () => setShared(last => last && { ...last, isShow: false }),
  };
}

export type VideoShare = ReturnType<typeof useVideoShare>;
