/*
 * Lays out one row with the rating at the left and the read and like counts at the right. Each is
 * a `Count`, which becomes a button when it gets an `onPress` and is plain information otherwise.
 * Nothing is counted here: a like shows after the host passes a new `info`.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { scaleSize } from '@/base/scale';
import { isOne } from '@/base/text';
import { BusyPressable } from '@/ui/BusyPressable';
import { Icon, type IconName } from '@/ui/Icon';
import { Text } from '@/ui/Text';

import type { Id } from '@/services/routeTypes';

type CountsProps = {
  /**
   * A missing number leaves the bare label, 阅读, while a 0 is shown as 阅读0.
   */
  info?: { viewnums?: Id; likenums?: Id; is_like?: Id };
  /** Without it nothing can be rated. */
  onRate?: () => void;
  /** Nothing while the record is on its way. */
  onLike?: () => void;
};

/** How often something was read and liked, and what the reader does about it. */
export function Counts({ info, onRate, onLike }: CountsProps) {
  const liked = isOne(info?.is_like);
  return (
    <View style={styles.counts}>
      {onRate ? <Count icon="ribbon-outline" label="评分" onPress={onRate} /> : <View />}
      <View style={styles.right}>
        <Count icon="eye-outline" label={`阅读${info?.viewnums ?? ''}`} />
        <Count
          icon={liked ? 'thumbs-up' : 'thumbs-up-outline'}
          label={`点赞${info?.likenums ?? ''}`}
          on={liked}
          onPress={onLike}
        />
      </View>
    </View>
  );
}

type CountProps = { icon: IconName; label: string; on?: boolean; onPress?: () => void };

/**
 * Without `onPress` it is disabled and has no button role, so the read count isn't announced as
 * something to press.
 */
const Count = ({ icon, label, on, onPress }: CountProps): ReactNode => (
  <BusyPressable
    style={styles.count}
    onPress={onPress}
    disabled={!onPress}
    hitSlop={8}
    accessibilityRole={onPress && 'button'}
  >
    <Icon name={icon} size={32} color={on ? colors.orange : colors.muted} />
    <Text look="note" color={on ? 'honey' : 'muted'}>
      {label}
    </Text>
  </BusyPressable>
);

/**
 * `space-between` needs two children to push the counts to the right, hence the empty `View` where
 * there is no rating.
 */
const styles = StyleSheet.create({
  counts: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    marginHorizontal: scaleSize(32),
    paddingVertical: scaleSize(24),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.edge,
  },
  right: { flexDirection: 'row', gap: scaleSize(36) },
  count: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(8) },
});
