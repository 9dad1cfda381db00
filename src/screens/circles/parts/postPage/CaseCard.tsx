/*
 * Composes the card that invites others to a talk about a case: a picture as ground, the inviting
 * person, the photos or else the text, and a band with the code. Its contents come from the post
 * alone, while the props that open, close and follow the sheet pass straight to `SharedCard`.
 */
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { pictureUrl } from '@/base/mediaUrl';
import { scaleSize } from '@/base/scale';
import { settings } from '@/base/settings';
import { CodeBand } from '@/shared/sharing/PostedCard';
import { PosterPhoto, PosterPicture } from '@/shared/sharing/Poster';
import { SharedCard } from '@/shared/sharing/SharedCard';
import { Text } from '@/ui/Text';

import type { WholePost } from './usePost';

/**
 * Picked from the props of `SharedCard`, so their types follow that component.
 */
export type PostCardProps = { post: WholePost } & Pick<
  ComponentProps<typeof SharedCard>,
  'isShow' | 'onClose' | 'onShown' | 'tellsProgress'
>;

/**
 * Card, ground and photos all derive from this width. The ground keeps the ratio 375 to 200:
 * before scaling, 654 wide gives about 349 high.
 */
const WIDTH = scaleSize(654);
/**
 * Taken off the full width without scaling; the panel is centred, so 7.5 stays free on either
 * side. Photos use the same difference and fill the panel exactly.
 */
const EDGE = 15;

/** A talk about a case as the picture that invites friends to it. */
export function CaseCard({ post, ...sheet }: PostCardProps) {
  // The empty list lets a post without photos reach the branch that shows its text. Photo keys
  // join address and place, as the same address may occur twice.
  const { nickname = '', head, content, photos = [], ewn } = post;
  return (
    <SharedCard {...sheet} tells={post.id} style={styles.card}>
      <PosterPicture source={require('@/assets/images/service-top.jpg')} style={styles.ground} />
      <View style={styles.author}>
        <PosterPicture
          source={head && pictureUrl(head)}
          fallback={pictureUrl(settings.defaultAvatar)}
          style={styles.head}
        />
        <View style={styles.invitation}>
          <Text bold>{nickname}邀您参与医案讨论</Text>
          <Text look="note" color="brown">
            共同传播中医文化
          </Text>
        </View>
      </View>
      <View style={styles.panel}>
        {photos.map((photo, place) => (
          <PosterPhoto key={`${photo}-${place}`} source={pictureUrl(photo, 'singlePhoto')} width={WIDTH - EDGE} />
        ))}
        {/* A case without photos shows its text. */}
        {photos.length === 0 && <Text style={styles.words}>{content}</Text>}
      </View>
      <CodeBand code={ewn}>长按识别二维码，参与讨论</CodeBand>
    </SharedCard>
  );
}

/**
 * `ground` is absolute and takes no room, so the author and the panel lie over it. `overflow` cuts
 * the photos to the panel's round corners.
 */
const styles = StyleSheet.create({
  card: { width: WIDTH, backgroundColor: '#FFF6D8' },
  ground: { position: 'absolute', top: 0, width: WIDTH, height: (WIDTH * 200) / 375 },
  author: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: scaleSize(16),
    margin: scaleSize(32),
    padding: scaleSize(12),
    paddingRight: scaleSize(40),
    borderRadius: scaleSize(62),
    backgroundColor: 'rgba(255, 253, 246, 0.72)',
  },
  head: {
    width: scaleSize(100),
    height: scaleSize(100),
    borderRadius: scaleSize(50),
    borderWidth: scaleSize(5),
    borderColor: colors.white,
  },
  invitation: { maxWidth: scaleSize(400), gap: scaleSize(8) },
  panel: {
    alignSelf: 'center',
    width: WIDTH - EDGE,
    minHeight: scaleSize(291),
    marginTop: scaleSize(156),
    marginBottom: scaleSize(20),
    borderRadius: scaleSize(20),
    overflow: 'hidden',
    backgroundColor: '#FFFDF6',
  },
  words: { padding: scaleSize(32), lineHeight: scaleSize(52) },
});
