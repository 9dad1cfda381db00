import { useEffect, useEffectEvent, useLayoutEffect, useRef } from 'react';
import { useIsFocused } from '@react-navigation/native';
import type { FlatList, GestureResponderEvent, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

import { useTurnKeys } from '@/platform/keys';
import { tellPlace } from '@/platform/listPlace';
import { useLatest } from '@/services/useLatest';
import { useIsCovered } from '@/ui/Overlay';

import type { PlacedVideo, VideoPages } from '../parts/useVideoPages';

/** Less of the screen than this may belong to other videos than the current one. */
const REST = 0.1;

/** So many videos below the current one are there before anybody turns to them. */
const AHEAD = 2;

/** Points that a finger moves up when it wants the next video, and not to press something. */
const SWIPE = 20;

/** Which video fills the screen, in a list that snaps from one to the next. `height` is that of a video. */
export function useSnapping(pages: VideoPages, height: number, isOnSide: boolean) {
  const list = useRef<FlatList<PlacedVideo>>(null);
  const isCovered = useIsCovered();
  const isInFront = useIsFocused();
  const touchedAt = useRef(0);
  /** So many videos the list has been moved down from its first one. */
  const way = useRef(0);
  // An earlier page joins the list only under the eyes of who has pulled for it: a list does not hold its place when
  // rows come in front.
  const [{ first, current }, setShown, now] = useLatest({ first: 0, current: 0 });
  const rows = pages.rows.filter(({ place }) => place >= first);

  // A browser follows the row that it has snapped to.
  const hold = useEffectEvent(() => {
    if (!isInFront) return;
    list.current?.scrollToOffset({ offset: (current - first) * height, animated: false });
    tellPlace(list.current);
  });
  useLayoutEffect(() => hold(), [first, height, isOnSide, isInFront]);

  const turnTo = (index: number) => {
    if (rows[index] && first + index !== now().current) setShown({ first, current: first + index });
  };
  // Whoever opens something from a video that is coming to rest finds that one again.
  const comeToRest = useEffectEvent(() => turnTo(Math.round(way.current)));
  useLayoutEffect(() => {
    if (!isInFront) comeToRest();
  }, [isInFront]);

  const lookAhead = () => {
    if (!pages.at(now().current + AHEAD)) void pages.more('later');
  };
  const reach = useEffectEvent(lookAhead);
  useTurnKeys(by => {
    if (isCovered()) return;
    const next = now().current - now().first + by;
    if (rows[next]) list.current?.scrollToOffset({ offset: next * height, animated: true });
    else if (by > 0) lookAhead();
  }, false);
  useEffect(() => reach(), [current, rows.length]);

  return {
    list,
    rows,
    current,
    onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      // In a browser a covered list has no size, and tells of its beginning.
      if (isOnSide || !nativeEvent.layoutMeasurement.height) return;
      way.current = nativeEvent.contentOffset.y / height;
      const index = Math.round(way.current);
      if (Math.abs(way.current - index) <= REST) turnTo(index);
    },
    // Where the list has come to its end, a finger asks again for a page that did not come. A list that moves takes the
    // finger over, and tells of its end itself; one that can't move any more may leave it here.
    onScrollEndDrag: lookAhead,
    onTouchStart: ({ nativeEvent }: GestureResponderEvent) => {
      touchedAt.current = nativeEvent.pageY;
    },
    onTouchEnd: ({ nativeEvent }: GestureResponderEvent) => {
      if (touchedAt.current - nativeEvent.pageY > SWIPE) lookAhead();
    },
    onRefresh: async () => {
      if (!pages.at(now().first - 1)) await pages.more('earlier');
      // Whoever has turned on meanwhile, or opened something, stays there.
      if (now().current === now().first && !isCovered())
        setShown({ first: pages.firstPlace(), current: pages.firstPlace() });
    },
  };
}
