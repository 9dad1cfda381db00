import { Pressable, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { wxAllowed } from '@/base/CONST';
import { scaleSize } from '@/base/scale';
import { isOne } from '@/base/text';
import { useFootRoom } from '@/platform/footRoom';
import { gate } from '@/services/request';
import { BusyPressable } from '@/ui/BusyPressable';
import { Icon, type IconName } from '@/ui/Icon';
import { Text } from '@/ui/Text';
import { SourceNote } from './SourceNote';

import type { Id } from '@/services/routeTypes';

type Props = {
  /** Nothing while it is on its way: then the buttons wait, too. */
  record?: { is_like?: Id; is_collect?: Id };
  /** Only likes and collections wait for it: the rest needs no more than the page knows. */
  waits?: boolean;
  onLike: () => void;
  /** What can't be done here has no button. */
  onShare?: () => void;
  onComment?: () => void;
  onCollect?: () => void;
  /** What a like is called here. */
  likeTitle?: '赞同' | '赞';
  /** Says that nothing here replaces a doctor. */
  disclaims?: boolean;
  /** What the page asks for first is a comment; else that friends hear of it. */
  asksForComment?: boolean;
  /** False where the academy itself turns guests away. */
  gated?: boolean;
};

/** What readers do with a whole question, case, post or article, at the foot of its page. Guests are led to the login. */
export function DetailFooter({
  record,
  waits,
  disclaims,
  asksForComment,
  gated = true,
  likeTitle = '赞同',
  ...on
}: Props) {
  const press = (action?: () => void) => action && (() => record && (gated ? gate(action) : action()));
  const share = wxAllowed() ? press(on.onShare) : undefined;
  const comment = press(on.onComment);
  const main = asksForComment ? { title: '我要评论', onPress: comment } : { title: '分享给好友', onPress: share };
  const below = useFootRoom(scaleSize(16));
  const liked = isOne(record?.is_like);
  const collected = isOne(record?.is_collect);
  return (
    <View style={[styles.footer, { paddingBottom: below }]}>
      {disclaims && (
        <View style={styles.note}>
          <SourceNote />
        </View>
      )}
      <View style={styles.row}>
        {main.onPress ? (
          <Pressable
            style={[styles.main, !record && styles.resting]}
            onPress={main.onPress}
            disabled={!record}
            accessibilityRole="button"
          >
            <Text look="small" bold>
              {main.title}
            </Text>
          </Pressable>
        ) : (
          <View />
        )}
        <View style={styles.buttons}>
          {!asksForComment && (
            <Button icon="chatbubble-ellipses-outline" title="评论" rests={!record} onPress={comment} />
          )}
          <Button
            icon={liked ? 'thumbs-up' : 'thumbs-up-outline'}
            title={likeTitle}
            on={liked}
            rests={!record || waits}
            onPress={press(on.onLike)}
          />
          <Button
            icon={collected ? 'star' : 'star-outline'}
            title="收藏"
            on={collected}
            rests={!record || waits}
            onPress={press(on.onCollect)}
          />
          {asksForComment && <Button icon="share-social-outline" title="分享" rests={!record} onPress={share} />}
        </View>
      </View>
    </View>
  );
}

type ButtonProps = { icon: IconName; title: string; on?: boolean; rests?: boolean; onPress?: () => unknown };

const Button = ({ icon, title, on = false, rests = false, onPress }: ButtonProps) =>
  onPress ? (
    <BusyPressable
      style={[styles.button, rests && styles.resting]}
      onPress={onPress}
      disabled={rests}
      hitSlop={8}
      accessibilityRole="button"
      accessibilityLabel={on ? `取消${title}` : title}
    >
      <Icon name={icon} size={44} color={on ? colors.orange : colors.soft} />
      <Text look="tiny" color={on ? 'honey' : 'soft'}>
        {title}
      </Text>
    </BusyPressable>
  ) : null;

const styles = StyleSheet.create({
  footer: {
    paddingHorizontal: scaleSize(32),
    paddingTop: scaleSize(12),
    backgroundColor: colors.white,
    boxShadow: '0 -1px 8px rgba(23, 23, 23, 0.06)',
  },
  note: { marginBottom: scaleSize(8) },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: scaleSize(80) },
  main: {
    height: scaleSize(72),
    justifyContent: 'center',
    paddingHorizontal: scaleSize(36),
    borderRadius: scaleSize(36),
    backgroundColor: colors.brand,
  },
  buttons: { flexDirection: 'row', gap: scaleSize(44) },
  button: { alignItems: 'center' },
  resting: { opacity: 0.4 },
});
