/*
 * Draws one course as a pressable row: its cover, then the name with an optional note and further
 * children, then a chevron. The row keeps no data of its own, so what it shows follows from its
 * props, and a press goes straight to the caller's onPress. The heading for a group of rows shares
 * the stylesheet.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { corner } from '@/base/lengths';
import { pictureUrl, type PictureKind } from '@/base/mediaUrl';
import { scaleSize } from '@/base/scale';
import { Heading } from '@/ui/Heading';
import { Icon } from '@/ui/Icon';
import { Image } from '@/ui/Image';
import { Text } from '@/ui/Text';

/** Heads some rows of a card. */
export const RowsHeading = ({ text }: { text?: string }) => <Heading text={text} style={styles.heading} />;

type Props = {
  /**
   * Without a picture no address is built, and kind then has no effect.
   */
  picture?: string;
  kind?: PictureKind;
  /**
   * May take two lines, but only one when a note stands below it.
   */
  name?: string;
  /** One line below the name. */
  note?: string;
  /** What else is said of the course. */
  children?: ReactNode;
  onPress: () => void;
};

/** A course in a card of courses. */
export const CourseRow = ({ picture, kind, name, note, children, onPress }: Props) => (
  <Pressable
    style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    onPress={onPress}
    accessibilityRole="button"
  >
    <Image source={picture && pictureUrl(picture, kind)} style={styles.picture} transition={150} />
    <View style={styles.words}>
      <Text bold lines={note ? 1 : 2}>
        {name}
      </Text>
      {note ? (
        <Text look="note" lines={1}>
          {note}
        </Text>
      ) : null}
      {children}
    </View>
    <Icon name="chevron-forward" size={32} color={colors.faint} />
  </Pressable>
);

/**
 * The components above read this only when they render, after the module has run to its end. The
 * words take the width left over by flex: 1, between a cover of 16:9 (240 by 135) and the chevron.
 */
const styles = StyleSheet.create({
  heading: { alignSelf: 'flex-start', marginTop: scaleSize(8) },
  row: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(20), paddingVertical: scaleSize(20) },
  pressed: { opacity: 0.7 },
  picture: {
    width: scaleSize(240),
    height: scaleSize(135),
    borderRadius: corner.small,
    backgroundColor: colors.sand,
  },
  words: { flex: 1, gap: scaleSize(6) },
});
