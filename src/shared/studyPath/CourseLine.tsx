import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { corner } from '@/base/lengths';
import { pictureUrl } from '@/base/mediaUrl';
import { scaleSize } from '@/base/scale';
import { Image } from '@/ui/Image';
import { Text } from '@/ui/Text';

type Props = {
  picture: string;
  /** Stands on a coloured ground where there is no picture. */
  sign?: string;
  color?: string;
  /** Where the course is one among others. */
  small?: boolean;
  /** What is said of the course. */
  children: ReactNode;
};

/** A course on a card, with its picture at the left. */
export const CourseLine = ({ picture, sign, color, small = false, children }: Props) => (
  <View style={styles.line}>
    {picture ? (
      <Image
        source={pictureUrl(picture)}
        style={[styles.cover, small && styles.small]}
        contentFit="contain"
        transition={200}
      />
    ) : (
      <View style={[styles.cover, small && styles.small, { backgroundColor: color }]}>
        <Text color="white" bold style={styles.sign}>
          {sign}
        </Text>
      </View>
    )}
    <View style={styles.side}>{children}</View>
  </View>
);

const styles = StyleSheet.create({
  // In a row it takes what is left, in a column no more than it needs.
  line: { flexGrow: 1, flexShrink: 1, flexDirection: 'row', alignItems: 'center' },
  cover: {
    width: scaleSize(240),
    height: scaleSize(180),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corner.small,
    backgroundColor: colors.sand,
  },
  small: { width: scaleSize(180), height: scaleSize(136) },
  sign: { fontSize: scaleSize(80), lineHeight: scaleSize(120) },
  side: { flex: 1, gap: scaleSize(8), marginLeft: scaleSize(24) },
});
