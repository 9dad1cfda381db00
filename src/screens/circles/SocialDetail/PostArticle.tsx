import { StyleSheet, View } from 'react-native';
import { Image } from 'expo-image';

import { colors } from '@/base/colors';
import { CONST } from '@/base/CONST';
import { corner, margin } from '@/base/lengths';
import { pictureUrl, toVideoHost } from '@/base/mediaUrl';
import { scaleSize } from '@/base/scale';
import { isOne, same } from '@/base/text';
import { push } from '@/services/navigation';
import { gate } from '@/services/request';
import { openTarget } from '@/services/targets';
import { FollowButton } from '@/shared/people/FollowButton';
import { PersonRow } from '@/shared/people/PersonRow';
import { EmbeddedVideo } from '@/shared/player/EmbeddedVideo';
import { VoiceClip } from '@/shared/player/VoiceClip';
import { contentOf } from '../parts/blocks';
import { CasePictures } from '../parts/CasePictures';
import { LabelLine } from '../parts/LabelLine';
import { LinkCard } from '../parts/PostContent';
import { inOfficeViewer, openFile, PostFile } from '@/shared/posts/PostFile';
import { CASE, CASES, isZero, type TopicRecord } from '../parts/records';
import { PhotoGrid } from '@/ui/PhotoGrid';
import { SmallButton } from '@/ui/SmallButton';
import { Text } from '@/ui/Text';

type Props = {
  post: TopicRecord;
  onFollow: () => void;
  /** The place of a photo among the post's photos. */
  onPhoto: (place: number) => void;
  /** Without it the labels stay as they are. */
  onChangeLabels?: () => void;
};

const WIDTH = CONST.width - 2 * margin;

/** All that somebody posted, from top to bottom. Guests may read it and look at its photos. */
export function PostArticle({ post, onFollow, onPhoto, onChangeLabels }: Props) {
  const { file = {}, link = {}, photos = [], nickname = '' } = post;
  const shown = contentOf(post, { playsAlways: true });
  const isInCases = same(post.tid, CASES);
  const hasVideo = !!post.video_url || !!post.interpret_url;
  const photosAs = (kind: 'square' | 'singlePhoto') => photos.map(photo => pictureUrl(photo, kind));
  return (
    <View style={styles.article}>
      <PersonRow person={post} size={80} kind="detailAvatar" note={post.add_time}>
        {isZero(post.is_self) && (isZero(post.subscribe) || isOne(post.subscribe)) && (
          <FollowButton followed={isOne(post.subscribe)} quiet={!isInCases} onPress={() => void gate(onFollow)} />
        )}
      </PersonRow>
      {shown.text && (
        <Text selectable style={styles.text}>
          {post.content}
        </Text>
      )}
      {shown.file && <PostFile file={file} onPress={() => void gate(() => void openFile(file, inOfficeViewer))} />}
      {shown.video && (
        <Video url={post.video_url} cover={post.video_img} aspect={same(post.note_type, CASE) ? 4 / 3 : 16 / 9} />
      )}
      {shown.explained && <Video url={post.interpret_url} cover={post.interpret_img} aspect={4 / 3} />}
      {contentOf(post).caseCover && !hasVideo && (
        <Image
          source={pictureUrl(post.ya_img!, 'casePicture')}
          style={styles.cover}
          transition={150}
          accessibilityLabel="医案"
        />
      )}
      {shown.voice && <VoiceClip url={post.audiourl!} title={`${nickname}的作品`} />}
      {shown.photos && <PhotoGrid photos={photosAs('square')} width={WIDTH} onPress={onPhoto} />}
      {isInCases && <CasePictures photos={photosAs('singlePhoto')} width={WIDTH} onPress={onPhoto} />}
      {shown.link && <LinkCard link={link} onPress={() => void gate(() => void openTarget(link.url ?? ''))} />}
      {shown.labels && (
        <LabelLine
          labels={post.label_list}
          onPress={id => push('qlabelitem', { id })}
          end={onChangeLabels && <SmallButton title="修改话题" onPress={() => void gate(onChangeLabels)} />}
        />
      )}
    </View>
  );
}

const Video = ({ url = '', cover, aspect }: { url?: string; cover?: string; aspect: number }) => (
  <EmbeddedVideo
    video={{ uri: toVideoHost(url, 'label') }}
    thumbnail={cover && pictureUrl(cover, 'detailVideoCover')}
    aspect={aspect}
  />
);

const styles = StyleSheet.create({
  article: { gap: scaleSize(24), paddingTop: scaleSize(20), paddingHorizontal: margin },
  // Read at leisure, where rows of a list are only looked over.
  text: { fontSize: scaleSize(30), lineHeight: scaleSize(54) },
  cover: { aspectRatio: 4 / 3, borderRadius: corner.small, backgroundColor: colors.sand },
});
