import { useEffect, useRef, useState, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { CONST } from '@/base/CONST';
import { scaleSize } from '@/base/scale';
import { rests } from '@/platform/animation';
import { covered, useKeyFocus } from '@/platform/focus';
import { useMouseDrag } from '@/platform/mouseDrag';

type Props<Page> = {
  pages: Page[];
  height: number;
  /** The dots stand at the very edge; else higher, above what lies over the pages there. */
  onLight?: boolean;
  /** The page that is shown at first. */
  first?: number;
  /** Only a finger turns the pages. */
  still?: boolean;
  /** More than half of another page can be seen. */
  onPage?: (index: number) => void;
  children: (page: Page, index: number) => ReactNode;
};

const WIDTH = CONST.width;
const PAUSE = 4000;

/** Pages that turn by themselves and go round without end. A finger on them holds them still. */
export function Carousel<Page>({ pages, height, first = 0, still = false, onPage, children, ...props }: Props<Page>) {
  const strip = useRef<ScrollView>(null);
  const [current, setCurrent] = useState(first);
  const [isTouched, setTouched] = useState(false);
  // Android takes the touch away when the pages begin to follow the finger, which still holds them.
  const [isDragged, setDragged] = useState(false);
  const box = useRef<View>(null);
  const isInUse = useKeyFocus(box);
  const held = isTouched || isDragged || isInUse || rests();
  useMouseDrag(strip, setTouched);
  const round = pages.length > 1;
  // To go round, a copy of the last page stands before the first, and one of the first behind the last. When a copy
  // is reached, the strip jumps to the original.
  const shown = round ? [pages[pages.length - 1], ...pages, pages[0]] : pages;
  const start = round ? first + 1 : 0;
  const place = useRef(start);

  const turn = (to: number, animated: boolean) => {
    place.current = to;
    strip.current?.scrollTo({ x: to * WIDTH, animated });
  };

  useEffect(() => {
    if (!round || held || still) return;
    // While it is covered it does not scroll, but the timer goes on: `place` must not run past the last page.
    const timer = setInterval(() => turn((place.current % (pages.length + 1)) + 1, true), PAUSE);
    return () => clearInterval(timer);
  }, [round, held, still, pages.length]);

  const moved = (x: number) => {
    const at = Math.round(x / WIDTH);
    const page = round ? (at - 1 + pages.length) % pages.length : at;
    setCurrent(page);
    if (page !== current) onPage?.(page);
    if (Math.abs(x - at * WIDTH) > 1) return;
    place.current = at;
    if (round && at === 0) turn(pages.length, false);
    if (round && at === pages.length + 1) turn(1, false);
  };

  return (
    <View ref={box} style={{ height }}>
      <ScrollView
        ref={strip}
        horizontal
        pagingEnabled
        tabIndex={still ? 0 : undefined}
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        contentOffset={{ x: start * WIDTH, y: 0 }}
        onLayout={() => turn(place.current, false)}
        onScroll={event => moved(event.nativeEvent.contentOffset.x)}
        onTouchStart={() => setTouched(true)}
        onTouchEnd={() => setTouched(false)}
        onTouchCancel={() => setTouched(false)}
        onScrollBeginDrag={() => setDragged(true)}
        onScrollEndDrag={() => setDragged(false)}
      >
        {shown.map((page, i) => (
          <View key={i} style={{ width: WIDTH, height }} {...covered(round && (i === 0 || i > pages.length))}>
            {children(page, i)}
          </View>
        ))}
      </ScrollView>
      <View style={[styles.dots, props.onLight && styles.low]} pointerEvents="none">
        {pages.map((_, i) => (
          <View key={i} style={[styles.dot, props.onLight && styles.off, i === current && styles.on]} />
        ))}
      </View>
    </View>
  );
}

const DOT = scaleSize(14);

const styles = StyleSheet.create({
  dots: { position: 'absolute', bottom: scaleSize(28 + 34), alignSelf: 'center', flexDirection: 'row', gap: DOT },
  dot: { width: DOT, height: DOT, borderRadius: DOT / 2, backgroundColor: 'rgba(255,255,255,0.85)' },
  low: { bottom: scaleSize(12) },
  off: { backgroundColor: colors.edge },
  on: { backgroundColor: colors.brand },
});
