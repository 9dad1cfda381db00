/*
 * Draws the row of a title bar from its props alone. The title is positioned absolutely, so it
 * takes no part in the row's layout and keeps its place whatever stands beside it. The icon and
 * `right` are pushed to the two ends by `space-between`; without an icon an empty view fills the
 * left end, since `right` alone would land there.
 */
import type { ReactNode } from 'react';
import { Image, Pressable, StyleSheet, Text, View, type ImageStyle, type StyleProp } from 'react-native';

import { CONST } from './CONST';
import { scaleSize } from './scale';

/** The back arrow of every title bar. */
export const BACK_ICON = `${CONST.global.ossImgUrl}Uploads/files/web/20220321/43760047821647832336406.png`;

type Props = {
  title?: string;
  icon?: string;
  onPress?: () => void;
  /**
   * Applied after the row's own icon style, so a size given here wins.
   */
  iconStyle?: StyleProp<ImageStyle>;
  right?: ReactNode;
};

/** The row of a title bar: an icon at the left, the title centred over the whole width. */
export const TitleRow = ({ title, icon, onPress, iconStyle, right }: Props) => (
  <View style={styles.row}>
    <Text style={styles.title} numberOfLines={1} accessibilityRole="header">
      {title}
    </Text>
    {icon ? (
      <Pressable onPress={onPress} hitSlop={12} accessibilityRole="button" accessibilityLabel="返回">
        <Image source={{ uri: icon }} style={[styles.icon, iconStyle]} />
      </Pressable>
    ) : (
      <View />
    )}
    {right}
  </View>
);

/**
 * The title starts at 20% and is 60% wide, which leaves 20% at the right as well: that centres it.
 */
const styles = StyleSheet.create({
  row: {
    height: scaleSize(88),
    paddingHorizontal: scaleSize(28),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  icon: { width: scaleSize(48), height: scaleSize(48) },
  title: {
    position: 'absolute',
    left: '20%',
    width: '60%',
    fontSize: CONST.global.oneSize,
    fontWeight: 'bold',
    color: '#292929',
    textAlign: 'center',
  },
});
