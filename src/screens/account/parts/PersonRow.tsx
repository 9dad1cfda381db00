/*
 * Lays out one person as a row: picture, name with an optional level badge, an optional note, and
 * the caller's own controls at the end. It holds no state and handles no press itself.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Image } from 'expo-image';

import { settings } from '@/base/settings';
import { CONST } from '@/base/CONST';
import { pictureUrl } from '@/base/mediaUrl';
import { scaleSize } from '@/base/scale';

type Props = {
  /**
   * An empty `head` counts like a missing one and gives the default avatar; an empty `level_img`
   * draws no badge.
   */
  person: { head?: string; nickname?: string; level_img?: string };
  /** Below the name. */
  note?: string;
  /**
   * Stands after the stretching middle column, which pushes it to the right edge.
   */
  children: ReactNode;
};

/** Somebody in a list of people, with what can be done about them at the right. */
export const PersonRow = ({ person, note, children }: Props) => (
  <View style={styles.row}>
    <Image source={pictureUrl(person.head || settings.defaultAvatar)} style={styles.head} transition={150} />
    <View style={styles.who}>
      <View style={styles.names}>
        <Text style={styles.name} numberOfLines={1}>
          {person.nickname}
        </Text>
        {person.level_img ? (
          <Image source={pictureUrl(person.level_img)} style={styles.level} contentFit="contain" />
        ) : null}
      </View>
      {note ? <Text style={styles.note}>{note}</Text> : null}
    </View>
    {children}
  </View>
);

/**
 * `who` takes the width left over, and only `name` may shrink inside it, so a long nickname is cut
 * to one line while the badge keeps its size. The radius of 42 is half of 84, which makes the
 * picture round.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingVertical: scaleSize(24), paddingHorizontal: scaleSize(32) },
  head: { width: scaleSize(84), height: scaleSize(84), borderRadius: scaleSize(42), backgroundColor: '#F3F0E8' },
  who: { flex: 1, marginHorizontal: scaleSize(20) },
  names: { flexDirection: 'row', alignItems: 'center' },
  name: {
    flexShrink: 1,
    fontSize: CONST.global.fourSize,
    fontWeight: 'bold',
    color: CONST.global.basicDarkColor,
  },
  level: { width: scaleSize(40), height: scaleSize(40), marginLeft: scaleSize(10) },
  note: { marginTop: scaleSize(6), fontSize: CONST.global.sixSize, color: CONST.global.basicLightColor },
});
