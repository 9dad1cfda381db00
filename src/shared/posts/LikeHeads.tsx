import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { scaleSize } from '@/base/scale';
import { Avatar } from '@/shared/people/Avatar';
import { Icon } from '@/ui/Icon';

import type { Id } from '@/services/routeTypes';
import type { LikeHead } from './post';

/** At most so many of those who like a post are shown. */
export const HEADS = 22;

type Props = {
  heads: LikeHead[];
  onPerson: (customerId: Id) => void;
  /** Behind them: how many there are. */
  children: ReactNode;
};

/** Who likes a post. */
export const LikeHeads = ({ heads, onPerson, children }: Props) => (
  <View style={styles.likes}>
    <Icon name="thumbs-up-outline" size={28} color={colors.name} />
    {heads.slice(0, HEADS).map(({ customerid, head }, place) =>
      head ? (
        <Avatar
          key={`${customerid}-${place}`}
          head={head}
          label={`头像${place + 1}`}
          size={60}
          // A whole address may already say in which size.
          kind={/^https?:/.test(head) ? undefined : 'avatarStrip'}
          onPress={customerid ? () => onPerson(customerid) : undefined}
        />
      ) : null,
    )}
    {children}
  </View>
);

const styles = StyleSheet.create({
  likes: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: scaleSize(10), padding: scaleSize(16) },
});
