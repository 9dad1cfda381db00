/*
 * Frames its children in a white box, with an optional row on top for a title and a link. The link
 * stands inside the title's row, so without a title it is not shown either. The link runs `onLink`
 * and falls back to the `onPress` of the whole card.
 */
import type { ElementType, ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { CONST } from '@/base/CONST';
import { Icon } from '@/ui/Icon';
import { scaleSize } from '@/base/scale';

type Props = { title?: string; link?: string; onLink?: () => void; onPress?: () => void; children: ReactNode };

/** A white card of the landing tab, with its name and a way on. */
export function Card({ title, link, onLink, onPress, children }: Props) {
  // A pressable without a press would count as disabled, with all the buttons that it holds.
  const Frame: ElementType = onPress ? Pressable : View;
  // The inner pressable takes its own touch, so a press on the link does not run the card's
  // `onPress` as well. With neither handler the link is plain text: disabled, without the role of
  // a button and without the arrow.
  return (
    <Frame style={styles.card} onPress={onPress}>
      {title && (
        <View style={styles.top}>
          <Text style={styles.title}>{title}</Text>
          {link && (
            <Pressable
              style={styles.link}
              onPress={onLink ?? onPress}
              disabled={!onLink && !onPress}
              hitSlop={12}
              accessibilityRole={onLink || onPress ? 'button' : undefined}
            >
              <Text style={styles.linkText}>{link}</Text>
              {(onLink || onPress) && <Icon name="chevron-forward" size={28} color={CONST.global.basicLightColor} />}
            </Pressable>
          )}
        </View>
      )}
      {children}
    </Frame>
  );
}

const styles = StyleSheet.create({
  card: {
    marginHorizontal: scaleSize(32),
    padding: scaleSize(28),
    borderRadius: scaleSize(24),
    backgroundColor: '#fff',
  },
  top: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginBottom: scaleSize(24),
  },
  title: { flexShrink: 1, fontSize: CONST.global.twoSize, fontWeight: 'bold', color: CONST.global.basicDarkColor },
  link: { flexDirection: 'row', alignItems: 'center' },
  linkText: { fontSize: CONST.global.sixSize, color: CONST.global.basicLightColor },
});
