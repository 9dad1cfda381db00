import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { corner } from '@/base/lengths';
import { pictureUrl, replaceLegacyDomain, toVideoHost } from '@/base/mediaUrl';
import { scaleSize } from '@/base/scale';
import { same } from '@/base/text';
import { EmbeddedVideo } from '@/shared/player/EmbeddedVideo';
import { PlaySign } from '@/shared/player/PlaySign';
import { VoiceClip } from '@/shared/player/VoiceClip';
import { Image } from '@/ui/Image';
import { PhotoGrid } from '@/ui/PhotoGrid';
import { Text } from '@/ui/Text';
import { CasePictures } from './CasePictures';
import { FoldedText } from './FoldedText';
import { LabelLine } from './LabelLine';
import { photosOf, usualPhotos, type PhotoKind } from './photos';
import { CASE, type contentOf, type LinkOfPost, type TopicRecord } from './post';
import { PostFile } from './PostFile';

import type { Id } from '@/services/routeTypes';

type Props = {
  post: TopicRecord;
  /** Which parts are shown, see `contentOf`. */
  shown: ReturnType<typeof contentOf>;
  /** Of the content, in points: a row of a list knows its height at once. */
  width: number;
  /** The post has a page of its own: nothing is folded, and text and pictures are larger. */
  isPage?: boolean;
  photoKind?: PhotoKind;
  /** Without it the text is only there to be read. */
  onOpen?: () => void;
  /** The picture of a case was pressed; without it the same as `onOpen`. */
  onCase?: () => void;
  onFold?: () => void;
  onFile: () => void;
  /** The place of a photo among the post's photos. */
  onPhoto?: (place: number) => void;
  onLink: () => void;
  onLabel: (id: Id) => void;
  /** Behind the last label. */
  labelsEnd?: ReactNode;
};

/** What somebody posted: text, document, video, voice, pictures, link and labels, each where there is any. */
export function PostContent({ post, shown, width, isPage = false, ...props }: Props) {
  const { photoKind = usualPhotos, onOpen, onFold = () => {}, onPhoto = () => {} } = props;
  const video = { isPage, aspect: same(post.note_type, CASE) ? 4 / 3 : 16 / 9 };
  return (
    <>
      {shown.text && isPage && (
        <Text selectable style={styles.text}>
          {post.content}
        </Text>
      )}
      {shown.text && !isPage && (
        <FoldedText text={post.content} unfolded={post.isshow} onFold={onFold} onPress={onOpen} />
      )}
      {shown.file && <PostFile file={post.file!} onPress={props.onFile} />}
      {shown.video && <Video url={post.video_url} cover={post.video_img} {...video} />}
      {shown.explained && <Video url={post.interpret_url} cover={post.interpret_img} {...video} />}
      {shown.caseCover && <CaseCover picture={post.ya_img!} onPress={isPage ? undefined : (props.onCase ?? onOpen)} />}
      {shown.voice && <VoiceClip url={post.audiourl!} title={`${post.nickname ?? ''}的作品`} />}
      {shown.photos && (
        <PhotoGrid photos={photosOf(post, isPage ? 'square' : photoKind(post))} width={width} onPress={onPhoto} />
      )}
      {shown.casePictures && (
        <CasePictures
          photos={photosOf(post, isPage ? 'singlePhoto' : photoKind(post))}
          width={width}
          onPress={onPhoto}
        />
      )}
      {shown.interpretation && <Text>{post.interpret_desc}</Text>}
      {shown.link && <LinkCard link={post.link!} onPress={props.onLink} />}
      {shown.labels && <LabelLine labels={post.label_list} onPress={props.onLabel} end={props.labelsEnd} />}
    </>
  );
}

type VideoProps = { url?: string; cover?: string; aspect: number; isPage: boolean };

const Video = ({ url = '', cover, aspect, isPage }: VideoProps) => (
  <EmbeddedVideo
    video={{ uri: toVideoHost(replaceLegacyDomain(url), 'label') }}
    thumbnail={cover && pictureUrl(cover, isPage ? 'detailVideoCover' : 'feedVideoCover')}
    aspect={aspect}
    fullScreen={isPage ? undefined : 'button'}
  />
);

/** The picture of a case; in a row it leads to the page where the case is told. */
const CaseCover = ({ picture, onPress }: { picture: string; onPress?: () => void }) => {
  const source = pictureUrl(picture, 'casePicture');
  if (!onPress) return <Image source={source} style={styles.cover} transition={150} accessibilityLabel="医案" />;
  return (
    <Pressable style={styles.cover} onPress={onPress} accessibilityRole="button" accessibilityLabel="医案">
      <Image source={source} style={StyleSheet.absoluteFill} transition={150} />
      <PlaySign size={76} />
    </Pressable>
  );
};

const LinkCard = ({ link, onPress }: { link: LinkOfPost; onPress: () => void }) => (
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

const styles = StyleSheet.create({
  // Larger than in a list: here the whole text is read.
  text: { fontSize: scaleSize(30), lineHeight: scaleSize(54) },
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
