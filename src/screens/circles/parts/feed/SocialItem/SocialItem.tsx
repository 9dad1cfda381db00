/*
 * Puts a whole row together from one record. The viewer's role comes from `place`, or from the
 * post if `place` has none, and `visibleBlocks` turns both into the flags that `Head`,
 * `PostContent`, `Audit`, `PostFoot` and `Talk` draw by. Presses travel the other way, through
 * small wrappers made here, to the handlers in `on`. The row changes nothing in the record itself.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { CONST } from '@/base/CONST';
import { margin } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { gate } from '@/services/request';
import { isZero, postIdOf, type TopicRecord } from '@/shared/posts/post';
import { PostContent } from '@/shared/posts/PostContent';
import { PostFoot } from '@/shared/posts/PostFoot';
import { SmallButton } from '@/ui/SmallButton';
import { Text } from '@/ui/Text';
import { GroupBanner } from '../../caseGroup/GroupBanner';
import { AUDIT } from '../lists';
import { Audit } from './Audit';
import { visibleBlocks, type PostPlace } from './blocks';
import { Head } from './Head';
import { Talk } from './Talk';

import type { PhotoKind } from '@/shared/posts/photos';
import type { GroupPicture } from '../../caseGroup/useCaseGroup';
import type { PostActions } from './actions';

type Props = {
  item: TopicRecord;
  /**
   * Counted from zero. A viewer who only previews sees the closing notice below index 1, the
   * second post.
   */
  index: number;
  place: PostPlace;
  /** Does what is pressed; always the same object, so that a row is drawn again only when its post changes. */
  on: PostActions;
  /**
   * While it is absent no banner is drawn, even where `shown.banner` asks for one.
   */
  banner?: GroupPicture;
  photoKind: PhotoKind;
};

/** A post in a feed. Nearly everything in it is for members: a guest's press leads to the login. */
export const SocialItem = memo(function SocialItem({ item, index, place, on, ...props }: Props) {
  // Posts of many circles bring the viewer's role in each of them along.
  const shown = visibleBlocks(item, { ...place, user_type: place.user_type ?? item.user_type });
  // For such a viewer unfolding the text leads to `handleShowManager` instead of showing the rest.
  const previews = isZero(place.user_identity);
  // In the auditors' tab a row can be a comment, so `postIdOf` is told whether the row stands
  // there. This function does not pass through `gate` by itself: `onOpen` takes it bare, while
  // `onCase` wraps it in `member`.
  const open = () => on.handleSocialDetail(postIdOf(item, place.vtype === AUDIT), item.title);
  // Gives back a function to be called on a press; nothing runs while the row is drawn. The result
  // of `gate` is returned, so a button can receive it.
  const member = (action: () => void) => () => gate(action);
  // The same for handlers that take the post: `to(on.handleDel)` becomes a press that calls
  // `handleDel(item)` behind `gate`.
  const to = (action: (post: TopicRecord) => void) => member(() => action(item));
  return (
    <View style={styles.row}>
      <Head post={item} shown={shown} on={on} />
      <View style={styles.content}>
        {shown.circle && (
          <Text look="note" color="name" lines={1} onPress={to(on.handleCircleInfo)}>
            {item.subtitle} | {item.title}
          </Text>
        )}
        <PostContent
          post={item}
          shown={shown}
          width={WIDTH}
          photoKind={props.photoKind}
          onOpen={open}
          onCase={member(open)}
          onFold={previews ? member(on.handleShowManager) : () => on.handleShowHide(item)}
          onFile={to(on.handleFileUrl)}
          onPhoto={photo => on.handlePic(item, photo)}
          onLink={to(on.handleLinkUrl)}
          onLabel={id => on.handleLabelItem2(id)}
          labelsEnd={shown.changeLabels && <SmallButton title="修改话题" onPress={to(on.handleAddLabel)} />}
        />
        <Audit post={item} shown={shown} on={on} />
      </View>
      {shown.banner && props.banner && <GroupBanner picture={props.banner} onPress={member(on.handleTarget)} />}
      <View style={styles.content}>
        {shown.foot && (
          <PostFoot
            post={item}
            onDelete={shown.remove ? to(on.handleDel) : undefined}
            menu={
              shown.menu
                ? {
                    onToggle: to(on.handleVisibleChange),
                    onLike: to(on.handleInfoLink),
                    onComment: to(on.handleComment),
                    onCollect: to(on.handleInfoCollect),
                  }
                : undefined
            }
          />
        )}
        <Talk post={item} shown={shown} on={on} onOpen={open} />
      </View>
      {previews && index === 1 && (
        <View style={styles.end}>
          <Text look="note" center>
            —— 加入中医课程学习可查看更多内容 ——
          </Text>
        </View>
      )}
    </View>
  );
});

/** The content is indented to the author's name. */
const INDENT = scaleSize(96);
/**
 * The inner width of `styles.content`, worked out ahead for `PostContent`. On a screen 390 wide,
 * with a margin of 16 and an indent of 48, it is 390 - 32 - 48 = 310. It must follow any change to
 * the margins of `content`.
 */
const WIDTH = CONST.width - 2 * margin - INDENT;

/**
 * `content` is used twice, above and below the banner, which stands between them so that it is not
 * indented.
 */
const styles = StyleSheet.create({
  row: { gap: scaleSize(16), paddingTop: scaleSize(28), paddingBottom: scaleSize(20), backgroundColor: colors.white },
  content: { gap: scaleSize(16), marginLeft: margin + INDENT, marginRight: margin },
  end: { height: scaleSize(120), justifyContent: 'center', backgroundColor: colors.ground },
});
