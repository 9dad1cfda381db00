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
  // Nothing is the first one, whichever that is: who pulls an earlier page down sees its first video.
  const [turned, setTurned, now] = useLatest<number | undefined>(undefined);
  const first = pages.rows[0]?.place ?? 0;
  const current = turned ?? first;

  // Rows that came in front, or another height, have moved it away.
  const hold = useEffectEvent(() =>
    list.current?.scrollToOffset({ offset: (current - first) * height, animated: false }),
  );
  useLayoutEffect(() => hold(), [first, height]);

  /** Also asks again for a page that did not come. */
  const lookAhead = () => {
    if (!pages.at((now() ?? first) + AHEAD)) void pages.more('later');
  };
  const reach = useEffectEvent(lookAhead);
  useEffect(() => reach(), [current, pages.rows.length]);

  return {
    list,
    current,
    onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      const way = nativeEvent.contentOffset.y / height;
      const index = Math.round(way);
      if (Math.abs(way - index) <= REST && pages.rows[index]) setTurned(index > 0 ? first + index : undefined);
    },
    onTouchEnd: lookAhead,
    onRefresh: () => void pages.more('earlier'),
  };
}
