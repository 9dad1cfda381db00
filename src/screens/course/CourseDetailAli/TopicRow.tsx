/*
 * Shows one post about the course: its author, its text and whatever it carries of a file, a
 * video, a voice clip and photos. Each part appears only when the post has the data for it.
 * Folding the text is the row's own state; following and opening a photo are left to the parent,
 * which owns the list.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { margin } from '@/base/lengths';
import { toVideoHost } from '@/base/mediaUrl';
import { scaleSize } from '@/base/scale';
import { isOne, same } from '@/base/text';
import { push } from '@/services/navigation';
import { FollowButton } from '@/shared/people/FollowButton';
import { PersonRow } from '@/shared/people/PersonRow';
import { EmbeddedVideo } from '@/shared/player/EmbeddedVideo';
import { VoiceClip } from '@/shared/player/VoiceClip';
import { FoldedText } from '@/shared/posts/FoldedText';
import { VOICE, type TopicRecord } from '@/shared/posts/post';
import { openFile, PostFile } from '@/shared/posts/PostFile';
import { PhotoGrid } from '@/ui/PhotoGrid';

type Props = {
  post: TopicRecord;
  /** The viewer has done something about the author on their home page. */
  refresh: () => void;
  /**
   * The row doesn't change the post itself: the button turns only when the parent passes a post
   * with a new `subscribe`.
   */
  onFollow: () => void;
  /**
   * The index is the place of the pressed photo in `post.photos`.
   */
  onPhoto: (index: number) => void;
};

export function TopicRow({ post, refresh, onFollow, onPhoto }: Props) {
  // Without a `cid` there is no home page to open, so the author can't be pressed.
  const { cid, file, photos = [] } = post;
  const [unfolded, setUnfolded] = useState(false);
  // The button needs a `subscribe` of 1 or 0. With another value the relation is unknown and no
  // button is shown, nor is one on the viewer's own post.
  const followed = isOne(post.subscribe);
  return (
    <View style={styles.row}>
      <PersonRow
        person={post}
        size={76}
        kind="feedAvatar"
        onPress={cid ? () => push('MainCenter', { customerId: cid, refresh }) : undefined}
      >
        {!isOne(post.is_self) && (followed || same(post.subscribe, 0)) && (
          <FollowButton followed={followed} onPress={onFollow} quiet />
        )}
      </PersonRow>
      <FoldedText
        text={post.content}
        unfolded={unfolded}
        onFold={() => setUnfolded(!unfolded)}
        onPress={() => push('SocialDetail', { id: post.id, name: post.title })}
      />
      {file?.url ? <PostFile file={file} onPress={() => void openFile(file)} /> : null}
      {post.video_url ? (
        <EmbeddedVideo
          video={{ uri: toVideoHost(post.video_url, 'label') }}
          thumbnail={post.video_img}
          fullScreen="button"
        />
      ) : null}
      {same(post.note_type, VOICE) && post.audiourl ? (
        <VoiceClip url={post.audiourl} title={`${post.nickname ?? ''}的作品`} />
      ) : null}
      {photos.length > 0 && <PhotoGrid photos={photos} onPress={onPhoto} />}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { gap: scaleSize(20), marginTop: scaleSize(16), padding: margin, backgroundColor: colors.white },
});
