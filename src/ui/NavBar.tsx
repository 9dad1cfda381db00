import type { ReactNode } from 'react';
import { Image, Pressable, StyleSheet, View, type ImageStyle, type StyleProp } from 'react-native';

import { goBack } from '@/services/navigation';
import { colors } from '@/base/colors';
import { scaleSize } from '@/base/scale';
import { Icon } from './Icon';
import { Text } from './Text';

/** A back arrow, or the picture at the address `icon`. */
type BarButton = { icon?: string; onPress?: () => void; imgStyle?: StyleProp<ImageStyle> };

type Props = {
  title?: string;
  bgColor?: string;
  leftButton?: BarButton;
  /** At the right edge; short, for the title stands in the middle. */
  right?: ReactNode;
};

/** The way back that nearly every title bar has. */
export const backButton: BarButton = { onPress: goBack };

/** A title bar, below the status bar: a button at the left, the title centred over the whole width. */
export const NavBar = ({ title, bgColor = colors.white, leftButton, right }: Props) => (
  <View style={[styles.bar, { backgroundColor: bgColor }]}>
    <Text look="title" center lines={1} style={styles.title} accessibilityRole="header">
      {title}
    </Text>
    {leftButton ? (
      <Pressable onPress={leftButton.onPress} hitSlop={12} accessibilityRole="button" accessibilityLabel="返回">
        {leftButton.icon ? (
          <Image source={{ uri: leftButton.icon }} style={[styles.icon, leftButton.imgStyle]} />
        ) : (
          <Icon name="chevron-back" size={48} />
        )}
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
  title: { position: 'absolute', left: '20%', width: '60%' },
});
