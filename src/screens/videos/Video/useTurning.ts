import { useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { Animated, Easing, PanResponder } from 'react-native';

import { CONST } from '@/base/CONST';
import { nativeDriver } from '@/platform/animation';
import { useTurnKeys } from '@/platform/keys';
import { useLatest } from '@/services/useLatest';
import { useStable } from '@/services/useStable';
import { useIsCovered } from '@/ui/Overlay';
import { SLIP, turnOf } from './turning';

import type { End, VideoPages } from '../parts/useVideoPages';

const GLIDE = 260;

/**
 * Which video fills the screen, and the finger that turns to others: the picture stays under it, and glides into place
 * when it lets go. A mouse wheel and keys turn, too. `height` is that of a video.
 */
export function useTurning(pages: VideoPages, height: number) {
  const [current, setCurrent, now] = useLatest(0);
  // How far the first one shown has been moved down.
  const [shift] = useState(() => new Animated.Value(0));
  const [releases, setReleases] = useState(0);
  const drag = useRef({ isHeld: false, began: 0, from: 0, slipped: 0, tried: [] as End[] });

  const isCovered = useIsCovered();

  const putInPlace = useEffectEvent(() => shift.setValue(-now() * height));
  // The screen has got another one.
  useLayoutEffect(() => putInPlace(), [height]);

  const glide = () =>
    Animated.timing(shift, {
      toValue: -now() * height,
      duration: GLIDE,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: nativeDriver,
    }).start();

  const show = (place: number) => {
    setCurrent(place);
    glide();
    if (!pages.at(place + 1)) void pages.more('later');
  };
  /** To the video above (-1) or below (1), also when its page has to come first. */
  const turn = async (by: -1 | 0 | 1) => {
    const from = now();
    if (by !== 0 && pages.at(from + by)) return show(from + by);
    glide();
    if (by === 0) return;
    await pages.more(by < 0 ? 'earlier' : 'later');
    // Whoever has turned elsewhere meanwhile, or opened something, stays there.
    if (now() === from && pages.at(from + by) && !drag.current.isHeld && !isCovered()) show(from + by);
  };

  /** Once for each drag: that there is nothing further. */
  const tellEnd = (end: End) => {
    if (drag.current.tried.includes(end)) return;
    drag.current.tried.push(end);
    if (pages.at(now() + (end === 'earlier' ? -1 : 1)) || pages.mayLoad(end)) CONST.CToast();
    else CONST.WToast(end === 'earlier' ? '没有了，可以下滑查看' : '已经是最后一个了!');
  };
  useTurnKeys(by => {
    if (!pages.rows.length || drag.current.isHeld || isCovered()) return;
    drag.current.tried = [];
    tellEnd(by < 0 ? 'earlier' : 'later');
    setReleases(count => count + 1);
    void turn(by);
  });
  const finger = useStable({
    /** Not a press any more. */
    slips: (way: number) => {
      drag.current.slipped = way;
      return pages.rows.length > 0 && Math.abs(way) >= SLIP;
    },
    begins: () => {
      drag.current = { ...drag.current, isHeld: true, began: Date.now(), from: -now() * height, tried: [] };
      // A phone tells a moment later where the glide was.
      shift.stopAnimation(at => {
        drag.current.from = at;
      });
    },
    moves: (moved: number) => {
      const way = drag.current.slipped + moved;
      if (way !== 0) tellEnd(way > 0 ? 'earlier' : 'later');
      shift.setValue(drag.current.from + way);
    },
    letsGo: (moved: number) => {
      drag.current.isHeld = false;
      setReleases(count => count + 1);
      void turn(turnOf(drag.current.slipped + moved, Date.now() - drag.current.began, height));
    },
    isLost: () => {
      drag.current.isHeld = false;
      void turn(0);
    },
  });
  const [responder] = useState(() =>
    PanResponder.create({
      onMoveShouldSetPanResponderCapture: (_, { dy }) => finger.slips(dy),
      onPanResponderGrant: finger.begins,
      onPanResponderMove: (_, { dy }) => finger.moves(dy),
      onPanResponderRelease: (_, { dy }) => finger.letsGo(dy),
      onPanResponderTerminate: finger.isLost,
      onPanResponderTerminationRequest: () => false,
    }),
  );

  return { current, shift, releases, handlers: responder.panHandlers };
}
