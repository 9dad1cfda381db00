/*
 * Adds pull-to-refresh to a scrolling view in the browser. `watchPulls` turns a drag into a
 * distance and reports it to the component, which moves the content down and shows a spinner in
 * the gap. On release the component decides whether the distance is enough to call `onRefresh`;
 * the parent answers through `refreshing`, which holds the gap open.
 */
import { useEffect, useEffectEvent, useRef, useState, type ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native';

type Props = {
  refreshing: boolean;
  onRefresh?: () => void;
  title?: string;
  /** A scrolling view hands itself over as the child. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
};

/**
 * The pull that asks for a refresh, and the height of the gap while one runs.
 */
const REST = 56;

/** Pulling a list down at its top, by finger or mouse, as a phone does it. */
export function RefreshControl({ refreshing, onRefresh, title, children, style }: Props) {
  const frame = useRef<View>(null);
  const [pulled, setPulled] = useState(0);
  // The listeners are attached once, at mount; as an effect event this still reads the latest
  // `refreshing` and `onRefresh`.
  const release = useEffectEvent((distance: number) => {
    if (distance >= REST && !refreshing) onRefresh?.();
  });

  useEffect(() => {
    const element = frame.current as unknown as HTMLElement;
    return watchPulls(element, setPulled, distance => release(distance));
  }, []);

  const offset = Math.max(pulled, refreshing ? REST : 0);
  return (
    <View ref={frame} style={[style, styles.frame]}>
      {offset > 0 && (
        <View style={[styles.sign, { height: offset }]}>
          <ActivityIndicator
            animating={refreshing || pulled >= REST}
            hidesWhenStopped={false}
            color="#E9AE00"
            accessibilityLabel="刷新"
          />
          {title ? <Text style={styles.title}>{title}</Text> : null}
        </View>
      )}
      <View style={[styles.content, { transform: [{ translateY: offset }] }, pulled === 0 && styles.settle]}>
        {children}
      </View>
    </View>
  );
}

function watchPulls(frame: HTMLElement, moved: (distance: number) => void, released: (distance: number) => void) {
  let start: number | undefined;
  let distance = 0;
  const atTop = (target: EventTarget | null) => {
    // One scrolled element between the touched one and the frame is enough: the drag then belongs
    // to that list.
    for (let node = target as HTMLElement | null; node && node !== frame; node = node.parentElement) {
      if (node.scrollTop > 0) return false;
    }
    return true;
  };
  const begin = (event: Event, y: number) => {
    start = atTop(event.target) ? y : undefined;
    distance = 0;
  };
  const move = (event: Event, y: number) => {
    if (start === undefined) return;
    // The content follows at half the finger's way: 112 pixels give 56, just enough to refresh,
    // and 180 or more give 90.
    distance = Math.min((y - start) / 2, 90);
    if (distance <= 0) return;
    // Keeps the browser from scrolling by the same drag, which a passive listener couldn't do.
    if (event.cancelable) event.preventDefault();
    moved(distance);
  };
  const end = () => {
    if (start !== undefined && distance > 0) {
      released(distance);
      moved(0);
    }
    start = undefined;
  };
  // The mouse is followed on the window, so a drag may leave the frame. Removal goes through the
  // same list because it needs the identical functions.
  const listeners: [EventTarget, string, (event: any) => void][] = [
    [frame, 'touchstart', event => begin(event, event.touches[0].clientY)],
    [frame, 'touchmove', event => move(event, event.touches[0].clientY)],
    [frame, 'touchend', end],
    [frame, 'touchcancel', end],
    [frame, 'mousedown', event => begin(event, event.clientY)],
    [window, 'mousemove', event => move(event, event.clientY)],
    [window, 'mouseup', end],
  ];
  for (const [target, type, listener] of listeners) target.addEventListener(type, listener, { passive: false });
  return () => {
    for (const [target, type, listener] of listeners) target.removeEventListener(type, listener);
  };
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  content: { flex: 1 },
  settle: { transitionProperty: 'transform', transitionDuration: '160ms' } as object,
  sign: { position: 'absolute', top: 0, left: 0, right: 0, alignItems: 'center', justifyContent: 'center' },
  title: { marginTop: 2, fontSize: 12, color: '#6B6B6B' },
});
