import { Image as Shipped, Pressable, StyleSheet } from 'react-native';

import { colors, type ColorName } from '@/base/colors';
import { corner } from '@/base/lengths';
import { pictureUrl } from '@/base/mediaUrl';
import { scaleSize } from '@/base/scale';
import { isNull, isOne } from '@/base/text';
import { Image } from '@/ui/Image';
import { Text, type TextLook } from '@/ui/Text';
import { pressFor, type Opens } from './openUser';

import type { Id } from '@/services/routeTypes';

/** Whoever writes something: the academy names the flower either way. */
export type Author = { nickname?: string; level_img?: string; isflower?: Id; is_flower?: Id };

/** The first of the two that says something decides. */
export const hasFlower = ({ isflower, is_flower }: Author): boolean =>
  isOne(isNull(isflower) || String(isflower) === '0' ? is_flower : isflower);

type Props = Opens & {
  person: Author;
  look?: TextLook;
  color?: ColorName;
  /** What somebody is, as a badge: 助教. */
  title?: string;
};

/** Beside a long name a short one stays whole. */
const SHORT = 6;

/** Beside larger names the signs are larger, and too large for what the image service makes of them. */
const LARGE: Partial<Record<TextLook, number>> = { figure: 48, title: 44, heading: 40, body: 40 };

/** Somebody's name, with the level and the flower that they have earned. */
export function PersonName({ person, look = 'small', color = 'name', title, ...opens }: Props) {
  const press = pressFor(opens);
  const height = scaleSize(LARGE[look] ?? 32);
  const sign = { width: height, height };
  return (
    <Pressable
      style={[styles.name, (person.nickname ?? '').length <= SHORT && styles.whole]}
      onPress={press}
      disabled={!press}
      hitSlop={6}
      accessibilityRole={press ? 'link' : undefined}
    >
      <Text look={look} color={color} bold lines={1} style={styles.text}>
        {person.nickname}
      </Text>
      {title ? (
        <Text look="tiny" color="brown" style={styles.title}>
          {title}
        </Text>
      ) : null}
      {person.level_img ? (
        <Image
          source={pictureUrl(person.level_img, LARGE[look] ? undefined : 'levelIcon')}
          style={sign}
          contentFit="contain"
        />
      ) : null}
      {hasFlower(person) && (
        <Shipped
          source={require('@/assets/images/flower.png')}
          style={sign}
          accessibilityRole="image"
          accessibilityLabel="小红花"
        />
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  name: { flexShrink: 1, maxWidth: '100%', flexDirection: 'row', alignItems: 'center', gap: scaleSize(8) },
  whole: { flexShrink: 0 },
  text: { flexShrink: 1 },
  title: {
    // Beside a long name, too, it stays on one line.
    flexShrink: 0,
    paddingHorizontal: scaleSize(12),
    borderRadius: corner.round,
    overflow: 'hidden',
    backgroundColor: colors.cream,
  },
});
