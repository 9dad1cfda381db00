/*
 * Lays out the body of a post in a fixed order, from the text down to the labels. It decides
 * nothing about which parts appear: the caller works that out with `contentOf` and passes it as
 * `shown`. It keeps no state either, so presses go out through the callbacks and changes come back
 * in the record. `Video` and `LinkCard` turn the record's addresses into playable and visible
 * ones.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Image } from 'expo-image';

import { colors } from '@/base/colors';
import { corner } from '@/base/lengths';
import { pictureUrl, replaceLegacyDomain, toVideoHost } from '@/base/mediaUrl';
import { scaleSize } from '@/base/scale';
import { same } from '@/base/text';
import { EmbeddedVideo } from '@/shared/player/EmbeddedVideo';
import { PlaySign } from '@/shared/player/PlaySign';
import { VoiceClip } from '@/shared/player/VoiceClip';
import { PhotoGrid } from '@/ui/PhotoGrid';
import { Text } from '@/ui/Text';
import { CasePictures } from './CasePictures';
import { FoldedText } from '@/shared/posts/FoldedText';
import { LabelLine } from './LabelLine';
import { PostFile } from '@/shared/posts/PostFile';
import { CASE, type LinkOfPost, type TopicRecord } from './records';

import type { Id } from '@/services/routeTypes';
import type { contentOf } from './blocks';

/**
 * `shown` has to be worked out from the same `post`. The case picture, the voice and the link are
 * read with non-null assertions, so a flag set without its field would pass undefined on to them.
 */
type Props = {
  post: TopicRecord;
  /** Which parts are shown, see `contentOf`. */
  shown: ReturnType<typeof contentOf>;
  /** Of the content, in points: a row of a list knows its height at once. */
  width: number;
  /** Without it the text is only there to be read. */
  onOpen?: () => void;
  /** The picture of a case was pressed; without it the same as `onOpen`. */
  onCase?: () => void;
  /**
   * Whether the text is unfolded is read from `post.isshow`, so the caller has to change the
   * record here for anything to happen on screen.
   */
  onFold: () => void;
  onFile: () => void;
  /** The place of a photo among the post's photos. */
  onPhoto?: (place: number) => void;
  onLink: () => void;
  onLabel: (id: Id) => void;
  /** Behind the last label. */
  labelsEnd?: ReactNode;
};

/** What somebody posted: text, document, video, voice, pictures, link and labels, each where there is any. */
export function PostContent({ post, shown, width, onPhoto = () => {}, ...on }: Props) {
  // These defaults stand in for undefined alone; a null in the record stays null.
  const { content, file = {}, photos = [], nickname = '' } = post;
  // The shape of the main video: at 320 points wide a case gets a height of 240, other posts 180.
  // The explaining video below is 4:3 for both.
  const wide = same(post.note_type, CASE) ? 4 / 3 : 16 / 9;
  return (
    <>
      {shown.text && <FoldedText text={content} unfolded={post.isshow} onFold={on.onFold} onPress={on.onOpen} />}
      {shown.file && <PostFile file={file} onPress={on.onFile} />}
      {shown.video && <Video url={post.video_url} cover={post.video_img} aspect={wide} />}
      {shown.explained && <Video url={post.interpret_url} cover={post.interpret_img} aspect={4 / 3} />}
      {shown.caseCover && (
        <Pressable
          style={styles.cover}
          onPress={on.onCase ?? on.onOpen}
          accessibilityRole="imagebutton"
          accessibilityLabel="医案"
        >
          <Image source={pictureUrl(post.ya_img!, 'casePicture')} style={StyleSheet.absoluteFill} transition={150} />
          <PlaySign size={76} />
        </Pressable>
      )}
      {shown.voice && <VoiceClip url={post.audiourl!} title={`${nickname}的作品`} />}
      {shown.photos && <PhotoGrid photos={photos} width={width} onPress={onPhoto} />}
      {shown.casePictures && <CasePictures photos={photos} width={width} onPress={onPhoto} />}
      {shown.interpretation && <Text>{post.interpret_desc}</Text>}
      {shown.link && <LinkCard link={post.link!} onPress={on.onLink} />}
      {shown.labels && <LabelLine labels={post.label_list} onPress={on.onLabel} end={on.labelsEnd} />}
    </>
  );
}

/**
 * The legacy domain is replaced first, and `toVideoHost` then works on the result. Without a cover
 * no thumbnail address is built.
 */
const Video = ({ url = '', cover, aspect }: { url?: string; cover?: string; aspect: number }) => (
  <EmbeddedVideo
    video={{ uri: toVideoHost(replaceLegacyDomain(url), 'label') }}
    thumbnail={cover && pictureUrl(cover, 'feedVideoCover')}
    aspect={aspect}
    fullScreen="button"
  />
);

/**
 * Picture and description are optional and chosen with a ternary rather than `&&`: an empty string
 * would otherwise land directly in a `View`, and React Native allows text just inside a text
 * component.
 */
export const LinkCard = ({ link, onPress }: { link: LinkOfPost; onPress: () => void }) => (
  <Pressable
    style={({ pressed }) => [styles.link, pressed && styles.pressed]}
    onPress={onPress}
    accessibilityRole="link"
  >
    {link.img ? <Image source={pictureUrl(link.img)} style={styles.picture} transition={150} /> : null}
    <View style={styles.words}>
      <Text look="small" bold lines={2}>
        {link.title}
      </Text>
      {link.desc ? (
        <Text look="note" lines={1}>
          {link.desc}
        </Text>
      ) : null}
    </View>
  </Pressable>
);

/**
 * The cover has its height from the aspect ratio before its picture loads, and `overflow` clips
 * the absolutely placed picture to the round corners. In the link card `words` takes the width
 * left beside the picture, so long titles are cut there instead of pushing the row wider.
 */
const styles = StyleSheet.create({
  cover: {
    aspectRatio: 4 / 3,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corner.small,
    overflow: 'hidden',
    backgroundColor: colors.sand,
  },
  link: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleSize(20),
    padding: scaleSize(16),
    borderRadius: corner.small,
    backgroundColor: colors.ground,
  },
  pressed: { opacity: 0.7 },
  picture: {
    width: scaleSize(116),
    height: scaleSize(116),
    borderRadius: scaleSize(12),
    backgroundColor: colors.sand,
  },
  words: { flex: 1, gap: scaleSize(4) },
});
