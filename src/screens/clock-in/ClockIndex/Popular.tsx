/*
 * Lays out backgrounds as two columns of equal height and sends a press on one of them to
 * `onEdit`. `Popular` deals the list out by place, even places to the left and odd ones to the
 * right, and sets a `MoreTile` at the top and bottom of the right column. A `Tile` hands over its
 * background, a `MoreTile` none. Nothing is fetched or kept here.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { LinearGradient } from 'expo-linear-gradient';

import { colors } from '@/base/colors';
import { corner, margin } from '@/base/lengths';
import { pictureUrl } from '@/base/mediaUrl';
import { scaleSize } from '@/base/scale';
import { wholeNumber } from '@/base/text';
import { Icon } from '@/ui/Icon';
import { Image } from '@/ui/Image';
import { Span, Text } from '@/ui/Text';

import type { Background } from '../parts/poster';

type Props = {
  list: Background[];
  /** Without a background the editor opens with the poster as it is. */
  onEdit: (background?: Background) => void;
};

/** Backgrounds that many learners use, in two columns. */
export function Popular({ list, onEdit }: Props) {
  // With 5 backgrounds the left has places 0, 2 and 4, the right 1 and 3. With 6 the right is cut
  // from three to two, so the last background is not shown.
  const leftlist = list.filter((_, place) => place % 2 === 0);
  // With the two ways to more of them this column is as high as the other.
  const rightlist = list.filter((_, place) => place % 2 === 1).slice(0, Math.max(leftlist.length - 1, 0));
  // An empty list takes the whole part away, title and `MoreTile`s included.
  if (!leftlist.length) return null;
  const tiles = (column: Background[]) =>
    column.map((background, place) => <Tile key={place} background={background} onPress={() => onEdit(background)} />);
  return (
    <View style={styles.part}>
      <Text look="title">人气打卡图</Text>
      <View style={styles.columns}>
        <View style={styles.column}>{tiles(leftlist)}</View>
        <View style={styles.column}>
          <MoreTile onPress={() => onEdit()} />
          {tiles(rightlist)}
          <MoreTile onPress={() => onEdit()} />
        </View>
      </View>
    </View>
  );
}

const Tile = ({ background, onPress }: { background: Background; onPress: () => void }) => {
  // Only a count above zero gets the veil, the figure and a place in the label. The comparison
  // matters in the JSX: a bare `0 &&` would leave a 0 outside a `Text`, which React Native refuses
  // to render.
  const users = wholeNumber(background.usenum);
  return (
    <Pressable
      style={({ pressed }) => [styles.tile, pressed && styles.pressed]}
      onPress={onPress}
      accessibilityRole="button"
      accessibilityLabel={users > 0 ? `用这张底图，${users}人使用` : '用这张底图'}
    >
      <Image
        source={pictureUrl(background.img_path ?? '', 'square')}
        style={StyleSheet.absoluteFill}
        transition={200}
      />
      {users > 0 && <LinearGradient colors={SHADE} style={styles.veil} />}
      {users > 0 && (
        <Text look="note" color="white" style={styles.users}>
          <Span style={styles.count}>{users}</Span>人使用
        </Text>
      )}
    </Pressable>
  );
};

const MoreTile = ({ onPress }: { onPress: () => void }) => (
  <Pressable
    style={({ pressed }) => [styles.tile, styles.more, pressed && styles.pressed]}
    onPress={onPress}
    accessibilityRole="button"
  >
    <Icon name="images-outline" size={42} />
    <Text look="heading" bold={false}>
      更多美图
    </Text>
  </Pressable>
);

/** Behind the white figure. */
const SHADE = ['rgba(0,0,0,0)', 'rgba(0,0,0,0.35)'] as const;

/**
 * `GAP` and `HEIGHT` are read while `styles` is built, so they must stand above it. Both columns
 * come out equal through them: before scaling, three tiles on the left take 3 × 360 + 2 × 16 =
 * 1112, and the right takes 2 × 172 + 2 × 360 + 3 × 16 = 1112.
 */
const GAP = scaleSize(16);
const HEIGHT = scaleSize(360);

/**
 * `more` comes after `tile` in the style array of `MoreTile`, so its height and colour win over
 * those of `tile`.
 */
const styles = StyleSheet.create({
  part: { gap: scaleSize(20), marginHorizontal: margin },
  columns: { flexDirection: 'row', gap: GAP },
  column: { flex: 1, gap: GAP },
  tile: { height: HEIGHT, borderRadius: corner.small, overflow: 'hidden', backgroundColor: colors.sand },
  more: {
    height: (HEIGHT - GAP) / 2,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: scaleSize(12),
    backgroundColor: colors.brand,
  },
  veil: { position: 'absolute', left: 0, right: 0, bottom: 0, height: scaleSize(120) },
  users: { position: 'absolute', right: scaleSize(14), bottom: scaleSize(10) },
  count: { fontSize: scaleSize(32) },
  pressed: { opacity: 0.8 },
});
