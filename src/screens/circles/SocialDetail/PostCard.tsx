/*
 * Builds the picture of a post that is shared: words first, then photos, a film or a teacher's
 * link, all inside the frame that `PostedCard` draws. What else the post has is worked out first,
 * because it decides how many lines the words may take. Nothing on the card can be pressed, as it
 * ends up as an image.
 */
import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { pictureUrl } from '@/base/mediaUrl';
import { scaleSize } from '@/base/scale';
import { same } from '@/base/text';
import { PlaySign } from '@/shared/player/PlaySign';
import { hasLink, isTeacher, PHOTOS, type LinkOfPost } from '@/shared/posts/post';
import { INNER_WIDTH, PostedCard } from '@/shared/sharing/PostedCard';
import { PosterPhoto, PosterPicture } from '@/shared/sharing/Poster';
import { Text } from '@/ui/Text';

import type { PostCardProps } from '../parts/postPage/CaseCard';

/** Beside pictures, a film or a link there is less room for words. */
const LINES = { alone: 8, withMore: 4 };

/** How much of the card's width each of so many photos takes. */
const shareOf = (photos: number) => (photos === 1 ? 1 : photos === 2 || photos === 4 ? 0.48 : 0.315);

/** A post as the picture that is handed to friends. */
export function PostCard({ post, ...sheet }: PostCardProps) {
  // `photos` falls back to an empty list, so its length can be read below without a check.
  const { nickname, head, content, photos = [], video_url, video_img, ewn } = post;
  // A link appears on the card only when a teacher posted it; for anybody else it is dropped here,
  // and then takes no room from the words either.
  const link = hasLink(post) && isTeacher(post) ? post.link : undefined;
  // Words alone get 8 lines; one photo, a film or a link is enough to bring them down to 4.
  const hasMore = photos.length > 0 || !!video_url || !!link;
  // The shares leave room for the gaps: three photos take 3 × 0.315 = 0.945 of the width, two take
  // 0.96. Four use 0.48 as well and so stand two by two, where 0.315 would put three in a row and
  // one below.
  const width = scaleSize(INNER_WIDTH * shareOf(photos.length));
  // Photos are drawn only for a post of the kind `PHOTOS`, and a film only when it has both an
  // address and a still picture. The place is part of each photo's key because the same photo may
  // occur twice in a post.
  return (
    <PostedCard {...sheet} tells={post.id} name={nickname} head={head} code={ewn}>
      {content ? (
        <Text lines={hasMore ? LINES.withMore : LINES.alone} style={styles.words}>
          {content}
        </Text>
      ) : null}
      {same(post.note_type, PHOTOS) && photos.length > 0 && (
        <View style={styles.photos}>
          {photos.map((photo, place) => (
            <PosterPhoto
              key={`${photo}-${place}`}
              source={pictureUrl(photo, photos.length === 1 ? 'singlePhoto' : 'gridPhoto')}
              width={width}
              style={styles.photo}
            />
          ))}
        </View>
      )}
      {video_url && video_img ? (
        <View style={styles.film}>
          <PosterPhoto source={pictureUrl(video_img)} width={scaleSize(INNER_WIDTH)} style={styles.photo} />
          <View style={styles.play}>
            <PlaySign size={76} />
          </View>
        </View>
      ) : null}
      {link && <Link link={link} />}
    </PostedCard>
  );
}

/**
 * The picture may be missing, and the words then take the whole width. Title and description are
 * kept to two lines and one, so that a long text does not stretch the card.
 */
const Link = ({ link: { img, title, desc } }: { link: LinkOfPost }) => (
  <View style={styles.link}>
    {img ? <PosterPicture source={pictureUrl(img)} style={styles.picture} /> : null}
    <View style={styles.grow}>
      <Text look="small" bold lines={2}>
        {title}
      </Text>
      <Text look="tiny" lines={1}>
        {desc}
      </Text>
    </View>
  </View>
);

/**
 * `play` has no place of its own: being absolute, it is centred by the alignment of `film` and
 * lies on the still picture without adding to its height.
 */
const styles = StyleSheet.create({
  words: { lineHeight: scaleSize(48) },
  photos: { flexDirection: 'row', flexWrap: 'wrap', gap: scaleSize(8) },
  photo: { borderRadius: scaleSize(12) },
  film: { alignItems: 'center', justifyContent: 'center' },
  play: { position: 'absolute' },
  link: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleSize(20),
    padding: scaleSize(16),
    borderRadius: scaleSize(12),
    backgroundColor: colors.ground,
  },
  picture: { width: scaleSize(116), height: scaleSize(116), borderRadius: scaleSize(12) },
  grow: { flex: 1, gap: scaleSize(4) },
});
