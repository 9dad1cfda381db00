/*
 * Draws one course card with its claiming code in a white box on top, inside the `SharedCard` that
 * handles the sheet. The ground falls back to the default course picture, while the code has no
 * fallback: a substitute could not be claimed.
 */
import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { pictureUrl } from '@/base/mediaUrl';
import { scaleSize } from '@/base/scale';
import { PosterPicture } from '@/shared/sharing/Poster';
import { SharedCard } from '@/shared/sharing/SharedCard';
import { Text } from '@/ui/Text';
import { cardPicture } from '../parts/cardPictures';

import type { ClaimCard } from './claim';

/**
 * `isShow` and `onClose` are not read here. They travel in `...sheet` to `SharedCard`, so the open
 * state stays with the caller.
 */
type Props = { card: ClaimCard; isShow: boolean; onClose: () => void };

/** A card with the code that claims it, as the picture that is handed on. It is worth nothing without the code. */
export const ClaimPoster = ({ card: { img, card_ewm }, ...sheet }: Props) => (
  <SharedCard {...sheet} tells={[img, card_ewm]} atLeast={100} style={styles.card}>
    <PosterPicture
      source={cardPicture(img, 'course')}
      fallback={cardPicture(undefined, 'course')}
      resizeMode="cover"
      style={styles.ground}
      isNeeded
    />
    <View style={styles.box}>
      <PosterPicture source={card_ewm && pictureUrl(card_ewm)} style={styles.code} isNeeded />
      <Text bold style={styles.caption}>
        扫码去领课
      </Text>
    </View>
  </SharedCard>
);

/**
 * Shared by the card and its absolutely placed ground, so that the two cannot drift apart.
 */
const size = { width: scaleSize(620), height: scaleSize(378) };

/**
 * The box just holds its contents: 4 of padding, 100 of code and 20 of caption make 124 of its
 * 126, before scaling.
 */
const styles = StyleSheet.create({
  card: size,
  ground: { ...size, position: 'absolute', top: 0, left: 0 },
  box: {
    position: 'absolute',
    right: scaleSize(24),
    bottom: scaleSize(90),
    width: scaleSize(108),
    height: scaleSize(126),
    alignItems: 'center',
    paddingTop: scaleSize(4),
    borderRadius: scaleSize(8),
    backgroundColor: colors.white,
  },
  code: { width: scaleSize(100), height: scaleSize(100) },
  caption: { fontSize: scaleSize(16), lineHeight: scaleSize(20), letterSpacing: 1 },
});
