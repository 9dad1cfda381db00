/*
 * Draws the post itself at the top of its page: the author's row with the follow button, then the
 * full content. It keeps no state. Following, opening a file or a link and changing the labels
 * pass through `gate`; photos and the pages of labels open without it.
 */
import { StyleSheet, View } from 'react-native';

import { CONST } from '@/base/CONST';
import { margin } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { isOne, same } from '@/base/text';
import { push } from '@/services/navigation';
import { gate } from '@/services/request';
import { openTarget } from '@/services/targets';
import { FollowButton } from '@/shared/people/FollowButton';
import { PersonRow } from '@/shared/people/PersonRow';
import { CASES, contentOf, isZero, type TopicRecord } from '@/shared/posts/post';
import { PostContent } from '@/shared/posts/PostContent';
import { inOfficeViewer, openFile } from '@/shared/posts/PostFile';
import { SmallButton } from '@/ui/SmallButton';

/**
 * The caller decides what may be done: leaving out `onChangeLabels` takes away the button behind
 * the labels.
 */
type Props = {
  /**
   * Must be loaded already. Opening a file reads `post.file` without a check, so it relies on
   * `onFile` being called only for a post that has one.
   */
  post: TopicRecord;
  /**
   * The button for it appears only on other people's posts, and only where `subscribe` is zero or
   * one; with a value such as 2 there is no button.
   */
  onFollow: () => void;
  /** The place of a photo among the post's photos. */
  onPhoto: (place: number) => void;
  /** Without it the labels stay as they are. */
  onChangeLabels?: () => void;
};

/** All that somebody posted, and who it was. Guests may read it and look at its photos. */
export const PostArticle = ({ post, onFollow, onPhoto, onChangeLabels }: Props) => (
  <View style={styles.article}>
    <PersonRow person={post} size={80} kind="detailAvatar" note={post.add_time}>
      {isZero(post.is_self) && (isZero(post.subscribe) || isOne(post.subscribe)) && (
        <FollowButton followed={isOne(post.subscribe)} quiet={!same(post.tid, CASES)} onPress={() => gate(onFollow)} />
      )}
    </PersonRow>
    <PostContent
      isPage
      post={post}
      shown={contentOf(post, 'page')}
      width={CONST.width - 2 * margin}
      onFile={() => void gate(() => void openFile(post.file!, inOfficeViewer))}
      onPhoto={onPhoto}
      onLink={() => void gate(() => void openTarget(post.link?.url ?? ''))}
      onLabel={id => push('qlabelitem', { id })}
      labelsEnd={onChangeLabels && <SmallButton title="修改话题" onPress={() => void gate(onChangeLabels)} />}
    />
  </View>
);

/**
 * The horizontal padding is the same `margin` that is taken off twice from the content's width;
 * the two have to change together.
 */
const styles = StyleSheet.create({
  article: { gap: scaleSize(24), paddingTop: scaleSize(20), paddingHorizontal: margin },
});
