/*
 * Draws a button and, while `isOpen` is true, a strip of entries to its left. It keeps no state of
 * its own: the button calls `onToggle`, and the host answers with a new `isOpen`. Pressing an
 * entry runs that entry's `onPress` and doesn't close the strip here; that is left to the host.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { corner } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { BusyPressable } from '@/ui/BusyPressable';
import { Icon, type IconName } from '@/ui/Icon';
import { Text } from '@/ui/Text';

/**
 * `text` is also the React key, so no two entries of one menu may share it. An entry whose wording
 * changes, as from 点赞 to 取消点赞, is mounted anew.
 */
type Entry = { icon: IconName; text: string; onPress: () => unknown };

type Props = { isOpen?: boolean; onToggle: () => void; entries: Entry[] };

/** At the right end of a post's last line: a button, and what can be done about the post, which opens beside it. */
export const PostMenu = ({ isOpen = false, onToggle, entries }: Props) => (
  <View style={styles.right}>
    <Pressable
      style={styles.button}
      onPress={onToggle}
      hitSlop={12}
      accessibilityRole="button"
      accessibilityLabel="点赞评论"
      aria-expanded={isOpen}
    >
      <Icon name="ellipsis-horizontal" size={32} color={colors.name} />
    </Pressable>
    {/* After the button also for whoever goes on by keyboard. */}
    {isOpen && (
      <View style={styles.menu}>
        {entries.map(({ icon, text, onPress }) => (
          <BusyPressable
            key={text}
            style={({ pressed }) => [styles.entry, pressed && styles.pressed]}
            onPress={onPress}
            accessibilityRole="button"
          >
            <Icon name={icon} size={28} color={colors.white} />
            <Text look="note" color="white" lines={1}>
              {text}
            </Text>
          </BusyPressable>
        ))}
      </View>
    )}
  </View>
);

/**
 * `menu` lies outside the flow, so opening it moves nothing else in the line. Its offset of 76 is
 * counted from the right edge of `right`: the button's 60 and a gap of 16, before scaling.
 */
const styles = StyleSheet.create({
  right: { marginLeft: 'auto', flexDirection: 'row', alignItems: 'center' },
  button: {
    width: scaleSize(60),
    height: scaleSize(40),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: scaleSize(8),
    backgroundColor: colors.sand,
  },
  menu: {
    position: 'absolute',
    right: scaleSize(76),
    flexDirection: 'row',
    borderRadius: corner.small,
    backgroundColor: '#4A4843',
    overflow: 'hidden',
  },
  entry: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleSize(8),
    height: scaleSize(72),
    paddingHorizontal: scaleSize(18),
  },
  pressed: { opacity: 0.6 },
});
