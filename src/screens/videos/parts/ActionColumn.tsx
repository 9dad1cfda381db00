/*
 * Draws the column of buttons beside a short video: like, comment, collect and, where WeChat is
 * allowed, share. It keeps no state: what is filled, coloured and counted comes from the video
 * handed in, and each press goes straight to the caller. A button therefore changes its look only
 * when the caller passes a changed record.
 */
import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { wxAllowed } from '@/base/CONST';
import { scaleSize } from '@/base/scale';
import { isOne, wholeNumber } from '@/base/text';
import { BusyPressable } from '@/ui/BusyPressable';
import { Icon, type IconName } from '@/ui/Icon';
import { Spinner } from '@/ui/Spinner';
import { Text } from '@/ui/Text';

import type { ShortVideo } from './records';

type Props = {
  video: ShortVideo;
  /** The card to share is on its way. */
  isSharing: boolean;
  onLike: () => void;
  onComment: () => void;
  onCollect: () => void;
  onShare: () => void;
};

/** What can be done with a short video, at its right edge; each says how many have done it. */
export function ActionColumn({ video, isSharing, onLike, onComment, onCollect, onShare }: Props) {
  // The flag picks the filled icon and its colour, and turns the spoken name into its opposite.
  const liked = isOne(video.is_like);
  const collected = isOne(video.is_collect);
  return (
    <View style={styles.column}>
      <Action
        icon={liked ? 'thumbs-up' : 'thumbs-up-outline'}
        name="点赞"
        count={video.likenums}
        on={liked}
        onPress={onLike}
      />
      <Action icon="chatbubble-ellipses-outline" name="评论" count={video.commentnums} onPress={onComment} />
      <Action
        icon={collected ? 'star' : 'star-outline'}
        name="收藏"
        count={video.collectnums}
        on={collected}
        onPress={onCollect}
      />
      {wxAllowed() && <Action icon="share-social-outline" name="分享" busy={isSharing} onPress={onShare} />}
    </View>
  );
}

/**
 * `count` comes as the server sent it and is made a number only when drawn. Without `on` and
 * `busy` a button is plain and idle.
 */
type ActionProps = { icon: IconName; name: string; count?: unknown; on?: boolean; busy?: boolean; onPress: () => void };

/**
 * One button of the column. The label for screen readers tells what a press will do and then the
 * count: 点赞 with 8 likes reads 点赞 8, and 取消点赞 8 once liked.
 */
function Action({ icon, name, count, on = false, busy = false, onPress }: ActionProps) {
  // A figure that is not above 0 is left out of the label, and the name stands below the icon in
  // its place. Sharing passes no count.
  const figure = wholeNumber(count);
  return (
    <BusyPressable
      style={({ pressed }) => [styles.action, pressed && styles.pressed]}
      onPress={onPress}
      accessibilityRole="button"
      accessibilityLabel={[on ? `取消${name}` : name, figure > 0 && figure].filter(Boolean).join(' ')}
    >
      {busy ? <Spinner style={styles.busy} /> : <Icon name={icon} size={48} color={on ? colors.orange : colors.ink} />}
      <Text look="tiny" color={on ? 'honey' : 'ink'} lines={1}>
        {figure > 0 ? figure : name}
      </Text>
    </BusyPressable>
  );
}

const styles = StyleSheet.create({
  // Its own ground, so that it is read on any video.
  column: {
    width: scaleSize(96),
    paddingVertical: scaleSize(12),
    borderRadius: scaleSize(48),
    backgroundColor: 'rgba(255,255,255,0.88)',
  },
  action: { alignItems: 'center', paddingVertical: scaleSize(12) },
  busy: { height: scaleSize(48) },
  pressed: { opacity: 0.6 },
});
