import { useRef, useState } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent, ScrollView } from 'react-native';

import { scaleSize } from '@/base/scale';
import { useReturnToEnd } from '@/ui/useReturnToEnd';

export const COVER_HEIGHT = scaleSize(440);
/** Scrolled so far, the title lies beside the back arrow. */
const TITLE_AT_TOP = COVER_HEIGHT - scaleSize(60);
const CHAPTER_PITCH = scaleSize(116);
/** From this chapter on the list is longer than the page. */
const FAR = 5;

/** Moves the course's page. `isPlaying`: its video stays at the top, and the cover is gone. */
export function usePageScroll(isPlaying: boolean) {
  const page = useRef<ScrollView>(null);
  const pageEnd = useRef<() => void>(null);
  const heights = useRef({ title: 0, head: 0 });
  const scrolled = useRef(0);
  // How long the page was when its end came near: each length asks for more once.
  const endedAt = useRef(0);
  const { reachEnd, watchEnd } = useReturnToEnd(() => pageEnd.current?.());
  const isSeeking = useRef(false);
  const [isPastCover, setPastCover] = useState(false);
  const to = (y: number, animated = true) => page.current?.scrollTo({ y, animated });
  const tabTop = () => (isPlaying ? heights.current.head : COVER_HEIGHT);
  return {
    page,
    pageEnd,
    isPastCover,
    onScroll: (event: NativeSyntheticEvent<NativeScrollEvent>) => {
      const { contentOffset, contentSize, layoutMeasurement } = event.nativeEvent;
      scrolled.current = contentOffset.y;
      setPastCover(scrolled.current > TITLE_AT_TOP);
      // Half a screen before the end, so that nobody has to wait there.
      const isNearEnd = contentOffset.y + 1.5 * layoutMeasurement.height >= contentSize.height;
      if (isNearEnd && contentSize.height !== endedAt.current) {
        endedAt.current = contentSize.height;
        reachEnd();
      } else {
        watchEnd(event);
      }
    },
    measure:
      (part: 'title' | 'head') =>
      ({ nativeEvent }: LayoutChangeEvent) => {
        heights.current[part] = nativeEvent.layout.height;
      },
    toTop: () => to(0, false),
    /** The tabs, below the course's name. */
    toSteps: () => to(heights.current.title),
    /** A tab is read from its beginning, however far down the one before it was left. */
    startTab: () => {
      endedAt.current = 0;
      if (scrolled.current > tabTop()) to(tabTop(), false);
    },
    /** The list is longer than the tab before it, so it must be there before the page can move so far. */
    seekChapter: (place: number) => {
      isSeeking.current = place >= FAR;
    },
    showChapter: (place: number) => {
      if (isSeeking.current) to(tabTop() + (place - 2) * CHAPTER_PITCH);
      isSeeking.current = false;
    },
  };
}
