/*
 * Lays a veil over the screen while `placard.placardinfo` is set, with one sideways page for each
 * entry of `looks`, a row of dots and a panel for sharing or saving. Pages, dots and `posters` go
 * by the same index, and `current` holds the one that is chosen. Swipes reach it through `moved`
 * and dots through `choose`; `withPicture` then takes the picture of that poster alone. Closing
 * clears `placardinfo`, which unmounts `Open`, so the next card starts at the first style again.
 */
import { useRef, useState } from 'react';
import { Animated, Pressable, ScrollView, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { CONST, wxAllowed } from '@/base/CONST';
import { corner } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { useBottomBarHeight } from '@/platform/screen';
import { saveFile } from '@/services/albumSave';
import { withMediaPermission } from '@/services/MsgInfo';
import { asFile, shareImage } from '@/services/share';
import { useBusy } from '@/services/useBusy';
import { ShownPoster } from '@/shared/sharing/Poster';
import { SharePanel } from '@/shared/sharing/SharePanel';
import { takePicture } from '@/shared/sharing/takePicture';
import { Overlay, useEntrance } from '@/ui/Overlay';
import { Card } from './Card';
import { placard as looks } from './styles';

import type { PlacardInfo, usePlacard } from './usePlacard';

/** Over the whole screen: a card in six styles to choose from, and the ways in which it leaves the app. */
export const Placard = ({ placard }: { placard: ReturnType<typeof usePlacard> }) =>
  placard.placardinfo ? (
    <Overlay onClose={placard.close} glides>
      <Open info={placard.placardinfo} onClose={placard.close} />
    </Overlay>
  ) : null;

const FADE = 160;
/**
 * Read once, when the module loads. Paging stops at multiples of the scroll view's own width, so
 * this has to match that width, or `moved` and `scrollTo` would drift further off with each page.
 */
const WIDTH = CONST.width;

/** A page counts as shown once it covers so much of the screen. */
const COVERS = 0.6;

function Open({ info, onClose }: { info: PlacardInfo; onClose: () => void }) {
  const opacity = useEntrance(FADE);
  const bottomBar = useBottomBarHeight();
  const pages = useRef<ScrollView>(null);
  const [current, setCurrent] = useState(0);
  // Made once by the initializer and kept while `Open` is mounted: the object that `Card` gets for
  // a page must be the same one that `takePicture` is given later.
  const [posters] = useState(() => looks.map(() => new ShownPoster()));
  // The page that a pressed dot is on its way to: those in between don't count.
  const aim = useRef<number>(undefined);
  const once = useBusy();

  // Runs on each scroll event. With a width of 400, x = 150 gives 0.375, near enough to page 0; x
  // = 180 gives 0.45, which is too far from either page and changes nothing; x = 250 gives 0.625,
  // which is 0.375 short of page 1 and chooses it.
  const moved = (x: number) => {
    const page = Math.round(x / WIDTH);
    if (Math.abs(x / WIDTH - page) > 1 - COVERS) return;
    // After a press on the fifth dot from the first page, pages 1 to 3 pass by unheard and page 4
    // ends the wait. A finger on the pages clears `aim` too, since the scroll may then never
    // arrive there.
    if (aim.current !== undefined && aim.current !== page) return;
    aim.current = undefined;
    setCurrent(page);
  };
  const choose = (page: number) => {
    // Without a way to go there may be no scroll event, and an `aim` set here would wait for one.
    if (page === current) return;
    // Set before the scroll starts, so that its first events already find it.
    aim.current = page;
    pages.current?.scrollTo({ x: page * WIDTH, animated: true });
    // The dot and the poster to be pictured change at once, not when the scroll arrives.
    setCurrent(page);
  };

  /** Every press takes a new picture, so it is always the card that is on the screen. */
  const withPicture = (use: (file: string) => unknown) =>
    once(async () => {
      const file = await takePicture(posters[current]);
      // Without a file nothing is shared or saved. The wait keeps the task given to `once` open
      // until a promise from `use` has settled.
      if (file) await use(file);
    });

  // All cards are mounted together, so the chosen poster has its card even while the pages still
  // move. Each page scrolls up and down by itself, for cards taller than the room above the dots.
  return (
    <Animated.View style={[styles.veil, { opacity }]}>
      <ScrollView
        ref={pages}
        style={styles.pages}
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={event => moved(event.nativeEvent.contentOffset.x)}
        onTouchStart={() => (aim.current = undefined)}
      >
        {looks.map((look, page) => (
          <ScrollView
            key={look.dot}
            style={styles.page}
            contentContainerStyle={styles.middle}
            showsVerticalScrollIndicator={false}
            aria-hidden={page !== current}
          >
            <Card info={info} look={look} poster={posters[page]} />
          </ScrollView>
        ))}
      </ScrollView>
      <View style={styles.dots} accessibilityRole="radiogroup">
        {looks.map(({ dot }, page) => (
          <Pressable
            key={dot}
            style={styles.choice}
            onPress={() => choose(page)}
            hitSlop={{ top: 12, bottom: 12 }}
            accessibilityRole="radio"
            aria-checked={page === current}
            accessibilityLabel={`样式${page + 1}`}
          >
            <View style={page === current && styles.ring}>
              <View style={[styles.dot, page === current && styles.large, { backgroundColor: dot }]} />
            </View>
          </Pressable>
        ))}
      </View>
      <View style={[styles.panel, { paddingBottom: bottomBar }]}>
        <SharePanel
          title={wxAllowed() ? '分享图片至' : '保存'}
          onShare={platform => withPicture(file => shareImage(platform, file))}
          onSave={() => withPicture(file => withMediaPermission(() => saveFile(asFile(file))))}
          onCancel={onClose}
        />
      </View>
    </Animated.View>
  );
}

/**
 * The chosen dot with its ring takes 22 + 2 × (4 + 3) = 36 units, which fits into the fixed 56 by
 * 44 of `choice`, so the row keeps its place when the choice changes.
 */
const styles = StyleSheet.create({
  veil: { flex: 1, paddingTop: CONST.statusheight, backgroundColor: 'rgba(0,0,0,0.68)' },
  pages: { flex: 1 },
  page: { width: WIDTH },
  middle: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', paddingVertical: scaleSize(32) },
  dots: {
    alignSelf: 'center',
    flexDirection: 'row',
    marginVertical: scaleSize(20),
    paddingVertical: scaleSize(8),
    paddingHorizontal: scaleSize(20),
    borderRadius: corner.round,
    backgroundColor: colors.white,
  },
  choice: { width: scaleSize(56), height: scaleSize(44), alignItems: 'center', justifyContent: 'center' },
  ring: { padding: scaleSize(4), borderWidth: scaleSize(3), borderRadius: corner.round, borderColor: '#EEB90C' },
  dot: { width: scaleSize(16), height: scaleSize(16), borderRadius: corner.round },
  large: { width: scaleSize(22), height: scaleSize(22) },
  panel: {
    borderTopLeftRadius: corner.large,
    borderTopRightRadius: corner.large,
    backgroundColor: colors.white,
  },
});
