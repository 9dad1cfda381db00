/*
 * Shows a list of pictures in an overlay and turns touches into enlarging, turning and closing.
 * `ImageZoomModal` decides whether anything is shown, `Gallery` follows the fingers, and `Photo`
 * reports a picture's own size once it has loaded. A touch runs through `hold`, `move` and
 * `release`: `hand` keeps what was true when it began, `zoom` the zoom aimed at, and the animated
 * values in `view` and `strip` what is drawn. None of these is React state, so a moving finger
 * causes no re-render.
 */
import { useEffect, useRef, useState } from 'react';
import { Animated, StyleSheet, type GestureResponderEvent, type LayoutChangeEvent } from 'react-native';

import { screenSize } from '@/platform/screen';
import { colors } from '@/base/colors';
import { CONST } from '@/base/CONST';
import { corner } from '@/base/lengths';
import { pictureUrl } from '@/base/mediaUrl';
import { scaleSize } from '@/base/scale';
import { isOne } from '@/base/text';
import { Image } from './Image';
import { Overlay, useEntrance } from './Overlay';
import { Spinner } from './Spinner';
import { Text } from './Text';
import { enlarge, FITTED, settle, turnedTo, type Point, type Size, type Zoom } from './zoom';

type Picture = { url: string };

type Props = {
  isShowImage?: boolean | number | string;
  zoomImages?: Picture[] | null;
  /** The picture shown first. */
  currShowImgIndex?: number;
  /** Called with false when the viewer has closed itself. */
  callBack?: (shown: false) => void;
};

const isSet = (flag: Props['isShowImage']) => flag === true || isOne(flag);

/** Pictures over the whole screen: swiped from one to the next, enlarged by two fingers or two taps, closed by one tap. */
export function ImageZoomModal({ isShowImage, zoomImages, currShowImgIndex = 0, callBack }: Props) {
  // The last flag is remembered so that only a change of it sets `shown`. After closing itself the
  // viewer stays closed while the host still passes the old value; to open it again the host must
  // pass another value first.
  const [given, setGiven] = useState(isShowImage);
  const [shown, setShown] = useState(isSet(isShowImage));
  if (given !== isShowImage) {
    setGiven(isShowImage);
    setShown(isSet(isShowImage));
  }
  if (!shown || !zoomImages?.length) return null;
  const close = () => {
    setShown(false);
    callBack?.(false);
  };
  return (
    <Overlay onClose={close} glides>
      <Gallery key={currShowImgIndex} pictures={zoomImages} first={currShowImgIndex} onClose={close} />
    </Overlay>
  );
}

const SLIDE = 220;
const DOUBLE_TAP = 250;
/** So soon a tap is still of the finger that has opened the viewer. */
const OPENING = 400;
/**
 * In points. A finger that strays less than this from where it came down still makes a tap.
 */
const STILL = 8;
const TAP_ZOOM = 2.5;

type GalleryProps = { pictures: Picture[]; first: number; onClose: () => void };

function Gallery({ pictures, first, onClose }: GalleryProps) {
  // Kept within the list: of three pictures, 7 gives the last one, and a negative or unreadable
  // number the first. An empty list would give -1, but `ImageZoomModal` draws no gallery for one.
  const [index, setIndex] = useState(Math.min(Math.max(Number(first) || 0, 0), pictures.length - 1));
  const [room, setRoom] = useState<Size>(screenSize);
  const way = useEntrance(SLIDE);
  const [openedAt] = useState(Date.now);
  const [strip] = useState(() => new Animated.Value(-index * room.width));
  const [view] = useState(() => ({ scale: new Animated.Value(1), x: new Animated.Value(0), y: new Animated.Value(0) }));
  const sizes = useRef<Record<number, Size>>({});
  const zoom = useRef(FITTED);
  const hand = useRef({ zoom: FITTED, touches: [] as Point[], began: 0, moved: false, drag: 0 });
  const tap = useRef<ReturnType<typeof setTimeout>>(undefined);
  // Without this a pending tap could still call `onClose` after the gallery has gone.
  useEffect(() => () => clearTimeout(tap.current), []);

  // `zoom` takes the end value at once, even while the drawing still glides there, so a touch that
  // begins meanwhile reckons from the end value.
  const show = (next: Zoom, glides = false) => {
    zoom.current = next;
    for (const part of ['scale', 'x', 'y'] as const) {
      if (glides) Animated.timing(view[part], { toValue: next[part], duration: 180, useNativeDriver: false }).start();
      else view[part].setValue(next[part]);
    }
  };
  const inRoom = (wanted: Zoom) => settle(wanted, sizes.current[index] ?? room, room);
  // `view` is shared by all pages, so it is reset before another picture takes it over. With the
  // same index nothing is reset, and the strip just glides back into place.
  const turnTo = (next: number) => {
    if (next !== index) show(FITTED);
    setIndex(next);
    Animated.timing(strip, { toValue: -next * room.width, duration: 200, useNativeDriver: false }).start();
  };
  // At most two fingers, measured from the middle of the room: in a room of 400 by 800, a touch at
  // (300, 400) becomes (100, 0). When the last finger lifts, `touches` is empty and the event
  // itself holds the place.
  const touchesOf = ({ nativeEvent }: GestureResponderEvent): Point[] =>
    (nativeEvent.touches?.length ? nativeEvent.touches : [nativeEvent])
      .slice(0, 2)
      .map(({ locationX, locationY }) => ({ x: locationX - room.width / 2, y: locationY - room.height / 2 }));

  const hold = (event: GestureResponderEvent) => {
    hand.current = {
      zoom: zoom.current,
      touches: touchesOf(event),
      began: event.nativeEvent.timestamp,
      moved: false,
      drag: 0,
    };
  };
  const move = (event: GestureResponderEvent) => {
    const held = hand.current;
    const touches = touchesOf(event);
    if (touches.length !== held.touches.length) {
      // A finger came or went: the picture stays where it is, and goes on from there.
      hand.current = { ...held, zoom: zoom.current, touches, moved: true };
      forgetTap();
      return;
    }
    // Both are compared with the start of the touch, not with the last event, so rounding can't
    // add up. Fingers that go from 100 to 150 points apart give a factor of 1.5.
    const [from, to] = [middleOf(held.touches), middleOf(touches)];
    if (touches.length === 2) {
      show(enlarge(held.zoom, distance(touches) / Math.max(distance(held.touches), 1), from, to));
      return;
    }
    if (!held.moved && Math.hypot(to.x - from.x, to.y - from.y) < STILL) return;
    held.moved = true;
    forgetTap();
    // Suppose the second picture is fitted, the room is 400 wide and the finger goes 60 to the
    // left. If `inRoom` allows no shift, `drag` is -60 and the strip stands at -460 instead of
    // -400.
    const wanted = { ...held.zoom, x: held.zoom.x + to.x - from.x, y: held.zoom.y + to.y - from.y };
    const next = inRoom(wanted);
    show(next);
    // What the picture can't move any more moves the pictures beside it into view.
    held.drag = wanted.x - next.x;
    strip.setValue(held.drag - index * room.width);
  };
  const release = ({ nativeEvent }: GestureResponderEvent) => {
    const { moved, drag, began, touches } = hand.current;
    if (!moved && touches.length === 1) return tapped(touches[0]);
    // If the picture turns, `turnTo` sets the fitted zoom directly, which stops this glide; so it
    // has to come second.
    show(inRoom(zoom.current), true);
    turnTo(turnedTo(index, pictures.length, drag, room.width, nativeEvent.timestamp - began));
  };
  const forgetTap = () => {
    clearTimeout(tap.current);
    tap.current = undefined;
  };
  const tapped = (place: Point) => {
    if (Date.now() - openedAt < OPENING) return;
    // A tap waits to see whether another follows. The second one cancels the close and switches
    // between fitted and enlarged; a finger that starts to drag cancels it too.
    if (tap.current) {
      forgetTap();
      show(zoom.current.scale > 1 ? FITTED : inRoom(enlarge(FITTED, TAP_ZOOM, place)), true);
    } else {
      tap.current = setTimeout(onClose, DOUBLE_TAP);
    }
  };
  const measure = ({ nativeEvent }: LayoutChangeEvent) => {
    const { width, height } = nativeEvent.layout;
    // A layout that changes nothing must not reset the zoom. Otherwise the strip is placed by the
    // new `width`, because `room` still holds the old one until the next render.
    if (width === room.width && height === room.height) return;
    setRoom({ width, height });
    show(FITTED);
    strip.setValue(-index * width);
  };

  // The shift stands before the scale, so `x` and `y` are points of the room and don't grow with
  // the zoom.
  const enlarged = { transform: [{ translateX: view.x }, { translateY: view.y }, { scale: view.scale }] };
  // Only the current picture and its neighbours are mounted. Each page is placed by its own index,
  // so those left out don't move the rest.
  return (
    <Animated.View
      style={[
        styles.ground,
        { transform: [{ translateY: way.interpolate({ inputRange: [0, 1], outputRange: [room.height, 0] }) }] },
      ]}
      accessible
      accessibilityRole="image"
      accessibilityLabel={`图片 ${index + 1}/${pictures.length}`}
      onLayout={measure}
      onStartShouldSetResponder={() => true}
      onResponderGrant={hold}
      onResponderMove={move}
      onResponderRelease={release}
      onResponderTerminate={release}
    >
      <Animated.View style={[styles.strip, { transform: [{ translateX: strip }] }]}>
        {pictures.map(({ url }, i) =>
          Math.abs(i - index) > 1 ? null : (
            <Animated.View key={i} style={[styles.page, room, { left: i * room.width }, i === index && enlarged]}>
              <Photo url={url} onSize={size => (sizes.current[i] = size)} />
            </Animated.View>
          ),
        )}
      </Animated.View>
      {pictures.length > 1 && (
        <Text look="note" color="white" style={styles.count}>{`${index + 1} / ${pictures.length}`}</Text>
      )}
    </Animated.View>
  );
}

const middleOf = (points: Point[]): Point => ({
  x: points.reduce((sum, point) => sum + point.x, 0) / points.length,
  y: points.reduce((sum, point) => sum + point.y, 0) / points.length,
});

/**
 * Needs two points; `move` calls it only when two fingers are down both then and now.
 */
const distance = ([a, b]: Point[]) => Math.hypot(a.x - b.x, a.y - b.y);

function Photo({ url, onSize }: { url: string; onSize: (size: Size) => void }) {
  const [state, setState] = useState<'loading' | 'there' | 'missing'>('loading');
  return (
    <>
      <Image
        source={url && pictureUrl(url)}
        style={StyleSheet.absoluteFill}
        contentFit="contain"
        // In its full size, because it may be enlarged.
        allowDownscaling={false}
        onLoad={({ source }) => {
          // The size goes into a ref of the gallery, where `inRoom` uses it from the next gesture
          // on; until then the room's size stands in.
          onSize({ width: source.width, height: source.height });
          setState('there');
        }}
        onError={() => setState('missing')}
      />
      {state === 'loading' && <Spinner size="large" color={colors.brand} />}
      {state === 'missing' && <Text color="faint">图片加载失败</Text>}
    </>
  );
}

const styles = StyleSheet.create({
  ground: { flex: 1, overflow: 'hidden', backgroundColor: 'rgba(1, 1, 1, 0.9)', userSelect: 'none' },
  // The touched place is told from the edge of the whole screen, so nothing in it may take the touch.
  strip: { flex: 1, pointerEvents: 'none' },
  page: { position: 'absolute', top: 0, justifyContent: 'center', alignItems: 'center' },
  count: {
    position: 'absolute',
    alignSelf: 'center',
    top: CONST.statusheight + scaleSize(20),
    paddingVertical: scaleSize(6),
    paddingHorizontal: scaleSize(24),
    borderRadius: corner.round,
    overflow: 'hidden',
    backgroundColor: colors.shade,
    pointerEvents: 'none',
  },
});
