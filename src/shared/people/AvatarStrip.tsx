import { StyleSheet, View } from 'react-native';

import { scaleSize } from '@/base/scale';
import { Avatar } from './Avatar';

import type { PictureKind } from '@/base/mediaUrl';
import type { Id } from '@/services/routeTypes';

type Props = {
  people: { customerid?: Id; head?: string }[];
  /** Of each avatar, a design length, and how the image service prepares it. */
  size?: number;
  kind?: PictureKind;
  /** How much of an avatar lies on the one before. */
  overlap?: number;
  onPress?: (customerId: Id | undefined) => void;
};

/** Many avatars in little room, each over the one before. */
export const AvatarStrip = ({ people, size = 44, kind = 'avatarStrip', overlap = 1 / 3, onPress }: Props) => (
  <View style={styles.strip}>
    {people.map(({ customerid, head }, place) => (
      <View key={`${customerid}-${place}`} style={place > 0 && { marginLeft: -scaleSize(size * overlap) }}>
        <Avatar
          head={head}
          label={`头像${place + 1}`}
          size={size}
          kind={kind}
          ring
          onPress={onPress && (() => onPress(customerid))}
        />
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({ strip: { flexDirection: 'row' } });
