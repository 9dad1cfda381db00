import type { ReactNode } from 'react';
import { Image, Pressable, StyleSheet, Text, View, type ImageStyle, type StyleProp } from 'react-native';

import { goBack } from '@/services/navigation';
import { CONST } from '@/base/CONST';
import { scaleSize } from '@/base/scale';

type BarButton = { icon?: string; onPress?: () => void; imgStyle?: StyleProp<ImageStyle> };

type Props = {
  title?: string;
  bgColor?: string;
  leftButton?: BarButton;
  /** At the right edge; short, for the title stands in the middle. */
  right?: ReactNode;
};

/** The back arrow that nearly every title bar has. */
export const backButton = {
  icon: `${CONST.global.ossImgUrl}Uploads/files/web/20220321/43760047821647832336406.png`,
  onPress: goBack,
};

/** A title bar, below the status bar: a button at the left, the title centred over the whole width. */
export const NavBar = ({ title, bgColor = '#fff', leftButton, right }: Props) => (
  <View style={[styles.bar, { backgroundColor: bgColor }]}>
    <Text style={styles.title} numberOfLines={1} accessibilityRole="header">
      {title}
    </Text>
    {leftButton?.icon ? (
      <Pressable onPress={leftButton.onPress} hitSlop={12} accessibilityRole="button" accessibilityLabel="返回">
        <Image source={{ uri: leftButton.icon }} style={[styles.icon, leftButton.imgStyle]} />
      </Pressable>
    ) : (
      <View />
    )}
    {right}
  </View>
);

const styles = StyleSheet.create({
  bar: {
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
