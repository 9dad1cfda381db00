import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { margin } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { Text } from '@/ui/Text';
import { Avatar } from './Avatar';
import { PersonName, type Author } from './PersonName';
import { pressFor, type Opens } from './openUser';

import type { PictureKind } from '@/base/mediaUrl';
import type { Id } from '@/services/routeTypes';

export type Person = Author & { head?: string; user_role?: Id };

type Props = Opens & {
  person: Person;
  /** Of the avatar, and how the image service prepares it. */
  size?: number;
  kind?: PictureKind;
  title?: string;
  /** Below the name: when something was written, what somebody does. */
  note?: string;
  /** At the right: a `FollowButton`, a figure. */
  children?: ReactNode;
  /** Who has no picture gets no stock avatar. */
  ownPicture?: boolean;
  /** A row of a list of people, which keeps the screen's margins. */
  inList?: boolean;
};

/** Somebody with avatar, name and what can be done about them: the head of a post, a row of a list of people. */
export function PersonRow({
  person,
  size = 84,
  kind,
  title,
  note,
  children,
  ownPicture = false,
  inList = false,
  ...opens
}: Props) {
  const press = pressFor(opens);
  return (
    <View style={[styles.row, inList && styles.listed]}>
      {(person.head || !ownPicture) && (
        <Avatar head={person.head} size={size} kind={kind} role={person.user_role} hasName onPress={press} />
      )}
      <View style={styles.who}>
        <PersonName person={person} look="body" color="ink" title={title} onPress={press} />
        {note ? (
          <Text look="note" lines={1}>
            {note}
          </Text>
        ) : null}
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(20) },
  listed: { paddingVertical: scaleSize(24), paddingHorizontal: margin },
  who: { flex: 1, alignItems: 'flex-start' },
});
