/*
 * Stacks the hotline row, a divider and the place for the QR code. It holds no state: a press on
 * the row dials `settings.hotline`, while the text beside the icon comes from
 * `settings.hotlineText`, so both have to be changed together. The code, and what a press on it
 * does, belong to the caller.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { dial } from '@/services/dial';
import { colors } from '@/base/colors';
import { pictureUrl } from '@/base/mediaUrl';
import { scaleSize } from '@/base/scale';
import { settings } from '@/base/settings';
import { Image } from '@/ui/Image';
import { Text } from '@/ui/Text';

const PHONE_ICON = pictureUrl('Uploads/files/web/20220518/13442692151652869044577.png');

/**
 * `children` may be null; heading and hint are drawn all the same.
 */
type Props = {
  /** The QR code, once there is one. */
  children: ReactNode;
  /** What to do with it. */
  hint: string;
};

/** The two ways to a learning consultant: the hotline, and a QR code for WeChat. */
export const ContactWays = ({ children, hint }: Props) => (
  <View style={styles.ways}>
    <Pressable style={styles.phone} onPress={() => dial(settings.hotline)} accessibilityRole="button">
      <Image source={PHONE_ICON} style={styles.phoneIcon} />
      <Text color="name">官方电话：{settings.hotlineText}</Text>
    </Pressable>
    <View style={styles.or}>
      <View style={styles.line} />
      <Text look="note">或</Text>
      <View style={styles.line} />
    </View>
    <Text look="heading">扫码添加学习顾问</Text>
    {children}
    <Text look="note" center>
      {hint}
    </Text>
  </View>
);

/**
 * `or` has to stretch because `ways` centres its children: shrunk to its content, it would leave
 * the two `flex: 1` lines no width.
 */
const styles = StyleSheet.create({
  ways: { alignSelf: 'stretch', alignItems: 'center', gap: scaleSize(24) },
  phone: { flexDirection: 'row', alignItems: 'center', paddingVertical: scaleSize(8) },
  phoneIcon: { width: scaleSize(44), height: scaleSize(44), marginRight: scaleSize(14) },
  or: { alignSelf: 'stretch', flexDirection: 'row', alignItems: 'center', gap: scaleSize(24) },
  line: { flex: 1, height: scaleSize(1), backgroundColor: colors.edge },
});
