/*
 * Shows pictures at the full width of the screen, a single one plainly and several in a pager with
 * a counter. `useHeights` measures them in the background and gives a height for each; the pager
 * takes that of the current page, so it grows and shrinks while paging.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { CONST } from '@/base/CONST';
import { corner, margin } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { pictureSize } from '@/platform/pictureSize';
import { Image } from '@/ui/Image';
import { Pager } from '@/ui/Pager';
import { Text } from '@/ui/Text';

/** How high each picture is at the width of the screen. It is a square until that is known. */
function useHeights(pictures: string[]) {
  // Kept by picture, not by place, so a height stays right when the order changes.
  const [heights, setHeights] = useState<Record<string, number>>({});
  // A text compares by value: a new array with the same pictures does not start the measuring
  // again.
  const all = pictures.join('\n');
  useEffect(() => {
    let there = true;
    // Splitting an empty text would give one empty picture, hence the check.
    for (const picture of all ? all.split('\n') : []) {
      const measured = ({ width, height }: { width: number; height: number }) => {
        // Drops answers that arrive after the clean-up, and sizes of 0, which would give no usable
        // height.
        if (!there || !width || !height) return;
        // On a screen 375 wide, a picture of 750 × 1000 becomes 500 high. The updater form keeps
        // heights that other pictures have added meanwhile.
        setHeights(known => ({ ...known, [picture]: Math.floor((CONST.width / width) * height) }));
      };
      // A picture that cannot be measured simply stays square.
      pictureSize(picture).then(measured, () => {});
    }
    return () => {
      there = false;
    };
  }, [all]);
  return (picture: string) => heights[picture] ?? CONST.width;
}

/** The pictures of a product, as high as the one that is shown. */
export function Gallery({ pictures }: { pictures: string[] }) {
  const [page, setPage] = useState(0);
  const heightOf = useHeights(pictures);
  const draw = (picture: string) => (
    <Image source={picture} style={[styles.picture, { height: heightOf(picture) }]} contentFit="cover" />
  );
  // An empty list draws nothing.
  if (pictures.length < 2) return pictures.map(picture => <View key={picture}>{draw(picture)}</View>);
  return (
    <View>
      <Pager pages={pictures} onPage={setPage} style={{ height: heightOf(pictures[page]) }}>
        {draw}
      </Pager>
      <View style={styles.counter}>
        <Text look="note" color="white">{`${page + 1}/${pictures.length}`}</Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  picture: { width: CONST.width, backgroundColor: colors.sand },
  counter: {
    position: 'absolute',
    right: margin,
    bottom: scaleSize(24),
    paddingHorizontal: scaleSize(20),
    paddingVertical: scaleSize(4),
    borderRadius: corner.round,
    backgroundColor: colors.shade,
  },
});
