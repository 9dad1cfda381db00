/*
 * Draws one article as a row: the title with its details on the left and the picture, if there is
 * one, on the right. Reader and comment counts appear only from a threshold on. If the caller
 * hands in `handleOperate`, the row grows at its foot and a second button is laid over that room.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { corner, margin } from '@/base/lengths';
import { pictureUrl } from '@/base/mediaUrl';
import { scaleSize } from '@/base/scale';
import { textOf } from '@/base/text';
import { Icon } from '@/ui/Icon';
import { PlaceholderImage } from '@/ui/PlaceholderImage';
import { Text } from '@/ui/Text';

import type { Id } from '@/services/routeTypes';

/** An article of the morning news, as lists show it. */
export type NewsRow = { id: Id; title?: string; img?: string; time?: string; viewed?: Id; commentnums?: Id };

/** Fewer readers or comments than this are not told. */
const MANY = 100;
/**
 * 120 with 阅读 gives 120阅读, and 99 gives nothing. A count that is missing or is no number fails the
 * comparison and is left out, too.
 */
const told = (count: unknown, what: string) => (Number(count) >= MANY ? `${textOf(count)}${what}` : '');

type Props = {
  item: NewsRow;
  /** The last row has no line below it. */
  islast: boolean;
  handleEntrance: () => void;
  /** For who may pin and delete. */
  handleOperate?: () => void;
};

/**
 * Whether `handleOperate` is there decides both the button and the room for it, so the two can't
 * come apart.
 */
export function NewsItem({ item, islast, handleEntrance, handleOperate }: Props) {
  // What is not told is dropped here, or it would leave an empty piece with a gap beside it. The
  // texts serve as keys below, and the different words behind the two counts keep equal figures
  // apart.
  const details = [told(item.viewed, '阅读'), told(item.commentnums, '评论'), textOf(item.time)].filter(Boolean);
  const picture = textOf(item.img);
  return (
    <View>
      <Pressable
        style={({ pressed }) => [styles.row, !!handleOperate && styles.operable, pressed && styles.pressed]}
        onPress={handleEntrance}
        accessibilityRole="button"
      >
        <View style={styles.words}>
          <Text lines={2}>{item.title}</Text>
          <View style={styles.details}>
            {details.map(detail => (
              <Text key={detail} look="note">
                {detail}
              </Text>
            ))}
          </View>
        </View>
        {picture ? <PlaceholderImage source={pictureUrl(picture, 'newsCover')} style={styles.picture} /> : null}
      </Pressable>
      {/* Beside the row's own press area, not in it. */}
      {handleOperate && (
        <Pressable
          style={styles.operate}
          onPress={handleOperate}
          hitSlop={10}
          accessibilityRole="button"
          accessibilityLabel="管理"
        >
          <Icon name="ellipsis-horizontal" size={36} color={colors.muted} />
        </Pressable>
      )}
      {!islast && <View style={styles.line} />}
    </View>
  );
}

/**
 * Shared by the button and the padding that makes room for it. Before scaling, the button reaches
 * 14 + 48 = 62 up from the foot, and the padding is 28 + 48 = 76, so it stays below the words and
 * the picture. Change it here and both follow.
 */
const OPERATE = scaleSize(48);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    alignItems: 'flex-end',
    paddingVertical: scaleSize(28),
    paddingHorizontal: margin,
  },
  operable: { paddingBottom: scaleSize(28) + OPERATE },
  pressed: { backgroundColor: colors.ground },
  words: { width: '65%', minHeight: scaleSize(126), alignSelf: 'flex-start', justifyContent: 'space-between' },
  details: { flexDirection: 'row', flexWrap: 'wrap', columnGap: scaleSize(20) },
  picture: {
    width: scaleSize(184),
    height: scaleSize(126),
    borderRadius: corner.small,
    overflow: 'hidden',
    backgroundColor: colors.sand,
  },
  operate: {
    position: 'absolute',
    right: margin,
    bottom: scaleSize(14),
    width: OPERATE,
    height: OPERATE,
    alignItems: 'center',
    justifyContent: 'center',
  },
  line: { height: scaleSize(1), marginHorizontal: margin, backgroundColor: colors.edge },
});
