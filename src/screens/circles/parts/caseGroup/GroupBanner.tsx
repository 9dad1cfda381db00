/*
 * Draws one picture as a single button, in the width and height that come with it, so its space in
 * the row is known before the image has loaded.
 */
import { Pressable, StyleSheet } from 'react-native';

import { colors } from '@/base/colors';
import { corner } from '@/base/lengths';
import { Image } from '@/ui/Image';

import type { GroupPicture } from './useCaseGroup';

/** Below a talk about cases: leads to the group that has many of them. */
export const GroupBanner = ({ picture, onPress }: { picture: GroupPicture; onPress: () => void }) => (
  <Pressable style={styles.banner} onPress={onPress} accessibilityRole="button" accessibilityLabel="医案讨论群">
    <Image
      source={picture.pic}
      style={[styles.picture, { width: picture.width, height: picture.height }]}
      transition={150}
    />
  </Pressable>
);

/**
 * The sand colour fills the picture's space while the image is not there yet.
 */
const styles = StyleSheet.create({
  banner: { alignItems: 'center' },
  picture: { borderRadius: corner.small, backgroundColor: colors.sand },
});
