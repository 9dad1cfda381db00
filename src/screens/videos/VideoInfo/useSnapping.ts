import { useEffect, useEffectEvent, useLayoutEffect, useRef } from 'react';
import type { FlatList, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

import { useLatest } from '@/services/useLatest';

import type { PlacedVideo, VideoPages } from '../parts/useVideoPages';

/** Less of the screen than this may belong to other videos than the current one. */
const REST = 0.1;

/** So many videos below the current one are there before anybody turns to them. */
const AHEAD = 2;

/** Which video fills the screen, in a list that snaps from one to the next. `height` is that of a video. */
export function useSnapping(pages: VideoPages, height: number) {
  const list = useRef<FlatList<PlacedVideo>>(null);
  // An earlier page joins the list only under the eyes of who has pulled for it: a list does not hold its place when
  // rows come in front.
  const [{ first, current }, setShown, now] = useLatest({ first: 0, current: 0 });
  const rows = pages.rows.filter(({ place }) => place >= first);

  // A browser follows the row that it has snapped to.
  const hold = useEffectEvent(() =>
    list.current?.scrollToOffset({ offset: (current - first) * height, animated: false }),
  );
  useLayoutEffect(() => hold(), [first, height]);

  /** Also asks again for a page that did not come. */
  const lookAhead = () => {
    if (!pages.at(now().current + AHEAD)) void pages.more('later');
  };
  const reach = useEffectEvent(lookAhead);
  useEffect(() => reach(), [current, rows.length]);

  return {
    list,
    rows,
    current,
    onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      const way = nativeEvent.contentOffset.y / height;
      const index = Math.round(way);
      if (Math.abs(way - index) <= REST && rows[index]) setShown({ first, current: first + index });
    },
    onTouchEnd: lookAhead,
    onRefresh: async () => {
      if (!pages.at(now().first - 1)) await pages.more('earlier');
      const isAtTop = now().current === now().first;
      if (isAtTop) setShown({ first: pages.firstPlace(), current: pages.firstPlace() });
    },
  };
}
