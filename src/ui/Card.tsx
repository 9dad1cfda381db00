import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { colors } from '@/base/colors';
import { CONST } from '@/base/CONST';
import { corner, margin, room } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { Heading } from './Heading';
import { Icon } from './Icon';
import { Text } from './Text';

type Props = {
  title?: string;
  /** A short yellow bar before the title, or a pale yellow line under it. */
  marked?: boolean | 'under';
  /** At the right of the title, a way on. */
  link?: string;
  onLink?: () => void;
  onPress?: () => void;
  /** It holds buttons of its own, which a screen reader could not reach in a card that is one. One of them has to do what `onPress` does. */
  hasButtons?: boolean;
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
};

const PADDING = scaleSize(28);

/** The room inside a card. */
export const cardWidth = CONST.width - 2 * (margin + PADDING);

/** What scrolls on a page of cards. */
export const cardPage = { gap: scaleSize(24), paddingTop: scaleSize(12), paddingBottom: scaleSize(60) };

/** A white card on the light ground of a page. */
export function Card({ title, marked = false, link, onLink, onPress, hasButtons = !!link, children, style }: Props) {
  const open = onLink ?? onPress;
  const content = (
    <>
      {title && (
        <View style={styles.top}>
          {marked === true && <View style={styles.mark} />}
          {marked === 'under' ? (
            <Heading text={title} style={styles.title} />
          ) : (
            <Text look="heading" style={styles.title}>
              {title}
            </Text>
          )}
          {link && (
            <Pressable style={styles.link} onPress={open} disabled={!open} accessibilityRole={open && 'button'}>
              <Text look="note">{link}</Text>
              {open && <Icon name="chevron-forward" size={28} color={colors.muted} />}
            </Pressable>
          )}
        </View>
      )}
      {children}
    </>
  );
  // Without `onPress` a plain view: screen readers would call the card, and the buttons in it, disabled.
  return onPress ? (
    <Pressable
      style={[styles.card, style]}
      onPress={onPress}
      accessible={!hasButtons}
      tabIndex={hasButtons ? -1 : 0}
      accessibilityRole={hasButtons ? undefined : 'button'}
    >
      {content}
    </Pressable>
  ) : (
    <View style={[styles.card, style]}>{content}</View>
  );
}

const styles = StyleSheet.create({
  card: { marginHorizontal: margin, padding: PADDING, borderRadius: corner.card, backgroundColor: colors.white },
  top: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', marginBottom: scaleSize(24) },
  mark: {
    width: scaleSize(8),
    height: scaleSize(32),
    marginRight: scaleSize(14),
    borderRadius: corner.round,
    backgroundColor: colors.brand,
  },
  title: { flexShrink: 1, marginRight: 'auto' },
  link: { flexDirection: 'row', alignItems: 'center', ...room(24) },
});
