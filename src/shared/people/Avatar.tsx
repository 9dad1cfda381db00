import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { pictureUrl, type PictureKind } from '@/base/mediaUrl';
import { scaleSize } from '@/base/scale';
import { settings } from '@/base/settings';
import { Image } from '@/ui/Image';
import { pressFor, type Opens } from './openUser';
import { authorRole } from './roles';

import type { Id } from '@/services/routeTypes';

type Props = Opens & {
  head?: string;
  /** A design length. */
  size: number;
  /** How the image service prepares the picture; as it is without it. */
  kind?: PictureKind;
  /** A `user_role`: some get a gold ring with a badge. */
  role?: Id;
  /** A white ring, where the avatar lies on a picture or on another avatar. */
  ring?: boolean;
  label?: string;
  /** A name beside it leads to the same place: who can't see both needs only that. */
  hasName?: boolean;
};

/** Somebody's round picture. A missing or broken one is replaced by the stock avatar. */
export function Avatar({ head, size, kind, role, ring = false, label = '头像', hasName, ...opens }: Props) {
  const [broken, setBroken] = useState<string>();
  const own = head && head !== broken ? pictureUrl(head, kind) : undefined;
  const length = scaleSize(size);
  const gold = authorRole(role).hasBadge;
  // So wide that its word can be read.
  const badge = Math.max(length * 0.6, scaleSize(76));
  const press = pressFor(opens);
  const picture = (
    <>
      <Image
        source={own ?? pictureUrl(settings.defaultAvatar)}
        style={[
          { width: length, height: length, borderRadius: length / 2, backgroundColor: colors.sand },
          (gold || ring) && { borderWidth: Math.max(length / 28, 1.5), borderColor: gold ? GOLD : colors.white },
        ]}
        transition={150}
        onError={() => own && setBroken(head)}
      />
      {gold && (
        <View style={styles.badge}>
          <Image source={settings.roleBadge} style={{ width: badge, height: (badge * 32) / 104 }} />
        </View>
      )}
    </>
  );
  return press ? (
    <Pressable
      onPress={press}
      hitSlop={6}
      accessibilityRole="button"
      accessibilityLabel={label}
      aria-hidden={hasName}
      tabIndex={hasName ? -1 : 0}
    >
      {picture}
    </Pressable>
  ) : (
    <View accessibilityRole="image" accessibilityLabel={label}>
      {picture}
    </View>
  );
}

const GOLD = '#FFC106';

const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: -scaleSize(4),
    alignItems: 'center',
    pointerEvents: 'none',
  },
});
