import { useState } from 'react';

import { CONST } from '@/base/CONST';
import { margin } from '@/base/lengths';
import { pictureUrl } from '@/base/mediaUrl';
import { isOne } from '@/base/text';
import { pictureSize } from '@/platform/pictureSize';
import { circleApi } from '@/services/endpoints';
import { useRecord } from '@/services/useRecord';

import type { ApiReply } from '@/services/request';
import type { Id } from '@/services/routeTypes';

/** `ad_target` is the picture of the group's QR code. */
type Banner = { img_path?: string; ad_target?: string };
type Beside = { is_show?: Id; banner?: Banner[] };

/** A picture below talks about cases, with its size in points. */
export type GroupPicture = { pic: string; width: number; height: number };

/** The way into the group that talks about cases: a picture below each such talk, and the code that it opens. */
export function useCaseGroup() {
  const [picture, setPicture] = useState<GroupPicture>();
  const { record } = useRecord<unknown, Beside>({
    url: circleApi.getBannerByNoPay,
    read: (_, reply) => reply as ApiReply & Beside,
    onLoad: ({ is_show, banner }) => {
      const path = banner?.[0]?.img_path;
      if (!isOne(is_show) || !path) return;
      const pic = pictureUrl(path);
      const width = CONST.width - 2 * margin;
      pictureSize(pic).then(
        size => setPicture({ pic, width, height: Math.floor((width / size.width) * size.height) }),
        () => {},
      );
    },
  });
  return { pisshow: record?.is_show, picture, code: record?.banner?.[0]?.ad_target };
}
